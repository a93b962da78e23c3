#include "tax_stairs.h"

#include "util.h"

void STRUCT_TAX_STAIRS_JURISDICTION::CalcAlgoForSetFieldsToCalcTax(double income, double &threshold, double &rate,
                                                                   double &baseTax) const
{
    Level found = m_levels.empty() ? Level{} : m_levels.front();
    for (const Level &level : m_levels) {
        if (income > level.threshold)
            found = level;
    }
    threshold = found.threshold;
    rate = found.rate;
    baseTax = found.taxOnThreshold;
}

void STRUCT_TAX_STAIRS_JURISDICTION::GetIncomeThresholds(std::list<double> &thresholds) const
{
    for (const Level &level : m_levels) {
        if (level.threshold > 0)
            thresholds.push_back(level.threshold);
    }
}

void STRUCT_TAX_STAIRS_JURISDICTION::CalcAlgoForSpouseF260S2(double taxableIncome, double &result) const
{
    result = taxableIncome;
    if (m_levels.size() < 2 || taxableIncome <= m_levels[1].threshold)
        return;
    double threshold, rate, baseTax;
    CalcAlgoForSetFieldsToCalcTax(taxableIncome, threshold, rate, baseTax);
    result = div(baseTax + (taxableIncome - threshold) * rate, m_levels[0].rate, taxableIncome);
}
