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
    boxLine(page, {"18", "Box 18 - Taxable pension paid"});
    boxLine(page, {"19", "Box 19 - Gross pension paid"});
    boxLine(page, {"20", "Box 20 - Overpayment recovered"});
    boxLine(page, {"21", "Box 21 - Net supplements paid"});
    boxLine(page, {"22", "Box 22 - Income tax deducted"});
    boxLine(page, {"23", "Box 23 - Quebec income tax deducted"});
}

bool CSlipData_T4AOAS::getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent)
{
    return addPages<TaxForm_Slip_T4AOAS_tab1>(pages, this, parent);
}

#include "t4a_oas_page.moc"
