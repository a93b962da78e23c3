#pragma once

#include "ostrel/form.h"

/// Schedule 10, employment insurance and parental insurance premiums. It only holds amounts: form T2204 works out lines 31200
/// and 45000 of the return.
class TaxData_Sch10 : public CTaxData_Form
{
public:
    TaxData_Sch10() : CTaxData_Form(FORM_SCH10, "Schedule 10") {}

    void Calculate01() {}
    bool getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent) override;

    // Part A
    CFloatField FIELD(fld_54375, 54375);
    CFloatField FIELD(fld_EmpInc);
    CFloatField FIELD(fld_AfterEmpInc);
    CFloatField FIELD(fld_PartALine5);
    CFloatField FIELD(fld_PartALine7);
    CFloatField FIELD(fld_PartALine9);
    CFloatField FIELD(fld_F31215);

    // Part B
    CFloatField FIELD(fld_54377, 54377);
    CFloatField FIELD(fld_54388, 54388);
    CFloatField FIELD(fld_After54388);
    CFloatField FIELD(fld_PartBLine15);
    CFloatField FIELD(fld_F31210);

    // Part C, employment insurance overpayment
    CFloatField FIELD(fld_EIEarning);                             // 18
    CFloatField FIELD(fld_PartCLine20);                           // 20
    CFloatField FIELD(fld_EIPremium);                             // 21
    CFloatField FIELD(fld_PartCLine22);                           // 22
    CFloatField FIELD(fld_F45000);                                // 23
    CFloatField FIELD(fld_F31200);                                // 24
};
