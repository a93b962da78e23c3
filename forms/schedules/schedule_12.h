#pragma once

#include "forms/optional_form.h"
#include "ostrel/rows.h"

/// Schedule 12, home accessibility expenses: for line 31285 of the return, which files the result.
class TaxData_Sch12_2016 : public OptionalForm
{
public:
    static constexpr double maxExpenses = 20000;

    TaxData_Sch12_2016() : OptionalForm(FORM_SCH12, "Schedule 12") {}

    void Calculate01();
    void Calculate02() override { Calculate01(); }
    bool isUsed() const override;
    bool getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent) override;

    struct Expense : CFieldGroup
    {
        CDateField   FIELD(fld_date_);
        CStringField FIELD(fld_SupplierName_, 40);
        CStringField FIELD(fld_GSTNumber_, 20);
        CStringField FIELD(fld_Desc_, 80);
        CFloatField  FIELD(fld_Amount_);
    };
    CRows<Expense, 14> expenses{*this};

    CFloatField FIELD(fld_TotalAmount);
    CFloatField FIELD(fld_2, 2);                                  // 2
    CFloatField FIELD(fld_3, 3);                                  // 3  claimed by others
    CFloatField FIELD(fld_HAEAmount);                             // 4  for line 31285
};
