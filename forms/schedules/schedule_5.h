#pragma once

#include "forms/optional_form.h"
#include "ostrel/rows.h"

/// The social insurance number of the dependant who is chosen. Each one keeps the number that was typed for them.
class CDependantsNumber : public CStringField
{
public:
    using CStringField::CStringField;
    using CStringField::operator=;

    void belongTo(int dependant, const DependantInfoStruct &table);           // what was typed since the last call

    void copyFrom(const CField &other) override;
    bool hasEntry() const override { return !m_numbers.isEmpty(); }
    void saveEntry(QCborStreamWriter &out, unsigned) override { QCborValue(m_numbers).toCbor(out); }
    void loadEntry(const QCborValue &saved) override { m_numbers = saved.toMap(); }

private:
    QCborMap m_numbers;                           // by the dependants' own numbers
    CString m_shown;
};

/// Schedule 5, amounts for the spouse and for dependants: for lines 30300, 30400, 30425 and 30450 of the return.
/// Dependants are chosen by their numbers in the return's table; 0 is nobody.
class TaxData_Sch5 : public OptionalForm
{
public:
    TaxData_Sch5() : OptionalForm(FORM_SCH5, "Schedule 5") {}

    void Calculate01();
    void SyncDependantInfo();                     // copies what the table says of those who are chosen
    bool isUsed() const override { return fld_ws_303_apply || fld_idxDep >= 1 || claimsInfirmDependants(); }

    bool supportsSpouse() const;                  // and can't claim line 30400
    int getDepAge(int number) const;
    bool IsEligibleForDepAmount(int number) const;                // line 30400
    bool IsEligibleForInfirmDepAmount(int number) const;          // line 30450
    bool IsClaimedInfirmDependant(int slot) const;
    bool claimsInfirmDependants() const;
    double caregiverAmount(double netIncome) const;               // lines 30425 and 30450
    bool existsOneDepNetIncLessThanAnAmountAndNotClaimedForF305(double) const { return false; }     // asked by provinces

    bool getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent) override;
    long Validate(unsigned char mode, Messages &messages) override;
    void Warning(Messages &messages) override;
    void WriteNetfile(unsigned char mode, NetfileGenObjParamStru &out) override;

    CBoolField   FIELD(fld_ws_ReconcileOrLivingApart);            // lets somebody with a spouse claim line 30400
    CDateField   FIELD(fld_ws_maritalchange_date);

    // Line 30300, the spouse
    CBoolField   FIELD(fld_ws_303_apply, was("fld_303_apply"));
    CBoolField   FIELD(fld_5522_print);                           //    the marital status has changed, and when
    CDateField   FIELD(fld_maritalchange_date_5522);
    CFloatField  FIELD(fld_303_BaseAmt);                          // 1
    CBoolField   FIELD(fld_ws_5109_apply);
    CFloatField  FIELD(fld_51090, 51090);                         // 2  caregiver amount
    CFloatField  FIELD(fld_after_51090);                          // 3
    CFloatField  FIELD(fld_SpouseIncomeLine236);                  // 4  prorated in place: the return sets it before every run
    CFloatField  FIELD(fld_30300, 30300);                         // 5

    // Line 30400, the eligible dependant
    CIntField    FIELD(fld_idxDep);
    CBoolField   FIELD(fld_5529_print);                           //    the marital status has changed, and when
    CDateField   FIELD(fld_maritalchange_date_5529);
    CStringField FIELD(fld_eqspouse_last_name, 40);
    CStringField FIELD(fld_eqspouse_first_name, 40);
    CDependantsNumber FIELD(fld_eqspouse_sin, 9);
    CStringField FIELD(fld_eqspouse_addr, 80);
    CDateField   FIELD(fld_eqspouse_birthdate);
    CStringField FIELD(fld_eqspouse_relationship, 20);
    CIntField    FIELD(fld_eqspouse_bInfirm, unanswered);         //    0 yes, 1 no
    CFloatField  FIELD(fld_eqspouse_baseamount);                  // 1
    CBoolField   FIELD(fld_ws_bF30400FCA);
    CFloatField  FIELD(fld_5110, 51100);                          // 2  caregiver amount
    CFloatField  FIELD(fld_5110_after);                           // 3
    CFloatField  FIELD(fld_eqspouse_netincome, 51106);            // 4
    CFloatField  FIELD(fld_eqspouse_claim);                       // 5

    // Line 30425, the caregiver amount for one of these two
    enum CaredFor { Nobody = 0, Spouse = 303, EligibleDependant = 305 };
    CFloatField  FIELD(fld_F304BaseAmount);                       // 1
    CFloatField  FIELD(fld_F304NetIncome);                        // 2
    CFloatField  FIELD(fld_F304Line3);                            // 3
    CFloatField  FIELD(fld_F304Line4);                            // 4  claimed on line 30300 or 30400
    CFloatField  FIELD(fld_F304Line5);                            // 5
    CIntField    FIELD(fld_ws_iF304Use303or305, int(Nobody));

    // Line 30450, other infirm dependants
    struct InfirmDependant : CFieldGroup
    {
        CIntField    FIELD(fld_idxInfirmDep);
        CStringField FIELD(fld_InfirmDep_lastname_, 40);
        CStringField FIELD(fld_InfirmDep_firstname_, 40);
        CStringField FIELD(fld_InfirmDep_addr_, 80);
        CDateField   FIELD(fld_InfirmDep_birthdate_);
        CStringField FIELD(fld_InfirmDep_relationship_, 20);
        CFloatField  FIELD(fld_InfirmDep_netincome_);
        CStringField FIELD(fld_InfirmDep_infirmity_, 20);
        CBoolField   FIELD(fld_InfirmDep_overwrite_);
        CFloatField  FIELD(fld_InfirmDep_claim_);
    };
    CFloatField  FIELD(fld_InfirmDep_BaseAmount_print);
    CRows<InfirmDependant, 3> infirm{*this};
    CFloatField  FIELD(fld_InfirmDep_claim);                      // for all of them
    CFloatField  FIELD(fld_5112, 51120);                          // how many they are

    // What the return tells the form. The first three are days, out of the fourth.
    double m_dProrateSpouseAmt = 365;             // for line 3 of lines 30300 and 30400
    double m_dProrateCaregiverAmt = 365;          // for the limits of lines 30425 and 30450
    double m_dProrateNetIncome = 365;             // for the net incomes, and the results of lines 30425 and 30450
    double m_dProrateDivisor = 365;
    bool m_bHasMaritalChange = false;
    bool m_bMarriedOrCommonLaw = false;
    bool m_bCanClaimSpouseAmt = false;
    double m_dBasicPersonalAmt = 0;               // of a full year
    double m_dF185Amt = 0;                        // child care benefit designated to the eligible dependant

    double m_dEqSpouseNetIncomeRaw = 0;           // the eligible dependant's net income before proration

private:
    bool hadSpouseAllYear() const;
    void calculateSpouseAmount();
    void calculateEligibleDependant();
    void calculateInfirmDependants();
    void calculateCaregiverAmount();
    double prorated(double amount, double days) const;
};
