#pragma once

#include "filing.h"

#include <QDockWidget>

class QTreeWidget;

/// What the forms have to say before the return is filed. Each sentence leads to its form.
class FindingsPanel : public QDockWidget
{
    Q_OBJECT
public:
    explicit FindingsPanel(QWidget *parent);

    void clear();
    void add(const QString &formName, const std::vector<Finding> &findings);      // of one form
    void open();                                  // for the keyboard too

signals:
    void chosen(CTaxData_Form *form);

private:
    QTreeWidget *m_list;
};
