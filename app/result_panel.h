#pragma once

#include "return/check.h"

#include <QWidget>

class QLabel;
class QTextBrowser;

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
    void entryChosen(const Finding &place);

private:
    QLabel *m_result, *m_ofBoth;
    QTextBrowser *m_leftOut;
    QString m_notes;
    std::vector<Finding> m_notClaimed;            // where its links lead
};
