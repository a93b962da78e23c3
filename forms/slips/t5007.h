#pragma once

#include "slip.h"

/// A T5007 slip, statement of benefits.
class CSlipData_T5007 : public CTaxData_Form
{
public:
    CSlipData_T5007() : CTaxData_Form(SLIP_T5007, "T5007") {}

    void GetDisplayName(CString &name) override { name = listedAs(box_title, formName); }
    bool getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent) override;
    void Calculate02() override;
    long Validate(unsigned char mode, Messages &messages) override;

    CStringField FIELD(box_title, 80, since(65700));              // nickname
    CIntField    FIELD(prov, since(65700));                       // where it was issued
    CBoolField   FIELD(fld_bIsIndian, since(65986));              // tax-exempt under section 87 of the Indian Act
    CFloatField  FIELD(box_10, 10);                               // workers' compensation benefits
    CFloatField  FIELD(box_11, 11);                               // social assistance payments
    CFloatField  FIELD(box_14, 14, since(65694));                 // from 0 to 1
};
