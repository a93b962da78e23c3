#pragma once

#include "forms/pension_plan/pension_plan_pages.h"

/// Part 1, elections
class TaxForm_Sch8_14_tab1 : public BaseTaxPage
{
    Q_OBJECT
public:
    TaxForm_Sch8_14_tab1(const PageTitle &title, CTaxData_Form *form, QWidget *parent);
};

/// Part 2, and Part 3 up to line 24
class TaxForm_Sch8_14_tab2 : public BaseTaxPage
{
    Q_OBJECT
public:
    TaxForm_Sch8_14_tab2(const PageTitle &title, CTaxData_Form *form, QWidget *parent);
};

/// Part 3, lines 25 to 36
class TaxForm_Sch8_14_tab3 : public BaseTaxPage
{
    Q_OBJECT
public:
    TaxForm_Sch8_14_tab3(const PageTitle &title, CTaxData_Form *form, QWidget *parent);
};

/// Part 3 from line 37, and Part 4 up to line 9
class TaxForm_Sch8_14_tab4 : public BaseTaxPage
{
    Q_OBJECT
public:
    TaxForm_Sch8_14_tab4(const PageTitle &title, CTaxData_Form *form, QWidget *parent);
};

/// Part 4 from line 10, and Part 5 up to line 10
class TaxForm_Sch8_14_tab5 : public BaseTaxPage
{
    Q_OBJECT
public:
    TaxForm_Sch8_14_tab5(const PageTitle &title, CTaxData_Form *form, QWidget *parent);
};

/// Part 5, lines 11 to 41
class TaxForm_Sch8_14_tab6 : public BaseTaxPage
{
    Q_OBJECT
public:
    TaxForm_Sch8_14_tab6(const PageTitle &title, CTaxData_Form *form, QWidget *parent);
};

/// Part 5, lines 42 to 57
class TaxForm_Sch8_14_tab7 : public BaseTaxPage
{
    Q_OBJECT
public:
    TaxForm_Sch8_14_tab7(const PageTitle &title, CTaxData_Form *form, QWidget *parent);
};

/// Part 5, lines 58 to 88
class TaxForm_Sch8_14_tab8 : public BaseTaxPage
{
    Q_OBJECT
public:
    TaxForm_Sch8_14_tab8(const PageTitle &title, CTaxData_Form *form, QWidget *parent);
};
