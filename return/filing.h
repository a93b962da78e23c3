// Checking a return, and writing it for electronic filing.
#pragma once

#include "return.h"

/// Of the forms that are in every return, some don't concern everybody. They are neither listed, nor checked, nor filed.
bool counts(const Taxpayer &taxpayer, CTaxData_Form &form);

/// Whether the user finds a form in the list before having opened it: it was added, or it files more than noughts. The
/// return, its summary and the interview records are always there.
bool isListed(const Taxpayer &taxpayer, CTaxData_Form &form);

/// What a form has to say before the return is filed.
struct Finding
{
    CTaxData_Form *form;
    QString text;
    bool hasToBeMended;                           // or else only confirmed
    QByteArray field = {};                        // the name of the entry that it is about, if there is one
    const char *missingForm = nullptr;            // the kind of form that would mend it
};

std::vector<Finding> check(Taxpayer &taxpayer);

/// Writes the records of all forms into one XML file. Returns why it could not; nothing when all is well.
QString fileReturn(Taxpayer &taxpayer, const QString &path);
