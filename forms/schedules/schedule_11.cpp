#include "schedule_11.h"

#include "forms/year.h"
#include "ostrel/checks.h"
#include "ostrel/netfile.h"
#include "ostrel/util.h"

constexpr double trainingCreditRate = 0.5;        // line 2
constexpr double monthsInYear = 12;

void TaxData_Sch11::Calculate01()
{
    for (CFloatField *entry : {&fld_320, &fld_Unused, &fld_ColB_Month, &fld_ColC_Month})
        entry->floorAtZero();
    fld_ColB_Month.capAt(monthsInYear);
    fld_ColC_Month.capAt(monthsInYear);

    fld_half320 = fld_320 * trainingCreditRate;
    fld_CTC_limit.capAt(year::maxTrainingCreditLimit);
    fld_CTC_avail = std::min<double>(fld_half320, fld_CTC_limit);
    if (m_isCTCAllowed)
        fld_45350.compute(fld_CTC_avail, fld_overwrite_45350);
    else
        fld_45350.keepWithin(0);
    fld_AvailTuitionAmt = atLeastZero(fld_320 - fld_45350);
    fld_CurTuitionAmt = fld_AvailTuitionAmt + fld_32001;
    fld_TotalAmt = fld_CurTuitionAmt + fld_Unused;

    fld_Line12 = atLeastZero(fld_TaxInc - fld_CreditsFromS1);
    fld_UnusedAmtInClaim = std::min<double>(fld_Unused, fld_Line12);
    fld_Line14 = fld_Line12 - fld_UnusedAmtInClaim;
    fld_YearAmtInClaim = std::min<double>(fld_CurTuitionAmt, fld_Line14);
    fld_educlaim_amt = fld_UnusedAmtInClaim + fld_YearAmtInClaim;

    fld_Line11 = fld_TotalAmt;
    fld_educlaim_amt_1 = fld_educlaim_amt;
    fld_total_unused = fld_Line11 - fld_educlaim_amt_1;
    fld_max_amt = std::min<double>(year::maxTuitionTransfer, fld_CurTuitionAmt);
    fld_18 = fld_YearAmtInClaim;
    fld_MaxTransfer = atLeastZero(fld_max_amt - fld_18);
    fld_transferamt.keepWithin(std::min<double>(fld_MaxTransfer, year::maxTuitionTransfer));
    fld_carryforward = fld_total_unused - fld_transferamt;
}

bool TaxData_Sch11::isUsed() const
{
    return !isZero(fld_320) || !isZero(fld_32001) || !isZero(fld_Unused) || fld_345 || !isZero(fld_ColB_Month + fld_ColC_Month);
}

long TaxData_Sch11::Validate(unsigned char, Messages &messages)
{
    return require(messages, !exceeds(fld_ColB_Month + fld_ColC_Month, monthsInYear),
                   "Total number of months for education cannot be greater than 12.", &fld_ColB_Month);
}

void TaxData_Sch11::WriteNetfile(unsigned char, NetfileGenObjParamStru &out)
{
    writeLines({&fld_320, &fld_32001}, out);
    if (fld_345)
        NETFILE_NUMERIC_VALUE_Func(32005, 1, out);
    writeLines({&fld_ColB_Month, &fld_ColC_Month, &fld_transferamt}, out);
}

bool TaxData_Sch11::ShouldBeImported(unsigned char, ENUMTYPE_PROVINCE) { return isPositive(fld_carryforward); }

void TaxData_Sch11::ChangeToNewYearData(bool keepAmounts)
{
    fld_carryforward = fld_total_unused - fld_transferamt;
    if (!keepAmounts)
        fld_Unused = fld_carryforward;
    CTaxData_Form::ChangeToNewYearData(keepAmounts);
}
