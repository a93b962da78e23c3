// Amounts, dates and codes as people type and paste them.
#include "ostrel/typed.h"

#include <QTest>

class TypedTest : public QObject
{
    Q_OBJECT
private slots:
    void amounts()
    {
        const std::pair<const char *, std::optional<double>> cases[] = {
            {"1234.56\t", 1234.56},   {"1234.56\r\n", 1234.56}, {"1\u00a0234.56", 1234.56}, {"1\u202f234,56 $", 1234.56},
            {"$1,234.56", 1234.56},   {"1.234,56", 1234.56},    {"12,34", 12.34},           {"1,234", 1234},
            {"1,234,567", 1234567},   {"0,125", 0.125},         {"(500)", -500},            {"($1,500.25)", -1500.25},
            {"\u2212500", -500},      {".5", 0.5},              {"", 0},                    {"12.", 12},
            {"12abc", {}},            {"1e5", {}},              {"1,23,4", {}},             {"1,23.4", {}},
            {"(-5)", {}},             {"()", {}},               {"-", {}},                  {"1000000000000", {}},
            {"100\t200", {}},         {"100.50 200", {}},       {"$100 $200", {}},         {"1,234 567", {}},
            {"4100 35", 4100.35},     {"21,300 40", 21300.4},   {"1 250 50", 1250.5},      {"52 340", 52340},
            {"52 3", {}},             {"12 34 56", {}},         {"12 34.56", {}},          {"100  200", {}},
            {"1,234.56 CAD", 1234.56}, {"C$12.34", 12.34},      {"-CAD 12", -12},          {"$(500.00)", -500},
            {"300 km", 300},          {"US$12", {}},            {"12 m", {}},               {"CAD", {}},
        };
        for (const auto &[text, amount] : cases)
            QVERIFY2(readAmount(QString::fromUtf8(text)) == amount, text);
        for (const char *rate : {"1,397", "1.397", "1 397"})
            QVERIFY2(readAmount(rate, true) == (rate[1] == ' ' ? 1397 : 1.397), rate);
    }

    void dates()
    {
        const QDate march12(1985, 3, 12), march25(1985, 3, 25);
        const std::pair<const char *, std::optional<QDate>> cases[] = {
            {"1985/03/12", march12}, {" 1985-3-12\n", march12},  {"19850312", march12},     {"March 12, 1985", march12},
            {"12 mars 1985", march12}, {"Mar. 12th 1985", march12}, {"25/03/1985", march25}, {"03/25/1985", march25},
            {"June 1, 1985", QDate(1985, 6, 1)}, {"03/03/1985", QDate(1985, 3, 3)}, {"", QDate()},
            {"12/03/1985", {}},      {"85/03/12", {}},           {"1985/02/30", {}},        {"1985/03", {}},  {"//", {}},
        };
        for (const auto &[text, date] : cases)
            QVERIFY2(readDate(text) == date, text);
    }

    void codes()
    {
        const std::tuple<QString (*)(const QString &), const char *, const char *> cases[] = {
            {plainLetters, "\u00c9mile", "emile"},
            {tidyText, " O\u2019Connor\r\n", "O'Connor"},
            {tidyNumber, "046 454 286", "046454286"},
            {tidyNumber, "046-454-28O", "046-454-28O"},
            {tidyPhone, "6045550147", "(604)-5550147"},
            {tidyPhone, "(604) 555-0147", "(604)-5550147"},
            {tidyPhone, "+1 604 555 0147", "(604)-5550147"},
            {tidyPhone, "1-604-555-0147", "(604)-5550147"},
            {tidyPhone, "+44 20 7946 0958", "+44 20 7946 0958"},
            {tidyBusinessNumber, "12345 6782 rt0001", "123456782RT0001"},
            {tidyBusinessNumber, "12345 6782", "12345 6782"},
            {tidyPostalCode, "m5v2t6", "M5V 2T6"},
            {tidyPostalCode, "12345-6789", "12345-6789"},
            {tidyPostalCode, "KOA 1LO", "K0A 1L0"},
            {tidyYear, "2019-05-14", "2019"},
            {tidyYear, "V-Day", "V-Day"},
            {tidyCountry, "ireland", "IRL"},
            {tidyCountry, "Cote d'Ivoire", "CIV"},
            {tidyCountry, "XKX", "XKX"},
            {tidyCountry, "Holland", ""},
            {tidyCurrency, "US dollars", "US dollars"},
            {tidyCurrency, "310.25", ""},
        };
        for (const auto &[tidy, typed, tidied] : cases)
            QCOMPARE(tidy(typed), tidied);
    }
};

QTEST_GUILESS_MAIN(TypedTest)
#include "typed_test.moc"
