#pragma once

#include "ostrel/form.h"

#include <map>
#include <span>

/// Form GST370, employee and partner GST/HST rebate: for line 45700 of the return.
class CTaxData_GST370 : public CTaxData_Form
{
public:
    // The rates of tax in per cent, as the columns of the form have them
    static constexpr int gst = 5;
    static constexpr int hstRates[] = {13, 14, 15};
    static constexpr int chartRates[] = {gst, 13, 14, 15};        // Charts 1 and 2
    static constexpr int provincialRates[] = {1, 2, 8, 9, 10};    // Chart 3

    /// A line with an amount for each rate: line5[13] is fld_hst13_5. In the name # stands for the rate.
    class ByRate
    {
    public:
        ByRate(const CFieldGroup &in, std::span<const int> rates, const QByteArray &name, const QByteArray &nameForGst = {});

        CFloatField &operator[](int rate) { return m_amounts.at(rate); }
        auto begin() const { return m_amounts.begin(); }
        auto end() const { return m_amounts.end(); }
        double sum() const;

    private:
        std::map<int, CFloatField> m_amounts;
    };

    /// Columns 1, 2 and 3 of a row of Chart 1 or Chart 2
    struct Expense { ByRate total, notEligible, eligible; };

    /// The rows of Chart 1: what stands for each in the names of its fields, what the page calls it, and the heading above it.
    struct ExpenseKind { const char *key, *caption, *heading = nullptr; };
    static const ExpenseKind expenseKinds[20];

    CTaxData_GST370() : CTaxData_Form(FORM_GST370, "GST370") {}

    int Calculate01();
    void Calculate02() override { Calculate01(); }

    bool getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent) override;
    void WriteNetfile(unsigned char mode, NetfileGenObjParamStru &out) override;

    // Part A, identification
    CStringField FIELD(fld_lasname, 80);
    CStringField FIELD(fld_firstname, 80);
    CStringField FIELD(fld_SIN, 20);
    CIntField    FIELD(fld_workforfin, unanswered);               // only kept in the file
    CStringField FIELD(fld_nameemployer, 80);
    CStringField FIELD(fld_businessnum, 20);
    CStringField FIELD(fld_taxyear, 4);

    // Part B, the rebate
    CFloatField FIELD(fld_1, 1);                                  // 1  expenses with GST
    CFloatField FIELD(fld_2, 2);                                  // 2  capital cost allowance (CCA) with GST
    CFloatField FIELD(fld_64850, 64850);                          // 3
    CFloatField FIELD(fld_64850_credit);                          // 4
    ByRate hstExpenses{*this, hstRates, "fld_hst#_5"};            // 5
    ByRate hstCca{*this, hstRates, "fld_hst#_6"};                 // 6
    ByRate hstTotal{*this, hstRates, "fld_hst#_7"};               // 7
    CFloatField FIELD(fld_64857, 64857);                          // 8
    ByRate hstRebate{*this, hstRates, "fld_hst#_b4credit"};       // 9 to 11
    CFloatField FIELD(fld_64857_credit);                          // 12
    CFloatField FIELD(fld_64860, 64860);                          // 13 from Chart 3
    CFloatField FIELD(fld_64860_credit);                          // 14
    CFloatField FIELD(fld_45700, 45700);                          // 15

    // Part C, the employer's declaration, and Part D
    CFloatField  FIELD(fld_AmtRcvd);
    CStringField FIELD(fld_Reason1, 80);
    CStringField FIELD(fld_Reason2, 80);
    CStringField FIELD(fld_Reason3, 80);
    CStringField FIELD(fld_EmpName, 80);
    CStringField FIELD(fld_PositionName, 40);
    CDateField   FIELD(fld_DeclareDate);
    CDateField   FIELD(fld_CertDate);

    // Chart 1, expenses other than CCA, in the order of their kinds
    std::vector<Expense> expenses = declareExpenses();
    ByRate eligibleExpenses{*this, chartRates, "fld_exp_sum_hst#", "fld_gst_exp_sum"};

    // Chart 2
    Expense cca{{*this, chartRates, "fld_totalexp_cca_hst#", "fld_gst_total_cca"},
                {*this, chartRates, "fld_nonexp_cca_hst#", "fld_gst_nonexp_cca"},
                {*this, chartRates, "fld_exp_cca_hst#", "fld_gst_cca"}};

    // Chart 3, the provincial part of the HST where it was paid separately
    ByRate provincialExpenses{*this, provincialRates, "fld_pst#_13"};     // 1
    ByRate provincialCca{*this, provincialRates, "fld_pst#_14"};          // 2
    ByRate provincialTotal{*this, provincialRates, "fld_pst#_15"};        // 3
    CFloatField FIELD(fld_6486, 6486);                                    // 4
    ByRate provincialRebate{*this, provincialRates, "fld_pst#_b4credit"}; // 5 to 9
    CFloatField FIELD(fld_6486_credit);                                   // 10

private:
    std::vector<Expense> declareExpenses();
    void calculateCharts();
};
