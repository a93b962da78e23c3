#pragma once

#include "ostrel/pages/page.h"

class TaxForm_T2204_New_tab2 : public BaseTaxPage
{
    Q_OBJECT
public:
    TaxForm_T2204_New_tab2(const PageTitle &title, CTaxData_Form *form, QWidget *parent);
};
