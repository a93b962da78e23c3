#pragma once

#include "ostrel/form.h"

/// The climate action incentive. It is no longer paid: the record has no page, and no return holds it.
class TaxData_Benefit_CAI : public CTaxData_Form
{
public:
    TaxData_Benefit_CAI() : CTaxData_Form(FORM_BENEFIT_CAI, "Climate Action Incentive") {}

    void Calculate01();
    bool isClaimed() const { return true; }

    long Validate(unsigned char mode, Messages &messages) override;

    CIntField   FIELD(fld_bClaim, unanswered);                    // 0 yes, 1 no, as in all questions
    CIntField   FIELD(fld_ws_bPrison, unanswered);                // confined for more than 90 days
    CFloatField FIELD(fld_6010, 60100);                           // base amount
    CBoolField  FIELD(fld_b6011);
    CFloatField FIELD(fld_6011, 60101);                           // for the spouse
    CBoolField  FIELD(fld_b6012);
    CFloatField FIELD(fld_6012, 60102);                           // for an eligible dependant
    CFloatField FIELD(fld_6013, 60103);                           // number of other dependants
    CFloatField FIELD(fld_line4);                                 // for them
    CFloatField FIELD(fld_line5);
    CIntField   FIELD(fld_b6014, unanswered, line(60104));        // lives outside a census metropolitan area
    CFloatField FIELD(fld_line6);                                 // rural supplement
    CFloatField FIELD(fld_cai);

    // What the return tells the record
    bool m_hasSpouse = false;
    bool m_hasEligibleDependant = false;
    int m_age = 0;
    int m_province = PROVINCE_NONE;

private:
    int otherDependants() const;
};
