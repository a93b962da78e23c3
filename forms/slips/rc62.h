#pragma once

#include "slip.h"

/// An RC62 slip, statement of universal child care benefit.
class TaxData_Slip_RC62 : public CTaxData_Form
{
public:
    TaxData_Slip_RC62() : CTaxData_Form(SLIP_RC62, "RC62") {}

    bool getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent) override;
    void Calculate01() {}                         // can be called, and has nothing to work out

    CFloatField FIELD(box_10, 10);                                // total benefit paid
    CBoolField  FIELD(box_Is185, since(65957));
    CFloatField FIELD(box_12, 12);                                // total benefit repaid
};
