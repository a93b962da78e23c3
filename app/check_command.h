#pragma once

class QString;

/// Checks a saved return without opening a window. Prints what the forms have to say and the result lines; 0 when the
/// return can be filed, 1 when something has to be mended, 2 when the file can't be read.
int checkCommand(const QString &path);
