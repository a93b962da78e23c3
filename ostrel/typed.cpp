#include "typed.h"

#include "tables.h"

#include <QLocale>
#include <QRegularExpression>

#include <algorithm>

static QRegularExpression whole(const QString &pattern)
{
    return QRegularExpression(QRegularExpression::anchoredPattern(pattern));
}

std::optional<double> readAmount(QString text, bool isRate)
{
    // Dollars, in threes or not, and cents: 1,234.56 or 1 234,56, or 1,234 56 as slips print them.
    static const QString dollars("([+-]? ?(?:[0-9]*|[1-9][0-9]{0,2}(?:(?:%1[0-9]{3})+|(?: [0-9]{3})+)))");
    static const QRegularExpression english = whole(dollars.arg(",") + "(?:[.]([0-9]*))?"),
                                    french = whole(dollars.arg("[.]") + ",([0-9]+)"),
                                    printed = whole(dollars.arg(",") + " ([0-9]{2})"), separators("[ ,.]"),
                                    twoCells("[0-9][^0-9]*[\\t\\r\\n][^0-9]*[0-9]"),
                                    before("(?i)^([(+-]?) ?(?:(?:CAD|CA?\\$|\\$) ?)+"), after("(?i) ?(?:CAD|\\$|km)(\\)?)$");
    if (text.contains(twoCells))
        return {};
    text = text.trimmed().replace(u'−', u'-').replace(u'–', u'-');
    if (text.isEmpty())
        return 0;
    std::ranges::replace_if(text, [](QChar c) { return c.isSpace(); }, u' ');
    text.replace(before, "\\1").replace(after, "\\1");
    if (text.startsWith(u'(') && text.endsWith(u')'))
        text = u'-' + text.sliced(1, text.size() - 2).trimmed();
    for (const QRegularExpression *form : {isRate ? &french : &english, isRate ? &english : &french, &printed}) {
        const QRegularExpressionMatch parts = form->match(text);
        if (!parts.hasMatch())
            continue;
        bool isRead = false;
        const double amount = (parts.captured(1).remove(separators) + u'.' + parts.captured(2)).toDouble(&isRead);
        return isRead && std::abs(amount) < mostMoney ? std::optional(amount) : std::nullopt;
    }
    return {};
}

std::optional<QDate> readDate(const QString &text)
{
    static const QRegularExpression separators("[\\s/.,-]+"), ordinal("(?<=[0-9])(st|nd|rd|th|er)\\b");
    const QString parts = QString(text).remove(ordinal).replace(separators, " ").trimmed();
    if (text.trimmed().isEmpty())
        return QDate();
    const auto month = [](const QString &word) {                  // by its number, or by three letters and more of its name
        for (int month = 1; month <= 12 && word.size() >= 3; ++month) {
            for (const QLocale::Language language : {QLocale::English, QLocale::French}) {
                if (QLocale(language).monthName(month).startsWith(word, Qt::CaseInsensitive) && word.toLower() != "jui")
                    return month;
            }
        }
        return word.toInt();
    };
    const QStringList words = parts.size() == 8 && !parts.contains(u' ')
                                  ? QStringList{parts.left(4), parts.mid(4, 2), parts.mid(6)}
                                  : parts.split(u' ');
    if (words.size() != 3)
        return {};
    QDate date;
    if (words[0].size() == 4 && words[0].toInt()) {
        date = QDate(words[0].toInt(), month(words[1]), words[2].toInt());
    } else if (words[2].size() == 4) {
        const QDate dayFirst(words[2].toInt(), month(words[1]), words[0].toInt());
        const QDate monthFirst(words[2].toInt(), month(words[0]), words[1].toInt());
        if (!dayFirst.isValid() || !monthFirst.isValid() || dayFirst == monthFirst)
            date = dayFirst.isValid() ? dayFirst : monthFirst;
    }
    return date > QDate(1800, 1, 1) ? std::optional(date) : std::nullopt;
}

QString plainLetters(const QString &text)
{
    return text.normalized(QString::NormalizationForm_D).removeIf([](QChar c) { return c.isMark(); }).toCaseFolded();
}

QString tidyText(const QString &text) { return text.simplified().replace(u'’', u'\''); }

static QString withoutSeparators(QString text) { return text.removeIf([](QChar c) { return c.isSpace() || c == u'-'; }); }

QString tidyNumber(const QString &text)
{
    static const QRegularExpression number = whole("[0-9]+");
    const QString digits = withoutSeparators(text);
    return number.match(digits).hasMatch() ? digits : text;
}

QString tidyPhone(const QString &text)
{
    static const QRegularExpression number = whole("(\\+?1)?([0-9]{3})([0-9]{7})"), separators("[\\s().-]");
    const QRegularExpressionMatch parts = number.match(QString(text).remove(separators));
    return parts.hasMatch() ? QString("(%1)-%2").arg(parts.captured(2), parts.captured(3)) : text;
}

QString tidyBusinessNumber(const QString &text)
{
    static const QRegularExpression number = whole("[0-9]{9}RT[0-9]{4}");
    const QString code = withoutSeparators(text).toUpper();
    return number.match(code).hasMatch() ? code : text;
}

QString tidyPostalCode(const QString &text)
{
    static const QRegularExpression postalCode = whole("([A-Z][0-9]){3}");
    QString code = withoutSeparators(text).toUpper().replace(u'O', u'0');         // a letter that no postal code has
    return postalCode.match(code).hasMatch() ? code.insert(3, u' ') : text;
}

QString tidyYear(const QString &text)
{
    const QDate date = readDate(text).value_or(QDate());
    return date.isValid() ? QString::number(date.year()) : text;
}

QString tidyCountry(const QString &text)
{
    constexpr int letters = 3;
    const auto isIt = [name = plainLetters(text)](const CountryInfo &country) { return plainLetters(country.name) == name; };
    const auto country = std::ranges::find_if(_Global_Countries_Info, isIt);
    return country != _Global_Countries_Info.end() ? country->code : text.size() > letters ? QString() : text;
}

QString tidyCurrency(const QString &text)
{
    return std::ranges::any_of(text, [](QChar c) { return c.isDigit(); }) ? QString() : text;
}
