#pragma once

#include "ostrel/form.h"
#include "ostrel/rows.h"

/// A list of amounts with their total, which the user keeps beside the return. It counts nowhere.
class TaxData_TaxNote : public CTaxData_Form
{
public:
    TaxData_TaxNote() : CTaxData_Form(FORM_TAXNOTE, "Tax note") {}

    void GetDisplayName(CString &name) override { name = box_name->isEmpty() ? CString(formName) : box_name; }
    void Calculate02() override;
    bool getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent) override;

    struct Entry : CFieldGroup
    {
        CStringField FIELD(box_spec_, 80);                        // what it is
        CFloatField  FIELD(box_);
    };

    CBoolField   FIELD(box_ForNextYear);
    CStringField FIELD(box_name, 80);
    CRows<Entry, 15> entries{*this};
    CFloatField  FIELD(box_16);                                   // the total
};
