#pragma once

#include "ostrel/form.h"

/// Form RC383, tax-exempt earned income and contributions for a pooled registered pension plan. It changes no line of the return.
class TaxData_RC383 : public CTaxData_Form
{
public:
    TaxData_RC383() : CTaxData_Form(FORM_RC383, "RC383") {}

    void Calculate01();
    void Calculate02() override { Calculate01(); }

    bool getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent) override;
    long Validate(unsigned char mode, Messages &messages) override;
    void WriteNetfile(unsigned char mode, NetfileGenObjParamStru &out) override;

    CStringField FIELD(fld_Lastname, 40);
    CStringField FIELD(fld_Firstname, 40);
    CStringField FIELD(fld_SIN, 20);
    CBoolField   FIELD(fld_overwrite_5875);                       //    only kept in the file, like the one below
    CFloatField  FIELD(fld_5875, 58750);                          // 1  exempt employment earnings
    CBoolField   FIELD(fld_overwrite_5881);
    CFloatField  FIELD(fld_5881, 58810);                          // 2  other exempt earned income
    CFloatField  FIELD(fld_total);                                // 3
    CFloatField  FIELD(fld_Line4);                                // 4  contributions, March to December
    CFloatField  FIELD(fld_Line5);                                // 5  in the first 60 days of the next year
    CFloatField  FIELD(fld_5882, 58820);                          // 6
    CFloatField  FIELD(fld_5883, 58830);                          // 7  repaid under the Home Buyers' Plan
    CFloatField  FIELD(fld_5897, 58970);                          // 8  under the Lifelong Learning Plan
    CFloatField  FIELD(fld_TotalRepayment);                       // 9
};
