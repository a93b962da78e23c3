// The pages of the worksheets behind the deduction lines of the return.
#pragma once

#include "deduction_worksheets.h"
#include "ostrel/pages/page.h"

/// A worksheet that leads on to the forms of its line. Each of its buttons is named after one.
class FormChoicePage : public PpgWizardPage
{
    Q_OBJECT
public:
    using PpgWizardPage::PpgWizardPage;

signals:
    void formChosen(const QByteArray &kind);      // and the dialog closes, with what was entered

protected:
    void connectButtons();
};

class WST1F20700_tab1 : public FormChoicePage
{
    Q_OBJECT
public:
    WST1F20700_tab1(DataWST1F20700 *data, CTaxData_Form *form, QWidget *parent);
};

class WST1F21200_tab1 : public PpgWizardPage
{
    Q_OBJECT
public:
    WST1F21200_tab1(DataWST1F21200 *data, CTaxData_Form *form, QWidget *parent);
};

class WST1F21300_tab1 : public PpgWizardPage
{
    Q_OBJECT
public:
    WST1F21300_tab1(DataWST1F21300 *data, CTaxData_Form *form, QWidget *parent);
};

class WST1F21700_tab1 : public PpgWizardPage
{
    Q_OBJECT
public:
    WST1F21700_tab1(DataWST1F21700 *data, CTaxData_Form *form, QWidget *parent);
};

/// Says which form to add for employment expenses, and has a button for each.
class WST1F22900_tab1 : public FormChoicePage
{
    Q_OBJECT
public:
    explicit WST1F22900_tab1(QWidget *parent = nullptr);
};

class WST1F23200_tab1 : public PpgWizardPage
{
    Q_OBJECT
public:
    WST1F23200_tab1(DataWST1F23200 *data, CTaxData_Form *form, QWidget *parent);
};

class WST1F23210_tab1 : public PpgWizardPage
{
    Q_OBJECT
public:
    WST1F23210_tab1(DataWST1F23210 *data, CTaxData_Form *form, QWidget *parent);
};

class WST1F24900_tab1 : public PpgWizardPage
{
    Q_OBJECT
public:
    WST1F24900_tab1(DataWST1F24900 *data, CTaxData_Form *form, QWidget *parent);
};

class WST1F25100_tab1 : public PpgWizardPage
{
    Q_OBJECT
public:
    WST1F25100_tab1(DataWST1F25100 *data, CTaxData_Form *form, QWidget *parent);
};

class WST1F25200_tab1 : public PpgWizardPage
{
    Q_OBJECT
public:
    WST1F25200_tab1(DataWST1F25200 *data, CTaxData_Form *form, QWidget *parent);
};

class WST1F25600_tab1 : public PpgWizardPage
{
    Q_OBJECT
public:
    WST1F25600_tab1(DataWST1F25600 *data, CTaxData_Form *form, QWidget *parent);
};
