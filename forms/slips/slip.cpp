#include "slip.h"

void SlipCurrency::fetchRate()
{
    if (isBlank(box_curcy_name) && isZero(box_curcy_rate))
        box_curcy_rate = 1;                       // both were emptied: the slip names no other currency
    CurrencyInfo::instance().getExchangeRate(box_curcy_name, taxYear, box_curcy_rate.value);
}

void SlipCurrency::askForRate(Messages &messages) const
{
    const CString currency = box_curcy_name->trimmed().toUpper();
    if (!currency.isEmpty() && currency != "CAD" && (box_curcy_rate == 1 || box_curcy_rate <= 0))
        messages.push_back({CString("Please enter the exchange rate of %1 to Canadian dollars.").arg(currency), &box_curcy_rate});
}
