// Dates, numbers, texts and files as the forms need them.
#include "ostrel/util.h"

#include <QTemporaryFile>
#include <QTest>

class UtilTest : public QObject
{
    Q_OBJECT
private slots:
    void periods()
    {
        const struct { QDate first, last; int days, months; } cases[] = {
            {{2025, 1, 1}, {2025, 12, 31}, 365, 12},
            {{2024, 7, 1}, {2025, 6, 30}, 365, 12},
            {{2024, 7, 1}, {2025, 7, 1}, 366, 13},
            {{2025, 3, 1}, {2025, 3, 1}, 1, 1},
            {{2025, 1, 31}, {2025, 2, 27}, 28, 1},
            {{}, {2025, 1, 1}, 0, 0},
            {{2025, 1, 1}, {}, 0, 0},
        };
        for (const auto &[first, last, days, months] : cases) {
            QCOMPARE(GetDaysBetween(first, last), days);
            QCOMPARE(GetMonthsBetween(first, last), months);
        }
    }

    void daysOfTheYear()
    {
        QCOMPARE(GetDaysInYear(2024), 366);
        QCOMPARE(GetDaysInYear(2025), 365);
        QCOMPARE(GetDaysFromYearStart(2025, 3, 1), 60);
        QCOMPARE(GetDaysFromYearStart(2025, 2, 29), 60);
        QCOMPARE(GetDaysFromYearStart(2025, 12, 31), 365);
        QCOMPARE(GetDaysFromYearStart(2025, 0, 0), 0);            // no date
        QCOMPARE(GetDateStr(QDate(2025, 3, 1), 2), "2025-03-01");
        QCOMPARE(GetDateStr({}, 2), "");
    }

    void numbers()
    {
        QCOMPARE(div(1, 0, 7), 7.0);
        QCOMPARE(div(1, 0.002, 7), 500.0);
        QCOMPARE(div(1, 5e-324, 7), 7.0);
        QCOMPARE(wholeNumber(-2.9), -2);
        QCOMPARE(wholeNumber(1e300), std::numeric_limits<int>::max());
        QCOMPARE(wholeNumber(qQNaN()), 0);
    }

    void numbersFromTexts()
    {
        const std::pair<const char *, double> cases[] = {
            {"2010", 2010}, {" $1,234,567.50 ", 1234567.5}, {"-12.5", -12.5}, {"1\u00a0234", 1234}, // a blank that keeps together
            {"", 0},        {"Proceeds", 0},                {"12,50", 0},     {"inf", 0},           {"12 CAD", 0},
        };
        for (const auto &[text, number] : cases)
            QCOMPARE(myStringToDouble(text), number);
    }

    void texts()
    {
        QCOMPARE(GetCARawPostcode(" k1a 0b1"), "K1A0B1");
        QCOMPARE(GetUSRawPostcode("12345-6789"), "123456789");
        QCOMPARE(GetRawPhoneStr("(613)-5550123", false), "6135550123");
        CString text = "c/o  Ann   Lee";
        removeContinuousSpace(text);
        QCOMPARE(text, "c/o Ann Lee");
    }

    void tablesFromSpreadsheets()
    {
        using Rows = std::vector<std::vector<std::string>>;
        const std::pair<std::string, Rows> cases[] = {
            {"", {}},
            {"\xEF\xBB\xBF" "a,b\r\n\r\nc", {{"a", "b"}, {""}, {"c"}}},
            {"a,\n", {{"a", ""}}},
            {"\"Bank, \"\"A\"\"\",\"two\r\nlines\",\"\"\n5'10\"", {{"Bank, \"A\"", "two\r\nlines", ""}, {"5'10\""}}},
        };
        for (const auto &[text, expected] : cases) {
            Rows rows{{"old"}};
            ParseCSV(text, rows);
            QVERIFY2(rows == expected, text.c_str());
        }
    }

    void files()
    {
        QTemporaryFile file;
        QVERIFY(file.open());
        file.write("Codes\n002\tBarley\n \t2 x\n\n111110 Soybean\n77");
        file.close();
        std::set<std::string> numbers{"1"};
        ReadNumberFromLineBeginIntoAList(file.fileName(), numbers);
        ReadNumberFromLineBeginIntoAList("no such file", numbers);
        QCOMPARE(numbers, (std::set<std::string>{"002", "1", "111110", "2", "77"}));

        std::string text = "old";
        QVERIFY(loadFileToString("no such file", text, 64, 64) != 0);
        QCOMPARE(text, "old");
        QCOMPARE(loadFileToString(file.fileName(), text, 64, 64), 0);
        QVERIFY(text.starts_with("Codes\n"));

        QString shown = "old";
        loadResourceFileToQStr1(nullptr, shown);
        QCOMPARE(shown, "old");
        loadResourceFileToQStr1(file.fileName().toUtf8(), shown);
        QCOMPARE(shown, QString::fromStdString(text));
    }

    void exchangeRates()
    {
        double rate = 1.37;
        QVERIFY(!CurrencyInfo::instance().getExchangeRate("USD", taxYear, rate));
        QCOMPARE(rate, 1.37);
        QVERIFY(CurrencyInfo::instance().getExchangeRate("CAD", taxYear, rate));
        QCOMPARE(rate, 1.0);
    }
};

QTEST_GUILESS_MAIN(UtilTest)
#include "util_test.moc"
