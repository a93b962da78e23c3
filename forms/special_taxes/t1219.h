#pragma once

#include "ostrel/form.h"

/// Form T1219, provincial and territorial alternative minimum tax. It has no page: provincial modules fill and read it.
class CTaxData_T1219 : public CTaxData_Form
{
public:
    /// A jurisdiction that takes a part of one amount. Its result is named by a letter: fld_nl_1, fld_nl_a.
    struct OfAmount
    {
        OfAmount(const CFieldGroup &in, const char *letter) : amount(in, "1"), tax(in, letter) {}
        void calculate(double rate) { tax = amount * rate; }

        CFloatField amount, tax;
    };

    /// One that takes a part of a difference, and shows its rate: fld_nb_1 to fld_nb_4, fld_nb_d.
    struct OfDifference
    {
        OfDifference(const CFieldGroup &in, const char *letter)
            : amount(in, "1"), subtracted(in, "2"), difference(in, "3"), rate(in, "4"), tax(in, letter)
        {
        }
        void calculate(double lawsRate);

        CFloatField amount, subtracted, difference;
        CPercentField rate;
        CFloatField tax;
    };

    CTaxData_T1219() : CTaxData_Form(FORM_T1219, "T1219") {}

    int Calculate01();                                            // all of them, whatever the return's province

    OfAmount     nl{section("fld_nl"), "a"};
    OfAmount     pe{section("fld_pe"), "b"};
    OfAmount     ns{section("fld_ns"), "c"};
    OfDifference nb{section("fld_nb"), "d"};
    OfAmount     on{section("fld_on"), "e"};
    OfDifference mb{section("fld_mb"), "f"};
    OfDifference sk{section("fld_sk"), "g"};
    OfDifference ab{section("fld_ab"), "h"};
    OfDifference bc{section("fld_bc"), "i"};
    OfAmount     yk{section("fld_yk"), "j"};
    OfAmount     nt{section("fld_nt"), "k"};
    OfAmount     nu{section("fld_nu"), "l"};
};
