#pragma once

#include "ostrel/form.h"

/// The questions and amounts that concern most taxpayers, on one page. Each of them stands on a form as well.
class TaxData_Wizard_General : public CTaxData_Form
{
public:
    TaxData_Wizard_General() : CTaxData_Form(TAXWIZARD_GENERAL, "General") {}

    void Calculate02() override;
    bool getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent) override;

    CIntField   FIELD(fld_language, unanswered);                  // 0: English, 1: French
    CIntField   FIELD(fld_citizen, unanswered);                   // 0: yes, 1: no, like the three below
    CIntField   FIELD(fld_elector, unanswered);
    CIntField   FIELD(fld_foreignprop, unanswered);
    CIntField   FIELD(fld_samename, unanswered);                  // the agency has the current name and address
    CFloatField FIELD(fld_otherdonation);                         // that no slip shows
    CFloatField FIELD(fld_342, 342);                              // cultural and ecological gifts
    CFloatField FIELD(fld_uniondue);                              // that no slip shows
    CFloatField FIELD(fld_taxinstalment);
    CFloatField FIELD(fld_StudentLoanInterest);
    CBoolField  FIELD(fld_bFireFighter);
    CBoolField  FIELD(fld_bRescueVol);
};
