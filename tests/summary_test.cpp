// The summary, the loss carryback, moving expenses and direct deposit, each by itself.
#include "fill.h"
#include "forms/other/t1a.h"
#include "forms/other/t1dd.h"
#include "forms/other/t1m.h"
#include "forms/summary/t1ks.h"
#include "records.h"
#include "whole_return.h"

class SummaryTest : public QObject
{
    Q_OBJECT
private slots:
    void sectionsOfTheSummaryStandInTheirPlaces()
    {
        const TaxData_T1KSNew summary;
        const std::pair<int, const char *> places[] = {
            {37, "field_101"}, {66, "field_102"}, {130, "field_244"}, {186, "fld_300"}, {235, "fld_106"}, {281, "fld_6625"},
            {308, "fld_5605"}, {316, "fld_5804"}, {380, "fld_6033"}, {415, "clnt_lter_sgmt"}, {419, "fld_item_spec_2"},
        };
        for (const auto &[place, name] : places)
            QCOMPARE(summary.fields().begin()[place]->name, name);

        std::set<int> lines;
        for (const CField *field : summary.fields())
            QVERIFY2(!field->line || lines.insert(field->line).second, field->name);
    }

    void invoice_data()
    {
        QTest::addColumn<double>("rate");
        QTest::addColumn<bool>("feeIsNotTaxed");
        QTest::addColumn<double>("tax");
        QTest::newRow("typed tax stays without a rate") << 0.005 << false << 5.0;
        QTest::newRow("rate") << 13.0 << false << 15.6;
        QTest::newRow("fee not taxed") << 14.975 << true << 2.995;
    }
    void invoice()
    {
        QFETCH(double, rate);
        QFETCH(bool, feeIsNotTaxed);
        QFETCH(double, tax);
        TaxData_T1KSNew summary;
        enter(summary, {{"fld_item_1", 100}, {"fld_item_2", 50}, {"fld_item_8", 20}, {"fld_fee_tax", 5}, {"fld_tax_rate", rate}});
        summary.fld_item_notax_1 = feeIsNotTaxed;
        summary.items[2].fld_item_notax_ = true;
        for (int run = 0; run < 2; ++run) {
            summary.Calculate01();
            COMPARE_LINES(summary, {"fld_sub_total", 170}, {"fld_fee_tax", tax}, {"fld_fee_total", 170 + tax});
        }
    }

    void resetEmptiesWhatRepeatsTheT1()
    {
        TaxData_T1KSNew summary, before;
        fill(summary.fields());
        before.copyFrom(summary);
        summary.resetT1Part();
        QByteArrayList emptied;
        for (const CField *field : summary.fields()) {
            if (field->differsFrom(*before.field(field->name)))
                emptied << field->name;
        }
        QCOMPARE(emptied.size(), 140);
        QCOMPARE(emptied.first(), "fld_Phone");
        QCOMPARE(emptied.last(), "fld_profphone");
        QVERIFY(!emptied.contains("fld_ws_savePassword") && !emptied.contains("field_453"));
        QCOMPARE(summary.nLanguage.value, unanswered);
    }

    void savingStampsTheDay()
    {
        TaxData_T1KSNew summary, loaded;
        summary.DateOfSavingFile = day(2025, 1, 1);
        QCborMap record = savedRecord(summary);
        QVERIFY(summary.DateOfSavingFile.value > day(2025, 1, 1));

        record = QCborMap{{"fields", QCborMap{{"DateOfSavingFile", "2001-02-03"}}}};
        QVERIFY(loadRecord(loaded, record));
        QCOMPARE(loaded.DateOfSavingFile.value, QDate(2001, 2, 3));
    }

    void lossOfTheYear()
    {
        TaxData_T1ANew form;
        for (CField *field : form.fields()) {     // twelve incomes of 2,500, eighteen losses of 3,000
            if (field->name.startsWith("fld_income_") || field->name.startsWith("fld_loss_"))
                dynamic_cast<CFloatField &>(*field) = field->name.startsWith("fld_loss_") ? 3000 : 2500;
        }
        enter(form, {{"fld_a1", 5000}, {"fld_h1", 10000}, {"fld_h2", 2000}});
        form.Calculate01();
        COMPARE_LINES(form, {"fld_TotalInc_1", 30000}, {"fld_NonCapLoss_1", 54000}, {"fld_c", 25000}, {"fld_d", 29000},
                      {"fld_e", 8000}, {"fld_f", 21000}, {"fld_i", 8000});

        enter(form, {{"fld_a1", 40000}, {"fld_h2", 20000}});
        form.Calculate01();
        COMPARE_LINES(form, {"fld_c", 0}, {"fld_h", 0}, {"fld_f", 54000}, {"fld_i", 0});

        enter(form, {{"fld_a1", 0}, {"fld_h2", 0}, {"fld_income_1", 50000}});
        form.Calculate01();
        COMPARE_LINES(form, {"fld_d", 0}, {"fld_e", 0}, {"fld_f", 0});
    }

    void moreAppliedThanThereIs()
    {
        TaxData_T1ANew form;
        enter(form, {{"fld_loss_5", 2000}, {"fld_h1", 1000}, {"fld_area5_1", 1000}, {"fld_CapLossAvail", 1000},
                     {"fld_area4_1", 1000}});
        for (auto *loss : {&form.nonCapital, &form.farmingOrFishing, &form.restrictedFarm, &form.netCapital,
                           &form.personalProperty}) {
            double amount = 700;
            for (auto &[number, year] : loss->years) {
                year = amount;
                amount -= 200;
            }
        }
        form.Calculate01();
        COMPARE_LINES(form, {"fld_g", 1500}, {"fld_NonCapLossEnd", 0}, {"fld_j", 1500}, {"fld_j1", 0}, {"fld_area5_3", -500},
                      {"fld_o", 1000}, {"fld_CapLossFrwd", 0}, {"fld_area4_2", 1000}, {"fld_area4_3", 0});
        QCOMPARE(recordsOf(form), "66250=700 66260=500 66270=300 66300=700 66310=500 66320=300 66360=700 66370=300 66380=0 "
                              "66420=700 66430=500 66440=300 66480=700 66490=500 66500=300");

        form.nonCapital.years[6626] = 0;          // all of the loss, and no more
        Messages questions;
        form.Warning(questions);
        QByteArrayList asked;
        for (const Message &question : questions)
            asked << question.field->name;
        QCOMPARE(asked.join(' '), "fld_6631 fld_6649 fld_6643");
    }

    void capitalLossWithItsSignFilesNoClaim()
    {
        TaxData_T1ANew form;
        form.netCapital.available = -4000;
        form.Calculate01();
        QCOMPARE(record(form, "66360"), "0");
        COMPARE_LINES(form, {"fld_CapLossAvail", -4000}, {"fld_CapLossFrwd", -4000});
    }

    void move_data()
    {
        QTest::addColumn<double>("kilometres");
        QTest::addColumn<double>("reimbursed");
        QTest::addColumn<double>("income");
        QTest::addColumn<double>("allowed");
        QTest::addColumn<double>("unused");
        QTest::newRow("limited by the income") << 39.995 << 0.0 << 5000.0 << 5000.0 << 3000.0;
        QTest::newRow("all") << 40.0 << 5000.0 << 5000.0 << 3000.0 << 0.0;
        QTest::newRow("too near") << 39.99 << 0.0 << 5000.0 << 0.0 << 8000.0;
        QTest::newRow("more paid back") << 40.0 << 8500.0 << 5000.0 << -500.0 << 0.0;
    }
    void move()
    {
        QFETCH(double, kilometres);
        QFETCH(double, reimbursed);
        QFETCH(double, income);
        QFETCH(double, allowed);
        QFETCH(double, unused);
        TaxData_T1MNew form;
        enter(form, {{"fld_1", kilometres}, {"fld_exp_cancel_lease", 1}, {"fld_exp_incident", 9}, {"fld_selling_price", 300000},
                     {"fld_estate_commission", 7000}, {"fld_sell_legal_fee", 600}, {"fld_advertise", 40}, {"fld_cost_other", 50},
                     {"fld_buying_price", 400000}, {"fld_buy_legal_fee", 100}, {"fld_tax_transfer", 200},
                     {"fld_reimbursement", reimbursed}, {"fld_eligible_income", income}});
        form.Calculate01();
        COMPARE_LINES(form, {"fld_total_move_exp", 8000}, {"fld_allowable_move_exp", allowed}, {"fld_unused_amt", unused});
    }

    void account_data()
    {
        QTest::addColumn<QStringList>("numbers");
        QTest::addColumn<QString>("expected");    // the first word of each sentence, and where it leads
        QTest::newRow("good") << QStringList{" 00412 ", "004", "12345678901234"} << "";
        QTest::newRow("short branch") << QStringList{"0412", "004", "1234567"} << "Account fld_460 ";
        QTest::newRow("no account") << QStringList{"00412", "004", " "} << "Account fld_462 ";
        QTest::newRow("dash") << QStringList{"00412", "004", "123-4567"} << "Bank fld_462 ";
        QTest::newRow("both") << QStringList{"004120", "00A", "1234567"} << "Account fld_460 Bank fld_461 ";
    }
    void account()
    {
        QFETCH(QStringList, numbers);
        CTaxData_T1DD form;
        form.fld_460 = numbers[0];
        form.fld_461 = numbers[1];
        form.fld_462 = numbers[2];
        form.Calculate01();
        Messages messages;
        const long count = form.Validate(0, messages);
        QCOMPARE(count, long(messages.size()));
        QString found;
        for (const Message &message : messages)
            found += message.section(' ', 0, 0) + ' ' + message.field->name + ' ';
        QTEST(found, "expected");
    }

    void accountIsOnlyFiledWithTheReturn()
    {
        CTaxData_T1DD form;
        form.fld_460 = "00412";
        form.fld_461 = "004";
        form.fld_462 = "0012345";
        QCOMPARE(recordsOf(form), "46000=00412 46100=004 46200=0012345");
        QCOMPARE(recordsOf(form, 0) + recordsOf(form, 2) + recordsOf(form, 1, 2), "");
    }
};

QTEST_GUILESS_MAIN(SummaryTest)
#include "summary_test.moc"
