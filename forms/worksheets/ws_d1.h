#pragma once

#include "ostrel/form.h"
#include "other_forms_worksheets.h"

/// The worksheet for the return: dividends, interest, carrying charges and the social benefits repayment.
class TaxData_WS_D1 : public CTaxData_Form
{
public:
    TaxData_WS_D1() : CTaxData_Form(FORM_WS_D1, "Worksheet") {}

    std::vector<TypedTotal> typedTotals() override;
    void resetDivDetailsAmounts();                // what slips fill in; call it before they do
    void Calculate01();                           // lines 12000 to 22100
    void CalculateF23500();
    double getF12000() const { return fld_DivTotal1 + fld_DivTotal2; }
    double getF12010() const { return fld_NonElgDivGrossup + fld_OtherNonElgDivGrossup; }
    double getF23500() const { return fld_F235_line21; }

    // After an edit in one of the worksheets behind a line
    void CalculateForeignSourceByWorkSheet();
    void CalculateLine121Interest2ByWorkSheet();
    void CalculateLine221CarryingChargeByWorkSheet();

    bool getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent) override;
    long Validate(unsigned char mode, Messages &messages) override;
    void WriteNetfile(unsigned char mode, NetfileGenObjParamStru &out) override;

    // Line 12000/12010 - Taxable amount of dividends
    CFloatField FIELD(fld_Box32T3);                               // other than eligible, from slips
    CFloatField FIELD(fld_Box25T4PS);
    CFloatField FIELD(fld_Box11T5);
    CFloatField FIELD(fld_Box130T5013);
    CFloatField FIELD(fld_NonElgDivGrossup);
    CFloatField FIELD(fld_FromT3);                                // of both kinds, from slips
    CFloatField FIELD(fld_FromT4PS);
    CFloatField FIELD(fld_FromT5);
    CFloatField FIELD(fld_FromT5013);
    CFloatField FIELD(fld_DivTotal1);
    CFloatField FIELD(fld_OtherElgDiv);                           // eligible, received without a slip
    CFloatField FIELD(fld_OtherElgDivGrossup);
    CFloatField FIELD(fld_OtherNonElgDiv, linkedFrom(12010));     // other than eligible, received without a slip
    CFloatField FIELD(fld_OtherNonElgDivGrossup);
    CFloatField FIELD(fld_DivTotal2);
    CFloatField FIELD(fld_ws_F12010);
    CFloatField FIELD(fld_ws_F12000);

    // Line 12100 - Interest and other investment income
    CFloatField FIELD(fld_12100_T3);
    CFloatField FIELD(fld_12100_T5);
    CFloatField FIELD(fld_12100_T5013);
    CFloatField FIELD(fld_12100_Credit, linkedFrom(12100));       // credited, but not received
    CFloatField FIELD(fld_12100_FromNOA);                         // on a tax refund
    CFloatField FIELD(fld_foreign_source);
    DataWSForeignSource FIELD(fld_ws_foreign_source);
    CFloatField FIELD(fld_interest_2);                            // not on any slip
    DataWSOtherInterest FIELD(fld_ws_interest_2);
    CFloatField FIELD(fld_interest_Royalty);
    CFloatField FIELD(fld_interest_SubTotal);
    CFloatField FIELD(fld_interest_LastYear);                     // reported in previous years
    CFloatField FIELD(fld_interest);
    CFloatField FIELD(fld_interest_jointacct);                    // reported by the other holder

    // Line 22100 - Carrying charges and interest expenses
    CStringField FIELD(fld_charge_specify_1, 80);
    CFloatField  FIELD(fld_charge_1);                             // carrying charges
    DataWSF22100 FIELD(fld_ws_charge_1);
    CStringField FIELD(fld_charge_specify_2, 80);
    CFloatField  FIELD(fld_charge_2, linkedFrom(22100));          // interest expenses, the first amount without a worksheet
    CStringField FIELD(fld_charge_specify_3, 80);
    CFloatField  FIELD(fld_charge_3);                             // other charges
    CFloatField  FIELD(fld_22100, 22100);
    CBoolField   FIELD(fld_review_221);
    CFloatField  FIELD(fld_221_6782);                             // for minimum tax, lines 67820, 67840, 67860 and 67650
    CFloatField  FIELD(fld_221_6784);
    CFloatField  FIELD(fld_221_6786);
    CFloatField  FIELD(fld_221_6765);

    // Line 23500 - Social benefits repayment
    CFloatField FIELD(fld_F235_1);                                // 1  old age security pension, line 11300
    CFloatField FIELD(fld_F235_2);                                // 2  net federal supplements, line 14600
    CFloatField FIELD(fld_F235_3);                                // 3
    CFloatField FIELD(fld_F235_20_T4AOAS);                        // 4  overpayment recovered, box 20 of the T4A(OAS) slip
    CFloatField FIELD(fld_F235_5);                                // 5
    CFloatField FIELD(fld_F235_F23400);                           // 6  net income before adjustments, line 23400
    CFloatField FIELD(fld_F235_8_T4E);                            // 7  employment insurance benefits repayment; also 20
    CFloatField FIELD(fld_F235_F11700);                           // 8  universal child care benefit, line 11700
    CFloatField FIELD(fld_F235_RDSP_income);                      // 9  disability savings plan income, line 12500
    CFloatField FIELD(fld_F235_UUCB_after);                       // 10
    CFloatField FIELD(fld_F235_8);                                // 11
    CFloatField FIELD(fld_F235_F21300);                           // 12 child care benefit repayment, line 21300
    CFloatField FIELD(fld_F235_RDSP_income_repayment);            // 13 disability savings plan repayment, in line 23200
    CFloatField FIELD(fld_F235_RDSP_income_repayment_after);      // 14
    CFloatField FIELD(fld_F235_after_line213);                    // 15
    CFloatField FIELD(fld_F235_baseamt);                          // 16
    CFloatField FIELD(fld_F235_10);                               // 17
    CFloatField FIELD(fld_F235_line18);                           // 18
    CFloatField FIELD(fld_F235_12);                               // 19
    CFloatField FIELD(fld_F235_line21, 23500, linkedFrom(23500)); // 21

    // What the return tells the worksheet
    double m_amount9909 = 0, m_amount9910 = 0, m_amount9911 = 0, m_amount9912 = 0;        // interest on slips, by its kind
    double m_amount9911b = 0;
    double m_eiIncomeAddition = 0;                // to the income on which the benefits repayment depends
    double m_eiRepayableBenefits = 0;
    double m_eiRepaymentRate = 0;                 // in percent
    double m_netIncomeAddition = 0, m_netIncomeDeduction = 0;     // to and from line 11
};
