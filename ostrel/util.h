// Small things that every form needs: tests on amounts, days and months, texts.
#pragma once

#include "fields.h"

#include <algorithm>
#include <set>
#include <string>
#include <vector>

constexpr int taxYear = 2025;

inline bool isZero(double amount) { return amount < 0.009 && amount > -0.009; }
inline bool isPositive(double amount) { return amount >= 0.009; }
inline bool exceeds(double amount, double limit) { return amount - limit >= 0.009; }
inline double atLeastZero(double amount) { return amount < 0 ? 0 : amount; }      // what is not a number stays

double div(double a, double b, double fallback);  // the fallback when b is zero, or as good as zero
inline void resetBoolArray(bool *flags, int count) { std::fill_n(flags, count, false); }
int wholeNumber(double amount);                   // the integer part, within an int's range; 0 for what is not a number
CString amountText(double amount, int decimals);  // 8857.505 is 8857.51: half a cent, or half a dollar, rounds away from zero

CString GetDateStr(QDate date, int format);       // 2025-12-31; nothing for no date
int GetDaysInYear(int year);
int GetDaysFromYearStart(int year, int month, int day);   // January 1 is 1
int GetDaysBetween(QDate first, QDate last);      // both count
int GetMonthsBetween(QDate first, QDate last);    // 12 for a calendar year, 13 for a day more

CString GetRawPostcode(const CString &text);      // without blanks, in capitals
CString GetCARawPostcode(const CString &text);
CString GetUSRawPostcode(const CString &text);    // digits only
CString GetRawPhoneStr(const CString &text, bool);     // digits only, the area code first
void removeContinuousSpace(CString &text);        // runs of blanks become one

double myStringToDouble(const std::string &text); // 0 for what is no number
void ReadNumberFromLineBeginIntoAList(const CString &path, std::set<std::string> &numbers);
int loadFileToString(const CString &path, std::string &text, int, int);           // 0: the whole file was read
void loadResourceFileToQStr1(const char *path, QString &text);     // the text stays when there is no such file
void ParseCSV(const std::string &text, std::vector<std::vector<std::string>> &rows);

/// The year's exchange rates. None are built in: for a foreign currency the user's entry stands.
class CurrencyInfo
{
public:
    static CurrencyInfo &instance();
    bool getExchangeRate(const CString &currency, int year, double &rate) const;
};
