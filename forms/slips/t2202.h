#pragma once

#include "ostrel/rows.h"
#include "slip.h"

/// A T2202 slip, tuition and enrolment certificate.
class TaxData_Slip_T2202 : public CTaxData_Form
{
public:
    TaxData_Slip_T2202() : CTaxData_Form(SLIP_T2202, "T2202") {}

    bool getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent) override;
    void Calculate02() override;

    struct StudyPeriod : CFieldGroup
    {
        CStringField FIELD(box_From_, 7);                         // box 19, year and month
        CStringField FIELD(box_To_, 7);                           // box 20
        CFloatField  FIELD(box_MonthPT_);                         // box 21, number of months part-time
        CFloatField  FIELD(box_MonthFT_);                         // box 22, number of months full-time
        CFloatField  FIELD(box_Fee_);                             // box 23, eligible tuition fees
    };

    CStringField FIELD(box_name, 80);                             // designated educational institution
    CStringField FIELD(box_11, 80, line(11));                     // school type
    CStringField FIELD(box_12, 80, line(12));                     // flying school or club
    CStringField FIELD(box_course, 80);                           // box 13, name of program or course
    CStringField FIELD(box_14, 80, line(14));                     // student number
    CStringField FIELD(box_15, 80, line(15));                     // filer account number
    CRows<StudyPeriod, 4> periods{*this};
    CFloatField  FIELD(box_TotalMonthPT);                         // box 24
    CFloatField  FIELD(box_TotalMonthFT);                         // box 25
    CFloatField  FIELD(box_TotalFee);                             // box 26
};
