// The pages of the return, in their order. A return from outside Canada has none.
#include "t1.h"
#include "t1_pages.h"

bool TaxData_T1New::getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent)
{
    if (fld_iTaxProv > PROVINCE_YT)
        return true;
    pages.push_back(new TaxForm_T1New_tab2("Total Income", this, parent));
    pages.push_back(new TaxForm_T1New_tab3("Net/Taxable Income", this, parent));
    pages.push_back(new TaxForm_T1New_Sch1_NonRefCredit("Federal Credit", this, parent));
    pages.push_back(new TaxForm_T1New_Sch1_FedTax("Federal Tax", this, parent));
    pages.push_back(new TaxForm_T1New_tab4("Refund/Due", this, parent));
    return true;
}
