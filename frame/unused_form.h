#pragma once

#include "ostrel/form.h"

/// Fields that the return once had and that stored returns still hold.
class TaxData_UnusedForm : public CTaxData_Form
{
public:
    TaxData_UnusedForm() : CTaxData_Form(FORM_UNUSED, "Unused") {}

    int Calculate01() { return 0; }

    CIntField   FIELD(fld_separate90_notused, unanswered);
    CIntField   FIELD(fld_prison90, unanswered);
    CIntField   FIELD(fld_child18, unanswered);
    CFloatField FIELD(fld_Tax46);
    CFloatField FIELD(fld_Tax46_spouse);
    CFloatField FIELD(fld_NonRefCredit);
    CFloatField FIELD(fld_NonRefCredit_spouse, 496);
};
