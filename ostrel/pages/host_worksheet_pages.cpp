#include "host_worksheet_pages.h"

using namespace pages;

WSAgeAmount_tab1::WSAgeAmount_tab1(CWSAgeAmtData *data, CTaxData_Form *form, QWidget *parent) : PpgWizardPage(data, form, parent)
{
    Page page(this, worksheetGrid);
    page.heading("Field 30100 - Age Amount Worksheet");
    page.gap();
    page.line("Maximum amount (0 if you were under 65 years of age)", outer(result("fld_max")));
    page.line("Net income (line 23600 of your return)", inner(result("fld_netincome")));
    page.line("Income threshold", inner("-", result("fld_threshold")));
    page.line("Reduction for the income above the threshold", outer("-", result("fld_reduction")));
    page.line("Age amount", outer("=", result("fld_amount")));
}

WS58480_DisabilityDepTransfer_tab1::WS58480_DisabilityDepTransfer_tab1(CWSDisabilityTransferAmtData *data, CTaxData_Form *form,
                                                                       QWidget *parent)
    : PpgWizardPage(data, form, parent)
{
    Page page(this, worksheetGrid);
    page.heading("Field 31800 - Disability Amount Transferred from a Dependant");
    page.gap();
    page.line("Dependant", at(12, 15, dependants("fld_idxDep")));
    page.across(check("fld_bUnder18", "The dependant was under 18 years of age at the end of the year"));
    page.line("Child care and attendant care expenses claimed for the dependant", outer(amount("fld_careexp")));
    page.line("Total of the amounts that the dependant can claim on lines 30000 to 31500", outer(amount("fld_otheramounts")));
    page.line("Taxable income of the dependant (line 26000 of his or her return)", outer(amount("fld_taxableinc")));
    page.line("Amount that can be transferred", outer("=", result("fld_amount")));
}

WSAdoptionExpense_tab1::WSAdoptionExpense_tab1(DataWSAdoptionExpense *data, CTaxData_Form *form, BaseTaxPage *parent)
    : BaseWorksheetPage(data, form, parent)
{
    Page page(this, worksheetGrid);
    page.heading("Field 31300 - Adoption Expenses Worksheet");
    page.gap();
    page.line("Eligible expenses for the first child", outer(amount("fld_expense_1")));
    page.line("Eligible expenses for the second child", outer("+", amount("fld_expense_2")));
    page.line("Eligible expenses for the third child", outer("+", amount("fld_expense_3")));
    page.line("Total, each up to the maximum for one child", outer("=", result("fld_total")));
}
