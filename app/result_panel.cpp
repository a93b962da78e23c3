#include "result_panel.h"

#include "ostrel/util.h"
#include "transfers.h"

#include <QLabel>
#include <QLocale>
#include <QScrollArea>
#include <QVBoxLayout>

ResultPanel::ResultPanel() : m_result(new QLabel), m_leftOut(new QLabel)
{
    setObjectName("summary");
    setFixedHeight(270);
    m_result->setObjectName("result");
    m_leftOut->setObjectName("leftOut");
    m_leftOut->setWordWrap(true);
    m_leftOut->setAlignment(Qt::AlignTop);
    m_leftOut->setTextFormat(Qt::PlainText);

    auto *leftOut = new QScrollArea;
    leftOut->setWidget(m_leftOut);
    leftOut->setWidgetResizable(true);
    leftOut->setFrameShape(QFrame::NoFrame);
    auto *rows = new QVBoxLayout(this);
    rows->addWidget(m_result);
    rows->addWidget(leftOut);
}

static QString dollars(double amount)
{
    return '$' + QLocale(QLocale::English, QLocale::Canada).toString(amount, 'f', 2);
}

void ResultPanel::showResult(const Taxpayer &taxpayer)
{
    const TaxData_T1New &t1 = taxpayer.t1;
    const bool owing = isPositive(t1.fld_485);
    m_result->setText(QString("%1<div style='font-size:22pt; font-weight:600; color:%2'>%3</div>")
                          .arg(owing ? tr("Balance owing") : tr("Refund"), owing ? "#a4262c" : "#1a6e36",
                               dollars(owing ? t1.fld_485 : t1.fld_484)));

    QStringList notes{tr("Provincial tax is the amount entered on line 42800: %1.").arg(dollars(t1.fld_428))};
    for (const NotCounted &row : notCounted(taxpayer))
        notes << tr("Not counted: %1, %2.").arg(row.what, dollars(row.amount));
    notes << tr("Lines that no form here works out, for you to fill in:");
    for (const OwnEntry &entry : ownEntries)
        notes << QString("%1  %2").arg(entry.line).arg(entry.what);
    m_leftOut->setText(notes.join('\n'));
}
