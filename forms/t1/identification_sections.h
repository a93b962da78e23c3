// The sections of the Identification page that all provinces have, from top to bottom.
#pragma once

#include "ostrel/pages/page.h"

// Down to the spouse: two halves side by side, in columns 1 to 4 and 6 to 8
inline const pages::Columns halves{pages::grow(50), pages::grow(50), pages::grow(50), pages::grow(50), 20,
                                   pages::grow(67), pages::grow(67), pages::grow(67)};
void mailingAddress(pages::Page &page);
void identificationAndStatus(pages::Page &page);
void accessCode(pages::Page &page);
void residenceAndDeath(pages::Page &page);
void spouseAndBankruptcy(pages::Page &page);

// Then questions, with their answers on the right
inline const pages::Columns questions{pages::grow(300), 67};
void electionsCanada(pages::Page &page);
void indianAct(pages::Page &page);
void foreignProperty(pages::Page &page);
void organDonor(pages::Page &page, const char *consent);          // some provinces only
void closingQuestions(pages::Page &page);
