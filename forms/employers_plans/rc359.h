#pragma once

#include "ostrel/form.h"

extern double s_f_rate2[14];                      // the rates of line 9, by ENUMTYPE_PROVINCE

/// Form RC359, tax on excess amounts of an employees profit sharing plan: for lines 22900 and 41800 of the return.
class TaxData_RC359 : public CTaxData_Form
{
public:
    TaxData_RC359() : CTaxData_Form(FORM_RC359, "RC359") {}

    void Calculate01();

    bool getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent) override;
    void Warning(Messages &messages) override;
    void WriteNetfile(unsigned char mode, NetfileGenObjParamStru &out) override;

    CStringField FIELD(fld_lastname, 80);
    CStringField FIELD(fld_firstname, 80);
    CStringField FIELD(fld_sin, 10);
    CFloatField  FIELD(fld_1, 1);                                 // 1  contributions, box 41 of the T4PS slips
    CFloatField  FIELD(fld_2, 2);                                 // 2  employment income from the same employer
    CFloatField  FIELD(fld_3, 3);                                 // 3  security options benefits and other income in it
    CFloatField  FIELD(fld_4, 4);                                 // 4
    CFloatField  FIELD(fld_6, 6);                                 // 6
    CFloatField  FIELD(fld_6821, 68210);                          // 7  the excess, for line 22900
    CFloatField  FIELD(fld_8, 8);                                 // 8
    CFloatField  FIELD(fld_9, 9);                                 // 9  the rate, from 0 to 1
    CFloatField  FIELD(fld_10, 10);                               // 10 the tax, for line 41800
};
