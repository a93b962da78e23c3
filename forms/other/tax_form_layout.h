// What the pages of the forms for special taxes and credits have in common.
#pragma once

#include "ostrel/pages/page.h"

namespace pages {

// The usual grid with a third column of amounts, on the left of the inner one
inline const Columns threeAmounts = lines(7, 3);
constexpr AmountColumn farLeft{8};

/// A text that takes as many lines as it needs.
inline Item caption(Str text) { return Label(text).wraps(); }

} // namespace pages
