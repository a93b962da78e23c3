#include "provincial_tax.h"

#include "forms/schedules/schedule_5.h"

bool CProvincialTaxManager::existsOneDepNetIncLessThanAnAmountAndNotClaimedForF305(TaxData_Sch5 *schedule5, double amount)
{
    return schedule5 && schedule5->existsOneDepNetIncLessThanAnAmountAndNotClaimedForF305(amount);
}
