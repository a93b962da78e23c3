#pragma once

#include "ostrel/form.h"
#include "ostrel/rows.h"

/// Form T1A, the request to apply losses of the year to the three years before.
class TaxData_T1ANew : public CTaxData_Form
{
public:
    /// A kind of income that can also be a loss. Both are positive amounts.
    struct IncomeOrLoss : CFieldGroup
    {
        CFloatField FIELD(fld_income_);
        CFloatField FIELD(fld_loss_);
    };

    /// A kind of loss: what there is of it, what is applied to each of the three years before, their sum, and what is left.
    struct Carryback
    {
        CFloatField available;
        CLines years;
        CFloatField applied, balance;
    };

    TaxData_T1ANew() : CTaxData_Form(FORM_T1A, "T1A") {}

    void Calculate01();

    bool getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent) override;
    void Warning(Messages &messages) override;
    void WriteNetfile(unsigned char mode, NetfileGenObjParamStru &out) override;

    // Part 1, identification
    CStringField FIELD(fld_fullname, 256);
    CStringField FIELD(fld_SIN, 20);
    CStringField FIELD(fld_address, 160);
    CStringField FIELD(fld_City, 80);
    CIntField    FIELD(fld_Prov);
    CStringField FIELD(fld_PostalCode, 10);

    // Part 2, non-capital loss
    IncomeOrLoss employment{row(1)}, investment{row(2)}, partnership{row(3)}, rental{row(4)};
    IncomeOrLoss business{row(5)}, professional{row(6)}, commission{row(7)}, farming{row(8)}, fishing{row(14300)};
    CFloatField  FIELD(fld_income_12700);                         // taxable capital gains
    CFloatField  FIELD(fld_loss_12701);                           // capital gains reduction
    CFloatField  FIELD(fld_income_14700);                         // non-taxable income
    CFloatField  FIELD(fld_loss_25300);                           // net capital losses of other years
    CFloatField  FIELD(fld_loss_25395);                           // capital gains deduction for a business transfer
    CFloatField  FIELD(fld_loss_25400);                           // capital gains deduction
    CFloatField  FIELD(fld_loss_14);                              // line 21700, business investment loss
    CFloatField  FIELD(fld_loss_fromF244);                        // line 24400, Canadian Forces and police
    CFloatField  FIELD(fld_loss_16);                              // line 24900, security options
    CFloatField  FIELD(fld_loss_17);                              // line 25000, other payments
    CFloatField  FIELD(fld_loss_18);                              // line 25600, additional deductions
    CFloatField  FIELD(fld_income_other);
    CFloatField  FIELD(fld_TotalInc);                             // A
    CFloatField  FIELD(fld_NonCapLoss);                           // B
    CFloatField  FIELD(fld_NonCapLoss_1);                         // C
    CFloatField  FIELD(fld_TotalInc_1);                           // D
    CBoolField   FIELD(fld_a1_overwrite);                         // the return leaves line E to the user
    CFloatField  FIELD(fld_a1);                                   // E  deductions that cannot make a loss
    CFloatField  FIELD(fld_c);                                    // F
    CFloatField  FIELD(fld_d);                                    // G
    CFloatField  FIELD(fld_h1);                                   // H  loss from farming or fishing
    CFloatField  FIELD(fld_h2);                                   // I  income from them
    CFloatField  FIELD(fld_h);                                    // J
    CFloatField  FIELD(fld_e);                                    // K

    // Lines L and M of Part 2, and Parts 3 to 6 with lines N and O, P and Q, R and S, T and U
    Carryback nonCapital{{*this, "fld_f"}, {*this, "fld_", {6625, 6626, 6627}}, {*this, "fld_g"}, {*this, "fld_NonCapLossEnd"}};
    Carryback farmingOrFishing{{*this, "fld_i"}, {*this, "fld_", {6630, 6631, 6632}}, {*this, "fld_j"}, {*this, "fld_j1"}};
    Carryback restrictedFarm{{*this, "fld_area5_1"}, {*this, "fld_", {6648, 6649, 6650}},
                             {*this, "fld_area5_2"}, {*this, "fld_area5_3"}};
    Carryback netCapital{{*this, "fld_CapLossAvail"}, {*this, "fld_", {66360, 66370, 66380}},
                         {*this, "fld_o"}, {*this, "fld_CapLossFrwd"}};
    Carryback personalProperty{{*this, "fld_area4_1"}, {*this, "fld_", {6642, 6643, 6644}},
                               {*this, "fld_area4_2"}, {*this, "fld_area4_3"}};

    CStringField FIELD(fld_FirstName, 80);
    CStringField FIELD(fld_LastName, 80);
    CStringField FIELD(fld_phone, 20);                            // certification
    CDateField   FIELD(fld_6655, line(66550));

private:
    void CalculateLossOfTheYear();
    void CalculateCarrybacks();
};
