// The program as a user works with it: keys, menus and questions.
#include "app/window.h"

#include "forms/slips/t4.h"
#include "forms/slips/t5.h"
#include "ostrel/util.h"

#include <QApplication>
#include <QComboBox>
#include <QFile>
#include <QFileDialog>
#include <QLabel>
#include <QListWidget>
#include <QMessageBox>
#include <QStatusBar>
#include <QTabWidget>
#include <QTemporaryDir>
#include <QTest>
#include <QTextBrowser>
#include <QTimer>
#include <QToolTip>
#include <QXmlStreamReader>

namespace {

/// Answers the questions that the program asks from now on, in their order.
class Answers
{
public:
    using Answer = std::function<void(QWidget *dialog)>;

    explicit Answers(std::vector<Answer> answers) : m_answers(std::move(answers))
    {
        QObject::connect(&m_timer, &QTimer::timeout, [this] {
            QWidget *dialog = QApplication::activeModalWidget();
            if (!dialog || dialog == m_answered)
                return;
            if (m_next == m_answers.size()) {
                qWarning("a question nobody expects: %s", qPrintable(textOf(dialog)));
                return dialog->close(), void();
            }
            m_answered = dialog;
            m_answers[m_next++](dialog);
        });
        m_timer.start(5);
    }
    bool allAsked() const { return m_next == m_answers.size(); }

    static QString textOf(QWidget *dialog)
    {
        const auto *box = qobject_cast<QMessageBox *>(dialog);
        return box ? box->text() : dialog->windowTitle();
    }

private:
    std::vector<Answer> m_answers;
    size_t m_next = 0;
    QPointer<QWidget> m_answered;
    QTimer m_timer;
};

Answers::Answer press(int key)
{
    return [key](QWidget *dialog) { QTest::keyClick(dialog->focusWidget() ? dialog->focusWidget() : dialog, Qt::Key(key)); };
}
Answers::Answer choose(QMessageBox::StandardButton button)
{
    return [button](QWidget *dialog) { QTest::mouseClick(qobject_cast<QMessageBox *>(dialog)->button(button), Qt::LeftButton); };
}
Answers::Answer province(const char *name)
{
    return [name](QWidget *dialog) {
        dialog->findChild<QComboBox *>()->setCurrentText(name);
        qobject_cast<QDialog *>(dialog)->accept();
    };
}
Answers::Answer enter(const char *password)
{
    return [password](QWidget *dialog) {
        dialog->findChild<QLineEdit *>()->setText(password);
        qobject_cast<QDialog *>(dialog)->accept();
    };
}
Answers::Answer file(const QString &path)
{
    return [path](QWidget *dialog) {
        auto *name = dialog->findChild<QLineEdit *>("fileNameEdit");
        name->setText(path);
        QTest::keyClick(name, Qt::Key_Return);
    };
}

void trigger(Window &window, const QString &text)
{
    for (QAction *action : window.findChildren<QAction *>()) {
        if (QString(action->text()).remove('&').startsWith(text))
            return action->trigger();
    }
    QFAIL(qPrintable("no menu entry " + text));
}

/// Types into the entry of this name, on the page that is open or in a dialog, and goes on to the next.
void type(QWidget &window, const char *name, const char *text)
{
    QWidget *entry = nullptr;
    for (QWidget *found : window.findChildren<QWidget *>(name))
        entry = found->isVisibleTo(&window) ? found : entry;
    QVERIFY2(entry, name);
    window.activateWindow();
    QVERIFY(QTest::qWaitForWindowActive(&window));
    entry->setFocus();
    QTest::keyClick(entry, Qt::Key_A, Qt::ControlModifier);
    QTest::keyClicks(entry, text);
    QTest::keyClick(entry, Qt::Key_Tab);
}

void openForm(Window &window, const QString &name)
{
    auto *list = window.findChild<QListWidget *>("forms");
    const auto items = list->findItems("^" + name + "( |$)", Qt::MatchRegularExpression);
    QVERIFY2(!items.isEmpty(), qPrintable(name));
    list->setCurrentItem(items.last());
}

QString shown(Window &window, const char *name)
{
    auto *entry = window.findChild<QLineEdit *>(name);
    return entry ? entry->text() : "no such entry";
}

QString result(Window &window)
{
    QTextDocument text;
    text.setHtml(window.findChild<QLabel *>("result")->text());
    return text.toPlainText().replace('\n', ' ');
}

QStringList listed(Window &window)
{
    QStringList names;
    for (const auto *item : window.findChild<QListWidget *>("forms")->findItems("", Qt::MatchContains)) {
        if (item->flags())
            names << item->text().section(" - ", 0, 0);
    }
    return names;
}

void startReturn(Window &window, const char *provinceName = "Ontario")
{
    window.show();
    QVERIFY(QTest::qWaitForWindowActive(&window));
    const Answers answers({province(provinceName)});
    trigger(window, "New Return");
}

void enterT4(Window &window)
{
    trigger(window, "T4 -");
    type(window, "box_14", "60000");
    type(window, "box_16", "3361.75");
    type(window, "box_18", "984");
    type(window, "box_22", "9000");
}

} // namespace

class WindowTest : public QObject
{
    Q_OBJECT
    QTemporaryDir folder;

private slots:
    void employee()
    {
        Window window;
        startReturn(window);
        QCOMPARE(window.focusWidget()->objectName(), "fld_FirstName");
        enterT4(window);
        QCOMPARE(result(window), "Refund before provincial tax $3,358.53");

        openForm(window, "T1");
        QCOMPARE(shown(window, "fld_101"), "60000.00");
        QCOMPARE(shown(window, "fld_484"), "3358.53");
        QVERIFY(window.isWindowModified());
    }

    void businessAtHome()
    {
        Window window;
        startReturn(window);
        type(window, "fld_Addr", "12 Elm Street");
        type(window, "fld_LargerCity", "Guelph");
        type(window, "fld_PostCode", "n1h3a4");
        trigger(window, "T2125 -");
        window.findChild<QAbstractButton *>("btnCopy_From_T1_Addr")->click();
        QCOMPARE(shown(window, "fld_businessaddr") + ", " + shown(window, "fld_town") + ", " + shown(window, "fld_postcode"),
                 "12 Elm Street, Guelph, N1H 3A4");
        QCOMPARE(window.findChild<QComboBox *>("fld_iProv")->currentText(), "Ontario");

        window.findChild<QAbstractButton *>("fld_IsBusiOrProf_0")->click();
        type(window, "fld_busi_sales", "5000");
        type(window, "fld_busi_gst", "500");
        QCOMPARE(shown(window, "fld_8299"), "4500.00");
    }

    void savedReturnsComeBack()
    {
        const QString path = folder.filePath("employee.tax");
        {
            Window window;
            window.show();
            startReturn(window, "Nunavut");
            enterT4(window);
            const Answers answers({file(path)});
            trigger(window, "Save As");
            QVERIFY(answers.allAsked());
            QVERIFY(!window.isWindowModified());
            QVERIFY(window.close());
        }
        Window window;
        window.show();
        QVERIFY(window.open(path));
        openForm(window, "T4");
        QCOMPARE(shown(window, "box_14"), "60000.00");
        openForm(window, "T1");
        QVERIFY(window.findChild<QWidget *>("TaxForm_T1New_NU_tab1"));
        QVERIFY(!window.isWindowModified());

        // A damaged file is refused, and the open return stays
        QFile saved(path);
        QVERIFY(saved.open(QIODevice::ReadWrite) && saved.seek(saved.size() / 2) && saved.putChar('!'));
        saved.close();
        const Answers answers({choose(QMessageBox::Ok)});
        QVERIFY(!window.open(path));
        QVERIFY(answers.allAsked());
        QCOMPARE(shown(window, "fld_101"), "60000.00");
    }

    void nothingIsLostWithoutAQuestion()
    {
        Window window;
        startReturn(window);
        enterT4(window);
        {
            const Answers answers({choose(QMessageBox::Cancel)});
            QVERIFY(!window.close());
        }
        {
            const Answers answers({choose(QMessageBox::Discard), press(Qt::Key_Escape)});
            trigger(window, "New Return");        // and no province is chosen
            QVERIFY(answers.allAsked());
        }
        QCOMPARE(result(window), "Refund before provincial tax $3,358.53");
        {
            const Answers answers({choose(QMessageBox::No)});
            trigger(window, "Delete Slip");
            QVERIFY(answers.allAsked());
        }
        QCOMPARE(result(window), "Refund before provincial tax $3,358.53");
        const Answers answers({choose(QMessageBox::Yes), choose(QMessageBox::Discard)});
        trigger(window, "Delete Slip");
        QCOMPARE(result(window), "Refund $0.00");
        QVERIFY(window.close());
    }

    void worksheets()
    {
        Window window;
        startReturn(window);
        const auto enter = [&window](const char *amount, int key) {
            const Answers answers({[amount, key](QWidget *dialog) {
                QVERIFY(QTest::qWaitForWindowActive(dialog));
                QTest::keyClicks(dialog->focusWidget(), amount);          // the first entry waits for it
                QTest::keyClick(dialog->focusWidget(), Qt::Key_Tab);
                QCOMPARE(dialog->findChild<QLineEdit *>("fld_ws_104_total")->text(), QString(amount) + ".00");
                QTest::keyClick(dialog, Qt::Key(key));
            }});
            auto *line = window.findChild<QLineEdit *>("fld_104");
            QTest::keyClick(line, Qt::Key_F4);
            QVERIFY(answers.allAsked());
        };
        enter("500", Qt::Key_Escape);
        QCOMPARE(shown(window, "fld_104"), "0.00");
        QCOMPARE(shown(window, "fld_150"), "0.00");
        enter("700", Qt::Key_Return);
        QCOMPARE(shown(window, "fld_104"), "700.00");
        QCOMPARE(shown(window, "fld_150"), "700.00");

        // It also opens when it is what decides an amount or a text that was entered on the line
        for (const auto &[tab, entry] : {std::pair(1, "fld_122"), std::pair(0, "fld_TPEmail")}) {
            window.findChild<QTabWidget *>("pages")->setCurrentIndex(tab);
            const Answers answers({press(Qt::Key_Escape)});
            type(window, entry, "50");
            QTRY_VERIFY(answers.allAsked());
        }
        window.findChild<QTabWidget *>("pages")->setCurrentIndex(1);
        type(window, "fld_150", "50");            // has a worksheet too, but is the total of the lines above it
        QTRY_COMPARE(QToolTip::text(), "50.00 was entered, 700.00 counts. Other lines decide this amount.");
    }

    void halfEnteredSlip()
    {
        Window window;
        startReturn(window, "Quebec");
        trigger(window, "T4 -");
        window.findChild<QComboBox *>("box_prov")->setCurrentText("Quebec");
        type(window, "box_tax_quebec", "12000");
        const Answers answers({file(folder.filePath("half.tax")), choose(QMessageBox::No)});
        trigger(window, "Save As");
        trigger(window, "Check the Return");
        trigger(window, "Delete Slip");
        QVERIFY(answers.allAsked());
        type(window, "box_66", "40000");          // the income that the tax was deducted from
        openForm(window, "T1");
        openForm(window, "T4");
        QCOMPARE(shown(window, "box_tax_quebec"), "12000.00");
    }

    void aMistypedBoxLeavesNoTrace()
    {
        Window window;
        startReturn(window);
        enterT4(window);
        type(window, "box_14", "600");
        QCOMPARE(shown(window, "box_26"), "600.00");
        openForm(window, "T1");
        trigger(window, "Check the Return");
        QVERIFY(!window.findChild<QListWidget *>("findings")->findItems("Please confirm box 16:", Qt::MatchStartsWith).isEmpty());

        const QString path = folder.filePath("mistyped.tax");
        const Answers answers({file(path)});
        trigger(window, "Save As");
        QVERIFY(window.open(path));
        openForm(window, "T4");
        type(window, "box_14", "60 000,00 $");
        QCOMPARE(shown(window, "box_16"), "3361.75");
        QCOMPARE(result(window), "Refund before provincial tax $3,358.53");
    }

    void whatIsNotTakenIsSaid()
    {
        Window window;
        startReturn(window);
        type(window, "fld_SinNum", "046 454 286");
        type(window, "fld_PostCode", "m5v2t6");
        type(window, "fld_DOB", "March 12, 1985");
        QCOMPARE(shown(window, "fld_SinNum") + shown(window, "fld_PostCode"), "046454286M5V 2T6");
        QCOMPARE(window.statusBar()->currentMessage(), "");
        type(window, "fld_DOB", "12/03/1986");
        QCOMPARE(window.findChild<QDateEdit *>("fld_DOB")->date(), QDate(1985, 3, 12));
        QVERIFY(window.statusBar()->currentMessage().contains("year first"));

        window.findChild<QTabWidget *>("pages")->setCurrentIndex(1);
        type(window, "fld_101", "60000");
        type(window, "fld_101", "lots");
        QCOMPARE(shown(window, "fld_101"), "60000.00");
        QVERIFY(window.statusBar()->currentMessage().contains("could not be read"));

        trigger(window, "T4 -");
        QString said;
        const Answers answers({[&said](QWidget *dialog) { said = Answers::textOf(dialog), dialog->close(); }});
        type(window, "box_14", "5000");
        QTRY_VERIFY(answers.allAsked());
        QCOMPARE(said, "Line 10100 now comes from a slip or a form. It is 5000.00; 60000.00 was entered before.");

        openForm(window, "T1");                   // straight to another form
        window.findChild<QLineEdit *>("fld_150")->setText("7");
        openForm(window, "T4");
        QTRY_VERIFY(QToolTip::text().startsWith("7.00 was entered"));
    }

    void formsComeAndGo()
    {
        Window window;
        startReturn(window);
        QVERIFY(!listed(window).contains("Schedule 8") && !listed(window).contains("Schedule 3"));
        trigger(window, "T4 -");
        QVERIFY(!listed(window).contains("T2204"));
        type(window, "box_14", "60000");
        QTRY_VERIFY(listed(window).contains("Schedule 8") && listed(window).contains("T2204"));
        QVERIFY2(listed(window).size() <= 10, qPrintable(listed(window).join(", ")));

        openForm(window, "T1");                   // the link on a line adds the form behind it
        window.findChild<QTabWidget *>("pages")->setCurrentIndex(2);
        QTest::keyClick(window.findChild<QLineEdit *>("fld_219"), Qt::Key_F4);
        QTRY_VERIFY(listed(window).contains("T1M"));
        trigger(window, "T1M -");
        QCOMPARE(listed(window).count("T1M (2)") + listed(window).count("T1M"), 1);
        const Answers answers({choose(QMessageBox::Yes)});
        trigger(window, "Delete Form");
        QCOMPARE(listed(window).filter("T1M").size(), 1);

        trigger(window, "Schedule 3 -");          // every return has it
        openForm(window, "T1");
        QCOMPARE(listed(window).count("Schedule 3"), 1);
    }

    void linksLeadToWhatCounts()
    {
        Window window;
        startReturn(window);
        enterT4(window);
        window.findChild<QComboBox *>("box_prov")->setCurrentIndex(PROVINCE_QC);
        for (const auto &[line, entryBehind] : {std::pair{"fld_310", "fld_50329"}, {"fld_33099", "fld_medexp_me"}}) {
            openForm(window, "T1");
            QTabWidget *pages = window.findChild<QTabWidget *>("pages");
            pages->setCurrentIndex(4);
            QTest::keyClick(pages->currentWidget()->findChild<QLineEdit *>(line), Qt::Key_F4);
            QTRY_VERIFY2(window.findChild<QLineEdit *>(entryBehind), line);
        }
        QVERIFY(listed(window).contains("RC381") && !listed(window).contains("Schedule 8"));
    }

    void aPasswordIsAskedFor()
    {
        const QString path = folder.filePath("locked.tax");
        Window window;
        startReturn(window);
        type(window, "fld_FirstName", "Zoe");
        trigger(window, "Add a Return for the Spouse");           // on whose summary it is entered
        trigger(window, "Protect with a Password");
        QCOMPARE(window.focusWidget()->objectName(), "fld_ws_savePassword");
        const Answers answers({enter("sesam"), choose(QMessageBox::Ok), file(path), enter("sesame"),
                               press(Qt::Key_Escape), enter("wrong"), choose(QMessageBox::Ok), enter("sesame")});
        type(window, "fld_ws_savePassword", "sesame");            // and mistyped the second time
        QCoreApplication::processEvents();
        QCOMPARE(window.findChild<QLineEdit *>("fld_ws_savePassword")->placeholderText(), "");
        trigger(window, "Save As");
        QCOMPARE(Return().load(path), "");

        QTest::keyClicks(window.findChild<QWidget *>("fld_ws_savePassword"), "sesame");
        trigger(window, "Save");                  // without leaving the entry
        QVERIFY(!window.open(path));
        QVERIFY(window.open(path));               // at the second try
        QVERIFY(answers.allAsked());
        QCOMPARE(shown(window, "fld_FirstName"), "Zoe");

        trigger(window, "Save");                  // with the key that opened it
        QVERIFY(Return().load(path).contains("protected by a password"));
        openForm(window, "T1KS");
        QTest::keyClick(window.findChild<QWidget *>("fld_ws_savePassword"), Qt::Key_Delete);
        trigger(window, "Save");
        QCOMPARE(Return().load(path), "");
    }

    void aPasswordThatIsTooLongIsToldSo()
    {
        Window window;
        startReturn(window);
        trigger(window, "Protect with a Password");
        const char *const phrase = "the cottage on the lake";
        QString said;
        const Answers answers({enter(phrase), [&said](QWidget *dialog) { said = Answers::textOf(dialog); dialog->close(); }});
        type(window, "fld_ws_savePassword", phrase);
        QTRY_VERIFY(said.contains("at most 18 characters"));
    }

    void slipsOfTheSameName()
    {
        Window window;
        startReturn(window);
        trigger(window, "T4E -");
        trigger(window, "T4E -");
        QStringList names;
        for (const auto *item : window.findChild<QListWidget *>("forms")->findItems("T4E", Qt::MatchStartsWith))
            names << item->text();
        QCOMPARE(names, QStringList({"T4E - Employment Insurance Benefit (1)", "T4E - Employment Insurance Benefit (2)"}));
    }

    void slipIsDeletedOnce()
    {
        Window window;
        startReturn(window);
        trigger(window, "T4PS -");
        type(window, "box_35", "700");
        const Answers answers({choose(QMessageBox::Yes), choose(QMessageBox::Yes)});
        auto *button = window.findChild<QAbstractButton *>("btnDELETE_THIS_SLIP");
        button->click();
        button->click();                          // a double click, while the program was busy
        QTRY_VERIFY(window.findChild<QWidget *>("TaxForm_T1New_tab2"));
        QVERIFY(!answers.allAsked());
    }

    void coupleWithASharedSlip()
    {
        Window window;
        startReturn(window, "Manitoba");
        trigger(window, "Add a Return for the Spouse");
        auto *people = window.findChild<QTabBar *>("people");
        people->setCurrentIndex(0);
        trigger(window, "T5 -");
        type(window, "box_9909", "1000");
        type(window, "box_percent", "70");
        const auto *leftOut = window.findChild<QTextBrowser *>("leftOut");
        QVERIFY(leftOut->toPlainText().contains("Not counted: 30% of a T5"));
        trigger(window, "Share with Spouse");
        QVERIFY(!leftOut->toPlainText().contains("Not counted"));

        openForm(window, "T1");
        QCOMPARE(shown(window, "fld_121"), "700.00");
        people->setCurrentIndex(1);
        QCOMPARE(shown(window, "fld_121"), "300.00");
        openForm(window, "T5");
        type(window, "box_percent", "40");
        people->setCurrentIndex(0);
        QCOMPARE(shown(window, "fld_121"), "600.00");

        // Who shares before a percentage is entered gets half, and is shown where to change it
        trigger(window, "T5 -");
        type(window, "box_9909", "200");
        trigger(window, "Share with Spouse");
        QCOMPARE(window.focusWidget()->objectName(), "box_percent");
        people->setCurrentIndex(1);
        QCOMPARE(shown(window, "fld_121"), "500.00");
    }

    void theTabKeyPassesDatesThatAreOnlyShown()
    {
        Window window;
        startReturn(window);
        openForm(window, "Medical expenses");
        type(window, "fld_medexp_me", "2400");
        QCOMPARE(window.focusWidget()->objectName(), "fld_medexp_spouse");
    }

    void aFarmLossBesideWagesIsAskedAboutAfterWhatHasToBeMended()
    {
        Window window;
        startReturn(window);
        enterT4(window);
        trigger(window, "T2042 -");
        window.findChild<QTabWidget *>("pages")->setCurrentIndex(1);
        type(window, "fld_9662", "9000");
        trigger(window, "Check the Return");
        auto *findings = window.findChild<QListWidget *>("findings");
        const auto find = [findings](const char *words) { return findings->findItems(words, Qt::MatchContains).value(0); };
        QVERIFY(find("chief source") && find("enter the farm name"));
        QVERIFY(findings->row(find("enter the farm name")) < findings->row(find("chief source")));
        emit findings->itemActivated(find("chief source"));
        QCOMPARE(window.focusWidget()->objectName(), "fld_ws141_farmincome_section31");
        QTest::keyClick(window.focusWidget(), Qt::Key_Space);
        QVERIFY(!find("chief source"));
    }

    void aMarriedTaxpayerIsLedToTheSpouse()
    {
        Window window;
        startReturn(window);
        auto *addSpouse = window.findChild<QAbstractButton *>("addSpouse");
        QVERIFY(!addSpouse->isVisible());
        type(window, "fld_LargerCity", "Guelph");
        window.findChild<QAbstractButton *>("fld_nMaritalStatus_0")->click();
        QVERIFY(addSpouse->isVisible());

        enterT4(window);
        auto *leftOut = window.findChild<QTextBrowser *>("leftOut");
        QVERIFY(leftOut->toPlainText().startsWith("Not claimed: the spouse amount"));
        emit leftOut->anchorClicked(QUrl("#0"));
        QCOMPARE(window.focusWidget()->objectName(), "fld_ws_303_apply");
        QTest::keyClick(window.focusWidget(), Qt::Key_Space);
        QVERIFY(!leftOut->toPlainText().contains("Not claimed"));

        addSpouse->click();
        QVERIFY(!addSpouse->isVisible());
        QCOMPARE(shown(window, "fld_LargerCity"), "Guelph");
    }

    void quebecTaxIsAskedForOnItsSlip()
    {
        Window window;
        startReturn(window);
        enterT4(window);
        enterT4(window);
        window.findChild<QComboBox *>("box_prov")->setCurrentIndex(PROVINCE_QC);
        openForm(window, "T1");
        auto *leftOut = window.findChild<QTextBrowser *>("leftOut");
        QVERIFY(leftOut->toPlainText().startsWith("Not claimed: Quebec income tax"));
        emit leftOut->anchorClicked(QUrl("#0"));
        QCOMPARE(window.focusWidget()->objectName(), "box_tax_quebec");
        type(window, "box_tax_quebec", "2300");
        QVERIFY(!leftOut->toPlainText().contains("Not claimed"));

        openForm(window, "T1");
        trigger(window, "Check");
        auto *findings = window.findChild<QListWidget *>("findings");
        findings->setCurrentItem(findings->findItems("box 55", Qt::MatchContains).value(0));
        QTest::keyClick(findings, Qt::Key_Return);
        QCOMPARE(window.focusWidget()->objectName(), "box_55");
        QCOMPARE(shown(window, "box_tax_quebec"), "2300.00");
    }

    void employmentExpensesLeadToTheirForms()
    {
        Window window;
        startReturn(window);
        for (const char *form : {"T777", "TL2", "TL2"}) {
            openForm(window, "T1");
            const Answers answers({[form](QWidget *dialog) { dialog->findChild<QAbstractButton *>(form)->click(); }});
            emit window.findChild<StringLineEdit *>("fld_229")->openRequested(22900);
            QTRY_VERIFY(window.findChild<QListWidget *>("forms")->currentItem()->text().startsWith(form));
        }
        QCOMPARE(listed(window).filter("TL2").size(), 1);
    }

    void pensionPlansLeadToTheirForms()
    {
        Window window;
        startReturn(window);
        const auto current = [&window] { return window.findChild<QListWidget *>("forms")->currentItem()->text(); };
        openForm(window, "T1");
        emit window.findChild<StringLineEdit *>("fld_308")->openRequested(30800);
        QTRY_VERIFY(current().startsWith("Schedule 8"));

        openForm(window, "T1");
        const Answers answers({[](QWidget *dialog) {
            dialog->findChild<QLineEdit *>("fld_ws_207_other")->setText("300");
            dialog->findChild<QAbstractButton *>("RC268")->click();
        }});
        emit window.findChild<StringLineEdit *>("fld_207")->openRequested(20700);
        QTRY_VERIFY(current().startsWith("RC268"));
        openForm(window, "T1");
        QCOMPARE(shown(window, "fld_207"), "300.00");
    }

    void childCareLeadsToTheChildrenAndTheSpouse()
    {
        Window window;
        startReturn(window);
        trigger(window, "Add a Return for the Spouse");
        auto *people = window.findChild<QTabBar *>("people");
        people->setCurrentIndex(0);
        openForm(window, "Dependants");
        window.findChild<QAbstractButton *>("btnCHILD_CARE")->click();
        QTRY_VERIFY(window.findChild<QListWidget *>("forms")->currentItem()->text().startsWith("T778"));
        type(window, "fld_kid_exp_1", "4000");
        window.findChild<QAbstractButton *>("btnSYNC_CCEXP_INFO")->click();
        QTRY_COMPARE(people->currentIndex(), 1);
        QCOMPARE(shown(window, "fld_67950"), "4000.00");
        window.findChild<QAbstractButton *>("btnEDIT_DEP_INFO")->click();
        QTRY_COMPARE(shown(window, "fld_firstname1"), "");
    }

    void provinces()
    {
        Window window;
        startReturn(window, "Yukon");
        QVERIFY(window.findChild<QWidget *>("TaxForm_T1New_YT_tab1"));
        const Answers answers({province("Ontario"), province("Outside Canada")});
        trigger(window, "Change Tax Province");
        QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
        QVERIFY(window.findChild<QWidget *>("TaxForm_T1New_BC_tab1"));
        QVERIFY(!window.findChild<QWidget *>("TaxForm_T1New_YT_tab1"));
        trigger(window, "Change Tax Province");
        QCOMPARE(window.findChild<QTabWidget *>("pages")->count(), 1);
    }

    void findingsOfARetiredCoupleLeadToTheirEntries()
    {
        Window window;
        startReturn(window, "British Columbia");
        type(window, "fld_DOB", "1953/04/12");
        window.findChild<QAbstractButton *>("fld_nMaritalStatus_0")->click();
        trigger(window, "Add a Return for the Spouse");
        auto *people = window.findChild<QTabBar *>("people");
        people->setCurrentIndex(0);
        trigger(window, "T4A -");
        type(window, "box_16", "48000");
        trigger(window, "T4A(P) -");
        type(window, "box_14", "13200");
        trigger(window, "T5 -");
        type(window, "box_percent", "70");
        type(window, "box_16", "40");
        const auto sellTheCottage = [&window] {
            trigger(window, "Schedule 3 -");
            window.findChild<QTabWidget *>("pages")->setCurrentIndex(2);
            type(window, "fld_138_disposition_1", "300000");
            type(window, "fld_138_percent", "50");
        };
        sellTheCottage();

        trigger(window, "Check the Return");
        auto *findings = window.findChild<QListWidget *>("findings");
        const auto follow = [&](const char *words) {
            const auto found = findings->findItems(words, Qt::MatchContains);
            if (found.isEmpty())
                return QString("not listed");
            people->setCurrentIndex(1);
            emit findings->itemActivated(findings->findItems(words, Qt::MatchContains).first());
            return window.focusWidget()->objectName();
        };
        QCOMPARE(follow("both the retirement benefit"), "box_23");
        QCOMPARE(follow("30% of a T5"), "box_percent");
        QCOMPARE(follow("50% of a sale"), "fld_138_percent");
        follow("foreign tax paid");
        QVERIFY(people->currentIndex() == 0 && listed(window).contains("T2209"));
        QCOMPARE(follow("not claim pension splitting"), "fld_IsPensioner_0");
        QTest::keyClick(window.focusWidget(), Qt::Key_Space);
        QCOMPARE(follow("not claim pension splitting"), "not listed");

        people->setCurrentIndex(1);
        sellTheCottage();
        QCOMPARE(follow("50% of a sale"), "not listed");
        QVERIFY(window.findChild<QLabel *>("ofBoth")->text().contains(QRegularExpression("Both together: .* owing")));
    }

    void checkingAndFiling()
    {
        Window window;
        startReturn(window);
        enterT4(window);
        auto *findings = window.findChild<QListWidget *>("findings");
        {
            const Answers answers({choose(QMessageBox::Ok)});
            trigger(window, "File the Return");
            QVERIFY(answers.allAsked());
        }
        const auto isListed = [findings](const char *sentence) {
            return !findings->findItems(sentence, Qt::MatchStartsWith).isEmpty();
        };
        QVERIFY(isListed("Please enter the firstname"));

        // What is missing leads to its form, and goes when it is mended
        QVERIFY(isListed("No provincial or territorial tax"));
        findings->setCurrentItem(findings->findItems("Select your language", Qt::MatchStartsWith).first());
        QTest::keyClick(findings, Qt::Key_Return);
        QCOMPARE(window.focusWidget()->objectName(), "fld_nLanguage_0");
        findings->setCurrentRow(1);
        QTest::keyClick(findings, Qt::Key_Return);
        QCOMPARE(window.focusWidget()->objectName(), "fld_FirstName");
        type(window, "fld_FirstName", "Zoe");
        type(window, "fld_LastName", "O'Brien");
        QVERIFY(!isListed("Please enter the firstname"));
        auto *pages = window.findChild<QTabWidget *>("pages");
        pages->setCurrentIndex(1);
        type(window, "fld_102", "70000");
        QVERIFY(isListed("Field 10120 cannot be greater"));
        pages->setCurrentIndex(0);
        findings->setCurrentItem(findings->findItems("Field 10120", Qt::MatchStartsWith).first());
        QTest::keyClick(findings, Qt::Key_Return);
        QCOMPARE(window.focusWidget()->objectName(), "fld_102");
        type(window, "fld_102", "0");
        pages->setCurrentIndex(0);
        type(window, "fld_Addr", "12 Main Street");
        type(window, "fld_LargerCity", "Ottawa");
        type(window, "fld_PostCode", "K1A 0B1");
        type(window, "fld_SinNum", "046454286");
        type(window, "fld_DOB", "1985/05/01");
        window.findChild<QComboBox *>("fld_iProvResidence")->setCurrentText("Ontario");
        for (const char *answer : {"fld_iFirstTimeFiler_1", "fld_nLanguage_0", "fld_nMaritalStatus_5", "fld_nForeignProperty_1",
                                   "fld_m_iSameNameAddrAsLastYear_0", "fld_nOrganDonor_1", "fld_nCitizen_1"}) {
            auto *button = window.findChild<QAbstractButton *>(answer);
            QVERIFY2(button, answer);
            button->click();
        }

        // Who does not confirm is shown the way to the entry
        findings->parentWidget()->close();
        {
            const Answers answers({choose(QMessageBox::No)});
            trigger(window, "File the Return");
            QVERIFY(findings->isVisible() && findings->currentItem()->text().startsWith("No provincial"));
        }

        const QString path = folder.filePath("zoe.xml");
        const Answers answers({choose(QMessageBox::Yes), file(path), choose(QMessageBox::Ok)});       // no provincial tax
        trigger(window, "File the Return");
        QVERIFY(answers.allAsked());

        QFile filed(path);
        QVERIFY(filed.open(QIODevice::ReadOnly));
        QXmlStreamReader reader(&filed);
        QVERIFY(reader.readNextStartElement());
        QCOMPARE(reader.attributes().value("taxYear").toString(), QString::number(taxYear));
        std::map<QString, QString> lines;
        while (reader.readNextStartElement()) {
            const QString code = reader.attributes().value("code").toString();
            lines[code] = reader.readElementText();
        }
        QVERIFY2(!reader.hasError(), qPrintable(reader.errorString()));
        QCOMPARE(lines["10100"], "60000");
        QCOMPARE(lines["31200"], "984.00");
        QCOMPARE(lines["48400"], "3358.53");
        QCOMPARE(lines["50339"], "60000");
    }
};

QTEST_MAIN(WindowTest)
#include "window_test.moc"
