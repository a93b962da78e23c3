// The calculation of one return, as it runs after every edit.
#include "bench.h"

#include "ostrel/dependants.h"
#include "tests/t1_pass.h"

namespace {

struct Family
{
    Family()
    {
        t1.SetDepInfo(&dependants);
        t1.setMainTaxProvince(PROVINCE_ON);
        t1.fld_DOB = QDate(1980, 6, 1);
        t1.fld_AddrCareOf = "c/o ACME";
        t1.fld_Addr = "12 Main St";
        t1.m_daysForBasicAmount = t1.m_daysForTransfers = t1.m_daysInYear = 365;
        t1.fld_ws_101 = 60000;
        for (_OneDependantInfoStru &dependant : dependants.m_deps) {
            dependant.m_szFirstName = "Kim";
            dependant.m_dateBirth = QDate(2012, 5, 5);
        }
    }

    DependantInfoStruct dependants;
    TaxData_T1New t1;
};

const Benchmark pass("calculate a T1 return once", [] {
    static Family family;
    calculate(family.t1);
});

} // namespace
