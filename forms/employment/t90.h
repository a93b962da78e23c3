#pragma once

#include "ostrel/form.h"

/// Form T90, income exempt from tax under the Indian Act.
class TaxData_T90 : public CTaxData_Form
{
public:
    TaxData_T90() : CTaxData_Form(FORM_T90, "T90") {}

    int Calculate01();

    bool getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent) override;
    void WriteNetfile(unsigned char mode, NetfileGenObjParamStru &out) override;

    // Exempt working income
    CFloatField FIELD(fld_Box71T4);                               // 1
    CFloatField FIELD(fld_OtherEmpInc);                           // 2
    CFloatField FIELD(fld_NetSelfInc);                            // 3
    CFloatField FIELD(fld_10000, 10000);                          // 4

    // Other exempt income
    CFloatField FIELD(fld_PensionBenefits);                       // 5
    CFloatField FIELD(fld_RRSP_RRIF);                             // 6
    CFloatField FIELD(fld_CVD19);                                 // 7
    CFloatField FIELD(fld_OtherPension);                          // 8
    CBoolField  FIELD(fld_7_overwrite);
    CFloatField FIELD(fld_EIBenefit);                             // 9  never less than the slips have
    CFloatField FIELD(fld_10019, 10019);                          //    of it maternity and parental benefits
    CFloatField FIELD(fld_Interest);                              // 10
    CFloatField FIELD(fld_Rental);                                // 11
    CFloatField FIELD(fld_SocialAssist);                          // 12
    CFloatField FIELD(fld_OtherExemptInc);                        // 13
    CFloatField FIELD(fld_SubTotal);                              // 14
    CFloatField FIELD(fld_Rental_losses);                         // 15
    CFloatField FIELD(fld_line15);                                // 16
    CFloatField FIELD(fld_NetSelfLoss);                           // 17
    CFloatField FIELD(fld_TotalExemptIncome);                     // 18
    CFloatField FIELD(fld_Deduction);                             // 19
    CFloatField FIELD(fld_10026, 10026);                          // 20 net exempt income

    double m_EIBenefitFromSlips = 0;                              // the return tells it: exempt benefits of the T4E slips
};
