#pragma once

#include "ostrel/form.h"
#include "ostrel/rows.h"

/// Form T626, overseas employment tax credit. The credit has ended: the form has no page, and no return holds it.
class TaxData_T626_New : public CTaxData_Form
{
    static constexpr unsigned part1Since = 0x101C8;

public:
    TaxData_T626_New() : CTaxData_Form(FORM_T626, "T626") {}

    void Calculate01();

    long Validate(unsigned char mode, Messages &messages) override;
    void WriteNetfile(unsigned char mode, NetfileGenObjParamStru &out) override;

    // Part 1, of the employer: only kept
    CStringField FIELD(fld_taxyear, 9, since(part1Since));
    CStringField FIELD(fld_EmployeeName, 80, since(part1Since));
    CStringField FIELD(fld_sin, 20, since(part1Since));
    CIntField    FIELD(fld_Part1_A, unanswered, since(part1Since));
    CRows<CDateField, 2> FIELD(fld_Part1_Date, since(part1Since));
    CIntField    FIELD(fld_Part1_B, unanswered, since(part1Since));
    CIntField    FIELD(fld_Part1_C, unanswered, since(part1Since));
    CIntField    FIELD(fld_Part1_C_Option, unanswered, since(part1Since));
    CRows<CStringField, 3> FIELD(fld_Part1_C_desc, 80, since(part1Since));
    CIntField    FIELD(fld_Part1_D, unanswered, since(part1Since));
    CIntField    FIELD(fld_Part1_D_Option, unanswered, since(part1Since));
    CStringField FIELD(fld_EmployerName, 80, since(part1Since));
    CStringField FIELD(fld_EmployerAccount, 20, since(part1Since));
    CStringField FIELD(fld_TaxServiceName, 80, since(part1Since));
    CStringField FIELD(fld_OfficerName, 80, since(part1Since));
    CDateField   FIELD(fld_SignDate, since(part1Since));
    CStringField FIELD(fld_Telephone, 20, since(part1Since));

    // The credit
    CIntField    FIELD(fld_6769, unanswered, line(6769), since(0x101E0)); // 0 yes: the higher limits apply
    CFloatField  FIELD(fld_6770, 6770);                           // days
    CFloatField  FIELD(fld_e);                                    // the limit for them
    CFloatField  FIELD(fld_2);                                    // income of those days
    CFloatField  FIELD(fld_3);                                    // 3 to 5 reduce it
    CFloatField  FIELD(fld_4);
    CFloatField  FIELD(fld_5);
    CStringField FIELD(fld_5_specify, 80);
    CFloatField  FIELD(fld_6);
    CFloatField  FIELD(fld_6772, 6772);
    CFloatField  FIELD(fld_f);                                    // the part of it that counts
    CFloatField  FIELD(fld_8);                                    // all income
    CFloatField  FIELD(fld_9);                                    // 9 to 13 reduce it
    CFloatField  FIELD(fld_10);
    CFloatField  FIELD(fld_11);
    CFloatField  FIELD(fld_12);
    CFloatField  FIELD(fld_13);
    CFloatField  FIELD(fld_6773, 6773);
    CFloatField  FIELD(fld_g);
    CFloatField  FIELD(fld_15);                                   // tax
    CFloatField  FIELD(fld_16);                                   // reduces it
    CFloatField  FIELD(fld_h);
    CFloatField  FIELD(fld_17_a);                                 // the lesser of e and f
    CFloatField  FIELD(fld_6774, 6774);                           // the credit

    // What the return tells the form
    double m_t1Line101 = 0, m_t1Line104 = 0;

private:
    bool hasHigherLimits() const { return fld_6769 == 0; }
};
