// An active trader's year.
#include "bench.h"

#include "forms/schedules/schedule_3.h"
#include "forms/schedules/share_import.h"
#include "return/return.h"

#include <QTemporaryFile>

static const Benchmark importing("import a broker's file of 1,000 sales and calculate the return", [] {
    static QTemporaryFile file;
    if (!file.isOpen() && file.open()) {
        file.write("\xEF\xBB\xBFQuantity,Security,Proceeds,Book value,Commission,Gain\r\n");
        file.write(QByteArray("\"1,200\",\"Acme, Inc.\",\"$12,345.60\",\"$13,000.00\",9.99,(664.39)\r\n").repeated(1000));
        file.flush();
    }
    static Return theReturn(PROVINCE_ON);
    auto &schedule = *theReturn.taxpayer().first<TaxData_Sch3>();
    importShares(schedule, {file.fileName(), 1, 2, 3, 4, 5, false});
    theReturn.edited(schedule);
    if (schedule.m_moreEquityEntries.count() != 1001)
        qFatal("sales were lost");
});
