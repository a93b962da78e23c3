#pragma once

#include "ostrel/form.h"

/// What the notice of assessment of last year carries forward. Each amount stands on a form as well.
class TaxData_LastYearAmounts : public CTaxData_Form
{
public:
    TaxData_LastYearAmounts() : CTaxData_Form(TAXWIZARD_LAST_YEAR_AMOUNTS, "Last year") {}

    int Calculate01() { return 0; }
    bool needSch7() const;
    bool getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent) override;

    CFloatField FIELD(fld_RRSP_limit);                            // amount A of the notice
    CFloatField FIELD(fld_RRSP_Unused);                           // amount B
    CFloatField FIELD(fld_RRSP_HBPRepay);                         // the least repayment under the Home Buyers' Plan
    CFloatField FIELD(fld_RRSP_LLPRepay);                         // under the Lifelong Learning Plan
    CFloatField FIELD(fld_TuitionUnusedAmtFed);
    CFloatField FIELD(fld_TuitionUnusedAmtProv);
    CFloatField FIELD(fld_NetCapitalLoss);
    CFloatField FIELD(fld_Section31FarmLoss);                     // restricted farm losses
    CFloatField FIELD(fld_CloseDeferSecOptAmt);                   // deferred security option benefits
};
