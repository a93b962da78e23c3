#pragma once

#include "pension_plan_form.h"
#include "pension_plan_lines.h"

/// Form RC381, inter-provincial calculation for the Canada and Quebec Pension Plans: in place of Schedule 8 for those who
/// were employed in Quebec.
///
/// The number behind each field is its line in the part of the form above it.
class TaxData_RC381 : public PensionPlanForm
{
public:
    TaxData_RC381() : PensionPlanForm(FORM_RC381, "RC381") {}

    void mockCPPQPPMonthIfNeeded() override;
    void Calculate01() override;
    void getCPPRelatedAmounts(double &f30800, double &f44800, double &f22200, double &f22215, double &f31000,
                              double &f42100) const override;
    double maximumExemption() const override { return fld_BasicExemption; }

    bool isF374Allowed() const override;
    bool usePart3aOtherwisePart3b() const;        // employers deducted too much
    bool usePart3OtherwisePart4() const;          // no other earnings bear contributions
    double getUnderDeduction() const;             // what employers deducted too little

    bool getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent) override;
    long Validate(unsigned char mode, Messages &messages) override;
    void WriteNetfile(unsigned char mode, NetfileGenObjParamStru &out) override;

    /// One plan's contributions on employment income: lines 7 to 26 for the CPP, and 27 to 46 for the QPP.
    struct Plan : TwinLines
    {
        using TwinLines::TwinLines;

        void workOut(double earnings, bool isAboveMaximum, double ownBaseRate);   // once it has its share of the maxima

        CFloatField additionalMaximum{*this, either("fld_CPPPart_YAMPE", "fld_QPPPart_YAMPE")};               // 7, 27
        CFloatField maximum{*this, either("fld_CPPPart_YMPE", "fld_QPPPart_YMPE")};                           // 8, 28
        CFloatField maximumExemption{*this, either("fld_CPPPart_BasicExemption", "fld_QPPPart_BasicExemption")};      // 9, 29
        CFloatField secondMaximum{*this, either("fld_CPPPart_Max2ndAdnCntr", "fld_QPPPart_Max2ndAdnCntr")};   // 10, 30
        CFloatField subject{*this, either("fld_IncSubjCPP", "fld_IncSubjQPP")};                               // 11, 31
        CFloatField subjectAgain{*this, either("fld_IncSubjCPP_1", "fld_IncSubjQPP_1")};                      // 12, 32
        CFloatField maximumAgain{*this, either("fld_CPPPart_YMPE_1", "fld_QPPPart_YMPE_1")};                  // 13, 33
        CFloatField aboveMaximum{*this, either("fld_IncCouldSubjCPP2ndCntr", "fld_IncCouldSubjQPP2ndCntr")};  // 14, 34
        CFloatField subjectToSecond{*this, either("fld_IncSubjCPP2ndCntr", "fld_IncSubjQPP2ndCntr")};         // 15, 35
        CFloatField upToMaximum{*this, either("fld_IncCouldSubj1stCPP", "fld_IncCouldSubj1stQPP")};           // 16, 36
        CFloatField exemption{*this, either("fld_CPPIncExmp", "fld_QPPIncExmp")};                             // 17, 37
        CFloatField subjectToFirst{*this, either("fld_NetCPPInc", "fld_NetQPPInc")};                          // 18, 38
        CFloatField deducted{*this, either("fld_Part3_CPPPaid", "fld_QPPPaid"), either(50340, 50330)};        // 19, 39
        CFloatField deductedToSplit{*this, either("fld_Part3_CPPPaid_1", "fld_QPPPaid_1")};                   // 20, 40
        CFloatField deductedBase{*this, either("fld_Part3_BaseCPPPaid", "fld_BaseQPPPaid")};
        CFloatField deductedFirst{*this, either("fld_EnhCPPPaid", "fld_EnhQPPPaid")};                         // 21, 41
        CFloatField baseEarnings{*this, either("fld_NetCPPInc_1", "fld_NetQPPInc_1")};                        // 22, 42
        CFloatField requiredBase{*this, either("fld_BaseCPPPayable", "fld_BaseQPPPayable")};
        CFloatField firstEarnings{*this, either("fld_NetCPPInc_2", "fld_NetQPPInc_2")};                       // 23, 43
        CFloatField requiredFirst{*this, either("fld_EnhCPPPayable", "fld_EnhQPPPayable")};
        CFloatField required{*this, either("fld_1stCPPPayable", "fld_1stQPPPayable")};                        // 24, 44
        CFloatField deductedSecond{*this, either("fld_50341", "fld_50331"), either(50341, 50331)};            // 25, 45
        CFloatField secondEarnings{*this, either("fld_IncSubjCPP2ndCntr_1", "fld_IncSubjQPP2ndCntr_1")};      // 26, 46
        CFloatField requiredSecond{*this, either("fld_2ndCPPPayable", "fld_2ndQPPPayable")};
    };

    /// One kind of contribution to both plans together. The kind, Base, Enh or 2nd, stands in the names for the #.
    struct BothPlans : CFieldGroup
    {
        BothPlans(const CFieldGroup &in, const char *kind) : CFieldGroup(in), kind(kind) {}

        void addUp(const EmploymentContributions::Kind &cpp, const EmploymentContributions::Kind &qpp);

        const char *const kind;
        CFloatField deductedCPP{*this, ofKind("fld_#CPPPaid_1")};         // 47, 54, 62
        CFloatField deductedQPP{*this, ofKind("fld_#QPPPaid_1")};         // 48, 55, 63
        CFloatField deducted{*this, ofKind("fld_Total#Paid")};            // 49, 56, 64
        CFloatField requiredCPP{*this, ofKind("fld_#CPPPayable_1")};      // 50, 57, 65
        CFloatField requiredQPP{*this, ofKind("fld_#QPPPayable_1")};      // 51, 58, 66
        CFloatField required{*this, ofKind("fld_Total#Payable")};         // 52, 59, 67
        CFloatField extra{*this, ofKind("fld_Extra#Paid")};               // 53, 60, 68  too much; negative: too little

    private:
        QByteArray ofKind(QByteArray name) const { return name.replace('#', kind); }
    };

    // Part 2 - Number of months for the CPP and QPP contributions calculation
    CBoolField  FIELD(fld_overwrite_A);
    CFloatField FIELD(fld_A, start(12));                          // A  months during which CPP applies
    CBoolField  FIELD(fld_overwrite_B);
    CFloatField FIELD(fld_B, start(12));                          // B  months during which QPP applies
    CFloatField FIELD(fld_YMPE);                                  // C  maximum pensionable earnings
    CFloatField FIELD(fld_Max2ndAdnCntr);                         // D  maximum subject to second additional contributions
    CFloatField FIELD(fld_YAMPE);                                 // E  additional maximum pensionable earnings
    CFloatField FIELD(fld_BasicExemption);                        // F  maximum basic exemption
    CFloatField FIELD(fld_YMPE_QPP);                              // G  the same four for the QPP
    CFloatField FIELD(fld_Max2ndAdnCntr_QPP);                     // H
    CFloatField FIELD(fld_YAMPE_QPP);                             // I
    CFloatField FIELD(fld_BasicExemption_QPP);                    // J

    // Part 3 - Contributions on employment income
    CFloatField FIELD(fld_50339, 50339);                          // 1  pensionable earnings outside Quebec, box 26 of the T4s
    CFloatField FIELD(fld_50329, 50329);                          // 2  in Quebec
    CFloatField FIELD(fld_TotalPensionInc);                       // 3
    CFloatField FIELD(fld_50339_1);                               // 4
    CFloatField FIELD(fld_TotalPensionInc_1);                     // 5
    CPercentField FIELD(fld_CPPRate);                             // 6  the CPP's share of the maxima, from 0 to 1
    Plan cpp{*this, false}, qpp{*this, true};                     // 7 to 26, 27 to 46
    BothPlans base{*this, "Base"};                                // 47 to 53
    BothPlans first{*this, "Enh"};                                // 54 to 60
    CFloatField FIELD(fld_Extra1stPaid);                          // 61 too much of both
    BothPlans second{*this, "2nd"};                               // 62 to 68
    CFloatField FIELD(fld_EmpPaidExtra);                          // 69 too much in all

    // Part 3a - Line 69 is positive
    CFloatField FIELD(fld_F30800_Part3a);                         // 70 for line 30800
    CFloatField FIELD(fld_From59);                                // 71
    CFloatField FIELD(fld_From67);                                // 72
    CFloatField FIELD(fld_F22215_Part3a);                         // 73 for line 22215
    CFloatField FIELD(fld_F44800_Part3a);                         // 74 for line 44800

    // Part 3b - Line 69 is 0 or negative: lines 75 to 93
    ContributionClaims part3b{*this, {"fld_Part3b_line", 75, "fld_F30800_Part3b", "fld_F22215_Part3b"}};

    CBoolField  FIELD(fld_HasPlacementAgencyIncome);

    // Part 4 - Self-employment income and other earnings beside employment income
    CFloatField FIELD(fld_PensionSelfInc, 50371);                 // 1  pensionable net self-employment earnings
    CFloatField FIELD(fld_373, 50373);                            // 2  employment earnings not on a T4 slip, from form CPT20
    CFloatField FIELD(fld_399, 50399);                            // 3  employment earnings on a T4 slip, from form CPT20
    CFloatField FIELD(fld_Part4_TotalSelfInc);                    // 4  all other earnings
    CFloatField FIELD(fld_Part4_1stCPPPaid_1);                    // 5
    CFloatField FIELD(fld_Part4_line6);                           // 6
    CFloatField FIELD(fld_Part4_line7);                           // 7
    CFloatField FIELD(fld_Part4_line8);                           // 8
    CFloatField FIELD(fld_Part4_line9);                           // 9
    CFloatField FIELD(fld_Part4_line10);                          // 10
    CFloatField FIELD(fld_Part4_line11);                          // 11
    CFloatField FIELD(fld_Part4_line12);                          // 12 deducted too much for the CPP
    CFloatField FIELD(fld_Part4_line13);                          // 13
    CFloatField FIELD(fld_Part4_line14);                          // 14 deducted too little for both plans
    CFloatField FIELD(fld_Part4_line15);                          // 15
    CFloatField FIELD(fld_Part4_line16);                          // 16
    CFloatField FIELD(fld_Part4_line17);                          // 17
    CFloatField FIELD(fld_Part4_line17A);                         // 17A deducted too little for the CPP
    CFloatField FIELD(fld_Part4_line18);                          // 18
    CFloatField FIELD(fld_Part4_line19);                          // 19
    CFloatField FIELD(fld_Part4_line20);                          // 20
    CFloatField FIELD(fld_Part4_line21);                          // 21 what passes between the plans
    CFloatField FIELD(fld_Part4_line22);                          // 22 the CPP's share of line 14, from 0 to 1
    CFloatField FIELD(fld_Part4_line23);                          // 23
    CFloatField FIELD(fld_Part4_line24);                          // 24 what second additional contributions make up for
    CFloatField FIELD(fld_Part4_line25);                          // 25
    CFloatField FIELD(fld_Part4_line25A);                         // 25A
    CFloatField FIELD(fld_Part4_line26);                          // 26 base and first additional contributions made to the CPP
    CFloatField FIELD(fld_Part4_Line26_1);                        // 27 the earnings that they cover
    CFloatField FIELD(fld_Part4_line27);
    CFloatField FIELD(fld_Part4_line28_QPPPaid);                  // 28
    CFloatField FIELD(fld_Part4_line29);                          // 29
    CFloatField FIELD(fld_Part4_line30);                          // 30
    CFloatField FIELD(fld_Part4_line31);                          // 31 deducted too much for the QPP
    CFloatField FIELD(fld_Part4_line32);                          // 32
    CFloatField FIELD(fld_Part4_line33);                          // 33
    CFloatField FIELD(fld_Part4_line34);                          // 34
    CFloatField FIELD(fld_Part4_line35);                          // 35 deducted too little for the QPP
    CFloatField FIELD(fld_Part4_line35A);                         // 35A
    CFloatField FIELD(fld_Part4_line36);                          // 36
    CFloatField FIELD(fld_Part4_line37);                          // 37
    CFloatField FIELD(fld_Part4_line38);                          // 38
    CFloatField FIELD(fld_Part4_line39);                          // 39
    CFloatField FIELD(fld_Part4_line40);                          // 40 base and first additional contributions made to the QPP
    CFloatField FIELD(fld_Part4_Line40_1);                        // 41 the earnings that they cover
    CFloatField FIELD(fld_Part4_line41);
    CFloatField FIELD(fld_Part4_line42);                          // 42
    CFloatField FIELD(fld_Part4_line43_2ndCPPPaid);               // 43
    CFloatField FIELD(fld_Part4_line44);                          // 44
    CFloatField FIELD(fld_Part4_line45);                          // 45
    CFloatField FIELD(fld_Part4_line46);                          // 46
    CFloatField FIELD(fld_Part4_line47);                          // 47
    CFloatField FIELD(fld_Part4_line48_2ndQPPPaid);               // 48
    CFloatField FIELD(fld_Part4_line49);                          // 49
    CFloatField FIELD(fld_Part4_line50);                          // 50
    CFloatField FIELD(fld_Part4_line51);                          // 51
    CFloatField FIELD(fld_Part4_line52);                          // 52
    CFloatField FIELD(fld_Part4_line53);                          // 53
    CFloatField FIELD(fld_Part4_line54);                          // 54
    CFloatField FIELD(fld_Part4_line55);                          // 55
    CFloatField FIELD(fld_Part4_line56);                          // 56 second additional contributions made to both plans
    CFloatField FIELD(fld_Part4_DPart2);                          // 57 line C
    CFloatField FIELD(fld_Part4_EPart2);                          // 58 line F
    CFloatField FIELD(fld_Part4_MaxCPPIncAllowed);                // 59
    CFloatField FIELD(fld_Part4_line60);                          // 60
    CFloatField FIELD(fld_Part4_CPPIncRoom);                      // 61 earnings that no contributions cover
    ContributoryEarnings contributory{*this, OfRC381};            // 62 to 70
    CFloatField FIELD(fld_Part4_line71);                          // 71
    CFloatField FIELD(fld_Part4_line72);                          // 72
    CFloatField FIELD(fld_Part4_line73);                          // 73
    CFloatField FIELD(fld_Part4_line74);                          // 74
    OtherEarnings other{*this, OfRC381};                          // 75 to 129

    // What the return tells the form
    int m_iQPPMonths = 0;                         // during which QPP applies
    int m_iQPPCount = 0;                          // slips from Quebec
    bool m_bWriteCPPLines = false, m_bWriteQPPLines = false;      // they are filed though all their amounts are 0
    bool m_bWriteCPPIfNoQPP = false;

private:
    EmploymentContributions employment() const;
    void calculatePart3();
    void calculatePart4MadeToCPP();
    void calculatePart4MadeToQPP();
    void calculatePart4SecondMade();
    void calculatePart4Earnings();
};
