#pragma once

#include "ostrel/form.h"

/// Form RC267, contributions to a United States retirement plan during a temporary assignment in Canada: for lines 20600 and
/// 20700 of the return.
class TaxData_RC267New : public CTaxData_Form
{
public:
    TaxData_RC267New() : CTaxData_Form(FORM_RC267, "RC267") {}

    void Calculate() override;
    void Calculate02() override { Calculate(); }

    bool getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent) override;
    long Validate(unsigned char mode, Messages &messages) override;
    void Warning(Messages &messages) override;
    void WriteNetfile(unsigned char mode, NetfileGenObjParamStru &out) override;

    CFloatField FIELD(fld_contribution);                          // 1
    CFloatField FIELD(fld_exclusion);                             // 2  that would qualify for relief in the United States
    CFloatField FIELD(fld_5124, 51204);                           // 3  the deduction
    CFloatField FIELD(fld_5122, 51220);                           // 4  resident compensation
    CFloatField FIELD(fld_part2_1);                               // 6
    CFloatField FIELD(fld_PurchaseLimit);                         // 7
    CFloatField FIELD(fld_5123, 51230);                           // 8  the pension adjustment
};
