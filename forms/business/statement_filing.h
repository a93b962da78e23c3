// The elements that the filed sections of several statements have alike.
#pragma once

#include "ostrel/netfile.h"
#include "statement.h"

/// What the sections of a business, a farm and a boat begin with. The texts are filed as they are given.
struct StatementIdentity
{
    bool isCashMethod;
    CString businessNumber, industry;
    const char *nameTag;
    CString name, partnership, taxShelter;
};
void writeIdentity(CString &xml, const StatementIdentity &identity);

CString streetAndTown(const CString &street, const CString &town);        // the town has no element of its own
void writeAddress(CString &xml, const char *tag, const CString &streetText, const CString &postCode);
void writePeriod(CString &xml, QDate begin, QDate end);

/// The own share unless it is the whole, whether the business ends, and those of the others that have a share.
void writeOwnership(CString &xml, double ownShare, bool isLastYear, const OtherOwners &others);

void writeTotal(const CFloatField &total, NetfileGenObjParamStru &out);   // under its line, which must not be 0: 1 stands for it
