#include "prpp.h"

void TaxData_Slip_PRPP::GetDisplayName(CString &name)
{
    name = box_Employer;
    if (box_ContractNumber->isEmpty())
        return;
    if (!name.isEmpty())
        name += ' ';
    name += "Contract " + box_ContractNumber;
}
