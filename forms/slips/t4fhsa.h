#pragma once

#include "slip.h"

/// A T4FHSA slip, first home savings account statement.
class TaxData_Slip_T4FHSA : public CTaxData_Form
{
public:
    TaxData_Slip_T4FHSA() : CTaxData_Form(SLIP_T4FHSA, "T4FHSA") {}

    void GetDisplayName(CString &name) override { name = box_name->trimmed().isEmpty() ? CString(formName) : box_name; }
    bool getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent) override;

    CStringField FIELD(box_name, 120);                            // nickname
    CFloatField  FIELD(box_18, 18);                               // contributions
    CFloatField  FIELD(box_20, 20);                               // qualifying withdrawals
    CFloatField  FIELD(box_22, 22);                               // taxable withdrawals
    CBoolField   FIELD(box_26_is_bene);                           // box 26 was received as beneficiary
    CFloatField  FIELD(box_24, 24);                               // beneficiary distribution received
    CFloatField  FIELD(box_26, 26);                               // amount deemed received on cessation
    CFloatField  FIELD(box_28, 28);                               // security for a loan
    CFloatField  FIELD(box_30, 30);                               // income tax deducted
    CFloatField  FIELD(box_32, 32);                               // RRSP transfers in
    CFloatField  FIELD(box_34, 34);                               // spousal RRSP transfers in
    CFloatField  FIELD(box_36, 36);                               // designated transfers out to an RRSP or RRIF
    CFloatField  FIELD(box_38, 38);                               // designated withdrawals
};
