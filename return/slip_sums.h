// The slips of a taxpayer, summed up by kind and box.
#pragma once

#include "forms/slips/nr4.h"
#include "forms/slips/prpp.h"
#include "forms/slips/rc210.h"
#include "forms/slips/rc62.h"
#include "forms/slips/t1204.h"
#include "forms/slips/t2202.h"
#include "forms/slips/t3.h"
#include "forms/slips/t4.h"
#include "forms/slips/t4a.h"
#include "forms/slips/t4a_oas.h"
#include "forms/slips/t4a_p.h"
#include "forms/slips/t4arca.h"
#include "forms/slips/t4e.h"
#include "forms/slips/t4fhsa.h"
#include "forms/slips/t4ps.h"
#include "forms/slips/t4rif.h"
#include "forms/slips/t4rsp.h"
#include "forms/slips/t5.h"
#include "forms/slips/t5006.h"
#include "forms/slips/t5007.h"
#include "forms/slips/t5013.h"
#include "taxpayer.h"

#include <functional>

using T3 = TaxData_Slip_T3;
using T4 = TaxData_Slip_T4;
using T4A = TaxData_Slip_T4A;
using OAS = CSlipData_T4AOAS;
using CPP = TaxData_Slip_T4AP;
using RCA = TaxData_Slip_T4ARCA;
using T4E = TaxData_Slip_T4E;
using FHSA = TaxData_Slip_T4FHSA;
using T4PS = TaxData_Slip_T4PS;
using RIF = TaxData_Slip_T4RIF;
using RSP = TaxData_Slip_T4RSP;
using T5 = TaxData_Slip_T5;
using T5006 = TaxData_Slip_T5006;
using T5007 = CSlipData_T5007;
using T5013 = TaxData_Slip_T5013;
using PRPP = TaxData_Slip_PRPP;
using RC62 = TaxData_Slip_RC62;
using RC210 = TaxData_Slip_RC210;
using NR4 = TaxData_Slip_NR4;
using T1204 = TaxData_Slip_T1204;
using T2202 = TaxData_Slip_T2202;

inline bool isFromQuebec(const T4 &slip) { return slip.box_prov == PROVINCE_QC; }
inline bool isFromElsewhere(const T4 &slip) { return !isFromQuebec(slip); }

/// The slips of one kind, with their boxes summed up:
///
///     t4a(&T4A::box_18, &T4A::box_30)       boxes 18 and 30 of all T4A slips
///     t4e(&T4E::taxableBenefits)            what each slip works out of its boxes
///     t4a.with(&T4A::box_28_F10400)         those for which the user has ticked this
///
/// Of a slip that a couple shares, only the part that this taxpayer claims counts.
template <class Slip> class SlipSums
{
public:
    explicit SlipSums(const Taxpayer &taxpayer) : m_slips(taxpayer.all<const Slip>()) {}

    template <class... Box> double operator()(Box Slip::*...boxes) const
    {
        double sum = 0;
        for (const Slip *slip : m_slips)
            ((sum += claimed(*slip, std::invoke(boxes, slip))), ...);
        return sum;
    }

    template <class Condition> SlipSums where(Condition condition) const
    {
        SlipSums some = *this;
        std::erase_if(some.m_slips, [&condition](const Slip *slip) { return !condition(*slip); });
        return some;
    }
    SlipSums with(CBoolField Slip::*flag) const { return where([flag](const Slip &slip) -> bool { return slip.*flag; }); }
    SlipSums without(CBoolField Slip::*flag) const { return where([flag](const Slip &slip) { return !(slip.*flag); }); }

    auto begin() const { return m_slips.begin(); }
    auto end() const { return m_slips.end(); }
    bool empty() const { return m_slips.empty(); }

private:
    static double claimed(const Slip &, double workedOut) { return workedOut; }
    static double claimed(const Slip &, const CSharedBox &box) { return box.claimed; }
    static double claimed(const Slip &slip, const CFloatField &box)
    {
        if constexpr (std::same_as<Slip, TaxData_Slip_T5013>)
            return slip.claimed(box);
        else
            return box;
    }

    std::vector<const Slip *> m_slips;
};
