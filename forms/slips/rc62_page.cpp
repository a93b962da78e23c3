#include "rc62.h"
#include "slip_pages.h"

using namespace pages;

class TaxForm_Slip_RC62_tab1 : public BaseTaxPage
{
    Q_OBJECT
public:
    TaxForm_Slip_RC62_tab1(const PageTitle &title, CTaxData_Form *form, QWidget *parent);
};

TaxForm_Slip_RC62_tab1::TaxForm_Slip_RC62_tab1(const PageTitle &title, CTaxData_Form *form, QWidget *parent)
    : BaseTaxPage(title, form, parent)
{
    Page page(this, slipGrid);
    slipHead(page, "pushButton", "Statement of Universal Child Care Benefit (UCCB)");
    boxes(page, {{"[10]", "Total Benefit paid"}, {"[12]", "Total Benefit repayment"}});
}

bool TaxData_Slip_RC62::getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent)
{
    return addPages<TaxForm_Slip_RC62_tab1>(pages, this, parent);
}

#include "rc62_page.moc"
