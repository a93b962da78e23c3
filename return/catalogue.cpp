#include "catalogue.h"

#include "forms/business/partnerships.h"
#include "forms/business/t1163.h"
#include "forms/business/t1229.h"
#include "forms/business/t2042.h"
#include "forms/business/t2121.h"
#include "forms/business/t2125.h"
#include "forms/business/t776.h"
#include "forms/capital_gains/t1170.h"
#include "forms/capital_gains/t2017.h"
#include "forms/capital_gains/t2091.h"
#include "forms/employers_plans/rc267.h"
#include "forms/employers_plans/rc268.h"
#include "forms/employers_plans/rc269.h"
#include "forms/employers_plans/rc359.h"
#include "forms/employers_plans/rc383.h"
#include "forms/employment/gst370.h"
#include "forms/employment/t1223.h"
#include "forms/employment/t2222.h"
#include "forms/employment/t777.h"
#include "forms/employment/t778.h"
#include "forms/employment/t90.h"
#include "forms/employment/t929.h"
#include "forms/employment/tl2.h"
#include "forms/interview/dependants_record.h"
#include "forms/interview/general_record.h"
#include "forms/interview/last_year_record.h"
#include "forms/interview/medical_record.h"
#include "forms/interview/savings_records.h"
#include "forms/interview/tax_note.h"
#include "forms/other/t1153.h"
#include "forms/other/t1a.h"
#include "forms/other/t1dd.h"
#include "forms/other/t1m.h"
#include "forms/pension_plan/cpt20.h"
#include "forms/pension_plan/rc381.h"
#include "forms/pension_plan/t2204.h"
#include "forms/pension_splitting/t1032.h"
#include "forms/schedules/schedule_10.h"
#include "forms/schedules/schedule_11.h"
#include "forms/schedules/schedule_12.h"
#include "forms/schedules/schedule_13.h"
#include "forms/schedules/schedule_2.h"
#include "forms/schedules/schedule_3.h"
#include "forms/schedules/schedule_5.h"
#include "forms/schedules/schedule_6.h"
#include "forms/schedules/schedule_7.h"
#include "forms/schedules/schedule_8.h"
#include "forms/schedules/schedule_9.h"
#include "forms/slips/mb_shelter_assistance.h"
#include "forms/slips/nr4.h"
#include "forms/slips/prpp.h"
#include "forms/slips/rc210.h"
#include "forms/slips/rc62.h"
#include "forms/slips/t1204.h"
#include "forms/slips/t2202.h"
#include "forms/slips/t3.h"
#include "forms/slips/t4.h"
#include "forms/slips/t4a.h"
#include "forms/slips/t4a_oas.h"
#include "forms/slips/t4a_p.h"
#include "forms/slips/t4arca.h"
#include "forms/slips/t4e.h"
#include "forms/slips/t4fhsa.h"
#include "forms/slips/t4ps.h"
#include "forms/slips/t4rif.h"
#include "forms/slips/t4rsp.h"
#include "forms/slips/t5.h"
#include "forms/slips/t5003.h"
#include "forms/slips/t5006.h"
#include "forms/slips/t5007.h"
#include "forms/slips/t5013.h"
#include "forms/special_taxes/t1206.h"
#include "forms/special_taxes/t2209.h"
#include "forms/special_taxes/t224_t225.h"
#include "forms/special_taxes/t691.h"
#include "forms/summary/t1ks.h"
#include "forms/t1/t1.h"
#include "forms/worksheets/ws_d1.h"
#include "frame/record_links.h"
#include "frame/unused_form.h"

#include <QHash>

template <class Form, auto... variant> std::unique_ptr<CTaxData_Form> make() { return std::make_unique<Form>(variant...); }

// The groups
constexpr char taxReturn[] = "Tax return", records[] = "Wizard", family[] = "Family", employment[] = "Employment",
               business[] = "Self-employment and rent", pensions[] = "Pensions and savings plans",
               benefits[] = "Benefits and tuition", investments[] = "Investments and partnerships",
               taxes[] = "Taxes and credits", others[] = "Other forms";
constexpr bool ofBoth = true;

const std::vector<FormKind> &formKinds()
{
    using enum FormKind::Number;
    static const std::vector<FormKind> kinds = {
        // Tax return
        {"T1", "Income tax return", taxReturn, AlwaysOne, make<TaxData_T1New>},
        {"T1KS", "Summary and invoice", taxReturn, AlwaysOne, make<TaxData_T1KSNew>},

        // Wizard
        {"General", "General questions", records, AlwaysOne, make<TaxData_Wizard_General>},
        {"Dependants", "Children and other relatives", records, AlwaysOne, make<CWizData_Dependant>, ofBoth},
        {"Medical expenses", "Medical expenses", records, AlwaysOne, make<CWizData_MedExp>},
        {"Last year", "Last year's amounts", records, AlwaysOne, make<TaxData_LastYearAmounts>},
        {"RRSP contributions", "RRSP contributions", records, AlwaysOne, make<TaxData_RRSPContrib>},
        {"Tax note", "A list of amounts and their total", records, Several, make<TaxData_TaxNote>},

        // Family
        {"Schedule 2", "Amounts transferred from the spouse", family, One, make<TaxData_Sch2>},
        {"Schedule 5", "Spouse and dependants", family, AlwaysOne, make<TaxData_Sch5>},
        {"Schedule 6", "Canada workers benefit", family, One, make<TaxData_Sch6>},
        {"T778", "Child care expenses", family, One, make<TaxData_T778New>, ofBoth},
        {"T929", "Disability supports", family, One, make<TaxData_T929New>},
        {"Schedule 12", "Home accessibility expenses", family, AlwaysOne, make<TaxData_Sch12_2016>},

        // Employment
        {"T4", "Remuneration paid", employment, Several, make<TaxData_Slip_T4>},
        {"T4PS", "Employees profit sharing plan", employment, Several, make<TaxData_Slip_T4PS>},
        {"T1204", "Government service contract payments", employment, Several, make<TaxData_Slip_T1204>},
        {"T777", "Employment expenses", employment, One, make<TaxData_T777New>},
        {"TL2", "Meals and lodging of transport employees", employment, Several, make<TaxData_TL2_New>},
        {"GST370", "GST/HST rebate", employment, One, make<CTaxData_GST370>},
        {"T2222", "Northern residents", employment, One, make<CTaxData_T2222>},
        {"T90", "Income exempt under the Indian Act", employment, One, make<TaxData_T90>},
        {"T1223", "Clergy residence", employment, One, make<CTaxData_T1223>},
        {"Schedule 8", "Canada Pension Plan", employment, AlwaysOne, make<TaxData_Sch8_14>},
        {"RC381", "CPP and QPP contributions", employment, AlwaysOne, make<TaxData_RC381>},
        {"T2204", "Employment insurance", employment, AlwaysOne, make<TaxData_T2204_New>},
        {"CPT20", "Election to pay pension plan contributions", employment, One, make<TaxData_CPT20_New>},
        {"RC359", "Excess profit sharing amounts", employment, One, make<TaxData_RC359>},
        {"RC383", "Exempt income and pooled pension plans", employment, One, make<TaxData_RC383>},

        // Self-employment and rent
        {"T2125", "Business or professional income", business, Several, make<TaxData_T2125_New, FORM_T2125_BUSINESS>},
        {"Commission", "Commission income (T2125)", business, Several, make<TaxData_T2125_New, FORM_T2125>},
        {"T776", "Real estate rentals", business, Several, make<TaxData_T776New>},
        {"T2121", "Fishing activities", business, Several, make<TaxData_T2121New>},
        {"T2042", "Farming activities", business, Several, make<TaxData_T2042New>},
        {"T1163", "Farming, with AgriStability and AgriInvest", business, Several, make<TaxData_T1163New>},
        {"Partnerships", "T5013, partnerships", business, Several, make<CTaxData_T5013>},
        {"Schedule 13", "Employment insurance on self-employment", business, One, make<TaxData_Sch13>},

        // Pensions and savings plans
        {"T4A", "Pension, retirement, annuity and other income", pensions, Several, make<TaxData_Slip_T4A>},
        {"T4A(OAS)", "Old age security", pensions, Several, make<CSlipData_T4AOAS>},
        {"T4A(P)", "Canada Pension Plan benefits", pensions, Several, make<TaxData_Slip_T4AP>},
        {"T4A-RCA", "Retirement compensation arrangement", pensions, Several, make<TaxData_Slip_T4ARCA>},
        {"T4FHSA", "First home savings account", pensions, Several, make<TaxData_Slip_T4FHSA>},
        {"T4RIF", "Registered retirement income fund", pensions, Several, make<TaxData_Slip_T4RIF>},
        {"T4RSP", "Registered retirement savings plan", pensions, Several, make<TaxData_Slip_T4RSP>},
        {"PRPP", "Pooled registered pension plan contributions", pensions, Several, make<TaxData_Slip_PRPP>},
        {"Schedule 7", "Retirement savings plans", pensions, AlwaysOne, make<TaxData_Sch7>},
        {"T1032", "Pension splitting", pensions, One, make<TaxData_T1032_New>, ofBoth},
        {"RC267", "U.S. retirement plan, temporary assignment", pensions, One, make<TaxData_RC267New>},
        {"RC268", "U.S. retirement plan, cross-border commuter", pensions, One, make<TaxData_RC268New>},
        {"RC269", "Other foreign pension plans", pensions, One, make<TaxData_RC269>},

        // Benefits and tuition
        {"T4E", "Employment insurance and other benefits", benefits, Several, make<TaxData_Slip_T4E>},
        {"T5007", "Workers' compensation and social assistance", benefits, Several, make<CSlipData_T5007>},
        {"RC62", "Universal child care benefit", benefits, Several, make<TaxData_Slip_RC62>},
        {"RC210", "Advance payments of the Canada workers benefit", benefits, Several, make<TaxData_Slip_RC210>},
        {"Manitoba Shelter Benefit", "Shelter assistance", benefits, Several, make<TaxData_Slip_MBShelterAssist>},
        {"T2202", "Tuition and enrolment certificate", benefits, Several, make<TaxData_Slip_T2202>},
        {"Schedule 11", "Tuition", benefits, AlwaysOne, make<TaxData_Sch11>},

        // Investments and partnerships
        {"T3", "Trust income", investments, Several, make<TaxData_Slip_T3>},
        {"T5", "Investment income", investments, Several, make<TaxData_Slip_T5>},
        {"T5003", "Tax shelter information", investments, Several, make<CSlipData_T5003>},
        {"T5006", "Shares of a labour-sponsored venture capital corporation", investments, Several, make<TaxData_Slip_T5006>},
        {"T5013", "Partnership income", investments, Several, make<TaxData_Slip_T5013>},
        {"NR4", "Income of a non-resident", investments, Several, make<TaxData_Slip_NR4>},
        {"Worksheet", "Investment income", investments, AlwaysOne, make<TaxData_WS_D1>},
        {"Schedule 3", "Capital gains", investments, AlwaysOne, make<TaxData_Sch3>},
        {"T2091", "Principal residence", investments, Several, make<TaxData_T2091, FORM_T2091>},
        {"T1255", "Principal residence of a deceased person", investments, Several, make<TaxData_T2091, FORM_T1255>},
        {"T1170", "Gifts of property", investments, One, make<TaxData_T1170>},
        {"T2017", "Reserves", investments, One, make<TaxData_T2017New>},
        {"T1229", "Resource expenses", investments, One, make<CTaxData_T1229>},

        // Taxes and credits
        {"Schedule 9", "Donations and gifts", taxes, AlwaysOne, make<TaxData_Sch9>},
        {"T691", "Minimum tax", taxes, AlwaysOne, make<TaxData_T691New>},
        {"T2209", "Foreign tax credits", taxes, Several, make<TaxData_T2209_2036>},
        {"T1206", "Split income", taxes, One, make<TaxData_T1206New>},
        {"T224", "Nova Scotia venture capital", taxes, One, make<TaxData_T224>},
        {"T225", "Nova Scotia innovation equity", taxes, One, make<TaxData_T225>},

        // Other forms
        {"T1M", "Moving expenses", others, Several, make<TaxData_T1MNew>},
        {"T1A", "Loss carryback", others, One, make<TaxData_T1ANew>},
        {"T1DD", "Direct deposit", others, One, make<CTaxData_T1DD>},

        // Only kept in the file
        {"Unused", nullptr, others, AlwaysOne, make<TaxData_UnusedForm>},
        {"Schedule 10", nullptr, others, AlwaysOne, make<TaxData_Sch10>},
        {"T1153", nullptr, others, AlwaysOne, make<CTaxData_T1153>},
    };
    return kinds;
}

const FormKind *findFormKind(QByteArrayView name)
{
    static const QHash<QByteArrayView, const FormKind *> byName = [] {
        QHash<QByteArrayView, const FormKind *> kinds;
        for (const FormKind &kind : formKinds())
            kinds.insert(kind.name, &kind);
        return kinds;
    }();
    return byName.value(name);
}

/// Only a form knows its number and whether it is a slip, so each kind is asked once.
static const auto &numbers()
{
    struct Number { int number; bool isSlip, isRecord; };
    static const std::vector<Number> numbers = [] {
        std::vector<Number> found;
        for (const FormKind &kind : formKinds()) {
            const auto form = kind.create();
            found.push_back({form->formNumber, form->isSlip, form->isRecord});
        }
        return found;
    }();
    return numbers;
}

bool FormKind::isSlip() const { return numbers()[size_t(this - formKinds().data())].isSlip; }

const FormKind *findFormKind(int formNumber)
{
    for (size_t i = 0; i < numbers().size(); ++i) {
        const auto &[number, isSlip, isRecord] = numbers()[i];
        if (formNumber == (isSlip ? linkTo(ENUMTYPE_SLIP(number)) : isRecord ? linkTo(ENUMTYPE_TAXWIZARD(number)) : number))
            return &formKinds()[i];
    }
    return nullptr;
}
