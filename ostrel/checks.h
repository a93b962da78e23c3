// Checks of what a user enters. True is valid; the form adds its own sentence.
#pragma once

#include "message.h"

/// Adds the sentence unless the entry is good. Returns how many it added: count += require(...);
inline long require(Messages &messages, bool good, const char *sentence, const CField *about = nullptr)
{
    if (!good)
        messages.push_back({sentence, about});
    return good ? 0 : 1;
}

/// What a form tells the user, when, and about which entry.
struct Sentence { bool applies; CString text; const CField *about = nullptr; };

/// Adds the sentences that apply, in their order. Returns how many.
inline long addSentences(Messages &messages, std::initializer_list<Sentence> sentences)
{
    const size_t before = messages.size();
    for (const Sentence &sentence : sentences) {
        if (sentence.applies)
            messages.push_back({sentence.text, sentence.about});
    }
    return long(messages.size() - before);
}

/// The first of these lines that has an amount, or null.
const CFloatField *firstWithAmount(std::initializer_list<const CFloatField *> lines);
/// Of entries that limit one another, the first that is empty beside an amount in another, or null.
const CField *emptyBesideAmount(std::initializer_list<const CFloatField *> entries);

inline bool isBlank(const CString &text) { return text.trimmed().isEmpty(); }

bool CheckName(const CString &name);              // an empty one passes, as do empty addresses and cities
bool CheckSpouseName(const CString &name);        // an empty one fails
bool CheckSIN(const CString &number);
bool CheckCAPostCode(const CString &code);
bool CheckAddress(const CString &line);           // as it is filed:
CString filedAddress(const CString &line);        // without blanks around it, or the signs of "#5 Range Rd."
bool CheckAddrCO(const CString &line);
bool CheckCityName(const CString &name);
CString wrongInCity(const CString &name);         // the first sign that can't be filed
bool ChkPhoneStrHasSomething(const CString &phone);
bool CheckPhoneFlatEditNumber(const CString &phone, bool);
bool CheckPhoneNumber(const CString &phone);      // nothing entered passes
bool checkEmail(const CString &address);
bool isAlphabetic(QChar character);
bool isAlphabeticStr(const CString &text, int length);            // letters only, and so many of them
bool isNumericStr(const CString &text, bool);     // digits only; an empty text passes

bool CheckGSTAccountNumber(const CString &number);
bool CheckTaxShelterNumber(const CString &number);
bool CheckPartnershipNumber(const CString &number);
bool CheckPartnershipIDOrFileID(const CString &number);
bool CheckNISAPIN(const CString &number);

bool StringHasChars(const CString &text, const char *characters);
/// Despite its name: false when a value stands twice. Blank and exempt ones may.
bool CheckIfAllSomeStringsAreSame(const std::list<CString> &values, const std::list<CString> &exempt);
void validateAddr2(long &count, Messages &messages, const CStringField &line1, const CStringField &line2,
                   const CStringField &city, const CIntField &province, const CIntField &country, const CStringField &postCode,
                   const char *format, const char *label);
bool isCanProvince(int province);
