// Empty definitions until the checks and the filing are there; whoever brings them deletes theirs here.
#include "t1.h"

long TaxData_T1New::Validate(unsigned char, std::list<CString> &) { return 0; }
void TaxData_T1New::Warning(std::list<CString> &) {}
void TaxData_T1New::WriteNetfile(unsigned char, NetfileGenObjParamStru &) {}
