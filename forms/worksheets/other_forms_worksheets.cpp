#include "other_forms_worksheets.h"

void DataWSF22100::Calculate() { fld_total = fld_carrycharge_slip + fld_carrycharge_other; }

void DataWSForeignSource::Calculate() { fld_total = fld_foreginsource_fromslip + fld_foreginsource_other; }

void DataWSOtherInterest::Calculate()
{
    fld_ws_9909_2.floorAtZero();
    fld_ws_9910_2.floorAtZero();
    fld_ws_9911_2.floorAtZero();
    fld_ws_9912_2.floorAtZero();
    fld_total = fld_ws_9909_2 + fld_ws_9910_2 + fld_ws_9911_2 + fld_ws_9912_2;
}

void DataWSSch9Line1::Calculate()
{
    fld_1_fromother.floorAtZero();
    fld_total = fld_1_fromother + fld_1_fromslip;
}

void DataWSSch9Fld32900::Calculate()
{
    fld_329_fromother.floorAtZero();
    fld_total = fld_329_fromslip + fld_329_fromother;
}

void DataWST1032F68020::Calculate() { fld_IneligiblePensionIncome.capEntry(fld_6802); }

void DataWST2209F431::Calculate() { fld_nbtax_total = fld_ws_1_fromslip + fld_ws_1_other; }

void DataWST2209F433::Calculate()
{
    fld_nbincome_total = fld_ws_nbincome_fromslip + fld_ws_nbincome_other;
    fld_nbincome_total.floorAtZero();
}

void DataWST2209F434::Calculate() { fld_ws_434 = fld_ws_4_fromslip + fld_ws_4_other; }

void DataWST2209F439::Calculate() { fld_ws_439 = fld_ws_bsincome_fromslip + fld_ws_bsincome_other; }

void DataWST5013NetInc::Calculate() { fld_ws_netinc = fld_ws_9946 + fld_ws_9951; }

void EarnedIncome::Calculate()
{
    fld_ws_adjustment.floorAtZero();
    fld_ws_total = fld_ws_adjustment + fld_ws_earnincome;
}

void DataWorksheetMedExp::Calculate()
{
    fld_attcare.floorAtZero();
    fld_van.floorAtZero();
    fld_move.floorAtZero();
    fld_other.floorAtZero();
    fld_total = sum();
    fld_total.floorAtZero();
}
