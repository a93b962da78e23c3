// The extra rows of Schedule 3 on the screen: their table, and the questions before an import.
#pragma once

#include "share_import.h"

#include <QAbstractTableModel>
#include <QDialog>

class QLineEdit;
class QRadioButton;

void toAmountString(double value, QString &out);

/// An edit goes straight into its row, and the schedule is calculated again.
class TblMdlSch3ExtraShares : public QAbstractTableModel
{
    Q_OBJECT
public:
    enum Column { Row, Number, Name, Year, Proceeds, CostBase, Expenses, Gain, Columns };

    TblMdlSch3ExtraShares(TaxData_Sch3 *form, QObject *parent) : QAbstractTableModel(parent), m_form(form) {}

    int rowCount(const QModelIndex &parent = {}) const override;
    int columnCount(const QModelIndex & = {}) const override { return Columns; }
    QVariant headerData(int section, Qt::Orientation orientation, int role) const override;
    QVariant data(const QModelIndex &index, int role) const override;
    bool setData(const QModelIndex &index, const QVariant &value, int role) override;
    Qt::ItemFlags flags(const QModelIndex &index) const override;

private:
    TaxData_Sch3 *const m_form;
};

class DlgSch3ExtraShares : public QDialog
{
    Q_OBJECT
public:
    DlgSch3ExtraShares(TaxData_Sch3 *form, QWidget *parent);

    TblMdlSch3ExtraShares *buildModel() { return new TblMdlSch3ExtraShares(m_form, this); }

private:
    TaxData_Sch3 *const m_form;
};

/// Asks for the file and its columns. It checks nothing.
class DlgSch3ImportF13200 : public QDialog
{
    Q_OBJECT
public:
    explicit DlgSch3ImportF13200(QWidget *parent);

    ShareImport choice() const;

private slots:
    void browseToGetFilename();

private:
    QLineEdit *m_path, *m_number, *m_name, *m_proceeds, *m_costBase, *m_expenses;
    QRadioButton *m_append;
};
