// Returns in a line of text each, and an amount that they come to.
#include "../typed_return.h"

#define EMPLOYEE "T1: fld_DOB=-40 fld_nMaritalStatus=5; T4: box_prov=9 box_14=60000 box_16=3361.75 box_18=984 box_22=9000; "
#define PENSIONER "T1: fld_DOB=-75; "
#define BENEFITS "T4A(OAS): box_18=8800 box_21=6000; T4A(P): box_14=6000; "
#define SALE(gain) "Schedule 3: fld_138_disposition_1=" #gain "; "

class AmountsExamples : public QObject
{
    Q_OBJECT
private slots:
    void amounts_data()
    {
        QTest::addColumn<QString>("entries");
        QTest::addColumn<QByteArray>("line");
        QTest::addColumn<double>("amount");
        const auto row = [](const char *name, const char *entries, const char *line, double amount) {
            QTest::newRow(name) << entries << QByteArray(line) << amount;
        };

        // Line 25000 is without the supplements that are repaid, and these are repaid after the old age security.
        row("none is repaid, the sale comes first", PENSIONER SALE(200000) BENEFITS, "fld_420", 16911.91);
        row("none is repaid, the sale comes last", PENSIONER BENEFITS SALE(200000), "fld_420", 16911.91);
        row("10,101.90 are repaid", PENSIONER BENEFITS SALE(280000), "fld_250", 4698.10);
        row("all is repaid", PENSIONER BENEFITS SALE(400000), "fld_250", 0);
        row("line 25000 is typed", PENSIONER BENEFITS SALE(280000) "T1: fld_250=5000", "fld_250", 5000);
        row("line 25000 is typed as 0", PENSIONER BENEFITS SALE(280000) "T1: fld_250=5; T1: fld_250=0", "fld_250", 0);

#define DISABLED "T1: fld_ws_31600_fld_ws316_claim=1; "
        row("disabled, of unknown age", DISABLED, "fld_316", 10138);
        row("disabled child", DISABLED "T1: fld_DOB=-10", "fld_316", 16052);
        row("disabled, the age comes later", DISABLED "T1: fld_DOB=-40", "fld_ws_31600_fld_ws316_5", 0);

#define NO_CURRENCY " box_curcy_name= box_curcy_rate=0"
        row("interest without a currency", EMPLOYEE "T5: box_9909=5000" NO_CURRENCY, "fld_484", 2333.53);
        row("a trust without a currency", EMPLOYEE "T3: box_25=5000" NO_CURRENCY, "fld_484", 2333.53);
        row("a currency without a rate", "T5: box_9909=5000 box_curcy_name=USD box_curcy_rate=0", "fld_121", 0);

        row("election on tips that are not elected", EMPLOYEE "CPT20: fld_emp_earning_1=5000", "fld_421", 0);
        row("election on tips", EMPLOYEE "CPT20: fld_emp_earning_1=5000 fld_F50373=5000", "fld_421", 595);

        row("home expenses of a farmer with a partner",
            "T1163: fld_soleowner=1 fld_yourshare=50 fld_9661=4000 fld_9940=3000 fld_areaB_heat=3000", "fld_141", -2000);

#define RENT "T776: fld_property_income_1=5000 fld_a_1_1=1 fld_a_NonCompliant_1=-500 "
        row("negative column 19 beside recapture", RENT "fld_a_Disp_1=1000", "fld_126", 6000);
        row("negative column 19 beside a claim", RENT "fld_a_UCC1_1=1000", "fld_126", 4960);

#define NORTHERN "T4: box_14=60000; T2222: fld_ZoneA_Days=365; T4A: box_124=1000 box_124_iForZoneAorB=0"
        row("board and lodging", NORTHERN, "fld_255", 3015);
        row("exempt board and lodging", NORTHERN " box_isIndian=1", "fld_255", 4015);
    }
    void amounts()
    {
        QFETCH(QString, entries);
        QFETCH(QByteArray, line);
        QFETCH(double, amount);
        Return theReturn(PROVINCE_ON);
        fillIn(theReturn, entries);
        COMPARE_LINES(theReturn.taxpayer().t1, {line, amount});
    }
};

EXAMPLES(AmountsExamples)
#include "amounts.moc"
