#include "t2017.h"

#include "ostrel/checks.h"
#include "ostrel/netfile.h"
#include "ostrel/util.h"

void TaxData_T2017New::Calculate01()
{
    fld_66844 = fld_b4_66831 + fld_66831 + fld_66832;
    fld_B1 = fld_66843 - fld_66844;
    fld_66850 = fld_Line11 + fld_66833 + fld_66834;
    fld_LineE = fld_66883 - fld_66850;
    fld_line13 = fld_B1 + fld_LineE;

    fld_line13_1 = fld_line13;
    fld_After_66920 = fld_66910 - fld_66920;
    fld_line19 = fld_line13_1 + fld_After_66920;
    fld_After66935 = fld_66930 - fld_66935;
    fld_After66939 = fld_66937 - fld_66939;
    fld_LineH = fld_66960 - fld_66990;
    fld_Line24 = fld_line19 + fld_After66935 + fld_After66939 + fld_LineH;
    fld_67060 = fld_Line24 + fld_67030;
}

long TaxData_T2017New::Validate(unsigned char, Messages &messages)
{
    return addSentences(messages, {
        {exceeds(fld_66905, fld_66850), "Field 66905 cannot be greater than field 66850.", &fld_66905},
        {!isZero(fld_66905) && isZero(fld_66883), "Field 66905 requires an amount in field 66883.", &fld_66883},
    });
}

void TaxData_T2017New::WriteNetfile(unsigned char, NetfileGenObjParamStru &out) { writeLines(fields(), out); }
