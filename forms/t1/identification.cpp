// Names and addresses, as the return prints and files them, and the spouse's entries.
#include "t1.h"

#include "ostrel/checks.h"
#include "ostrel/tables.h"
#include "ostrel/util.h"

void TaxData_T1New::ConstructFullName(CString &name) const { name = fld_FirstName + " " + fld_LastName; }

void TaxData_T1New::ConstructCityProvPostCode(CString &line) const
{
    line = fld_LargerCity;
    if (!line.isEmpty())
        line += ", ";
    if (!fld_bUseForeignAddr)
        line += provinceCode(fld_iProvResidence);
    if (!line.isEmpty())
        line += ' ';
    line += fld_PostCode;
}

/// In one line. Mode 10 is without care-of and city, mode 11 has care-of and street only, 12 and above all but the city.
void TaxData_T1New::GetFullAddressWithoutPostcode(int mode, CString &address) const
{
    const auto entered = [](const CString &text) { return !isBlank(text); };

    address.clear();
    if (mode != 10 && entered(fld_AddrCareOf))
        address += "c/o " + fld_AddrCareOf + ",";
    if (mode != 11 && entered(fld_Addr_RR))
        address += " RR " + fld_Addr_RR;
    if (mode != 11 && entered(fld_LargerPOBox))
        address += " PO Box " + fld_LargerPOBox;
    if (!fld_Addr->isEmpty())
        address += (address.isEmpty() ? "" : " ") + fld_Addr;
    if (mode <= 9) {
        CString city;
        ConstructCityProvPostCode(city);
        address += (address.isEmpty() ? "" : ", ") + city;
    }
    removeContinuousSpace(address);
    address = address.trimmed();
}

void TaxData_T1New::SyncWithSpouseMailingAddr(TaxData_T1New *spouse)
{
    fld_Addr = spouse->fld_Addr;
    fld_AddrCareOf = spouse->fld_AddrCareOf;
    fld_Addr_RR = spouse->fld_Addr_RR;
    fld_LargerPOBox = spouse->fld_LargerPOBox;
    fld_LargerCity = spouse->fld_LargerCity;
    fld_Province = spouse->fld_Province;
    fld_bUseForeignAddr = spouse->fld_bUseForeignAddr;
    fld_CountryCode3 = spouse->fld_CountryCode3;  // without it the foreign postal code would not be accepted
    fld_USAStateCode2 = spouse->fld_USAStateCode2;
    fld_iProvResidence.copyFrom(spouse->fld_iProvResidence);      // one that was not entered follows the tax province
    fld_PostCode = spouse->fld_PostCode;
    fld_Phone = spouse->fld_Phone;
}

/// The spouse's amounts of the disability savings plan, and from before entering Canada, stay.
void TaxData_T1New::clearSpouseInfo()
{
    fld_SinNumOfSpouse = fld_FirstNameOfSpouse = fld_LastNameOfSpouse = CString();
    fld_DOBSpouse = fld_SpouseDOEntry = QDate();
    fld_ws_spouseinc.fld_SpouseIncomeLine236 = 0;
    fld_ws_spouseinc.fld_SpouseIncomeLine260 = 0;
    fld_ws_spouseinc.fld_5368 = 0;
    fld_SpouseUUCB = fld_SpouseUCCBRepayment = 0;
    m_spouseNetIncome = m_spouseOtherAmount = 0;
}
