// The pages of the worksheets behind lines of schedules and other forms.
#pragma once

#include "other_forms_worksheets.h"
#include "ostrel/pages/page.h"

class WSF22100_tab1 : public PpgWizardPage
{
    Q_OBJECT
public:
    WSF22100_tab1(DataWSF22100 *data, CTaxData_Form *form, QWidget *parent);
};

class WSForeignSource_tab1 : public PpgWizardPage
{
    Q_OBJECT
public:
    WSForeignSource_tab1(DataWSForeignSource *data, CTaxData_Form *form, QWidget *parent);
};

class WSOtherInterest_tab1 : public PpgWizardPage
{
    Q_OBJECT
public:
    WSOtherInterest_tab1(DataWSOtherInterest *data, CTaxData_Form *form, QWidget *parent);
};

class WSSch9Line1_tab1 : public PpgWizardPage
{
    Q_OBJECT
public:
    WSSch9Line1_tab1(DataWSSch9Line1 *data, CTaxData_Form *form, QWidget *parent);
};

class WSSch9Fld32900_tab1 : public PpgWizardPage
{
    Q_OBJECT
public:
    WSSch9Fld32900_tab1(DataWSSch9Fld32900 *data, CTaxData_Form *form, QWidget *parent);
};

class WST1032F68020_tab1 : public PpgWizardPage
{
    Q_OBJECT
public:
    WST1032F68020_tab1(DataWST1032F68020 *data, CTaxData_Form *form, QWidget *parent);
};

class WST2125Busi_tab1 : public PpgWizardPage
{
    Q_OBJECT
public:
    WST2125Busi_tab1(DataWST2125Busi *data, CTaxData_Form *form, QWidget *parent);
};

class WST2209F431_tab1 : public PpgWizardPage
{
    Q_OBJECT
public:
    WST2209F431_tab1(DataWST2209F431 *data, CTaxData_Form *form, QWidget *parent);
};

class WST2209F433_tab1 : public PpgWizardPage
{
    Q_OBJECT
public:
    WST2209F433_tab1(DataWST2209F433 *data, CTaxData_Form *form, QWidget *parent);
};

class WST2209F434_tab1 : public PpgWizardPage
{
    Q_OBJECT
public:
    WST2209F434_tab1(DataWST2209F434 *data, CTaxData_Form *form, QWidget *parent);
};

class WST2209F439_tab1 : public PpgWizardPage
{
    Q_OBJECT
public:
    WST2209F439_tab1(DataWST2209F439 *data, CTaxData_Form *form, QWidget *parent);
};

class WST5013NetInc_tab1 : public PpgWizardPage
{
    Q_OBJECT
public:
    WST5013NetInc_tab1(DataWST5013NetInc *data, CTaxData_Form *form, QWidget *parent);
};

class WST778EarnedIncome_tab1 : public PpgWizardPage
{
    Q_OBJECT
public:
    WST778EarnedIncome_tab1(DataWST778EarnedIncome *data, CTaxData_Form *form, QWidget *parent);
};

class WorksheetMedExp_tab1 : public PpgWizardPage
{
    Q_OBJECT
public:
    WorksheetMedExp_tab1(DataWorksheetMedExp *data, CTaxData_Form *form, QWidget *parent);
};
