#pragma once

#include "slip.h"

/// A T4A-RCA slip, statement of distributions from a retirement compensation arrangement.
class TaxData_Slip_T4ARCA : public CTaxData_Form
{
public:
    TaxData_Slip_T4ARCA() : CTaxData_Form(SLIP_T4ARCA, "T4A-RCA") {}

    void GetDisplayName(CString &name) override { name = listedAs(box_name, formName); }
    bool getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent) override;

    CStringField FIELD(box_name, 120);                            // nickname
    CFloatField  FIELD(box_12, 12);                               // refund of employer contributions
    CFloatField  FIELD(box_14, 14);                               // refund of employee contributions
    CFloatField  FIELD(box_16, 16);                               // distributions
    CFloatField  FIELD(box_17, 17, since(66017));                 // distributions eligible for pension income splitting
    CFloatField  FIELD(box_18, 18);                               // selling price of an interest in the arrangement
    CFloatField  FIELD(box_20, 20);                               // other amounts
    CFloatField  FIELD(box_22, 22);                               // income tax deducted
};
