// What the pages on contributions to pension plans have in common.
#pragma once

#include "ostrel/pages/page.h"

/// From the left: captions, the amount that a line multiplies (column 7), and three columns of amounts. The last two
/// stand where the line worksheets have theirs.
inline const pages::Columns pensionPlanGrid = [] {
    pages::Columns columns = pages::threeAmounts;
    columns[6] = 116;
    return columns;
}();

/// The same for pages without the leftmost amounts: columns 8 to 10 are no wider than the rate that stands there.
inline const pages::Columns rateGrid = [] {
    pages::Columns columns = pensionPlanGrid;
    columns[7] = columns[8] = columns[9] = 25;
    return columns;
}();

/// How Schedule 8 and form RC381 begin: the question on form CPT30, and what Part 1 is about.
void beginWithElections(pages::Page &page);
