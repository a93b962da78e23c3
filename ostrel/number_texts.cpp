#include "number_texts.h"

#include "util.h"

#include <QLocale>

QString grouped(double amount, int decimals)
{
    return QLocale(QLocale::English).toString(amountText(amount, decimals).toDouble(), 'f', decimals);
}

QString dollars(double amount) { return '$' + grouped(amount, 2); }
QString wholeDollars(double amount) { return '$' + grouped(amount, 0); }
QString percent(double rate) { return QString::number(rate * 100) + '%'; }
