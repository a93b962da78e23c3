// The lists that forms choose from, the dependants and the tax brackets.
#include "ostrel/dependants.h"
#include "ostrel/tables.h"
#include "ostrel/tax_stairs.h"
#include "ostrel/util.h"

#include <QTest>

class ListsTest : public QObject
{
    Q_OBJECT
private slots:
    void codes()
    {
        QCOMPARE(_Global_Countries_Info.size(), size_t(250));
        QCOMPARE(_Global_Countries_Info[1].code, "CAN");
        QCOMPARE(_Global_Countries_Info[2].code, "USA");
        QCOMPARE(_Global_USStates_Info.size(), size_t(52));
        QCOMPARE(_Global_Provs_Info.size(), size_t(PROVINCE_FOREIGN + 1));

        const struct { int country, row; const char *code; } cases[] = {
            {1, PROVINCE_YT, "YT"}, {1, PROVINCE_FOREIGN, ""}, {1, 99, ""}, {1, -1, ""},
            {2, 1, "AL"},           {2, 51, "WY"},             {2, 52, ""}, {3, 1, ""},
        };
        for (const auto &[country, row, code] : cases) {
            CString name = "old";
            setProvValueToShortName(country, row, name);
            QCOMPARE(name, code);
        }
    }

    void dependants()
    {
        DependantInfoStruct table;
        const auto add = [&](size_t index, const char *name, int born, int relationship, int health) {
            _OneDependantInfoStru &dependant = table.m_deps[index];
            dependant.m_szFirstName = name;
            dependant.m_dateBirth = QDate(born, 12, 31);
            dependant.m_nRelationship = relationship;
            dependant.m_nHealthStatus = health;
            dependant.m_dNetIncome = 1000;
        };
        add(0, "Ann", taxYear - 17, 1, 0);
        add(1, "Ben", taxYear - 18, 1, 1);
        add(2, "Cy", taxYear - 5, 6, 0);                          // a grandson
        add(11, "Di", 0, 0, 99);                                  // no date of birth, and a number from a damaged file

        const std::pair<int, int> numbers[] = {{-1, 0}, {0, 0}, {1, 1}, {4, 0}, {12, 12}, {13, 0}};
        for (const auto &[number, corrected] : numbers) {
            int index = number;
            table.ValidateAndCorrectDepIndex(index);
            QCOMPARE(index, corrected);
        }
        QCOMPARE(table.GetDepChildrenNumberBetweenAges_Infirm(0, 18, false), 2);
        QCOMPARE(table.GetDepChildrenNumberBetweenAges_Infirm(0, 18, true), 1);
        table.m_dF185Amt = 50;
        QCOMPARE(table.GetDepNetIncConsideringF185(0), 1050.0);
        QCOMPARE(table.GetDepNetIncConsideringF185(12), 0.0);

        QVERIFY(table.m_deps[0].IsMedExpForLine330());
        QVERIFY(!table.m_deps[1].IsMedExpForLine330());
        QVERIFY(!table.m_deps[2].IsMedExpForLine330());
        QVERIFY(!table.m_deps[11].IsMedExpForLine330());
        QCOMPARE(table.m_deps[1].getInfirmStatusStr(), "Infirm");
        QCOMPARE(table.m_deps[11].getInfirmStatusStr(), "None");
        CString name;
        table.m_deps[0].getName(name);
        QCOMPARE(name, "Ann");
    }

    void brackets()
    {
        STRUCT_TAX_STAIRS_JURISDICTION stairs;
        double threshold = -1, rate = -1, baseTax = -1, creditBase = -1;
        stairs.CalcAlgoForSetFieldsToCalcTax(1000, threshold, rate, baseTax);
        QCOMPARE(threshold + rate + baseTax, 0.0);

        stairs.addLevel(0, 0.15, 0);
        stairs.addLevel(57375, 0.205, 8606.25);
        stairs.addLevel(114750, 0.26, 20368.13);
        const std::pair<double, double> cases[] = {{-5, 0.15}, {57375, 0.15}, {57375.01, 0.205}, {1e9, 0.26}};
        for (const auto &[income, expected] : cases) {
            stairs.CalcAlgoForSetFieldsToCalcTax(income, threshold, rate, baseTax);
            QCOMPARE(rate, expected);
        }
        stairs.CalcAlgoForSpouseF260S2(57375, creditBase);
        QCOMPARE(creditBase, 57375.0);
        stairs.CalcAlgoForSpouseF260S2(57375 + 150, creditBase);
        QCOMPARE(creditBase, 57375 + 205.0);
        std::list<double> thresholds{1};
        stairs.GetIncomeThresholds(thresholds);
        QCOMPARE(thresholds, (std::list<double>{1, 57375, 114750}));
    }
};

QTEST_GUILESS_MAIN(ListsTest)
#include "lists_test.moc"
