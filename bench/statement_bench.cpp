// The largest statement, form T2125 with its ten pages, in the window of a couple who share it.
#include "app/window.h"
#include "bench.h"

#include <QApplication>
#include <QListWidget>
#include <QTabWidget>
#include <QTemporaryDir>

constexpr int pageOfAreaA = 3;

static Window &window()
{
    static Window &window = []() -> Window & {
        Return theReturn(PROVINCE_ON);
        theReturn.addSpouse();
        theReturn.taxpayer().add(*findFormKind("T1204"));
        CTaxData_Form &statement = theReturn.taxpayer().add(*findFormKind("T2125"));
        *statement.share() = 50;
        theReturn.share(statement);
        const QTemporaryDir folder;
        theReturn.save(folder.filePath("business.tax"));

        Window &made = *new Window;               // it must not outlive the application
        made.open(folder.filePath("business.tax"));
        made.resize(1366, 768);
        made.show();
        return made;
    }();
    return window;
}

static void open(const char *form)
{
    auto *list = window().findChild<QListWidget *>("forms");
    list->setCurrentItem(list->findItems(form, Qt::MatchStartsWith).first());
    QCoreApplication::sendPostedEvents(nullptr, QEvent::DeferredDelete);
    QCoreApplication::processEvents();
}

/// Comes to the statement from a slip with two boxes; leaving the statement for that slip is part of the time.
static void openStatement(int page)
{
    open("T1204");
    open("T2125");
    window().findChild<QTabWidget *>()->setCurrentIndex(page);    // it opens there the next time
    QCoreApplication::processEvents();
}

static const Benchmark opening("open the largest statement, and leave it", [] { openStatement(0); });
static const Benchmark openingAreaA("open the largest statement at Area A, and leave it", [] { openStatement(pageOfAreaA); });

static const Benchmark editing("from the key that ends an edit to the refreshed Area A of a shared statement", [] {
    static auto *entry = (openStatement(pageOfAreaA), window().findChild<QLineEdit *>("fld_a_UCC1_1"));
    static int amount = 1000;
    entry->setText(QString::number(++amount));
    emit entry->editingFinished();
    QCoreApplication::processEvents();
});
