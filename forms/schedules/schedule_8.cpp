// Parts 3 to 5 of Schedule 8: the contributions that are required, and what they change in the return.
#include "schedule_8.h"

#include "ostrel/util.h"
#include "pension_plan.h"

bool TaxData_Sch8_14::doWeUsePart3or5() const
{
    return isPositive(fld_50340) || isPositive(fld_50339);
}

bool TaxData_Sch8_14::doUsePart5WithSelfInc() const
{
    return doWeUsePart3or5() && isPositive(fld_Part5_4);
}

double TaxData_Sch8_14::getEmpUnderDeduction() const
{
    return exceeds(fld_1stCPPPayable, fld_50340) ? 1 : 0;
}

void TaxData_Sch8_14::getCPPRelatedAmounts(double &f30800, double &f44800, double &f22200, double &f22215, double &f31000,
                                           double &f42100) const
{
    f30800 = f44800 = f22200 = f22215 = f31000 = f42100 = 0;
    if (!doWeUsePart3or5()) {
        f42100 = fld_Part4_F42100;
        f31000 = fld_Part4_F31000;
        f22200 = fld_Part4_F22200;
    } else if (isPositive(fld_Part5_4)) {
        f42100 = isPositive(fld_Part5_F42100) ? fld_Part5_F42100 : 0.0;
        f31000 = fld_Part5_31000;
        f22200 = fld_Part5_22200;
        f30800 = fld_Part5_30800;
        f22215 = fld_Part5_F22215;
        f44800 = fld_Part5_44800;
    } else if (isPositive(fld_part3_ExtraPaid)) {
        f30800 = fld_part3a_F30800;
        f22215 = fld_part3a_F22215;
        f44800 = fld_part3a_ovrpmt;
    } else {
        f30800 = fld_part3b_F30800;
        f22215 = fld_part3b_F22215;
    }
}

void TaxData_Sch8_14::Calculate01()
{
    calculatePart3();
    calculateEarnings();
    calculatePart4();
    calculatePart5();
    calculatePart5Employment();
    calculatePart5Deductions();
}

void TaxData_Sch8_14::calculatePart3()
{
    fld_EmpPensionInc = std::min<double>(fld_50339, fld_YAMPE);
    fld_RegMaxCppInc = fld_YMPE;
    fld_2ndCPPInc = atLeastZero(fld_EmpPensionInc - fld_RegMaxCppInc);
    fld_1stCPPInc = atLeastZero(fld_EmpPensionInc - fld_2ndCPPInc);
    fld_BasicExmp = m_bAdjustedExemption ? adjustedExemption() : fld_BasicExemption.value;
    fld_NetCPPInc = atLeastZero(fld_1stCPPInc - fld_BasicExmp);
    fld_NetCPPInc.capAt(maxContributoryEarnings);

    const bool employed = isPositive(fld_50339) || m_bEmpDataA || m_bEmpDataB;
    fld_ws_50340_2dprint = isZero(fld_50340) && employed ? 1.0 : fld_50340.value;
    fld_BaseCPPPaid_a = fld_50340;
    fld_BaseCPPPaid = basePart(fld_BaseCPPPaid_a);
    fld_EnhCPPPaid = fld_50340 - fld_BaseCPPPaid;

    fld_BaseCPPPayable_a = fld_NetCPPInc;
    fld_BaseCPPPayable = baseContribution(fld_BaseCPPPayable_a);
    fld_EnhCPPPayable_a = fld_NetCPPInc;
    fld_EnhCPPPayable = firstAdditionalContribution(fld_EnhCPPPayable_a);
    fld_1stCPPPayable = fld_BaseCPPPayable + fld_EnhCPPPayable;

    fld_part3_from9 = fld_BaseCPPPaid;
    fld_part3_from11 = fld_BaseCPPPayable;
    fld_part3_BaseExtra = fld_part3_from9 - fld_part3_from11;
    fld_part3_from10 = fld_EnhCPPPaid;
    fld_part3_from12 = fld_EnhCPPPayable;
    fld_part3_EnhExtra = fld_part3_from10 - fld_part3_from12;
    fld_part3_1stExtra = fld_part3_BaseExtra + fld_part3_EnhExtra;

    fld_ws_50341_2dprint = fld_50341;
    fld_2ndCPPPayable_a = fld_2ndCPPInc;
    fld_2ndCPPPayable = secondAdditionalContribution(fld_2ndCPPPayable_a);
    fld_part3_2ndExtra = fld_50341 - fld_2ndCPPPayable;
    fld_part3_ExtraPaid = fld_part3_1stExtra + fld_part3_2ndExtra;

    calculatePart3a();
    calculatePart3b();
}

double TaxData_Sch8_14::adjustedExemption()
{
    m_dAdjSelfEmpEarnings = fld_PensionSelfInc;
    if (!isZero(fld_372))
        m_iAdjElectionMonths = 13 - wholeNumber(fld_372);
    else
        m_iAdjElectionMonths = fld_iCPT30Filed == CPT30_STOPPED ? 13 - wholeNumber(fld_CPT30_Month) : 0;
    m_iAdjMonthsRemaining = 12 - m_iAdjMonths;
    m_dAdjFraction = atLeastZero((m_iAdjMonths - m_iAdjMonthsExcluded) / 12.0);

    const double exemption = m_dAdjFraction * basicExemption;
    const double overMaximum = m_dAdjSelfEmpEarnings + m_dAdjOtherEarnings - m_dAdjYMPE * m_dAdjFraction;
    if (overMaximum < 0)
        return exemption;
    const int monthsLeft = m_iAdjMonthsRemaining - std::max(m_iAdjElectionMonths, m_iAdjMonthsNoContrib);
    return exemption + std::min(overMaximum, atLeastZero(monthsLeft / 12.0 * basicExemption));
}

void TaxData_Sch8_14::calculatePart3a()
{
    const bool applies = isPositive(fld_part3_ExtraPaid);
    fld_part3a_F30800 = applies ? fld_BaseCPPPayable : 0.0;
    fld_part3a_from20 = applies ? fld_EnhCPPPayable : 0.0;
    fld_part3a_from24 = applies ? fld_2ndCPPPayable : 0.0;
    fld_part3a_F22215 = fld_part3a_from20 + fld_part3a_from24;
    fld_part3a_ovrpmt = applies ? fld_part3_ExtraPaid : 0.0;
}

namespace {

/// One kind of contribution on employment income.
struct Contribution
{
    double deducted = 0, required = 0;
    double extra = 0;                             // what was deducted too much; negative: too little

    bool tooLittle() const { return isPositive(-extra); }
};

} // namespace

/// Four lines that the schedule has for each kind of contribution. The amount is what is required. If less was deducted,
/// it is that, and what was deducted too much of another kind makes up for it.
static void claim(const Contribution &own, double extraOfOther, CFloatField &amount, CFloatField &missing, CFloatField &fromOther,
                  CFloatField &sum)
{
    amount = own.tooLittle() ? own.deducted : own.required;
    missing = own.tooLittle() ? -own.extra : 0.0;
    fromOther = isPositive(extraOfOther) ? std::min<double>(extraOfOther, missing) : 0.0;
    sum = amount + fromOther;
}

void TaxData_Sch8_14::calculatePart3b()
{
    Contribution base, first, second;
    if (!isPositive(fld_part3_ExtraPaid)) {
        base = {fld_BaseCPPPaid, fld_BaseCPPPayable, fld_part3_BaseExtra};
        first = {fld_EnhCPPPaid, fld_EnhCPPPayable, fld_part3_EnhExtra};
        second = {fld_50341, fld_2ndCPPPayable, fld_part3_2ndExtra};
    }
    const double secondExtra = isPositive(second.extra) ? second.extra : 0.0;

    claim(base, first.extra, fld_part3b_line32, fld_part3b_line33, fld_part3b_line34, fld_part3b_line36);
    fld_part3b_line35 = fld_part3b_line33 - fld_part3b_line34;
    fld_part3b_line37 = 0;
    if (isPositive(fld_part3b_line35))
        fld_part3b_line37 = first.tooLittle() ? basePart(secondExtra) : secondExtra;
    fld_part3b_F30800 = fld_part3b_line36 + fld_part3b_line37;

    claim(first, base.extra, fld_part3b_line39, fld_part3b_line40, fld_part3b_line41, fld_part3b_line43);
    fld_part3b_line42 = fld_part3b_line40 - fld_part3b_line41;
    fld_part3b_line44 = 0;
    if (isPositive(fld_part3b_line42) && secondExtra > 0)
        fld_part3b_line44 = secondExtra - fld_part3b_line37;
    fld_part3b_line45 = fld_part3b_line43 + fld_part3b_line44;

    claim(second, base.extra + first.extra, fld_part3b_line46, fld_part3b_line47, fld_part3b_line48, fld_part3b_line49);
    fld_part3b_F22215 = fld_part3b_line45 + fld_part3b_line49;
}

void TaxData_Sch8_14::calculateEarnings()
{
    const bool employed = doWeUsePart3or5();
    const double own = m_bSelfEmpNotProrated ? m_dSelfEmpEarnings : m_dSelfEmpEarnings * m_iSelfEmpMonths / 12;
    const double earnings = own + m_dOtherSelfEmpEarnings;

    fld_Part4_PensionSelfInc = employed ? 0.0 : earnings;
    fld_Part4_50373 = employed ? 0.0 : m_dCPT20Earnings;
    fld_PensionSelfInc = employed ? earnings : 0.0;
    fld_Part5_50373 = employed ? m_dCPT20Earnings : 0.0;
    fld_Part5_50399 = m_dT4ElectedEarnings;
}

/// Lines B to E of Part 2. Contributions on self-employment income can be resumed for more months than box A has: an
/// election for employment income may still stand.
static PensionPlanMaxima selfEmploymentMaxima(const TaxData_Sch8_14 &schedule)
{
    return PensionPlanMaxima(std::max<double>(schedule.fld_A, schedule.m_iSelfEmpMonths));
}

void TaxData_Sch8_14::calculatePart4()
{
    const PensionPlanMaxima maxima = selfEmploymentMaxima(*this);
    fld_Part4_3 = atLeastZero(fld_Part4_PensionSelfInc + fld_Part4_50373);
    fld_Part4_4 = std::min<double>(fld_Part4_3, maxima.additionalPensionable);
    fld_Part4_YMPE = maxima.pensionable;
    fld_Part4_2ndCPPCntr = atLeastZero(fld_Part4_4 - fld_Part4_YMPE);
    fld_Part4_7 = atLeastZero(fld_Part4_4 - fld_Part4_2ndCPPCntr);
    const bool resumed = isF374Allowed() && !exceeds(1, fld_374);
    fld_Part4_BasicExemption = resumed ? PensionPlanMaxima(m_iSelfEmpMonths).exemption : fld_BasicExmp.value;
    fld_Part4_1stCPPCntr = atLeastZero(fld_Part4_7 - fld_Part4_BasicExemption);
    fld_Part4_1stCPPCntr.capAt(maxContributoryEarnings);

    fld_Part4_BaseCPPPayble_a = fld_Part4_1stCPPCntr;
    fld_Part4_BaseCPPPayble = 2 * baseContribution(fld_Part4_BaseCPPPayble_a);
    fld_Part4_EnhCPPPayble_a = fld_Part4_1stCPPCntr;
    fld_Part4_EnhCPPPayble = 2 * firstAdditionalContribution(fld_Part4_EnhCPPPayble_a);
    fld_Part4_2ndCPPPayble_a = fld_Part4_2ndCPPCntr;
    fld_Part4_2ndCPPPayble = 2 * secondAdditionalContribution(fld_Part4_2ndCPPPayble_a);
    fld_Part4_AdnCPPPayble = fld_Part4_EnhCPPPayble + fld_Part4_2ndCPPPayble;
    fld_Part4_F42100 = fld_Part4_BaseCPPPayble + fld_Part4_AdnCPPPayble;

    fld_Part4_From10 = fld_Part4_BaseCPPPayble;
    fld_Part4_F31000 = fld_Part4_From10 / 2;
    fld_Part4_From13 = fld_Part4_AdnCPPPayble;
    fld_Part4_F22200 = fld_Part4_F31000 + fld_Part4_From13;
}

void TaxData_Sch8_14::calculatePart5()
{
    const PensionPlanMaxima maxima = selfEmploymentMaxima(*this);
    fld_Part5_4 = fld_PensionSelfInc + fld_Part5_50373 + fld_Part5_50399;

    // Contributions made on employment income, up to what is required
    fld_Part5_from8Part3 = fld_50340;
    fld_Part5_line6 = isPositive(fld_part3_1stExtra) ? fld_part3_1stExtra : 0.0;
    fld_Part5_line7 = fld_Part5_from8Part3 - fld_Part5_line6;
    const bool secondMakesUp = isPositive(-fld_part3_1stExtra) && isPositive(fld_part3_2ndExtra);
    fld_Part5_line8 = secondMakesUp ? -fld_part3_1stExtra : 0.0;
    fld_Part5_line9 = secondMakesUp ? std::min<double>(fld_part3_2ndExtra, fld_Part5_line8) : 0.0;
    fld_Part5_line10 = fld_Part5_line7 + fld_Part5_line9;

    fld_Part5_ln11 = fld_50341;
    fld_Part5_ln12 = atLeastZero(fld_part3_2ndExtra);
    fld_Part5_ln13 = fld_Part5_ln11 - fld_Part5_ln12;
    const bool firstMakesUp = isPositive(-fld_part3_2ndExtra) && isPositive(fld_part3_1stExtra);
    fld_Part5_ln14 = firstMakesUp ? -fld_part3_2ndExtra : 0.0;
    fld_Part5_ln15 = firstMakesUp ? std::min<double>(fld_part3_1stExtra, fld_Part5_ln14) : 0.0;
    fld_Part5_ln16 = fld_Part5_ln13 + fld_Part5_ln15;

    // Earnings that these contributions do not cover
    fld_Part5_YMPE = maxima.pensionable;
    fld_Part5_BasicExemption = maxima.exemption;
    fld_Part5_1stCPPInc = atLeastZero(fld_Part5_YMPE - fld_Part5_BasicExemption);
    fld_Part5_from10 = fld_Part5_line10;
    fld_Part5_1stCPPIncCovered = fld_Part5_from10 / (baseRate + firstAdditionalRate);
    fld_Part5_1stCPPIncNotCovered = atLeastZero(fld_Part5_1stCPPInc - fld_Part5_1stCPPIncCovered);
    fld_Part5_ln22 = std::min<double>(fld_Part5_4, fld_Part5_1stCPPIncNotCovered);

    // The basic exemption, as far as the employment left it over
    const bool exemptionLeft = exceeds(fld_Part5_BasicExemption, fld_50339);
    fld_Part5_ln23 = exemptionLeft ? fld_Part5_BasicExemption : 0.0;
    fld_Part5_from1Part3 = exemptionLeft ? fld_50339 : 0.0;
    fld_Part5_ln25 = fld_Part5_ln23 - fld_Part5_from1Part3;
    fld_Part5_TotalSelfInc = exemptionLeft ? fld_Part5_4 : 0.0;
    fld_Part5_ln27 = exemptionLeft ? fld_Part5_1stCPPInc : 0.0;
    fld_Part5_ln28 = atLeastZero(fld_Part5_TotalSelfInc - fld_Part5_ln27);
    fld_Part5_ln29 = atLeastZero(fld_Part5_ln25 - fld_Part5_ln28);
    fld_ErnSubj1stCntr = atLeastZero(fld_Part5_ln22 - fld_Part5_ln29);

    // Earnings subject to second additional contributions
    fld_Part5_ln31 = fld_Part5_4;
    fld_Part5_from2Part3 = fld_EmpPensionInc;
    fld_Part5_ln33 = fld_Part5_ln31 + fld_Part5_from2Part3;
    const bool aboveMaximum = exceeds(fld_Part5_ln33, fld_Part5_YMPE);
    fld_Part5_2ndMaxAdnCntr = aboveMaximum ? maxima.secondAdditional : 0.0;
    fld_Part5_from16 = aboveMaximum ? fld_Part5_ln16 : 0.0;
    fld_Part5_ln35 = fld_Part5_from16 / secondAdditionalRate;
    fld_Part5_ln36 = fld_Part5_2ndMaxAdnCntr - fld_Part5_ln35;
    fld_Part5_TotalSelfInc2 = aboveMaximum ? fld_Part5_4 : 0.0;
    fld_Part5_ln38 = aboveMaximum ? fld_Part5_ln25 : 0.0;
    fld_Part5_ln39 = fld_Part5_TotalSelfInc2 - fld_Part5_ln38;
    fld_Part5_ln40 = aboveMaximum ? fld_ErnSubj1stCntr : 0.0;
    fld_Part5_ln41 = fld_Part5_ln39 - fld_Part5_ln40;
    fld_ErnSubj2ndCntr = atLeastZero(std::min<double>(fld_Part5_ln36, fld_Part5_ln41));

    // Contributions payable, less what was overpaid on employment income
    fld_Part5_BaseCPPPayble_a = fld_ErnSubj1stCntr;
    fld_Part5_BaseCPPPayble = 2 * baseContribution(fld_Part5_BaseCPPPayble_a);
    fld_Part5_EnhCPPPayble_a = fld_ErnSubj1stCntr;
    fld_Part5_EnhCPPPayble = 2 * firstAdditionalContribution(fld_Part5_EnhCPPPayble_a);
    fld_Part5_2ndCPPPayble_a = fld_ErnSubj2ndCntr;
    fld_Part5_2ndCPPPayble = 2 * secondAdditionalContribution(fld_Part5_2ndCPPPayble_a);
    fld_Part5_AdnCPPPayble = fld_Part5_EnhCPPPayble + fld_Part5_2ndCPPPayble;
    fld_Part5_ln47 = fld_Part5_BaseCPPPayble + fld_Part5_AdnCPPPayble;
    fld_Part5_ExtraPaid = atLeastZero(fld_part3_ExtraPaid);
    fld_Part5_ln48 = fld_Part5_ExtraPaid * 2;
    fld_Part5_F42100 = fld_Part5_ln47 - fld_Part5_ln48;
    fld_Part5_44800_a = std::max<double>(0, -fld_Part5_F42100);
    fld_Part5_44800 = fld_Part5_44800_a / 2;
}

/// Lines 51 to 69: the contributions on employment income, as in Part 3b.
void TaxData_Sch8_14::calculatePart5Employment()
{
    const Contribution base{fld_BaseCPPPaid, fld_BaseCPPPayable, fld_part3_BaseExtra};
    const Contribution first{fld_EnhCPPPaid, fld_EnhCPPPayable, fld_part3_EnhExtra};
    const Contribution second{fld_50341, fld_2ndCPPPayable, fld_part3_2ndExtra};
    const double secondExtra = isPositive(second.extra) ? second.extra : 0.0;

    claim(base, first.extra, fld_Part5_ln51, fld_Part5_ln52, fld_Part5_ln53, fld_Part5_ln55);
    fld_Part5_ln54 = fld_Part5_ln52 - fld_Part5_ln53;
    fld_Part5_ln56 = isPositive(fld_Part5_ln54) ? std::min<double>(secondExtra, fld_Part5_ln54) : 0.0;
    fld_Part5_30800 = fld_Part5_ln55 + fld_Part5_ln56;

    claim(first, base.extra, fld_Part5_ln58, fld_Part5_ln59, fld_Part5_ln60, fld_Part5_ln62);
    fld_Part5_ln61 = fld_Part5_ln59 - fld_Part5_ln60;
    fld_Part5_ln63 = isPositive(fld_Part5_ln61) ? std::min<double>(secondExtra - fld_Part5_ln56, fld_Part5_ln61) : 0.0;
    fld_Part5_ln64 = fld_Part5_ln62 + fld_Part5_ln63;

    claim(second, fld_part3_1stExtra, fld_Part5_ln65, fld_Part5_ln66, fld_Part5_ln67, fld_Part5_ln68);
    fld_Part5_F22215 = fld_Part5_ln64 + fld_Part5_ln68;
}

/// Lines 70 to 88: what can be claimed for the contributions on the other earnings.
void TaxData_Sch8_14::calculatePart5Deductions()
{
    fld_Part5_from43 = fld_Part5_BaseCPPPayble;
    fld_Part5_31000 = fld_Part5_from43 / 2;
    fld_Part5_from44 = fld_Part5_EnhCPPPayble;
    fld_Part5_ln71 = fld_Part5_from44 / 2;
    fld_Part5_ln72 = fld_Part5_31000 + fld_Part5_ln71;
    fld_Part5_24Part3 = atLeastZero(fld_part3_ExtraPaid);
    fld_Part5_ln74 = fld_Part5_ln72 - fld_Part5_24Part3;
    fld_Part5_ln75A = std::min<double>(fld_Part5_ln72, fld_Part5_24Part3);
    fld_Part5_ln75 = basePart(fld_Part5_ln75A);
    fld_Part5_ln76 = fld_Part5_ln75;
    fld_Part5_ln77 = fld_Part5_ln75A - fld_Part5_ln76;

    fld_Part5_ln78 = fld_Part5_31000;
    fld_Part5_ln79 = fld_Part5_ln75;
    fld_Part5_ln80 = fld_Part5_ln78 - fld_Part5_ln79;
    fld_Part5_ln81 = fld_Part5_ln71;
    fld_Part5_ln82 = fld_Part5_ln77;
    fld_Part5_ln83 = fld_Part5_ln81 - fld_Part5_ln82;
    fld_Part5_from45 = fld_Part5_2ndCPPPayble;
    fld_Part5_ln84 = fld_Part5_from45 / 2;
    fld_Part5_ln85 = fld_Part5_ln84;
    fld_Part5_ln86 = isPositive(-fld_Part5_ln74) ? -fld_Part5_ln74 : 0.0;
    fld_Part5_ln87 = atLeastZero(fld_Part5_ln85 - fld_Part5_ln86);
    fld_Part5_22200 = fld_Part5_ln80 + fld_Part5_ln81 + fld_Part5_ln83 + fld_Part5_ln84 + fld_Part5_ln87;
}
