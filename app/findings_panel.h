#pragma once

#include "return/check.h"

#include <QDockWidget>

class QListWidget;

/// What the forms have to say before the return is filed. Each sentence leads to its form, and to the entry that it is about.
class FindingsPanel : public QDockWidget
{
    Q_OBJECT
public:
    explicit FindingsPanel(QWidget *parent);

    using Listed = std::vector<std::pair<QString, Finding>>;      // with the name of the form, form by form
    void list(const Listed &findings);
    void enter();

signals:
    void chosen(const Finding &finding);
    void closed();

protected:
    void closeEvent(QCloseEvent *event) override;

private:
    QListWidget *m_list;
    Listed m_findings;
};
