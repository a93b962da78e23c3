#include "t5006.h"

void TaxData_Slip_T5006::Calculate02()
{
    box_8_assis.capAt(box_8);
    box_10_assis.capAt(box_10);
}
