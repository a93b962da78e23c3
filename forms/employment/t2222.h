#pragma once

#include "ostrel/form.h"
#include "ostrel/rows.h"

/// Form T2222, northern residents deductions: for line 25500 of the return.
class CTaxData_T2222 : public CTaxData_Form
{
    // The versions of the data file with which the form grew
    inline static const CFieldSetting<unsigned> withPeriods = since(65752), withZones = since(65828);

public:
    enum Zone { NoZone, ZoneA, ZoneB };           // of a trip: A is a northern zone, B an intermediate one

    /// A place of Step 1. It changes no amount.
    struct Residence : CFieldGroup
    {
        CStringField FIELD(fld_AorB_, 1);
        CStringField FIELD(fld_residence_, 80);
        CIntField    FIELD(fld_iprov_, withPeriods);
        CDateField   FIELD(fld_fromdate_, withPeriods);
        CDateField   FIELD(fld_todate_, withPeriods);
        CFloatField  FIELD(fld_notused_ADays_);
        CFloatField  FIELD(fld_notused_BDays_);
    };

    /// In row B of Chart A: who claims the travel of each of the four individuals, and how much.
    struct Claimant : CFieldGroup
    {
        CStringField names[4] = {{*this, "fld_indv1_name_", 50}, {*this, "fld_indv2_name_", 50},
                                 {*this, "fld_indv3_name_", 50}, {*this, "fld_indv4_name_", 50}};
        CFloatField amounts[4] = {{*this, "fld_indv1_amt_"}, {*this, "fld_indv2_amt_"},
                                  {*this, "fld_indv3_amt_"}, {*this, "fld_indv4_amt_"}};
    };

    /// A row of Chart B
    struct Trip : CFieldGroup
    {
        CIntField    FIELD(fld_OtherTravel_AorB_, withZones);
        CStringField FIELD(fld_Other_Col1_, 80, withZones);       // who took it
        CStringField FIELD(fld_Other_Col2_, 80, withZones);       // its purpose
        CFloatField  FIELD(fld_Other_Col3_, withZones);           // taxable travel benefit
        CFloatField  FIELD(fld_Other_Col4_, withZones);           // travel expenses
        CFloatField  FIELD(fld_Other_Col5_, withZones);           // lowest return airfare
        CFloatField  FIELD(fld_Other_Col6_, withZones);           // the lowest of the three, in zone A
        CFloatField  FIELD(fld_Other_Col7_, withZones);           // or in zone B

        double lowest() const { return std::min({fld_Other_Col3_.value, fld_Other_Col4_.value, fld_Other_Col5_.value}); }
    };

    CTaxData_T2222() : CTaxData_Form(FORM_T2222, "T2222") {}

    int Calculate01();
    double basicDays() const { return fld_ZoneA_Days + fld_ZoneB_Days; }
    double additionalDays() const { return fld_ZoneA_AddDays + fld_ZoneB_AddDays; }

    bool getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent) override;
    long Validate(unsigned char mode, Messages &messages) override;
    void Warning(Messages &messages) override;
    void WriteNetfile(unsigned char mode, NetfileGenObjParamStru &out) override;

    // Step 1. The page has the first two places; the others are only kept in the file.
    CRows<Residence, 4> residences{*this};

    // Chart A of Step 3, which the file has before Step 2. It changes no other amount.
    CRows<CStringField, 4> FIELD(fld_Indv_name_, 50);             // A
    CRows<Claimant, 3> claimants{*this};                          // B
    CRows<CFloatField, 4> FIELD(fld_indv1_total_);                // C, of each individual

    // Step 2, the residency deduction
    CFloatField FIELD(fld_ZoneA_Days, withZones);                 // 1
    CFloatField FIELD(fld_ZoneA_BasicAmt, withZones);
    CFloatField FIELD(fld_ZoneA_AddDays, withZones);              // 2
    CFloatField FIELD(fld_ZoneA_AddAmt, withZones);
    CFloatField FIELD(fld_6749, 67490, withZones);                // 3
    CFloatField FIELD(fld_6757, 67507, withZones);                // 4  board and lodging at a special work site
    CFloatField FIELD(fld_ZoneA_Final, withZones);                // 5
    CFloatField FIELD(fld_ZoneA_Final1);
    CFloatField FIELD(fld_ZoneB_Days, withZones);                 // 6
    CFloatField FIELD(fld_ZoneB_BasicAmt, withZones);
    CFloatField FIELD(fld_ZoneB_AddDays, withZones);              // 7
    CFloatField FIELD(fld_ZoneB_AddAmt, withZones);
    CFloatField FIELD(fld_6752, 67520, withZones);                // 8
    CFloatField FIELD(fld_6759, 67529, withZones);                // 9  board and lodging at a special work site
    CFloatField FIELD(fld_ZoneB_Final, withZones);                // 10
    CFloatField FIELD(fld_Zone_total, withZones);                 // 11
    CFloatField FIELD(fld_Line236, withZones);                    // 12 net income
    CFloatField FIELD(fld_Line236_Partial, withZones);
    CFloatField FIELD(fld_Residency_Deduction, withZones);        // 13

    // Step 3, the travel deduction
    CRows<Trip, 20> trips{*this};
    CFloatField FIELD(fld_A_total, withZones);                    // (A)
    CFloatField FIELD(fld_B_total, withZones);                    // (B)
    CFloatField FIELD(fld_6754, 67540, withZones);                // 14
    CFloatField FIELD(fld_6756, 67560, withZones);                // 15
    CFloatField FIELD(fld_6756_after, withZones);
    CFloatField FIELD(fld_Travel_Deduction, withZones);           // 16

    // Step 4
    CFloatField FIELD(fld_Residency_Deduction_1, withZones);      // 17
    CFloatField FIELD(fld_Travel_Deduction_1, withZones);         // 18
    CFloatField FIELD(fld_Total_Deduction, withZones);            // 19 for line 25500

    bool m_isInSpousesClaim = false;              // the return tells it: the spouse has the additional residency amount

private:
    void calculateResidency();
    void calculateTravel();
};
