#pragma once

#include "ostrel/enums.h"

/// The number by which a line links to an interview record. The records' own numbers are also those of forms.
constexpr int linkTo(ENUMTYPE_TAXWIZARD record) { return 1000 + record; }
