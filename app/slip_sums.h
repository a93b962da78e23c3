#pragma once

#include "forms/slips/t5013.h"
#include "taxpayer.h"

/// The slips of one kind, with their boxes summed up:
///
///     t4a(&T4A::box_18, &T4A::box_30)       boxes 18 and 30 of all T4A slips
///     t4a.with(&T4A::box_28_F10400)         those for which the user has ticked this
///
/// Of a slip that a couple shares, only the part that this taxpayer claims counts.
template <class Slip> class SlipSums
{
public:
    explicit SlipSums(const Taxpayer &taxpayer) : m_slips(taxpayer.slips<Slip>()) {}

    template <class... Box> double operator()(Box Slip::*...boxes) const
    {
        double sum = 0;
        for (const Slip *slip : m_slips)
            ((sum += claimed(*slip, slip->*boxes)), ...);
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
