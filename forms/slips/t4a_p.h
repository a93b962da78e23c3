#pragma once

#include "slip.h"

/// A T4A(P) slip, statement of Canada Pension Plan benefits. Quebec Pension Plan benefits are entered on it too.
class TaxData_Slip_T4AP : public CTaxData_Form
{
public:
    TaxData_Slip_T4AP() : CTaxData_Form(SLIP_T4AP, "T4A(P)") {}

    void GetDisplayName(CString &name) override { name = listedAs(box_title, formName); }
    bool getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent) override;
    void Calculate02() override;
    void Warning(Messages &messages) override;
    long Validate(unsigned char mode, Messages &messages) override;

    // For lines 13000 and 11400
    double taxableDeathBenefit() const { return std::min<double>(box_18, box_20); }
    double otherTaxableBenefits() const { return box_20 - taxableDeathBenefit(); }

    CStringField FIELD(box_title, 80);                            // nickname
    CIntField    FIELD(box_IsCPP, unanswered);                    // 0: Canada Pension Plan, 1: Quebec Pension Plan
    CBoolField   FIELD(box_IsIndian);                             // tax-exempt under section 87 of the Indian Act
    CFloatField  FIELD(box_14, 14);                               // retirement benefit
    CBoolField   FIELD(box_FirstYearRetirement);                  // the first year of the retirement benefit
    CFloatField  FIELD(box_15, 15);                               // survivor benefit
    CFloatField  FIELD(box_16, 16);                               // disability benefit
    CFloatField  FIELD(box_17, 17);                               // child benefit
    CFloatField  FIELD(box_18, 18);                               // death benefit
    CFloatField  FIELD(box_19, 19, since(66023));                 // post-retirement benefit
    CBoolField   FIELD(box_ws_overwrite20);                       // keeps what the user entered in box 20
    CFloatField  FIELD(box_20, 20);                               // taxable CPP benefits
    CFloatField  FIELD(box_21, 21);                               // number of months, disability
    CFloatField  FIELD(box_22, 22);                               // income tax deducted
    CFloatField  FIELD(box_qc_tax);                               // box J, Quebec income tax withheld
    CFloatField  FIELD(box_23, 23);                               // number of months, retirement

    int firstYearCheckValue = 0;                  // from 70 on, nobody is asked whether it is the first year
};
