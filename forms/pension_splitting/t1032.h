#pragma once

#include "forms/worksheets/other_forms_worksheets.h"
#include "ostrel/form.h"

/// Form T1032, the joint election to split pension income: for lines 11600, 21000, 31400 and 43700 of both returns.
class TaxData_T1032_New : public CTaxData_Form
{
public:
    enum Role { PENSIONER, TRANSFEREE };

    struct Person : CFieldGroup
    {
        CStringField FIELD(fld_LastName, 40);
        CStringField FIELD(fld_FirstName, 40);
        CStringField FIELD(fld_SIN, 10, start("000000000"));
        CStringField FIELD(fld_Addr, 80);
        CStringField FIELD(fld_Postcode, 10);
    };

    TaxData_T1032_New();

    // In this order
    void CalculateMaxSplitInc();                                  // lines 1 to 22
    void CalculatePensionInc();                                   // lines 23 to 34
    void CalculateIncomeTax();                                    // lines 35 and 36
    void CalculateIncomeTaxAfterAdjustment();                     // lines 37 to 42
    double getF5344() const;                                      // what a transferee under 65 gets no pension income amount for

    bool isPensioner() const { return fld_IsPensioner == PENSIONER; }
    bool isTransferee() const { return fld_IsPensioner == TRANSFEREE; }
    bool hasRole() const { return isPensioner() || isTransferee(); }

    int SyncSharedData(CTaxData_Form *spouse) override;
    bool getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent) override;
    long Validate(unsigned char mode, Messages &messages) override;
    void Warning(Messages &messages) override;
    void WriteNetfile(unsigned char mode, NetfileGenObjParamStru &out) override;

    // Step 1 - Identification
    CStringField FIELD(fld_TaxYear, 4);
    CIntField    FIELD(fld_IsPensioner, unanswered);              // the Role of this return's taxpayer
    Person pensioner{*this}, transferee{row(2)};

    // Step 2 - Maximum split-pension amount
    CFloatField  FIELD(fld_68020, 68020);                         // 1  the pensioner's eligible pension income
    DataWST1032F68020 FIELD(fld_ws_68020);
    CFloatField  FIELD(fld_68025, 68025);                         // 2  veterans benefits in it, box 128 of T4A slips
    CFloatField  FIELD(fld_after_68025);                          // 3
    CFloatField  FIELD(fld_68026, 68026);                         // 4  of a retirement compensation arrangement, its box 17
    CFloatField  FIELD(fld_Line6);                                // 6
    CFloatField  FIELD(fld_Line7);                                // 7
    CFloatField  FIELD(fld_Line7_1);
    CFloatField  FIELD(fld_Line8);                                // 8  the part of line 4 that qualifies
    CFloatField  FIELD(fld_68025_1);                              // 9
    CFloatField  FIELD(fld_FromLine3);                            // 10
    CFloatField  FIELD(fld_FromLine8);                            // 11
    CFloatField  FIELD(fld_Line12);                               // 12
    CFloatField  FIELD(fld_FromLine12);                           // 14
    CFloatField  FIELD(fld_Line15);                               // 15
    CFloatField  FIELD(fld_Line16);                               // 16 the part of line 2 that qualifies
    CFloatField  FIELD(fld_Line17);                               // 17
    CFloatField  FIELD(fld_68030, 68030, start(12.0));            // 18 months married or living common-law
    CBoolField   FIELD(fld_bOverwriteMonth, since(65965));
    CFloatField  FIELD(fld_LineC_1);
    CFloatField  FIELD(fld_Line18_D);
    CFloatField  FIELD(fld_FullSplitPension);                     // 19
    CFloatField  FIELD(fld_MaxSplitPension);                      // 21
    CFloatField  FIELD(fld_ws_MaxM);                              // the most on line 33, for a transferee under 65

    // Step 3 - Elected split-pension amount
    CBoolField   FIELD(fld_E_overwrite);
    CFloatField  FIELD(fld_ElectedSplitAmt);                      // 22 for lines 21000 and 11600

    // Step 4 - Pension income amount
    CFloatField  FIELD(fld_F68020);                               // 23
    CFloatField  FIELD(fld_ElectedAmt);                           // 24
    CFloatField  FIELD(fld_FromLine8_2);                          // 25
    CFloatField  FIELD(fld_FromLine17);                           // 26
    CPercentField FIELD(fld_Line27);                              // 27
    CFloatField  FIELD(fld_ElectedAmt_1);                         // 28
    CFloatField  FIELD(fld_Line29);                               // 29
    CFloatField  FIELD(fld_Line30_J);                             // 30
    CFloatField  FIELD(fld_PensionIncAmtPensioner);               // 31 for the pensioner's line 31400
    CFloatField  FIELD(fld_LineL);                                // 32 the transferee's own eligible pension income
    CBoolField   FIELD(fld_ws_overwrite_line33);
    CFloatField  FIELD(fld_Line33_M);                             // 33
    CFloatField  FIELD(fld_PensionIncAmtReceivingSpouse);         // 34 for the transferee's line 31400
    CBoolField   FIELD(fld_LineM_review);                         // the notes on line 33 were read

    // Step 5 - Income tax deducted
    CBoolField   FIELD(fld_6804_overwrite);
    CFloatField  FIELD(fld_68040, 68040, was("fld_6804"));        // 35 from the income of line 17
    CFloatField  FIELD(fld_ElectedSplitAmt_1);
    CFloatField  FIELD(fld_68050, 68050);                         // 36 the part that goes with the pension
    CFloatField  FIELD(fld_LineC_2);
    CFloatField  FIELD(fld_TaxPensioner);                         // 37 on all slips of the pensioner
    CFloatField  FIELD(fld_68050_1);                              // 38
    CFloatField  FIELD(fld_Line437Pensioner);                     // 39
    CFloatField  FIELD(fld_TaxPensionee);                         // 40 on all slips of the transferee
    CFloatField  FIELD(fld_68050_2);                              // 41
    CFloatField  FIELD(fld_Line437Pensionee);                     // 42

    // What the return tells the form
    double m_pensionTaxDeducted = 0;                              // from the pensioner's eligible pension income
    int m_taxpayerAge = 0, m_spouseAge = 0;
    bool m_canElect = true;                                       // the two are a couple, and have said who the pensioner is
};
