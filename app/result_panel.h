#pragma once

#include <QFrame>

class QLabel;
class Taxpayer;

/// The refund or balance owing of a taxpayer, always in sight, and what it leaves out.
class ResultPanel : public QFrame
{
    Q_OBJECT
public:
    ResultPanel();

    void showResult(const Taxpayer &taxpayer);

private:
    QLabel *m_result, *m_leftOut;
};
