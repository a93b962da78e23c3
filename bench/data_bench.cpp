// A form as large as the largest: 955 fields.
#include "bench.h"

#include "ostrel/form.h"
#include "ostrel/rows.h"

namespace {

struct Line : CFieldGroup
{
    CFloatField FIELD(fld_entered_, 10100);
    CFloatField FIELD(fld_computed_, 10200, carried);
    CFloatField FIELD(fld_claimed_);
    CIntField FIELD(fld_answer_, unanswered);
    CStringField FIELD(fld_description_, 40);
};

struct Form : CTaxData_Form
{
    Form() : CTaxData_Form(FORM_T1, "Test") {}
    CRows<Line, 191> lines{*this};
};

struct FilledForm : Form
{
    FilledForm()
    {
        for (Line &line : lines) {
            line.fld_entered_ = 1234.56;
            line.fld_answer_ = 1;
            line.fld_description_ = "Office supplies";
        }
    }
};

QByteArray saved(Form &form)
{
    QByteArray bytes;
    QCborStreamWriter out(&bytes);
    saveRecord(form, out);
    return bytes;
}

const Benchmark constructing("construct a form of 955 fields", [] { Form form; });

const Benchmark copying("copy a form of 955 fields", [] {
    static FilledForm form, other;
    form.copyFrom(other);
});

const Benchmark comparing("compare a form of 955 fields", [] {
    static FilledForm form, other;
    if (form.differsFrom(other))
        qFatal("they are the same");
});

const Benchmark saving("save a form of 955 fields", [] {
    static FilledForm form;
    saved(form);
});

const Benchmark loading("load a form of 955 fields", [] {
    static FilledForm form;
    static const QByteArray file = saved(form);
    const QCborMap record = QCborValue::fromCbor(file).toMap();
    loadRecord(form, record);
});

} // namespace
