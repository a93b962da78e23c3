// Whole returns: from slips and entries to the refund or balance owing.
#include "app/return.h"

#include "app/transfers.h"
#include "forms/slips/nr4.h"
#include "forms/slips/t1204.h"
#include "forms/slips/t4.h"
#include "forms/slips/t4e.h"
#include "forms/slips/t5.h"
#include "ostrel/netfile.h"

#include <QTemporaryDir>
#include <QTest>

namespace {

template <class Form> Form &add(Taxpayer &taxpayer, const char *kind)
{
    return dynamic_cast<Form &>(taxpayer.add(*findFormKind(kind)));
}

QString record(CTaxData_Form &form, const char *code)
{
    NetfileGenObjParamStru out;
    form.WriteNetfile(1, out);
    for (const NetfileRecord &record : out.records) {
        if (record.code == code)
            return record.text;
    }
    return "none";
}

struct Line { const char *name; double amount; };

#define COMPARE_LINES(form, ...) \
    for (const Line &line : std::initializer_list<Line>{__VA_ARGS__}) { \
        const auto *field = dynamic_cast<CFloatField *>((form).field(line.name)); \
        QVERIFY2(field, line.name); \
        QVERIFY2(std::abs(*field - line.amount) < 0.00501, \
                 qPrintable(QString("%1 is %2, expected %3").arg(line.name).arg(field->value, 0, 'f', 4).arg(line.amount, 0, 'f', 4))); \
    }

} // namespace

class ReturnTest : public QObject
{
    Q_OBJECT
private slots:
    void employeeInOntario()
    {
        Return theReturn(PROVINCE_ON);
        TaxData_T1New &t1 = theReturn.taxpayer().t1;
        t1.fld_DOB = QDate(1980, 5, 1);
        t1.fld_ws_101 = 60000;
        t1.fld_ws_212.fld_ws_212fromother = 500;
        t1.fld_308 = 3000;
        t1.fld_312 = 1000;
        t1.fld_428 = 3000;
        t1.fld_ws_43700.fld_ws437_other = 12000;
        t1.fld_465 = 100;
        theReturn.calculate();
        COMPARE_LINES(t1, {"fld_260", 59500}, {"fld_after_basetax", 8755.005}, {"fld_338", 3132}, {"fld_420", 5623.005},
                      {"fld_435", 8623.005}, {"fld_484", 3376.995}, {"fld_466", 3276.995});
        QVERIFY(record(t1, "48400") != "none");
        QVERIFY(record(t1, "46500") != "none");
        QVERIFY(record(t1, "46600") != "none");
        QCOMPARE(record(t1, "48500"), "none");
    }

    void lossesCarriedForwardThenDeath()
    {
        Return theReturn(PROVINCE_ON);
        TaxData_T1New &t1 = theReturn.taxpayer().t1;
        t1.fld_DOB = QDate(1950, 1, 1);
        t1.fld_121 = 10000;
        t1.fld_127 = 4000;
        t1.fld_NetCapitalLoss_LYA = 5000;
        theReturn.calculate();
        COMPARE_LINES(t1, {"fld_253", 4000}, {"fld_260", 10000});

        Return last(PROVINCE_ON);
        TaxData_T1New &deceased = last.taxpayer().t1;
        deceased.fld_DOB = QDate(1950, 1, 1);
        deceased.fld_DOD = QDate(2025, 6, 1);
        deceased.fld_121 = 20000;
        deceased.fld_253 = 5000;
        deceased.fld_NetCapitalLoss_LYA = 8000;
        for (int run = 0; run < 3; ++run) {
            last.calculate();
            COMPARE_LINES(deceased, {"fld_253", 5000}, {"fld_260", 15000});
        }
        QCOMPARE(record(deceased, "25300"), "5000");
        QCOMPARE(record(deceased, "26000"), "15000");
    }

    void marriedImmigrant()
    {
        Return theReturn(PROVINCE_ON);
        TaxData_T1New &t1 = theReturn.taxpayer().t1;
        t1.fld_FirstName = "Ana";
        t1.fld_DOB = QDate(1985, 5, 1);
        t1.fld_nMaritalStatus = TaxData_T1New::MARRIED;
        t1.fld_DOEntry = QDate(2025, 7, 1);
        t1.fld_ws_101 = 40000;
        t1.fld_ws_15000.fld_5293 = 20000;
        t1.fld_ws_spouseinc.fld_SpouseIncomeLine236 = 15000;
        t1.fld_ws_spouseinc.fld_5267 = 15000;
        theReturn.calculate();
        COMPARE_LINES(t1, {"fld_300", 16129.0 * 184 / 365}, {"fld_452", 0});
        QCOMPARE(record(t1, "52920"), "1");
        QCOMPARE(record(t1, "52930"), "20000");
        QCOMPARE(record(t1, "52630"), "1");
        QCOMPARE(record(t1, "52670"), "15000");
        std::list<CString> warnings;
        t1.Warning(warnings);
        QCOMPARE(warnings.size(), 3u);
    }

    void employeesWithOneAndTwoJobs()
    {
        Return theReturn(PROVINCE_ON);
        Taxpayer &taxpayer = theReturn.taxpayer();
        taxpayer.t1.fld_DOB = QDate(1985, 5, 1);
        auto &t4 = add<TaxData_Slip_T4>(taxpayer, "T4");
        t4.box_prov = PROVINCE_ON;
        t4.box_14 = 60000;
        t4.box_16 = 3361.75;
        t4.box_18 = 984;
        t4.box_22 = 9000;
        theReturn.calculate();
        COMPARE_LINES(taxpayer.schedule8, {"fld_EmpPensionInc", 60000}, {"fld_2ndCPPInc", 0}, {"fld_1stCPPInc", 60000}, {"fld_NetCPPInc", 56500});
        COMPARE_LINES(taxpayer.t2204, {"fld_part2_RequiredPremium", 984}, {"fld_part2_12", 0});
        COMPARE_LINES(taxpayer.t1, {"fld_22215", 565}, {"fld_236", 59435}, {"fld_260", 59435}, {"fld_308", 2796.75}, {"fld_312", 984},
                      {"fld_CAN_emp_amt", 1471}, {"fld_335", 21380.75}, {"fld_350", 3100.21}, {"fld_420", 5641.47}, {"fld_448", 0},
                      {"fld_450", 0}, {"fld_484", 3358.53});

        auto &second = add<TaxData_Slip_T4>(taxpayer, "T4");
        second.box_prov = PROVINCE_ON;
        second.box_14 = 30000;
        second.box_16 = 1576.75;
        second.box_18 = 492;
        second.box_22 = 3000;
        theReturn.calculate();
        COMPARE_LINES(taxpayer.schedule8, {"fld_EmpPensionInc", 81200}, {"fld_2ndCPPInc", 9900}, {"fld_1stCPPInc", 71300}, {"fld_NetCPPInc", 67800});
        COMPARE_LINES(taxpayer.t2204, {"fld_part2_RequiredPremium", 1077.48}, {"fld_part2_12", 398.52});
        COMPARE_LINES(taxpayer.t1, {"fld_22215", 1074}, {"fld_236", 88926}, {"fld_260", 88926}, {"fld_308", 3356.10}, {"fld_312", 1077.48},
                      {"fld_335", 22033.58}, {"fld_350", 3194.87}, {"fld_420", 11592.47}, {"fld_448", 508.40}, {"fld_450", 398.52},
                      {"fld_484", 1314.45});

        // Together as much as the one job before, and neither employer applied the exemption
        t4.box_14 = 35000;
        second.box_14 = 25000;
        t4.box_24 = t4.box_26 = second.box_24 = second.box_26 = 0;
        t4.box_16 = 35000 * 0.0595;
        second.box_16 = 25000 * 0.0595;
        theReturn.calculate();
        COMPARE_LINES(taxpayer.t1, {"fld_448", 208.25});

        // The last slip takes its amounts with it
        theReturn.remove(second);
        theReturn.remove(t4);
        theReturn.calculate();
        COMPARE_LINES(taxpayer.t1, {"fld_101", 0}, {"fld_308", 0}, {"fld_448", 0}, {"fld_484", 0}, {"fld_485", 0});
    }

    void contributionsResumedInTheYearOfTurning70()
    {
        Return theReturn(PROVINCE_ON);
        Taxpayer &taxpayer = theReturn.taxpayer();
        taxpayer.t1.fld_DOB = QDate(1955, 6, 15);
        taxpayer.t1.fld_135 = 40000;
        taxpayer.t1.fld_ws_5540 = 12;             // receives the retirement pension
        taxpayer.schedule8.fld_iCPT30Filed = CPT30_NONE;
        taxpayer.schedule8.fld_iSch8Filed = 1;
        taxpayer.schedule8.fld_374 = 4;           // from April, and so to June
        theReturn.calculate();
        COMPARE_LINES(taxpayer.t1, {"fld_421", 1085.88});

        auto &t4 = add<TaxData_Slip_T4>(taxpayer, "T4");
        t4.box_14 = 10000;                        // uses up the basic exemption
        theReturn.calculate();
        COMPARE_LINES(taxpayer.t1, {"fld_421", 1190});
    }

    void coupleSharesASlip()
    {
        Return theReturn(PROVINCE_BC);
        theReturn.addSpouse();
        Taxpayer &one = theReturn.taxpayer(), &other = *theReturn.spouse();
        auto &t5 = add<TaxData_Slip_T5>(one, "T5");
        t5.box_9909 = 1000;
        t5.box_percent = 70;
        theReturn.share(t5);
        theReturn.edited(t5);
        auto &copy = dynamic_cast<TaxData_Slip_T5 &>(*theReturn.sharedCopy(t5));
        COMPARE_LINES(one.t1, {"fld_121", 700});
        COMPARE_LINES(other.t1, {"fld_121", 300});
        COMPARE_LINES(one.t1, {"fld_SpouseF236", 300});

        copy.box_percent = 45;                    // from the other side
        theReturn.edited(copy);
        COMPARE_LINES(one.t1, {"fld_121", 550});
        COMPARE_LINES(other.t1, {"fld_121", 450});

        QTemporaryDir folder;
        const QString file = folder.filePath("couple.tax");
        QCOMPARE(theReturn.save(file), "");
        Return loaded;
        QCOMPARE(loaded.load(file), "");
        QCOMPARE(loaded.content(), theReturn.content());
        QCOMPARE(loaded.taxpayer().province(), PROVINCE_BC);
        QVERIFY(loaded.sharedCopy(*loaded.spouse()->forms().back()));

        theReturn.remove(copy);                   // the one that is left claims the whole
        theReturn.calculate();
        COMPARE_LINES(one.t1, {"fld_121", 1000});
        COMPARE_LINES(other.t1, {"fld_121", 0});
    }

    void amountsWithoutALineAreNamed()
    {
        Return theReturn(PROVINCE_ON);
        Taxpayer &taxpayer = theReturn.taxpayer();
        auto &nr4 = add<TaxData_Slip_NR4>(taxpayer, "NR4");
        nr4.currency.box_curcy_name = "USD";
        nr4.currency.box_curcy_rate = 1.4;
        nr4.box_16 = 1000;
        add<TaxData_Slip_T1204>(taxpayer, "T1204").box_82 = 20;
        auto &t4e = add<TaxData_Slip_T4E>(taxpayer, "T4E");
        t4e.box_30 = t4e.box_30_F23210 = 3;
        theReturn.calculate();
        double sum = 0;
        for (const NotCounted &row : notCounted(taxpayer))
            sum += row.amount;
        QCOMPARE(sum, 1423.0);
    }

    void entriesThatNoFormWorksOutStay()
    {
        Return theReturn(PROVINCE_ON);
        TaxData_T1New &t1 = theReturn.taxpayer().t1;
        t1.fld_126 = 1200;
        t1.fld_208 = 300;
        t1.fld_428 = 50;
        theReturn.calculate();
        theReturn.calculate();
        COMPARE_LINES(t1, {"fld_126", 1200}, {"fld_208", 300}, {"fld_428", 50}, {"fld_236", 900});

        t1.fld_101 = 5000;                        // without a T4 slip, and without form T777
        t1.fld_229 = 70;
        theReturn.edited(t1);
        theReturn.edited(t1);
        COMPARE_LINES(t1, {"fld_101", 5000}, {"fld_229", 70}, {"fld_236", 5830});

        TaxData_T2204_New &t2204 = theReturn.taxpayer().t2204;
        t2204.fld_part2_1 = 5000;
        t2204.fld_part2_PremiumDeducted1 = 100;
        theReturn.edited(t2204);
        COMPARE_LINES(t1, {"fld_312", 82}, {"fld_450", 18});
        QCOMPARE(record(t2204, "54780"), "5000");
    }

    void emptyReturn_data()
    {
        QTest::addColumn<int>("province");
        for (const int province : {0, 1, 5, 9, 11, 13, 14})
            QTest::addRow("province %d", province) << province;
    }
    void emptyReturn()
    {
        QFETCH(int, province);
        Return theReturn{ENUMTYPE_PROVINCE(province)};
        theReturn.calculate();
        std::list<CString> messages{"here before"};
        const long added = theReturn.taxpayer().t1.Validate(3, messages);
        QCOMPARE(added, long(messages.size()) - 1);
        QVERIFY(!record(theReturn.taxpayer().t1, "26000").isEmpty());
        COMPARE_LINES(theReturn.taxpayer().t1, {"fld_484", 0}, {"fld_485", 0});
    }
};

QTEST_GUILESS_MAIN(ReturnTest)
#include "return_test.moc"
