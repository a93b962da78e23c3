// What people type or paste, read as they mean it.
#pragma once

#include <QDate>
#include <QString>

#include <optional>

/// 1,234.50, $ 1234.5, 1 234,50 $, 1,234 50 or (500). No text is an amount of zero. In a rate 1,234 is less than two.
std::optional<double> readAmount(QString text, bool isRate = false);

/// 2025/03/05, 20250305, March 5, 2025, 5 mars 2025 or 25/03/2025; not 05/03/2025, which is two days. No text is no date.
std::optional<QDate> readDate(const QString &text);

/// Small and without accents, to find a name by.
QString plainLetters(const QString &text);

/// Without blanks or line ends around it, and with the apostrophe of the keyboard.
QString tidyText(const QString &text);

// In the form that the checks want. What is something else stays as it is.
QString tidyNumber(const QString &text);          // 046454286
QString tidyPhone(const QString &text);           // (604)-5550147
QString tidyBusinessNumber(const QString &text);  // 123456782RT0001
QString tidyPostalCode(const QString &text);      // M5V 2T6
QString tidyYear(const QString &text);            // 2019, of a whole date

// Nothing for what can only be meant for another entry.
QString tidyCountry(const QString &text);         // IRL, also for the name
QString tidyCurrency(const QString &text);        // no amount
