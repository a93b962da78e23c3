#pragma once

#include "expense_claim.h"
#include "ostrel/rows.h"
#include "ostrel/util.h"

/// Form T777, statement of employment expenses: for line 22900 of the return.
class TaxData_T777New : public CExpenseClaim
{
public:
    /// A class of Area A, columns 1 to 8. AIIP and RIIP is property with an investment incentive, ZEV a zero-emission vehicle.
    struct ClassBalance : CFieldGroup
    {
        CStringField FIELD(fld_partA_1_, 12);                     // 1  class number
        CFloatField  FIELD(fld_partA_2_, carried);                // 2  undepreciated capital cost (UCC) at the start of the year
        CFloatField  FIELD(fld_partA_3_);                         // 3  additions
        CFloatField  FIELD(fld_partA_AdditionAIIP_Pre2025_);      // 4  of them AIIP or ZEV, acquired before 2025
        CFloatField  FIELD(fld_partA_AdditionAIIP_Aft2024_);      // 5  of them RIIP or ZEV, acquired since
        CFloatField  FIELD(fld_partA_4_);                         // 6  proceeds of dispositions
        CFloatField  FIELD(fld_partA_5_);                         // 7  UCC after additions and dispositions
        CFloatField  FIELD(fld_partA_DispReduceAIIP_);            // 8  proceeds that reduce columns 4 and 5
    };

    /// The same class, columns 9 to 16
    struct ClassAllowance : CFieldGroup
    {
        CFloatField   FIELD(fld_partA_AdjAIIP_Pre2025_);          // 9  adjustment for column 4
        CFloatField   FIELD(fld_partA_col10_);                    // 10 proceeds that are left to reduce column 5
        CFloatField   FIELD(fld_partA_AdjAIIP_Aft2024_);          // 11 adjustment for column 5
        CBoolField    FIELD(fld_halfy_overwrite_);                //    the half-year rule does not apply
        CFloatField   FIELD(fld_partA_6_);                        // 12 adjustment for the half-year rule
        CFloatField   FIELD(fld_partA_Base_);                     // 13
        CPercentField FIELD(fld_partA_Rate_);                     // 14
        CBoolField    FIELD(fld_partA_CCA_overwrite_);
        CFloatField   FIELD(fld_partA_CCA_);                      // 15 capital cost allowance (CCA) for the year
        CFloatField   FIELD(fld_partA_10_);                       // 16 UCC at the end of the year
    };

    /// A vehicle of class 10.1 in Area B
    struct Vehicle : CFieldGroup
    {
        void calculate();
        bool isNew() const { return fld_partB_1_->year() == taxYear; }

        CDateField   FIELD(fld_partB_1_);                         //    acquired
        CFloatField  FIELD(fld_partB_2_, carried);                //    cost
        CStringField FIELD(fld_partB_3_, 12);                     // 1  class number
        CFloatField  FIELD(fld_partB_4_, carried);                // 2  UCC at the start of the year
        CFloatField  FIELD(fld_partB_5_);                         // 3  addition
        CFloatField  FIELD(fld_partB_6_);                         // 4  proceeds of disposition
        CFloatField  FIELD(fld_partB_7_);                         // 5  base amount
        CBoolField   FIELD(fld_ws_bAIIP_);
        CFloatField  FIELD(fld_partB_8_);                         // 6  rate
        CBoolField   FIELD(fld_ws_overwrite_cls10_1_);
        CFloatField  FIELD(fld_partB_9_);                         // 7  CCA for the year
        CFloatField  FIELD(fld_partB_10_);                        // 8  UCC at the end of the year
    };

    TaxData_T777New() : CExpenseClaim(FORM_T777, "T777", "sfd:EmploymentExpenseData") {}

    int Calculate01();
    /// By which an addition with an incentive raises the base amount; 0 for a class that Area A does not have.
    static double getFactor(const CString &classNumber, bool isAfter2024);
    double claimed() const override { return fld_9368; }

    bool getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent) override;
    void Warning(Messages &messages) override;
    void ChangeToNewYearData(bool keepAmounts) override;
    bool ShouldBeImported(unsigned char, ENUMTYPE_PROVINCE) override { return true; }

    // Expenses
    CFloatField  FIELD(fld_1, 8862);                              // 1  accounting and legal fees
    CFloatField  FIELD(fld_2, 8520);                              // 2  advertising and promotion
    CFloatField  FIELD(fld_3, 9281);                              // 3  motor vehicle
    CFloatField  FIELD(fld_4a);                                   // 4  food, beverages and entertainment, as paid
    CFloatField  FIELD(fld_4, 8523);
    CFloatField  FIELD(fld_5, 9200);                              // 5  lodging
    CFloatField  FIELD(fld_6, 8910);                              // 6  parking
    CFloatField  FIELD(fld_7, 8810);                              // 7  supplies
    CStringField FIELD(fld_9270_spec, 40);                        // 8  other expenses
    CFloatField  FIELD(fld_8, 9270);
    CFloatField  FIELD(fld_1770, 1770);                           // 9  tradesperson's tools
    CFloatField  FIELD(fld_9, 9131);                              // 10 apprentice mechanic's tools
    CFloatField  FIELD(fld_1771, 1771);                           // 11 labour mobility
    CFloatField  FIELD(fld_1776, 1776);                           // 12 musical instruments
    CFloatField  FIELD(fld_1777, 1777);                           // 13 their CCA
    CFloatField  FIELD(fld_9973, 9973);                           // 14 artists' expenses
    CFloatField  FIELD(fld_after_9973);                           // 15
    CFloatField  FIELD(fld_9945, 9945);                           // 16 work space in the home
    CFloatField  FIELD(fld_9368, 9368);                           // 17 for line 22900

    // Motor vehicle
    CStringField FIELD(fld_motor_desc, 80);
    CFloatField  FIELD(fld_motor_1);                              // 18 kilometres driven for the employment
    CFloatField  FIELD(fld_motor_2);                              // 19 and in all
    CFloatField  FIELD(fld_mileageRatio);                         // 20 a fraction of 1
    CFloatField  FIELD(fld_motor_3);                              // 21 fuel
    CFloatField  FIELD(fld_motor_4);                              // 22 maintenance and repairs
    CFloatField  FIELD(fld_motor_5);                              // 23 insurance
    CFloatField  FIELD(fld_motor_6);                              // 24 licence and registration
    CFloatField  FIELD(fld_motor_7);                              // 25 CCA
    CFloatField  FIELD(fld_motor_8);                              // 26 interest
    CFloatField  FIELD(fld_motor_9);                              // 27 leasing
    CStringField FIELD(fld_motor_10spec, 30);                     // 28 other expenses
    CFloatField  FIELD(fld_motor_10);
    CFloatField  FIELD(fld_motor_11);                             // 29
    CFloatField  FIELD(fld_MotorEmpPortion);                      // 30
    CFloatField  FIELD(fld_motor_13);                             // 31 rebates, allowances and reimbursements
    CFloatField  FIELD(fld_AllowableMotorExp);                    // 32

    // Labour mobility
    CFloatField FIELD(fld_labour_reloc);                          // 33 from the previous year
    CFloatField FIELD(fld_labour_trans);                          // 34 transportation
    CFloatField FIELD(fld_labour_meal);                           // 35
    CFloatField FIELD(fld_labour_lodge);                          // 36
    CFloatField FIELD(fld_labour_elgbexp);                        // 37
    CFloatField FIELD(fld_labour_EmpInc);                         // 38 earned at the temporary work location
    CFloatField FIELD(fld_labour_HalfInc);
    CFloatField FIELD(fld_labour_Deduction);                      // 39
    CFloatField FIELD(fld_labour_unused);                         // 40
    CFloatField FIELD(fld_labour_claim);                          // 41

    // Work space in the home
    CFloatField   FIELD(fld_home_1);                              // 42 electricity, heat, water, Internet
    CFloatField   FIELD(fld_home_2);                              // 43 maintenance
    CFloatField   FIELD(fld_home_3);                              // 44 insurance
    CFloatField   FIELD(fld_home_4);                              // 45 property taxes
    CStringField  FIELD(fld_home_otherspec, 50);                  // 46 other expenses
    CFloatField   FIELD(fld_home_5);
    CFloatField   FIELD(fld_home_6);                              // 47
    CPercentField FIELD(fld_ws_busi_pcnt);
    CFloatField   FIELD(fld_home_8);                              // 48
    CFloatField   FIELD(fld_home_9);                              // 49 from the previous year
    CFloatField   FIELD(fld_home_10);                             // 50
    CBoolField    FIELD(fld_ws_overwrite_11);
    CFloatField   FIELD(fld_home_11);                             // 51 employment income
    CFloatField   FIELD(fld_home_12);                             // 52 what is deducted from it: at least line 15
    CFloatField   FIELD(fld_home_13);                             // 53
    CFloatField   FIELD(fld_homeExpense);                         // 54
    CFloatField   FIELD(fld_homeUnused);                          // 55

    // Capital cost allowance. The first class is that of musical instruments, the others are those of vehicles.
    CRows<ClassBalance, 4> balances{*this};
    CRows<ClassAllowance, 4> allowances{*this};
    CRows<Vehicle, 3> vehicles{*this};
    CFloatField FIELD(fld_partB_9_total);

    double m_employmentIncome = 0;                                // the return tells it

private:
    void calculateClass(int row);
    void calculateCapitalCostAllowance();
    void calculateMotorVehicle();
    void calculateLabourMobility();
    void calculateWorkSpace();
    void askAboutAddition(int row, Messages &messages) const;     // of Area A
};
