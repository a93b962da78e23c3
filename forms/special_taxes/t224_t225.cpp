#include "t224_t225.h"

#include "ostrel/checks.h"
#include "ostrel/netfile.h"
#include "ostrel/util.h"

constexpr int leastAge = 19;

TaxData_T224::TaxData_T224() : NovaScotiaCreditForm(FORM_T224, "T224", 62300, {.certificates = 75000}) {}
TaxData_T225::TaxData_T225() : NovaScotiaCreditForm(FORM_T225, "T225", 62250, {.certificates = 250000, .claim = 112500}) {}

void NovaScotiaCreditForm::Calculate01()
{
    certificates.capAt(m_limits.certificates);
    fld_TotalCredit = certificates + fld_unused;
    fld_Claim = std::min<double>({fld_TotalCredit, fld_line2, m_limits.claim});
    fld_line4 = fld_TotalCredit;
    fld_line5 = fld_Claim;
    fld_Unused = fld_line4 - fld_line5;
}

long NovaScotiaCreditForm::Validate(unsigned char, Messages &messages)
{
    return addSentences(messages, {
        {m_age < leastAge && !isZero(certificates),
         tr("Field %1 is not allowed for tax year age under 19.").arg(certificates.line), &certificates},
    });
}

void NovaScotiaCreditForm::WriteNetfile(unsigned char, NetfileGenObjParamStru &out)
{
    NETFILE_DOLLARCENT_VALUE_Func(certificates.line, certificates, out);
}
