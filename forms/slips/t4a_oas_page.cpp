#include "slip_pages.h"
#include "t4a_oas.h"

using namespace pages;

class TaxForm_Slip_T4AOAS_tab1 : public BaseTaxPage
{
    Q_OBJECT
public:
    TaxForm_Slip_T4AOAS_tab1(const PageTitle &title, CTaxData_Form *form, QWidget *parent);
};

TaxForm_Slip_T4AOAS_tab1::TaxForm_Slip_T4AOAS_tab1(const PageTitle &title, CTaxData_Form *form, QWidget *parent)
    : BaseTaxPage(title, form, parent)
{
    Page page(this, slipGrid);
    slipHead(page, "pushButton", "Statement of Old Age Security", "Slip Title:", "box_title");

    page.grid(slipLines);
    page.gap();
    page.line("Box 18 - Taxable pension paid",       boxOnLine("18", amount("box_18")));
    page.line("Box 19 - Gross pension paid",         boxOnLine("19", amount("box_19")));
    page.line("Box 20 - Overpayment recovered",      boxOnLine("20", amount("box_20")));
    page.line("Box 21 - Net supplements paid",       boxOnLine("21", amount("box_21")));
    page.line("Box 22 - Income tax deducted",        boxOnLine("22", amount("box_22")));
    page.line("Box 23 - Quebec income tax deducted", boxOnLine("23", amount("box_23")));
}

bool CSlipData_T4AOAS::getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent)
{
    return addPages<TaxForm_Slip_T4AOAS_tab1>(pages, this, parent);
}

#include "t4a_oas_page.moc"
