#include "t5007.h"

void CSlipData_T5007::Calculate02()
{
    box_14.floorAtZero();
    box_14.capAt(1);
}

long CSlipData_T5007::Validate(unsigned char, Messages &messages)
{
    return require(messages, prov != PROVINCE_NONE, "Please select the province where this T5007 slip was issued.", &prov);
}
