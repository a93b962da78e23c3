#include "items.h"

#include "../typed.h"
#include "../util.h"
#include "widgets.h"

#include <QRegularExpression>

#include <string>
#include <string_view>
#include <unordered_set>

namespace pages {

static const char *kept(const std::string &text)
{
    static std::unordered_set<std::string> texts;
    return texts.insert(text).first->c_str();
}

Str::Str(const char *text, int number, const char *ending) : m_text(kept(text + std::to_string(number) + ending)) {}
Str::Str(const char *text, const char *ending) : m_text(kept(std::string(text) + ending)) {}

static Item with(Item item, bool Item::*property)
{
    item.*property = true;
    return item;
}

Item plain(Str text) { return with(text, &Item::isPlain); }
Item right(Str text) { return with(text, &Item::isOnRight); }
Item total(Str text) { return right(text).bold(); }
Item caption(Str text) { return with(text, &Item::isWrapped); }

Item wrapped(Str text, int width, int height)
{
    Item item = with(text, &Item::isWrapped);
    item.width = width;
    item.height = height;
    return item;
}

Item code(Str text) { return {Item::Code, nullptr, text}; }
Item tag(Str text) { return {Item::Tag, nullptr, text}; }

Item sentence(QString text)
{
    static const QRegularExpression year("\\{(-?[0-9]+)\\}");
    for (QRegularExpressionMatch found; text.contains(year, &found);)
        text.replace(found.captured(), QString::number(taxYear + found.captured(1).toInt()));
    return caption(kept(text.toStdString()));
}

Item amount(Str field) { return {Item::Amount, field}; }
Item result(Str field) { return amount(field).readOnly(); }
Item shown(Str field) { return amount(field).disabled(); }
Item copy(Str field) { return shown({field, "_1"}).of(field); }
Item text(Str field) { return {Item::TextLine, field}; }
Item shownText(Str field) { return text(field).disabled(); }
Item textBlock(Str field) { return {Item::TextBlock, field}; }
Item password(Str field) { return {Item::Password, field}; }
Item date(Str field) { return {Item::Date, field}; }
Item check(Str field, const char *caption) { return {Item::Check, field, caption}; }

static Item tidied(Item item, QString (*tidy)(const QString &))
{
    item.tidy = tidy;
    return item;
}

Item number(Str field) { return tidied(text(field), tidyNumber); }
Item businessNumber(Str field) { return tidied(text(field), tidyBusinessNumber); }
Item phone(Str field) { return tidied({Item::TextLine, field, "(   )-"}, tidyPhone); }
Item postalCode(Str field) { return tidied(text(field), tidyPostalCode); }
Item calendarYear(Str field) { return tidied(text(field), tidyYear); }
Item countryCode(Str field) { return tidied(text(field), tidyCountry); }
Item currency(Str field) { return tidied(text(field), tidyCurrency); }

Item choice(Str field, std::initializer_list<const char *> answers)
{
    Item item(Item::Choice, field);
    item.answers = answers;
    return item;
}

Item list(Str field, ListLoader loader)
{
    Item item(Item::List, field);
    item.loader = std::move(loader);
    return item;
}

Item provinces(Str field) { return list(field, &CT1ComboBox::LoadProvs); }
Item provincesPlus1(Str field) { return list(field, &CT1ComboBox::LoadProvsPlus1); }
Item countries(Str field) { return list(field, &CT1ComboBox::LoadCountries); }
Item relationships(Str field) { return list(field, &CT1ComboBox::LoadRelationships); }
Item infirmities(Str field) { return list(field, &CT1ComboBox::LoadInfirmTypes); }
Item dependants(Str field) { return list(field, nullptr); }

Item button(const char *name, const char *caption) { return {Item::Button, name, caption}; }
Item deleteSlip(const char *name) { return {Item::DeleteSlip, name, "Delete this slip"}; }

Item at(int column, Item item) { return at(column, column, std::move(item)); }

Item at(int column, int last, Item item)
{
    item.column = column;
    item.last = last;
    return item;
}

Item AmountColumn::operator()(const char *sign, Item amount, const char *number) const
{
    amount.column = column;
    amount.last = column + 2;
    amount.sign = sign;
    amount.number = number;
    return amount;
}

Item AmountColumn::operator()(Item amount, const char *number) const { return (*this)("", std::move(amount), number); }

} // namespace pages
