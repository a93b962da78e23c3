// A page as large as the largest: 440 entries.
#include "bench.h"

#include "ostrel/pages/page.h"
#include "ostrel/pages/page_style.h"
#include "ostrel/rows.h"

#include <QApplication>
#include <QPixmap>

using namespace pages;

namespace {

struct Property : CFieldGroup
{
    CFloatField FIELD(fld_cost_);
    CFloatField FIELD(fld_proceeds_);
    CBoolField FIELD(fld_overwrite_);
    CFloatField FIELD(fld_claim_);
    CFloatField FIELD(fld_end_);
};

struct Form : CTaxData_Form
{
    Form() : CTaxData_Form(FORM_UNUSED, "Test") {}
    CRows<Property, 88> properties{*this};
};

struct FormPage : BaseTaxPage
{
    explicit FormPage(Form &form) : BaseTaxPage(1, &form, nullptr)
    {
        Page page(this, {20, grow(), 50, 20, 50, 50});
        page.table({.count = 88}, {{"Cost of the addition", amount("fld_cost_")},
                                   {"Proceeds of disposition", amount("fld_proceeds_")},
                                   {"Claim for the year", check("fld_overwrite_", "o"), amount("fld_claim_")},
                                   {"Balance at the end of the year", amount("fld_end_")}});
    }
};

struct OpenPage
{
    OpenPage()
    {
        QApplication::setStyle(new PageStyle);
        page.AssociateFormData();
        page.GetDataFromDoc();
        page.resize(page.sizeHint());
        page.grab();
    }

    Form form;
    FormPage page{form};
};

OpenPage &openPage()
{
    static auto *page = new OpenPage;             // stays until the program ends, which is after the application's end
    return *page;
}

const Benchmark building("build a page of 440 entries, and drop it", [] {
    openPage();
    static Form form;
    FormPage page(form);
});

const Benchmark binding("bind a page of 440 entries", [] {
    BaseTaxPage &page = openPage().page;
    PageContent content;
    for (const PageEntry &entry : page.content.entries())
        content.add({.field = entry.field, .widget = entry.widget});
    content.bind([&page](const char *name) { return page.fieldOf(name); }, nullptr);
});

const Benchmark refreshing("refresh a page of 440 entries after an edit", [] {
    OpenPage &open = openPage();
    open.form.properties[44].fld_claim_ += 1;
    open.page.GetDataFromDoc();
});

const Benchmark drawing("draw a page of 440 entries", [] {
    static QPixmap paper(openPage().page.size());
    openPage().page.render(&paper);
});

} // namespace
