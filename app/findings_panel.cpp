#include "findings_panel.h"

#include <QAction>
#include <QListWidget>
#include <QRegularExpression>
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
        static const QRegularExpression line("\\b\\d{5}\\b");
        if (void *form = item->data(Qt::UserRole).value<void *>())
            emit chosen(static_cast<CTaxData_Form *>(form), line.match(item->text()).captured().toInt());
    };
    connect(m_list, &QListWidget::itemClicked, this, choose);
    connect(m_list, &QListWidget::itemActivated, this, choose);   // by the Enter key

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
    QFont bold = font();
    bold.setBold(true);
    const CTaxData_Form *form = nullptr;
    for (const auto &[formName, finding] : findings) {
        if (std::exchange(form, finding.form) != finding.form) {
            auto *heading = new QListWidgetItem(formName, m_list);
            heading->setFlags(Qt::NoItemFlags);
            heading->setFont(bold);
        }
        const auto icon = finding.hasToBeMended ? QStyle::SP_MessageBoxCritical : QStyle::SP_MessageBoxInformation;
        auto *item = new QListWidgetItem(style()->standardIcon(icon), finding.text, m_list);
        item->setData(Qt::UserRole, QVariant::fromValue<void *>(finding.form));
    }
    if (findings.empty())
        new QListWidgetItem(tr("Nothing to mend and nothing to confirm."), m_list);
    m_list->verticalScrollBar()->setValue(place);
}

void FindingsPanel::enter()
{
    show();
    m_list->setFocus();
    m_list->setCurrentRow(std::min(m_list->count() - 1, 1));      // after the first heading
}

void FindingsPanel::closeEvent(QCloseEvent *event)
{
    QDockWidget::closeEvent(event);
    emit closed();
}
