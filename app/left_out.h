// What the return leaves out, since the forms for it are not part of the program yet. A new form takes its rows away.
#pragma once

#include "taxpayer.h"

/// An amount of a slip that has no form to go to yet.
struct NotCounted
{
    const char *what;
    double amount;
};
std::vector<NotCounted> notCounted(const Taxpayer &taxpayer);

/// Lines that the user fills in, since the form that works them out is not part of the program yet.
struct OwnEntry
{
    int line;
    const char *what;
};
extern const std::vector<OwnEntry> ownEntries;
