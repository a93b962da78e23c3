#include "findings_panel.h"

#include <QAction>
#include <QRegularExpression>
#include <QScrollBar>
#include <QStyle>
#include <QTreeWidget>

FindingsPanel::FindingsPanel(QWidget *parent) : QDockWidget(tr("Check"), parent), m_list(new QTreeWidget)
{
    setFeatures(DockWidgetClosable);
    m_list->setObjectName("findings");
    m_list->setHeaderHidden(true);
    m_list->setWordWrap(true);
    m_list->setRootIsDecorated(false);
    setWidget(m_list);
    const auto choose = [this](const QTreeWidgetItem *item) {
        static const QRegularExpression line("\\b\\d{5}\\b");
        if (void *form = item->data(0, Qt::UserRole).value<void *>())
            emit chosen(static_cast<CTaxData_Form *>(form), line.match(item->text(0)).captured().toInt());
    };
    connect(m_list, &QTreeWidget::itemClicked, this, choose);
    connect(m_list, &QTreeWidget::itemActivated, this, choose);   // by the Enter key

    auto *closeKey = new QAction(this);
    closeKey->setShortcut(Qt::Key_Escape);
    closeKey->setShortcutContext(Qt::WidgetWithChildrenShortcut);
    connect(closeKey, &QAction::triggered, this, &QWidget::close);
    addAction(closeKey);
}

void FindingsPanel::list(const Listed &findings)
{
    const int place = m_list->verticalScrollBar()->value();
    m_list->clear();
    QTreeWidgetItem *heading = nullptr;
    const CTaxData_Form *form = nullptr;
    for (const auto &[formName, finding] : findings) {
        if (std::exchange(form, finding.form) != finding.form) {
            heading = new QTreeWidgetItem(m_list, {formName});
            heading->setFlags(Qt::ItemIsEnabled);
            heading->setExpanded(true);
        }
        auto *item = new QTreeWidgetItem(heading, {finding.text});
        item->setIcon(0, style()->standardIcon(finding.hasToBeMended ? QStyle::SP_MessageBoxCritical : QStyle::SP_MessageBoxInformation));
        item->setData(0, Qt::UserRole, QVariant::fromValue<void *>(finding.form));
    }
    if (findings.empty())
        new QTreeWidgetItem(m_list, {tr("Nothing to mend and nothing to confirm.")});
    m_list->verticalScrollBar()->setValue(place);
}

void FindingsPanel::enter()
{
    show();
    m_list->setFocus();
    QTreeWidgetItem *first = m_list->topLevelItem(0);
    m_list->setCurrentItem(first->childCount() ? first->child(0) : first);
}

void FindingsPanel::closeEvent(QCloseEvent *event)
{
    QDockWidget::closeEvent(event);
    emit closed();
}
