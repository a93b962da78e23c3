#include "util.h"

#include <QFile>
#include <QRegularExpression>

#include <algorithm>
#include <cmath>
#include <limits>

double div(double a, double b, double fallback) { return std::isfinite(a / b) ? a / b : fallback; }

int wholeNumber(double amount)
{
    if (std::isnan(amount))
        return 0;
    return int(std::clamp<double>(amount, std::numeric_limits<int>::min(), std::numeric_limits<int>::max()));
}

CString amountText(double amount, int decimals)
{
    const double unit = std::pow(10, decimals);
    const double units = std::round(amount * unit + std::copysign(1e-6, amount));
    return QString::number(std::isfinite(units) ? units / unit + 0.0 : 0.0, 'f', decimals);       // + 0.0: no minus before a zero
}

CString GetDateStr(QDate date, int) { return date.toString(Qt::ISODate); }

int GetDaysInYear(int year) { return QDate::isLeapYear(year) ? 366 : 365; }

int GetDaysFromYearStart(int year, int month, int day)
{
    // Forms ask for the day of another year's date: February 29 is then the day after February 28.
    const QDate monthStart(year, month, 1);
    return monthStart.isValid() && day > 0 ? monthStart.dayOfYear() + day - 1 : 0;
}

int GetDaysBetween(QDate first, QDate last) { return first.isValid() && first <= last ? int(first.daysTo(last)) + 1 : 0; }

int GetMonthsBetween(QDate first, QDate last)
{
    if (!first.isValid() || !last.isValid())
        return 0;
    const int months = (last.year() - first.year()) * 12 + last.month() - first.month();
    return first.addMonths(months) > last ? months : months + 1;
}

static CString without(CString text, bool (*unwanted)(QChar))
{
    text.removeIf(unwanted);
    return text;
}

static CString digitsOf(const CString &text)
{
    return without(text, [](QChar c) { return c < '0' || c > '9'; });
}

CString GetRawPostcode(const CString &text)
{
    return without(text, [](QChar c) { return c.isSpace(); }).toUpper();
}
CString GetCARawPostcode(const CString &text) { return GetRawPostcode(text); }
CString GetUSRawPostcode(const CString &text) { return digitsOf(text); }
CString GetRawPhoneStr(const CString &text, bool) { return digitsOf(text); }

void removeContinuousSpace(CString &text)
{
    static const QRegularExpression blanks("\\s{2,}");
    text.replace(blanks, " ");
}

double myStringToDouble(const std::string &text)
{
    // A comma counts only before three digits: 12,50 is no amount here, and 1250 would be a wrong one.
    static const QRegularExpression ignored("\\s|\\$|,(?=\\d{3}(?!\\d))", QRegularExpression::UseUnicodePropertiesOption);
    const double number = QString::fromStdString(text).remove(ignored).toDouble();
    return std::isfinite(number) ? number : 0;
}

void ReadNumberFromLineBeginIntoAList(const CString &path, std::set<std::string> &numbers)
{
    QFile file(path);
    if (!file.open(QFile::ReadOnly))
        return;
    while (!file.atEnd()) {
        const std::string line = file.readLine().toStdString();
        const size_t first = line.find_first_not_of(" \t");
        const size_t end = line.find_first_not_of("0123456789", first);
        if (first != line.npos && end != first)
            numbers.insert(line.substr(first, end - first));
    }
}

int loadFileToString(const CString &path, std::string &text, int, int)
{
    QFile file(path);
    if (!file.open(QFile::ReadOnly))
        return 1;
    const QByteArray all = file.readAll();
    if (file.error() != QFile::NoError)
        return 1;
    text = all.toStdString();
    return 0;
}

void loadResourceFileToQStr1(const char *path, QString &text)
{
    std::string all;
    if (loadFileToString(QString::fromUtf8(path), all, 0, 0) == 0)
        text = QString::fromStdString(all);
}

void ParseCSV(const std::string &text, std::vector<std::vector<std::string>> &rows)
{
    rows.clear();
    const std::string mark = "\xEF\xBB\xBF";      // with which spreadsheets begin a UTF-8 text
    size_t at = text.starts_with(mark) ? mark.size() : 0;
    bool quoted = false, newRow = true;
    for (; at < text.size(); ++at) {
        if (newRow)
            rows.emplace_back(1);
        newRow = false;
        const char c = text[at];
        std::string &cell = rows.back().back();
        if (quoted && c == '"' && text.compare(at + 1, 1, "\"") == 0)
            cell += text[++at];
        else if (c == '"' && (quoted || cell.empty()))
            quoted = !quoted;
        else if (quoted)
            cell += c;
        else if (c == ',')
            rows.back().emplace_back();
        else if (c == '\n')
            newRow = true;
        else if (c != '\r' || text.compare(at + 1, 1, "\n") != 0)
            cell += c;
    }
}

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
