// Before the income is added up, identification answers that others rule out are taken back. The later steps, the
// checks and the filed return rely on it.
#include "t1.h"

#include "ostrel/checks.h"
#include "ostrel/tables.h"
#include "ostrel/util.h"

#include <QRegularExpression>

/// "c/o" stands in front of the care-of line by itself. It is a word of its own: C/Orense is a street in Madrid.
static QString withoutCareOf(QString address)
{
    static const QRegularExpression careOf("(?i)^\\s*c/o(?!\\pL)\\s*");
    return address.remove(careOf);
}

void TaxData_T1New::TidyIdentification(bool keepBeneficiaryElection)
{
    TidyAddresses();
    TidyMaritalStatus();
    TidyFirstNations();

    fld_TPEmail = fld_ws_TPEmail.fld_bAgreeTPEmail ? fld_ws_TPEmail.fld_TPEmail1.value : QString();
    fld_ws_DM_ForQC = false;
    if (fld_nCitizen != 0)
        fld_nElectoral = unanswered;
    if (!isDonorInfoNeeded())
        fld_nOrganDonor = unanswered;

    // Bankruptcy: a return covers the time before it or after it
    if (fld_bBankrupt) {
        fld_bPostBankrupt = false;
        fld_m_bRefundTransfer = false;
    } else {
        fld_PostBankruptNetIncome = 0;
        if (!fld_bPostBankrupt)
            fld_BankruptDate = QDate();
    }

    // Deceased: the election to tax a beneficiary
    if (!keepBeneficiaryElection || !IsDeceased())
        fld_ws_bTaxBnfry = false;
    if (!fld_ws_bTaxBnfry)
        fld_ws_52080 = 0;
}

void TaxData_T1New::TidyAddresses()
{
    if (!fld_bUseForeignAddr) {
        fld_USAStateCode2 = "";
        fld_CountryCode3 = "CAN";
    }
    // Until the user has entered the country of a foreign address, it is still Canada, and the ZIP code waits.
    const CString country = fld_CountryCode3->trimmed().toUpper();
    const bool isElsewhere = !country.isEmpty() && country != "CAN" && country != "USA";
    if (isElsewhere && !isBlank(fld_PostCode)) {
        m_notices.push_back({"Postal Code for Foreign Address (Non-USA)",
                             "Please enter foreign postal code in street address line."});
        fld_PostCode = "";
    }

    fld_AddrCareOf = withoutCareOf(fld_AddrCareOf);
    fld_Addr = withoutCareOf(fld_Addr);
    GetFullAddressWithoutPostcode(11, fld_AddrForPrint.value);    // care-of and street only

    fld_iTaxProv = getMainTaxProvince();
    if (fld_iHomeAddrSameAsMailAddr == 0 && !fld_bUseForeignAddr)
        fld_iProvOtherThanMailAddr = fld_iProvResidence;
}

void TaxData_T1New::TidyMaritalStatus()
{
    if (!fld_m_bMarritalChange)
        fld_ws_maritalchg_date = QDate();

    const bool hadNoSpouse = fld_nMaritalStatus == SINGLE || (fld_nMaritalStatus >= WIDOWED && !fld_m_bMarritalChange);
    if (hadNoSpouse && !fld_m_bSepLess90Days)
        fld_bSpouseSelfEmp = fld_bSpouseNonResident = false;
    if (HasSpouse())
        fld_m_bSepLess90Days = false;

    fld_ws_spouseinc.Calculate();
    fld_SpouseF236 = fld_ws_spouseinc.fld_SpouseIncomeLine236;
    if (!isCoupledReturn() || fld_nMaritalStatus > WIDOWED)       // or else the spouse's return gives it
        fld_SpouseF236.offer(fld_SpouseF236);
}

void TaxData_T1New::TidyFirstNations()
{
    // Northwest Territories
    if (fld_iDeline == 0) {
        fld_iTlicho = unanswered;
    } else {
        fld_iDelineCitizen = unanswered;
        if (fld_iTlicho == 0)
            fld_iDeline = unanswered;
    }

    // Yukon
    if (getMainTaxProvince() == PROVINCE_YT) {
        if (fld_iFirstNation < 0 || fld_iFirstNation >= int(_g_FirstNationInfo.size()))
            fld_iFirstNation = 0;
        fld_FirstNationID = _g_FirstNationInfo.at(fld_iFirstNation).id;
        fld_FirstNationName = _g_FirstNationInfo.at(fld_iFirstNation).name;
    }
    if (fld_iIsYTFirstNation == 1 || fld_iIsYTFirstNation == 2) {
        fld_iFirstNation = 0;
        fld_iCitizenSelfGov = unanswered;
    }
}
