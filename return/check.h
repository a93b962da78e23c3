// What a return still needs before it is filed.
#pragma once

#include "return.h"

/// Of the forms that are in every return, some don't concern everybody. They are neither listed, nor checked, nor filed.
bool counts(const Taxpayer &taxpayer, CTaxData_Form &form);

/// What a form has to say before the return is filed.
struct Finding
{
    CTaxData_Form *form;
    QString text;
    bool hasToBeMended;                           // or else only confirmed
    QByteArray field = {};                        // the name of the entry that it is about, if there is one
    const char *missingForm = nullptr;            // the kind of form that would mend it
    int line = 0;                                 // or the line to enter it on
};

std::vector<Finding> check(Taxpayer &taxpayer);
