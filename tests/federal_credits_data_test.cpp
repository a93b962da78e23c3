// The worksheets of the federal credits, the medical expenses and the password that a return keeps.
#include "ostrel/host_worksheets.h"
#include "ostrel/medexp.h"
#include "ostrel/password_field.h"
#include "records.h"

#include <QTest>

namespace {

struct Form : CTaxData_Form
{
    Form() : CTaxData_Form(FORM_T1, "Test") {}

    void Serialize(unsigned version, const CString &text, MyDataStream &stream) override
    {
        CTaxData_Form::Serialize(version, text, stream);
        medical.serilize(version, stream);
    }

    CPasswordField FIELD(fld_password, 18);
    CWSAgeAmtData FIELD(fld_ws30100);
    CWSDisabilityTransferAmtData FIELD(fld_318_dep1);
    DataWSAdoptionExpense FIELD(fld_ws58330);
    CWSMedicalExpAdjustmentData FIELD(fld_331_dep1, 2834.0, 0.03, 0.0);
    _MedExpInfoStruct medical;
};

} // namespace

class FederalCreditsDataTest : public QObject
{
    Q_OBJECT
private slots:
    void ageAmount()
    {
        const struct { double resident, transfers; bool is65; double income, amount; } cases[] = {
            {365, 365, true, 45522, 9028},
            {365, 365, true, 55522, 7528},
            {365, 365, true, 200000, 0},
            {365, 365, false, 0, 0},
            {73, 365, true, 0, 1805.6},
            {365, 73, true, 55522, 1505.6},
        };
        Form form;
        for (const auto &[resident, transfers, is65, income, amount] : cases) {
            form.fld_ws30100.SetAgeParameter(9028, 45522, 0.15, resident, transfers, is65, income);
            form.fld_ws30100.Calculate();
            QCOMPARE(form.fld_ws30100.fld_amount.value, amount);
        }
    }

    void disabilityAmountOfADependant()
    {
        const struct { int dependant; bool under18; double care, others, income, amount; } cases[] = {
            {0, false, 0, 0, 0, 0},
            {1, false, 0, 0, 0, 10138},
            {1, true, 3464, 0, 0, 16052},
            {1, true, 4464, 0, 0, 15052},
            {1, true, 99999, 0, 0, 10138},
            {1, false, 0, 16000, 20000, 6138},
            {1, false, 0, 16000, 10000, 10138},
            {1, false, 0, 0, 50000, 0},
        };
        Form form;
        auto &ws = form.fld_318_dep1;
        ws.SetF5848Parameter(10138, 5914, 3464);
        for (const auto &[dependant, under18, care, others, income, amount] : cases) {
            ws.fld_idxDep = dependant;
            ws.fld_bUnder18 = under18;
            ws.fld_careexp = care;
            ws.fld_otheramounts = others;
            ws.fld_taxableinc = income;
            ws.Calculate();
            QCOMPARE(ws.fld_amount.value, amount);
        }
    }

    void adoptions()
    {
        Form form;
        form.fld_ws58330.fld_expense_[1] = 30000;
        form.fld_ws58330.fld_expense_[2] = 100.5;
        form.fld_ws58330.fld_expense_[3] = -5;
        QCOMPARE(form.fld_ws58330.CalcResult(19580), 19680.5);
    }

    void medicalExpenses()
    {
        Form form, loaded;
        form.medical.fld_medexp_van = 5000;
        form.medical.fld_medexp_van_spouse = 6;
        form.medical.dependants[12].fld_medexp_van = 7;
        QVERIFY(loadRecord(loaded, savedRecord(form)));
        QVERIFY(loaded.medical == form.medical);
        QCOMPARE(loaded.medical.dependants[12].fld_medexp_van.value, 7.0);

        for (const int count : {-1, 13, 1000})
            QVERIFY(!loadRecord(loaded, {{"medexp", QCborMap{{"fld_nDepNum", count}}}}));

        form.medical.ClearData();
        QVERIFY(form.medical == _MedExpInfoStruct());
    }

    void onlyTheHashOfThePasswordIsSaved()
    {
        Form form, loaded;
        const QString password = "$pbkdf2-sha512$1$";             // the worst that fits into the entry
        form.fld_password = password;
        QVERIFY(form.fld_password.matches(password));
        const QCborMap record = savedRecord(form);
        QVERIFY(!QCborValue(record).toCbor().contains("$1$"));
        QVERIFY(form.fld_password.value != password);
        QCOMPARE(savedRecord(form), record);                              // no new hash for the same password

        QVERIFY(loadRecord(loaded, record));
        QVERIFY(!loaded.differsFrom(form));
        QVERIFY(loaded.fld_password.matches(password));
        QVERIFY(!loaded.fld_password.matches("wrong"));

        loadRecord(loaded, {{"fields", QCborMap{{"fld_password", "from an old file"}}}});
        QVERIFY(loaded.fld_password.value != "from an old file");
        QVERIFY(loaded.fld_password.matches("from an old file"));

        loadRecord(loaded, {{"fields", QCborMap{{"fld_password", ""}}}});
        QVERIFY(loaded.fld_password->isEmpty());
        loaded.fld_password = "$pbkdf2-sha512$2000000000$AAAA$AAAA";      // hours of work, if it were taken seriously
        QVERIFY(!loaded.fld_password.matches("x"));
    }
};

QTEST_GUILESS_MAIN(FederalCreditsDataTest)
#include "federal_credits_data_test.moc"
