#pragma once

#include "ostrel/pages/base_page.h"

/// Asks the program to copy the tax preparer's address.
struct T1SyncPreparerEvent : MyEvent
{
    T1SyncPreparerEvent() : MyEvent(5000, 0) {}
};

/// Asks the program to copy the mailing address to the spouse's return.
struct T1SyncSpouseAddrEvent : MyEvent
{
    T1SyncSpouseAddrEvent() : MyEvent(5001, 0) {}
};

/// Asks the program to copy the taxpayer's address into a business statement: that of the page that asks.
struct CopyT1AddressEvent : MyEvent
{
    explicit CopyT1AddressEvent(const CTaxData_Form *statement) : MyEvent(1873, int(quintptr(statement))) {}
};
