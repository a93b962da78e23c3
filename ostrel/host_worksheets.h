// Worksheets of the federal credits: age amount, disability amount of a dependant, adoption and medical expenses.
#pragma once

#include "form.h"
#include "rows.h"

/// Line 30100, age amount
struct CWSAgeAmtData : CWSBaseData
{
    using CWSBaseData::CWSBaseData;

    /// The days of the year in which the taxpayer was a resident limit the maximum and the threshold; those that
    /// count for transfers, the amount.
    void SetAgeParameter(double max, double threshold, double rate, double daysResident, double daysForTransfers,
                         bool age65OrOver, double netIncome);
    void Calculate() override;

    CFloatField FIELD(fld_max);
    CFloatField FIELD(fld_netincome);
    CFloatField FIELD(fld_threshold);
    CFloatField FIELD(fld_reduction);
    CFloatField FIELD(fld_amount);

private:
    double m_rate = 0, m_share = 0;
};

/// Line 31800, disability amount transferred from a dependant
struct CWSDisabilityTransferAmtData : CWSBaseData
{
    using CWSBaseData::CWSBaseData;

    void SetF5848Parameter(double amount, double supplementMax, double supplementThreshold);
    void Calculate() override;
    double most(double careExpenses) const;       // for a dependant who needs none of it

    CIntField   FIELD(fld_idxDep);                // number of the dependant, 0 for none
    CBoolField  FIELD(fld_bUnder18);
    CFloatField FIELD(fld_careexp);               // child care and attendant care expenses claimed for the dependant
    CFloatField FIELD(fld_otheramounts);          // what the dependant can claim up to line 31500
    CFloatField FIELD(fld_taxableinc);            // of the dependant
    CFloatField FIELD(fld_amount);

private:
    double m_disabilityAmount = 0, m_supplementMax = 0, m_supplementThreshold = 0;
};

/// Line 31300, adoption expenses
struct DataWSAdoptionExpense : CWSBaseData
{
    using CWSBaseData::CWSBaseData;

    double CalcResult(double maxPerAdoption);

    CRows<CFloatField, 3> FIELD(fld_expense_);    // for each child
    CFloatField FIELD(fld_total);
};

/// Line 33199, medical expenses of another dependant: the year's largest threshold and its share of the income.
struct CWSMedicalExpAdjustmentData : CWSBaseData
{
    CWSMedicalExpAdjustmentData(const CFieldGroup &in, const char *name, double maxThreshold, double incomeRate, double maxAmount)
        : CWSBaseData(in, name), maxThreshold(maxThreshold), incomeRate(incomeRate), maxAmount(maxAmount)
    {
    }

    const double maxThreshold, incomeRate, maxAmount;
};
