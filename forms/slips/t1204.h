#pragma once

#include "slip.h"

/// A T1204 slip, government service contract payments. It has no name in the lists.
class TaxData_Slip_T1204 : public CTaxData_Form
{
public:
    TaxData_Slip_T1204() : CTaxData_Form(SLIP_T1204, "T1204") {}

    void GetDisplayName(CString &name) override { name.clear(); }
    bool getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent) override;
    void Calculate01() {}                         // can be called, and has nothing to work out

    CFloatField FIELD(box_82, 82);                                // service payments
    CFloatField FIELD(box_84, 84);                                // payments for services and goods
};
