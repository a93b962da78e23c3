#pragma once

#include "forms/worksheets/other_forms_worksheets.h"
#include "ostrel/rows.h"

/// Form T778, child care expenses deduction: for line 21400 of the return. Its rows name the return's dependants by their
/// numbers, and repeat what the return knows of them.
class TaxData_T778New : public CTaxData_Form
{
public:
    /// An eligible child. The list only informs: the children are counted from all dependants.
    struct Child : CFieldGroup
    {
        CIntField    FIELD(fld_idxFullInfoDep_, was("fld_idxFullInfoDep#"));
        CStringField FIELD(fld_fullname_, 170);
        CDateField   FIELD(fld_kid_bdate_);
        CBoolField   FIELD(fld_kid_disabled_);
        CBoolField   FIELD(fld_kid_infirm_);
    };

    struct Payment : CFieldGroup
    {
        CIntField    FIELD(fld_idxDep_, was("fld_idxDep#"));
        CStringField FIELD(fld_kid_fn_, 80);
        CStringField FIELD(fld_kid_ln_, 80);
        CFloatField  FIELD(fld_kid_exp_, was("fld_kid#_exp"));
        CStringField FIELD(fld_kid_org_, 80);                     // who received it
        CFloatField  FIELD(fld_kid_weeks_);                       // at a boarding school or an overnight camp
    };

    TaxData_T778New() : CTaxData_Form(FORM_T778, "T778") {}

    int Calculate01();
    void SyncDependantInfo();
    void GetChildCareLimit();                     // counts the children, and starts the three totals of payments anew
    void SortChildCareExpense(int dependant, double amount);      // adds a payment to its total
    int CalculateByWorkSheet();

    int SyncWithSpouseT778(TaxData_T778New *spouse);              // takes over the children and the payments
    int SyncSharedData(CTaxData_Form *spouse) override { return SyncWithSpouseT778(dynamic_cast<TaxData_T778New *>(spouse)); }

    bool getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent) override;
    long Validate(unsigned char mode, Messages &messages) override;
    void Warning(Messages &messages) override;
    void WriteNetfile(unsigned char mode, NetfileGenObjParamStru &out) override;

    // Part A, the expenses
    CRows<Child, 8> children{*this};
    CRows<Payment, 8> payments{*this};
    CFloatField FIELD(fld_67950, 67950);
    CFloatField FIELD(fld_6794, 67954);                           // of them for children of 6 or younger
    CBoolField  FIELD(fld_overwrite_6794);

    // Part B, the basic limit
    CBoolField  FIELD(fld_1_overwrite);
    CFloatField FIELD(fld_1_a);                                   // 1  children under 7
    CFloatField FIELD(fld_1, 1);
    CBoolField  FIELD(fld_2_overwrite);
    CFloatField FIELD(fld_2_a);                                   // 2  children with the disability amount
    CFloatField FIELD(fld_67960, 67960);
    CBoolField  FIELD(fld_3_overwrite);
    CFloatField FIELD(fld_3_a);                                   // 3  children of 7 to 16, and older ones who are infirm
    CFloatField FIELD(fld_3, 3);
    CFloatField FIELD(fld_4, 4);                                  // 4
    CFloatField FIELD(fld_kid_exptotal_1);                        // 5
    CFloatField FIELD(fld_6_a);                                   // 6  earned income
    DataWST778EarnedIncome FIELD(fld_ws_6_a);
    CFloatField FIELD(fld_6, 6);
    CFloatField FIELD(fld_7, 7);                                  // 7
    CBoolField  FIELD(fld_bIsHigherIncome);
    CBoolField  FIELD(fld_bOnlySupportPerson);
    CFloatField FIELD(fld_8, 8);                                  // 8  deducted by the person with the higher net income
    CFloatField FIELD(fld_9, 9);                                  // 9

    // Part C, for the person with the higher net income
    CStringField FIELD(fld_name_lowincome, 40);
    CStringField FIELD(fld_sin_lowincome, 12);
    CFloatField  FIELD(fld_net_lowincome);
    CBoolField   FIELD(fld_Is_A);                                 // the other person's situations a) to f)
    CBoolField   FIELD(fld_Is_B);
    CBoolField   FIELD(fld_Is_C);
    CBoolField   FIELD(fld_Is_D);
    CBoolField   FIELD(fld_Is_E);
    CBoolField   FIELD(fld_Is_F);
    CFloatField  FIELD(fld_4_1);                                  // 10
    CFloatField  FIELD(fld_10, 10);
    CFloatField  FIELD(fld_12, 12);                               // 11, whatever its name says
    CFloatField  FIELD(fld_week1);
    CFloatField  FIELD(fld_11, 11);                               // 12
    CFloatField  FIELD(fld_month1);
    CFloatField  FIELD(fld_67980, 67980);                         // 13
    CFloatField  FIELD(fld_14, 14);                               // 14

    // Part D, for students
    CFloatField FIELD(fld_15, 15);                                // 15
    CFloatField FIELD(fld_16, 16);                                // 16
    CFloatField FIELD(fld_week2);
    CFloatField FIELD(fld_17, 17);                                // 17
    CFloatField FIELD(fld_month2);
    CFloatField FIELD(fld_67990, 67990);                          // 18
    CFloatField FIELD(fld_19, 19);                                // 19
    CFloatField FIELD(fld_20, 20);                                // 20
    CFloatField FIELD(fld_21, 21);                                // 21
    CFloatField FIELD(fld_21_a);                                  //    net income without lines 21400 and 23500
    CFloatField FIELD(fld_22, 22);                                // 22
    CFloatField FIELD(fld_23, 23);                                // 23
    CFloatField FIELD(fld_24, 24);                                // 24
    CFloatField FIELD(fld_result);                                // 25 for line 21400

    // What was paid for the children of lines 1, 2 and 3. It is filed, but stands in no data file.
    double m_expUnder7 = 0, m_expDisabled = 0, m_exp7To16 = 0;
    double m_expOfYoungest = 0;                   // of those who were 6 or younger, on whichever line

    bool m_hasSpouse = false;                     // the return tells it

private:
    void calculatePartA();
    void calculatePartB();
    void calculatePartC();
    void calculatePartD();
};
