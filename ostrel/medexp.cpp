#include "medexp.h"

_MedExpInfoStruct &_MedExpInfoStruct::operator=(const _MedExpInfoStruct &other)
{
    fields.copyFrom(other.fields);
    return *this;
}

void _MedExpInfoStruct::serilize(unsigned version, MyDataStream &stream)
{
    stream.Serialize(fields, version, "medexp");
    if (fld_nDepNum < 0 || fld_nDepNum > dependants.count())
        stream.fail();
}
