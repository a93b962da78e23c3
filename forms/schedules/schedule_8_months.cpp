// Parts 1 and 2 of Schedule 8: what the elections mean, and for how many months the Canada Pension Plan applies.
#include "ostrel/util.h"
#include "pension_plan.h"
#include "schedule_8.h"

bool TaxData_Sch8_14::isF372Allowed() const
{
    return m_bCanElect && fld_iSch8Filed == 0;
}

bool TaxData_Sch8_14::isF374Allowed() const
{
    return m_bCanRevoke && (fld_iSch8Filed == 1 || fld_iCPT30Filed == CPT30_EARLIER);
}

static int monthsBefore(double month) { return wholeNumber(month - 1); }
static int monthsFrom(double month) { return wholeNumber(13 - month); }

void TaxData_Sch8_14::mockCPPQPPMonthIfNeeded()
{
    for (CFloatField *month : {&fld_CPT30_Month, &fld_CPT30_Month2, &fld_372, &fld_374}) {
        month->floorAtZero();
        month->capAt(12);
    }

    // Answers that do not concern the taxpayer any more
    if (!m_bCPT30Applies) {
        fld_iCPT30Filed = unanswered;
        fld_CPT30_Month = 0;
        fld_CPT30_Month2 = 0;
    }
    if (!m_bCanElect)
        fld_372 = 0;
    if (!m_bCanRevoke)
        fld_374 = 0;
    if (!m_bCanElect && !m_bCanRevoke)
        fld_iSch8Filed = unanswered;

    // A  Months during which CPP applies
    if (fld_iCPT30Filed == CPT30_EARLIER)
        m_iCPPMonths = 0;
    else if (fld_iCPT30Filed == CPT30_REVOKED && isPositive(fld_CPT30_Month2))
        m_iCPPMonths = std::min(m_iCPPMonths, monthsFrom(fld_CPT30_Month2));
    else if (fld_iCPT30Filed == CPT30_STOPPED && isPositive(fld_CPT30_Month))
        m_iCPPMonths = std::min(m_iCPPMonths, monthsBefore(fld_CPT30_Month));
    if (!m_bCPT30Applies && !fld_bCPT16E && !(m_bSelfEmpNotProrated && m_iCPPMonths < 12))
        fld_overwrite_A = false;
    if (fld_overwrite_A)
        fld_A.capAt(m_iCPPMonths);                // the user can lower the months, not raise them
    else
        fld_A = m_iCPPMonths;
    fld_A.floorAtZero();
    fld_A.capAt(12);

    // B to E
    const PensionPlanMaxima maxima(fld_A);
    fld_YMPE = maxima.pensionable;
    fld_Max2ndAdnCntr = maxima.secondAdditional;
    fld_YAMPE = maxima.additionalPensionable;
    fld_BasicExemption = maxima.exemption;

    // Months of contributions on self-employment income
    m_iSelfEmpMonths = wholeNumber(fld_A);
    if (isPositive(fld_372))
        m_iSelfEmpMonths = std::min(m_iSelfEmpMonths, monthsBefore(fld_372));
    else if (isPositive(fld_374))
        m_iSelfEmpMonths = monthsFrom(fld_374);
    else if (fld_iSch8Filed == 1)
        m_iSelfEmpMonths = 0;
}
