#include "ostrel/pages/page.h"
#include "t90.h"

using namespace pages;

class TaxForm_T90_tab1 : public BaseTaxPage
{
    Q_OBJECT
public:
    TaxForm_T90_tab1(const PageTitle &title, CTaxData_Form *form, QWidget *parent);
};

bool TaxData_T90::getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent)
{
    return addPages<TaxForm_T90_tab1>(pages, this, parent);
}

TaxForm_T90_tab1::TaxForm_T90_tab1(const PageTitle &title, CTaxData_Form *form, QWidget *parent)
    : BaseTaxPage(title, form, parent)
{
    const auto named = [](const char *name) { return at(inner.column - 2, inner.column + 2, total(name)); };

    Item overwrite = check("fld_7_overwrite", "overwrite");
    overwrite.isOnRight = true;                   // beside its amount, and not over that of line 10019

    Page page(this, worksheetGrid);
    page.heading("Exempt working income");
    page.line("Employment income from box 71 of your T4 slip(s)", outer(amount("fld_Box71T4"), "1"));
    page.line(caption("Other employment income such as tips, net research grants, and income maintenance insurance plans"),
              outer("+", amount("fld_OtherEmpInc"), "2"));
    page.line("Net self-employment income (excluding losses)", outer("+", amount("fld_NetSelfInc"), "3"));
    page.line("Add lines 1 to 3.", named("Total exempt working income"), outer("10000=", result("fld_10000"), "4"));
    page.gap();
    page.heading("Other exempt income");
    page.line("Canada pension plan (CPP) or Quebec pension plan (QPP) benefits", outer("+", amount("fld_PensionBenefits"), "5"));
    page.line(caption("Registered retirement savings plan (RRSP) or Registered retirement income fund (RRIF) income relating to "
                      "exempt pension transfers from a registered pension plan"),
              outer("+", amount("fld_RRSP_RRIF"), "6"));
    page.line(caption("Federal, provincial, or territorial government COVID-19 payments received in the year (from your T4A or "
                      "T4E slip)"),
              outer("+", amount("fld_CVD19"), "7"));
    page.line("Other pensions and superannuation", outer("+", amount("fld_OtherPension"), "8"));
    page.line(caption("Employment Insurance (EI), Provincial parental insurance plan (PPIP), and other benefits (box 18 of your "
                      "T4E slip)"),
              at(inner.column + 1, inner.column + 2, overwrite), outer("+", amount("fld_EIBenefit"), "9"));
    page.line(caption("EI maternity and parental benefits and PPIP benefits included on line 9"),
              inner("10019", amount("fld_10019")));
    page.line("Interest, dividends and other investment income", outer("+", amount("fld_Interest"), "10"));
    page.line("Net rental income (excluding losses)", outer("+", amount("fld_Rental"), "11"));
    page.line("Social assistance payments received from a First Nation/band council",
              outer("+", amount("fld_SocialAssist"), "12"));
    page.line("Other sources of exempt income", outer("+", amount("fld_OtherExemptInc"), "13"));
    page.line("Add lines 4 to 13", outer("=", result("fld_SubTotal"), "14"));
    page.line("Net rental losses", outer("-", amount("fld_Rental_losses"), "15"));
    page.line("Line 14 minus line 15", outer("=", result("fld_line15"), "16"));
    page.line("Net self-employment losses", outer("-", amount("fld_NetSelfLoss"), "17"));
    page.line("Line 16 minus line 17", named("Total Exempt Income"), outer("=", result("fld_TotalExemptIncome"), "18"));
    page.line("Deductions relating to exempt earnings above", outer("-", amount("fld_Deduction"), "19"));
    page.line("Line 18 minus line 19 (if negative, enter '0')",
              named("Net exempt income"), outer("10026=", result("fld_10026"), "20"));
}

#include "t90_page.moc"
