// Nova Scotia's two credits for investors. The user carries the claim to Form NS428.
#pragma once

#include "ostrel/form.h"

/// What both forms have: all but their name, their line code and their limits.
class NovaScotiaCreditForm : public CTaxData_Form
{
public:
    void Calculate01();
    void Calculate02() override { Calculate01(); }

    long Validate(unsigned char mode, Messages &messages) override;
    void WriteNetfile(unsigned char mode, NetfileGenObjParamStru &out) override;

    CFloatField certificates;                                     // 1  named after its line code: fld_62300 or fld_62250
    CFloatField FIELD(fld_unused);                                // 2  from last year
    CFloatField FIELD(fld_TotalCredit);                           // 3
    CFloatField FIELD(fld_line2);                                 // 4  the tax of Form NS428
    CFloatField FIELD(fld_Claim);                                 // 5
    CFloatField FIELD(fld_line4);                                 // 6
    CFloatField FIELD(fld_line5);                                 // 7
    CFloatField FIELD(fld_Unused);                                // 8  for future years
    CDateField  FIELD(fld_SignDate);

    int m_age = 0;                                                // as the return tells it

protected:
    struct Limits { double certificates, claim = HUGE_VAL; };
    NovaScotiaCreditForm(ENUMTYPE_FORM number, const char *name, int code, Limits limits)
        : CTaxData_Form(number, name), certificates(row(code), "fld_", code), m_limits(limits)
    {
    }

private:
    const Limits m_limits;
};

/// Form T224, venture capital tax credit
class TaxData_T224 : public NovaScotiaCreditForm
{
public:
    TaxData_T224();
    bool getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent) override;
};

/// Form T225, innovation equity tax credit
class TaxData_T225 : public NovaScotiaCreditForm
{
public:
    TaxData_T225();
    bool getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent) override;
};
