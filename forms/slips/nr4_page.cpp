#include "nr4.h"
#include "slip_pages.h"

using namespace pages;

class TaxForm_Slip_NR4_tab1 : public BaseTaxPage
{
    Q_OBJECT
public:
    TaxForm_Slip_NR4_tab1(const PageTitle &title, CTaxData_Form *form, QWidget *parent);
};

TaxForm_Slip_NR4_tab1::TaxForm_Slip_NR4_tab1(const PageTitle &title, CTaxData_Form *form, QWidget *parent)
    : BaseTaxPage(title, form, parent)
{
    Page page(this, slipGrid);
    slipHead(page, "pushButton", "Non-resident Tax slip");
    page.across("NR4 slip is usually for non-resident.");
    page.gap();
    page.row({at(1, 2, "Enter a nickname for this slip:"), at(3, 8, text("box_name"))});

    page.grid({grow(), 60, 20, 20, 116});
    page.line("If this slip is not claimed in Canadian currency, specify", at(2, currency("box_curcy_name").late()),
              at(4, "Exchange rate:"), at(5, amount("box_curcy_rate").places(4).late()));

    page.grid(slipGrid);
    boxes(page, {{"[14]", "Income code", number("box_14")}, {"[16]", "Gross income"}, {"[17]", "Tax withheld"}});
    boxes(page, {{"[18]", "Exemption code", text("box_18")}, {"[26]", "Gross income"}, {"[27]", "Tax withheld"}});
}

bool TaxData_Slip_NR4::getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent)
{
    return addPages<TaxForm_Slip_NR4_tab1>(pages, this, parent);
}

#include "nr4_page.moc"
