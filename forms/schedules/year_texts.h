// Texts of pages that name numbers of the year, so that they follow forms/year.h:
//
//     page.line(sentence("If not, enter %1.", dollars(year::caregiverMaximum)), ...);
#pragma once

#include "ostrel/pages/items.h"

#include <QLocale>

namespace pages {

inline QString grouped(double amount, int decimals) { return QLocale(QLocale::English).toString(amount, 'f', decimals); }
inline QString dollars(double amount) { return '$' + grouped(amount, 0); }                // $57,375
inline QString percent(double rate) { return QString::number(rate * 100) + '%'; }         // 14.5%

template <class... Numbers> Item sentence(const char *text, const Numbers &...numbers)
{
    return Item(Str(qUtf8Printable(QString::fromUtf8(text).arg(numbers...)), "")).wraps();
}

} // namespace pages
