#pragma once

#include "fields.h"

/// The password that protects a return's file. Only its salted hash is saved, and the hash takes the place of the
/// password when the form is saved or loaded.
class CPasswordField : public CStringField
{
public:
    using CStringField::CStringField;
    using CStringField::operator=;

    bool matches(const CString &entered) const;

    void save(QCborStreamWriter &out, unsigned version) override;
    void load(const QCborValue &saved) override;

private:
    bool isHash() const { return value.size() > length && value.startsWith("$pbkdf2-"); }
    void hash();                                  // slow by intention, so only after a change
};
