// Checking a return, and writing it for electronic filing.
#pragma once

#include "return.h"

/// What a form has to say before the return is filed.
struct Finding
{
    CTaxData_Form *form;
    QString text;
    bool hasToBeMended;                           // or else only confirmed
};

std::vector<Finding> check(Taxpayer &taxpayer);

/// Writes the records of all forms into one XML file. Returns why it could not; nothing when all is well.
QString fileReturn(Taxpayer &taxpayer, const QString &path);
