// A couple with a form of every kind.
#include "app/window.h"
#include "bench.h"
#include "forms/slips/t4.h"
#include "return/filing.h"

#include <QApplication>
#include <QTabWidget>
#include <QTemporaryDir>

static Return &everything()
{
    static Return theReturn = [] {
        Return made(PROVINCE_ON);
        made.taxpayer().t1.fld_nMaritalStatus = TaxData_T1New::MARRIED;
        made.addSpouse();
        for (Taxpayer *taxpayer : {&made.taxpayer(), made.spouse()}) {
            for (const FormKind &kind : formKinds())
                made.add(*taxpayer, kind);
            dynamic_cast<TaxData_Slip_T4 &>(*taxpayer->find("T4")).box_14 = 60000;
        }
        made.calculate();
        return made;
    }();
    return theReturn;
}

static QString saved(const char *name)
{
    static const QTemporaryDir folder;
    everything().save(folder.filePath(name));
    return folder.filePath(name);
}

static const Benchmark calculating("every form: the calculation after an edit", [] {
    auto &slip = dynamic_cast<TaxData_Slip_T4 &>(*everything().taxpayer().find("T4"));
    slip.box_14 += 1;
    everything().edited(slip);
});

static const Benchmark checking("every form: check", [] { check(everything().taxpayer()); });

static const Benchmark saving("every form: save", [] { saved("saved.tax"); });

static const Benchmark opening("every form: start the program and open the file", [] {
    static const QString path = saved("opened.tax");
    Window window;
    window.show();
    window.open(path);
    QCoreApplication::processEvents();
});

static const Benchmark editing("every form: from the key that ends an edit to the refreshed page of the return", [] {
    static auto *entry = [] {
        auto *window = new Window;                // it must not outlive the application
        window->show();
        window->open(saved("edited.tax"));
        window->findChild<QTabWidget *>("pages")->setCurrentIndex(1);
        return window->findChild<QLineEdit *>("fld_104");
    }();
    static int amount = 1000;
    entry->setText(QString::number(++amount));
    emit entry->editingFinished();
    QCoreApplication::processEvents();
});

static const Benchmark locking("every form: enter a password, save and open", [] {
    everything().password() = QString("sesame");
    Return().load(saved("locked.tax"), [] { return "sesame"; });
    everything().password() = QString();
});
