#include "util.h"

CurrencyInfo &CurrencyInfo::instance()
{
    static CurrencyInfo info;
    return info;
}

bool CurrencyInfo::getExchangeRate(const CString &currency, int, double &rate) const
{
    if (currency.trimmed().compare("CAD", Qt::CaseInsensitive) != 0)
        return false;
    rate = 1;
    return true;
}
