// What the statements of farming and fishing have alike, and that of a business has not.
#pragma once

#include "ostrel/checks.h"
#include "self_employment.h"

/// Amounts within the net income that the return has to know of. Of the last three it knows nothing: they are only kept.
struct SupportingAmounts : CFieldGroup
{
    CBoolField    FIELD(fld_bReviewSupportFld);                   // the user has looked at them
    CFloatField   FIELD(fld_5345, 5345);                          // income with tax withheld
    CFloatField   FIELD(fld_5507, 5507);                          // earned income for the RRSP limit
    CFloatField   FIELD(fld_6765, 6765);                          // loss or deduction of a tax shelter
    CFloatField   FIELD(fld_6808, 6808);                          // investment expenses
    CFloatField   FIELD(fld_6810, 6810);                          // investment income
};

/// A property that was acquired before 1972: its allowance is a fixed part of its cost.
struct Property1972 : CFieldGroup
{
    struct Names { const char *year, *kind, *month, *cost, *rate, *allowance, *allAllowances; };
    static constexpr Names ofT2042{"fld_year_", "fld_kindprop_",  "fld_month_disposition_", "fld_cost_",
                                   "fld_rate_", "fld_allowance_", "fld_totalallowance_"};
    static constexpr Names ofT1163{"fld_areaA_1972_year_", "fld_areaA_1972_property_", "fld_areaA_1972_month_",
                                   "fld_areaA_1972_cost_", "fld_areaA_1972_rate_",     "fld_areaA_1972_CCA_",
                                   "fld_areaA_1972_total_"};

    Property1972(const CFieldGroup &in, const Names &names)
        : CFieldGroup(in), year(*this, names.year, 4), kind(*this, names.kind, 80), month(*this, names.month, 3),
          cost(*this, names.cost, carried), rate(*this, names.rate), allowance(*this, names.allowance),
          allAllowances(*this, names.allAllowances, carried)
    {
    }

    CStringField  year, kind, month;              // acquired in; disposed of in
    CFloatField   cost;
    CPercentField rate;
    CFloatField   allowance, allAllowances;       // of this year; of all years, as the user adds them up
};

/// The properties under Part XVII of the Regulations. Their total is named as if it were one more row.
template <int N> struct Properties1972 : CFieldGroup
{
    Properties1972(const CFieldGroup &in, const Property1972::Names &names)
        : CFieldGroup(in), properties(*this, names), total(row(N + 1), names.allowance)
    {
    }

    CRows<Property1972, N> properties;
    CFloatField   total;

    void Calculate()
    {
        total = 0;
        for (Property1972 &property : properties) {
            property.rate.capAt(100);
            property.allowance = property.rate * property.cost / 100;
            total += property.allowance;
        }
    }
};

/// Area H, quotas
struct FarmQuota : CFieldGroup
{
    CFloatField   FIELD(fld_9929, 9929);                          // cost of additions
    CFloatField   FIELD(fld_9930, 9930);                          // proceeds of dispositions
};

/// Inventory adjustments belong to the cash method.
template <class Farm> Sentence cashMethodCheck(const Farm &farm)
{
    const bool adjusts = !isZero(farm.fld_9937) || !isZero(farm.fld_9938) || !isZero(farm.fld_9941) || !isZero(farm.fld_9942);
    return {adjusts && farm.fld_accountmethod != CashMethod,
            "Accounting method should be Cash since field 9937, 9938, 9941, and/or 9942 is claimed.", &farm.fld_accountmethod};
}
