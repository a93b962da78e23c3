// The worksheet for e-mail notifications is the only one that can refuse to be left.
#include "forms/worksheets/credit_worksheet_pages.h"

#include <QMessageBox>
#include <QTest>
#include <QTimer>

// Fills in the page through its widgets, then tries to leave it with two differing addresses and
// again with two that differ only in case.
class WorksheetPagesTest : public QObject
{
    Q_OBJECT

private slots:
    void emailNotifications()
    {
        // Locals are destroyed in reverse order, so the page goes before the data it points to,
        // and the data before the fields.
        CFieldList fields;
        DataWSTpEmail data{CFieldGroup(&fields), "email"};
        WSTpEmail_tab1 page(&data, nullptr, nullptr);
        page.AssociateFormData();
        page.GetDataFromDoc();
        const auto type = [&page](const char *entry, const char *text) { page.findChild<QLineEdit *>(entry)->setText(text); };

        QStringList messages;
        const auto leave = [&] {
            // A modal box would hold up validatePage() in its own event loop, so the step that
            // records and accepts it is queued beforehand.
            QTimer::singleShot(0, this, [&messages] {
                if (auto *box = qobject_cast<QMessageBox *>(QApplication::activeModalWidget())) {
                    messages << box->text();
                    box->accept();
                }
            });
            return page.validatePage();
        };

        page.findChild<QCheckBox *>("fld_bAgreeTPEmail")->click();
        type("fld_TPEmail1", "ann@example.org");
        type("fld_TPEmail2", "anne@example.org");
        QVERIFY(!leave());                        // also with the cursor still in an entry
        QCOMPARE(messages, QStringList("Please make sure email addresses are exactly identical."));
        QCOMPARE(page.findChild<QLineEdit *>("fld_TPEmail2")->text(), "anne@example.org");

        // Only the case of the A differs now: that passes without another box, and the capital is
        // kept in the data.
        type("fld_TPEmail2", "Ann@example.org");
        QVERIFY(leave());
        QCOMPARE(messages.size(), 1);
        QCOMPARE(data.fld_TPEmail2.value, "Ann@example.org");
    }
};

QTEST_MAIN(WorksheetPagesTest)
#include "worksheet_pages_test.moc"
