// The pages of the worksheets behind the income lines of the return.
#pragma once

#include "income_worksheets.h"
#include "ostrel/pages/page.h"

class WST1F10400_tab1 : public PpgWizardPage
{
    Q_OBJECT
public:
    WST1F10400_tab1(DataWST1F10400 *data, CTaxData_Form *form, QWidget *parent);
};

class WST1F11500_tab1 : public PpgWizardPage
{
    Q_OBJECT
public:
    WST1F11500_tab1(DataWST1F11500 *data, CTaxData_Form *form, QWidget *parent);
};

class WST1F11700_tab1 : public PpgWizardPage
{
    Q_OBJECT
public:
    WST1F11700_tab1(DataWST1F11700 *data, CTaxData_Form *form, QWidget *parent);
};

class WST1F12200_tab1 : public PpgWizardPage
{
    Q_OBJECT
public:
    WST1F12200_tab1(DataWST1F12200 *data, CTaxData_Form *form, QWidget *parent);
};

class WST1F12900_tab1 : public PpgWizardPage
{
    Q_OBJECT
public:
    WST1F12900_tab1(DataWST1F12900 *data, CTaxData_Form *form, QWidget *parent);
};

class WST1F13000_tab1 : public PpgWizardPage
{
    Q_OBJECT
public:
    WST1F13000_tab1(DataWST1F13000 *data, CTaxData_Form *form, QWidget *parent);
};

class WST1F14400_tab1 : public PpgWizardPage
{
    Q_OBJECT
public:
    WST1F14400_tab1(DataWST1F14400 *data, CTaxData_Form *form, QWidget *parent);
};

class WST1F14500_tab1 : public PpgWizardPage
{
    Q_OBJECT
public:
    WST1F14500_tab1(DataWST1F14500 *data, CTaxData_Form *form, QWidget *parent);
};

class WST1F15000_tab1 : public PpgWizardPage
{
    Q_OBJECT
public:
    WST1F15000_tab1(DataWST1F15000 *data, CTaxData_Form *form, QWidget *parent);
};
