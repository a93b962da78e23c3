#include "t1206.h"

#include "forms/year.h"
#include "ostrel/netfile.h"
#include "ostrel/util.h"

static year::ProvincialRates ratesOf(ENUMTYPE_PROVINCE province)
{
    return year::splitIncomeRates[size_t(province) < std::size(year::splitIncomeRates) ? province : PROVINCE_NONE];
}

void TaxData_T1206New::CalculateTOSI()
{
    fld_6834.capEntry(fld_6835);
    fld_6836 = fld_6835 + fld_other_split_income;
    fld_TOSIAdjInc = fld_6836 + fld_NetInc;

    fld_TotalSplitIncome = fld_6836;
    fld_taxonsplitincome = fld_TotalSplitIncome * year::splitIncomeRate;
    fld_TOSITaxInc = fld_taxonsplitincome / year::creditRate;
    fld_AfterF41500 = fld_taxonsplitincome + fld_F41500;

    fld_Line11 = fld_F316Sch1 + fld_F318Sch1;
    fld_DisaCredit = fld_Line11 * year::creditRate;
    fld_AfterDisaCredit = atLeastZero(fld_AfterF41500 - fld_DisaCredit);

    fld_6835_1 = fld_6835;
    fld_6834_1 = fld_6834;
    fld_eligible_dividend = atLeastZero(fld_6835_1 - fld_6834_1);
    fld_noneligible_credit = fld_6834_1 * year::otherDividendCredit;
    fld_eligible_credit = fld_eligible_dividend * year::eligibleDividendCredit;
    fld_total_credit = fld_noneligible_credit + fld_eligible_credit;
    fld_tax_aftercredit = atLeastZero(fld_AfterDisaCredit - fld_total_credit);

    CalculateProvincialLine15();
}

void TaxData_T1206New::CalculateFederal()
{
    fld_6838.floorEntry(fld_6837);
    fld_ws_7a = div(fld_6837, fld_6838, 0);
    fld_foreign_credit = fld_ws_7a * fld_F405Sch1;
    fld_tax_afterforeigncredit = atLeastZero(fld_tax_aftercredit - fld_foreign_credit);

    fld_after_F416_S1 = atLeastZero(fld_F406_S1 - fld_F416_S1);
    fld_after_F415Sch1 = fld_after_F416_S1 + fld_F415Sch1;
    fld_fed_split_tax = std::max<double>(fld_tax_afterforeigncredit, fld_after_F415Sch1);
}

void TaxData_T1206New::CalculateProvincialLine15()
{
    const year::ProvincialRates rates = ratesOf(getMainTaxProvince());
    fld_6836_1 = fld_6836;
    fld_prov_taxrate = rates.top;
    fld_Temp32 = fld_prov_splittax_b4_credit = fld_6836_1 * fld_prov_taxrate;
    fld_Temp32Rate = rates.lowest;
    fld_ProvTOSITaxInc = div(fld_Temp32, fld_Temp32Rate, 0);
}

void TaxData_T1206New::CalculateProvincial()
{
    const year::ProvincialRates rates = ratesOf(getMainTaxProvince());
    fld_ProvDTCTotal = fld_F5844 + fld_F5848;
    fld_ProvDTCRate = rates.lowest;
    fld_ProvDisaCredit = fld_ProvDTCTotal * fld_ProvDTCRate;
    fld_ProvAfterDisaCredit = atLeastZero(fld_prov_splittax_b4_credit - fld_ProvDisaCredit);

    fld_eligible_dividend_1 = fld_eligible_dividend;
    fld_eligible_prov_credit_rate = rates.eligibleDividendCredit;
    fld_eligible_prov_credit = fld_eligible_dividend_1 * fld_eligible_prov_credit_rate;
    fld_noneligible_dividend_1 = fld_6834;
    fld_noneligible_prov_credit_rate = rates.otherDividendCredit;
    fld_noneligible_prov_credit = fld_noneligible_dividend_1 * fld_noneligible_prov_credit_rate;
    fld_total_prov_credit = fld_eligible_prov_credit + fld_noneligible_prov_credit;
    fld_prov_splitax_aftercredit = atLeastZero(fld_ProvAfterDisaCredit - fld_total_prov_credit);

    fld_6837_1.compute(fld_6837, fld_6837_1_overwrite);
    fld_6838_1.compute(fld_6838, fld_6838_1_overwrite);
    fld_ws_rate46 = div(fld_6837_1, fld_6838_1, 0);
    fld_prov_foreigncredit = fld_ws_rate46 * fld_20_a;
    fld_prov_splittax_afterforeigncredit = fld_prov_splitax_aftercredit - fld_prov_foreigncredit;
    fld_prov_splitax = std::max<double>(fld_prov_splittax_afterforeigncredit, fld_linefrom_provtax);
}

void TaxData_T1206New::WriteNetfile(unsigned char, NetfileGenObjParamStru &out)
{
    writeLines({&fld_6835, &fld_6834, &fld_6836, &fld_6837, &fld_6838}, out);
}
