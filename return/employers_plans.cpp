// Employers' pension plans abroad, and profit sharing plans: forms RC267, RC268, RC269 and RC359.
#include "forms/employers_plans/rc267.h"
#include "forms/employers_plans/rc268.h"
#include "forms/employers_plans/rc269.h"
#include "forms/employers_plans/rc359.h"
#include "forms/schedules/schedule_7.h"
#include "slip_sums.h"
#include "steps.h"

void foreignPensionPlans(Taxpayer &taxpayer)
{
    TaxData_T1New &t1 = taxpayer.t1;
    double adjustment = SlipSums<T4>(taxpayer)(&T4::box_52) + SlipSums<T4A>(taxpayer)(&T4A::box_34);
    const auto *onAssignment = taxpayer.first<TaxData_RC267New>();
    if (onAssignment)
        adjustment += onAssignment->fld_5123;

    auto *ofCommuter = taxpayer.first<TaxData_RC268New>();
    if (ofCommuter) {
        ofCommuter->fld_5 = taxpayer.first<TaxData_Sch7>()->fld_after_240;
        ofCommuter->Calculate();
        adjustment += ofCommuter->fld_5123;
    }

    auto *overseas = taxpayer.first<TaxData_RC269>();
    if (overseas) {
        overseas->fld_F30800 = t1.fld_308;
        overseas->fld_F31000 = t1.fld_310;
        overseas->fld_F22215 = t1.fld_22215;
        overseas->fld_F22200 = t1.fld_222;
        overseas->Calculate01();
        adjustment += overseas->fld_51230;
    }

    taxpayer.feed(t1.fld_206, adjustment, adjustment != 0 || onAssignment || ofCommuter || overseas);
    taxpayer.feed(t1.fld_ws_207.fld_ws_207_RC267, &TaxData_RC267New::fld_5124);
    taxpayer.feed(t1.fld_ws_207.fld_ws_207_RC268, &TaxData_RC268New::fld_F20700);
    taxpayer.feed(t1.fld_ws_207.fld_ws_207_RC269, &TaxData_RC269::fld_partB_6);
    taxpayer.feed(t1.fld_308_rc269, &TaxData_RC269::fld_51200);
}

/// The excess itself is deducted with the employment expenses.
void excessProfitSharing(Taxpayer &taxpayer)
{
    double specialTaxes = SlipSums<T5006>(taxpayer)(&T5006::box_11);
    auto *form = taxpayer.first<TaxData_RC359>();
    if (form) {
        taxpayer.feed(form->fld_1, SlipSums<T4PS>(taxpayer)(&T4PS::box_41));
        form->Calculate01();
        specialTaxes += form->fld_10;
    }
    taxpayer.feed(taxpayer.t1.fld_418, specialTaxes, specialTaxes != 0 || form);
}
