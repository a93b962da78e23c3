#include "t2202.h"

void TaxData_Slip_T2202::Calculate02()
{
    box_TotalMonthPT = box_TotalMonthFT = box_TotalFee = 0;
    for (const StudyPeriod &period : periods) {
        box_TotalMonthPT += period.box_MonthPT_;
        box_TotalMonthFT += period.box_MonthFT_;
        box_TotalFee += period.box_Fee_;
    }
}
