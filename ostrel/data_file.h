// The file of a return on disk. Its content is the program's; here it is kept safe: a file that was damaged, cut or
// written by something else is refused, and a file that can't be written leaves the old one as it was.
#pragma once

#include "file_key.h"

#include <functional>

/// Any file: the new one takes the place of the old one when all is written. False, with the reason, where that fails.
bool replaceFile(const QString &path, const QByteArray &bytes, QString &problem);

/// For a file with a password: how to come by it, and the key that it gave.
struct Unlocking
{
    std::function<std::optional<QString>()> askPassword;          // nothing, when the user gives up
    std::optional<FileKey> key = {};
};

// Both return what the user should know; nothing when all is well.
QString writeDataFile(const QString &path, const QByteArray &content, const FileKey *key = nullptr);
QString readDataFile(const QString &path, QByteArray &content, unsigned &version, Unlocking *unlocking = nullptr);
