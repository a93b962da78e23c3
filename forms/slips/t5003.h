#pragma once

#include "slip.h"

/// A T5003 slip, statement of tax shelter information. It is kept with the return and has no page.
class CSlipData_T5003 : public CTaxData_Form
{
public:
    CSlipData_T5003() : CTaxData_Form(SLIP_T5003, "T5003") {}

    void GetDisplayName(CString &name) override { name = listedAs(box_title, formName); }

    CStringField FIELD(box_title, 80, since(65700));              // nickname
    CFloatField  FIELD(box_3, 3, since(65832));
    CFloatField  FIELD(box_4, 4, since(65832));
    CFloatField  FIELD(box_5, 5, since(65832));
    CFloatField  FIELD(box_6, 6, since(65832));
    CFloatField  FIELD(box_7, 7, since(65832));
    CFloatField  FIELD(box_8, 8, since(65832));
    CFloatField  FIELD(box_9, 9, since(65832));
    CFloatField  FIELD(box_10, 10, since(65832));
    CFloatField  FIELD(box_11, 11);
    CFloatField  FIELD(box_13, 13, since(65832));
    CFloatField  FIELD(box_14, 14, since(65832));
};
