// The pages of the worksheets behind lines of schedules and other forms.
#pragma once

#include "ostrel/pages/page.h"
#include "other_forms_worksheets.h"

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
