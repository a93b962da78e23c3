#include "t1dd.h"

#include "ostrel/pages/page.h"

using namespace pages;

class TaxForm_T1DD_tab1 : public BaseTaxPage
{
    Q_OBJECT
public:
    TaxForm_T1DD_tab1(const PageTitle &title, CTaxData_Form *form, QWidget *parent);
};

TaxForm_T1DD_tab1::TaxForm_T1DD_tab1(const PageTitle &title, CTaxData_Form *form, QWidget *parent)
    : BaseTaxPage(title, form, parent)
{
    Page page(this, Columns(6, 120));
    page.across("Use the fields below to start direct deposit or to change information you have on file.");
    page.heading("This form should not be printed and mailed to the CRA", 8);
    page.gap();
    page.row({at(1, 2, "First name"), at(3, 4, "Last name"), at(5, 6, "Social Insurance Number")});
    page.row({at(1, 2, shownText("fld_firstname")), at(3, 4, shownText("fld_lastname")), at(5, 6, shownText("fld_SIN"))});
    page.row({at(1, 3, "Address"), "P.O. Box", at(5, 6, "City")});
    page.row({at(1, 3, shownText("fld_addr")), shownText("fld_pobox"), at(5, 6, shownText("fld_city"))});
    page.row({at(1, 2, "Province"), "Postal code"});
    page.row({at(1, 2, provinces("fld_prov").disabled()), shownText("fld_postcode")});

    page.grid({20, 130, 70, 130, 70, 200});
    page.gap();
    page.heading("Enter the bank account information for direct deposit purpose", 8);
    page.row({at(2, "Branch number"), at(4, "Institution number"), at(6, "Account number")});
    page.row({at(2, "(5-digit number)"), at(4, "(3-digit number)"), at(6, "(max 12-digit number)")});
    page.row({tag("46000"), text("fld_460"), tag("46100"), text("fld_461"), tag("46200"), text("fld_462")});
}

bool CTaxData_T1DD::getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent)
{
    return addPages<TaxForm_T1DD_tab1>(pages, this, parent);
}

#include "t1dd_page.moc"
