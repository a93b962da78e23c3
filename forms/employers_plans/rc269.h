#pragma once

#include "ostrel/form.h"

/// Form RC269, contributions to a pension plan or social security arrangement of a country other than the United States: for
/// lines 20600 and 20700 of the return, and a credit beside line 30800.
class TaxData_RC269 : public CTaxData_Form
{
public:
    TaxData_RC269() : CTaxData_Form(FORM_RC269, "RC269") {}

    void Calculate01();

    bool getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent) override;
    long Validate(unsigned char mode, Messages &messages) override;
    void Warning(Messages &messages) override;
    void WriteNetfile(unsigned char mode, NetfileGenObjParamStru &out) override;

    // Part 1 - Contributions to a foreign social security arrangement
    CFloatField FIELD(fld_cpp_months, start(12));                 // A  months during which CPP applied
    CFloatField FIELD(fld_YMPE);                                  // B  maximum pensionable earnings
    CFloatField FIELD(fld_YAMPE);                                 // C  additional maximum pensionable earnings
    CFloatField FIELD(fld_BasicExempt);                           // D  maximum basic exemption
    CFloatField FIELD(fld_cpp_earning);                           // 1
    CFloatField FIELD(fld_qpp_earning);                           // 2
    CFloatField FIELD(fld_selfemp_inc);                           // 3
    CFloatField FIELD(fld_51180, 51180, was("fld_5118"));         // 4  earnings that bore the foreign contributions
    CFloatField FIELD(fld_total_earning);                         // 5
    CFloatField FIELD(fld_pension_earning);                       // 6
    CFloatField FIELD(fld_YMPE1);                                 // 7
    CFloatField FIELD(fld_IncSubj2ndCPP);                         // 8  subject to second additional contributions
    CFloatField FIELD(fld_Line7);                                 // 9
    CFloatField FIELD(fld_cpp_exempt);                            // 10
    CFloatField FIELD(fld_IncSubj1stCPP);                         // 11 subject to base and first additional contributions
    CFloatField FIELD(fld_1stCppInc_1);                           // 12
    CFloatField FIELD(fld_BaseCPP);
    CFloatField FIELD(fld_F30800);                                // 13 from the return
    CFloatField FIELD(fld_F31000);                                // 14 from the return
    CFloatField FIELD(fld_ln15);                                  // 15
    CFloatField FIELD(fld_ln16);                                  // 16 room for the credit
    CFloatField FIELD(fld_1stCppInc_2);                           // 17
    CFloatField FIELD(fld_EnhCPP);
    CFloatField FIELD(fld_2ndCppInc_1);                           // 18
    CFloatField FIELD(fld_2ndCPP);
    CFloatField FIELD(fld_AddnCPP);                               // 19
    CFloatField FIELD(fld_F22215);                                // 20 from the return
    CFloatField FIELD(fld_F22200);                                // 21 from the return
    CFloatField FIELD(fld_ln22);                                  // 22
    CFloatField FIELD(fld_ln23);                                  // 23
    CFloatField FIELD(fld_ln23_1);                                // 24
    CFloatField FIELD(fld_ln24);
    CFloatField FIELD(fld_ln25);                                  // 25
    CFloatField FIELD(fld_ln26);                                  // 26 room for the deduction
    CFloatField FIELD(fld_51190, 51190);                          // 27 the foreign contributions
    CFloatField FIELD(fld_51200, 51200, was("fld_5120"));         // 28 the credit
    CFloatField FIELD(fld_ln29);                                  // 29
    CFloatField FIELD(fld_51201, 51201);                          // 30 the deduction
    CFloatField FIELD(fld_ln31);                                  // 31

    // Part 2 - Contributions to an employer-sponsored pension plan
    CFloatField FIELD(fld_51210, 51210);                          // 1
    CFloatField FIELD(fld_Line20PartA);                           // 2
    CFloatField FIELD(fld_Line24PartA);                           // 3
    CFloatField FIELD(fld_partB_2);                               // 4  what Part 1 had no room for
    CFloatField FIELD(fld_partB_3);                               // 5
    CFloatField FIELD(fld_51220, 51220);                          // 6  resident compensation
    CFloatField FIELD(fld_partB_4);                               // 8
    CFloatField FIELD(fld_partB_5);                               // 9
    CFloatField FIELD(fld_partB_6);                               // 10 for line 20700
    CFloatField FIELD(fld_51220_1);                               // 11
    CFloatField FIELD(fld_partC_1);                               // 13
    CFloatField FIELD(fld_purchase_limit);                        // 14
    CFloatField FIELD(fld_51230, 51230);                          // 15 for line 20600

private:
    void calculatePart1();
    void calculatePart2();
};
