#include "statement_filing.h"

#include "ostrel/checks.h"
#include "ostrel/util.h"

void writeIdentity(CString &xml, const StatementIdentity &identity)
{
    writeXMLString(xml, "sfd:AccountingMethodCode", identity.isCashMethod ? "2" : "1");
    writeXMLString(xml, "sfd:BusinessNumber", identity.businessNumber);
    writeXMLString(xml, "sfd:NAICSCode", identity.industry);
    writeXMLString(xml, identity.nameTag, identity.name);
    writeXMLString(xml, "sfd:PartnershipNumber", identity.partnership);
    writeXMLString(xml, "sfd:TaxShelterNumber", identity.taxShelter);
}

CString streetAndTown(const CString &street, const CString &town)
{
    return (filedAddress(street) + ' ' + filedAddress(town)).trimmed();
}

void writeAddress(CString &xml, const char *tag, const CString &streetText, const CString &postCode)
{
    writeXMLOpenTagString(xml, tag);
    writeXMLString(xml, "comm:BusinessAddressStreetText", streetText);
    writeXMLString(xml, "comm:AddressPostalCode", GetRawPostcode(postCode));
    writeXMLCloseTagString(xml, tag);
}

void writePeriod(CString &xml, QDate begin, QDate end)
{
    writeXMLString(xml, "sfd:FiscalPeriodStartDate", GetDateStr(begin, 2));
    writeXMLString(xml, "sfd:FiscalPeriodEndDate", GetDateStr(end, 2));
}

void writeOwnership(CString &xml, double ownShare, bool isLastYear, const OtherOwners &others)
{
    if (exceeds(100, ownShare))
        writeXMLString(xml, "sfd:BusinessOwnershipPercent", impliedDecimals(ownShare, 2));
    if (isLastYear)
        writeXMLString(xml, "sfd:FinalBusinessYearIndicator", "1");
    for (const auto &[firstName, lastName, share] : others) {
        if (isZero(share))
            continue;
        writeXMLOpenTagString(xml, "sfd:PartnerCoOwnerData");
        writeXMLOpenTagString(xml, "sfd:PartnerName");
        writeXMLString(xml, "comm:GivenName", firstName);
        writeXMLString(xml, "comm:FamilyName", lastName);
        writeXMLCloseTagString(xml, "sfd:PartnerName");
        writeXMLString(xml, "sfd:PartnerBusinessOwnershipPercent", impliedDecimals(share, 4));
        writeXMLCloseTagString(xml, "sfd:PartnerCoOwnerData");
    }
}

void writeTotal(const CFloatField &total, NetfileGenObjParamStru &out)
{
    NETFILE_DOLLAR_FIELD_IFZEROTHENONE_Func(total.line, total, out);
}
