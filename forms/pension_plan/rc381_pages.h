#pragma once

#include "pension_plan_pages.h"

/// Parts 1 and 2, elections and months
class TaxForm_RC381_tab1 : public BaseTaxPage
{
    Q_OBJECT
public:
    TaxForm_RC381_tab1(const PageTitle &title, CTaxData_Form *form, QWidget *parent);
};

/// Part 3, lines 1 to 26: the CPP
class TaxForm_RC381_tab2 : public BaseTaxPage
{
    Q_OBJECT
public:
    TaxForm_RC381_tab2(const PageTitle &title, CTaxData_Form *form, QWidget *parent);
};

/// Part 3, lines 27 to 46: the QPP
class TaxForm_RC381_tab3 : public BaseTaxPage
{
    Q_OBJECT
public:
    TaxForm_RC381_tab3(const PageTitle &title, CTaxData_Form *form, QWidget *parent);
};

/// Part 3, lines 47 to 69: both plans
class TaxForm_RC381_tab4 : public BaseTaxPage
{
    Q_OBJECT
public:
    TaxForm_RC381_tab4(const PageTitle &title, CTaxData_Form *form, QWidget *parent);
};

/// Part 3, lines 70 to 81
class TaxForm_RC381_tab5 : public BaseTaxPage
{
    Q_OBJECT
public:
    TaxForm_RC381_tab5(const PageTitle &title, CTaxData_Form *form, QWidget *parent);
};

/// Part 3 from line 82, and Part 4 up to line 21
class TaxForm_RC381_tab6 : public BaseTaxPage
{
    Q_OBJECT
public:
    TaxForm_RC381_tab6(const PageTitle &title, CTaxData_Form *form, QWidget *parent);

private:
    static void beginPart4(pages::Page &page);
};

/// Part 4, lines 22 to 42
class TaxForm_RC381_tab7 : public BaseTaxPage
{
    Q_OBJECT
public:
    TaxForm_RC381_tab7(const PageTitle &title, CTaxData_Form *form, QWidget *parent);
};

/// Part 4, lines 43 to 70
class TaxForm_RC381_tab8 : public BaseTaxPage
{
    Q_OBJECT
public:
    TaxForm_RC381_tab8(const PageTitle &title, CTaxData_Form *form, QWidget *parent);
};

/// Part 4, lines 71 to 91
class TaxForm_RC381_tab9 : public BaseTaxPage
{
    Q_OBJECT
public:
    TaxForm_RC381_tab9(const PageTitle &title, CTaxData_Form *form, QWidget *parent);
};

/// Part 4, lines 92 to 110
class TaxForm_RC381_tab10 : public BaseTaxPage
{
    Q_OBJECT
public:
    TaxForm_RC381_tab10(const PageTitle &title, CTaxData_Form *form, QWidget *parent);
};

/// Part 4, lines 111 to 129
class TaxForm_RC381_tab11 : public BaseTaxPage
{
    Q_OBJECT
public:
    TaxForm_RC381_tab11(const PageTitle &title, CTaxData_Form *form, QWidget *parent);
};
