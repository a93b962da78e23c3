// Total income, lines 10100 to 15000.
#include "t1.h"

void TaxData_T1New::CalculateTotalIncome(bool keepBeneficiaryElection)
{
    TidyIdentification(keepBeneficiaryElection);

    CalculateLine101ByWorkSheet();
    CalculateLine104ByWorkSheet();
    CalculateLine114ByWorkSheet();
    CalculateLine115ByWorkSheet();
    CalculateLine117ByWorkSheet();
    CalculateLine119ByWorkSheet();
    CalculateLine122ByWorkSheet();
    fld_12799.floorAtZero();
    fld_12800.floorAtZero();
    fld_12800.capAt(fld_12799);
    CalculateLine129ByWorkSheet();
    CalculateLine130ByWorkSheet();
    fld_after_13010 = fld_101 + fld_104 + fld_113 + fld_114 + fld_115 + fld_PensionSplitInc + fld_UUCB + fld_119 + fld_12000
                      + fld_121 + fld_122 + fld_125 + fld_126 + fld_127 + fld_12800 + fld_129 + fld_12905 + fld_12906
                      + fld_130 + fld_13010;

    fld_net_selfinc = fld_135 + fld_137 + fld_139 + fld_141 + fld_143;
    fld_after_selfinc = fld_after_13010 + fld_net_selfinc;

    CalculateLine144ByWorkSheet();
    CalculateLine145ByWorkSheet();
    fld_147 = fld_145 + fld_144 + fld_146;
    fld_150 = fld_after_selfinc + fld_147;
    fld_150_1 = fld_150;

    // What treaties exempt of United States social security goes to line 25600
    fld_ws_25600.fld_ws256_15percentUSSecurity = fld_ws_11500.fld_ws_ussec * (fld_ws_11500.fld_ussec_50percent ? 0.5 : 0.15);
    m_amt53440 = fld_ws_25600.fld_ws256_15percentUSSecurity + fld_ws_11500.fld_ws_115_IRA + m_amt53440Part1
                 + fld_ws_129.fld_ws_129_otherslip + fld_ws_129.fld_ws_129_fromT2205 + fld_ws_129.fld_ws_129_other
                 + m_amt53440Part2;
}

void TaxData_T1New::CalculateLine101ByWorkSheet()
{
    fld_ws_101.floorAtZero();
    fld_101 = fld_ws_101;
}

void TaxData_T1New::CalculateLine104ByWorkSheet()
{
    fld_ws_10400.Calculate();
    fld_104 = fld_ws_10400.fld_ws_104_total;
}

void TaxData_T1New::CalculateLine114ByWorkSheet()
{
    fld_ws_5555.capAt(12);
    fld_ws_5540.capAt(12);
}

void TaxData_T1New::CalculateLine115ByWorkSheet()
{
    fld_ws_11500.Calculate();
    fld_115 = fld_ws_11500.fld_ws_115_total;
}

/// A benefit designated to a dependant is no income of the taxpayer: it goes to line 11701.
void TaxData_T1New::CalculateLine117ByWorkSheet()
{
    fld_ws_11700.Calculate();
    fld_UUCB = fld_185_apply ? 0.0 : fld_ws_11700.fld_ws_11700;
    fld_185 = fld_185_apply ? fld_ws_11700.fld_ws_11700 : 0.0;
}

void TaxData_T1New::CalculateLine119ByWorkSheet()
{
    fld_ws_ei_repay_rate.capAt(100);
}

void TaxData_T1New::CalculateLine122ByWorkSheet()
{
    fld_ws_12200.Calculate();
    fld_122 = fld_ws_12200.fld_ws_12200;
}

/// Repayments missed under the Home Buyers' and Lifelong Learning Plans are no income before a bankruptcy.
void TaxData_T1New::CalculateLine129ByWorkSheet()
{
    if (IsBankrupt())
        fld_ws_129.fld_ws_5508 = fld_ws_129.fld_ws_5511 = 0;
    fld_ws_129.fld_ws_5508.floorAtZero();
    fld_ws_129.fld_ws_5511.floorAtZero();
    fld_ws_129.Calculate();
    fld_129 = fld_ws_129.fld_ws_12900;
}

void TaxData_T1New::CalculateLine130ByWorkSheet()
{
    fld_ws_13000.Calculate();
    fld_130 = fld_ws_13000.fld_ws_130_total;
}

void TaxData_T1New::CalculateLine144ByWorkSheet()
{
    fld_ws_14400.Calculate();
    fld_144 = fld_ws_14400.fld_ws_144_total;
}

void TaxData_T1New::CalculateLine145ByWorkSheet()
{
    fld_ws_14500.Calculate();
    fld_145 = fld_ws_14500.fld_ws_145_total;
}
