#include "pension_plan_lines.h"

#include "ostrel/util.h"
#include "pension_plan.h"

/// Three lines that the forms have for each kind of contribution.
static void claim(const EmploymentContributions::Kind &own, double extraOfOther, CFloatField &amount, CFloatField &missing,
                  CFloatField &fromOther)
{
    const bool tooLittle = isPositive(-own.extra());
    amount = tooLittle ? own.deducted : own.required;
    missing = tooLittle ? -own.extra() : 0.0;
    fromOther = isPositive(extraOfOther) ? std::min<double>(extraOfOther, missing) : 0.0;
}

void ContributionClaims::workOut(const EmploymentContributions &employment)
{
    const double secondExtra = isPositive(employment.second.extra()) ? employment.second.extra() : 0.0;

    claim(employment.base, employment.first.extra(), base, baseMissing, baseFromFirst);
    baseStillMissing = baseMissing - baseFromFirst;
    baseFromSecond = isPositive(baseStillMissing) ? std::min<double>(secondExtra, baseStillMissing) : 0.0;

    claim(employment.first, employment.base.extra(), first, firstMissing, firstFromBase);
    firstStillMissing = firstMissing - firstFromBase;
    firstFromSecond = isPositive(firstStillMissing) ? std::min<double>(secondExtra - baseFromSecond, firstStillMissing) : 0.0;

    claim(employment.second, employment.base.extra() + employment.first.extra(), second, secondMissing, secondFromOthers);
    addUp();
}

void ContributionClaims::addUp()
{
    baseWithFirst = base + baseFromFirst;
    for30800 = baseWithFirst + baseFromSecond;
    firstWithBase = first + firstFromBase;
    firstClaimed = firstWithBase + firstFromSecond;
    secondClaimed = second + secondFromOthers;
    for22215 = firstClaimed + secondClaimed;
}

void ContributoryEarnings::workOut(const Earnings &earnings)
{
    withinRoom = std::min(earnings.total, earnings.room);

    const Earnings little = exceeds(earnings.exemption, earnings.ofEmployment) ? earnings : Earnings{};
    exemption = little.exemption;
    employment = little.ofEmployment;
    exemptionLeft = exemption - employment;
    total = little.total;
    maximum = little.maximum;
    aboveMaximum = atLeastZero(total - maximum);
    exempt = atLeastZero(exemptionLeft - aboveMaximum);
    subjectToFirst = atLeastZero(withinRoom - exempt);
}

void OtherEarnings::workOut(const Earnings &earnings, const EmploymentContributions &employment)
{
    const Earnings above = earnings.areAboveMaximum ? earnings : Earnings{};
    secondMaximum = above.secondMaximum;
    secondMade = above.secondMade;
    secondCovered = secondMade / secondAdditionalRate;
    secondRoom = secondMaximum - secondCovered;
    total = above.total;
    exemptionLeft = above.exemptionLeft;
    afterExemption = total - exemptionLeft;
    subjectToFirst = above.subjectToFirst;
    afterFirst = afterExemption - subjectToFirst;
    subjectToSecond = atLeastZero(std::min<double>(secondRoom, afterFirst));

    baseEarnings = earnings.subjectToFirst;
    base = 2 * baseContribution(baseEarnings);
    firstEarnings = earnings.subjectToFirst;
    first = 2 * firstAdditionalContribution(firstEarnings);
    secondEarnings = subjectToSecond;
    second = 2 * secondAdditionalContribution(secondEarnings);
    additional = first + second;
    required = base + additional;
    overpaid = atLeastZero(employment.extra());
    overpaidWithEmployer = overpaid * 2;
    payable = required - overpaidWithEmployer;
    overpaidLeft = std::max<double>(0, -payable);
    for44800 = overpaidLeft / 2;

    claims.workOut(employment);
    workOutDeductions();
}

void OtherEarnings::workOutDeductions()
{
    baseToHalve = base;
    for31000 = baseToHalve / 2;
    firstToHalve = first;
    firstHalf = firstToHalve / 2;
    bothHalves = for31000 + firstHalf;
    overpaidToUse = overpaid;
    halvesLeft = bothHalves - overpaidToUse;
    used = std::min<double>(bothHalves, overpaidToUse);
    usedForBase = basePart(used);
    usedForBaseAgain = usedForBase;
    usedForFirst = used - usedForBaseAgain;

    baseToDeduct = for31000;
    basePaid = usedForBase;
    baseLeft = baseToDeduct - basePaid;
    firstToDeduct = firstHalf;
    firstPaid = usedForFirst;
    firstLeft = firstToDeduct - firstPaid;
    secondToHalve = second;
    secondHalf = secondToHalve / 2;
    secondToDeduct = secondHalf;
    secondPaid = isPositive(-halvesLeft) ? -halvesLeft : 0.0;
    secondLeft = atLeastZero(secondToDeduct - secondPaid);
    for22200 = baseLeft + firstToDeduct + firstLeft + secondHalf + secondLeft;
}

void OtherEarnings::getAmounts(double &f30800, double &f44800, double &f22200, double &f22215, double &f31000,
                               double &f42100) const
{
    f30800 = claims.for30800;
    f44800 = for44800;
    f22200 = for22200;
    f22215 = claims.for22215;
    f31000 = for31000;
    f42100 = isPositive(payable) ? payable : 0.0;
}
