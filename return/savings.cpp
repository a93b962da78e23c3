// Retirement savings: Schedule 7.
#include "forms/schedules/schedule_7.h"
#include "ostrel/util.h"
#include "slip_sums.h"
#include "steps.h"

void savingsPlans(Taxpayer &taxpayer)
{
    auto &schedule7 = *taxpayer.only<TaxData_Sch7>();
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
