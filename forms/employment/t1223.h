#pragma once

#include "ostrel/form.h"
#include "ostrel/rows.h"

/// Form T1223, clergy residence deduction: for line 23100 of the return.
class CTaxData_T1223 : public CTaxData_Form
{
public:
    enum Method { BOTH, PROVIDED, OWNED_OR_RENTED };              // (A/B), (A) and (B) on the form

    CTaxData_T1223() : CTaxData_Form(FORM_T1223, "T1223") {}

    void Calculate01();

    bool getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent) override;
    long Validate(unsigned char mode, Messages &messages) override;
    void Warning(Messages &messages) override;

    // Part A - Employee information
    CStringField FIELD(fld_lastname, 80);
    CStringField FIELD(fld_firstname, 80);
    CStringField FIELD(fld_taxyear, 4);
    CStringField FIELD(fld_SIN, 20);
    CStringField FIELD(fld_homeaddr, 120);
    CStringField FIELD(fld_addrclaimed, 120);

    // Part B - Conditions of employment. In questions 0 is yes and 1 no.
    CBoolField   FIELD(fld_member_clergy);                        // 1 a)
    CStringField FIELD(fld_clergytitle, 80);
    CBoolField   FIELD(fld_minister);                             // 1 b)
    CRows<CStringField, 2> FIELD(fld_minister_duty, 120);
    CBoolField   FIELD(fld_member_RelOrder);                      // 1 c)
    CStringField FIELD(fld_name_order, 120);
    CIntField    FIELD(fld_fulltime_byorder, unanswered);         // 2 a)
    CIntField    FIELD(fld_outsideactivity, unanswered);          // 2 b)
    CStringField FIELD(fld_restriction, 120);
    CRows<CStringField, 3> FIELD(fld_admit_order_, 120);          // 2 c)
    CIntField    FIELD(fld_writtenstandard, unanswered);          // 2 d)
    CIntField    FIELD(fld_standardexclusive, unanswered);
    CBoolField   FIELD(fld_incharge_diocese);                     // 3
    CBoolField   FIELD(fld_minister_diocese);
    CBoolField   FIELD(fld_engage_exclusive);
    CRows<CStringField, 2> FIELD(fld_engage_exclusive_line, 120);
    CRows<CStringField, 3> FIELD(fld_titleduty_, 120);            // 4
    CIntField    FIELD(fld_free_accommodation, unanswered);       // 5

    // Employer certification
    CStringField FIELD(fld_employer, 80);
    CStringField FIELD(fld_auth_person, 120);
    CDateField   FIELD(fld_certdate);
    CStringField FIELD(fld_telephone, 20);

    // Part C - Calculation of deduction
    CIntField    FIELD(fld_iMethodAorB, unanswered);              // a Method
    CFloatField  FIELD(fld_month_B);                              // months in the residence; only kept
    CFloatField  FIELD(fld_income);                               // 1  from qualifying employment
    CFloatField  FIELD(fld_income_1third);                        // 2
    CFloatField  FIELD(fld_month_qualified);                      // 3  months in that employment
    CFloatField  FIELD(fld_line4);                                // 4
    CFloatField  FIELD(fld_line5);                                // 5
    CFloatField  FIELD(fld_actualrent);                           // 6  rent or fair rental value, with utilities
    CFloatField  FIELD(fld_claimedbyyou);                         // 7  claimed otherwise for the accommodation
    CFloatField  FIELD(fld_line8);                                // 8
    CFloatField  FIELD(fld_line9);                                // 9
    CFloatField  FIELD(fld_line11);                               // 10

    double m_dResidenceBenefit = 0;                               // box 30 of the T4 slips, as the return tells it
    double m_dDeduction = 0;                                      // for line 23100

private:
    double deductionByMethod() const;
};
