// The record of the return: what it saves besides its fields, older files, copies, the new year.
#include "forms/t1/t1.h"
#include "records.h"

#include <QCborMap>
#include <QTest>

namespace {

void enterMedicalExpenses(TaxData_T1New &t1)
{
    t1.m_medExpInfo.fld_medexp_van_spouse = 5000;
    t1.m_medExpInfo.dependants[12].fld_medexp_attcare = 123.45;
}

} // namespace

class T1RecordTest : public QObject
{
    Q_OBJECT
private slots:
    void aNewReturn()
    {
        const TaxData_T1New t1;
        QCOMPARE(t1.m_medExpInfo.fld_nDepNum.value, 12);
        QVERIFY(t1.m_taxStairs.hasLevels());
        QCOMPARE(t1.fld_Phone.value, "(000)-0000000");
        QCOMPARE(t1.fld_nMaritalStatus.value, unanswered);
    }

    void medicalExpensesBelongToTheReturn()
    {
        TaxData_T1New t1, copy, loaded;
        enterMedicalExpenses(t1);
        QVERIFY(t1.differsFrom(copy));
        QVERIFY(copy.copyFrom(t1));
        QVERIFY(!t1.differsFrom(copy));
        QVERIFY(t1.copyFrom(t1));
        QVERIFY(!t1.differsFrom(copy));

        QVERIFY(loadRecord(loaded, savedRecord(t1, 65746)));  // saved whatever the version
        QVERIFY(!t1.differsFrom(loaded));
    }

    void anotherFormIsNoReturn()
    {
        struct OtherForm : CTaxData_Form { OtherForm() : CTaxData_Form(FORM_T1, "T1") {} } other;
        TaxData_T1New t1;
        enterMedicalExpenses(t1);
        QVERIFY(!t1.copyFrom(other));
        QVERIFY(t1.differsFrom(other));
        QCOMPARE(t1.m_medExpInfo.fld_medexp_van_spouse.value, 5000.0);
    }

    void olderFiles()
    {
        TaxData_T1New t1, older, newer;
        enterMedicalExpenses(t1);
        t1.fld_nOrganDonor = 2;
        t1.fld_5378 = 7;
        QVERIFY(loadRecord(older, savedRecord(t1, 65812), 66047));
        QCOMPARE(older.fld_nOrganDonor.value, 1);
        QCOMPARE(older.fld_5378.value, 0.0);
        QCOMPARE(older.m_medExpInfo.fld_medexp_van_spouse.value, 0.0);
        QVERIFY(loadRecord(newer, savedRecord(t1), 66048));
        QCOMPARE(newer.fld_nOrganDonor.value, 2);

        QVERIFY(loadRecord(older, {{"fields", QCborMap{{"fld_362_claimed", true}, {"fld_395_claimed", true}}}}, 65536));
        QVERIFY(older.fld_ws_b31220 && older.fld_ws_b31240);
    }

    void aDamagedNumberOfDependantsIsRefused()
    {
        TaxData_T1New t1, loaded;
        for (const int dependants : {-1, 13, 2000000000}) {
            t1.m_medExpInfo.fld_nDepNum = dependants;
            QVERIFY(!loadRecord(loaded, savedRecord(t1)));
        }
    }

    void thePasswordIsSavedAsItsHash()
    {
        TaxData_T1New t1;
        t1.fld_ws_savePassword = "correct horse";
        QVERIFY(!QCborValue(savedRecord(t1)).toCbor().contains("correct horse"));
        QVERIFY(t1.fld_ws_savePassword.matches("correct horse"));
    }

    void theNewYear_data()
    {
        QTest::addColumn<bool>("keepAmounts");
        QTest::newRow("amounts stay") << true;
        QTest::newRow("amounts go") << false;
    }
    void theNewYear()
    {
        QFETCH(bool, keepAmounts);
        const QDate day(2024, 5, 5);
        TaxData_T1New t1, expected;
        enterMedicalExpenses(t1);
        t1.fld_101 = 100;
        t1.fld_ws_10400.fld_ws_104_other = 7;
        t1.fld_specify_130 = "prize";
        t1.fld_LastName = "Roy";
        t1.fld_DOD = t1.fld_SpouseDODepart = day;
        t1.fld_nMaritalStatus = TaxData_T1New::MARRIED;
        QVERIFY(expected.copyFrom(t1));

        // What belongs to last year only
        t1.fld_ReFile = t1.fld_m_bMarritalChange = t1.fld_ws_TPEmail.fld_bAgreeTPEmail = true;
        t1.fld_iLastnameChanged = t1.fld_iFirstTimeFiler = 0;
        t1.fld_nac = t1.fld_TPEmail = t1.fld_FileDate = t1.fld_ConfirmCode = QString("x");
        t1.fld_DateOfMove = t1.fld_DOEntry = t1.fld_SpouseDOEntry = t1.fld_DODepart = t1.fld_ws_maritalchg_date = day;
        t1.ChangeToNewYearData(keepAmounts);

        expected.fld_iFirstTimeFiler = 1;
        expected.fld_FileStatus = 0;
        if (!keepAmounts) {
            expected.fld_101 = expected.fld_ws_10400.fld_ws_104_other = 0;
            expected.fld_specify_130 = QString();
            expected.m_medExpInfo.ClearData();
        }
        QVERIFY(!t1.differsFrom(expected));
    }

    void theReaderOfOtherPrograms()
    {
        const TaxData_T1New t1;
        const auto text = [](auto write) {
            char *bytes = nullptr;
            size_t size = 0;
            FILE *out = open_memstream(&bytes, &size);
            write(out);
            std::fclose(out);
            const QString result = QString::fromUtf8(bytes, qsizetype(size));
            std::free(bytes);
            return result;
        };
        const QString declarations = text([](FILE *out) { TaxData_T1New().WriteJavaFileDeclaration(out); });
        QVERIFY(declarations.contains("FloatField fld_5378 = new FloatField(\"fld_5378\", 65813, 268435455);\n"));
        QVERIFY(declarations.contains("\n\nOneDepMedExpInfoStruct[] DepMedExpInfo;\nIntField fld_nDepNum = new IntField("));
        QVERIFY(declarations.endsWith("FloatField fld_medexp_move_spouse = new FloatField(\"fld_medexp_move_spouse\", 65746, "
                                      "268435455);\n\n"));
        const QString reader = text([](FILE *out) { TaxData_T1New().WriteJavaFileImplementation(out); });
        QCOMPARE(reader.count('\n'), 30);
        QVERIFY(reader.startsWith("public void readDataFromStream(") && reader.endsWith("\n}\n}\n}\n}\n"));
    }
};

QTEST_GUILESS_MAIN(T1RecordTest)
#include "t1_record_test.moc"
