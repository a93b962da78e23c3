#pragma once

#include "ostrel/form.h"

/// Schedule 6, the Canada workers benefit (CWB) and its advance payments: for lines 45300 and 41500 of the return.
class TaxData_Sch6 : public CTaxData_Form
{
public:
    TaxData_Sch6() : CTaxData_Form(FORM_SCH6, "Schedule 6") {}

    enum Answer { Yes, No };

    /// A column of Step 1: what the schedule takes of one spouse.
    struct Column
    {
        CFloatField &employment, &scholarships, &selfEmployment, &exemptWorkingIncome, &workingIncome;    // lines 1 to 5
        CFloatField &netIncome, &exemptIncome, &repayments, &line10, &benefits, &adjustedIncome;          // lines 7 to 12
    };
    Column taxpayer();
    Column spouse();

    void setACWBAmounts(double basic, double supplement);         // of the RC210 slips; each counts where its benefit is claimed
    void Calculate01();
    bool isEligibleForCWB() const;
    bool isFirstPartInNetfile() const;

    bool getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent) override;
    long Validate(unsigned char mode, Messages &messages) override;
    void Warning(Messages &messages) override;
    void WriteNetfile(unsigned char mode, NetfileGenObjParamStru &out) override;

    // Step 1
    CIntField   FIELD(fld_38100, unanswered, line(38100));        // has an eligible dependant
    CIntField   FIELD(fld_38101, unanswered, line(38101));        // has an eligible spouse
    CBoolField  FIELD(fld_bEverMarriedAfterJune30);
    CIntField   FIELD(fld_38102, unanswered, line(38102));        // claims the basic benefit
    CIntField   FIELD(fld_38103, unanswered, line(38103));        // is eligible for the disability tax credit
    CIntField   FIELD(fld_38104, unanswered, line(38104));        // the spouse is
    CIntField   FIELD(fld_38105, unanswered, line(38105));        // includes tax-exempt income; 2 is "No Answer"
    CIntField   FIELD(fld_student_13weeks, unanswered);
    CIntField   FIELD(fld_inprison, unanswered);
    CIntField   FIELD(fld_officer, unanswered);

    // Part A, working income: the taxpayer's column, then the spouse's
    CFloatField FIELD(fld_101and104);                             // 1  employment income
    CFloatField FIELD(fld_spouse_101and104);
    CFloatField FIELD(fld_383, 383);                              // 2  scholarships
    CFloatField FIELD(fld_384, 38106);
    CBoolField  FIELD(fld_overwrite5);                            //    all of line 3 is from a communal organization
    CFloatField FIELD(fld_selfemp_inc);                           // 3
    CFloatField FIELD(fld_spouse_selfemp_inc);
    CFloatField FIELD(fld_385, 385);                              // 4  tax-exempt working income
    CFloatField FIELD(fld_386, 38107);
    CFloatField FIELD(fld_after_385);                             // 5
    CFloatField FIELD(fld_38108, 38108);
    CFloatField FIELD(fld_t1con_38108, 38108);                    //    as it is reported: 1 for a spouse without any
    CFloatField FIELD(fld_working_inc);                           // 6

    // Part B, adjusted family net income
    CFloatField FIELD(fld_236, 236);                              // 7  net income
    CFloatField FIELD(fld_spouse_236);
    CFloatField FIELD(fld_388, 388);                              // 8  tax-exempt income
    CFloatField FIELD(fld_389, 38109);
    CFloatField FIELD(fld_213, 213);                              // 9  child care benefit and disability savings repaid
    CFloatField FIELD(fld_spouse_213);
    CFloatField FIELD(fld_after_213);                             // 10
    CFloatField FIELD(fld_after_spouse_213);
    CFloatField FIELD(fld_117, 117);                              // 11 the same, received
    CFloatField FIELD(fld_spouse_117);
    CFloatField FIELD(fld_after_117);                             // 12
    CFloatField FIELD(fld_38110, 38110);
    CFloatField FIELD(fld_total_family_inc);                      // 13
    CFloatField FIELD(fld_2nd_earner_exemp);                      // 14
    CFloatField FIELD(fld_adjfamily_inc);                         // 15

    // Step 2, the basic benefit
    CFloatField FIELD(fld_temp16);                                // 16
    CFloatField FIELD(fld_baseamt_1);                             // 17
    CFloatField FIELD(fld_after_baseamt_1);                       // 18
    CFloatField FIELD(fld_WITB_rate1);                            // 19
    CFloatField FIELD(fld_temp20);                                // 20
    CFloatField FIELD(fld_temp21);                                // 21 maximum
    CFloatField FIELD(fld_temp22);                                // 22
    CFloatField FIELD(fld_adjfamily_inc_1);                       // 23
    CFloatField FIELD(fld_baseamt_2);                             // 24
    CFloatField FIELD(fld_after_baseamt_2);                       // 25
    CFloatField FIELD(fld_WITB_rate2);                            // 26
    CFloatField FIELD(fld_temp27);                                // 27
    CFloatField FIELD(fld_basicWITB);                             // 28

    // Step 3, the disability supplement
    CFloatField FIELD(fld_after_385_1);                           // 29
    CFloatField FIELD(fld_baseamt_3);                             // 30
    CFloatField FIELD(fld_after_baseamt_3);                       // 31
    CFloatField FIELD(fld_dis_rate1);                             // 32
    CFloatField FIELD(fld_after_dis_rate1);                       // 33
    CFloatField FIELD(fld_temp34);                                // 34
    CFloatField FIELD(fld_adjfamily_inc_2);                       // 35
    CFloatField FIELD(fld_baseamt_4);                             // 36
    CFloatField FIELD(fld_after_baseamt_4);                       // 37
    CFloatField FIELD(fld_dis_rate2);                             // 38
    CFloatField FIELD(fld_after_dis_rate2);                       // 39
    CFloatField FIELD(fld_dis_WITB);                              // 40
    CFloatField FIELD(fld_WITB);                                  // 42 for line 45300

    // Step 4, advance payments
    CFloatField FIELD(fld_Line43);                                // 43
    CFloatField FIELD(fld_38120, 38120);                          // 44 basic, to the taxpayer
    CFloatField FIELD(fld_38121, 38121);                          // 45 basic, to the spouse
    CFloatField FIELD(fld_AfterF38121);                           // 46
    CFloatField FIELD(fld_38122, 38122);                          // 47 supplement
    CFloatField FIELD(fld_AfterF38122);                           // 48
    CBoolField  FIELD(fld_ws_overwrite41500);
    CFloatField FIELD(fld_41500, 41500);                          // 49 for line 41500

    // What the return tells the form
    int m_province = PROVINCE_NONE;               // whose amounts and rates apply
    int m_maritalStatus = unanswered;             // as the T1 numbers it
    bool m_bNoEligibleSpouse = false;
    bool m_bAllowCommunalOrgExclusion = false;
    bool m_bNotEligibleForCWB = false;
    double m_dExemptWorkingIncomeLimit = 0;       // of line 4, column 1
    double m_dExemptNetIncomeLimit = 0;           // of line 8, column 1
    double m_dBasicACWBReceived = 0;

private:
    bool isWithoutSpouse() const;
    void followAnswers();
    void calculateIncomes();
    void calculateBenefit();
    void calculateAdvancePayments();
};
