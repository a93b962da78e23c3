#pragma once

#include "forms/optional_form.h"

/// Form T691, alternative minimum tax: for lines 40427 and 41700 of the return. The numbers in the comments are the lines of
/// the form; many fields are named after the lines of earlier years.
class TaxData_T691New : public OptionalForm
{
public:
    TaxData_T691New() : OptionalForm(FORM_T691, "T691") {}

    // In this order. The return works out its basic federal tax and its foreign tax credit after the first.
    int CalculateToLine65andMinitaxCarryOverAndLine102();         // Parts 1, 2 and 9, Part 8 to line 12, Part 6 to line 7
    int CalculateToLine95();                                      // Parts 3 to 5
    int CalculateToEnd();

    void calcF67860();                                            // Part 9 alone
    double getProvAMTAmount() const;                              // on which provinces levy their minimum tax
    bool isUsed() const override;                                 // it is due, or that of earlier years is carried over

    bool getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent) override;
    void WriteNetfile(unsigned char mode, NetfileGenObjParamStru &out) override;

    // Part 1 - Adjusted taxable income and minimum amount
    CFloatField  FIELD(fld_1);                                    // 1   taxable income, also where it is negative
    CFloatField  FIELD(fld_2);                                    // 2   film property: allowance and carrying charges
    CFloatField  FIELD(fld_3);                                    // 3   its net income before them
    CFloatField  FIELD(fld_6782, 67820);                          // 4
    CFloatField  FIELD(fld_5);                                    // 5   rental property: allowance and carrying charges
    CFloatField  FIELD(fld_6);                                    // 6   its net income before them
    CFloatField  FIELD(fld_6783, 67830);                          // 7
    CFloatField  FIELD(fld_8);                                    // 8   losses from partnerships that are tax shelters
    CFloatField  FIELD(fld_9);                                    // 9   deductible for properties that are tax shelters
    CFloatField  FIELD(fld_10);                                   // 10  carrying charges for an interest in a partnership
    CFloatField  FIELD(fld_6784, 67840);                          // 11
    CFloatField  FIELD(fld_page1_result);                         // 12

    CFloatField  FIELD(fld_page1_result_1);                       // 13
    CFloatField  FIELD(fld_ResPropFlowthru);                      // 14  resource property and flow-through shares, from Part 9
    CBoolField   FIELD(fld_CapGain_overwrite);
    CFloatField  FIELD(fld_CapGain);                              // 15  capital gains
    CFloatField  FIELD(fld_MtgForeClse);                          // 16  of these, from foreclosures and repossessions
    CFloatField  FIELD(fld_67880, 67880);                         // 17  exempt under a tax treaty
    CFloatField  FIELD(fld_67870, 67870);                         // 18  from graduated rate estates
    CFloatField  FIELD(fld_AfterF67870);                          // 19
    CFloatField  FIELD(fld_B4F12700);                             // 20
    CFloatField  FIELD(fld_F12700);                               // 21  taxable capital gains
    CFloatField  FIELD(fld_AfF12700);                             // 22
    CFloatField  FIELD(fld_CapGainPart);                          // 23  their non-taxable part
    CFloatField  FIELD(fld_68230Plus68250FromT1170);              // 24  gains on gifts of listed securities
    CFloatField  FIELD(fld_68231FromT1170);                       // 25
    CFloatField  FIELD(fld_FromT1170);                            // 26
    CFloatField  FIELD(fld_ResultT1170);
    CFloatField  FIELD(fld_ResultB4SecOption);                    // 27
    CFloatField  FIELD(fld_T4Box39_91);                           // 28  security options deduction, paragraph 110(1)(d)
    CFloatField  FIELD(fld_B4F67910);                             // 29  from form T1212
    CFloatField  FIELD(fld_67910, 67910);                         // 30
    CFloatField  FIELD(fld_67914, 67914);                         // 31  gifts of securities acquired under an option plan
    CFloatField  FIELD(fld_67914_a);
    CFloatField  FIELD(fld_Line32);                               // 32
    CFloatField  FIELD(fld_Line33);                               // 33

    CFloatField  FIELD(fld_Line33_1);                             // 34
    CFloatField  FIELD(fld_Line35);                               // 35  security options deduction, paragraph 110(1)(d.1)
    CFloatField  FIELD(fld_Line36);                               // 36  of a prospector or grubstaker
    CFloatField  FIELD(fld_Line37);                               // 37  of a deferred profit-sharing plan
    CFloatField  FIELD(fld_67918, 67918);                         // 38
    CFloatField  FIELD(fld_B4F67920);                             // 39  partnership losses of other years, without an election
    CFloatField  FIELD(fld_67920, 67920);                         // 40  with one
    CFloatField  FIELD(fld_AfF67920);                             // 41  non-capital losses, from allowances and charges
    CFloatField  FIELD(fld_67922, 67922);                         // 42  net capital losses of other years, not deductible here
    CFloatField  FIELD(fld_AfF67922);                             // 43
    CFloatField  FIELD(fld_ResultLine46);                         // 44
    CFloatField  FIELD(fld_F25100);                               // 45  limited partnership losses of other years
    CFloatField  FIELD(fld_AfF25100);                             // 46
    CFloatField  FIELD(fld_Line49);                               // 47
    CFloatField  FIELD(fld_F25200);                               // 48  non-capital losses of other years
    CFloatField  FIELD(fld_AfF25200);                             // 49
    CFloatField  FIELD(fld_Line52);                               // 50
    CFloatField  FIELD(fld_F21200);                               // 51  union dues
    CFloatField  FIELD(fld_F21400);                               // 52  child care expenses
    CFloatField  FIELD(fld_CreditLine55);                         // 53

    CFloatField  FIELD(fld_CreditLine55_1);                       // 54
    CFloatField  FIELD(fld_F21500);                               // 55  disability supports
    CFloatField  FIELD(fld_F21900);                               // 56  moving expenses
    CFloatField  FIELD(fld_F22200);                               // 57  pension plan contributions on self-employment
    CFloatField  FIELD(fld_F22215);                               // 58  enhanced contributions on employment
    CFloatField  FIELD(fld_F22300);                               // 59  parental insurance premiums on self-employment
    CFloatField  FIELD(fld_F23100);                               // 60  clergy residence
    CFloatField  FIELD(fld_F24400);                               // 61  armed forces and police
    CFloatField  FIELD(fld_F25500);                               // 62  northern residents
    CFloatField  FIELD(fld_CreditLine65);                         // 63
    CFloatField  FIELD(fld_InterstF22100);                        // 64  of line 22100: interest
    CFloatField  FIELD(fld_PremiumF22100);                        // 65  life insurance premiums
    CFloatField  FIELD(fld_FinExpF22100);                         // 66  financing expenses
    CFloatField  FIELD(fld_InvestFeeF22100);                      // 67  investment counsel fees
    CFloatField  FIELD(fld_67924, 67924);                         // 68
    CFloatField  FIELD(fld_F22900);                               // 69  other employment expenses
    CFloatField  FIELD(fld_CommExp);                              // 70  of these: as a commission employee
    CFloatField  FIELD(fld_LegalExp);                             // 71  legal and accounting
    CFloatField  FIELD(fld_RepayExp);                             // 72  salary and wages repaid
    CFloatField  FIELD(fld_ExcessEPSP);                           // 73  excess amounts of a profit sharing plan
    CFloatField  FIELD(fld_FrfeitEPSP);                           // 74  forfeited amounts
    CFloatField  FIELD(fld_RepayWageLoss);                        // 75  wage loss replacement repaid
    CFloatField  FIELD(fld_67926, 67926);                         // 76
    CFloatField  FIELD(fld_OfceEmpyExp);                          // 77
    CFloatField  FIELD(fld_CreditLine79);                         // 78
    CFloatField  FIELD(fld_ResultTopup);                          // 80
    CFloatField  FIELD(fld_ResultBefore);                         // 81
    CFloatField  FIELD(fld_ResultTotal);                          // 82

    CFloatField  FIELD(fld_ResultTotal_1);                        // 83
    CFloatField  FIELD(fld_from_F120);                            // A   taxable dividends
    CFloatField  FIELD(fld_from_F180);                            // B   of these, other than eligible
    CFloatField  FIELD(fld_44_e);                                 // 84
    CFloatField  FIELD(fld_F120MinusF180);                        // C
    CFloatField  FIELD(fld_44_f);                                 // 85
    CFloatField  FIELD(fld_DvndCredit);                           // 86  the gross-up of dividends
    CFloatField  FIELD(fld_F25400);                               // 87  lifetime capital gains exemption
    CFloatField  FIELD(fld_CapGainReductionCredit);
    CFloatField  FIELD(fld_Credit89);                             // 88
    CFloatField  FIELD(fld_F25395);                               // 89  deduction for a qualifying business transfer
    CFloatField  FIELD(fld_Credit90);
    CFloatField  FIELD(fld_Line91);                               // 90
    CFloatField  FIELD(fld_Credit92);                             // 91
    CFloatField  FIELD(fld_B4AdjTaxInc);                          // 92
    CFloatField  FIELD(fld_AdjTaxInc);                            // 93  adjusted taxable income
    CFloatField  FIELD(fld_NetAdjTaxInc);                         // 95  above the basic exemption
    CFloatField  FIELD(fld_GrossMiniAmt);                         // 97
    CFloatField  FIELD(fld_F33800);                               // 98  non-refundable tax credits
    CFloatField  FIELD(fld_F33800Result);
    CFloatField  FIELD(fld_F34900);                               // 99  donations and gifts
    CFloatField  FIELD(fld_F34900Result);
    CFloatField  FIELD(fld_LoggingCredit);                        // 100
    CFloatField  FIELD(fld_Sec119Credit);                         // 101 credit of a former resident
    CFloatField  FIELD(fld_B4MinAmt);                             // 102
    CFloatField  FIELD(fld_MinAmt);                               // 103 minimum amount

    // Part 2 - Basic federal tax
    CFloatField  FIELD(fld_60);                                   // 1   line 40400 of the return
    CFloatField  FIELD(fld_35000_2);                              // 2   non-refundable tax credits
    CFloatField  FIELD(fld_40425, 40425);                         // 3   dividend tax credit
    CFloatField  FIELD(fld_64);                                   // 4
    CFloatField  FIELD(fld_TaxB4MTCarryOver);                     // 5
    CFloatField  FIELD(fld_MTCarryOver);                          // 6   from Part 8
    CFloatField  FIELD(fld_BasicFedTax);                          // 7

    // Part 3 - Regular net federal tax payable
    CFloatField  FIELD(fld_BasicFedTax_1);                        // 1
    CFloatField  FIELD(fld_NonResiSurtax);                        // 2   surtax on business income earned outside Canada
    CFloatField  FIELD(fld_FromT2203);                            // 3   its part, with several jurisdictions
    CFloatField  FIELD(fld_part3_4);                              // 4
    CFloatField  FIELD(fld_RecaptureInvTaxCredit);                // 5
    CFloatField  FIELD(fld_69);                                   // 6
    CFloatField  FIELD(fld_FedFrgnTC);                            // 7   foreign tax credit
    CFloatField  FIELD(fld_fed_loggingcredit);                    // 8
    CFloatField  FIELD(fld_72);                                   // 9
    CFloatField  FIELD(fld_FedTaxPayable);                        // 10
    CFloatField  FIELD(fld_FedPolTC);                             // 11  political contribution tax credit
    CFloatField  FIELD(fld_ITCFromT2038);                         // 12  investment tax credit
    CFloatField  FIELD(fld_41400, 41400);                         // 13  labour-sponsored funds tax credit
    CFloatField  FIELD(fld_B4RegFedTaxPayable);                   // 14
    CFloatField  FIELD(fld_RegFedTaxPayable);                     // 15

    // Part 4 - Special foreign tax credit
    CFloatField  FIELD(fld_79);                                   // 1   foreign business income
    CFloatField  FIELD(fld_80);                                   // 2   foreign non-business income
    CFloatField  FIELD(fld_67940, 67940);                         // 3   non-taxable part of foreign capital gains
    CFloatField  FIELD(fld_81);                                   // 4
    CFloatField  FIELD(fld_83);                                   // 6   foreign income limit
    CFloatField  FIELD(fld_84_a);                                 // 7   foreign non-business income tax paid
    CFloatField  FIELD(fld_84);
    CFloatField  FIELD(fld_85);                                   // 8   foreign business income tax paid
    CFloatField  FIELD(fld_86);                                   // 9
    CFloatField  FIELD(fld_87);                                   // 10
    CFloatField  FIELD(fld_SpclFrgnTC);                           // 11

    // Part 5 - Obligation to pay alternative minimum tax
    CFloatField  FIELD(fld_MinAmt_1);                             // 1
    CFloatField  FIELD(fld_SpclFrgnTC_1);                         // 2
    CFloatField  FIELD(fld_NetMinTaxPayable);                     // 3
    CFloatField  FIELD(fld_RegFedTaxPayable_1);                   // 4
    CFloatField  FIELD(fld_93);                                   // 5   surtax
    CFloatField  FIELD(fld_94);                                   // 6
    CFloatField  FIELD(fld_part5_AfSurTax);                       // 7
    CFloatField  FIELD(fld_part5_8);                              // 8   investment tax credit
    CFloatField  FIELD(fld_part5_9);                              // 9   from Part D of form T2038
    CFloatField  FIELD(fld_part5_10);                             // 10
    CFloatField  FIELD(fld_part5_10_1);                           // only kept
    CFloatField  FIELD(fld_95);                                   // 11  at 0 no minimum tax is due

    // Part 6 - Federal tax payable under alternative minimum tax
    CFloatField  FIELD(fld_96);                                   // 1   basic federal tax
    CFloatField  FIELD(fld_Line20T1206);                          // 2   line 22 of form T1206
    CFloatField  FIELD(fld_98);                                   // 3
    CFloatField  FIELD(fld_99);                                   // 4   minimum amount
    CFloatField  FIELD(fld_100);                                  // 5
    CFloatField  FIELD(fld_Line20T1206_1);                        // 6
    CFloatField  FIELD(fld_102);                                  // 7
    CFloatField  FIELD(fld_103);                                  // 8   net minimum tax payable
    CFloatField  FIELD(fld_part6_9);                              // 9   surtax on business income earned outside Canada
    CFloatField  FIELD(fld_part6_10);                             // 10  its part, with several jurisdictions
    CFloatField  FIELD(fld_part6_11);                             // 11
    CFloatField  FIELD(fld_part6_12);                             // 12
    CFloatField  FIELD(fld_Line24T1206);                          // 13
    CFloatField  FIELD(fld_67930, 67930);                         // 14  for line 41700

    // Part 7 - Additional taxes paid for minimum tax carryover
    CFloatField  FIELD(fld_MinAmt_2);                             // 1
    CFloatField  FIELD(fld_BasicFedTax_2);                        // 2
    CFloatField  FIELD(fld_part7_RecapITC);                       // 3
    CFloatField  FIELD(fld_part7_4);                              // 4
    CFloatField  FIELD(fld_part7_LoggingTC);                      // 5
    CFloatField  FIELD(fld_F41600);                               // 6
    CFloatField  FIELD(fld_part7_7);                              // 7
    CFloatField  FIELD(fld_part7_8);                              // 8
    CFloatField  FIELD(fld_part7_9);                              // 9   special foreign tax credit
    CFloatField  FIELD(fld_part7_10);                             // 10  foreign tax credit
    CFloatField  FIELD(fld_part7_AfFTC);                          // 11
    CFloatField  FIELD(fld_taxForSpecialFTC);                     // 12  the numerator, the line, the denominator
    CFloatField  FIELD(fld_115);
    CFloatField  FIELD(fld_taxAllForeign);
    CFloatField  FIELD(fld_116);                                  // 13
    CFloatField  FIELD(fld_CarryOverAdd);                         // 14

    // Part 8 - Applying a minimum tax carryover from previous years
    CFloatField  FIELD(fld_CarryOverLastY, was("fld_118"));       // 1
    CFloatField  FIELD(fld_119);                                  // 2   tax before the carryover
    CFloatField  FIELD(fld_part8_3);                              // 3   recapture of investment tax credit
    CFloatField  FIELD(fld_part8_4);                              // 4
    CFloatField  FIELD(fld_FedTaxT1206_1);                        // 5   tax on split income
    CFloatField  FIELD(fld_part8_6);                              // 6   logging tax credit
    CFloatField  FIELD(fld_part8_7);                              // 7   line 41600 of the return
    CFloatField  FIELD(fld_part8_8);                              // 8
    CFloatField  FIELD(fld_121);                                  // 9
    CFloatField  FIELD(fld_122);                                  // 10  minimum amount
    CFloatField  FIELD(fld_MaxCarryOver);                         // 11
    CBoolField   FIELD(fld_ws_overwrite_CarryOverApplied);
    CFloatField  FIELD(fld_CarryOverApplied, was("fld_124"));     // 12  for line 40427
    CFloatField  FIELD(fld_125);                                  // 13
    CFloatField  FIELD(fld_126);                                  // 14  additional taxes, from Part 7
    CFloatField  FIELD(fld_127);                                  // 15
    CFloatField  FIELD(fld_128);                                  // 16  what is left of the oldest year, and lapses
    CFloatField  FIELD(fld_CarryOverNextY);                       // 17

    // Part 9 - Resource property and flow-through shares
    CFloatField  FIELD(fld_12);                                   // 1   expenditures, allowances and carrying charges
    CFloatField  FIELD(fld_IncGas);                               // 2   income from production
    CFloatField  FIELD(fld_IncFrgnRes);                           // 3   from foreign resource properties
    CFloatField  FIELD(fld_IncCls43);                             // 4   from property of Class 43.1 or 43.2
    CFloatField  FIELD(fld_15);                                   // 5
    CFloatField  FIELD(fld_67860, 67860);                         // 6

    // As they are filed
    CFloatField  FIELD(fld_t1con_6782, 67820);
    CFloatField  FIELD(fld_t1con_6783, 67830);
    CFloatField  FIELD(fld_t1con_6784, 67840);
    CFloatField  FIELD(fld_t1con_6786, 67860);
    CFloatField  FIELD(fld_t1con_67924, 67924);
    CFloatField  FIELD(fld_t1con_67926, 67926);
    CStringField FIELD(fld_t1con_6790, 10, line(67900));          // only kept

    // What the return tells the form
    double m_capGainFromSch3 = 0;                                 // line 19700 of Schedule 3
    double m_t1conAmounts[4] = {};                                // with one of them, certain empty lines are filed as 1

private:
    void calculateAdditions();
    void calculateNonTaxableGains();
    void calculateDeductionsAddedBack();
    void calculateMinimumAmount();
    void calculateCarryoverApplied();
    void calculateRegularTax();
    void calculateSpecialForeignTaxCredit();
    void calculateAdditionalTaxes();
    void calculateFiledAmounts();
};
