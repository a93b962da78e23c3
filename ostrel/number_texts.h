// Numbers as a sentence names them.
#pragma once

#include <QString>

QString grouped(double amount, int decimals);     // 57,375.00
QString dollars(double amount);                   // $1,234.50
QString wholeDollars(double amount);              // $57,375
QString percent(double rate);                     // 14.5%
