// The pages of the return.
#include "t1.h"

bool TaxData_T1New::getUIPages(std::list<BaseTaxPage *> &, QWidget *) { return true; }
