#include "return.h"

#include "transfers.h"

#include <algorithm>

Return::Return(ENUMTYPE_PROVINCE province) : m_taxpayer(std::make_unique<Taxpayer>())
{
    m_taxpayer->setProvince(province);
}

Taxpayer *Return::partnerOf(const Taxpayer &taxpayer)
{
    return &taxpayer == m_taxpayer.get() ? m_spouse.get() : m_taxpayer.get();
}

Taxpayer &Return::ownerOf(const CTaxData_Form &form)
{
    return m_spouse && m_spouse->has(&form) ? *m_spouse : *m_taxpayer;
}

void Return::addSpouse()
{
    m_spouse = std::make_unique<Taxpayer>();
    m_spouse->setProvince(m_taxpayer->province());
    if (m_taxpayer->t1.fld_nMaritalStatus > TaxData_T1New::WIDOWED)
        m_taxpayer->t1.fld_nMaritalStatus = unanswered;           // a couple is not divorced, separated or single
    m_spouse->t1.fld_nMaritalStatus = m_taxpayer->t1.fld_nMaritalStatus;
    describeSpouse(m_spouse->t1, m_taxpayer->t1);
    m_taxpayer->setCoupled(true);
    m_spouse->setCoupled(true);
}

void Return::removeSpouse()
{
    while (!m_shared.empty())
        stopSharing(*m_shared.back().first);
    m_spouse.reset();
    m_taxpayer->setCoupled(false);
}

/// Slips, records and worksheets work out these lines. What the user enters on one of them has to count all the same:
/// it becomes the other amount of the worksheet.
static void keepEntries(TaxData_T1New &t1)
{
    t1.fld_ws_101 = t1.fld_101;
    t1.fld_ws_229_other = t1.fld_229 - t1.fld_ws_229_fromslip;
    t1.m_medExpInfo.fld_medexp_other = t1.fld_33099 - t1.fld_ws_medexp_fromslip;
    t1.m_medExpInfo.dependants[12].fld_medexp_other = t1.fld_33199;

    const struct { const CFloatField &line, &total; CFloatField &other; } worksheets[] = {
        {t1.fld_104, t1.fld_ws_10400.fld_ws_104_total, t1.fld_ws_10400.fld_ws_104_other},
        {t1.fld_115, t1.fld_ws_11500.fld_ws_115_total, t1.fld_ws_11500.fld_ws_otherpension},
        {t1.fld_129, t1.fld_ws_129.fld_ws_12900, t1.fld_ws_129.fld_ws_129_other},
        {t1.fld_130, t1.fld_ws_13000.fld_ws_130_total, t1.fld_ws_13000.fld_ws_other_130},
        {t1.fld_144, t1.fld_ws_14400.fld_ws_144_total, t1.fld_ws_14400.fld_ws_144_other},
        {t1.fld_145, t1.fld_ws_14500.fld_ws_145_total, t1.fld_ws_14500.fld_ws_145_other},
        {t1.fld_207, t1.fld_ws_207.fld_ws_207, t1.fld_ws_207.fld_ws_207_other},
        {t1.fld_212, t1.fld_ws_212.fld_ws_212, t1.fld_ws_212.fld_ws_212fromother},
        {t1.fld_213, t1.fld_ws_213.fld_ws_213, t1.fld_ws_213.fld_ws_213_other},
        {t1.fld_232, t1.fld_ws_23200.fld_ws_23200, t1.fld_ws_23200.fld_ws_232_other},
        {t1.fld_249, t1.fld_ws_24900.fld_ws_249_total, t1.fld_ws_24900.fld_ws_249_other},
        {t1.fld_251, t1.fld_ws_25100.fld_ws_251, t1.fld_ws_25100.fld_251_other},
        {t1.fld_252, t1.fld_ws_25200.fld_ws_25200, t1.fld_ws_25200.fld_ws_252_other},
        {t1.fld_256, t1.fld_ws_25600.fld_ws256_total, t1.fld_ws_25600.fld_ws256_other},
        {t1.fld_413, t1.fld_ws_41300.fld_total, t1.fld_ws_41300.fld_413_other},
        {t1.fld_437, t1.fld_ws_43700.fld_ws437, t1.fld_ws_43700.fld_ws437_other},
    };
    for (const auto &[line, total, other] : worksheets)
        other += line - total;
}

void Return::edited(CTaxData_Form &form)
{
    if (!form.tidiesWhenLeft())
        form.Calculate02();
    if (CTaxData_Form *copy = sharedCopy(form))
        copy->SyncSharedData(&form);
    if (Taxpayer &owner = ownerOf(form); &form == &owner.t1) {
        keepEntries(owner.t1);
        if (Taxpayer *partner = partnerOf(owner)) {
            describeSpouse(partner->t1, owner.t1);        // a name entered for the spouse is the spouse's own
            if (owner.t1.HasSpouse() && partner->t1.fld_nMaritalStatus != TaxData_T1New::WIDOWED)
                partner->t1.fld_nMaritalStatus = owner.t1.fld_nMaritalStatus;
        }
    }
    calculate();
}

/// The percentage of a slip that its taxpayer claims. Slips without it belong to one person.
static CPercentField *shareOf(const CTaxData_Form &form)
{
    return dynamic_cast<CPercentField *>(form.field("box_percent"));
}

bool Return::canShare(const CTaxData_Form &form) const
{
    return m_spouse && shareOf(form) && !sharedCopy(form);
}

void Return::share(CTaxData_Form &form)
{
    if (!canShare(form))
        return;
    CTaxData_Form &copy = partnerOf(ownerOf(form))->add(*findFormKind(form.formName));
    *shareOf(copy) = 100 - *shareOf(form);
    copy.SyncSharedData(&form);
    m_shared.emplace_back(&form, &copy);
}

CTaxData_Form *Return::sharedCopy(const CTaxData_Form &form) const
{
    for (const auto &[one, other] : m_shared) {
        if (one == &form || other == &form)
            return one == &form ? other : one;
    }
    return nullptr;
}

void Return::stopSharing(CTaxData_Form &form)
{
    CTaxData_Form *copy = sharedCopy(form);
    std::erase_if(m_shared, [&form](const auto &pair) { return pair.first == &form || pair.second == &form; });
    for (CTaxData_Form *slip : {&form, copy}) {
        const auto *kept = dynamic_cast<CBoolField *>(slip->field("box_bOverwritePercentIfShared"));
        if (!kept || !*kept)
            *shareOf(*slip) = 100;
    }
}

void Return::remove(CTaxData_Form &form)
{
    if (sharedCopy(form))
        stopSharing(form);
    ownerOf(form).remove(form);
}
