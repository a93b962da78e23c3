// Checking the return, and filing it.
#include "window.h"

#include "findings_panel.h"
#include "transfers.h"

#include <QFileDialog>
#include <QMessageBox>

void Window::checkReturn()
{
    finishForm();
    m_findings->clear();
    for (Taxpayer *taxpayer : {&m_return.taxpayer(), m_return.spouse()}) {
        if (!taxpayer)
            continue;
        const std::vector<Finding> findings = check(*taxpayer);
        for (auto first = findings.begin(); first != findings.end();) {
            const auto last = std::find_if(first, findings.end(), [first](const Finding &other) { return other.form != first->form; });
            const QString name = listedName(*taxpayer, *first->form);
            m_findings->add(m_return.spouse() ? QString("%1: %2").arg(nameOf(*taxpayer), name) : name, {first, last});
            first = last;
        }
    }
    m_findings->open();
}

void Window::fileReturn()
{
    finishForm();
    QStringList toConfirm;
    for (const Finding &finding : check(*m_taxpayer)) {
        if (finding.hasToBeMended) {
            checkReturn();
            QMessageBox::warning(this, tr("File"), tr("The return can't be filed yet. What has to be mended is listed below."));
            return;
        }
        toConfirm << finding.text;
    }
    for (const NotCounted &row : notCounted(*m_taxpayer))
        toConfirm << tr("The return leaves out %1.").arg(row.what);
    if (!toConfirm.isEmpty()) {
        QMessageBox question(QMessageBox::Question, tr("File"), toConfirm.join("\n\n"), QMessageBox::Yes | QMessageBox::No, this);
        question.setTextFormat(Qt::PlainText);
        question.setInformativeText(tr("Is all of this right?"));
        if (question.exec() != QMessageBox::Yes)
            return;
    }

    QFileDialog dialog(this, tr("File the Return"), {}, tr("Returns for filing (*.xml)"));
    dialog.setAcceptMode(QFileDialog::AcceptSave);
    dialog.setDefaultSuffix("xml");
    if (!dialog.exec())
        return;
    const QString path = dialog.selectedFiles().constFirst(), problem = ::fileReturn(*m_taxpayer, path);
    if (problem.isEmpty())
        QMessageBox::information(this, tr("File"), tr("The federal return of %1 is ready for filing in %2.").arg(nameOf(*m_taxpayer), path));
    else
        QMessageBox::warning(this, tr("File"), problem);
}
