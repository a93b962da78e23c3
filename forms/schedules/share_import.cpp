#include "share_import.h"

#include "ostrel/typed.h"
#include "ostrel/util.h"
#include "schedule_3.h"

#include <QCoreApplication>
#include <QFileInfo>
#include <QRegularExpression>
#include <QStringDecoder>

#include <optional>

namespace {

constexpr int mostSales = 1000;                   // of one import
constexpr qint64 largestFile = 10 << 20;
constexpr int mostRowsNamed = 40;

using Cells = std::vector<std::string>;

QString tr(const char *text) { return QCoreApplication::translate("TaxForm_Sch3_Page2", text); }

/// The text of a file, in whatever way a spreadsheet has written it, with one kind of line end.
QString decoded(const QByteArray &bytes)
{
    QStringDecoder decoder(QStringConverter::encodingForData(bytes).value_or(QStringConverter::Utf8));
    QString text = decoder(bytes);
    if (decoder.hasError())
        text = QString::fromLatin1(bytes);
    text.replace("\r\n", "\n").replace('\r', '\n');
    return text.isEmpty() || text.endsWith('\n') ? text : text + '\n';
}

/// None of a file that is no text, or whose last quotation mark is never closed: it would swallow all sales after it.
std::optional<std::vector<Cells>> readTable(const QFileInfo &file)
{
    std::string bytes;
    if (!file.isFile() || file.size() > largestFile || loadFileToString(file.filePath(), bytes, 64, 64) != 0)
        return {};
    const QString text = decoded(QByteArray::fromStdString(bytes));
    if (std::any_of(text.begin(), text.end(), [](QChar c) { return c < ' ' && !c.isSpace(); }))
        return {};
    std::vector<Cells> rows;
    ParseCSV(text.toStdString(), rows);
    if (!rows.empty() && rows.back().back().ends_with('\n'))
        return {};
    return rows;
}

/// As French spreadsheets write it: most commas there are those of amounts. In a name, a blank and a letter follow a semicolon.
bool hasSemicolons(const std::vector<Cells> &rows)
{
    static const QRegularExpression semicolon(";(?! \\pL)");
    qsizetype semicolons = 0, commas = 0;
    for (const Cells &row : rows) {
        commas += std::ssize(row) - 1;
        for (const std::string &cell : row)
            semicolons += QString::fromStdString(cell).count(semicolon);
    }
    return 2 * semicolons > commas;
}

bool hasText(const Cells &row)
{
    return std::ranges::any_of(row, [](const std::string &cell) { return cell.find_first_not_of(" \t") != cell.npos; });
}

bool isCalledTotal(const std::string &cell)
{
    static const QRegularExpression total("^\\W*((grand|sub|sous)\\W?)?tota(ls?|ux)\\b",
                                          QRegularExpression::CaseInsensitiveOption);
    return QString::fromStdString(cell).contains(total);
}

/// A row of the file, and how well it could be read.
struct ImportedSale
{
    ImportedSale(const Cells &cells, const ShareImport &choice)
    {
        const auto cell = [&cells](int column) {
            return column >= 1 && size_t(column) <= cells.size() ? QString::fromStdString(cells[size_t(column - 1)]) : QString();
        };
        name = cell(choice.name);
        number = read(cell(choice.number));
        proceeds = read(cell(choice.proceeds));
        costBase = read(cell(choice.costBase));
        expenses = read(cell(choice.expenses));
        hasSeveralLines = std::ranges::any_of(cells, [](const std::string &text) { return text.find('\n') != text.npos; });
        looksLikeTotal = hasAmount && std::ranges::any_of(cells, isCalledTotal);
    }

    QString name;
    double number = 0, proceeds = 0, costBase = 0, expenses = 0;
    bool hasDigits = false;                       // titles have none
    bool hasAmount = false, hasUnreadable = false, isNegative = false, hasSeveralLines = false;
    bool looksLikeTotal = false;                  // only the user can tell: there are companies of that name

private:
    double read(const QString &text)
    {
        static const QRegularExpression dash("^[\\s$–—-]*$");      // as spreadsheets write a nought
        hasDigits |= std::any_of(text.begin(), text.end(), [](QChar c) { return c.isDigit(); });
        const std::optional<double> amount = readAmount(text);
        hasUnreadable |= !amount && !text.contains(dash);
        if (!amount || *amount == 0)
            return 0;
        hasAmount = true;
        isNegative |= *amount < 0;
        return *amount;
    }
};

/// Not every total is called one. Below it there may be small print, and each row above it may be rounded.
void findClosingTotal(std::vector<ImportedSale> &sales)
{
    const auto last = std::ranges::find_if(sales.rbegin(), sales.rend(), &ImportedSale::hasAmount);
    if (last == sales.rend() || (isZero(last->proceeds) && isZero(last->costBase)))
        return;
    const auto isSumOrEmpty = [&](double ImportedSale::*column) {
        double sum = 0;
        for (auto above = last + 1; above != sales.rend(); ++above)
            sum += *above.*column;
        return isZero(*last.*column) || std::abs(*last.*column - sum) <= 0.005 * double(sales.size());
    };
    last->looksLikeTotal |= isSumOrEmpty(&ImportedSale::proceeds) && isSumOrEmpty(&ImportedSale::costBase);
}

/// Names the rows to which a remark applies, by the numbers that they have among the extra rows. Neighbours are a range.
void addRemark(QStringList &remarks, const char *remark, const std::vector<ImportedSale> &sales, int firstNumber,
               bool (*applies)(const ImportedSale &))
{
    QStringList ranges;
    int count = 0;
    for (auto from = std::ranges::find_if(sales, applies); from != sales.end();) {
        const auto end = std::find_if_not(from, sales.end(), applies);
        const int first = firstNumber + int(from - sales.begin()), last = first + int(end - from) - 1;
        ranges << (first == last ? QString::number(first) : tr("%1 to %2").arg(first).arg(last));
        count += last - first + 1;
        from = std::find_if(end, sales.end(), applies);
    }
    if (ranges.size() > mostRowsNamed)
        ranges = ranges.first(mostRowsNamed) << tr("... (%1 in all)").arg(count);
    if (count)
        remarks << tr(remark) + ' ' + tr("Please check these extra entries: %1.").arg(ranges.join(", "));
}

} // namespace

ShareImportResult importShares(TaxData_Sch3 &schedule, const ShareImport &choice)
{
    const QFileInfo file(choice.path);
    if (!file.exists())
        return {tr("Selected import file doesn't exist!"), {}};
    const QString unreadable = tr("Selected import file CANNOT be read!");
    const auto rows = readTable(file);
    if (!rows)
        return {unreadable, {}};

    // All is read before anything changes. The line of titles is no sale.
    const int kept = choice.appends ? schedule.m_moreEquityEntries.count() : 0;
    const bool wantsAmounts = std::max({choice.number, choice.proceeds, choice.costBase, choice.expenses}) > 0;
    const bool hasTitles = wantsAmounts && !rows->empty() && !ImportedSale(rows->front(), choice).hasDigits;
    const int room = std::clamp(TaxData_Sch3::mostExtraShares - kept, 0, mostSales + hasTitles);
    const auto end = rows->begin() + std::min<std::ptrdiff_t>(std::ssize(*rows), room);
    std::vector<ImportedSale> sales;
    for (auto row = rows->begin(); row != end; ++row)
        sales.emplace_back(*row, choice);
    if (wantsAmounts && !sales.empty() && (hasSemicolons(*rows) || std::ranges::none_of(sales, &ImportedSale::hasAmount)))
        return {unreadable + "\n\n" + tr("No row has an amount in the chosen columns. Commas have to separate them."), {}};
    findClosingTotal(sales);

    schedule.AllocateMoreEquityEntries(kept);     // rows that are replaced must not leave their years behind
    schedule.AllocateMoreEquityEntries(kept + int(sales.size()));
    schedule.fld_ws_moreentry_num = schedule.m_moreEquityEntries.count();
    int number = kept;
    for (const ImportedSale &sale : sales) {
        Type_MoreEquityEntryStruct &row = schedule.m_moreEquityEntries[++number];
        row.fld_num = sale.number;
        row.fld_name = sale.name;
        row.fld_disposition = sale.proceeds;
        row.fld_costbase = sale.costBase;
        row.fld_expenses = sale.expenses;
    }

    QStringList remarks;
    if (const auto leftOut = std::count_if(end, rows->end(), hasText)) {
        remarks << tr("Rows of the file that were NOT imported: %1, from row %2 on. One import takes at most %3 sales, and the "
                      "schedule holds at most %4 extra entries.")
                       .arg(leftOut).arg(room + 1).arg(mostSales).arg(TaxData_Sch3::mostExtraShares);
    }
    addRemark(remarks, "Some rows look like totals of other rows. A total makes its sales count twice: set its amounts to 0.",
              sales, kept + 1, [](const ImportedSale &sale) { return sale.looksLikeTotal; });
    addRemark(remarks, "Some amounts could not be read and count as 0.", sales, kept + 1,
              [](const ImportedSale &sale) { return sale.hasDigits && sale.hasUnreadable; });
    addRemark(remarks, "Amounts with a minus sign or in brackets were taken as negative.", sales, kept + 1,
              [](const ImportedSale &sale) { return sale.isNegative; });
    addRemark(remarks, "Several lines of the file stand between quotation marks and became one entry.", sales, kept + 1,
              [](const ImportedSale &sale) { return sale.hasSeveralLines; });
    return {{}, remarks};
}
