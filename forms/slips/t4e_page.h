#pragma once

#include "ostrel/pages/base_page.h"

class TaxForm_Slip_T4E_tab1 : public BaseTaxPage
{
    Q_OBJECT
public:
    TaxForm_Slip_T4E_tab1(const PageTitle &title, CTaxData_Form *form, QWidget *parent);

    void GetDataFromDoc() override;
};
