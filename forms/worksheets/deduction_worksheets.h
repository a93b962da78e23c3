// The worksheets behind the deduction lines of the return, 20700 to 25600.
#pragma once

#include "ostrel/form.h"

/// Line 20700, registered pension plan deduction
struct DataWST1F20700 : CWSBaseData
{
    using CWSBaseData::CWSBaseData;
    void Calculate() override;

    CFloatField  FIELD(fld_ws_207_fromslip);
    CFloatField  FIELD(fld_ws_207_other);                         // may take back the amount from slips, but no more
    CFloatField  FIELD(fld_ws_207_RC267);                         // from form RC267
    CFloatField  FIELD(fld_ws_207_RC268);                         // from form RC268
    CFloatField  FIELD(fld_ws_207_RC269);                         // from form RC269
    CFloatField  FIELD(fld_ws_207);                               // line 20700
};

/// Line 21200, annual union, professional or like dues
struct DataWST1F21200 : CWSBaseData
{
    using CWSBaseData::CWSBaseData;
    void Calculate() override;

    CFloatField  FIELD(fld_ws_212fromT4);                         // from T4 slips
    CFloatField  FIELD(fld_ws_212fromother);
    CFloatField  FIELD(fld_ws_212);                               // line 21200
};

/// Line 21300, universal child care benefit repayment
struct DataWST1F21300 : CWSBaseData
{
    using CWSBaseData::CWSBaseData;
    void Calculate() override;

    CFloatField  FIELD(fld_ws_213_rc62);                          // box 12 of the RC62 slips
    CFloatField  FIELD(fld_ws_213_other);
    CFloatField  FIELD(fld_ws_213);                               // line 21300
};

/// Line 21700, allowable business investment loss
struct DataWST1F21700 : CWSBaseData
{
    using CWSBaseData::CWSBaseData;
    void Calculate() override;

    CFloatField  FIELD(fld_21698, 21698);                         // A: loss of period 1
    CFloatField  FIELD(fld_21699, 21699);                         // B: loss of period 2
    CFloatField  FIELD(fld_ws217_TotalLoss);                      // C: A plus B
    CFloatField  FIELD(fld_ws_217_reduction1);                    // D: loss reduction for period 1
    CFloatField  FIELD(fld_ws_217_E);                             // E: C minus D
    CFloatField  FIELD(fld_ws_217_reduction2);                    // F: loss reduction for period 2
    CFloatField  FIELD(fld_ws_217_G);                             // G: E minus F
    CFloatField  FIELD(fld_ws_217_IR);                            // H: inclusion rate in per cent
    CFloatField  FIELD(fld_21700, 21700);                         // I: line 21700
};

/// Line 23200, other deductions
struct DataWST1F23200 : CWSBaseData
{
    using CWSBaseData::CWSBaseData;
    void Calculate() override;

    CFloatField  FIELD(fld_ws_232_5351);                          // Old Age Security repaid, from T4A(OAS) slips
    CFloatField  FIELD(fld_ws_232_5351_other);
    CFloatField  FIELD(fld_ws_232_5351_total);                    // 53510
    CFloatField  FIELD(fld_ws_232_5479);                          // employment insurance repaid, from T4E slips
    CFloatField  FIELD(fld_ws_232_5479_other);
    CFloatField  FIELD(fld_ws_232_5479_total);                    // 54790
    CFloatField  FIELD(fld_ws_232_6836);                          // 68360: split income, from form T1206
    CFloatField  FIELD(fld_ws_232_unusedForeignNonBusiTax);       // unused foreign non-business income tax
    CFloatField  FIELD(fld_ws_232_5359);                          // 53590: shareholder's loan repayment
    CFloatField  FIELD(fld_ws_232_5337);                          // 53370: capital cost allowance on films and video tapes
    CFloatField  FIELD(fld_ws_232_otherslips_forms);
    CFloatField  FIELD(fld_ws232_RDSP_repayment);                 // 55360: registered disability savings plan income repaid
    CFloatField  FIELD(fld_ws_232_other);
    CFloatField  FIELD(fld_ws_23200);                             // line 23200, without the amounts below
    CFloatField  FIELD(fld_ws_232_6765);                          // 67650: tax shelter loss or deduction
    CFloatField  FIELD(fld_ws_232_6808);                          // 68080: cumulative investment expenses
    CFloatField  FIELD(fld_ws_232_6782);                          // 67820: loss on certified film property
    CFloatField  FIELD(fld_ws_232_6784);                          // 67840: loss from carrying charges and tax shelters
    CFloatField  FIELD(fld_ws_232_6786);                          // 67860: resource property and flow-through shares
};

/// Line 23210, repayment of COVID-19 benefits. No form has it at present.
struct DataWST1F23210 : CWSBaseData
{
    using CWSBaseData::CWSBaseData;
    void Calculate() override;

    CFloatField  FIELD(fld_ws_23210_fromslip);                    // box 201 of the T4A slips and others
    CFloatField  FIELD(fld_ws_23210_other);
    CFloatField  FIELD(fld_ws_23210_total);                       // line 23210
};

/// Line 24900, security options deductions
struct DataWST1F24900 : CWSBaseData
{
    using CWSBaseData::CWSBaseData;
    void Calculate() override;

    CFloatField  FIELD(fld_ws_249_from_slip);
    CFloatField  FIELD(fld_ws_249_from_T1212);                    // half of line 4 of form T1212
    CFloatField  FIELD(fld_ws_249_from5570);                      // for securities donated in the year
    CFloatField  FIELD(fld_ws_249_other);
    CFloatField  FIELD(fld_ws_249_total);                         // line 24900
};

/// Line 25100, limited partnership losses of other years
struct DataWST1F25100 : CWSBaseData
{
    using CWSBaseData::CWSBaseData;
    void Calculate() override;
    double sum() const { return fld_ws_5353 + fld_ws_6810_from251 + fld_ws_6792 + fld_251_fromslip + fld_251_other; }

    CFloatField  FIELD(fld_ws_5353);                              // 53530: loss carried forward from 1986 and 1987
    CFloatField  FIELD(fld_ws_6810_from251);                      // 68100: cumulative investment income
    CFloatField  FIELD(fld_ws_6792);                              // 67920: losses of registered tax shelters' partnerships
    CFloatField  FIELD(fld_251_fromslip);
    CFloatField  FIELD(fld_251_other);
    CFloatField  FIELD(fld_ws_251);                               // line 25100
};

/// Line 25200, non-capital losses of other years
struct DataWST1F25200 : CWSBaseData
{
    using CWSBaseData::CWSBaseData;
    /// The cap is the restricted farm loss that is left from other years. Below a cent there is no cap.
    void Calculate(double restrictedFarmLossCap);

    CFloatField  FIELD(fld_ws_5492);                              // 54920: farming or fishing losses
    CFloatField  FIELD(fld_ws_5496);                              // 54960: restricted farm losses
    CFloatField  FIELD(fld_ws_252_other);
    CFloatField  FIELD(fld_ws_25200);                             // line 25200
};

/// Line 25600, additional deductions
struct DataWST1F25600 : CWSBaseData
{
    using CWSBaseData::CWSBaseData;
    void Calculate() override;

    CFloatField  FIELD(fld_ws256_from_slipT4Ebox21);              // box 21 of the T4E slips
    CFloatField  FIELD(fld_ws256_15percentUSSecurity);            // deductible part of United States social security
    CFloatField  FIELD(fld_ws256_foreignpension);                 // deductible part of a foreign pension
    CFloatField  FIELD(fld_ws256_foreigninc_undertreaty);         // foreign income exempt under a tax treaty
    CFloatField  FIELD(fld_ws256_other);
    CFloatField  FIELD(fld_5285_ws256);                           // only kept, as are the next two
    CFloatField  FIELD(fld_5344_ws256);
    CFloatField  FIELD(fld_5507_ws256);
    CFloatField  FIELD(fld_ws256_total);                          // line 25600
};
