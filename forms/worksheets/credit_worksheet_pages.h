// The pages of the worksheets behind the credits and the balance of the return, the spouse's income and the e-mail
// notifications.
#pragma once

#include "credit_worksheets.h"
#include "ostrel/pages/page.h"

class WST1F31400_tab1 : public PpgWizardPage
{
    Q_OBJECT
public:
    WST1F31400_tab1(DataWST1F31400 *data, CTaxData_Form *form, QWidget *parent);
};

class WST1F31600_tab1 : public PpgWizardPage
{
    Q_OBJECT
public:
    WST1F31600_tab1(DataWST1F31600 *data, CTaxData_Form *form, QWidget *parent);
};

class WST1F32400_tab1 : public BaseWorksheetPage
{
    Q_OBJECT
public:
    WST1F32400_tab1(DataWST1F32400 *data, CTaxData_Form *form, BaseTaxPage *parent);
};

class WST1F41300_tab1 : public PpgWizardPage
{
    Q_OBJECT
public:
    WST1F41300_tab1(DataWST1F41300 *data, CTaxData_Form *form, QWidget *parent);
};

class WST1F43700_tab1 : public PpgWizardPage
{
    Q_OBJECT
public:
    WST1F43700_tab1(DataWST1F43700 *data, CTaxData_Form *form, QWidget *parent);
};

class WST1F45200_tab1 : public PpgWizardPage
{
    Q_OBJECT
public:
    WST1F45200_tab1(DataWST1F45200 *data, CTaxData_Form *form, QWidget *parent);
};

class WST1Logging_tab1 : public PpgWizardPage
{
    Q_OBJECT
public:
    WST1Logging_tab1(DataWST1Logging *data, CTaxData_Form *form, QWidget *parent);
};

class WST1SpouseInc_tab1 : public PpgWizardPage
{
    Q_OBJECT
public:
    WST1SpouseInc_tab1(DataWST1SpouseInc *data, CTaxData_Form *form, QWidget *parent);
};

class WSTpEmail_tab1 : public PpgWizardPage
{
    Q_OBJECT
public:
    WSTpEmail_tab1(DataWSTpEmail *data, CTaxData_Form *form, QWidget *parent);
    void GetDataFromDoc() override;               // without the agreement no address is kept

    bool validatePage() override;                 // both addresses have to be the same
};
