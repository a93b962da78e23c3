#pragma once

#include <list>
#include <vector>

/// The tax brackets of a jurisdiction, lowest first.
struct STRUCT_TAX_STAIRS_JURISDICTION
{
    struct Level { double threshold, rate, taxOnThreshold; };

    void addLevel(double threshold, double rate, double taxOnThreshold) { m_levels.push_back({threshold, rate, taxOnThreshold}); }
    bool hasLevels() const { return !m_levels.empty(); }

    /// The level of an income: an income equal to a threshold still belongs to the level below.
    void CalcAlgoForSetFieldsToCalcTax(double income, double &threshold, double &rate, double &baseTax) const;
    void GetIncomeThresholds(std::list<double> &thresholds) const;
    void CalcAlgoForSpouseF260S2(double taxableIncome, double &result) const;

private:
    std::vector<Level> m_levels;
};
