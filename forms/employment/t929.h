#pragma once

#include "ostrel/form.h"
#include "ostrel/rows.h"

/// Form T929, disability supports deduction: for line 21500 of the return.
class TaxData_T929New : public CTaxData_Form
{
    // The versions of the data file in which the form had other lines
    static constexpr unsigned firstOldVersion = 65537, lastOldVersion = 65730;

public:
    /// A device or a service
    struct Support : CFieldGroup
    {
        CStringField FIELD(fld_device_, 80, was("fld_device#"));
        CFloatField  FIELD(fld_amount_, was("fld_amount#"));
        CFloatField  FIELD(fld_reimbursed_amount_);
    };

    TaxData_T929New() : CTaxData_Form(FORM_T929, "T929") {}

    int Calculate01();
    void Calculate02() override { Calculate01(); }

    bool getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent) override;
    void Warning(Messages &messages) override;
    void WriteNetfile(unsigned char mode, NetfileGenObjParamStru &out) override;

    // Step 1
    CRows<Support, 9> supports{*this};
    CFloatField FIELD(fld_1, 1);                                  // 1  paid
    CFloatField FIELD(fld_2, 2);                                  // 2  reimbursed
    CFloatField FIELD(fld_3, 3);                                  // 3

    // Step 2. The form has no line 8, so that the names are one behind from there on.
    CFloatField FIELD(fld_4, 4);                                  // 4  earned income
    CFloatField FIELD(fld_5, 5);                                  // 5  net income
    CFloatField FIELD(fld_6, 6);                                  // 6
    CFloatField FIELD(fld_7, 7);                                  // 7
    CFloatField FIELD(fld_8a, since(lastOldVersion + 1));         // 9  weeks at school
    CFloatField FIELD(fld_8, 8);
    CFloatField FIELD(fld_9, 9);                                  // 10
    CFloatField FIELD(fld_9a, since(firstOldVersion), until(lastOldVersion));
    CFloatField FIELD(fld_10, 10);                                // 11
    CFloatField FIELD(fld_11, 11);                                // 12 for line 21500
    CFloatField FIELD(fld_12, since(firstOldVersion), until(lastOldVersion));
    CFloatField FIELD(fld_13, since(firstOldVersion), until(lastOldVersion));
    CFloatField FIELD(fld_14, since(firstOldVersion), until(lastOldVersion));
    CFloatField FIELD(fld_15, since(firstOldVersion), until(lastOldVersion));
};
