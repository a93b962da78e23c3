// The taxpayer's name and number, and the year, which many forms repeat; and the address, which a few ask for.
#include "forms/employment/t1223.h"
#include "forms/other/t1a.h"
#include "ostrel/checks.h"
#include "ostrel/tables.h"
#include "ostrel/util.h"
#include "steps.h"

/// Under which names forms repeat them, in the order of identityOf.
static const std::vector<const char *> repeatedAs[] = {
    {"fld_firstname", "fld_FirstName", "fld_Firstname"},
    {"fld_lastname", "fld_LastName", "fld_Lastname", "fld_lasname"},
    {"fld_name", "fld_Name", "fld_fullname"},
    {"fld_SIN", "fld_sin"},
    {"fld_taxyear", "fld_TaxYear", "fld_year"},
};

static QStringList identityOf(const TaxData_T1New &t1)
{
    const QString first = t1.fld_FirstName->trimmed(), last = t1.fld_LastName->trimmed();
    return {first, last, (first + ' ' + last).trimmed(), GetRawPhoneStr(t1.fld_SinNum, true), QString::number(taxYear)};
}

/// A text that is empty, or still what the return said before, becomes what it says now. An own entry stays.
void Taxpayer::introduceTo(CTaxData_Form &form, const QStringList &before) const
{
    if (form.isSlip || form.isRecord || &form == &t1 || form.formNumber == FORM_T1KS || form.formNumber == FORM_T1032)
        return;                                   // the summary needs none of it, and form T1032 names two persons
    for (qsizetype i = 0; i < m_identity.size(); ++i) {
        for (const char *name : repeatedAs[i]) {
            auto *text = dynamic_cast<CStringField *>(form.field(name));
            if (!text)
                continue;
            if (text->value.isEmpty() || text->value == "000000000" || text->value == before.value(i).left(text->length))
                fillIn(*text, m_identity[i]);
        }
    }
}

void Taxpayer::introduceToAll()
{
    const QStringList before = std::exchange(m_identity, identityOf(t1));
    if (before == m_identity)
        return;
    for (const auto &form : m_forms)
        introduceTo(*form, before);
}

/// The province of the mailing address, until the user chooses one: most people get their mail at home.
void suggestProvince(TaxData_T1New &t1)
{
    if (t1.fld_iProvResidence.isEntered() || t1.fld_bUseForeignAddr)
        return;
    t1.fld_iProvResidence = CPostCodeInfo::GetInstance()->ProvFromPostCode(t1.fld_PostCode);
    if (t1.fld_iProvResidence == PROVINCE_NONE && isCanProvince(t1.getMainTaxProvince()))
        t1.fld_iProvResidence = t1.getMainTaxProvince();
}

void offerAddress(const TaxData_T1New &t1, CTaxData_Form &form)
{
    if (auto *lossRequest = dynamic_cast<TaxData_T1ANew *>(&form)) {
        fillIn(lossRequest->fld_address, t1.fld_Addr);
        fillIn(lossRequest->fld_City, t1.fld_LargerCity);
        lossRequest->fld_Prov = t1.fld_iProvResidence;
        fillIn(lossRequest->fld_PostalCode, t1.fld_PostCode);
        if (ChkPhoneStrHasSomething(t1.fld_Phone))                // the noughts that it starts with would look entered
            fillIn(lossRequest->fld_phone, t1.fld_Phone);
    }
    if (auto *clergy = dynamic_cast<CTaxData_T1223 *>(&form); clergy && !isBlank(t1.fld_LargerCity)) {     // or only a province
        CString address;
        t1.GetFullAddressWithoutPostcode(0, address);             // in this mode it has the city with its code
        fillIn(clergy->fld_homeaddr, address);
    }
}
