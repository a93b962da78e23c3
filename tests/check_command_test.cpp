// What the program prints without a window.
#include "whole_return.h"

#include "app/check_command.h"

#include <unistd.h>

class CheckCommandTest : public QObject
{
    Q_OBJECT

    struct Result { int status; QStringList lines; };

    static Result run(const Return &theReturn)
    {
        const QTemporaryDir folder;
        QFile out(folder.filePath("out"));
        if (!theReturn.save(folder.filePath("return.tax")).isEmpty() || !out.open(QFile::ReadWrite))
            return {-1, {}};
        std::fflush(stdout);
        const int usual = dup(STDOUT_FILENO);
        dup2(out.handle(), STDOUT_FILENO);
        const int status = checkCommand(folder.filePath("return.tax"));
        std::fflush(stdout);
        dup2(usual, STDOUT_FILENO);
        close(usual);
        out.seek(0);
        return {status, QString(out.readAll()).split('\n')};
    }

private slots:
    void namesTheReturnWhatItLacksAndItsResults()
    {
        Return theReturn(PROVINCE_ON);
        addUsualT4(theReturn.taxpayer());
        const Result nameless = run(theReturn);
        QCOMPARE(nameless.status, 1);
        QCOMPARE(nameless.lines.value(0), "Return without a name");
        QVERIFY(nameless.lines.contains("  Mend    T1: Your birthdate is invalid."));
        QCOMPARE(nameless.lines.filter("line 15000").join("").simplified(), "Total income, line 15000 60000.00");

        theReturn.taxpayer().t1.fld_FirstName = "Ann\x1b";
        theReturn.taxpayer().t1.fld_LastName = "Roy";
        QCOMPARE(run(theReturn).lines.value(0), "Ann  Roy");
    }
};

QTEST_GUILESS_MAIN(CheckCommandTest)
#include "check_command_test.moc"
