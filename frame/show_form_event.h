#pragma once

#include "ostrel/pages/base_page.h"

/// Asks the program to go to a form or a record of the return. One's own form is added if need be.
struct ShowFormEvent : MyEvent
{
    enum Whose { Own, Spouses };

    ShowFormEvent(Whose whose, const QByteArray &kind) : MyEvent(5002, 0), whose(whose), kind(kind) {}

    const Whose whose;
    const QByteArray kind;                        // as the catalogue names it
};
