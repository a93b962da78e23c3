#include "t5013.h"

#include <algorithm>

long TaxData_Slip_T5013::Validate(unsigned char, Messages &messages)
{
    return require(messages, !isZero(box_percent), "One tax slip has a shared percentage of zero.", &box_percent);
}

double TaxData_Slip_T5013::claimed(double box) const
{
    return box * std::clamp<double>(box_percent, 0, 100) / 100;
}
