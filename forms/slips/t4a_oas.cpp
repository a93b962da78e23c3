#include "t4a_oas.h"

void CSlipData_T4AOAS::Calculate02()
{
    for (CFloatField *box : {&box_18, &box_19, &box_20, &box_21, &box_22, &box_23})
        box->floorAtZero();
}
