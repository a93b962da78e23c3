// The worksheet for the return.
#include "forms/worksheets/ws_d1.h"

#include <QTest>

// Checks the worksheet's totals by setting fields directly, recalculating and comparing with sums
// worked out by hand.
class WSD1Test : public QObject
{
    Q_OBJECT
private slots:
    void investmentIncome()
    {
        TaxData_WS_D1 worksheet;
        worksheet.fld_Box32T3 = 115;              // stands in the next amount too
        worksheet.fld_FromT3 = 253;
        worksheet.fld_OtherElgDiv = 100;
        worksheet.fld_OtherNonElgDiv = 100;
        worksheet.fld_12100_T5 = 40;
        worksheet.fld_ws_interest_2.fld_ws_9909_2 = 60;
        worksheet.fld_ws_foreign_source.fld_foreginsource_other = -30;
        worksheet.fld_interest_LastYear = 25;
        worksheet.fld_interest_jointacct = 1000;
        worksheet.fld_ws_charge_1.fld_carrycharge_slip = 12;
        worksheet.fld_charge_2 = 8;
        worksheet.fld_charge_3 = -5;
        worksheet.Calculate01();
        // The other dividends are grossed up, 100 to 138 if eligible and 100 to 115 if not; the
        // 115 from fld_Box32T3 is not added again to the 253 that holds it.
        QCOMPARE(worksheet.fld_ws_F12000.value, 253 + 138 + 115.0);
        QCOMPARE(worksheet.fld_ws_F12010.value, 115 + 115.0);
        // 40 + 60 - 25: last year's interest is taken off, while the negative foreign amount and
        // the 1000 of the joint account leave the total unchanged.
        QCOMPARE(worksheet.fld_interest.value, 75.0);
        // 12 + 8, as the negative charge counts for nothing.
        QCOMPARE(worksheet.fld_22100.value, 20.0);

        Messages messages;
        QCOMPARE(worksheet.Validate(0, messages), 1);
        worksheet.fld_review_221 = true;
        QCOMPARE(worksheet.Validate(0, messages), 0);

        // Drops the 253, the 40 and the 12 but keeps the other amounts, so interest becomes 60 -
        // 25 and charges 8.
        worksheet.resetDivDetailsAmounts();
        worksheet.Calculate01();
        QCOMPARE(worksheet.fld_ws_F12000.value, 138 + 115.0);
        QCOMPARE(worksheet.fld_interest.value, 35.0);
        QCOMPARE(worksheet.fld_22100.value, 8.0);
    }

    void socialBenefitsRepayment_data()
    {
        QTest::addColumn<double>("oldAgeSecurity");
        QTest::addColumn<double>("recovered");
        QTest::addColumn<double>("netIncome");
        QTest::addColumn<double>("employmentInsurance");
        QTest::addColumn<double>("repayment");
        QTest::newRow("no benefits") << 0. << 0. << 200000. << 0. << 0.;
        // 981.9 is 15% of 6546, which puts the threshold at 93454; that exact income repays
        // nothing in a later row.
        QTest::newRow("15% of the excess") << 8000. << 0. << 100000. << 0. << 981.9;
        QTest::newRow("never more than the pension") << 500. << 0. << 100000. << 0. << 500.;
        QTest::newRow("recovered already") << 8000. << 9000. << 100000. << 0. << 0.;
        QTest::newRow("below the threshold") << 8000. << 0. << 93454. << 0. << 0.;
        QTest::newRow("employment insurance") << 0. << 0. << 90000. << 5000. << 1500.;
        // 30% of 5000 is 1500, which brings the income down to 93500, 46 above the threshold.
        QTest::newRow("both, the first lowers the income") << 8000. << 0. << 95000. << 5000. << 1500 + 0.15 * 46;
    }
    void socialBenefitsRepayment()
    {
        QFETCH(double, oldAgeSecurity);
        QFETCH(double, recovered);
        QFETCH(double, netIncome);
        QFETCH(double, employmentInsurance);
        TaxData_WS_D1 worksheet;
        // An empty worksheet must give zero, and this first result must not leak into the second
        // calculation on the same object.
        worksheet.CalculateF23500();
        QCOMPARE(worksheet.getF23500(), 0.0);
        worksheet.fld_F235_1 = oldAgeSecurity;
        worksheet.fld_F235_20_T4AOAS = recovered;
        worksheet.fld_F235_F23400 = netIncome;
        worksheet.m_eiRepayableBenefits = employmentInsurance;
        // A whole percentage, not a fraction; it has no effect in rows without employment
        // insurance.
        worksheet.m_eiRepaymentRate = 30;
        worksheet.CalculateF23500();
        QTEST(worksheet.getF23500(), "repayment");
    }
};

QTEST_GUILESS_MAIN(WSD1Test)
#include "ws_d1_test.moc"
