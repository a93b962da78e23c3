#pragma once

#include "forms/optional_form.h"

/// Schedule 11, tuition amounts and the Canada training credit: for lines 32300 and 45350 of the return.
class TaxData_Sch11 : public OptionalForm
{
public:
    TaxData_Sch11() : OptionalForm(FORM_SCH11, "Schedule 11") {}

    void Calculate01();
    double getF59140() const { return fld_CurTuitionAmt; }        // for the provinces' schedules
    bool isUsed() const override;

    bool getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent) override;
    long Validate(unsigned char mode, Messages &messages) override;
    void WriteNetfile(unsigned char mode, NetfileGenObjParamStru &out) override;
    bool ShouldBeImported(unsigned char, ENUMTYPE_PROVINCE) override;
    void ChangeToNewYearData(bool keepAmounts) override;

    CFloatField FIELD(fld_320, 32000);                            // 1  fees paid in Canada
    CFloatField FIELD(fld_half320);                               // 2
    CFloatField FIELD(fld_CTC_limit);                             // 3  from the notice of assessment
    CFloatField FIELD(fld_CTC_avail);                             // 4
    CBoolField  FIELD(fld_overwrite_45350);
    CFloatField FIELD(fld_45350, 45350);                          // 5  Canada training credit
    CFloatField FIELD(fld_AvailTuitionAmt);                       // 6
    CFloatField FIELD(fld_32001, 32001);                          // 7  fees paid abroad
    CFloatField FIELD(fld_CurTuitionAmt);                         // 8  tuition amount of the year
    CFloatField FIELD(fld_Unused, carried, was("fld_1"));         // 9  of earlier years
    CFloatField FIELD(fld_TotalAmt);                              // 10
    CFloatField FIELD(fld_BaseTax);                               //    line 76 of the return
    CFloatField FIELD(fld_TaxInc);                                // 11
    CFloatField FIELD(fld_CreditsFromS1);                         // 12 line 101 of the return
    CFloatField FIELD(fld_Line12);                                // 13
    CFloatField FIELD(fld_UnusedAmtInClaim);                      // 14
    CFloatField FIELD(fld_Line14);                                // 15
    CFloatField FIELD(fld_YearAmtInClaim);                        // 16
    CFloatField FIELD(fld_educlaim_amt);                          // 17 for line 32300

    // Enrolment
    CBoolField  FIELD(fld_345, line(32005), since(65537));        // disabled, or unable to study full-time
    CBoolField  FIELD(fld_overwrite_ColBMonth);
    CFloatField FIELD(fld_ColB_Month, 32010);                     // part-time
    CBoolField  FIELD(fld_overwrite_ColCMonth);
    CFloatField FIELD(fld_ColC_Month, 32020);                     // full-time

    // Transfer and carryforward
    CFloatField FIELD(fld_Line11);                                // 18
    CFloatField FIELD(fld_educlaim_amt_1);                        // 19
    CFloatField FIELD(fld_total_unused);                          // 20
    CFloatField FIELD(fld_max_amt);                               // 21
    CFloatField FIELD(fld_18, 18);                                // 22
    CFloatField FIELD(fld_MaxTransfer);                           // 23
    CFloatField FIELD(fld_transferamt, 32700);                    // 24
    CFloatField FIELD(fld_carryforward);                          // 25

    // What the return tells the form
    bool m_isCTCAllowed = true;
};
