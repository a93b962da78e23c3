// What the checks of a form tell the user.
#pragma once

#include "fields.h"

#include <list>

/// A sentence, and the entry that it is about: the program leads the user there.
struct Message : CString
{
    Message(const CString &text, const CField *about = nullptr) : CString(text), field(about) {}
    Message(const char *text, const CField *about = nullptr) : CString(text), field(about) {}

    const CField *field;
};

using Messages = std::list<Message>;
