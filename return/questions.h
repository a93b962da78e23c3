// What the check asks where one form alone can't know: about several forms, or both returns of a couple.
#pragma once

#include "check.h"

/// Questions change no amount. They come only where an entry would otherwise give a wrong one, go when it is put right, and
/// lead to the entry.
void askAcrossForms(Taxpayer &taxpayer, std::vector<Finding> &findings);
