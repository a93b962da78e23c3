// The columns of the forms on contributions to pension plans.
#pragma once

#include "ostrel/pages/page.h"

/// From the left: captions, the amount that a line multiplies (column 7), and three columns of amounts. The last two
/// stand where the line worksheets have theirs.
inline const pages::Columns pensionPlanGrid = [] {
    pages::Columns columns = pages::lines(7, 3);
    columns[6] = 116;
    return columns;
}();
constexpr pages::AmountColumn leftmost{8};
