// Schedule 8: what the user has to mend or to confirm, and its electronic filing.
#include "ostrel/netfile.h"
#include "ostrel/util.h"
#include "schedule_8.h"

long TaxData_Sch8_14::Validate(unsigned char, Messages &messages)
{
    const auto before = messages.size();
    const bool elects = isPositive(fld_372), revokes = isPositive(fld_374);

    if (m_bCPT30Applies) {
        if (fld_iCPT30Filed == unanswered || (fld_iCPT30Filed == CPT30_STOPPED && isZero(fld_CPT30_Month))
            || (fld_iCPT30Filed == CPT30_REVOKED && isZero(fld_CPT30_Month2)))
            messages.push_back(tr("Please answer whether you filed form CPT30 and its elected month in the tax year to "
                                  "stop/revoke CPP contribution."));
        if (fld_iCPT30Filed == CPT30_STOPPED && elects && !exceeds(fld_CPT30_Month, fld_372))
            messages.push_back(tr("Field 50372 can only be earlier than the month elected in form CPT30; "
                                  "if same, no need to claim field 50372."));
        if (fld_iCPT30Filed == CPT30_REVOKED && revokes && !exceeds(fld_CPT30_Month2, fld_374))
            messages.push_back(tr("Field 374 could only be earlier than the month elected in form CPT30; "
                                  "if same, there is no need to claim it."));
    }
    if (fld_iSch8Filed == unanswered) {
        if (elects || revokes)
            messages.push_back(tr("Please answer whether you made an election or revocation for "
                                  "self-employment income in prior years in part 1."));
    } else {
        if (elects && !isF372Allowed())
            messages.push_back(tr("Field 50372 is not allowed."));
        if (revokes && !isF374Allowed())
            messages.push_back(tr("Field 50374 is not allowed."));
    }
    if (elects && revokes)
        messages.push_back(tr("Field 372 and 374 cannot be claimed at the same time."));
    return long(messages.size() - before);
}

void TaxData_Sch8_14::Warning(Messages &messages)
{
    if (!m_bCanElect || !isZero(fld_372))
        return;
    if (fld_iCPT30Filed == CPT30_NONE)
        messages.push_back(tr("Please confirm you don't elect to stop CPP contribution for "
                              "self-employment income at field 50372."));
    else if (fld_iCPT30Filed == CPT30_STOPPED)
        messages.push_back(tr("Please confirm you don't elect an ealier month at field 50372 than the elected month from CPT30, "
                              "to stop CPP contribution for self-employment income."));
}

static void writeMonth(int code, double month, NetfileGenObjParamStru &out)
{
    if (month > 0.5)
        NETFILE_STRING_VALUE_Func(code, 0, QString::number(wholeNumber(month + 0.1)).rightJustified(2, '0'), out);
}

void TaxData_Sch8_14::WriteNetfile(unsigned char, NetfileGenObjParamStru &out)
{
    const bool employed = doWeUsePart3or5();
    if (employed || isPositive(fld_50341) || m_bEmpDataA || m_bEmpDataB) {
        NETFILE_DOLLARCENT_VALUE_Func(50340, isZero(fld_50340) ? 0.01 : fld_50340.value, out);
        NETFILE_DOLLARCENT_VALUE_Func(50341, fld_50341, out);
        NETFILE_DOLLAR_FIELD_IFZEROTHENONE_Func(50339, fld_50339, out);
    }
    if (m_iProvince != PROVINCE_QC) {
        if (fld_HasPlacementAgencyIncome) {
            const double earnings = employed ? fld_PensionSelfInc : fld_Part4_PensionSelfInc;
            if (isPositive(-earnings))
                NETFILE_DOLLAR_VALUE_Func(50371, 1, out);
            else
                NETFILE_DOLLAR_VALUE_IFZEROTHENONE_Func(50371, m_dSelfEmpEarnings, out);
        }
        NETFILE_DOLLAR_FIELD_Func(50373, employed ? fld_Part5_50373 : fld_Part4_50373, out);
        NETFILE_DOLLAR_FIELD_Func(50399, fld_Part5_50399, out);
    }
    if (isF372Allowed())
        writeMonth(50372, fld_372, out);
    if (isF374Allowed())
        writeMonth(50374, fld_374, out);
}
