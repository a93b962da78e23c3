#pragma once

#include "ostrel/pages/base_page.h"
#include "return/return.h"

#include <QWizard>

/// The worksheets behind a line of a form. They scroll where the screen is too small for them: OK and Cancel stay in sight.
class WorksheetDialog : public QWizard
{
    Q_OBJECT
public:
    WorksheetDialog(const QString &title, const std::list<PpgWizardPage *> &pages, const Return &theReturn,
                    const CTaxData_Form &form, QWidget *parent);
};

/// The first thing on a page that the user can fill in, or else the page, which the keys scroll.
QWidget *firstEntry(QWidget *page);
