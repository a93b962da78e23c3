#pragma once

#include "forms/t1/t1.h"

/// One pass over the return, as the program runs it for somebody who has no other form.
inline void calculate(TaxData_T1New &t1)
{
    t1.CalculateTotalIncome(true);
    t1.CalculateLine314ByWorkSheet();
    t1.CalculateNetIncomeBeforeF21700();
    t1.CalculateLine213ByWorkSheet();
    t1.CalculateNetIncomeBeforeCCT();
    t1.CalculateNetIncomeBeforeF23500();
    t1.CalculateNetIncomeAfterCCT(false);
    t1.CalculateTaxableIncome(false);
    t1.fld_T1F23600 = t1.m_netIncomeForCredits = t1.fld_236;
    t1.fld_T1F260 = t1.fld_260;
    t1.CalculateFedTax1stStep();
    t1.CalculateField338AndField410_414();
    t1.CalculateField350();
    t1.CalculateField404();
    t1.CalculateField429AndNonResiSurTax();
    t1.CalculateField406();
    t1.CalculateField417(false);
    t1.CalculateFedTax();
    t1.fld_420 = t1.fld_fedtax;
    t1.CalculateBeforeLine437(false);
    t1.CalculateBalance(false);
}
