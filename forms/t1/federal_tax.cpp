// Federal tax, from the tax on taxable income and the credits to line 42000.
#include "t1.h"

#include "forms/year.h"
#include "ostrel/util.h"

constexpr double contributionsForMaxCredit = 1275;            // lines 40900 and 41000
constexpr double maxPoliticalCredit = 650;
constexpr double labourSponsoredCredit = 0.15;                // line 41400
constexpr double maxLabourSponsoredCredit = 750;

// The chart of line 41000: the credit for contributions up to an amount, and the rate for those above it
constexpr struct ContributionLevel { double above, rate, credit; } contributionLevels[] = {
    {0, 0.75, 0},
    {400, 0.5, 300},
    {750, 0.3333, 475},
};

void TaxData_T1New::CalculateFedTax1stStep()
{
    privCalcFedTaxRaw();
    CalculateLine410ByWorkSheet();
    CalculateLine413ByWorkSheet();
    fld_414 = fld_413 * labourSponsoredCredit;
    fld_414.capAt(maxLabourSponsoredCredit);
}

void TaxData_T1New::CalculateLine410ByWorkSheet()
{
    fld_409.floorAtZero();
    if (fld_409 > contributionsForMaxCredit) {
        m_f410Credit = maxPoliticalCredit;
    } else {
        ContributionLevel level = contributionLevels[0];
        for (const ContributionLevel &next : contributionLevels) {
            if (fld_409 > next.above)
                level = next;
        }
        m_f410Base = level.above;
        m_f410Excess = fld_409 - m_f410Base;
        m_f410Rate = level.rate;
        m_f410ExcessCredit = m_f410Excess * m_f410Rate;
        m_f410BaseCredit = level.credit;
        m_f410Credit = m_f410ExcessCredit + m_f410BaseCredit;
    }
    fld_410 = m_f410Credit;
}

void TaxData_T1New::CalculateLine413ByWorkSheet()
{
    fld_ws_41300.Calculate();
    fld_413 = fld_ws_41300.fld_total;
}

void TaxData_T1New::CalculateField404()
{
    fld_B4_F40424 = fld_after_basetax;
    fld_40400 = fld_after_basetax + fld_40424;
}

void TaxData_T1New::CalculateField429AndNonResiSurTax()
{
    fld_40425 = (fld_12000 - fld_12010) * year::eligibleDividendCredit + fld_12010 * year::otherDividendCredit;
    fld_40427.floorAtZero();
    fld_b4_429 = fld_350Maybe + fld_40425 + fld_40427;
    fld_429 = atLeastZero(fld_40400 - fld_b4_429);
    fld_nonresi_surtax = 0;
}

void TaxData_T1New::CalculateField406()
{
    fld_nonresi_surtax_after = fld_429 + fld_nonresi_surtax;
    fld_after_40500 = atLeastZero(fld_nonresi_surtax_after - fld_405);
    fld_after_RecapITC = fld_after_40500 + fld_RecapITC;
    CalculateLoggingCreditByWorkSheet();
    fld_406 = atLeastZero(fld_after_RecapITC - fld_fed_loggingcredit);
}

/// Only British Columbia and Quebec tax logging income.
void TaxData_T1New::CalculateLoggingCreditByWorkSheet()
{
    if (getMainTaxProvince() != PROVINCE_BC && getMainTaxProvince() != PROVINCE_QC)
        fld_ws_logging.fld_loggingincome = fld_ws_logging.fld_loggingtax = 0;
    fld_ws_logging.Calculate();
    fld_fed_loggingcredit = fld_ws_logging.m_loggingCredit;
}

/// The credits of lines 41000 to 41400 can take the tax down to nothing. The political contribution credit that is
/// reported is then limited to the tax, unless the caller says otherwise.
void TaxData_T1New::CalculateField417(bool limitOff)
{
    m_politicalCreditClaimed = limitOff ? fld_410 : std::min<double>(fld_410, fld_406);
    fld_41600 = fld_410 + fld_412 + fld_414;
    fld_417 = atLeastZero(fld_406 - fld_41600);
}

void TaxData_T1New::CalculateFedTax()
{
    fld_nonresi_445 = 0;
    if (m_bFedTaxOverride) {
        fld_fedtax = m_fedTaxOverride + fld_418;
    } else {
        fld_nonresi_445_after = atLeastZero(fld_417);
        fld_fedtax = fld_nonresi_445_after + fld_41500 + fld_418;
    }
}

/// Whether a basic federal tax remains after the credits.
bool TaxData_T1New::IsNonRefTaxCreditAllUsed() const
{
    return isPositive(fld_429);
}
