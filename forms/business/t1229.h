#pragma once

#include "ostrel/form.h"
#include "ostrel/rows.h"

/// Form T1229, exploration and development expenses and depletion allowances: for lines 22400 and 23200 of the return.
///
/// Expenses are kept in three pools: Canadian exploration (CCEE), development (CCDE), and oil and gas property (CCOGPE).
class CTaxData_T1229 : public CTaxData_Form
{
public:
    /// What a slip of flow-through shares says, or all of them together.
    struct SlipAmounts : CFieldGroup
    {
        CFloatField FIELD(fld_cee_renun_);                        // exploration expense renounced, and assistance for it
        CFloatField FIELD(fld_cee_assis_);
        CFloatField FIELD(fld_cde_renun_);                        // development expense
        CFloatField FIELD(fld_cde_assis_);
        CFloatField FIELD(fld_exp_itc_);                          // qualifying for the mineral exploration tax credit
        CFloatField FIELD(fld_exp_cmetc_itc_);                    // for that of critical minerals
    };
    struct Slip : CFieldGroup
    {
        CStringField FIELD(fld_id_, 40);
        SlipAmounts amounts{*this};
    };

    /// A row of Part II that all pools have. The names end in the number of the row, which is not that of the line.
    struct PoolRow : CFieldGroup
    {
        CFloatField ccee{*this, "fld_ccee_line_"}, ccde{*this, "fld_ccde_line_"}, ccogpe{*this, "fld_ccogpe_line_"};
    };

    /// A line of the accelerated investment incentive, for development and for oil and gas property.
    struct IncentiveLine
    {
        IncentiveLine(const CFieldGroup &in, const char *ending)
            : cde(in.named("fld_cde_"), ending), cogpe(in.named("fld_cogpe_"), ending)
        {
        }
        CFloatField cde, cogpe;
    };

    CTaxData_T1229() : CTaxData_Form(FORM_T1229, "T1229") {}

    int Calculate01();
    void Calculate02() override { Calculate01(); }

    bool getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent) override;
    long Validate(unsigned char mode, Messages &messages) override;

    // Part I, the T101 and T5013 slips
    CRows<Slip, 3> slips{*this};
    SlipAmounts slipTotals{row(4)};
    CFloatField  FIELD(fld_portion_reduction_cce);                // subject to an interest-free period
    CFloatField  FIELD(fld_portion_reduction_cde);

    // Part II, the pools
    PoolRow openingBalance{row(1)};                               // 1
    CFloatField  FIELD(fld_ccee_line_2);                          //    renounced, from Part I
    CFloatField  FIELD(fld_ccde_line_2);
    PoolRow resourceExpenses{row(3)};
    CStringField FIELD(fld_line_4_spec, 80);
    PoolRow otherAdditions{row(4)};
    PoolRow additions{row(5)};                                    // 2
    CFloatField  FIELD(fld_ccee_line_6);                          //    assistance, from Part I
    CFloatField  FIELD(fld_ccde_line_6);
    CFloatField  FIELD(fld_ccee_line_7);                          //    last year's investment tax credit
    CFloatField  FIELD(fld_ccee_line_8);                          //    provincial flow-through share credit
    PoolRow assistance{row(9)};
    CStringField FIELD(fld_line_10_spec, 80);
    PoolRow otherDeductions{row(10)};
    PoolRow deductions{row(11)};                                  // 3
    PoolRow available{row(12)};                                   // A
    PoolRow maximum{row(13)};                                     // 4
    PoolRow claimed{row(14)};                                     // B

    // The accelerated investment incentive
    CFloatField  FIELD(fld_cde_after20181120);                    //    renounced under an agreement since that day
    IncentiveLine otherAccelerated{*this, "other"};
    IncentiveLine accelerated{*this, "linec_total"};              // C
    IncentiveLine claimedIn2017{*this, "2017"};
    IncentiveLine currentReductions{*this, "cur"};                //    line 3
    IncentiveLine reductions{*this, "total_redu"};                // D
    IncentiveLine currentAdditions{*this, "total_add"};           //    line 2
    IncentiveLine acceleratedAdditions{*this, "acc_linec"};       //    line C
    IncentiveLine plainAdditions{*this, "add_other"};             // E
    IncentiveLine netReductions{*this, "lineF"};                  // F
    IncentiveLine incentiveBalance{*this, "bal"};                 // G
    IncentiveLine maxIncentive{*this, "max"};                     // 5
    IncentiveLine incentiveClaimed{*this, "claimed"};             // H
    CFloatField  FIELD(fld_ccee_bal_end);                         // the pools at the end of the year
    CFloatField  FIELD(fld_ccde_bal_end);
    CFloatField  FIELD(fld_ccogpe_bal_end);

    // Part III, expenses
    CFloatField  FIELD(fld_part3_1);                              // Canadian: lines B and H
    CFloatField  FIELD(fld_part3_2);                              // foreign
    CFloatField  FIELD(fld_other_expense, since(65987));
    CFloatField  FIELD(fld_part3_4);                              // for line 22400
    CBoolField   FIELD(fld_F224_supportfield);                    // the user has reviewed the next two
    CFloatField  FIELD(fld_F224_6765);                            // 67650: tax shelter loss or deduction
    CFloatField  FIELD(fld_F224_6786);                            // 67860: resource property and flow-through shares

    // Part IV, expenditures qualifying for the two investment tax credits
    CFloatField  FIELD(fld_part4_1);                              // from Part I
    CFloatField  FIELD(fld_part4_cmetc_1);
    CFloatField  FIELD(fld_part4_2);                              // provincial flow-through share credit
    CFloatField  FIELD(fld_part4_cmetc_2);
    CFloatField  FIELD(fld_part4_3);
    CFloatField  FIELD(fld_part4_cmetc_3);

    // Part V
    CFloatField  FIELD(fld_part5_1);                              // depletion allowances, for line 23200

private:
    void CalculatePools();
    void CalculateIncentive();
};
