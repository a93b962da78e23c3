#include "findings_panel.h"

#include <QAction>
#include <QListWidget>
#include <QScrollBar>
#include <QStyle>

FindingsPanel::FindingsPanel(QWidget *parent) : QDockWidget(tr("Check"), parent), m_list(new QListWidget)
{
    setFeatures(DockWidgetClosable);
    m_list->setObjectName("findings");
    m_list->setIconSize({16, 16});
    m_list->setWordWrap(true);
    m_list->setResizeMode(QListView::Adjust);
    setWidget(m_list);
    const auto choose = [this](const QListWidgetItem *item) {
        if (const QVariant place = item->data(Qt::UserRole); place.isValid())
            emit chosen(Finding(m_findings[place.toUInt()].second));      // a copy: going there may change the list
    };
    connect(m_list, &QListWidget::itemPressed, this, choose);     // before anything that the press has brought about
    connect(m_list, &QListWidget::itemActivated, this, choose);   // by the Enter key

    auto *closeKey = new QAction(this);
    closeKey->setShortcut(Qt::Key_Escape);
    closeKey->setShortcutContext(Qt::WidgetWithChildrenShortcut);
    connect(closeKey, &QAction::triggered, this, &QWidget::close);
    addAction(closeKey);
}

void FindingsPanel::list(const Listed &findings)
{
    const int scrolled = m_list->verticalScrollBar()->value();
    m_list->clear();
    m_findings = findings;
    // The panel shows only a few rows: what stops the filing must not hide below the questions.
    std::ranges::stable_partition(m_findings, [](const auto &listed) { return listed.second.hasToBeMended; });
    QFont bold = font();
    bold.setBold(true);
    const CTaxData_Form *form = nullptr;
    for (uint place = 0; const auto &[formName, finding] : m_findings) {
        if (std::exchange(form, finding.form) != finding.form) {
            auto *heading = new QListWidgetItem(formName, m_list);
            heading->setFlags(Qt::NoItemFlags);
            heading->setFont(bold);
        }
        const auto icon = finding.hasToBeMended ? QStyle::SP_MessageBoxCritical : QStyle::SP_MessageBoxInformation;
        auto *item = new QListWidgetItem(style()->standardIcon(icon), finding.text, m_list);
        item->setData(Qt::UserRole, place++);
    }
    if (findings.empty())
        new QListWidgetItem(tr("Nothing to mend and nothing to confirm."), m_list);
    m_list->verticalScrollBar()->setValue(scrolled);
}

void FindingsPanel::enter()
{
    show();
    m_list->setFocus();
    m_list->setCurrentRow(-1);                    // Qt 6.4 has a screen reader say only a row that becomes current after this
    m_list->setCurrentRow(std::min(m_list->count() - 1, 1));      // after the first heading
}

void FindingsPanel::closeEvent(QCloseEvent *event)
{
    QDockWidget::closeEvent(event);
    emit closed();
}
