// For tests that go through a whole return.
#pragma once

#include "day.h"
#include "forms/slips/t4.h"
#include "ostrel/netfile.h"
#include "return/filing.h"

#include <QTemporaryDir>
#include <QTest>

template <class Form> Form &add(Taxpayer &taxpayer, const char *kind)
{
    return dynamic_cast<Form &>(taxpayer.add(*findFormKind(kind)));
}

/// As the window adds it: a form that a couple has on both returns comes to both.
template <class Form> Form &add(Return &theReturn, Taxpayer &taxpayer, const char *kind)
{
    return dynamic_cast<Form &>(theReturn.add(taxpayer, *findFormKind(kind)));
}

/// What a form files under a code, or "none".
inline QString record(CTaxData_Form &form, const char *code)
{
    NetfileGenObjParamStru out;
    form.WriteNetfile(1, out);
    for (const NetfileRecord &record : out.records) {
        if (record.code == code)
            return record.text;
    }
    return "none";
}

/// The whole file for filing.
inline QString filedText(Taxpayer &taxpayer)
{
    const QTemporaryDir folder;
    QFile file(folder.filePath("return.xml"));
    return fileReturn(taxpayer, file.fileName()).isEmpty() && file.open(QFile::ReadOnly) ? QString(file.readAll()) : QString();
}

/// Returns what went wrong.
inline QString saveAndLoad(const Return &theReturn, Return &loaded)
{
    const QTemporaryDir folder;
    const QString problem = theReturn.save(folder.filePath("return.tax"));
    return problem + loaded.load(folder.filePath("return.tax"));
}

/// The T4 of an employee in Ontario, with the contributions and premiums that are due on $60,000.
inline TaxData_Slip_T4 &addUsualT4(Taxpayer &taxpayer)
{
    auto &t4 = add<TaxData_Slip_T4>(taxpayer, "T4");
    t4.box_prov = PROVINCE_ON;
    t4.box_14 = 60000;
    t4.box_16 = 3361.75;
    t4.box_18 = 984;
    t4.box_22 = 9000;
    return t4;
}

struct ExpectedLine { const char *name; double amount; };

inline void enter(CTaxData_Form &form, std::initializer_list<ExpectedLine> lines)
{
    for (const auto &[name, amount] : lines)
        dynamic_cast<CFloatField &>(*form.field(name)) = amount;
}

/// To the cent. Each wrong amount is named.
template <class Form>
bool hasLines(Form &form, std::initializer_list<ExpectedLine> lines, const char *file, int row)
{
    bool good = true;
    for (const auto &[name, amount] : lines) {
        const auto *field = dynamic_cast<CFloatField *>(form.field(name));
        if (field && std::abs(*field - amount) < 0.00501)
            continue;
        const QString found = field ? QString::number(field->value, 'f', 4) : "no amount";
        QTest::qFail(qPrintable(QString("%1 is %2, expected %3").arg(name, found).arg(amount, 0, 'f', 4)), file, row);
        good = false;
    }
    return good;
}

/// COMPARE_LINES(t1, {"fld_236", 59435}, {"fld_484", 3358.53});
#define COMPARE_LINES(form, ...) \
    if (!hasLines(form, {__VA_ARGS__}, __FILE__, __LINE__)) \
        return

/// The worked examples of examples/ are one program: each file ends with EXAMPLES(its class).
inline std::vector<std::unique_ptr<QObject> (*)()> examples;
#define EXAMPLES(Class) \
    static const bool isExample = (examples.push_back([]() -> std::unique_ptr<QObject> { return std::make_unique<Class>(); }), true);
