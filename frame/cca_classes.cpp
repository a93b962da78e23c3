#include "cca_classes.h"

#include "ostrel/util.h"

const std::vector<CcaClassRate> gb_static_CCA_table = {
    {1, 4},
    {2, 6},
    {3, 5},
    {4, 6},
    {5, 10},
    {6, 10},
    {7, 15},
    {8, 20},
    {8.1, 33.33},
    {9, 25},
    {10, 30},
    {10.1, 30},
    {11, 35},
    {12, 100, false},
    {13, 0, false},
    {14, 0, false},
    {14.1, 5},
    {15, 0},
    {16, 40},
    {17, 8},
    {18, 60},
    {19, 20},
    {20, 0},
    {21, 0},
    {22, 50},
    {23, 100, false},
    {24, 0, false},
    {25, 100},
    {26, 5},
    {27, 0, false},
    {28, 30},
    {29, 0},
    {30, 40},
    {31, 5},
    {32, 10},
    {33, 15},
    {34, 0, false},
    {35, 7},
    {36, 0},
    {37, 15},
    {38, 30},
    {39, 25},
    {40, 30},
    {41, 25},
    {42, 12},
    {43, 30},
    {43.1, 30},
    {43.2, 50},
    {44, 25},
    {45, 45},
    {46, 30},
    {47, 8},
    {48, 15},
    {49, 8},
    {50, 55},
    {51, 6},
    {52, 100, false},
    {53, 50},
};

static const CcaClassRate *findClass(double number)
{
    for (const CcaClassRate &row : gb_static_CCA_table) {
        if (isZero(row.number - number))
            return &row;
    }
    return nullptr;
}

CCCAClassTable::CCCAClassTable(int firstVersion)
{
    fld_class.since = unsigned(firstVersion);
    for (CFloatField &amount : fld_amount_)
        amount.since = unsigned(firstVersion);
}

/// Here the fields need a list, which a row on its own does not have.
void CCCAClassTable::Serialize(unsigned version, MyDataStream &stream)
{
    CFieldList fields;
    CCCAClassTable row{CFieldGroup(&fields)};
    const auto copy = [](CCCAClassTable &to, const CCCAClassTable &from) {
        to.fld_class = from.fld_class;
        to.fld_amount_ = from.fld_amount_;
    };
    copy(row, *this);
    if (version >= fld_class.since)
        stream.Serialize(fields, version);
    copy(*this, row);
}

double CCCAClassTable::GetCCARate(double number)
{
    const CcaClassRate *found = findClass(number);
    return found ? found->rate : 0;
}

bool CCCAClassTable::SetCCARate(double number, bool overwritten, double &rate)
{
    const double fixed = GetCCARate(number);
    if (overwritten || isZero(fixed))
        return false;
    rate = fixed;
    return true;
}

bool CCCAClassTable::HasHalfYearRule(double number)
{
    const CcaClassRate *found = findClass(number);
    return !found || found->halfYear;
}
