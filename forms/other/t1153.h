#pragma once

#include "ostrel/form.h"

/// Form T1153: who discounts the return, and for whom. It is only kept in the file.
class CTaxData_T1153 : public CTaxData_Form
{
public:
    CTaxData_T1153() : CTaxData_Form(FORM_T1153, "T1153") {}

    CStringField FIELD(fld_busi_name, 160);
    CStringField FIELD(fld_discountercode, 20);
    CStringField FIELD(fld_busi_addr, 160);
    CStringField FIELD(fld_efilenum, 20);
    CStringField FIELD(fld_busi_city, 80);
    CStringField FIELD(fld_busi_prov, 30);
    CStringField FIELD(fld_busi_postcode, 10);

    CStringField FIELD(fld_client_name, 160);
    CStringField FIELD(fld_SIN, 20, start("000000000"));
    CStringField FIELD(fld_client_addr, 160);
    CDateField   FIELD(fld_DOB);
    CStringField FIELD(fld_client_city, 80);
    CStringField FIELD(fld_client_prov, 30);
    CStringField FIELD(fld_client_postcode, 10);

    CStringField FIELD(fld_retyear, 20);
};
