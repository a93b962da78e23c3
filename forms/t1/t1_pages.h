// The pages of the return from total income to the refund or balance owing.
#pragma once

#include "ostrel/pages/page.h"

/// A page with lines of the return. It opens the worksheets behind them.
class ReturnLinesPage : public BaseTaxPage
{
public:
    using BaseTaxPage::BaseTaxPage;

    PpgWizardPage *getWorksheetEditDlg(int id, long, QString &title) override;
    int getWorksheetEditDlg(int id, long, QString &title, std::list<PpgWizardPage *> &pages) override;

private:
    bool hasLine(int id) const;
};

/// Total income, lines 10100 to 15000
class TaxForm_T1New_tab2 : public ReturnLinesPage
{
    Q_OBJECT
public:
    TaxForm_T1New_tab2(const PageTitle &title, CTaxData_Form *form, QWidget *parent);

    void GetDataFromDoc() override;
    using ReturnLinesPage::getWorksheetEditDlg;
    PpgWizardPage *getWorksheetEditDlg(int id, long, QString &title) override;

private:
    std::map<int, int> m_statementLinks;          // of the lines that a partnership may supply instead
};

/// Net income and taxable income, lines 15000 to 26000
class TaxForm_T1New_tab3 : public ReturnLinesPage
{
    Q_OBJECT
public:
    TaxForm_T1New_tab3(const PageTitle &title, CTaxData_Form *form, QWidget *parent);

    void ShowWorksheetEditDlg(int id, long = 0) override;
    using ReturnLinesPage::getWorksheetEditDlg;
    PpgWizardPage *getWorksheetEditDlg(int id, long, QString &title) override;

private:
    QByteArray m_chosenForm;                      // on the worksheet of line 20700 or 22900
};

/// Federal tax on taxable income, and the federal credits up to line 30500
class TaxForm_T1New_Sch1_NonRefCredit : public ReturnLinesPage
{
    Q_OBJECT
public:
    TaxForm_T1New_Sch1_NonRefCredit(const PageTitle &title, CTaxData_Form *form, QWidget *parent);
};

/// The other federal credits, net federal tax, and the total payable on line 43500
class TaxForm_T1New_Sch1_FedTax : public ReturnLinesPage
{
    Q_OBJECT
public:
    TaxForm_T1New_Sch1_FedTax(const PageTitle &title, CTaxData_Form *form, QWidget *parent);

    void GetDataFromDoc() override;
    QString getTooltip(int id) override;
    using ReturnLinesPage::getWorksheetEditDlg;
    PpgWizardPage *getWorksheetEditDlg(int id, long, QString &title) override;
};

/// Refund or balance owing, the tax preparer and the filing status
class TaxForm_T1New_tab4 : public ReturnLinesPage
{
    Q_OBJECT
public:
    TaxForm_T1New_tab4(const PageTitle &title, CTaxData_Form *form, QWidget *parent);

    void GetDataFromDoc() override;

public slots:
    void OnCopyTaxPreparerAddr();                 // asks the program for the preparer's name and address
};
