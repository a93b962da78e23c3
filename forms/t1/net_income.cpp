// Net income, lines 20700 to 23600.
#include "t1.h"

/// Line 23300: lines 20700 to 23200, with the child care expenses of line 21400 once they are known.
double TaxData_T1New::TotalDeductions(double childCare) const
{
    return fld_207 + fld_208 + fld_20805 + fld_PensionSplitDeduction + fld_212 + fld_213 + childCare + fld_215 + fld_21700
           + fld_219 + fld_220 + fld_221 + fld_222 + fld_22215 + fld_224 + fld_229 + fld_231 + fld_232;
}

void TaxData_T1New::CalculateNetIncomeBeforeF21700()
{
    CalculateLine207ByWorkSheet();
    CalculateLine212ByWorkSheet();
}

void TaxData_T1New::CalculateNetIncomeBeforeCCT()
{
    CalculateLine217ByWorkSheet();
    CalculateLine229ByWorkSheet();
    fld_219.floorAtZero();
    fld_220.floorAtZero();
    fld_220.capAt(fld_21999);
    CalculateLine232ByWorkSheet();

    fld_233 = TotalDeductions(0);
    fld_234 = fld_150 - fld_233;
    fld_236 = fld_234;
}

void TaxData_T1New::CalculateNetIncomeBeforeF23500()
{
    fld_233 = TotalDeductions(fld_214);
    fld_234 = fld_150 - fld_233;
}

void TaxData_T1New::CalculateNetIncomeAfterCCT(bool)
{
    fld_236 = fld_234 - fld_235;
    fld_236_1 = fld_236;
    m_netIncomeCopy = fld_236;
}

void TaxData_T1New::CalculateLine207ByWorkSheet()
{
    fld_ws_207.Calculate();
    fld_207 = fld_ws_207.fld_ws_207;
}

void TaxData_T1New::CalculateLine212ByWorkSheet()
{
    fld_ws_212.Calculate();
    fld_212 = fld_ws_212.fld_ws_212;
}

void TaxData_T1New::CalculateLine213ByWorkSheet()
{
    fld_ws_213.Calculate();
    fld_213 = fld_ws_213.fld_ws_213;
}

void TaxData_T1New::CalculateLine217ByWorkSheet()
{
    fld_21699.floorAtZero();
    fld_ws_217.fld_21698 = 0;                     // a loss of this year is one of the second period
    fld_ws_217.fld_21699 = fld_21699;
    fld_ws_217.Calculate();
    fld_21700 = fld_ws_217.fld_21700;
}

void TaxData_T1New::CalculateLine229ByWorkSheet()
{
    fld_229 = fld_ws_229_fromslip + fld_ws_229_other;
}

void TaxData_T1New::CalculateLine232ByWorkSheet()
{
    fld_ws_23200.Calculate();
    fld_232 = fld_ws_23200.fld_ws_23200;
}
