#pragma once

#include "ostrel/form.h"

#include <QCborMap>

/// The record of a form as it comes back from the data file.
inline QCborMap savedRecord(CTaxData_Form &form, unsigned version = currentFileVersion)
{
    QByteArray bytes;
    QCborStreamWriter out(&bytes);
    saveRecord(form, out, version);
    return QCborValue::fromCbor(bytes).toMap();
}
