#pragma once

#include "ostrel/pages/base_page.h"

#include <QWizard>

/// The worksheets behind a line of a form. What is entered counts at once, so that they show what comes of it. They scroll
/// where the screen is too small for them: OK and Cancel stay in sight.
class WorksheetDialog : public QWizard
{
    Q_OBJECT
public:
    WorksheetDialog(const QString &title, const std::list<PpgWizardPage *> &pages, const std::function<void()> &edited,
                    QWidget *parent);

protected:
    void closeEvent(QCloseEvent *event) override;
    void keyPressEvent(QKeyEvent *event) override;
};

/// The first thing on a page that the user can fill in, or else the page, which the keys scroll.
QWidget *firstEntry(QWidget *page);
