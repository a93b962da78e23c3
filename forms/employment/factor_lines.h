// The grid of pages whose lines multiply: a caption, an entry, what it is multiplied by, and the amounts.
#pragma once

#include "ostrel/pages/page.h"

namespace pages::factor_lines {

constexpr int base = 2, factor = 3;
constexpr AmountColumn first{4}, second{7};

inline Columns columns(int amounts)
{
    Columns columns = lines(factor, amounts);
    columns[base - 1] = 116;
    columns[factor - 1] = 60;
    return columns;
}

} // namespace pages::factor_lines
