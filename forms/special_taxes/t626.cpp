#include "t626.h"

#include "ostrel/checks.h"
#include "ostrel/netfile.h"
#include "ostrel/util.h"

constexpr double daysInYear = 365;
constexpr struct OverseasLimits { double income, rate; } higherLimits{80000, 0.8}, lowerLimits{20000, 0.2};

void TaxData_T626_New::Calculate01()
{
    const OverseasLimits limits = hasHigherLimits() ? higherLimits : lowerLimits;
    fld_6770.capAt(daysInYear);
    fld_e = fld_6770 * (limits.income / daysInYear);
    fld_6 = fld_3 + fld_4 + fld_5;
    fld_6772 = fld_2 - fld_6;
    fld_f = fld_6772 * limits.rate;
    fld_6773 = fld_9 + fld_10 + fld_11 + fld_12 + fld_13;
    fld_g = atLeastZero(fld_8 - fld_6773);
    fld_h = atLeastZero(fld_15 - fld_16);
    fld_17_a = std::min<double>(fld_e, fld_f);
    fld_6774 = div(fld_h * fld_17_a, fld_g, 0);
}

long TaxData_T626_New::Validate(unsigned char, Messages &messages)
{
    const bool lacksOne = isZero(fld_6770) || isZero(fld_6772) || isZero(fld_6774);
    const bool lacksAll = isZero(fld_6770) && isZero(fld_6772) && isZero(fld_6774);
    return addSentences(messages, {
        {fld_6769 < 0, tr("Please answer question for field 6769 on page 2."), &fld_6769},
        {hasHigherLimits() && lacksOne, tr("Field 6769 requires amounts in all 3 fields of 6770, 6772, and 6774."), &fld_6769},
        {exceeds(fld_6772, m_t1Line101 + m_t1Line104),
         tr("Field 6772 can't be greater than the total of fields 10100 and 10400 of T1."), &fld_6772},
        {lacksOne && !lacksAll, tr("Fields 6770, 6772 and 6774 should exist at the same time."), &fld_6770},
        {isPositive(fld_6773) && lacksOne,
         tr("Field 6773 requires an amount in all of fields of 6770, 6772 and 6774."), &fld_6773},
    });
}

void TaxData_T626_New::WriteNetfile(unsigned char, NetfileGenObjParamStru &out)
{
    NETFILE_NUMERIC_VALUE_Func(6769, hasHigherLimits() ? 1 : 0, out);
    NETFILE_NUMERIC_VALUE_Func(6770, fld_6770, out);
    writeLines({&fld_6772, &fld_6773}, out);
    NETFILE_DOLLARCENT_VALUE_Func(6774, fld_6774, out);
}
