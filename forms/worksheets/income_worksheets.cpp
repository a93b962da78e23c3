#include "income_worksheets.h"

void DataWST1F10400::Calculate()
{
    fld_ws_104_other.floorAtZero();
    fld_ws_104_total = fld_ws_104_fromslip_wagelossrep + fld_ws_104_fromslip_other + fld_ws_104_box30_t4 + fld_ws_104_other;
}

void DataWST1F11500::Calculate()
{
    fld_ws_ussec.floorAtZero();
    fld_ws_115_total = fld_ws_9907 + fld_115_box16_t4a + fld_ws_115_fromOtherSlip + fld_ws_ussec + fld_ws_115_IRA
                       + fld_ws_115_T2205 + fld_ws_otherpension;
}

void DataWST1F11700::Calculate() { fld_ws_11700 = fld_UCCB_FromRC62 + fld_UCCB_Other; }

void DataWST1F12200::Calculate()
{
    fld_ws_12200 = fld_partnership_1 + fld_partnership_2 + fld_partnership_3 + fld_partnership_4;
}

void DataWST1F12900::Calculate()
{
    fld_ws_12900 = fld_ws_9908 + fld_ws_129_otherslip + fld_ws_5508 + fld_ws_5511 + fld_ws_129_fromT2205 + fld_ws_129_other;
    fld_ws_12900.floorAtZero();
}

void DataWST1F13000::Calculate()
{
    fld_ws_other_130.floorAtZero();
    fld_ws_other_130_6810.floorAtZero();
    fld_ws_other_130_6811.floorAtZero();
    fld_ws_130_total = fld_ws_other_130 + fld_ws_130_T2205 + fld_ws_fromslip_130;
}

void DataWST1F14400::Calculate()
{
    fld_ws_144_other.floorAtZero();
    fld_ws_144_total = fld_ws_144_other + fld_ws_144_slip;
}

void DataWST1F14500::Calculate()
{
    fld_ws_145_other.floorAtZero();
    fld_ws_145_total = fld_ws_145_other + fld_ws_145_slip;
}
