// Federal tax on taxable income, and the federal non-refundable tax credits up to line 30500.
#include "forms/year.h"
#include "ostrel/number_texts.h"
#include "t1.h"
#include "t1_pages.h"

using namespace pages;

namespace {

using year::brackets, year::Bracket;

/// The incomes that belong into a column of the chart.
Str incomes(int n)
{
    const bool isLast = n == std::ssize(brackets);
    return sentence(isLast ? "> %1" : "<= %1", wholeDollars(brackets[isLast ? n - 1 : n].threshold)).words;
}

/// A line of the chart: its sign and its cell in the column of each bracket.
template <class Cell> void chartLine(Page &page, const char *caption, const char *sign, Cell cell, const char *number)
{
    std::vector<Item> items{wrapped(caption, 160, 0)};
    for (int n = 1; n <= 5; ++n) {
        items.push_back(right(sign));
        items.push_back(cell(n));
    }
    items.push_back(number);
    page.row(items);
}

} // namespace

TaxForm_T1New_Sch1_NonRefCredit::TaxForm_T1New_Sch1_NonRefCredit(const PageTitle &title, CTaxData_Form *form, QWidget *parent)
    : ReturnLinesPage(title, form, parent)
{
    const auto amounts = [](const char *field) { return [field](int n) { return result({field, n}); }; };
    const auto texts = [](QString (*text)(const Bracket &)) {
        return [text](int n) {
            Item item = right(sentence("%1", text(brackets[n - 1])).words);
            item.rightMargin = 7;                 // ends where the amounts do
            return item;
        };
    };

    Page page(this, {grow(), 16, 116, 16, 116, 16, 116, 16, 116, 16, 116, 22});
    page.heading("Step 5 - Federal tax (formerly Schedule 1)");
    page.gap();
    page.heading("Part A - Federal tax on taxable income");
    page.across("Amount from line 26000.");
    page.across("Complete the appropriate column depending on the amount on line 26000");
    page.row({at(2, 3, tag(incomes(1)).centred()), at(4, 5, tag(incomes(2)).centred()), at(6, 7, tag(incomes(3)).centred()),
              at(8, 9, tag(incomes(4)).centred()), at(10, 11, tag(incomes(5)).centred())});
    chartLine(page, "Amount on line 26000.", "", amounts("fld_33_"), "70");
    chartLine(page, "", "-", texts([](const Bracket &bracket) { return grouped(bracket.threshold, 2); }), "71");
    chartLine(page, "Line 70 minus line 71 (cannot be negative)", "=", amounts("fld_35_"), "72");
    chartLine(page, "", "X", texts([](const Bracket &bracket) { return percent(bracket.rate); }), "73");
    chartLine(page, "Multiply line 72 by line 73.", "=", amounts("fld_37_"), "74");
    chartLine(page, "", "+", texts([](const Bracket &bracket) { return grouped(bracket.taxOnThreshold, 2); }), "75");
    chartLine(page, "Add lines 74 and 75.", "=", amounts("fld_39_"), "76");

    page.grid(worksheetGrid);
    page.gap();
    page.heading("Part B - Federal non-refundable tax credits");
    page.across("Basic personal amount:");
    page.across("If the amount on line 23600 is $177,882 or less, enter $16,129.");
    page.across("If the amount on line 23600 is $253,414 or more, enter $14,538.");
    page.line("Otherwise, use the Federal Worksheet to calculate the amount to enter. (max. $16,129)",
              outer("30000", amount("fld_300"), "77"));
    page.line("Age amount (if you were 65 or older in tax year) (max. $9,028)",
              outer("30100+", amount("fld_301").worksheet(30100), "78"));
    page.line("Spouse or common-law partner amount (attach Schedule 5)",
              outer("30300+", amount("fld_303").link(30300, FORM_SCH5), "79"));
    page.line("Amount for an eligible dependant (attach Schedule 5)",
              outer("30400+", amount("fld_30400").link(30400, FORM_SCH5), "80"));
    page.across("Canada caregiver amount for spouse or common-law partner, or eligible dependant age 18 or older");
    page.line("(attach Schedule 5)", outer("30425+", amount("fld_30425").link(30425, FORM_SCH5), "81"));
    page.line("Canada caregiver amount for other infirm dependants age 18 or older (attach Schedule 5)",
              outer("30450+", amount("fld_30450").link(30450, FORM_SCH5), "82"));
    page.across("Canada caregiver amount for infirm children under 18 years of age");
    page.across("Number of children for whom you are claiming");
    page.line("this amount", at(7, check("fld_ws_30499_overwrite", "overwrite")),
              leftmost("30499", amount("fld_30499").places(0)),
              at(10, 13, " X $2,687 ="), outer("30500+", result("fld_30500"), "83"));
    page.heading("Subtotal", 8);
    page.line("Add lines 77 to 83", outer("=", result("fld_After_F30500"), "84"));
}
