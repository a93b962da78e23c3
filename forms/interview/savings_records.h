// The interview on registered retirement savings plans.
#pragma once

#include "ostrel/form.h"

/// The year's contributions, and what the notice of assessment says about them. Each entry stands on Schedule 7 as well.
class TaxData_RRSPContrib : public CTaxData_Form
{
public:
    TaxData_RRSPContrib() : CTaxData_Form(TAXWIZARD_RRSP, "RRSP contributions") {}

    void Calculate02() override { fld_245 = fld_2 + fld_spouse_2 + fld_3 + fld_spouse_3; }
    bool getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent) override;

    CFloatField FIELD(fld_2, 2);                                  // 1  March to December
    CFloatField FIELD(fld_spouse_2);                              // 2
    CFloatField FIELD(fld_3, 3);                                  // 3  the first 60 days of the next year
    CFloatField FIELD(fld_spouse_3);                              // 4
    CFloatField FIELD(fld_245, 245);                              // 5
    CFloatField FIELD(fld_RRSP_limit);                            // amount A of the notice
    CFloatField FIELD(fld_RRSP_Unused);                           // amount B
};

/// How much of a total of contributions stays within a limit. It has no page, and no return holds it: Schedule 7 does this there.
class CWizData_RRSP : public CTaxData_Form
{
public:
    CWizData_RRSP() : CTaxData_Form(TAXWIZARD_RRSP, "RRSP") {}

    void Calculate02() override;

    CFloatField FIELD(m_openingAmount);
    CFloatField FIELD(m_amount1);
    CFloatField FIELD(m_amount2);
    CFloatField FIELD(m_amount3);
    CFloatField FIELD(m_amount4);
    CFloatField FIELD(m_amountsTotal);
    CFloatField FIELD(m_grossTotal);
    CFloatField FIELD(m_reduction1);
    CFloatField FIELD(m_reduction2);
    CFloatField FIELD(m_reductionsTotal);
    CFloatField FIELD(m_netTotal);                                // may be negative
    CFloatField FIELD(m_cap1);
    CFloatField FIELD(m_cap2);
    CFloatField FIELD(m_capTotal);
    CFloatField FIELD(m_allowedAmount);
    CFloatField FIELD(m_excessAmount);

    // Only kept
    CFloatField FIELD(m_line247Amount, 247);
    CBoolField  FIELD(m_line259Flag, line(259), since(65607));
    CFloatField FIELD(m_line263Amount, 263, since(65607));
    CBoolField  FIELD(m_line264Flag, line(264));
};
