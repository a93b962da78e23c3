// What a user of the program waits for.
#include "app/window.h"
#include "bench.h"

#include "forms/slips/t4.h"

#include <QApplication>
#include <QTemporaryDir>
#include <QListWidget>

static const Benchmark starting("start the program: its window with a new return", [] {
    Window window;
    window.show();
    QCoreApplication::processEvents();
});

/// A window that shows the last of 1,000 T4 slips.
static Window &windowWithSlips()
{
    static Window &window = *new Window;          // it must not outlive the application
    static bool ready = false;
    if (!std::exchange(ready, true)) {
        Return theReturn(PROVINCE_ON);
        for (int i = 0; i < 1000; ++i) {
            auto &slip = dynamic_cast<TaxData_Slip_T4 &>(theReturn.taxpayer().add(*findFormKind("T4")));
            slip.box_name = QString("Employer %1").arg(i % 900);
            slip.box_14 = 1000;
        }
        const QTemporaryDir folder;
        theReturn.save(folder.filePath("slips.tax"));
        window.open(folder.filePath("slips.tax"));
        window.show();
        auto *list = window.findChild<QListWidget *>("forms");
        list->setCurrentItem(list->findItems("T4 -", Qt::MatchStartsWith).last());
    }
    return window;
}

static const Benchmark editing("from the key that ends an edit to the refreshed page, with 1,000 named slips", [] {
    static auto *entry = windowWithSlips().findChild<QLineEdit *>("box_14");
    static int amount = 1000;
    entry->setText(QString::number(++amount));
    emit entry->editingFinished();
    QCoreApplication::processEvents();
});
