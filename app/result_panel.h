#pragma once

#include <QWidget>

class QLabel;
class QTextBrowser;
class Taxpayer;
struct FormKind;

/// The refund or balance owing of a taxpayer, always in sight, and what it leaves out.
class ResultPanel : public QWidget
{
    Q_OBJECT
public:
    ResultPanel();

    void showResult(const Taxpayer &taxpayer);

signals:
    void lineChosen(int line);                    // that the user is to fill in
    void formChosen(const FormKind &kind);

private:
    QLabel *m_result;
    QTextBrowser *m_leftOut;
    QString m_notes;
};
