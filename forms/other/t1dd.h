#pragma once

#include "ostrel/form.h"

/// Form T1DD, the account for direct deposit. No other form holds the account, and no sentence repeats it.
class CTaxData_T1DD : public CTaxData_Form
{
public:
    CTaxData_T1DD() : CTaxData_Form(FORM_T1DD, "T1DD") {}

    void Calculate01();
    void Calculate02() override { Calculate01(); }

    bool getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent) override;
    long Validate(unsigned char mode, Messages &messages) override;
    void WriteNetfile(unsigned char mode, NetfileGenObjParamStru &out) override;
    void privWriteNetfile(NetfileGenObjParamStru &out);

    // Only shown, as the T1 has them
    CStringField FIELD(fld_firstname, 80);
    CStringField FIELD(fld_lastname, 80);
    CStringField FIELD(fld_SIN, 20);
    CStringField FIELD(fld_addr, 160);
    CStringField FIELD(fld_pobox, 40);
    CStringField FIELD(fld_city, 60);
    CIntField    FIELD(fld_prov);
    CStringField FIELD(fld_postcode, 12);

    // Texts, since they can begin with noughts
    CStringField FIELD(fld_460, 10, line(460));                   // branch
    CStringField FIELD(fld_461, 10, line(461));                   // institution
    CStringField FIELD(fld_462, 20, line(462));                   // account
};
