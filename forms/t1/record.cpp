// The record of the return: comparing, saving and loading, the new year.
#include "t1.h"

TaxData_T1New::TaxData_T1New() : CTaxData_Form(FORM_T1, "T1") { initTaxStairs(); }

bool TaxData_T1New::copyFrom(const CTaxData_Form &other) { return CTaxData_Form::copyFrom(other); }
bool TaxData_T1New::differsFrom(const CTaxData_Form &other) const { return CTaxData_Form::differsFrom(other); }
void TaxData_T1New::Serialize(unsigned version, const CString &text, MyDataStream &stream)
{
    CTaxData_Form::Serialize(version, text, stream);
}
void TaxData_T1New::ChangeToNewYearData(bool keepAmounts) { CTaxData_Form::ChangeToNewYearData(keepAmounts); }
void TaxData_T1New::WriteJavaFileDeclaration(FILE *out) { CTaxData_Form::WriteJavaFileDeclaration(out); }
void TaxData_T1New::WriteJavaFileImplementation(FILE *) {}
