// The worksheets behind the income lines of the return. Amounts "from slips" come from the slips of the return and
// are only shown on the worksheet.
#pragma once

#include "ostrel/form.h"

/// Line 10400, other employment income
struct DataWST1F10400 : CWSBaseData
{
    using CWSBaseData::CWSBaseData;
    void Calculate() override;

    CFloatField  FIELD(fld_ws_104_fromslip_wagelossrep);          // wage-loss replacement, from slips
    CFloatField  FIELD(fld_ws_104_fromslip_other);                // from slips
    CFloatField  FIELD(fld_ws_104_box30_t4);                      // housing, board and lodging, from T4 slips
    CFloatField  FIELD(fld_ws_104_other);
    CFloatField  FIELD(fld_ws_104_total);                         // line 10400
    CFloatField  FIELD(fld_ws_9916);                              // filed as 9916
};

/// Line 11500, other pensions and superannuation
struct DataWST1F11500 : CWSBaseData
{
    using CWSBaseData::CWSBaseData;
    void Calculate() override;

    CFloatField  FIELD(fld_115_box16_t4a);                        // pension or superannuation, from T4A slips
    CFloatField  FIELD(fld_ws_9907);                              // annuities, from T4RIF, T4A and T5 slips
    CFloatField  FIELD(fld_ws_115_fromOtherSlip);
    CFloatField  FIELD(fld_ws_ussec);                             // United States social security
    CBoolField   FIELD(fld_ussec_50percent);                      // half of it is deductible, not 15%
    CFloatField  FIELD(fld_ws_115_IRA);                           // United States individual retirement account
    CFloatField  FIELD(fld_ws_115_T2205);                         // from form T2205
    CFloatField  FIELD(fld_ws_otherpension);
    CFloatField  FIELD(fld_ws_115_total);                         // line 11500
};

/// Line 11700, universal child care benefit
struct DataWST1F11700 : CWSBaseData
{
    using CWSBaseData::CWSBaseData;
    void Calculate() override;

    CFloatField  FIELD(fld_UCCB_FromRC62);                        // from the RC62 slip
    CFloatField  FIELD(fld_UCCB_Other);
    CFloatField  FIELD(fld_ws_11700);                             // line 11700, or 11701 for a dependant
};

/// Line 12200, net partnership income of limited or non-active partners
struct DataWST1F12200 : CWSBaseData
{
    using CWSBaseData::CWSBaseData;
    void Calculate() override;

    CStringField FIELD(fld_partnership_specify_1, 80);            // this partnership comes from the slips
    CFloatField  FIELD(fld_partnership_1);
    CStringField FIELD(fld_partnership_specify_2, 80);
    CFloatField  FIELD(fld_partnership_2);
    CStringField FIELD(fld_partnership_specify_3, 80);
    CFloatField  FIELD(fld_partnership_3);
    CStringField FIELD(fld_partnership_specify_4, 80);
    CFloatField  FIELD(fld_partnership_4);
    CFloatField  FIELD(fld_ws_12200);                             // line 12200
    CBoolField   FIELD(fld_review_122);                           // the user has reviewed the amounts below
    CFloatField  FIELD(fld_122_6784);                             // 67840: loss from carrying charges and tax shelters
    CFloatField  FIELD(fld_122_6765);                             // 67650: tax shelter loss or deduction
    CFloatField  FIELD(fld_122_5354);                             // 53540: limited partnership loss to carry forward
    CIntField    FIELD(fld_5330, unanswered, line(5330));         // a tax shelter or inactive business? 0 yes, 1 no
};

/// Line 12900, registered retirement savings plan income
struct DataWST1F12900 : CWSBaseData
{
    using CWSBaseData::CWSBaseData;
    void Calculate() override;

    CFloatField  FIELD(fld_ws_9908);                              // annuity payments, from T4RSP slips
    CFloatField  FIELD(fld_ws_129_otherslip);                     // from other slips
    CFloatField  FIELD(fld_ws_5344_from129);                      // only kept
    CFloatField  FIELD(fld_ws_129_fromslip);                      // only kept
    CFloatField  FIELD(fld_ws_5508);                              // 55080: Home Buyers' Plan
    CFloatField  FIELD(fld_ws_5511);                              // 55110: Lifelong Learning Plan
    CFloatField  FIELD(fld_ws_129_fromT2205);                     // from form T2205
    CFloatField  FIELD(fld_ws_129_other);
    CFloatField  FIELD(fld_ws_12900);                             // line 12900
};

/// Line 13000, other income
struct DataWST1F13000 : CWSBaseData
{
    using CWSBaseData::CWSBaseData;
    void Calculate() override;

    CFloatField  FIELD(fld_ws_fromslip_130);
    CFloatField  FIELD(fld_ws_fromslip_130_crb);                  // recovery benefits: only kept
    CFloatField  FIELD(fld_ws_fromslip_130_crsb);
    CFloatField  FIELD(fld_ws_fromslip_130_crcb);
    CFloatField  FIELD(fld_ws_130_T2205);                         // from form T2205
    CFloatField  FIELD(fld_ws_other_130);
    CFloatField  FIELD(fld_ws_other_130_6810);                    // 68100: half of recovered exploration and development expenses
    CFloatField  FIELD(fld_ws_other_130_6811);                    // 68110: other property income
    CFloatField  FIELD(fld_ws_130_total);                         // line 13000, without the two above
};

/// Line 14400, workers' compensation benefits
struct DataWST1F14400 : CWSBaseData
{
    using CWSBaseData::CWSBaseData;
    void Calculate() override;

    CFloatField  FIELD(fld_ws_144_slip);                          // from T5007 slips
    CFloatField  FIELD(fld_ws_144_other);
    CFloatField  FIELD(fld_ws_144_total);                         // line 14400
};

/// Line 14500, social assistance payments
struct DataWST1F14500 : CWSBaseData
{
    using CWSBaseData::CWSBaseData;
    void Calculate() override;

    CFloatField  FIELD(fld_ws_145_slip);                          // from T5007 slips
    CFloatField  FIELD(fld_ws_145_other);
    CFloatField  FIELD(fld_ws_145_total);                         // line 14500
};

/// Line 15000, income of the part of the year in which the taxpayer was not a resident
struct DataWST1F15000 : CWSBaseData
{
    using CWSBaseData::CWSBaseData;

    CFloatField  FIELD(fld_5292, 5292);                           // 52920: from Canada, without income subject to Part XIII tax
    CFloatField  FIELD(fld_5293, 5293);                           // 52930: subject to Part XIII tax, or from abroad
};
