#pragma once

#include "forms/optional_form.h"

/// Schedule 7, contributions to retirement savings plans, and the plans for home buyers (HBP) and lifelong learning (LLP):
/// for line 20800 of the return.
class TaxData_Sch7 : public OptionalForm
{
public:
    TaxData_Sch7() : OptionalForm(FORM_SCH7, "Schedule 7") {}

    void Calculate01();
    int adjustHBPLLPRepayment(double, double) { return 0; }       // the user designates the repayments
    bool isUsed() const override;

    bool getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent) override;
    long Validate(unsigned char mode, Messages &messages) override;
    void Warning(Messages &messages) override;
    void WriteNetfile(unsigned char mode, NetfileGenObjParamStru &out) override;
    bool ShouldBeImported(unsigned char, ENUMTYPE_PROVINCE) override;
    void ChangeToNewYearData(bool keepAmounts) override;

    // Part A, contributions
    CFloatField FIELD(fld_1, 1, carried);                         // 1  unused in earlier years
    CFloatField FIELD(fld_ws_2, was("fld_2"));                    // 2  March to December
    CFloatField FIELD(fld_ws_prpp_2, was("fld_prpp_2"));
    CFloatField FIELD(fld_ws_spouse_2, was("fld_spouse_2"));
    CFloatField FIELD(fld_2_total);
    CFloatField FIELD(fld_ws_3, was("fld_3"));                    // 3  the first 60 days of the next year
    CFloatField FIELD(fld_ws_prpp_3, was("fld_prpp_3"));
    CFloatField FIELD(fld_ws_spouse_3, was("fld_spouse_3"));
    CFloatField FIELD(fld_3_total);
    CFloatField FIELD(fld_245, 24500);                            // 4
    CFloatField FIELD(fld_5, 5);                                  // 5

    // Part B, repayments
    CFloatField FIELD(fld_TotalContr);                            // 6
    CFloatField FIELD(fld_246, 24600);                            // 7  HBP
    CFloatField FIELD(fld_262, 24620);                            // 8  LLP
    CFloatField FIELD(fld_TotalRepayment);                        // 9
    CFloatField FIELD(fld_ContriAvail);                           // 10 available to deduct

    // Part C, the deduction
    CFloatField FIELD(fld_10, 10);                                // 11 deduction limit
    CFloatField FIELD(fld_PRPPAmt);                               // 12 the employer's contributions, line 20810
    CFloatField FIELD(fld_After_PRPPAmt);                         // 13
    CFloatField FIELD(fld_rrsp_avail1);                           // 14
    CFloatField FIELD(fld_240, 24640);                            // 15 transfers
    CFloatField FIELD(fld_rrsp_avail2);                           // 16
    CFloatField FIELD(fld_rrsp_avail3);                           // 17
    CFloatField FIELD(fld_after_240);                             // 18 contributions deducted
    CBoolField  FIELD(fld_overwrite_13);
    CFloatField FIELD(fld_b4_20800);                              // 19
    CFloatField FIELD(fld_208, 208);                              // 20 for line 20800

    // Part D, what is carried forward
    CFloatField FIELD(fld_cont_avail);                            // 21
    CFloatField FIELD(fld_rrsp_dedt);                             // 22
    CFloatField FIELD(fld_Unused);                                // 23

    // Parts E and F, withdrawals and the amateur athlete trust
    CFloatField FIELD(fld_247, 24700);                            // 24 HBP
    CBoolField  FIELD(fld_259, line(25900), since(65537));        // 25 the home bought is the return's address
    CFloatField FIELD(fld_263, 26300);                            // 26 LLP
    CBoolField  FIELD(fld_264, line(26400), since(65537));        // 27 the spouse is the student
    CFloatField FIELD(fld_267, 26700);                            // 28
};
