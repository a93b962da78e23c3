// Sales of shares from a broker's comma-separated file, for the extra rows of Schedule 3.
#pragma once

#include <QStringList>

class TaxData_Sch3;

/// What the user chooses.
struct ShareImport
{
    QString path;
    int number = 0, name = 0, proceeds = 0, costBase = 0, expenses = 0;   // their columns, counted from 1; 0: not imported
    bool appends = true;                          // to the extra rows that are there, or replaces them
};

/// What the user has to be told afterwards.
struct ShareImportResult
{
    QString refusal;                              // why nothing was changed
    QStringList remarks;                          // on what did not arrive as the file has it
};

/// Every row of the file becomes an extra row. The schedule is not calculated.
ShareImportResult importShares(TaxData_Sch3 &schedule, const ShareImport &choice);
