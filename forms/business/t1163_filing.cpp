#include "t1163.h"

#include "ostrel/checks.h"
#include "ostrel/tables.h"
#include "statement_filing.h"

static void writePhone(CString &xml, const char *tag, const CString &phone)
{
    if (!ChkPhoneStrHasSomething(phone))
        return;
    const CString digits = GetRawPhoneStr(phone, true);
    writeXMLOpenTagString(xml, tag);
    writeXMLString(xml, "comm:TelephoneAreaCode", digits.mid(0, 3));
    writeXMLString(xml, "comm:TelephoneLocalNumber", digits.mid(3, 7));
    writeXMLCloseTagString(xml, tag);
}

template <int N>
static void writeCommodities(const CFloatField &total, CRows<TaxData_T1163New::CodedAmount, N> &rows, NetfileGenObjParamStru &out)
{
    if (total <= 0)
        return;
    writeXMLOpenTagString(out.xml, "sfd:CommodityTotalReturnLine");
    NETFILE_COMMODITY_TOTAL_FIELD_Func(total.line, total, out);
    for (const TaxData_T1163New::CodedAmount &row : rows)
        NETFILE_DOLLAR_CCMMODITY_FIELD_Func(row.code, row.amount, out);
    writeXMLCloseTagString(out.xml, "sfd:CommodityTotalReturnLine");
}

void TaxData_T1163New::WriteXmlFileHeader(unsigned char, NetfileGenObjParamStru &out)
{
    CString &xml = out.xml;
    writeXMLOpenTagString(xml, sectionName());
    writeXMLString(xml, "sfd:MainFarmsteadProvinceCode", provinceCode(fld_farmsteadprov));
    writeXMLString(xml, "sfd:AccountingMethodCode", fld_accountmethod == AccrualMethod ? "1" : "2");
    writeXMLString(xml, "sfd:NAICSCode", fld_industry_code->trimmed());
    writeXMLString(xml, "sfd:FarmName", fld_farmname->trimmed());
    writeXMLString(xml, "sfd:PartnershipNumber", fld_partnernumber->trimmed());
    writeAddress(xml, "sfd:FarmAddress", filedAddress(fld_addr), fld_postcode);
    writePhone(xml, "sfd:ClientCellPhoneNumber", fld_cellphone);
    writePhone(xml, "sfd:ClientFaxNumber", fld_fax);
    writeXMLString(xml, "sfd:FeederAssociationMemberIndicator", fld_feeder ? "1" : "0");
    writeXMLString(xml, "sfd:LandlordCropShareIndicator", fld_landlord ? "1" : "0");
    writeXMLString(xml, "sfd:TenantCropShareIndicator", fld_tenant ? "1" : "0");
    writePeriod(xml, fld_beginperiod, fld_endperiod);
    writeXMLString(xml, "sfd:AgriStabilityAgriInvestProgramBusinessTypeCode", CString::number(fld_soleowner + 1ll));
    writeOwnership(xml, fld_yourshare, fld_lastyear, {});
    if (IsShared())
        writePartners(xml);
    writeContact(xml);
    writeXMLString(xml, "sfd:FarmedYearCount", CString::number(wholeNumber(fld_years)));
    writeXMLString(xml, "sfd:AgriStabilityAgriInvestProgramParticipantIDNumber", fld_NISA_number);
    writeXMLString(xml, "sfd:PublicOfficeAAFCEmployeeIndicator", fld_bPublicOfficer == Yes ? "1" : "2");
    writeXMLString(xml, "sfd:ProductionCycleCompletionIndicator", fld_CompleteCycle == Yes ? "1" : "2");
    if (fld_CompleteCycle != Yes)
        writeXMLString(xml, "sfd:ProductionCycleDisasterIndicator", fld_UnableDisaster == Yes ? "1" : "2");
}

/// Unlike those of the other statements, they have a PIN and may be corporations.
void TaxData_T1163New::writePartners(CString &xml) const
{
    for (const Partner &partner : filedPartners()) {
        if (isZero(partner.fld_partnershare_))
            continue;
        writeXMLOpenTagString(xml, "sfd:PartnerCoOwnerData");
        writeXMLOpenTagString(xml, "sfd:PartnerName");
        const bool isPerson = isBlank(partner.fld_partner_businame_);
        if (isPerson)
            writeXMLString(xml, "comm:GivenName", partner.fld_partner_firstname_);
        writeXMLString(xml, "comm:FamilyName", isPerson ? partner.fld_partner_lastname_ : partner.fld_partner_businame_);
        writeXMLCloseTagString(xml, "sfd:PartnerName");
        writeXMLString(xml, "sfd:PartnerPIN", partner.fld_partner_PIN_);
        writeXMLString(xml, "sfd:PartnerBusinessOwnershipPercent", impliedDecimals(partner.fld_partnershare_, 4));
        writeXMLCloseTagString(xml, "sfd:PartnerCoOwnerData");
    }
}

void TaxData_T1163New::writeContact(CString &xml) const
{
    writeXMLOpenTagString(xml, "sfd:ContactData");
    writeXMLString(xml, "sfd:ContactPersonIndicator", fld_hasContact ? "1" : "2");
    if (fld_hasContact) {
        if (isBlank(fld_contact_businessname)) {
            writeXMLOpenTagString(xml, "sfd:ContactName");
            writeXMLString(xml, "comm:GivenName", fld_contact_fn->trimmed());
            writeXMLString(xml, "comm:FamilyName", fld_contact_ln->trimmed());
            writeXMLCloseTagString(xml, "sfd:ContactName");
        } else {
            writeXMLString(xml, "sfd:ContactBusinessName", fld_contact_businessname->trimmed());
        }
        writeXMLOpenTagString(xml, "sfd:ContactAddress");
        writeXMLString(xml, "comm:BusinessAddressStreetText", filedAddress(fld_contact_addr));
        writeXMLString(xml, "comm:AddressMunicipalityName", fld_contact_city->trimmed());
        writeXMLString(xml, "comm:AddressProvinceCode", provinceCode(fld_iContactProv));
        writeXMLString(xml, "comm:AddressPostalCode", GetRawPostcode(fld_contact_postcode));
        writeXMLCloseTagString(xml, "sfd:ContactAddress");
        writePhone(xml, "sfd:ContactTelephoneNumber", fld_contact_tel);
        writePhone(xml, "sfd:ContactCellPhoneNumber", fld_contact_cell);
        writePhone(xml, "sfd:ContactFaxNumber", fld_contact_fax);
    }
    writeXMLCloseTagString(xml, "sfd:ContactData");
}

void TaxData_T1163New::WriteFreeDataAndMore(unsigned char, NetfileGenObjParamStru &out)
{
    writeCommodities(fld_9950, sales, out);
    writeCommodities(fld_9960, purchases, out);

    writeLines({&fld_9540, &fld_9544, &fld_9574, &fld_9575, &fld_9601, &fld_9605, &fld_9607, &fld_9610, &fld_9611, &fld_9612,
                &fld_9613, &fld_9614}, out);
    NETFILE_DOLLAR_VALUE_Func(9600, m_otherIncomeTotal, out);

    // The expenses are filed in another order than that of the form.
    writeLines({&fld_9661, &fld_9662, &fld_9663, &fld_9665, &fld_9713, &fld_9714, &fld_9760, &fld_9764, &fld_9792, &fld_9795,
                &fld_9798, &fld_9799, &fld_9801, &fld_9802, &fld_9804, &fld_9807, &fld_9808, &fld_9809, &fld_9815, &fld_9816,
                &fld_9819, &fld_9820, &fld_9821, &fld_9822, &fld_9823, &fld_9824, &fld_9836, &fld_9953, &fld_9765, &fld_9796,
                &fld_9805, &fld_9810, &fld_9811, &fld_9825, &fld_9826, &fld_9827, &fld_9829, &fld_9936, &fld_9937, &fld_9938},
               out);
    NETFILE_DOLLAR_VALUE_Func(9896, m_otherExpensesTotal, out);

    writeTotal(fld_9959, out);
    writeLines({&fld_9968}, out);
    writeTotal(fld_9969, out);
    writeLines({&fld_9940, &fld_9941, &fld_9942, &fld_9951}, out);
    writeTotal(fld_9944, out);
    writeLines({&fld_9934, &fld_9974}, out);
    writeTotal(fld_9946, out);

    writeLines({&fld_9925, &fld_9927, &fld_9926, &fld_9928, &land.fld_9923, &land.fld_9924, &quota.fld_9929, &quota.fld_9930,
                &fld_9931, &fld_9932, &fld_9933}, out);
}
