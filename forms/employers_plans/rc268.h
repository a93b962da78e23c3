#pragma once

#include "ostrel/form.h"

/// Form RC268, contributions of a cross-border commuter to a United States retirement plan: for lines 20600 and 20700 of the
/// return.
class TaxData_RC268New : public CTaxData_Form
{
public:
    enum Plan { MoneyPurchase, DefinedBenefit, Combination };

    TaxData_RC268New() : CTaxData_Form(FORM_RC268, "RC268") {}

    void Calculate() override;

    bool getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent) override;
    long Validate(unsigned char mode, Messages &messages) override;
    void Warning(Messages &messages) override;
    void WriteNetfile(unsigned char mode, NetfileGenObjParamStru &out) override;

    // Calculating your deduction
    CFloatField FIELD(fld_1, 1);                                  // 1  contributions
    CFloatField FIELD(fld_2, 2);                                  // 2  that would qualify for relief in the United States
    CFloatField FIELD(fld_5125, 51205);                           // 3
    CFloatField FIELD(fld_RRSP_limit);                            // 4
    CFloatField FIELD(fld_5, 5);                                  // 5  from line 18 of Schedule 7
    CFloatField FIELD(fld_6, 6);                                  // 6
    CFloatField FIELD(fld_F20700);                                // 7  the deduction

    // Prescribed amount. The lines of the plans that are not chosen keep their amounts.
    CFloatField FIELD(fld_yearlimit);                             // 1  money purchase limit
    CIntField   FIELD(fld_option, unanswered);                    //    a Plan
    CFloatField FIELD(fld_line2);                                 // 2  the employer's contributions
    CFloatField FIELD(fld_line3_a);                               // 3  resident compensation, and its tenth
    CFloatField FIELD(fld_line3);
    CFloatField FIELD(fld_line4);                                 // 4  as line 2, of a combination
    CFloatField FIELD(fld_line5_a);                               // 5  as line 3
    CFloatField FIELD(fld_line5);
    CFloatField FIELD(fld_line6);                                 // 6
    CFloatField FIELD(fld_5123, 5123);                            // 7  for line 20600, filed as 51230
};
