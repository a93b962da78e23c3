// Retirement savings: Schedule 7.
#include "forms/employers_plans/rc383.h"
#include "forms/schedules/schedule_7.h"
#include "ostrel/util.h"
#include "slip_sums.h"
#include "steps.h"

void savingsPlans(Taxpayer &taxpayer)
{
    auto &schedule7 = *taxpayer.first<TaxData_Sch7>();
    const SlipSums<PRPP> prpp(taxpayer);
    const SlipSums<RSP> rsp(taxpayer);
    schedule7.fld_ws_prpp_2 = prpp(&PRPP::box_EmployeeAmtCurYear);
    schedule7.fld_ws_prpp_3 = prpp(&PRPP::box_EmployeeAmtPriorYear);
    taxpayer.feed(schedule7.fld_PRPPAmt, taxpayer.t1.fld_20810);
    taxpayer.feed(schedule7.fld_247, rsp(&RSP::box_27));
    taxpayer.feed(schedule7.fld_263, rsp(&RSP::box_25));
    schedule7.Calculate01();
    taxpayer.feed(taxpayer.t1.fld_208, schedule7.fld_208, !isZero(schedule7.fld_TotalContr));
}

/// The notice of assessment says how much has to be repaid. Whether it is repaid or taxed is the user's choice.
MissedRepayments missedRepayments(const Taxpayer &taxpayer)
{
    const TaxData_T1New &t1 = taxpayer.t1;
    if (t1.IsBankrupt())                          // it is no income before a bankruptcy
        return {};
    const auto &schedule7 = *taxpayer.first<TaxData_Sch7>();
    const auto *exempt = taxpayer.first<TaxData_RC383>();
    const double forHome = schedule7.fld_246 + (exempt ? exempt->fld_5883 : 0.0) + t1.fld_ws_129.fld_ws_5508;
    const double forLearning = schedule7.fld_262 + (exempt ? exempt->fld_5897 : 0.0) + t1.fld_ws_129.fld_ws_5511;
    return {atLeastZero(t1.fld_RRSP_HBPRepay_LYA - forHome), atLeastZero(t1.fld_RRSP_LLPRepay_LYA - forLearning)};
}
