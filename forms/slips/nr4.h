#pragma once

#include "slip.h"

/// An NR4 slip, for a non-resident. Its amounts stay in the currency of the slip.
class TaxData_Slip_NR4 : public CTaxData_Form
{
public:
    TaxData_Slip_NR4() : CTaxData_Form(SLIP_NR4, "NR4") { currency.box_curcy_name.length = 3; }

    bool getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent) override;
    void Calculate02() override { currency.fetchRate(); }
    void Warning(Messages &messages) override { currency.askForRate(messages); }

    CStringField FIELD(box_name, 80);                             // nickname
    SlipCurrency currency{*this};
    CStringField FIELD(box_14, 2, line(14));                      // income code
    CFloatField  FIELD(box_16, 16);                               // gross income
    CFloatField  FIELD(box_17, 17);                               // tax withheld
    CStringField FIELD(box_18, 8, line(18));                      // exemption code
    CFloatField  FIELD(box_26, 26);                               // gross income, second row
    CFloatField  FIELD(box_27, 27);                               // tax withheld, second row
};
