#include "slip_pages.h"
#include "t5006.h"

using namespace pages;

class TaxForm_Slip_T5006_tab1 : public BaseTaxPage
{
    Q_OBJECT
public:
    TaxForm_Slip_T5006_tab1(const PageTitle &title, CTaxData_Form *form, QWidget *parent);
};

TaxForm_Slip_T5006_tab1::TaxForm_Slip_T5006_tab1(const PageTitle &title, CTaxData_Form *form, QWidget *parent)
    : BaseTaxPage(title, form, parent)
{
    Page page(this, slipGrid);
    slipHead(page, "pushButton", "Statement of registered Labour-Sponsored Venture Capital Corporation Class A Shares",
             "Enter a nickname for this slip:", "box_name");
    boxes(page, {{"[2]", "Name of qualifying\ntrust's annuitant", text("box_2")},
                 {"[3]", "Federal registration\nnumber", text("box_3")},
                 {"[4]", "Account number", text("box_4")}});
    boxes(page, {{"[7]", "Number of\nshares"},
                 {"[8]", "Consideration paid"},
                 {"[8a]", "Assistance amount\nfor box 8", amount("box_8_assis")}});
    boxes(page, {{"[9]", "Number of\nshares"},
                 {"[10]", "Consideration paid"},
                 {"[10a]", "Assistance amount\nfor box 10", amount("box_10_assis")}});
    boxes(page, {{"[11]", "Special tax\n(15%)"}});
}

bool TaxData_Slip_T5006::getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent)
{
    return addPages<TaxForm_Slip_T5006_tab1>(pages, this, parent);
}

#include "t5006_page.moc"
