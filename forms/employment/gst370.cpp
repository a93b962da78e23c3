#include "gst370.h"

#include "ostrel/netfile.h"
#include "ostrel/util.h"

const CTaxData_GST370::ExpenseKind CTaxData_GST370::expenseKinds[] = {
    {"1", "Accounting and legal fees"},
    {"2", "Advertising and promotion"},
    {"3", "Food, beverages and entertainment"},
    {"4", "Lodging"},
    {"5", "Parking"},
    {"6", "Supplies"},
    {"tools", "Tradesperson's tools expenses (for employees)"},
    {"apprentice", "Apprentice mechanic tools expenses (for employees)"},
    {"LabourMobi", "Labour mobility deduction (for employees)"},
    {"7", "Musical instrument expenses other than CCA"},
    {"8", "Artists' employment expenses"},
    {"9", "Union, professional, similar dues"},
    {"10", "Other expenses"},
    {"11", "Fuel", "Motor vehicle expenses:"},
    {"12", "Maintenance and repairs"},
    {"14", "Leasing"},
    {"15", "Other expenses"},
    {"16", "Electricity, heat, and water", "Work space in home:"},
    {"17", "Maintenance"},
    {"19", "Other expenses"},
};

// The fields

CTaxData_GST370::ByRate::ByRate(const CFieldGroup &in, std::span<const int> rates, const QByteArray &name,
                                const QByteArray &nameForGst)
{
    for (const int rate : rates) {
        const QByteArray key = rate == gst ? nameForGst : QByteArray(name).replace('#', QByteArray::number(rate));
        m_amounts.try_emplace(rate, in, key.constData());
    }
}

double CTaxData_GST370::ByRate::sum() const
{
    double sum = 0;
    for (const auto &[rate, amount] : m_amounts)
        sum += amount;
    return sum;
}

std::vector<CTaxData_GST370::Expense> CTaxData_GST370::declareExpenses()
{
    std::vector<Expense> rows;
    for (const ExpenseKind &kind : expenseKinds) {
        const auto column = [&](const QByteArray &name) {
            return ByRate(*this, chartRates, "fld_" + name + kind.key + "_hst#", "fld_gst_" + name + kind.key);
        };
        rows.push_back({column("totalexp_"), column("nonexp_"), column("exp_")});
    }
    return rows;
}

// The rebate

/// The tax that an amount includes
static double taxIn(double amount, int rate) { return amount * (rate / (100.0 + rate)); }

void CTaxData_GST370::calculateCharts()
{
    for (const int rate : chartRates) {
        eligibleExpenses[rate] = 0;
        for (Expense &row : expenses) {
            row.eligible[rate] = atLeastZero(row.total[rate] - row.notEligible[rate]);
            eligibleExpenses[rate] += row.eligible[rate];
        }
        cca.eligible[rate] = cca.total[rate] - cca.notEligible[rate];
    }
    for (const int rate : provincialRates) {
        provincialTotal[rate] = provincialExpenses[rate] + provincialCca[rate];
        provincialRebate[rate] = taxIn(provincialTotal[rate], rate);
    }
    fld_6486 = provincialTotal.sum();
    fld_6486_credit = provincialRebate.sum();
}

int CTaxData_GST370::Calculate01()
{
    calculateCharts();

    fld_1 = eligibleExpenses[gst];
    fld_2 = cca.eligible[gst];
    fld_64850 = fld_1 + fld_2;
    fld_64850_credit = taxIn(fld_64850, gst);
    for (const int rate : hstRates) {
        hstExpenses[rate] = eligibleExpenses[rate];
        hstCca[rate] = cca.eligible[rate];
        hstTotal[rate] = hstExpenses[rate] + hstCca[rate];
        hstRebate[rate] = taxIn(hstTotal[rate], rate);
    }
    fld_64857 = hstTotal.sum();
    fld_64857_credit = hstRebate.sum();
    fld_64860 = fld_6486;
    fld_64860_credit = fld_6486_credit;
    fld_45700 = fld_64850_credit + fld_64857_credit + fld_64860_credit;
    return 0;
}

void CTaxData_GST370::WriteNetfile(unsigned char, NetfileGenObjParamStru &out)
{
    writeLines({&fld_64850, &fld_64857}, out);
    NETFILE_DOLLAR_FIELD_Func(64860, fld_6486, out);
}
