#pragma once

#include "ostrel/form.h"

/// Form T2204, employment insurance overpayment: for lines 31200 and 45000 of the return.
class TaxData_T2204_New : public CTaxData_Form
{
public:
    TaxData_T2204_New() : CTaxData_Form(FORM_T2204, "T2204") {}

    void Calculate() override;
    bool useCalcForQC() const { return getMainTaxProvince() == PROVINCE_QC; }

    bool getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent) override;
    long Validate(unsigned char mode, Messages &messages) override;
    void WriteNetfile(unsigned char mode, NetfileGenObjParamStru &out) override;

    CFloatField FIELD(fld_part2_1);                               // 1  insurable earnings
    CBoolField  FIELD(fld_SelfEarning_overwrite);
    CFloatField FIELD(fld_part2_OtherEarning);                    // 2  self-employment and other eligible earnings
    CFloatField FIELD(fld_part2_TotalEarning);                    // 3
    CFloatField FIELD(fld_part2_PremiumDeducted1);                // 4  premiums deducted
    CFloatField FIELD(fld_part2_Line10Sch13);                     // 5  premiums payable, from Schedule 13
    CFloatField FIELD(fld_part2_TotalPremium);                    // 6
    CFloatField FIELD(fld_Line3);                                 // 7  earnings that exceed the exemption
    CFloatField FIELD(fld_part2_7);
    CFloatField FIELD(fld_part2_8);                               // 8
    CFloatField FIELD(fld_part2_PremiumDeducted);                 // 9
    CFloatField FIELD(fld_Line1NonQC);                            // 10 required premium outside Quebec
    CFloatField FIELD(fld_Line10);
    CFloatField FIELD(fld_Line1QC);                               // 11 required premium in Quebec
    CFloatField FIELD(fld_Line11);
    CFloatField FIELD(fld_part2_RequiredPremium);                 // 12
    CFloatField FIELD(fld_part2_11);                              // 13
    CFloatField FIELD(fld_Line14);                                // 14
    CFloatField FIELD(fld_part2_12);                              // 15 the overpayment, for line 45000
    CFloatField FIELD(fld_F31200);                                // 16 for line 31200

    // What the return tells the form
    double m_insurableEarnings = 0;               // lowered to the maximum
    double m_ppipPremiums = 0;                    // parental insurance plan, box 55 of the T4 slips
    bool m_ppipApplies = false;
    bool m_insurableEarningsRequired = false;     // they are filed as 1 if there are none

private:
    double premiumClaimed() const;
};
