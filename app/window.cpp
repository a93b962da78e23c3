#include "window.h"

#include "findings_panel.h"
#include "ostrel/tables.h"
#include "ostrel/util.h"
#include "result_panel.h"

#include <QCloseEvent>
#include <QFileDialog>
#include <QInputDialog>
#include <QLabel>
#include <QMenuBar>
#include <QMessageBox>
#include <QPushButton>
#include <QTabBar>
#include <QTabWidget>
#include <QTreeWidget>
#include <QVBoxLayout>

static const char look[] = R"(
    QMainWindow, QWidget#panel { background: #eef1f4; }
    QTreeWidget { border: 1px solid #c9d1d9; background: white; }
    QTreeWidget::item { padding: 4px 2px; }
    QTreeWidget::item:selected { background: #1f5c99; color: white; }
    QLabel#formTitle { font-size: 15pt; font-weight: 600; color: #1f2d3d; padding: 4px 2px; }
    QTabWidget#pages::pane { border: 1px solid #c9d1d9; background: white; }
    QFrame#summary { background: white; border: 1px solid #c9d1d9; }
    QLabel#leftOut { color: #4a5663; font-size: 8pt; background: white; }
)";

static const char fileFilter[] = "Tax returns (*.tax)";

Window::Window()
{
    setWindowTitle("[*]Tax return 2025");
    resize(1366, 900);
    buildMenus();

    setStyleSheet(look);
    auto *central = new QWidget;
    auto *columns = new QHBoxLayout(central);
    columns->addWidget(buildList());

    auto *right = new QVBoxLayout;
    m_formTitle = new QLabel;
    m_formTitle->setObjectName("formTitle");
    m_tabs = new QTabWidget;
    m_tabs->setObjectName("pages");
    m_tabs->setDocumentMode(true);
    right->addWidget(m_formTitle);
    right->addWidget(m_tabs);
    columns->addLayout(right, 1);
    setCentralWidget(central);

    m_findings = new FindingsPanel(this);
    m_findings->hide();
    addDockWidget(Qt::BottomDockWidgetArea, m_findings);
    connect(m_findings, &FindingsPanel::chosen, this, &Window::goToForm);

    connect(m_tabs, &QTabWidget::currentChanged, this, [this](int index) {
        if (index >= 0 && index < int(m_pages.size()))
            m_pages[size_t(index)]->GetDataFromDoc();
    });
    replaceReturn(Return(), {});
}

Window::~Window() { leaveForm(); }

void Window::buildMenus()
{
    const auto add = [this](QMenu *menu, const QString &text, const QKeySequence &keys, auto action) {
        QAction *entry = menu->addAction(text);
        entry->setShortcut(keys);
        connect(entry, &QAction::triggered, this, action);
        return entry;
    };

    QMenu *start = menuBar()->addMenu(tr("&Start"));
    add(start, tr("&New Return..."), QKeySequence::New, [this] { startNewReturn(); });
    add(start, tr("&Open..."), QKeySequence::Open, [this] { openFile(); });
    add(start, tr("&Save"), QKeySequence::Save, [this] { save(); });
    add(start, tr("Save &As..."), QKeySequence::SaveAs, [this] { saveAs(); });
    start->addSeparator();
    add(start, tr("Change Tax &Province"), {}, [this] { changeProvince(); });
    m_spouseAction = add(start, {}, {}, [this] { addOrRemoveSpouse(); });
    start->addSeparator();
    add(start, tr("&Quit"), QKeySequence::Quit, [this] { close(); });

    QMenu *slips = menuBar()->addMenu(tr("S&lips"));
    QMenu *group = nullptr;
    for (const FormKind &kind : formKinds()) {
        if (kind.number == FormKind::AlwaysOne)
            continue;
        if (!group || group->title() != kind.group)
            group = slips->addMenu(kind.group);
        add(group, QString("%1 - %2").arg(kind.name, kind.title), {}, [this, &kind] { addSlip(kind); });
    }
    slips->addSeparator();
    m_shareSlip = add(slips, tr("&Share with Spouse"), {}, [this] { shareSlip(); });
    m_deleteSlip = add(slips, tr("&Delete Slip"), {}, [this] { deleteSlip(); });
    slips->setObjectName("slips");

    QMenu *finish = menuBar()->addMenu(tr("&Finish"));
    add(finish, tr("&Check the Return"), Qt::Key_F8, [this] { checkReturn(); });
    add(finish, tr("&File the Return..."), Qt::Key_F9, [this] { fileReturn(); });

    QMenu *go = menuBar()->addMenu(tr("&Go"));
    add(go, tr("To the &List of Forms"), Qt::Key_F6, [this] { m_list->setFocus(); });
    add(go, tr("To the &Page"), Qt::Key_F7, [this] { enterPage(); });
    add(go, tr("&Next Page"), Qt::CTRL | Qt::Key_PageDown, [this] { m_tabs->setCurrentIndex(m_tabs->currentIndex() + 1); enterPage(); });
    add(go, tr("Pre&vious Page"), Qt::CTRL | Qt::Key_PageUp, [this] { m_tabs->setCurrentIndex(std::max(m_tabs->currentIndex() - 1, 0)); enterPage(); });
}

QWidget *Window::buildList()
{
    auto *panel = new QWidget;
    panel->setObjectName("panel");
    panel->setFixedWidth(275);
    auto *rows = new QVBoxLayout(panel);
    rows->setContentsMargins(0, 0, 0, 0);

    m_people = new QTabBar;
    m_people->setObjectName("people");
    m_people->setExpanding(true);
    connect(m_people, &QTabBar::currentChanged, this, &Window::showTaxpayer);

    m_list = new QTreeWidget;
    m_list->setObjectName("forms");
    m_list->setHeaderHidden(true);
    m_list->setRootIsDecorated(false);
    connect(m_list, &QTreeWidget::currentItemChanged, this, [this](const QTreeWidgetItem *item) {
        if (CTaxData_Form *form = listedForm(item))
            showForm(form);
    });
    connect(m_list, &QTreeWidget::itemActivated, this, [this] { enterPage(); });
    auto *deleteKey = new QAction(m_list);
    deleteKey->setShortcut(Qt::Key_Delete);
    deleteKey->setShortcutContext(Qt::WidgetShortcut);
    connect(deleteKey, &QAction::triggered, this, &Window::deleteSlip);
    m_list->addAction(deleteKey);

    auto *addButton = new QPushButton(tr("Add a slip"));
    addButton->setObjectName("addSlip");
    addButton->setMenu(menuBar()->findChild<QMenu *>("slips"));

    m_result = new ResultPanel;

    rows->addWidget(m_people);
    rows->addWidget(m_list, 1);
    rows->addWidget(addButton);
    rows->addWidget(m_result);
    return panel;
}

// Returns and their files

void Window::replaceReturn(Return &&other, const QString &path)
{
    leaveForm();
    m_findings->hide();
    m_findings->clear();
    m_return = std::move(other);
    m_return.calculate();
    m_path = path;
    setWindowFilePath(path);
    setWindowModified(false);
    m_taxpayer = &m_return.taxpayer();
    showForm(&m_taxpayer->t1);
    showList();
    showResult();
}

static std::optional<ENUMTYPE_PROVINCE> askProvince(QWidget *parent, int present)
{
    QStringList names;
    for (size_t i = PROVINCE_AB; i <= PROVINCE_FOREIGN; ++i)
        names << QString::fromUtf8(_Global_Provs_Info[i].name);
    bool chosen = false;
    const QString name = QInputDialog::getItem(parent, Window::tr("Tax province"),
                                               Window::tr("Province or territory of residence on December 31, %1:").arg(taxYear),
                                               names, std::max(present - 1, 0), false, &chosen);
    if (!chosen)
        return {};
    return ENUMTYPE_PROVINCE(names.indexOf(name) + 1);
}

void Window::startNewReturn()
{
    if (!mayLeaveReturn())
        return;
    if (const auto province = askProvince(this, PROVINCE_ON))
        replaceReturn(Return(*province), {});
}

bool Window::open(const QString &path)
{
    Return loaded;
    if (const QString problem = loaded.load(path); !problem.isEmpty()) {
        QMessageBox::warning(this, tr("Open"), problem);
        return false;
    }
    replaceReturn(std::move(loaded), path);
    return true;
}

void Window::openFile()
{
    if (!mayLeaveReturn())
        return;
    const QString path = QFileDialog::getOpenFileName(this, tr("Open"), m_path, fileFilter);
    if (!path.isEmpty())
        open(path);
}

bool Window::save()
{
    if (m_path.isEmpty())
        return saveAs();
    finishForm();
    if (const QString problem = m_return.save(m_path); !problem.isEmpty()) {
        QMessageBox::warning(this, tr("Save"), problem);
        return false;
    }
    setWindowModified(false);
    return true;
}

bool Window::saveAs()
{
    QFileDialog dialog(this, tr("Save As"), m_path, fileFilter);
    dialog.setAcceptMode(QFileDialog::AcceptSave);
    dialog.setDefaultSuffix("tax");
    if (!dialog.exec())
        return false;
    const QString before = std::exchange(m_path, dialog.selectedFiles().constFirst());
    if (!save()) {
        m_path = before;
        return false;
    }
    setWindowFilePath(m_path);
    return true;
}

bool Window::mayLeaveReturn()
{
    finishForm();
    if (!isWindowModified())
        return true;
    const auto answer = QMessageBox::question(this, tr("Tax return"), tr("The return has changed. Do you want to save it?"),
                                              QMessageBox::Save | QMessageBox::Discard | QMessageBox::Cancel);
    return answer == QMessageBox::Discard || (answer == QMessageBox::Save && save());
}

void Window::closeEvent(QCloseEvent *event) { event->setAccepted(mayLeaveReturn()); }


void Window::changeProvince()
{
    const auto province = askProvince(this, m_taxpayer->province());
    if (!province)
        return;
    CTaxData_Form *form = m_form;
    leaveForm();
    m_taxpayer->setProvince(*province);
    changed();
    showForm(form);
}
