#include "schedule_8.h"

#include "forms/pension_plan/pension_plan.h"
#include "ostrel/netfile.h"
#include "ostrel/util.h"

bool TaxData_Sch8_14::isF374Allowed() const
{
    return m_bCanRevoke && (fld_iSch8Filed == 1 || fld_iCPT30Filed == CPT30_EARLIER);
}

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
        other.getAmounts(f30800, f44800, f22200, f22215, f31000, f42100);
    } else if (isPositive(fld_part3_ExtraPaid)) {
        f30800 = fld_part3a_F30800;
        f22215 = fld_part3a_F22215;
        f44800 = fld_part3a_ovrpmt;
    } else {
        f30800 = part3b.for30800;
        f22215 = part3b.for22215;
    }
}

void TaxData_Sch8_14::mockCPPQPPMonthIfNeeded()
{
    settleAnswers();
    if (!canOverwriteMonths() && !fld_bCPT16E)
        fld_overwrite_A = false;
    settleMonths(fld_A, m_iCPPMonths, fld_overwrite_A);
    PensionPlanMaxima(fld_A).enter(fld_YMPE, fld_Max2ndAdnCntr, fld_YAMPE, fld_BasicExemption);
    settleSelfEmploymentMonths(fld_A);
}

void TaxData_Sch8_14::Calculate01()
{
    calculatePart3();
    calculateEarnings();
    calculatePart4();
    calculatePart5();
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

EmploymentContributions TaxData_Sch8_14::employment() const
{
    return {{fld_BaseCPPPaid, fld_BaseCPPPayable}, {fld_EnhCPPPaid, fld_EnhCPPPayable}, {fld_50341, fld_2ndCPPPayable}};
}

void TaxData_Sch8_14::calculatePart3b()
{
    part3b.workOut(isPositive(fld_part3_ExtraPaid) ? EmploymentContributions() : employment());

    // Lines 35 and 42 share out too much of the second additional contributions as the other two kinds are deducted.
    if (!isPositive(fld_part3_2ndExtra))
        return;
    if (isPositive(part3b.baseStillMissing))
        part3b.baseFromSecond = isPositive(part3b.firstMissing) ? basePart(fld_part3_2ndExtra) : fld_part3_2ndExtra.value;
    if (isPositive(part3b.firstStillMissing))
        part3b.firstFromSecond = fld_part3_2ndExtra - part3b.baseFromSecond;
    part3b.addUp();
}

void TaxData_Sch8_14::calculateEarnings()
{
    const bool employed = doWeUsePart3or5();
    const double earnings = selfEmploymentEarnings(m_bSelfEmpNotProrated);

    fld_Part4_PensionSelfInc = employed ? 0.0 : earnings;
    fld_Part4_50373 = employed ? 0.0 : m_dCPT20Earnings;
    fld_PensionSelfInc = employed ? earnings : 0.0;
    fld_Part5_50373 = employed ? m_dCPT20Earnings : 0.0;
    fld_Part5_50399 = m_dT4ElectedEarnings;
}

void TaxData_Sch8_14::calculatePart4()
{
    const PensionPlanMaxima maxima = selfEmploymentMaxima(fld_A, m_iSelfEmpMonths);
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
    const PensionPlanMaxima maxima = selfEmploymentMaxima(fld_A, m_iSelfEmpMonths);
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
    fld_Part5_1stCPPIncCovered = coveredEarnings(fld_Part5_from10);
    fld_Part5_1stCPPIncNotCovered = atLeastZero(fld_Part5_1stCPPInc - fld_Part5_1stCPPIncCovered);
    contributory.workOut({.total = fld_Part5_4, .ofEmployment = fld_50339, .exemption = fld_Part5_BasicExemption,
                          .maximum = fld_Part5_1stCPPInc, .room = fld_Part5_1stCPPIncNotCovered});

    fld_Part5_ln31 = fld_Part5_4;
    fld_Part5_from2Part3 = fld_EmpPensionInc;
    fld_Part5_ln33 = fld_Part5_ln31 + fld_Part5_from2Part3;
    other.workOut({.total = fld_Part5_4, .exemptionLeft = contributory.exemptionLeft,
                   .subjectToFirst = contributory.subjectToFirst, .areAboveMaximum = exceeds(fld_Part5_ln33, fld_Part5_YMPE),
                   .secondMaximum = maxima.secondAdditional, .secondMade = fld_Part5_ln16},
                  employment());
}

long TaxData_Sch8_14::Validate(unsigned char, Messages &messages)
{
    const long count = checkFormCPT30(messages);
    return count + checkElections(messages, tr("Please answer whether you made an election or revocation for "
                                               "self-employment income in prior years in part 1."));
}

void TaxData_Sch8_14::WriteNetfile(unsigned char, NetfileGenObjParamStru &out)
{
    const bool employed = doWeUsePart3or5();
    if (employed || isPositive(fld_50341) || m_bEmpDataA || m_bEmpDataB)
        writeEmployment(fld_50339, fld_50340, fld_50341, out);
    if (m_iProvince != PROVINCE_QC) {
        if (fld_HasPlacementAgencyIncome)
            writePlacementAgencyEarnings(employed ? fld_PensionSelfInc : fld_Part4_PensionSelfInc, out);
        writeLines({employed ? &fld_Part5_50373 : &fld_Part4_50373, &fld_Part5_50399}, out);
    }
    writeElections(out);
}
