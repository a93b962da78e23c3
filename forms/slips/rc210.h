#pragma once

#include "slip.h"

/// An RC210 slip, statement of advance payments of the Canada workers benefit.
class TaxData_Slip_RC210 : public CTaxData_Form
{
public:
    TaxData_Slip_RC210() : CTaxData_Form(SLIP_RC210, "RC210") {}

    bool getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent) override;
    void Calculate01() {}                         // can be called, and has nothing to work out

    CFloatField FIELD(box_10, 10);                                // basic benefit paid
    CFloatField FIELD(box_11, 11);                                // disability benefit paid
};
