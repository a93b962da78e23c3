#include "cpt20.h"

#include "ostrel/checks.h"
#include "ostrel/util.h"
#include "pension_plan.h"

void TaxData_CPT20_New::Calculate()
{
    const auto totalOf = [this](CFloatField Employment::*column) {
        double total = 0;
        for (const Employment &row : employments)
            total += row.*column;
        return total;
    };
    fld_t4_earning_total = totalOf(&Employment::fld_t4_earning_);
    fld_emp_earning_total = totalOf(&Employment::fld_emp_earning_);
    fld_emp_CPP_deduct_total = totalOf(&Employment::fld_emp_CPP_deduct_);
    fld_2nd_CPP_deduct_total = totalOf(&Employment::fld_2nd_CPP_deduct_);
    fld_emp_QPP_deduct_total = totalOf(&Employment::fld_emp_QPP_deduct_);
    fld_2nd_QPP_deduct_total = totalOf(&Employment::fld_2nd_QPP_deduct_);

    fld_1 = fld_t4_earning_total;
    fld_2 = fld_emp_earning_total;
    fld_3 = reserves[1].fld_reserve_earning_;
    fld_4 = fld_2 + fld_3;
    fld_5 = std::min(fld_1 + fld_4, year::additionalMaxPensionableEarnings);
    fld_line6 = m_line6Amount;
    fld_line7 = std::min<double>(fld_1, fld_line6);
    fld_7 = atLeastZero(fld_5 - fld_line7);

    fld_8_a = fld_emp_CPP_deduct_total;
    fld_8 = coveredEarnings(fld_8_a);
    fld_2ndCPP_a = fld_2nd_CPP_deduct_total;
    fld_2ndCPP = fld_2ndCPP_a / secondAdditionalRate;
    fld_qpp_9_a = fld_emp_QPP_deduct_total;
    fld_qpp_9 = coveredEarnings(fld_qpp_9_a, year::baseRateQuebec);
    fld_2ndQPP_a = fld_2nd_QPP_deduct_total;
    fld_2ndQPP = fld_2ndQPP_a / secondAdditionalRate;
    fld_Line13 = fld_8 + fld_2ndCPP + fld_qpp_9 + fld_2ndQPP;

    fld_max_earning = atLeastZero(fld_7 - fld_Line13);
    fld_LesserAmt = std::min<double>(fld_4, fld_max_earning);
    fld_F50373.capEntry(fld_LesserAmt);
    fld_F50399.compute(atLeastZero(fld_max_earning - fld_F50373), fld_ws_earning_elect_overwrite);
    fld_F50399.floorAtZero();
}

void TaxData_CPT20_New::Warning(Messages &messages)
{
    bool hasOtherEarnings = reserves[1].fld_reserve_earning_.isEntered();
    for (const Employment &row : employments)
        hasOtherEarnings |= row.fld_emp_earning_.isEntered();
    require(messages, hasOtherEarnings || !isPositive(fld_F50373.entry()),
            "Please enter the earnings that are not on a T4 slip in column 4 of Part A, or in Part B: without them line 16 "
            "does not count.", &employments[1].fld_emp_earning_);
}

bool TaxData_CPT20_New::hadElectedIncomeToPayCPP() const { return isPositive(fld_F50373) || hadElectedF399IncomeToPayCPP(); }

bool TaxData_CPT20_New::hadElectedF399IncomeToPayCPP() const { return isPositive(fld_F50399); }

double TaxData_CPT20_New::_calcMaxF50399() const
{
    const QStringList types = m_f50399TypeSelector == 2 || m_f50399TypeSelector < 0 ? QStringList{"A", "O"}
                              : m_f50399TypeSelector == 1                           ? QStringList{"P", "="}
                                                                                    : QStringList{"="};
    double earnings = 0;
    for (int row = 1; row <= employments.count(); ++row) {
        if (types.contains(employments[row].fld_emp_type_.value, Qt::CaseInsensitive))
            earnings += employments[row].fld_t4_earning_;
    }
    return earnings;
}

void TaxData_CPT20_New::clearEntry()
{
    for (int row = 1; row <= 3; ++row)
        employments[row].fld_t4_earning_ = employments[row].fld_emp_CPP_deduct_ = employments[row].fld_emp_QPP_deduct_ = 0;
}

void TaxData_CPT20_New::setEntryN(int row, double earnings, double cpp, double secondCPP, double qpp)
{
    if (row < 1 || row > employments.count())
        return;
    employments[row].fld_t4_earning_ = earnings;
    employments[row].fld_emp_CPP_deduct_ = cpp;
    employments[row].fld_2nd_CPP_deduct_ = secondCPP;
    employments[row].fld_emp_QPP_deduct_ = qpp;
}
