#pragma once

#include "ostrel/form.h"

/// A schedule that a return has without anybody asking for it. Until it is used, it is neither listed, checked nor filed.
class OptionalSchedule : public CTaxData_Form
{
public:
    virtual bool isUsed() const = 0;

protected:
    using CTaxData_Form::CTaxData_Form;
};
