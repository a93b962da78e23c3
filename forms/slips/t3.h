#pragma once

#include "shared_slip.h"

/// A T3 slip, statement of trust income allocations and designations.
class TaxData_Slip_T3 : public CSharedSlip
{
public:
    TaxData_Slip_T3() : CSharedSlip(SLIP_T3, "T3") {}

    bool getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent) override;
    long Validate(unsigned char mode, Messages &messages) override;
    void Warning(Messages &messages) override;

    /// Box 26 without the boxes inside it that have lines of their own
    double otherIncome() const { return atLeastZero(box_26.claimed - box_31.claimed - box_35.claimed); }

    CSharedBox FIELD(box_21, 21);                                 // capital gains
    CBoolField FIELD(box_21_5365);                                // non-eligible, on flow-through entities
    CSharedBox FIELD(box_22, 22);                                 // lump-sum pension benefits
    CSharedBox FIELD(box_23, 23);                                 // dividends other than eligible, actual amount
    CSharedBox FIELD(box_24, 24);                                 // foreign business income
    CBoolField FIELD(box_24_T2125);                               // included there
    CSharedBox FIELD(box_25, 25);                                 // foreign non-business income
    CSharedBox FIELD(box_26, 26);                                 // other income
    CBoolField FIELD(box_26_T2125);                               // included there
    CBoolField FIELD(box_26_6810);                                // cumulative investment income, form T936
    CBoolField FIELD(box_26_53650);                               // business income of a communal organization
    CSharedBox FIELD(box_30, 30);                                 // capital gains eligible for deduction
    CIntField  FIELD(box_iSmallBusinessOrFarm, unanswered);
    CSharedBox FIELD(box_31, 31);                                 // qualifying pension income
    CSharedBox FIELD(box_32, 32);                                 // dividends other than eligible, taxable amount
    CSharedBox FIELD(box_33, 33);                                 // foreign business income tax paid
    CSharedBox FIELD(box_34, 34);                                 // foreign non-business income tax paid
    CSharedBox FIELD(box_35, 35);                                 // eligible death benefits
    CSharedBox FIELD(box_37, 37);                                 // insurance segregated fund capital losses
    CSharedBox FIELD(box_38, 38);                                 // Part XII.2 tax credit
    CSharedBox FIELD(box_39, 39);                                 // dividend tax credit, other than eligible
    CSharedBox FIELD(box_49, 49);                                 // eligible dividends, actual amount
    CSharedBox FIELD(box_50, 50);                                 // eligible dividends, taxable amount
    CSharedBox FIELD(box_51, 51);                                 // dividend tax credit, eligible
    CSharedBox FIELD(box_55, 55);                                 // gains on qualified farm or fishing property
    CSharedBox FIELD(box_57, 57);                                 // gains on qualified small business corporation shares
    CSharedBox FIELD(box_59, 59);                                 // insurance segregated fund loss
};
