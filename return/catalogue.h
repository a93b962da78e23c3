// The kinds of forms and slips that a return can hold. A new form becomes part of the program, of the data file and of
// the tests by its line here.
#pragma once

#include "ostrel/form.h"

#include <memory>
#include <vector>

struct FormKind
{
    enum Number { AlwaysOne, One, Several };      // how many of them a return holds; One: at most

    const char *name;                             // as the form says it itself
    const char *title;                            // what it is, for the user who looks for it; null: only kept in the file
    const char *group;                            // where the user looks for it
    Number number;
    std::unique_ptr<CTaxData_Form> (*create)();
    bool ofBoth = false;                          // a couple has it on both returns: what is entered on one reaches the other

    bool isSlip() const;
};

/// In the order in which the user sees them and in which they are filed.
const std::vector<FormKind> &formKinds();
const FormKind *findFormKind(QByteArrayView name);
const FormKind *findFormKind(int formNumber);                     // by the number that lines link to
inline const FormKind &kindOf(const CTaxData_Form &form) { return *findFormKind(form.formName); }
