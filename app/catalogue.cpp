#include "catalogue.h"

#include "forms/other/t2204.h"
#include "forms/other/ws_d1.h"
#include "forms/schedules/schedule_8.h"
#include "forms/slips/t3.h"
#include "forms/slips/t4.h"
#include "forms/slips/t4arca.h"
#include "forms/slips/t4e.h"
#include "forms/slips/t5.h"
#include "forms/slips/t5013.h"
#include "forms/t1/t1.h"

#include <algorithm>

template <class Form> std::unique_ptr<CTaxData_Form> make() { return std::make_unique<Form>(); }

const std::vector<FormKind> &formKinds()
{
    static const char taxReturn[] = "Tax return", employment[] = "Slips: employment and benefits",
                      investments[] = "Slips: investments and partnerships";
    using enum FormKind::Number;
    static const std::vector<FormKind> kinds = {
        {"T1", "Income tax and benefit return", taxReturn, AlwaysOne, make<TaxData_T1New>},
        {"Worksheet", "Dividends, interest and benefits repayment", taxReturn, AlwaysOne, make<TaxData_WS_D1>},
        {"Schedule 8", "Canada Pension Plan contributions", taxReturn, AlwaysOne, make<TaxData_Sch8_14>},
        {"T2204", "Employment insurance overpayment", taxReturn, AlwaysOne, make<TaxData_T2204_New>},

        {"T4", "Remuneration paid", employment, Several, make<TaxData_Slip_T4>},
        {"T4A-RCA", "Retirement compensation arrangement", employment, Several, make<TaxData_Slip_T4ARCA>},
        {"T4E", "Employment insurance and other benefits", employment, Several, make<TaxData_Slip_T4E>},

        {"T3", "Trust income", investments, Several, make<TaxData_Slip_T3>},
        {"T5", "Investment income", investments, Several, make<TaxData_Slip_T5>},
        {"T5013", "Partnership income", investments, Several, make<TaxData_Slip_T5013>},
    };
    return kinds;
}

const FormKind *findFormKind(QByteArrayView name)
{
    const auto &kinds = formKinds();
    const auto found = std::find_if(kinds.begin(), kinds.end(), [name](const FormKind &kind) { return kind.name == name; });
    return found == kinds.end() ? nullptr : &*found;
}
