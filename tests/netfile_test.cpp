// The records and sections that are filed.
#include "ostrel/netfile.h"

#include <QTest>
#include <QXmlStreamReader>

class NetfileTest : public QObject
{
    Q_OBJECT
private slots:
    void amounts()
    {
        const struct { double amount; const char *dollars, *orOne, *cents, *number; } cases[] = {
            {0, "0", "1", "0.00", "0"},
            {-0.0, "0", "1", "0.00", "0"},
            {0.4, "0", "1", "0.40", "0.4"},
            {0.5, "1", "1", "0.50", "0.5"},
            {-250.5, "-251", "-251", "-250.50", "-250.5"},
            {-0.001, "0", "1", "0.00", "-0.001"},
            {8857.505, "8858", "8858", "8857.51", "8857.505"},
            {0.1 + 0.7 + 0.7, "2", "2", "1.50", nullptr},         // falls short of 1.5 by a hair's breadth
            {12000000, "12000000", "12000000", "12000000.00", "12000000"},
            {qInf(), "0", "1", "0.00", "0"},
        };
        for (const auto &[amount, dollars, orOne, cents, number] : cases) {
            NetfileGenObjParamStru out;
            NETFILE_DOLLAR_VALUE_Func(10100, amount, out);
            NETFILE_DOLLAR_VALUE_IFZEROTHENONE_Func(10101, amount, out);
            NETFILE_DOLLARCENT_VALUE_Func(10102, amount, out);
            QCOMPARE(out.records.size(), size_t(3));
            QCOMPARE(out.records[0].code, "10100");
            QCOMPARE(out.records[0].text, dollars);
            QCOMPARE(out.records[1].text, orOne);
            QCOMPARE(out.records[2].text, cents);
            if (number) {
                NETFILE_NUMERIC_VALUE_Func(10103, amount, out);
                QCOMPARE(out.records.back().text, number);
            }
        }
    }

    void commodities()
    {
        struct : CFieldGroup { CFloatField FIELD(fld_sales); } row;
        NetfileGenObjParamStru out;
        NETFILE_DOLLAR_CCMMODITY_FIELD_Func("002", row.fld_sales, out);
        row.fld_sales = 99.5;
        NETFILE_DOLLAR_CCMMODITY_FIELD_Func(" ", row.fld_sales, out);
        NETFILE_DOLLAR_CCMMODITY_FIELD_Func("002", row.fld_sales, out);
        QCOMPARE(out.records.size(), size_t(1));
        QCOMPARE(out.xml, "<Line commodity=\"002\">100</Line>");
    }

    void sectionsHoldTheirRecordsAndStayWellFormed()
    {
        const CString name = "A&B <\"c\"> d'\u0001\n" + CString(QChar(0xD800));
        NetfileGenObjParamStru out;
        writeXMLOpenTagString(out.xml, "Business");
        writeXMLString(out.xml, "Name", name);
        NETFILE_STRING_VALUE_Func(55295, 9, " 046454286", out);
        writeXMLString(out.xml, "Short", "a&\U0001F34E&b", 3);
        writeXMLString(out.xml, "Empty", "");
        writeXMLCloseTagString(out.xml, "Business");

        QXmlStreamReader xml(out.xml.toUtf8());
        QStringList read;
        while (!xml.atEnd()) {
            if (xml.readNext() == QXmlStreamReader::StartElement && xml.name() != QString("Business"))
                read << xml.name().toString() + '=' + xml.readElementText();
        }
        QVERIFY2(!xml.hasError(), qPrintable(xml.errorString()));
        QCOMPARE(read, QStringList({"Name=A&B <\"c\"> d'\n\uFFFD", "Line=046454286", "Short=a&\U0001F34E", "Empty="}));
    }
};

QTEST_GUILESS_MAIN(NetfileTest)
#include "netfile_test.moc"
