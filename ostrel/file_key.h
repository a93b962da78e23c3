#pragma once

#include <QByteArray>
#include <QString>

#include <optional>

/// What a password comes to. It encrypts so that a changed byte is noticed.
class FileKey
{
public:
    explicit FileKey(const QString &password);    // with a new salt

    QByteArray encrypt(const QByteArray &bytes) const;
    /// Puts what was encrypted in the place of the bytes and returns its key. Nothing for another password.
    static std::optional<FileKey> decrypt(const QString &password, QByteArray &bytes);

private:
    FileKey(const QString &password, const QByteArray &salt);

    QByteArray m_salt, m_key;
};
