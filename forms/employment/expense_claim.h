#pragma once

#include "ostrel/form.h"

/// A claim for line 22900 of the return, form T777 or TL2. It is filed as a section of its own, with the amounts that have a
/// line code.
class CExpenseClaim : public CTaxData_Form
{
public:
    virtual double claimed() const = 0;

    void GetDisplayName(CString &name) override { name.clear(); }
    long Validate(unsigned char mode, Messages &messages) override;
    void WriteNetfile(unsigned char mode, NetfileGenObjParamStru &out) override;

    // The section piece by piece
    void WriteXmlFileHeader(unsigned char mode, NetfileGenObjParamStru &out);
    void WriteFreeData(unsigned char mode, NetfileGenObjParamStru &out);
    void WriteXmlFileTrailer(unsigned char mode, NetfileGenObjParamStru &out);

protected:
    CExpenseClaim(ENUMTYPE_FORM number, const char *name, const char *tag) : CTaxData_Form(number, name), m_tag(tag) {}

private:
    const char *const m_tag;
};
