// The pages of the return, in their order. A return from outside Canada has none.
#include "identification_pages.h"
#include "t1_pages.h"

/// British Columbia's page tells what the taxpayer consents to in Alberta and Ontario too.
static BaseTaxPage *identificationPage(TaxData_T1New *t1, QWidget *parent)
{
    const char title[] = "Identification";
    switch (t1->fld_iTaxProv) {
    case PROVINCE_AB:
    case PROVINCE_BC:
    case PROVINCE_ON: return new TaxForm_T1New_BC_tab1(title, t1, parent);
    case PROVINCE_NL: return new TaxForm_T1New_NL_tab1(title, t1, parent);
    case PROVINCE_NT: return new TaxForm_T1New_NT_tab1(title, t1, parent);
    case PROVINCE_NU: return new TaxForm_T1New_NU_tab1(title, t1, parent);
    case PROVINCE_YT: return new TaxForm_T1New_YT_tab1(title, t1, parent);
    default: return new TaxForm_T1New_tab1(title, t1, parent);
    }
}

bool TaxData_T1New::getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent)
{
    if (fld_iTaxProv > PROVINCE_YT)
        return true;
    pages.push_back(identificationPage(this, parent));
    pages.push_back(new TaxForm_T1New_tab2("Total Income", this, parent));
    pages.push_back(new TaxForm_T1New_tab3("Net/Taxable Income", this, parent));
    pages.push_back(new TaxForm_T1New_Sch1_NonRefCredit("Federal Credit", this, parent));
    pages.push_back(new TaxForm_T1New_Sch1_FedTax("Federal Tax", this, parent));
    pages.push_back(new TaxForm_T1New_tab4("Refund/Due", this, parent));
    return true;
}
