// The taxpayer's name and number, and the year, which many forms repeat.
#include "ostrel/util.h"
#include "taxpayer.h"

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
            if (text && (text->value.isEmpty() || text->value == "000000000" || text->value == before.value(i).left(text->length)))
                *text = m_identity[i].left(text->length);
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
