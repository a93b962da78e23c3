#pragma once

#include "ostrel/enums.h"
#include "ostrel/message.h"
#include "ostrel/tax_stairs.h"

#include <list>

class CTaxData_Form;
class CTaxData_T1219;
class TaxData_Sch11;
class TaxData_Sch2;
class TaxData_Sch3;
class TaxData_Sch5;
class TaxData_Sch9;
class TaxData_T1206New;
class TaxData_T1KSNew;
class TaxData_T1New;
class TaxData_T2017New;
class TaxData_T2203;
class TaxData_T2209_2036;
class TaxData_T691New;
class TaxData_WS_D1;
struct DependantInfoStruct;

/// The tax of a province or territory. Each has a module of its own, which overrides what it takes part in. By
/// default nothing happens, and the brackets of the module answer for it.
class CProvincialTaxManager
{
public:
    explicit CProvincialTaxManager(ENUMTYPE_PROVINCE province) : m_province(province) {}
    CProvincialTaxManager(const CProvincialTaxManager &) = delete;
    virtual ~CProvincialTaxManager() = default;

    void setTaxFormInfo(TaxData_T1New *t1, TaxData_Sch5 *schedule5) { m_t1 = t1; m_schedule5 = schedule5; }
    void setDepInfo(DependantInfoStruct *dependants)
    {
        m_dependants = dependants;
        afterSetDepInfo(dependants);
    }

    virtual ENUMTYPE_PROVINCE getProvince() { return m_province; }
    virtual void ProvHook3() {}                   // numbered operations belong to the modules alone
    virtual void ProvHook4() {}
    virtual int ProvQuery5() { return 0; }
    virtual int ProvQuery6() { return 0; }
    virtual int ProvQuery7() { return 0; }
    virtual CTaxData_Form *FindRelatedForm1(ENUMTYPE_FORM) { return nullptr; }
    virtual int ProvQuery9() { return 0; }
    virtual int ProvQuery10() { return 0; }
    virtual void ProvHook11() {}
    virtual void ProvHook12() {}
    virtual void afterSetDepInfo(DependantInfoStruct *) {}

    virtual void CalcSpouseTaxIncForS2(double taxableIncome, double &result)
    {
        m_brackets.CalcAlgoForSpouseF260S2(taxableIncome, result);
    }
    virtual bool existsOneDepNetIncLessThanAnAmountAndNotClaimedForF305(TaxData_Sch5 *schedule5, double amount);
    virtual void CalcLoggingCredit(TaxData_T1New *) {}
    virtual void CalcProvCredit(TaxData_T1New *, TaxData_T2203 *, TaxData_Sch5 *, const std::list<TaxData_T2209_2036 *> &) {}
    virtual void ExchangeDataBeforeCalc(bool, int, TaxData_T1New *) {}
    virtual void CalcProvTax_BeforeExchData(TaxData_T1New *, TaxData_Sch2 *, TaxData_Sch3 *, TaxData_WS_D1 *, TaxData_Sch5 *,
                                            TaxData_Sch9 *, TaxData_Sch11 *, TaxData_T1206New *,
                                            const std::list<TaxData_T2209_2036 *> &, TaxData_T691New *, CTaxData_T1219 *) {}
    virtual void CalcProvTax_AfterExchData(TaxData_T1New *, TaxData_T2203 *, TaxData_Sch2 *, TaxData_Sch3 *, TaxData_Sch9 *,
                                           TaxData_T1206New *, const std::list<TaxData_T2209_2036 *> &, TaxData_T691New *,
                                           CTaxData_T1219 *, TaxData_T2017New *) {}
    virtual int beforeCalcFormData(int, CTaxData_Form *) { return 0; }
    virtual int afterCalcFormData(int, CTaxData_Form *) { return 0; }
    virtual void CalcBenefit(bool, TaxData_T1New *, TaxData_T1KSNew *) {}

    // With the module of a spouse
    virtual void ExchangeCoupledInfoAfterCalcTaxableIncome(CProvincialTaxManager *) {}
    virtual void ExchangeCoupledInfoForProvTax_MainlyS2(CProvincialTaxManager *) {}
    virtual void ExchangeCoupledInfoForProvTax_MainlyUnusedLowIncCredit_MXOption(CProvincialTaxManager *) {}

    virtual int ProvQuery27() { return 0; }
    virtual int getProvAmountClaimed(int, double &) { return 0; }
    virtual int getProvAmountClaimed(int, int &) { return 0; }
    virtual int getProvAmountClaimed(int, CString &) { return 0; }
    virtual int setProvAmountClaimed(int, double) { return 0; }

    virtual void Validate(Messages &, TaxData_T1New *, TaxData_Sch2 *, TaxData_Sch5 *, TaxData_Sch9 *, TaxData_Sch11 *,
                          TaxData_T691New *, TaxData_T1206New *) {}
    virtual void ValidateWithCoupled(Messages &, CProvincialTaxManager *) {}
    virtual int AnyMsgBeforeNetfile(TaxData_T1New *, TaxData_Sch11 *, Messages &) { return 0; }
    virtual void UpdateT1KST2203(TaxData_T1KSNew *, TaxData_T2203 *, TaxData_Sch5 *, TaxData_Sch9 *) {}
    virtual void GetIncomeThresholds(std::list<double> &thresholds) { m_brackets.GetIncomeThresholds(thresholds); }
    virtual bool ProvCheck37() { return true; }

protected:
    TaxData_T1New *m_t1 = nullptr;
    TaxData_Sch5 *m_schedule5 = nullptr;
    const ENUMTYPE_PROVINCE m_province;
    STRUCT_TAX_STAIRS_JURISDICTION m_brackets;    // the module fills it
    DependantInfoStruct *m_dependants = nullptr;
};
