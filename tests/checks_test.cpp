// What counts as a valid entry.
#include "ostrel/checks.h"
#include "ostrel/tables.h"

#include <QTest>

class ChecksTest : public QObject
{
    Q_OBJECT
private slots:
    void entries()
    {
        const auto phone = [](const CString &text) { return CheckPhoneFlatEditNumber(text, true); };
        const auto digits = [](const CString &text) { return isNumericStr(text, true); };
        const struct { const char *what; bool (*check)(const CString &); std::vector<const char *> valid, invalid; } cases[] = {
            {"name", CheckName, {"", "Zoë", "Zoe\u0308 Rene\u0301", "Anne-Marie O'Brien"},
             {"J.R.", "Smith & Sons", "-Ann", "Ann ", "R2D2", "漢/字"}},
            {"spouse's name", CheckSpouseName, {"Li"}, {"", " "}},
            {"SIN", CheckSIN, {"046454286", "130692544"},
             {"", "046454287", "000000000", "046 454 286", "46454286", "٠٤٦٤٥٤٢٨٦"}},
            {"postal code", CheckCAPostCode, {"K1A 0B1", "m5v 3l9"},
             {"", "K1A0B1", "K1A  0B1", "D1A 0B1", "K1O 0B1", "W1A 0B1", "K1A 0B1 "}},
            {"address", CheckAddress, {"", "12-3 Rue de l'Église", "Main St.", "Main St ", "#5 Main St"},
             {"##5", "Main St..", "."}},
            {"city", CheckCityName, {"", "St. John's", "100 Mile House", "Montre\u0301al", "Saint-Louis-du-Ha! Ha!"},
             {"-", "Ottawa, ON", "@home"}},
            {"telephone with something", ChkPhoneStrHasSomething, {"(000)-0000001"}, {"", "(000)-0000000"}},
            {"telephone", phone, {"(613)-5550123", "(013)-5550123"}, {"(613)-555", "", "1-613-555-0123"}},
            {"contact's telephone", CheckPhoneNumber, {"(000)-0000000", "", "(613)-5550123"}, {"(013)-5550123", "(613)-555"}},
            {"e-mail", checkEmail, {"a@b.ca", "first.last@mail.example.com"},
             {"", "a@b", "@b.ca", "a@b@c.ca", "a b@c.ca", "a@.ca", "a@b."}},
            {"digits", digits, {"", "0123"}, {"12a", "1 2"}},
            {"business number", CheckGSTAccountNumber, {"123456789RT0001"}, {"123456789", "123456789RP0001", "123456789RT001"}},
            {"tax shelter", CheckTaxShelterNumber, {"TS123456"}, {"", "TS12345", "XS123456"}},
            {"partnership", CheckPartnershipIDOrFileID, {"123456789"}, {"", "12345678"}},
            {"program PIN", CheckNISAPIN, {"00000000", "12345678"}, {"", "123456789"}},
        };
        for (const auto &[what, check, valid, invalid] : cases) {
            for (const char *text : valid)
                QVERIFY2(check(text), qPrintable(QString("%1 refuses '%2'").arg(what, text)));
            for (const char *text : invalid)
                QVERIFY2(!check(text), qPrintable(QString("%1 accepts '%2'").arg(what, text)));
        }
    }

    void charactersAndDuplicates()
    {
        const char *forbidden = "|@%^:;\"?~";
        QVERIFY(StringHasChars("50% off", forbidden));
        QVERIFY(!StringHasChars("Zoë & 漢", forbidden));

        QVERIFY(!CheckIfAllSomeStringsAreSame({"12345678", "1", "12345678"}, {}));
        QVERIFY(CheckIfAllSomeStringsAreSame({"", "000000000", "1", "000000000", ""}, {"000000000"}));
    }

    void addresses()
    {
        const auto faults = [](int country, int province, const char *postCode, const char *street = "1 Main St") {
            long count = 1;
            Messages messages{"an earlier one"};
            struct : CFieldGroup
            {
                CStringField FIELD(street), FIELD(city, start("Town")), FIELD(code);
                CIntField FIELD(region), FIELD(land);
            } home;
            home.street = street;
            home.code = postCode;
            home.region = province;
            home.land = country;
            validateAddr2(count, messages, home.street, home.street, home.city, home.region, home.land, home.code,
                          "%s in [%s] is wrong.", "home");
            return count == long(messages.size()) ? messages.back() : "miscounted";
        };
        const CString fine = "an earlier one";
        QCOMPARE(faults(1, PROVINCE_ON, "K1A 0B1"), fine);
        QCOMPARE(faults(2, 51, "12345-6789"), fine);
        QCOMPARE(faults(999, 0, ""), fine);
        QCOMPARE(faults(1, PROVINCE_ON, "K1A 0B1", " "), "Street address in [home] is wrong.");
        QCOMPARE(faults(1, PROVINCE_FOREIGN, "K1A 0B1"), "Province or territory in [home] is wrong.");
        QCOMPARE(faults(2, 52, "12345"), "State in [home] is wrong.");
        QCOMPARE(faults(2, 1, "1234"), "ZIP code in [home] is wrong.");
        QCOMPARE(faults(0, 1, ""), "Country in [home] is wrong.");
    }

    void provinceOfAPostalCode()
    {
        const auto *codes = CPostCodeInfo::GetInstance();
        QCOMPARE(codes->ProvFromPostCode("K1A 0B1"), PROVINCE_ON);
        QCOMPARE(codes->ProvFromPostCode("x0b 1k0"), PROVINCE_NU);
        QCOMPARE(codes->ProvFromPostCode("X1A 2N1"), PROVINCE_NT);
        QCOMPARE(codes->ProvFromPostCode(""), PROVINCE_NONE);
        QVERIFY(codes->IsPostCodeFromProv("J8X", PROVINCE_QC));
        QVERIFY(!codes->IsPostCodeFromProv("J8X", PROVINCE_ON));
        QVERIFY(codes->IsPostCodeFromProv("J8X", PROVINCE_NONE));
    }
};

QTEST_GUILESS_MAIN(ChecksTest)
#include "checks_test.moc"
