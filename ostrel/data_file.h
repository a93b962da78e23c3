// The file of a return on disk. Its content is the program's; here it is kept safe: a file that was damaged, cut or
// written by something else is refused, and a file that can't be written leaves the old one as it was.
#pragma once

#include <QByteArray>
#include <QString>

// Both return what the user should know; nothing when all is well.
QString writeDataFile(const QString &path, const QByteArray &content);
QString readDataFile(const QString &path, QByteArray &content, unsigned &version);
