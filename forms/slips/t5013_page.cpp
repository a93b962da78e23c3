#include "frame/show_form_event.h"
#include "slip_pages.h"
#include "t5013.h"

#include <QPushButton>

using namespace pages;

class TaxForm_Slip_T5013_tab1 : public BaseTaxPage
{
    Q_OBJECT
public:
    TaxForm_Slip_T5013_tab1(const PageTitle &title, CTaxData_Form *form, QWidget *parent);
};

TaxForm_Slip_T5013_tab1::TaxForm_Slip_T5013_tab1(const PageTitle &title, CTaxData_Form *form, QWidget *parent)
    : BaseTaxPage(title, form, parent)
{
    Page page(this, {grow(100), grow(100), grow(100), grow(100)});
    page.row({at(4, deleteSlip("btnDELETE_THIS_SLIP"))});
    page.heading("Statement of Partnership Income");
    page.row({at(1, 3, caption("Business, professional, farming, fishing and rental income of an active partner (boxes 110 to "
                               "112 and 116 to 127) is not entered here, but on the form Partnerships.")),
              button("btnPartnerships", "Go to Partnerships")});
    page.across(check("box_m_isForeignSlip", "This tax slip is from foreign country."));
    page.gap();
    page.row({"Partnership ID", "Tax Shelter ID", "Partnership Name", "GST/HST Account (Optional)"});
    page.row({text("box_partnershipID"), text("box_taxshelterID"), text("box_name"), businessNumber("box_GSTNumber").late()});
    page.row({"Industry Code (Optional)", at(2, 3, "Address (Optional in most cases)"), "Claim (not ownership) (%)"});
    page.row({text("box_IndustryCode").late(), at(2, 3, text("box_Address").late()), amount("box_percent").places(4).late()});

    page.grid(slipGrid);
    boxes(page, {{"30", "Total Cap. gain (loss)"}});
    boxes(page, {{"101", "Limited partnership farming income (loss)"},
                 {"103", "Limited partnership fishing income (loss)"},
                 {"104", "Limited partnership business income (loss)"}});
    boxes(page, {{"107", "Limited partner's rental income (loss)"},
                 {"108", "Limited partner's loss available for carryforward"},
                 {"109", "Previous loss carryforward eligible in the current year"}});
    boxes(page, {{"113", "Return of Capital"}});
    boxes(page, {{"114", "Other income"},
                 {"116", "Business income (loss)", plain("(on the form Partnerships)")},
                 {"118", "Gross business income", plain("(on the form Partnerships)")}});
    boxes(page, {{"128", "Interest from\nCanadian sources"},
                 {"129", "Actual amount of\nnon-eligible dividends"},
                 {"130", "Taxable amount of\nnon-eligible dividends"}});
    boxes(page, {{"131", "Dividend tax credit for non-eligible dividends"},
                 {"132", "Actual amount of eligible dividends"},
                 {"133", "Taxable amount of eligible dividends"}});
    boxes(page, {{"134", "Dividend tax credit for eligible dividends"},
                 {"135", "Foreign dividend and interest income"},
                 {"137", "Business investment loss"}});
    boxes(page, {{"145", "Dividend rental arrangement\ncompensation payments"}, {"146", "Other investment\nincome"}});
    boxes(page, {{"151", "Capital gains\n(losses)"}, {"168", "Income tax\ndeducted"},
                 {"171", "Foreign tax paid on\nnon-business income"}});
    boxes(page, {{"172", "Foreign tax paid\non business income"}, {"210", "Carrying\ncharges"},
                 {"236", "Journalism labour\ntax credit"}});
    page.gap();
    page.across("Please add form Partnerships if you have an amount in boxes 110 to 112 or 116 to 127, by menu 'Forms | Add "
                "T5013'.");
    page.across("You may need to add form T1229 if you have an amount in boxes 190 to 200, by menu 'Forms | Add One Tax Form'.");

    connect(findChild<QPushButton *>("btnPartnerships"), &QPushButton::clicked, this, [this] {
        ShowFormEvent event(ShowFormEvent::Own, "Partnerships");
        ask(event);
    });
}

bool TaxData_Slip_T5013::getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent)
{
    return addPages<TaxForm_Slip_T5013_tab1>(pages, this, parent);
}

#include "t5013_page.moc"
