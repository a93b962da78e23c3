// Writing a return for electronic filing.
#pragma once

#include "check.h"

/// Whether the user finds a form in the list before having opened it: it was added, or it files more than noughts. The
/// return, its summary and the interview records are always there.
bool isListed(const Taxpayer &taxpayer, CTaxData_Form &form);

/// Writes the records of all forms into one XML file. Returns why it could not; nothing when all is well.
QString fileReturn(Taxpayer &taxpayer, const QString &path);
