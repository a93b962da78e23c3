#include "statement_checks.h"

#include "frame/industry_codes.h"
#include "ostrel/checks.h"
#include "ostrel/util.h"

static Sentence optionalNumber(const CStringField &number, bool (*isGood)(const CString &), const char *text)
{
    const CString entered = number->trimmed();
    return {!entered.isEmpty() && !isGood(entered), text, &number};
}

Sentence businessNumberCheck(const CStringField &number)
{
    return optionalNumber(number, CheckGSTAccountNumber, "Business number has the format of 123456789RT0001.");
}

Sentence taxShelterCheck(const CStringField &number)
{
    return optionalNumber(number, CheckTaxShelterNumber, "Tax shelter number has the format of TS999999.");
}

Sentence partnershipCheck(const CStringField &number)
{
    return optionalNumber(number, CheckPartnershipNumber, "Partnership ID is a 9 digit number.");
}

Sentence postCodeCheck(const CStringField &code)
{
    return {!CheckCAPostCode(code), "Postal code should be in format of ANA NAN, leaving a space in the middle.", &code};
}

Sentence industryCheck(const CStringField &code)
{
    return {!CheckNAICS(code->toUtf8()), CString("The industry code %1 is empty or invalid.").arg(code.value), &code};
}

Sentence periodCheck(const CDateField &begin, const CDateField &end, const char *form)
{
    const bool beginsWell = begin->year() == taxYear - 1 || begin->year() == taxYear;
    const bool endsWell = end->year() == taxYear || end->year() == taxYear + 1;
    const bool isGood = beginsWell && endsWell && begin.value < end.value && GetMonthsBetween(begin, end) <= 12;
    return {!isGood, CString("Invalid business period dates were entered in form %1.").arg(form), endsWell ? &begin : &end};
}

template <class Test> static const CField *first(const TextFields &texts, Test isFaulty)
{
    const auto found = std::find_if(texts.begin(), texts.end(), [&](const CStringField *text) { return isFaulty(text->value); });
    return found == texts.end() ? nullptr : *found;
}

const CField *firstBlank(const TextFields &texts)
{
    return first(texts, isBlank);
}

const CField *firstInvalid(const TextFields &texts, const char *characters)
{
    return first(texts, [characters](const CString &text) { return StringHasChars(text, characters); });
}

const CField *invalidAddress(const CStringField &street, const CStringField &town)
{
    return !CheckAddress(street) ? &street : !CheckCityName(town) ? &town : nullptr;
}

TextFields namesOf(const OtherOwners &owners)
{
    TextFields names;
    for (const OtherOwner &owner : owners)
        names.insert(names.end(), {&owner.firstName, &owner.lastName});
    return names;
}
