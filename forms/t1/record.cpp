// The record of the return: comparing, saving and loading, the new year.
#include "t1.h"

constexpr unsigned medicalExpensesSince = 66048;  // data-file version

TaxData_T1New::TaxData_T1New() : CTaxData_Form(FORM_T1, "T1") { initTaxStairs(); }

bool TaxData_T1New::copyFrom(const CTaxData_Form &other)
{
    if (!CTaxData_Form::copyFrom(other))
        return false;
    m_medExpInfo = static_cast<const TaxData_T1New &>(other).m_medExpInfo;
    return true;
}

bool TaxData_T1New::differsFrom(const CTaxData_Form &other) const
{
    return CTaxData_Form::differsFrom(other) || !(m_medExpInfo == static_cast<const TaxData_T1New &>(other).m_medExpInfo);
}

void TaxData_T1New::Serialize(unsigned version, const CString &text, MyDataStream &stream)
{
    CTaxData_Form::Serialize(version, text, stream);
    if (stream.IsStoring() || version >= medicalExpensesSince)
        m_medExpInfo.serilize(version, stream);
    else if (fld_nOrganDonor >= 2)                // the question had more answers
        fld_nOrganDonor = 1;
}

void TaxData_T1New::ChangeToNewYearData(bool keepAmounts)
{
    CTaxData_Form::ChangeToNewYearData(keepAmounts);
    if (!keepAmounts) {
        m_medExpInfo.ClearData();
        fld_specify_130 = CString();
    }

    fld_ReFile = false;
    fld_iLastnameChanged = unanswered;
    fld_iFirstTimeFiler = 1;                      // no
    fld_nac = CString();
    fld_DateOfMove = fld_DOEntry = fld_SpouseDOEntry = fld_DODepart = QDate();
    fld_m_bMarritalChange = false;
    fld_ws_maritalchg_date = QDate();
    fld_ws_TPEmail.fld_bAgreeTPEmail = false;
    fld_TPEmail = CString();
    fld_FileStatus = 0;
    fld_FileDate = fld_ConfirmCode = CString();
}

void TaxData_T1New::WriteJavaFileDeclaration(FILE *out)
{
    CTaxData_Form::WriteJavaFileDeclaration(out);
    std::fputs(R"(
OneDepMedExpInfoStruct[] DepMedExpInfo;
IntField fld_nDepNum = new IntField("fld_nDepNum", 65746, 268435455);
FloatField fld_medexp = new FloatField("fld_medexp", 65746, 268435455);
IntField fld_disabled_nodisablityclaim = new IntField("fld_disabled_nodisablityclaim", 65925, 268435455);
FloatField fld_medexp_other = new FloatField("fld_medexp_other", 65746, 268435455);
FloatField fld_medexp_attcare = new FloatField("fld_medexp_attcare", 65746, 268435455);
FloatField fld_medexp_van = new FloatField("fld_medexp_van", 65746, 268435455);
FloatField fld_medexp_move = new FloatField("fld_medexp_move", 65746, 268435455);
FloatField fld_medexp_spouse = new FloatField("fld_medexp_spouse", 65746, 268435455);
IntField fld_disabled_nodisablityclaim_spouse = new IntField("fld_disabled_nodisablityclaim_spouse", 65925, 268435455);
FloatField fld_medexp_other_spouse = new FloatField("fld_medexp_other_spouse", 65746, 268435455);
FloatField fld_medexp_attcare_spouse = new FloatField("fld_medexp_attcare_spouse", 65746, 268435455);
FloatField fld_medexp_van_spouse = new FloatField("fld_medexp_van_spouse", 65746, 268435455);
FloatField fld_medexp_move_spouse = new FloatField("fld_medexp_move_spouse", 65746, 268435455);

)", out);
}

void TaxData_T1New::WriteJavaFileImplementation(FILE *out)
{
    std::fputs(R"(public void readDataFromStream(LEDataInputStream instrm, int version, String strPswd) throws IOException
{
super.readDataFromStream(instrm, version, strPswd);
if (version>=T1ReleaseData.s_int_t1_2019_new_version)
{
fld_nDepNum.readDataFromStream(instrm, version);
fld_medexp.readDataFromStream(instrm, version);
fld_disabled_nodisablityclaim.readDataFromStream(instrm,version);
fld_medexp_other.readDataFromStream(instrm, version);
fld_medexp_attcare.readDataFromStream(instrm, version);
fld_medexp_van.readDataFromStream(instrm, version);
fld_medexp_move.readDataFromStream(instrm, version);
fld_medexp_spouse.readDataFromStream(instrm, version);
fld_disabled_nodisablityclaim_spouse.readDataFromStream(instrm,version);
fld_medexp_other_spouse.readDataFromStream(instrm, version);
fld_medexp_attcare_spouse.readDataFromStream(instrm, version);
fld_medexp_van_spouse.readDataFromStream(instrm, version);
fld_medexp_move_spouse.readDataFromStream(instrm, version);
int num = fld_nDepNum.getInt();
if (num>0)
{
DepMedExpInfo = new OneDepMedExpInfoStruct[num];
for (int i=0; i<num; i++)
{
DepMedExpInfo[i] = new OneDepMedExpInfoStruct();
DepMedExpInfo[i].readDataFromStream(instrm, version);
}
}
}
}
)", out);
}
