#include "findings_panel.h"

#include <QStyle>
#include <QTreeWidget>

FindingsPanel::FindingsPanel(QWidget *parent) : QDockWidget(tr("Check"), parent), m_list(new QTreeWidget)
{
    m_list->setObjectName("findings");
    m_list->setHeaderHidden(true);
    m_list->setWordWrap(true);
    m_list->setRootIsDecorated(false);
    setWidget(m_list);
    connect(m_list, &QTreeWidget::itemActivated, this, [this](const QTreeWidgetItem *item) {
        if (void *form = item->data(0, Qt::UserRole).value<void *>())
            emit chosen(static_cast<CTaxData_Form *>(form));
    });
}

void FindingsPanel::clear() { m_list->clear(); }

void FindingsPanel::add(const QString &formName, const std::vector<Finding> &findings)
{
    const auto lead = [](QTreeWidgetItem *item, const Finding &finding) {
        item->setData(0, Qt::UserRole, QVariant::fromValue<void *>(finding.form));
    };
    auto *heading = new QTreeWidgetItem(m_list, {formName});
    heading->setExpanded(true);
    lead(heading, findings.front());
    for (const Finding &finding : findings) {
        auto *item = new QTreeWidgetItem(heading, {finding.text});
        item->setIcon(0, style()->standardIcon(finding.hasToBeMended ? QStyle::SP_MessageBoxCritical : QStyle::SP_MessageBoxInformation));
        lead(item, finding);
    }
}

void FindingsPanel::open()
{
    if (!m_list->topLevelItemCount())
        new QTreeWidgetItem(m_list, {tr("Nothing to mend and nothing to confirm.")});
    show();
    m_list->setFocus();
    m_list->setCurrentItem(m_list->topLevelItem(0));
}
