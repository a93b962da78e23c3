#pragma once

#include "ostrel/form.h"

/// Form T2017, reserves on dispositions of capital property: for line 19200 of Schedule 3. Last year's reserves are added,
/// this year's subtracted. QBT is a qualifying business transfer, QCC a qualifying cooperative conversion.
class TaxData_T2017New : public CTaxData_Form
{
public:
    TaxData_T2017New() : CTaxData_Form(FORM_T2017, "T2017") {}

    void Calculate01();
    void Calculate02() override { Calculate01(); }

    bool getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent) override;
    long Validate(unsigned char mode, Messages &messages) override;
    void WriteNetfile(unsigned char mode, NetfileGenObjParamStru &out) override;

    // A. Qualified farm or fishing property
    CFloatField FIELD(fld_66843, 66843);                          // 1  last year
    CFloatField FIELD(fld_b4_66831);                              // 2  this year
    CFloatField FIELD(fld_66831, 66831);                          // 3  under a QBT
    CFloatField FIELD(fld_66832, 66832);                          // 4  under a QCC
    CFloatField FIELD(fld_66844, 66844);                          // 5
    CFloatField FIELD(fld_B1);                                    // 6

    // B. Qualified small business corporation shares
    CFloatField FIELD(fld_66883, 66883);                          // 7  last year
    CFloatField FIELD(fld_Line11);                                // 8  this year
    CFloatField FIELD(fld_66833, 66833);                          // 9  under a QBT
    CFloatField FIELD(fld_66834, 66834);                          // 10 under a QCC
    CFloatField FIELD(fld_66850, 66850);                          // 11
    CFloatField FIELD(fld_LineE);                                 // 12
    CFloatField FIELD(fld_line13);                                // 13
    CFloatField FIELD(fld_66905, 66905);                          // 14 the most recent reserves in line 11
    CFloatField FIELD(fld_line13_1);                              // 15

    // C. Other property, to a child
    CFloatField FIELD(fld_66910, 66910);                          // 16
    CFloatField FIELD(fld_66920, 66920);                          // 17
    CFloatField FIELD(fld_After_66920);                           // 18
    CFloatField FIELD(fld_line19);                                // 19

    // D. Other property, under a QBT
    CFloatField FIELD(fld_66930, 66930);                          // 20
    CFloatField FIELD(fld_66935, 66935);                          // 21
    CFloatField FIELD(fld_After66935);                            // 22

    // E. Other property, under a QCC
    CFloatField FIELD(fld_66937, 66937);                          // 23
    CFloatField FIELD(fld_66939, 66939);                          // 24
    CFloatField FIELD(fld_After66939);                            // 25

    // All other dispositions
    CFloatField FIELD(fld_66960, 66960);                          // 26
    CFloatField FIELD(fld_66990, 66990);                          // 27
    CFloatField FIELD(fld_LineH);                                 // 28
    CFloatField FIELD(fld_Line24);                                // 29

    CFloatField FIELD(fld_67030, 67030);                          // 30 dispositions before November 13, 1981
    CFloatField FIELD(fld_67060, 67060);                          // 31
};
