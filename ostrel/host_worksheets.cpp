#include "host_worksheets.h"

#include "util.h"

#include <algorithm>

void CWSAgeAmtData::SetAgeParameter(double max, double threshold, double rate, double daysResident, double daysForTransfers,
                                    bool age65OrOver, double netIncome)
{
    const double year = GetDaysInYear(taxYear);
    fld_max = age65OrOver ? max * daysResident / year : 0;
    fld_threshold = threshold * daysResident / year;
    fld_netincome = netIncome;
    m_rate = rate;
    m_share = daysForTransfers / year;
}

void CWSAgeAmtData::Calculate()
{
    fld_reduction = m_rate * atLeastZero(fld_netincome - fld_threshold);
    fld_amount = atLeastZero(fld_max - fld_reduction) * m_share;
}

void CWSDisabilityTransferAmtData::SetF5848Parameter(double amount, double supplementMax, double supplementThreshold)
{
    m_disabilityAmount = amount;
    m_supplementMax = supplementMax;
    m_supplementThreshold = supplementThreshold;
}

double CWSDisabilityTransferAmtData::most(double careExpenses) const
{
    const double supplement = atLeastZero(m_supplementMax - atLeastZero(careExpenses - m_supplementThreshold));
    return m_disabilityAmount + (fld_bUnder18 ? supplement : 0);
}

void CWSDisabilityTransferAmtData::Calculate()
{
    const double full = most(fld_careexp);
    const double unused = full + fld_otheramounts - fld_taxableinc;           // what the dependant does not need
    fld_amount = fld_idxDep < 1 ? 0 : atLeastZero(std::min(full, unused));
}

double DataWSAdoptionExpense::CalcResult(double maxPerAdoption)
{
    fld_total = 0;
    for (const CFloatField &expense : fld_expense_)
        fld_total += std::min<double>(atLeastZero(expense), maxPerAdoption);
    return fld_total;
}
