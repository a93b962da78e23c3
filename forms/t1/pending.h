// Stands in for parts of ostrel/ until they are there; goes then.
#pragma once

#include "ostrel/form.h"
#include "ostrel/rows.h"

#if !__has_include("ostrel/host_worksheets.h")
struct CWSAgeAmtData : CWSBaseData
{
    using CWSBaseData::CWSBaseData;
    void SetAgeParameter(double, double, double, double, double, bool, double) {}
    CFloatField FIELD(fld_amount);
};
struct CWSDisabilityTransferAmtData : CWSBaseData
{
    using CWSBaseData::CWSBaseData;
    void SetF5848Parameter(double, double, double) {}
    CIntField FIELD(fld_idxDep);
    CFloatField FIELD(fld_amount);
};
struct DataWSAdoptionExpense : CWSBaseData
{
    using CWSBaseData::CWSBaseData;
    double CalcResult(double) { return 0; }
};
struct CWSMedicalExpAdjustmentData : CWSBaseData
{
    CWSMedicalExpAdjustmentData(const CFieldGroup &in, const char *name, double, double, double) : CWSBaseData(in, name) {}
};
#endif

#if !__has_include("ostrel/medexp.h")
struct OneDepMedExpInfoStruct : CFieldGroup
{
    CFloatField FIELD(fld_medexp_other);
    CFloatField FIELD(fld_medexp_attcare);
    CFloatField FIELD(fld_medexp_van);
    CFloatField FIELD(fld_medexp_move);
};
struct _MedExpInfoStruct : CFieldGroup
{
    CIntField FIELD(fld_nDepNum);
    CFloatField FIELD(fld_medexp);
    CIntField FIELD(fld_disabled_nodisablityclaim);
    CFloatField FIELD(fld_medexp_other);
    CFloatField FIELD(fld_medexp_attcare);
    CFloatField FIELD(fld_medexp_van);
    CFloatField FIELD(fld_medexp_move);
    CFloatField FIELD(fld_medexp_spouse);
    CIntField FIELD(fld_disabled_nodisablityclaim_spouse);
    CFloatField FIELD(fld_medexp_other_spouse);
    CFloatField FIELD(fld_medexp_attcare_spouse);
    CFloatField FIELD(fld_medexp_van_spouse);
    CFloatField FIELD(fld_medexp_move_spouse);
};
#endif

#if !__has_include("ostrel/password_field.h")
using CPasswordField = CStringField;
#endif
