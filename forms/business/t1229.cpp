#include "t1229.h"

#include "ostrel/checks.h"
#include "ostrel/util.h"

// The part of a pool that can be claimed in a year, and what the accelerated investment incentive adds
constexpr double explorationRate = 1, developmentRate = 0.3, oilAndGasRate = 0.1;
constexpr double developmentIncentiveRate = 0.15, oilAndGasIncentiveRate = 0.05;

int CTaxData_T1229::Calculate01()
{
    for (const auto column : {&SlipAmounts::fld_cee_renun_, &SlipAmounts::fld_cee_assis_, &SlipAmounts::fld_cde_renun_,
                              &SlipAmounts::fld_cde_assis_, &SlipAmounts::fld_exp_itc_, &SlipAmounts::fld_exp_cmetc_itc_})
        slipTotals.*column = slips[1].amounts.*column + slips[2].amounts.*column + slips[3].amounts.*column;

    CalculatePools();
    CalculateIncentive();
    fld_ccee_bal_end = available.ccee - claimed.ccee;
    fld_ccde_bal_end = available.ccde - claimed.ccde - incentiveClaimed.cde;
    fld_ccogpe_bal_end = available.ccogpe - claimed.ccogpe - incentiveClaimed.cogpe;

    fld_part3_1 = claimed.ccee + claimed.ccde + claimed.ccogpe + incentiveClaimed.cde + incentiveClaimed.cogpe;
    fld_part3_4 = fld_part3_1 + fld_part3_2 + fld_other_expense;

    fld_part4_1 = slipTotals.fld_exp_itc_;
    fld_part4_3 = atLeastZero(fld_part4_1 - fld_part4_2);
    fld_part4_cmetc_1 = slipTotals.fld_exp_cmetc_itc_;
    fld_part4_cmetc_3 = atLeastZero(fld_part4_cmetc_1 - fld_part4_cmetc_2);
    return 0;
}

/// A negative balance moves nowhere by itself: the form's captions tell the user where to enter it.
void CTaxData_T1229::CalculatePools()
{
    fld_ccee_line_2 = slipTotals.fld_cee_renun_;
    fld_ccde_line_2 = slipTotals.fld_cde_renun_;
    additions.ccee = fld_ccee_line_2 + resourceExpenses.ccee + otherAdditions.ccee;
    additions.ccde = fld_ccde_line_2 + resourceExpenses.ccde + otherAdditions.ccde;
    additions.ccogpe = resourceExpenses.ccogpe + otherAdditions.ccogpe;

    fld_ccee_line_6 = slipTotals.fld_cee_assis_;
    fld_ccde_line_6 = slipTotals.fld_cde_assis_;
    deductions.ccee = fld_ccee_line_6 + fld_ccee_line_7 + fld_ccee_line_8 + assistance.ccee + otherDeductions.ccee;
    deductions.ccde = fld_ccde_line_6 + assistance.ccde + otherDeductions.ccde;
    deductions.ccogpe = assistance.ccogpe + otherDeductions.ccogpe;

    const auto claim = [this](CFloatField PoolRow::*pool, double rate) {
        available.*pool = openingBalance.*pool + additions.*pool - deductions.*pool;
        maximum.*pool = atLeastZero(available.*pool * rate);
        (claimed.*pool).capEntry(maximum.*pool);
    };
    claim(&PoolRow::ccee, explorationRate);
    claim(&PoolRow::ccde, developmentRate);
    claim(&PoolRow::ccogpe, oilAndGasRate);
}

void CTaxData_T1229::CalculateIncentive()
{
    accelerated.cde = fld_cde_after20181120 + otherAccelerated.cde;
    accelerated.cogpe = otherAccelerated.cogpe;

    const auto claim = [this](CFloatField IncentiveLine::*column, CFloatField PoolRow::*pool, double rate) {
        currentReductions.*column = deductions.*pool;
        reductions.*column = claimedIn2017.*column + currentReductions.*column;
        currentAdditions.*column = additions.*pool;
        acceleratedAdditions.*column = accelerated.*column;
        plainAdditions.*column = currentAdditions.*column - acceleratedAdditions.*column;
        netReductions.*column = atLeastZero(reductions.*column - plainAdditions.*column);
        incentiveBalance.*column = atLeastZero(accelerated.*column - netReductions.*column);
        maxIncentive.*column = incentiveBalance.*column * rate;
        (incentiveClaimed.*column).capEntry(maxIncentive.*column);
    };
    claim(&IncentiveLine::cde, &PoolRow::ccde, developmentIncentiveRate);
    claim(&IncentiveLine::cogpe, &PoolRow::ccogpe, oilAndGasIncentiveRate);
}

long CTaxData_T1229::Validate(unsigned char, Messages &messages)
{
    return require(messages, fld_F224_supportfield,
                   "Please check the checkbox at the bottom of part 3 to indicate that you have reviewed the supporting fields "
                   "for the line above it.", &fld_F224_supportfield);
}
