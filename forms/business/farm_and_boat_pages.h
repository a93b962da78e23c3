// What the pages of the statements of farming and fishing have alike.
#pragma once

#include "cca_pages.h"
#include "farm_and_boat.h"

void taxpayerAndPeriod(pages::Page &page, const char *lastYear);  // how the identification begins, in six columns

// Sections, each in a grid of its own
void supportingAmounts(pages::Page &page);
void properties1972(pages::Page &page, int rows, const Property1972::Names &names);
void farmQuota(pages::Page &page, const char *heading, const char *additions);

/// Areas B to E as forms T2042 and T2121 head them, which have four rows in each. The forms name the fields apart.
void equipmentAdditions(pages::Page &page, const char *names);
void otherAdditionsAndDispositions(pages::Page &page, const char *areaC, const char *areaD, const char *areaE);
