#pragma once

#include <algorithm>
#include <array>

/// Two sums for each of a few classes of depreciable property, for those who print a statement. All statements of a kind share
/// one table: class TaxData_T776New : public CcaClassSums<TaxData_T776New, 6>
template <class Form, int N> class CcaClassSums
{
public:
    struct ClassSums { double number = 0, first = 0, second = 0; };       // no number: the row is free

    static const std::array<ClassSums, N> &CACArray() { return s_rows; }
    static void InitCACArray() { s_rows.fill({}); }

    /// A new class takes the last free row; without one the amount is dropped.
    static void AddCACValue(bool toFirst, int classNumber, double amount)
    {
        if (classNumber <= 0 || amount <= 0)
            return;
        auto row = std::ranges::find(s_rows.rbegin(), s_rows.rend(), classNumber, &ClassSums::number);
        if (row == s_rows.rend())
            row = std::ranges::find(s_rows.rbegin(), s_rows.rend(), 0, &ClassSums::number);
        if (row == s_rows.rend())
            return;
        row->number = classNumber;
        (toFirst ? row->first : row->second) += amount;
    }

    static void SortCACArray()                    // by class, the free rows last
    {
        std::ranges::sort(s_rows, {}, [](const ClassSums &row) { return std::pair(row.number == 0, row.number); });
    }

private:
    inline static std::array<ClassSums, N> s_rows;
};
