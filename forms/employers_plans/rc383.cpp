#include "rc383.h"

#include "forms/year.h"
#include "ostrel/checks.h"
#include "ostrel/netfile.h"
#include "ostrel/pages/page.h"
#include "ostrel/util.h"

void TaxData_RC383::Calculate01()
{
    fld_total = fld_5875 + fld_5881;
    fld_5882 = fld_Line4 + fld_Line5;
    fld_TotalRepayment = fld_5883 + fld_5897;
}

long TaxData_RC383::Validate(unsigned char, Messages &messages)
{
    return require(messages, !exceeds(fld_TotalRepayment, fld_5882),
                   "The sum of field 58830 and field 58970 cannot be greater than field 58820.",
                   isZero(fld_5883) ? &fld_5897 : &fld_5883);
}

void TaxData_RC383::WriteNetfile(unsigned char, NetfileGenObjParamStru &out) { writeLines(fields(), out); }

using namespace pages;

class TaxForm_RC383_tab1 : public BaseTaxPage
{
    Q_OBJECT
public:
    TaxForm_RC383_tab1(const PageTitle &title, CTaxData_Form *form, QWidget *parent);
};

TaxForm_RC383_tab1::TaxForm_RC383_tab1(const PageTitle &title, CTaxData_Form *form, QWidget *parent)
    : BaseTaxPage(title, form, parent)
{
    Page page(this, worksheetGrid);
    page.across(caption("Tax-Exempt Earned Income and Contributions for a Pooled Registered Pension Plan").bold(12));
    page.gap();
    page.heading("Tax-exempt earned income");
    page.line("Enter your total amount of tax-exempt employment earnings.", outer("58750", amount("fld_5875"), "1"));
    page.line(caption("Enter your total amount of tax-exempt self-employment earnings and other tax-exempt earned income"),
              outer("58810+", amount("fld_5881"), "2"));
    page.line("Add lines 1 and 2.", at(6, 13, total("Total tax-exempt earned income")), outer("=", shown("fld_total"), "3"));
    page.gap();

    page.heading("Eligible PRPP contributions from tax-exempt income");
    page.across(caption("Eligible PRPP contributions include contributions made by an employee and a self-employed individual."));
    page.line(sentence("Enter the contributions made from %1, to December 31, {0}", year::firstSavingsDay),
              outer(amount("fld_Line4"), "4"));
    page.line(sentence("Enter the contributions made from January 1, {1}, to %1", year::lastSavingsDay),
              outer("+", amount("fld_Line5"), "5"));
    page.line("Add lines 4 and 5.",
              at(6, 13, total("Total eligible PRPP contributions from tax-exempt income")),
              outer("58820=", shown("fld_5882"), "6"));
    page.gap();

    page.heading("Repayment under the HBP and LLP made from PRPP contributions from tax-exempt income");
    page.across(caption("Specify the contributions from line 6 that you are designating as your repayments under the HBP and the "
                        "LLP in tax year."));
    page.line(Label("Repayment under the HBP").bold(), outer("58830", amount("fld_5883"), "7"));
    page.line(Label("Repayment under the LLP").bold(), outer("58970+", amount("fld_5897"), "8"));
    page.line("Add lines 7 and 8.",
              at(6, 13, total("Total repayment under the HBP and LLP from PRPP contributions from tax-exempt income").wraps()),
              outer("=", shown("fld_TotalRepayment"), "9"));
}

bool TaxData_RC383::getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent)
{
    return addPages<TaxForm_RC383_tab1>(pages, this, parent);
}

#include "rc383.moc"
