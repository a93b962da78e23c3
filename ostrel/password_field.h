#pragma once

#include "fields.h"
#include "file_key.h"

/// The password that protects a return's file. Only its salted hash is saved, and the hash takes the place of the
/// password when the form is saved or loaded. The key that the password gives stays in memory, for the next saves.
class CPasswordField : public CStringField
{
public:
    using CStringField::CStringField;
    using CStringField::operator=;

    bool matches(const CString &entered) const;

    void seal();                                  // the hash takes its place now; slow by intention, so only after a change
    const FileKey *key();                         // null without a password
    void setKey(const std::optional<FileKey> &key);               // that has opened the file; without one there is no password

    void copyFrom(const CField &other) override;
    void save(QCborStreamWriter &out, unsigned version) override;
    void load(const QCborValue &saved) override;

private:
    bool isHash() const { return value.size() > length && value.startsWith("$pbkdf2-"); }

    std::optional<FileKey> m_key;
};
