#pragma once

#include "slip.h"

/// The statement of the Manitoba shelter benefit. It has no name in the lists.
class TaxData_Slip_MBShelterAssist : public CTaxData_Form
{
public:
    TaxData_Slip_MBShelterAssist() : CTaxData_Form(SLIP_MB_SHELTER_ASSIST, "Manitoba Shelter Benefit") {}

    void GetDisplayName(CString &name) override { name.clear(); }
    bool getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent) override;
    void Calculate01() {}                         // can be called, and has nothing to work out

    CStringField FIELD(box_payer, 80);
    CFloatField  FIELD(box_benefit);                              // the amount paid
};
