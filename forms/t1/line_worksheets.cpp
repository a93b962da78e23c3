// The worksheets behind the lines of the return.
#include "forms/worksheets/credit_worksheet_pages.h"
#include "forms/worksheets/deduction_worksheet_pages.h"
#include "forms/worksheets/income_worksheet_pages.h"
#include "ostrel/pages/host_worksheet_pages.h"
#include "t1.h"
#include "t1_pages.h"

#include <QCoreApplication>

namespace {

using T1 = TaxData_T1New;

template <class Page, auto worksheet> PpgWizardPage *page(T1 &t1, BaseTaxPage *parent)
{
    return new Page(&(t1.*worksheet), &t1, parent);
}

/// A worksheet by the id of its line, with the size that it needs beyond that of the others.
struct LineWorksheet
{
    int id;
    const char *title;                            // null for the title that all have
    PpgWizardPage *(*create)(T1 &t1, BaseTaxPage *parent);
    QSize more = {0, 0};
};

const LineWorksheet worksheets[] = {
    // Total income
    {10400, "Field 10400 - Other Employment Income Worksheet",
     page<WST1F10400_tab1, &T1::fld_ws_10400>},
    {11500, "Field 11500 - Other Pension Income Worksheet",
     page<WST1F11500_tab1, &T1::fld_ws_11500>, {50, 100}},
    {11700, "Field 11700 - UCCB Worksheet",
     page<WST1F11700_tab1, &T1::fld_ws_11700>},
    {12200, "Field 12200 - Partnership Income Worksheet",
     page<WST1F12200_tab1, &T1::fld_ws_12200>, {100, 100}},
    {12900, "Field 12900 - RRSP Income Worksheet",
     page<WST1F12900_tab1, &T1::fld_ws_129>},
    {13000, "Field 13000 - Other Income Worksheet",
     page<WST1F13000_tab1, &T1::fld_ws_13000>},
    {14400, "Field 14400 - Workers' Compensation Worksheet",
     page<WST1F14400_tab1, &T1::fld_ws_14400>},
    {14500, "Field 14500 - Social Assistance Worksheet",
     page<WST1F14500_tab1, &T1::fld_ws_14500>},
    {15000, "Field 15000 - Foreign Income Details Worksheet",
     page<WST1F15000_tab1, &T1::fld_ws_15000>},

    // Net income
    {20700, "Field 20700 - Registered Pension Deduction Worksheet",
     page<WST1F20700_tab1, &T1::fld_ws_207>},
    {21200, "Field 21200 - Union Dues Worksheet",
     page<WST1F21200_tab1, &T1::fld_ws_212>},
    {21300, "Field 21300 - UCCB Repayment Amount Worksheet",
     page<WST1F21300_tab1, &T1::fld_ws_213>},
    {21700, "Field 21700 - Allowable Business Investment Loss Worksheet",
     page<WST1F21700_tab1, &T1::fld_ws_217>},
    {22900, "Field 22900 - Other Employment Expenses",
     [](T1 &, BaseTaxPage *parent) -> PpgWizardPage * { return new WST1F22900_tab1(parent); }},
    {23200, "Field 23200 - Other Deduction Worksheet",
     page<WST1F23200_tab1, &T1::fld_ws_23200>, {200, 200}},

    // Taxable income
    {24900, "Field 24900 - Security Options Deduction Worksheet",
     page<WST1F24900_tab1, &T1::fld_ws_24900>},
    {25100, "Field 25100 - Limited Partnership Loss Worksheet",
     page<WST1F25100_tab1, &T1::fld_ws_25100>},
    {25200, "Field 25200 - Non-capital Loss Worksheet",
     page<WST1F25200_tab1, &T1::fld_ws_25200>},
    {25600, "Field 25600 - Additional Deduction Worksheet",
     page<WST1F25600_tab1, &T1::fld_ws_25600>},

    // Federal tax
    {30100, nullptr,
     page<WSAgeAmount_tab1, &T1::fld_ws30100>},
    {31300, nullptr,
     page<WSAdoptionExpense_tab1, &T1::fld_ws58330>},
    {31400, nullptr,
     page<WST1F31400_tab1, &T1::fld_ws_31400>, {100, 100}},
    {31600, nullptr,
     page<WST1F31600_tab1, &T1::fld_ws_31600>},
    {32400, nullptr,
     page<WST1F32400_tab1, &T1::fld_ws_32400>},
    {1000, "Logging Tax Credit Worksheet",
     page<WST1Logging_tab1, &T1::fld_ws_logging>},
    {41300, nullptr,
     page<WST1F41300_tab1, &T1::fld_ws_41300>},

    // Refund or balance owing
    {43700, "Field 43700 - Income Tax Deducted Worksheet",
     page<WST1F43700_tab1, &T1::fld_ws_43700>},
    {45200, "Field 45200 - Refundable Medical Expense Supplement",
     page<WST1F45200_tab1, &T1::fld_ws45200>, {100, 100}},
};

} // namespace

bool ReturnLinesPage::hasLine(int id) const
{
    return std::ranges::any_of(content.entries(), [id](const PageEntry &entry) { return entry.lineId == id; });
}

PpgWizardPage *ReturnLinesPage::getWorksheetEditDlg(int id, long, QString &title)
{
    const auto line = std::ranges::find(worksheets, id, &LineWorksheet::id);
    if (line == std::end(worksheets) || !hasLine(id))
        return nullptr;
    if (line->title)
        title = QCoreApplication::translate(metaObject()->className(), line->title);
    PpgWizardPage *page = line->create(form<T1>(), this);
    page->m_dlgAdjust += line->more;
    return page;
}

/// Line 31800 has a worksheet for each dependant.
int ReturnLinesPage::getWorksheetEditDlg(int id, long, QString &, std::list<PpgWizardPage *> &pages)
{
    auto &t1 = form<T1>();
    if (id == 31800 && hasLine(id)) {
        for (CWSDisabilityTransferAmtData &dependant : t1.fld_318_dep)
            pages.push_back(new WS58480_DisabilityDepTransfer_tab1(&dependant, &t1, this));
    }
    return int(pages.size());
}
