// What the return files electronically: its lines, and answers and supporting amounts under codes of their own.
#include "t1.h"

#include "ostrel/netfile.h"
#include "ostrel/util.h"

#include <cmath>

namespace {

struct Record
{
    int code;                                     // mostly the line of the form
    void (*write)(int code, double value, NetfileGenObjParamStru &out);
    double value;
    bool applies = true;
};

constexpr auto dollars = NETFILE_DOLLAR_VALUE_Func;
constexpr auto dollarsOr1 = NETFILE_DOLLAR_VALUE_IFZEROTHENONE_Func;              // where a zero must be seen to be meant
constexpr auto cents = NETFILE_DOLLARCENT_VALUE_Func;
constexpr auto number = NETFILE_NUMERIC_VALUE_Func;
constexpr double yes = 1, no = 2;

void write(NetfileGenObjParamStru &out, std::initializer_list<Record> records)
{
    for (const Record &record : records) {
        if (record.applies)
            record.write(record.code, record.value, out);
    }
}

} // namespace

void TaxData_T1New::WriteNetfile(unsigned char mode, NetfileGenObjParamStru &out)
{
    const ENUMTYPE_PROVINCE province = getMainTaxProvince();
    const bool quebec = province == PROVINCE_QC, yukon = province == PROVINCE_YT;
    const bool residentForPartOfYear = IsImmigrant() || IsEmmigrant();
    const bool noAdjustment = isPositive(fld_207) && isZero(fld_206);
    const bool refund = !(fld_483 > 0);
    const bool ontarioDonation = refund && province == PROVINCE_ON && isPositive(fld_465);
    const bool reportSpouse = m_bSpouseFlag || fld_nMaritalStatus == WIDOWED;
    const double spouseNetIncome = std::round(fld_ws_spouseinc.fld_SpouseIncomeLine236);

    write(out, {
        // Total income
        {17700, number, 5, m_bWriteRecord17700},
        {10100, dollars, fld_101},
        {53470, dollars, fld_ws_5347, isPositive(fld_ws_5347)},
        {10105, dollars, fld_10105},
        {10120, dollars, fld_102},
        {10130, dollars, fld_103},
        {10400, dollars, fld_104},
        {9916, dollars, fld_ws_10400.fld_ws_9916},
        {11300, dollars, fld_113, !isZero(fld_113)},
        {9917, number, yes, isZero(fld_113) && IsAgeNotUnder65()},                      // 65 and no old age security
        {11400, dollars, fld_114},
        {55550, number, fld_ws_5555},                                                   // months of disability benefits
        {55400, number, fld_ws_5540},                                                   // months of retirement benefits
        {55660, dollars, fld_ws_5566},                                                  // retirement benefits
        {11410, dollars, fld_11410},
        {11500, dollars, fld_115},
        {9907, dollars, fld_ws_11500.fld_ws_9907},                                      // annuities
        {11600, dollars, fld_PensionSplitInc},
        {11700, dollars, fld_UUCB},
        {11701, dollars, fld_185},
        {11900, dollars, fld_119},
        {11905, dollars, fld_11905},
        {12000, dollars, fld_12000},
        {12010, dollars, fld_12010},
        {12100, dollars, fld_121},
        {12200, dollars, fld_122},
        {53300, number, fld_ws_12200.fld_5330 == 0 ? yes : no, !isZero(fld_122)},       // tax shelter or inactive business
        {12500, dollars, fld_125},
        {12799, dollars, fld_12799},
        {12800, dollars, fld_12800},
        {12900, dollars, fld_129},
        {9908, dollars, fld_ws_129.fld_ws_9908},                                        // annuity payments
        {55080, dollars, fld_ws_129.fld_ws_5508},                                       // Home Buyers' Plan
        {55110, dollars, fld_ws_129.fld_ws_5511},                                       // Lifelong Learning Plan
        {12905, dollars, fld_12905},
        {12906, dollars, fld_12906},
        {13000, dollars, fld_130},
        {13010, dollars, fld_13010},
        {14400, dollars, fld_144},
        {14500, dollars, fld_145},
        {14600, dollars, fld_146},
        {15000, dollars, fld_150},

        // Income of the part of the year in which the taxpayer was not a resident, and the spouse's in both parts
        {52920, dollarsOr1, atLeastZero(fld_ws_15000.fld_5292), residentForPartOfYear},
        {52930, dollarsOr1, atLeastZero(fld_ws_15000.fld_5293), residentForPartOfYear},
        {52630, dollarsOr1, atLeastZero(fld_ws_spouseinc.fld_5263), residentForPartOfYear && CanClaimSpouse()},
        {52670, dollarsOr1, atLeastZero(fld_ws_spouseinc.fld_5267), residentForPartOfYear && CanClaimSpouse()},
        {52080, dollarsOr1, fld_ws_52080, (mode & 1) && IsDeceased() && fld_ws_bTaxBnfry},    // taxed to a beneficiary

        // Net income
        {20600, dollars, fld_206, !noAdjustment},
        {9922, number, yes, noAdjustment},                                              // no pension adjustment
        {20700, dollars, fld_207},
        {20800, dollars, fld_208},
        {20805, dollars, fld_20805},
        {20810, dollars, fld_20810},
        {21000, dollars, fld_PensionSplitDeduction},
        {21200, dollars, fld_212},
        {21300, dollars, fld_213},
        {21400, dollars, fld_214},
        {21500, dollars, fld_215},
        {21700, dollars, fld_21700},
        {21699, dollars, fld_21699},
        {21900, dollars, fld_219},
        {22000, dollars, fld_220},
        {21999, dollars, fld_21999},
        {22100, dollars, fld_221},
        {22200, cents, fld_222},
        {22215, cents, fld_22215},
        {22400, dollars, fld_224},
        {22900, dollars, fld_229},
        {23100, dollars, fld_231},
        {23200, dollars, fld_232},
        {53590, dollars, fld_ws_23200.fld_ws_232_5359},                                 // shareholder's loan repaid
        {54790, dollars, fld_ws_23200.fld_ws_232_5479_total},                           // employment insurance repaid
        {53370, dollars, fld_ws_23200.fld_ws_232_5337},                                 // capital cost allowance on films
        {53510, dollars, fld_ws_23200.fld_ws_232_5351_total},                           // old age security repaid
        {55360, dollars, fld_ws_23200.fld_ws232_RDSP_repayment},                        // disability savings plan, repaid
        {23500, cents, fld_235},

        // Taxable income
        {24400, dollars, fld_244},
        {24900, dollars, fld_249},
        {25000, dollars, fld_250},
        {25100, dollars, fld_251},
        {53530, dollars, fld_ws_25100.fld_ws_5353},                                     // losses of 1986 and 1987
        {67920, dollars, fld_ws_25100.fld_ws_6792},                                     // losses of tax shelters
        {25200, dollars, atLeastZero(fld_252 - fld_ws_25200.fld_ws_5492 - fld_ws_25200.fld_ws_5496)},
        {54920, dollars, fld_ws_25200.fld_ws_5492},                                     // farming or fishing losses
        {54960, dollars, fld_ws_25200.fld_ws_5496},                                     // restricted farm losses
        {25300, dollars, fld_253},
        {25395, dollars, fld_25395},
        {25400, dollars, fld_254},
        {25500, dollars, fld_255},
        {25600, dollars, fld_256},
        {26000, dollars, fld_260},
    });

    WriteNetfileFromSch1(mode, out);

    write(out, {
        // Refund or balance owing
        {42100, cents, fld_421, !quebec},
        {42800, cents, fld_428},
        {43200, cents, fld_432, yukon},
        {43500, cents, fld_435},
        {43700, cents, fld_437},
        {53490, cents, fld_ws_43700.fld_ws_5349, !quebec},                              // deducted in Quebec
        {53500, dollars, fld_ws_43700.fld_ws_5350, !quebec},                            // and from which income
        {43800, cents, fld_438, quebec},
        {44000, cents, fld_440, quebec},
        {44100, cents, fld_441, yukon},
        {44800, cents, fld_448},
        {45000, cents, fld_450},
        {45200, cents, fld_452},
        {52300, dollars, fld_ws_spouseinc.fld_5230, CanClaimSpouse()},                  // foreclosures and repossessions
        {53680, dollars, fld_ws_spouseinc.fld_5368, CanClaimSpouse()},                  // split income
        {55370, dollars, fld_spouse_RDSP_income, CanClaimSpouse()},                     // disability savings plan
        {55380, dollars, fld_spouse_RDSP_repayment, CanClaimSpouse()},
        {45300, cents, fld_453},
        {45355, cents, fld_45355},
        {45350, cents, fld_45350},
        {45400, cents, fld_454},
        {45600, cents, fld_456},
        {45700, cents, fld_457},
        {46800, dollars, fld_468},
        {46900, cents, fld_469},
        {47555, cents, fld_47555},
        {47556, cents, fld_47556},
        {47600, cents, fld_476},
        {47900, cents, fld_479},
        {48500, cents, fld_483, !refund},
        {48400, cents, 0 - fld_483, refund},                                            // - alone would make -0 of 0
        {46500, cents, fld_465, ontarioDonation},
        {46600, cents, fld_466, ontarioDonation},

        // Amounts of other forms
        {53440, dollars, m_amt53440},
        {53450, dollars, m_amt53450},
        {53540, dollars, m_lpLossCarryForward},                                         // limited partnership loss
        {53650, dollars, m_amt53650},
        {55070, dollars, m_amt55070},
        {9900, dollars, m_amt9900, m_bWriteRecords9900},
        {9901, dollars, m_amt9901, m_bWriteRecords9900},

        // Answers
        {51051, number, -spouseNetIncome, reportSpouse && spouseNetIncome < 0},         // the size of the spouse's loss
        {9918, number, yes, reportSpouse && spouseNetIncome <= 0},                      // no net income
        {48700, number, yes, fld_m_bVolunteerProgram},
        {48800, number, yes, fld_m_bRefundTransfer},
        {26600, number, fld_nForeignProperty == 0 ? yes : no},
        {9906, number, yes, fld_bCPPElection},
    });
}

void TaxData_T1New::WriteNetfileFromSch1(unsigned char, NetfileGenObjParamStru &out)
{
    const bool quebec = getMainTaxProvince() == PROVINCE_QC, britishColumbia = getMainTaxProvince() == PROVINCE_BC;
    const bool contributionsSeenToBeZero = !m_bLine30800Record && !quebec && isZero(fld_308);

    write(out, {
        {30000, dollars, fld_300},
        {30100, dollars, fld_301},
        {30300, dollars, fld_303},
        {30400, dollars, fld_30400},
        {30425, dollars, fld_30425},
        {30450, dollars, fld_30450},
        {30499, number, fld_30499},
        {30500, dollars, fld_30500},
        {m_bLine30800Record ? 30800 : 50310, cents, contributionsSeenToBeZero ? 0.01 : fld_308},
        {quebec ? 50320 : 31000, cents, fld_310},
        {31217, cents, fld_317},
        {31220, dollars, fld_31220},
        {31240, dollars, fld_31240},
        {31260, dollars, fld_CAN_emp_amt},
        {31270, dollars, fld_31270},
        {31285, dollars, fld_31285},
        {31300, dollars, fld_313},
        {31400, dollars, fld_314},
        {31600, dollars, fld_316},
        {31800, dollars, fld_318},
        {31900, dollars, fld_319},
        {32300, dollars, fld_323},
        {32400, dollars, fld_324},
        {32600, dollars, fld_326},
        {33099, dollars, fld_33099},
        {33199, dollars, fld_33199},
        {33200, dollars, fld_332},
        {33500, dollars, fld_335},
        {33800, dollars, fld_338},
        {34900, dollars, fld_349},
        {34990, dollars, fld_34990},
        {35000, dollars, fld_350},
        {40424, cents, fld_40424},
        {40425, cents, fld_40425},
        {40427, cents, fld_40427},
        {40600, cents, fld_406},
        {40900, dollars, fld_409},
        {41000, cents, m_politicalCreditClaimed},
        {41200, cents, fld_412},
        {41300, dollars, fld_413},
        {41400, cents, fld_414},
        {41700, cents, fld_417},
        {41500, cents, fld_41500},
        {41800, cents, fld_418},
        {68200, cents, fld_6820},
        {43100, cents, fld_431},
        {43300, dollarsOr1, fld_433, isPositive(fld_431)},
        {43400, cents, fld_434},
        {43900, dollarsOr1, fld_439, isPositive(fld_434)},
        {quebec ? 53210 : 53080, cents, fld_ws_logging.fld_loggingtax, quebec || britishColumbia},
        {quebec ? 53670 : 53350, dollars, fld_ws_logging.fld_loggingincome, quebec || britishColumbia},
    });
}
