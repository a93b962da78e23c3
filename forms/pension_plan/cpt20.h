#pragma once

#include "ostrel/form.h"
#include "ostrel/rows.h"

/// Form CPT20, election to pay Canada Pension Plan contributions: for lines 50373 and 50399 of Schedule 8 or form RC381.
/// It is not filed itself.
class TaxData_CPT20_New : public CTaxData_Form
{
public:
    TaxData_CPT20_New() : CTaxData_Form(FORM_CPT20, "CPT20") {}

    void Calculate() override;
    bool hadElectedIncomeToPayCPP() const;
    bool hadElectedF399IncomeToPayCPP() const;    // on earnings of a T4 slip
    double _calcMaxF50399() const;                // column 3 of the types of employment that m_f50399TypeSelector names

    void clearEntry();                            // columns 3, 5 and 7 of the first three rows
    void setEntryN(int row, double earnings, double cpp, double secondCPP, double qpp);

    bool getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent) override;
    void Warning(Messages &messages) override;

    /// The number behind each field is its column.
    struct Employment : CFieldGroup
    {
        CStringField FIELD(fld_emp_detail_, 80);                  // 1  name and address of the employer
        CStringField FIELD(fld_emp_type_, 1);                     // 2  a letter
        CFloatField  FIELD(fld_t4_earning_);                      // 3  pensionable earnings
        CFloatField  FIELD(fld_emp_earning_);                     // 4  other employment earnings
        CFloatField  FIELD(fld_emp_CPP_deduct_);                  // 5
        CFloatField  FIELD(fld_2nd_CPP_deduct_);                  // 6
        CFloatField  FIELD(fld_emp_QPP_deduct_);                  // 7
        CFloatField  FIELD(fld_2nd_QPP_deduct_);                  // 8
    };

    struct Reserve : CFieldGroup
    {
        CStringField FIELD(fld_reserve_detail_, 80);              // name and address
        CFloatField  FIELD(fld_reserve_earning_);
    };

    CStringField FIELD(fld_name, 160);                            // the last name
    CStringField FIELD(fld_firstname, 80);
    CStringField FIELD(fld_addr, 160);
    CStringField FIELD(fld_SIN, 20);
    CStringField FIELD(fld_postcode, 20);

    // Part A - Details of employment
    CRows<Employment, 6> employments{*this};
    CFloatField  FIELD(fld_t4_earning_total);
    CFloatField  FIELD(fld_emp_earning_total);
    CFloatField  FIELD(fld_emp_CPP_deduct_total);
    CFloatField  FIELD(fld_2nd_CPP_deduct_total);
    CFloatField  FIELD(fld_emp_QPP_deduct_total);
    CFloatField  FIELD(fld_2nd_QPP_deduct_total);

    // Part B - Tax-exempt self-employment earnings on a reserve. Only the first row counts; the rest is kept in the file.
    CRows<Reserve, 4> reserves{*this};
    CFloatField  FIELD(fld_reserve_earning_total);

    // Part C - Earnings on which you elect to pay additional CPP contributions
    CFloatField  FIELD(fld_1, 1);                                 // 1  pensionable earnings
    CFloatField  FIELD(fld_2, 2);                                 // 2  other employment earnings
    CFloatField  FIELD(fld_3, 3);                                 // 3  earnings on a reserve
    CFloatField  FIELD(fld_4, 4);                                 // 4
    CFloatField  FIELD(fld_5, 5);                                 // 5
    CFloatField  FIELD(fld_line6);                                // 6  basic exemption
    CFloatField  FIELD(fld_line7);                                // 7
    CFloatField  FIELD(fld_7, 7);                                 // 8
    CFloatField  FIELD(fld_8_a);                                  // 9  CPP contributions, and the earnings that they cover
    CFloatField  FIELD(fld_8, 8);
    CFloatField  FIELD(fld_2ndCPP_a);                             // 10 second CPP contributions
    CFloatField  FIELD(fld_2ndCPP);
    CFloatField  FIELD(fld_qpp_9_a);                              // 11 QPP contributions
    CFloatField  FIELD(fld_qpp_9);
    CFloatField  FIELD(fld_2ndQPP_a);                             // 12 second QPP contributions
    CFloatField  FIELD(fld_2ndQPP);
    CFloatField  FIELD(fld_Line13);                               // 13
    CFloatField  FIELD(fld_max_earning);                          // 14 on which the taxpayer can elect
    CFloatField  FIELD(fld_LesserAmt);                            // 15
    CFloatField  FIELD(fld_F50373);                               // 16 elected, not on a T4 slip
    CBoolField   FIELD(fld_ws_earning_elect_overwrite, was("fld_overwrite_earning_12"));
    CFloatField  FIELD(fld_F50399, was("fld_earning_12"));        // 17 elected, on T4 slips

    // Part D - Election and certification
    CDateField   FIELD(fld_SignDate);
    CStringField FIELD(fld_SignPhone, 20, start("(000)-0000000"));

    // What the return tells the form
    int m_f50399TypeSelector = 2;                 // 1: type P; 2 or negative: types A and O
    double m_line6Amount = 0;
};
