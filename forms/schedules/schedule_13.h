#pragma once

#include "ostrel/form.h"

/// Schedule 13, employment insurance premiums on self-employment and other eligible earnings: for lines 31217 and 42120 of the
/// return. The program is voluntary, so only those who have joined it add the schedule.
class TaxData_Sch13 : public CTaxData_Form
{
public:
    TaxData_Sch13() : CTaxData_Form(FORM_SCH13, "Schedule 13") {}

    void Calculate() override;
    double getResult() const { return isInQuebec() ? fld_QCResult : fld_NonQCResult; }

    bool getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent) override;
    void Warning(Messages &messages) override;
    void WriteNetfile(unsigned char mode, NetfileGenObjParamStru &out) override;

    CFloatField FIELD(fld_1, 1);                                  // 1  net self-employment income
    CFloatField FIELD(fld_ws_53550);                              //    what is taken off it
    CFloatField FIELD(fld_5493, 54493);                           // 2  from a corporation that the taxpayer controls
    CFloatField FIELD(fld_5494, 54494);                           // 3  tax-exempt, earned on a reserve
    CFloatField FIELD(fld_4, 4);                                  // 4
    CFloatField FIELD(fld_5, 5);                                  // 5  maximum insurable earnings
    CFloatField FIELD(fld_5478, 54780);                           // 6  insurable earnings of employment
    CBoolField  FIELD(fld_5478_overwrite);
    CFloatField FIELD(fld_7, 7);                                  // 7
    CFloatField FIELD(fld_8, 8);                                  // 8
    CFloatField FIELD(fld_8_1);                                   // 9  premium outside Quebec
    CFloatField FIELD(fld_NonQCResult);
    CFloatField FIELD(fld_8_2);                                   // 10 premium in Quebec
    CFloatField FIELD(fld_QCResult);

    // What the return tells the form
    double m_netSelfEmploymentIncome = 0;

private:
    bool isInQuebec() const { return getMainTaxProvince() == PROVINCE_QC; }
};
