// The pages of the return: all are made when the user goes to it, and the largest is the federal tax page.
#include "bench.h"

#include "forms/t1/t1.h"
#include "forms/t1/t1_pages.h"
#include "ostrel/pages/page_style.h"

#include <QApplication>
#include <QPixmap>

namespace {

struct OpenReturn
{
    explicit OpenReturn(TaxData_T1New &t1)
    {
        std::list<BaseTaxPage *> pages;
        t1.getUIPages(pages, &window);
        for (BaseTaxPage *page : pages) {
            page->AssociateFormData();
            page->GetDataFromDoc();
        }
        federalTax = window.findChild<TaxForm_T1New_Sch1_FedTax *>();
        federalTax->resize(federalTax->sizeHint());
        federalTax->grab();
    }

    QWidget window;
    TaxForm_T1New_Sch1_FedTax *federalTax;
};

TaxData_T1New &t1()
{
    static auto *t1 = [] {
        QApplication::setStyle(new PageStyle);
        return new TaxData_T1New;                 // stays until the program ends, which is after the application's end
    }();
    return *t1;
}

const Benchmark opening("open the return at its federal tax page, and close it", [] { OpenReturn open(t1()); });

const Benchmark refreshing("refresh the federal tax page after an edit", [] {
    static auto *open = new OpenReturn(t1());
    t1().fld_308 += 1;
    open->federalTax->GetDataFromDoc();
});

} // namespace
