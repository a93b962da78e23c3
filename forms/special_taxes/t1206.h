#pragma once

#include "ostrel/form.h"

/// Form T1206, tax on split income (TOSI): for lines 23200, 40424 and 42000 of the return.
class TaxData_T1206New : public CTaxData_Form
{
public:
    TaxData_T1206New() : CTaxData_Form(FORM_T1206, "T1206") {}

    // In this order
    void CalculateTOSI();                                         // lines 1 to 22, and 31 to 33C
    void CalculateFederal();                                      // lines 23 to 30
    void CalculateProvincial();                                   // lines 34 to 52

    void CalculateProvincialLine15();                             // lines 31 to 33C alone

    bool getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent) override;
    void WriteNetfile(unsigned char mode, NetfileGenObjParamStru &out) override;

    // Only kept
    CFloatField FIELD(fld_A), FIELD(fld_B), FIELD(fld_C), FIELD(fld_D), FIELD(fld_E), FIELD(fld_F), FIELD(fld_G);

    // Part 1 - TOSI-adjusted net income
    CFloatField FIELD(fld_6835, 68330);                           // 1   taxable dividends that are split income
    CFloatField FIELD(fld_6834, 68340);                           // 2   of these, other than eligible
    CFloatField FIELD(fld_other_split_income);                    // 3
    CFloatField FIELD(fld_6836, 68360);                           // 4   total split income, for line 23200
    CFloatField FIELD(fld_NetInc);                                // 5
    CFloatField FIELD(fld_TOSIAdjInc);                            // 6

    // Part 2 - Federal tax on split income
    CFloatField FIELD(fld_TotalSplitIncome);                      // 7
    CFloatField FIELD(fld_taxonsplitincome);                      // 8   for line 40424
    CFloatField FIELD(fld_TOSITaxInc);                            // 8A
    CFloatField FIELD(fld_F41500);                                // 9
    CFloatField FIELD(fld_AfterF41500);                           // 10
    CFloatField FIELD(fld_F316Sch1);                              // 11  disability amounts, lines 31600 and 31800
    CFloatField FIELD(fld_F318Sch1);                              // 12
    CFloatField FIELD(fld_Line11);                                // 13
    CFloatField FIELD(fld_DisaCredit);                            // 14
    CFloatField FIELD(fld_AfterDisaCredit);                       // 15
    CFloatField FIELD(fld_6835_1);                                // 16
    CFloatField FIELD(fld_6834_1);                                // 17
    CFloatField FIELD(fld_noneligible_credit);                    // 19
    CFloatField FIELD(fld_eligible_dividend);                     // 18
    CFloatField FIELD(fld_eligible_credit);                       // 20
    CFloatField FIELD(fld_total_credit);                          // 21  dividend tax credit
    CFloatField FIELD(fld_tax_aftercredit);                       // 22
    CFloatField FIELD(fld_6837, 68370);                           //     the part of line 3 from foreign sources
    CFloatField FIELD(fld_6838, 68380);                           //     all income from foreign sources
    CPercentField FIELD(fld_ws_7a);                               //     the one divided by the other
    CFloatField FIELD(fld_F405Sch1);                              //     line 40500 of the return
    CFloatField FIELD(fld_foreign_credit);                        // 23
    CFloatField FIELD(fld_tax_afterforeigncredit);                // 24
    CFloatField FIELD(fld_F406_S1);                               // 25  line 40600 of the return
    CFloatField FIELD(fld_F416_S1);                               // 26  line 41600
    CFloatField FIELD(fld_after_F416_S1);                         // 27
    CFloatField FIELD(fld_F415Sch1);                              // 28  line 41500
    CFloatField FIELD(fld_after_F415Sch1);                        // 29
    CFloatField FIELD(fld_fed_split_tax);                         // 30  takes the place of lines 41700 and 41500

    // Part 3 - Provincial or territorial tax on split income
    CFloatField FIELD(fld_6836_1);                                // 31
    CPercentField FIELD(fld_prov_taxrate);                        // 32
    CFloatField FIELD(fld_prov_splittax_b4_credit);               // 33
    CFloatField FIELD(fld_Temp32);                                // 33A
    CPercentField FIELD(fld_Temp32Rate);                          // 33B
    CFloatField FIELD(fld_ProvTOSITaxInc);                        // 33C
    CFloatField FIELD(fld_F5844);                                 // 34  disability amounts of Form 428
    CFloatField FIELD(fld_F5848);                                 // 35
    CFloatField FIELD(fld_ProvDTCTotal);                          // 36
    CPercentField FIELD(fld_ProvDTCRate);                         // 37
    CFloatField FIELD(fld_ProvDisaCredit);                        // 38
    CFloatField FIELD(fld_ProvAfterDisaCredit);                   // 39
    CFloatField FIELD(fld_eligible_dividend_1);                   // 40
    CPercentField FIELD(fld_eligible_prov_credit_rate);           // 41
    CFloatField FIELD(fld_eligible_prov_credit);                  // 42
    CFloatField FIELD(fld_noneligible_dividend_1);                // 43
    CPercentField FIELD(fld_noneligible_prov_credit_rate);        // 44
    CFloatField FIELD(fld_noneligible_prov_credit);               // 45
    CFloatField FIELD(fld_total_prov_credit);                     // 46  dividend tax credit
    CFloatField FIELD(fld_prov_splitax_aftercredit);              // 47
    CFloatField FIELD(fld_6837_1);                                // a   the non-business parts of lines 68370 and 68380
    CBoolField  FIELD(fld_6837_1_overwrite);
    CFloatField FIELD(fld_6838_1);                                // b
    CBoolField  FIELD(fld_6838_1_overwrite);
    CPercentField FIELD(fld_ws_rate46);                           //     the one divided by the other
    CFloatField FIELD(fld_20_a);                                  //     the credit of form T2036
    CFloatField FIELD(fld_prov_foreigncredit);                    // 49
    CFloatField FIELD(fld_prov_splittax_afterforeigncredit);      // 50
    CFloatField FIELD(fld_linefrom_provtax);                      // 51  the tax of Form 428
    CFloatField FIELD(fld_prov_splitax);                          // 52  for line 42800
};
