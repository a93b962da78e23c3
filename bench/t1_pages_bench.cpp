// The pages of the return. All are made when the user goes to it; the federal tax page is the largest.
#include "bench.h"

#include "forms/t1/t1.h"
#include "forms/t1/t1_pages.h"
#include "ostrel/pages/page_style.h"

#include <QApplication>
#include <QPixmap>

namespace {

TaxData_T1New &t1()
{
    static auto *t1 = [] {
        QApplication::setStyle(new PageStyle);
        return new TaxData_T1New;                 // stays until the program ends, which is after the application's end
    }();
    return *t1;
}

void open(BaseTaxPage &page)
{
    page.AssociateFormData();
    page.GetDataFromDoc();
}

void draw(BaseTaxPage &page)
{
    page.resize(page.sizeHint());
    page.grab();
}

const Benchmark openingPage("open the federal tax page, and close it", [] {
    TaxForm_T1New_Sch1_FedTax page("Federal Tax", &t1(), nullptr);
    open(page);
    draw(page);
});

const Benchmark openingReturn("open the return with the federal tax page in front, and close it", [] {
    QWidget window;
    std::list<BaseTaxPage *> pages;
    t1().getUIPages(pages, &window);
    for (BaseTaxPage *page : pages)
        open(*page);
    draw(*window.findChild<TaxForm_T1New_Sch1_FedTax *>());
});

const Benchmark refreshing("refresh the federal tax page after an edit", [] {
    static auto *page = [] {
        auto *page = new TaxForm_T1New_Sch1_FedTax("Federal Tax", &t1(), nullptr);
        open(*page);
        return page;
    }();
    t1().fld_308 += 1;
    page->GetDataFromDoc();
});

} // namespace
