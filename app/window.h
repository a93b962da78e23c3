// The window of the program: the forms of a return on the left, the pages of one of them on the right.
#pragma once

#include "return.h"

#include "ostrel/pages/base_page.h"

#include <QMainWindow>

class QLabel;
class QTabBar;
class QTabWidget;
class QTreeWidget;
class QTreeWidgetItem;
struct Finding;

class Window : public QMainWindow, private PageHost
{
    Q_OBJECT
public:
    Window();
    ~Window() override;

    bool open(const QString &path);
    void startNewReturn();                        // asks for the province first

protected:
    void closeEvent(QCloseEvent *event) override;

private:
    // What the pages ask for
    void recalculate(BaseTaxPage &page) override;
    QString formName(BaseTaxPage &page, int formNumber) override;
    void openForm(BaseTaxPage &page, int formNumber) override;
    void openWorksheet(BaseTaxPage &page, int id, const QString &title, const std::list<PpgWizardPage *> &pages) override;
    void handle(BaseTaxPage &page, MyEvent &event) override;

    void buildMenus();
    QWidget *buildList();
    QWidget *buildFindings();

    void openFile();
    bool save();
    bool saveAs();
    bool mayLeaveReturn();                        // asks to save what has changed
    void replaceReturn(Return &&other, const QString &path);

    void changeProvince();
    void addOrRemoveSpouse();
    void addSlip(const FormKind &kind);
    void shareSlip();
    void deleteSlip();

    void checkReturn();
    void fileReturn();

    void showTaxpayer(int index);
    void showForm(CTaxData_Form *form);
    void leaveForm();                             // stores what is typed and closes the pages
    void finishTyping();
    void showPages();
    void enterPage();
    void showList();
    void showNames();
    void showResult();
    void showNotices();
    void changed();

    Return m_return;
    QString m_path;
    Taxpayer *m_taxpayer = nullptr;               // whose forms are listed
    CTaxData_Form *m_form = nullptr;              // whose pages are open
    std::vector<BaseTaxPage *> m_pages;

    QTabBar *m_people;
    QTreeWidget *m_list;
    QLabel *m_result, *m_leftOut, *m_formTitle;
    QTabWidget *m_tabs;
    QDockWidget *m_findingsDock;
    QTreeWidget *m_findings;
    QAction *m_shareSlip, *m_deleteSlip, *m_spouseAction;
};
