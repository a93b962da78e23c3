// The first page of the return, "Identification". The provinces have it in common, but for one section of their own.
#pragma once

#include "ostrel/pages/page.h"
#include "t1.h"

/// What the page does, whatever the province.
class TaxForm_T1New_Page1_Base : public BaseTaxPage
{
public:
    TaxForm_T1New_Page1_Base(const PageTitle &title, CTaxData_Form *form, QWidget *parent);

    void AssociateFormData() override;
    void GetDataFromDoc() override;
    PpgWizardPage *getWorksheetEditDlg(int id, long, QString &title) override;

    void OnCopyMailAddr();
    void onUseFrgnAddr(bool ticked);
    void onCBNChange(int);                        // the tax province is not changed here
    void enableSpouseUIElements(int enable);      // the amounts of the spouse's return

protected:
    using Section = void (*)(pages::Page &page);

    /// For the constructor of each page, with its section on residence or its sentence on organ donors.
    void build(Section residence = nullptr, const char *organDonorConsent = nullptr);

    TaxData_T1New *const m_t1;                    // null if the form is another one: the page then stays empty
};

class TaxForm_T1New_tab1 : public TaxForm_T1New_Page1_Base
{
    Q_OBJECT
public:
    TaxForm_T1New_tab1(const PageTitle &title, CTaxData_Form *form, QWidget *parent);
};

class TaxForm_T1New_AB_tab1 : public TaxForm_T1New_Page1_Base
{
    Q_OBJECT
public:
    TaxForm_T1New_AB_tab1(const PageTitle &title, CTaxData_Form *form, QWidget *parent);
};

/// Also for Alberta and Ontario.
class TaxForm_T1New_BC_tab1 : public TaxForm_T1New_Page1_Base
{
    Q_OBJECT
public:
    TaxForm_T1New_BC_tab1(const PageTitle &title, CTaxData_Form *form, QWidget *parent);
};

class TaxForm_T1New_NL_tab1 : public TaxForm_T1New_Page1_Base
{
    Q_OBJECT
public:
    TaxForm_T1New_NL_tab1(const PageTitle &title, CTaxData_Form *form, QWidget *parent);
};

class TaxForm_T1New_NT_tab1 : public TaxForm_T1New_Page1_Base
{
    Q_OBJECT
public:
    TaxForm_T1New_NT_tab1(const PageTitle &title, CTaxData_Form *form, QWidget *parent);
};

class TaxForm_T1New_NU_tab1 : public TaxForm_T1New_Page1_Base
{
    Q_OBJECT
public:
    TaxForm_T1New_NU_tab1(const PageTitle &title, CTaxData_Form *form, QWidget *parent);
};

class TaxForm_T1New_ON_tab1 : public TaxForm_T1New_Page1_Base
{
    Q_OBJECT
public:
    TaxForm_T1New_ON_tab1(const PageTitle &title, CTaxData_Form *form, QWidget *parent);
};

class TaxForm_T1New_YT_tab1 : public TaxForm_T1New_Page1_Base
{
    Q_OBJECT
public:
    TaxForm_T1New_YT_tab1(const PageTitle &title, CTaxData_Form *form, QWidget *parent);
};
