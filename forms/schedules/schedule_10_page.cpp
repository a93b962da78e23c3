#include "schedule_10.h"

#include "ostrel/pages/page.h"

using namespace pages;

class TaxForm_Sch10_tab2 : public BaseTaxPage
{
    Q_OBJECT
public:
    TaxForm_Sch10_tab2(const PageTitle &title, CTaxData_Form *form, QWidget *parent) : BaseTaxPage(title, form, parent)
    {
        Page page(this, worksheetGrid);
        page.heading("EI and PPIP Premiums");
        page.heading("Part C - Employment insurance overpayment", 10);
        page.line("", outer(amount("fld_EIEarning"), "18"));
        page.line("", outer("X", right("1.32%"), "19"));
        page.line("", outer("=", result("fld_PartCLine20"), "20"));
        page.line("", outer(amount("fld_EIPremium"), "21"));
        page.line("", outer("-", result("fld_PartCLine22"), "22"));
        page.line("", outer("=", result("fld_F45000"), "23"));
        page.across("Enter it on line 45000 of return.");
        page.line("", outer(result("fld_F31200"), "24"));
        page.across("Enter it on line 31200 of return.");
    }
};

bool TaxData_Sch10::getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent)
{
    return addPages<TaxForm_Sch10_tab2>(pages, this, parent);
}

#include "schedule_10_page.moc"
