// The lines that Schedule 8 and form RC381 have alike, under other numbers and names.
#pragma once

#include "ostrel/fields.h"

/// The three kinds of contribution on employment income.
struct EmploymentContributions
{
    struct Kind
    {
        double deducted = 0, required = 0;

        double extra() const { return deducted - required; }      // deducted too much; negative: too little
    };

    double extra() const { return base.extra() + first.extra() + second.extra(); }

    Kind base, first, second;
};

/// What counts of the contributions on employment income, for lines 30800 and 22215 of the return. Each kind counts as it is
/// required. If less was deducted it is that, and what was deducted too much of another kind makes up for it.
///
/// These 19 lines stand four times. Their names are a beginning and a number that counts on from the first line.
struct ContributionClaims : CFieldGroup
{
    struct Names { const char *beginning; int first; const char *for30800, *for22215; };

    ContributionClaims(const CFieldGroup &in, const Names &names) : CFieldGroup(in), names(names) {}

    void workOut(const EmploymentContributions &employment);
    void addUp();

    const Names names;
    //                                                               Schedule 8  RC381
    //                                                               3b   5      3b   4
    CFloatField base{after(0), names.beginning};                  // 30   51     75   92
    CFloatField baseMissing{after(1), names.beginning};           // 31   52     76   93
    CFloatField baseFromFirst{after(2), names.beginning};         // 32   53     77   94
    CFloatField baseStillMissing{after(3), names.beginning};      // 33   54     78   95
    CFloatField baseWithFirst{after(4), names.beginning};         // 34   55     79   96
    CFloatField baseFromSecond{after(5), names.beginning};        // 35   56     80   97
    CFloatField for30800{*this, names.for30800};                  // 36   57     81   98
    CFloatField first{after(7), names.beginning};                 // 37   58     82   99
    CFloatField firstMissing{after(8), names.beginning};          // 38   59     83   100
    CFloatField firstFromBase{after(9), names.beginning};         // 39   60     84   101
    CFloatField firstStillMissing{after(10), names.beginning};    // 40   61     85   102
    CFloatField firstWithBase{after(11), names.beginning};        // 41   62     86   103
    CFloatField firstFromSecond{after(12), names.beginning};      // 42   63     87   104
    CFloatField firstClaimed{after(13), names.beginning};         // 43   64     88   105
    CFloatField second{after(14), names.beginning};               // 44   65     89   106
    CFloatField secondMissing{after(15), names.beginning};        // 45   66     90   107
    CFloatField secondFromOthers{after(16), names.beginning};     // 46   67     91   108
    CFloatField secondClaimed{after(17), names.beginning};        // 47   68     92   109
    CFloatField for22215{*this, names.for22215};                  // 48   69     93   110

private:
    CFieldGroup after(int lines) const { return row(names.first + lines); }
};

/// Lines that stand twice, under other names.
class TwinLines : public CFieldGroup
{
public:
    TwinLines(const CFieldGroup &in, bool isSecond) : CFieldGroup(in), m_isSecond(isSecond) {}

protected:
    template <class T> T either(T first, T second) const { return m_isSecond ? second : first; }

private:
    bool m_isSecond;
};

enum PlanForm { OfSchedule8, OfRC381 };

/// The other earnings that bear base and first additional contributions, after the basic exemption as far as the employment left
/// it over: lines 22 to 30 in Part 5 of Schedule 8, and lines 62 to 70 in Part 4 of form RC381.
struct ContributoryEarnings : TwinLines
{
    /// What the lines above have come to. The room is what the contributions of the employment leave of the maximum.
    struct Earnings { double total, ofEmployment, exemption, maximum, room; };

    ContributoryEarnings(const CFieldGroup &in, PlanForm form) : TwinLines(in, form == OfRC381) {}

    void workOut(const Earnings &earnings);

    CFloatField withinRoom{*this, either("fld_Part5_ln22", "fld_Part4_SelfIncCovered")};                  // 22, 62
    CFloatField exemption{*this, either("fld_Part5_ln23", "fld_Part4_line63")};                           // 23, 63
    CFloatField employment{*this, either("fld_Part5_from1Part3", "fld_Part4_line64")};                    // 24, 64
    CFloatField exemptionLeft{*this, either("fld_Part5_ln25", "fld_Part4_line65")};                       // 25, 65
    CFloatField total{*this, either("fld_Part5_TotalSelfInc", "fld_Part4_line66")};                       // 26, 66
    CFloatField maximum{*this, either("fld_Part5_ln27", "fld_Part4_line67")};                             // 27, 67
    CFloatField aboveMaximum{*this, either("fld_Part5_ln28", "fld_Part4_line68")};                        // 28, 68
    CFloatField exempt{*this, either("fld_Part5_ln29", "fld_Part4_line69")};                              // 29, 69
    CFloatField subjectToFirst{*this, either("fld_ErnSubj1stCntr", "fld_Part4_SelfIncSubj1stCPP")};       // 30, 70
};

/// Contributions on self-employment income and other earnings beside employment income: lines 34 to 88 in Part 5 of
/// Schedule 8, and lines 75 to 129 in Part 4 of form RC381. Names and numbers stand in this order.
struct OtherEarnings : TwinLines
{
    /// What the lines above have come to.
    struct Earnings
    {
        double total, exemptionLeft, subjectToFirst;
        bool areAboveMaximum;                     // with those of employment: second additional contributions are due
        double secondMaximum, secondMade;         // the most earnings that bear them, and the contributions of employment
    };

    OtherEarnings(const CFieldGroup &in, PlanForm form) : TwinLines(in, form == OfRC381) {}

    void workOut(const Earnings &earnings, const EmploymentContributions &employment);
    void getAmounts(double &f30800, double &f44800, double &f22200, double &f22215, double &f31000, double &f42100) const;

    // Earnings subject to second additional contributions
    CFloatField secondMaximum{*this, either("fld_Part5_2ndMaxAdnCntr", "fld_Part4_Max2ndAdnCntr")};       // 34, 75
    CFloatField secondMade{*this, either("fld_Part5_from16", "fld_Part4_FromLine56")};                    // 35, 76
    CFloatField secondCovered{*this, either("fld_Part5_ln35", "fld_Part4_line76")};
    CFloatField secondRoom{*this, either("fld_Part5_ln36", "fld_Part4_line77")};                          // 36, 77
    CFloatField total{*this, either("fld_Part5_TotalSelfInc2", "fld_Part4_line78")};                      // 37, 78
    CFloatField exemptionLeft{*this, either("fld_Part5_ln38", "fld_Part4_line79")};                       // 38, 79
    CFloatField afterExemption{*this, either("fld_Part5_ln39", "fld_Part4_line80")};                      // 39, 80
    CFloatField subjectToFirst{*this, either("fld_Part5_ln40", "fld_Part4_line81")};                      // 40, 81
    CFloatField afterFirst{*this, either("fld_Part5_ln41", "fld_Part4_line82")};                          // 41, 82
    CFloatField subjectToSecond{*this, either("fld_ErnSubj2ndCntr", "fld_Part4_SelfIncSubj2ndCPP")};      // 42, 83

    // Contributions payable, less what was overpaid on employment income
    CFloatField baseEarnings{*this, either("fld_Part5_BaseCPPPayble_a", "fld_Part4_FromLine70_1")};       // 43, 84
    CFloatField base{*this, either("fld_Part5_BaseCPPPayble", "fld_Part4_BaseCntrPayable")};
    CFloatField firstEarnings{*this, either("fld_Part5_EnhCPPPayble_a", "fld_Part4_FromLine70_2")};       // 44, 85
    CFloatField first{*this, either("fld_Part5_EnhCPPPayble", "fld_Part4_EnhCntrPayable")};
    CFloatField secondEarnings{*this, either("fld_Part5_2ndCPPPayble_a", "fld_Part4_FromLine83_1")};      // 45, 86
    CFloatField second{*this, either("fld_Part5_2ndCPPPayble", "fld_Part4_2ndCntrPayable")};
    CFloatField additional{*this, either("fld_Part5_AdnCPPPayble", "fld_Part4_AdnCntrPayable")};          // 46, 87
    CFloatField required{*this, either("fld_Part5_ln47", "fld_Part4_TotalCntrPayable")};                  // 47, 88
    CFloatField overpaid{*this, either("fld_Part5_ExtraPaid", "fld_Part4_CntrExtraIfPositive")};          // 48, 89
    CFloatField overpaidWithEmployer{*this, either("fld_Part5_ln48", "fld_Part4_IncCovered")};
    CFloatField payable{*this, either("fld_Part5_F42100", "fld_Part4_F42100")};                           // 49, 90 for line 42100
    CFloatField overpaidLeft{*this, either("fld_Part5_44800_a", "fld_Part4_FromLine90")};                 // 50, 91
    CFloatField for44800{*this, either("fld_Part5_44800", "fld_Part4_F44800")};

    ContributionClaims claims{*this, either<ContributionClaims::Names>(                                   // 51 to 69, 92 to 110
        {"fld_Part5_ln", 51, "fld_Part5_30800", "fld_Part5_F22215"},
        {"fld_Part4_ln", 92, "fld_Part4_F30800", "fld_Part4_F22215"})};

    // The own half of the base contributions is a credit. All else is deducted, but for what the overpayment has paid.
    CFloatField baseToHalve{*this, either("fld_Part5_from43", "fld_Part4_BaseCntrPayable_1")};            // 70, 111
    CFloatField for31000{*this, either("fld_Part5_31000", "fld_Part4_F31000")};
    CFloatField firstToHalve{*this, either("fld_Part5_from44", "fld_Part4_EnhCntrPayable_1")};            // 71, 112
    CFloatField firstHalf{*this, either("fld_Part5_ln71", "fld_Part4_SelfIncEnhCPPCntrHalf")};
    CFloatField bothHalves{*this, either("fld_Part5_ln72", "fld_Part4_SelfIncFirstCPPCntrHalf")};         // 72, 113
    CFloatField overpaidToUse{*this, either("fld_Part5_24Part3", "fld_Part4_EmpPaidExtraIfGT0")};         // 73, 114
    CFloatField halvesLeft{*this, either("fld_Part5_ln74", "fld_Part4_SelfInc1stPayable")};               // 74, 115
    CFloatField used{*this, either("fld_Part5_ln75A", "fld_Part4_Max9899")};                              // amount A
    CFloatField usedForBase{*this, either("fld_Part5_ln75", "fld_Part4_ln116")};                          // 75, 116
    CFloatField usedForBaseAgain{*this, either("fld_Part5_ln76", "fld_Part4_ln117")};                     // 76, 117
    CFloatField usedForFirst{*this, either("fld_Part5_ln77", "fld_Part4_ln118")};                         // 77, 118
    CFloatField baseToDeduct{*this, either("fld_Part5_ln78", "fld_Part4_ln119")};                         // 78, 119
    CFloatField basePaid{*this, either("fld_Part5_ln79", "fld_Part4_ln120")};                             // 79, 120
    CFloatField baseLeft{*this, either("fld_Part5_ln80", "fld_Part4_ln121")};                             // 80, 121
    CFloatField firstToDeduct{*this, either("fld_Part5_ln81", "fld_Part4_line125")};                      // 81, 122
    CFloatField firstPaid{*this, either("fld_Part5_ln82", "fld_Part4_line126")};                          // 82, 123
    CFloatField firstLeft{*this, either("fld_Part5_ln83", "fld_Part4_line127")};                          // 83, 124
    CFloatField secondToHalve{*this, either("fld_Part5_from45", "fld_Part4_From73")};                     // 84, 125
    CFloatField secondHalf{*this, either("fld_Part5_ln84", "fld_Part4_line128")};
    CFloatField secondToDeduct{*this, either("fld_Part5_ln85", "fld_Part4_line129")};                     // 85, 126
    CFloatField secondPaid{*this, either("fld_Part5_ln86", "fld_Part4_line130")};                         // 86, 127
    CFloatField secondLeft{*this, either("fld_Part5_ln87", "fld_Part4_line131")};                         // 87, 128
    CFloatField for22200{*this, either("fld_Part5_22200", "fld_Part4_F22200")};                           // 88, 129

private:
    void workOutDeductions();
};
