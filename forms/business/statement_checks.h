// The checks that several statements have word for word. Each gives a sentence for the list of a statement:
//
//     addSentences(messages, {businessNumberCheck(fld_GSTNumber), periodCheck(fld_begindate, fld_enddate, "T776")});
#pragma once

#include "ostrel/checks.h"
#include "statement.h"

// Numbers that may be left out
Sentence businessNumberCheck(const CStringField &number);
Sentence taxShelterCheck(const CStringField &number);
Sentence partnershipCheck(const CStringField &number);

Sentence postCodeCheck(const CStringField &code);
Sentence industryCheck(const CStringField &code);
Sentence periodCheck(const CDateField &begin, const CDateField &end, const char *form);

/// One sentence for several entries: it leads to the first that is at fault, and doesn't apply without one.
///
///     faultIn(firstBlank({&fld_addr, &fld_town}), "Please enter the address.")
inline Sentence faultIn(const CField *faulty, const char *text) { return {faulty != nullptr, text, faulty}; }

using TextFields = std::vector<const CStringField *>;
constexpr char invalidCharacters[] = "|@%^:;\"?~";

const CField *firstBlank(const TextFields &texts);
const CField *firstInvalid(const TextFields &texts, const char *characters = invalidCharacters);
const CField *invalidAddress(const CStringField &street, const CStringField &town);
TextFields namesOf(const OtherOwners &owners);
