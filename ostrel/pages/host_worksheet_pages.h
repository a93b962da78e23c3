// The pages of the worksheets of the federal credits: age amount, disability amount of a dependant, adoption expenses.
#pragma once

#include "../host_worksheets.h"
#include "page.h"

class WSAgeAmount_tab1 : public PpgWizardPage
{
    Q_OBJECT
public:
    WSAgeAmount_tab1(CWSAgeAmtData *data, CTaxData_Form *form, QWidget *parent);
};

class WS58480_DisabilityDepTransfer_tab1 : public PpgWizardPage
{
    Q_OBJECT
public:
    WS58480_DisabilityDepTransfer_tab1(CWSDisabilityTransferAmtData *data, CTaxData_Form *form, QWidget *parent);
};

class WSAdoptionExpense_tab1 : public BaseWorksheetPage
{
    Q_OBJECT
public:
    WSAdoptionExpense_tab1(DataWSAdoptionExpense *data, CTaxData_Form *form, BaseTaxPage *parent);
};
