#pragma once

#include "ostrel/enums.h"

/// The number by which a line links to an interview record or a slip. Their own numbers are also those of forms.
constexpr int linkTo(ENUMTYPE_TAXWIZARD record) { return 1000 + record; }
constexpr int linkTo(ENUMTYPE_SLIP slip) { return 2000 + slip; }
