// What the pages on contributions to pension plans have in common.
#pragma once

#include "ostrel/pages/page.h"

#include <array>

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

// What Schedule 8 and form RC381 say in the same words. Their other lines calculate alike too (pension_plan_lines.h), but
// each form has its own numbers and words for them, so these stand on its own pages, as on paper.
void beginWithElections(pages::Page &page);       // the question on form CPT30, and what Part 1 is about
void askForEarlierElection(pages::Page &page);    // the answers follow
void electionLine(pages::Page &page);             // box 50372
/// The four maxima of Part 2, with their letters and the ending of their fields' names.
void maximaLines(pages::Page &page, const std::array<const char *, 4> &letters, const char *ending = "");
