#pragma once

#include "ostrel/form.h"

/// A form that a return has without anybody asking for it. Until it is used, it is neither listed, checked nor filed.
class OptionalForm : public CTaxData_Form
{
public:
    virtual bool isUsed() const = 0;

protected:
    using CTaxData_Form::CTaxData_Form;
};
