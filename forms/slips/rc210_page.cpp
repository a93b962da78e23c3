#include "rc210.h"
#include "slip_pages.h"

using namespace pages;

class TaxForm_Slip_RC210_tab1 : public BaseTaxPage
{
    Q_OBJECT
public:
    TaxForm_Slip_RC210_tab1(const PageTitle &title, CTaxData_Form *form, QWidget *parent);
};

TaxForm_Slip_RC210_tab1::TaxForm_Slip_RC210_tab1(const PageTitle &title, CTaxData_Form *form, QWidget *parent)
    : BaseTaxPage(title, form, parent)
{
    Page page(this, slipGrid);
    page.heading("CWB Advance Payment Statement");
    boxes(page, {{"10", "Basic ACWB benefit paid"}, {"11", "ACWB disability benefit paid"}});
}

bool TaxData_Slip_RC210::getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent)
{
    return addPages<TaxForm_Slip_RC210_tab1>(pages, this, parent);
}

#include "rc210_page.moc"
