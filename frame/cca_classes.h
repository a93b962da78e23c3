// The classes of depreciable property, with the rates at which their cost is deducted.
#pragma once

#include "ostrel/form.h"
#include "ostrel/rows.h"

#include <vector>

struct CcaClassRate
{
    double number;
    double rate;                                  // in percent; 0: the user enters it
    bool halfYear = true;                         // only half of the year's additions counts
};
extern const std::vector<CcaClassRate> gb_static_CCA_table;

/// A class beyond the rows of the printed chart, as the business statement keeps it.
struct CCCAClassTable : CFieldGroup
{
    // A row by itself, for the program around the forms. Assigning one takes over its class alone.
    explicit CCCAClassTable(const CFieldGroup &in = {}) : CFieldGroup(in) {}
    explicit CCCAClassTable(int firstVersion);    // of the data files that hold it
    explicit CCCAClassTable(const CString &number) { fld_class = number; }
    virtual ~CCCAClassTable() = default;

    CCCAClassTable &operator=(const CCCAClassTable &other) { fld_class = other.fld_class; return *this; }
    bool operator!=(const CCCAClassTable &) const { return false; }
    void Calculate(bool) {}
    void Serialize(unsigned version, MyDataStream &stream);

    static double GetCCARate(double number);                      // 0 for an unknown class
    static bool SetCCARate(double number, bool overwritten, double &rate);    // false, and the rate stays: it is the user's
    static bool HasHalfYearRule(double number);

    CStringField FIELD(fld_class, 10);
    CRows<CFloatField, 9> FIELD(fld_amount_);
};
