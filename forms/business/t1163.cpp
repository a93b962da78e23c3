#include "t1163.h"

/// Codes lose their blanks on the way.
template <int N> static double total(CRows<TaxData_T1163New::CodedAmount, N> &rows)
{
    double sum = 0;
    for (TaxData_T1163New::CodedAmount &row : rows) {
        row.code = row.code->simplified().remove(' ');
        sum += row.amount;
    }
    return sum;
}

void TaxData_T1163New::Calculate01()
{
    if (fld_CompleteCycle == Yes)
        fld_UnableDisaster = unanswered;
    CalculateT1175();

    // Income
    fld_9950 = total(sales);
    m_otherIncomeTotal = 0;
    for (const OtherIncome &other : otherIncome)
        m_otherIncomeTotal += other.fld_9600_;
    fld_total_B = fld_9540 + fld_9544 + fld_9574 + fld_9575 + fld_9601 + fld_9605 + fld_9607 + fld_9610 + fld_9611 + fld_9612
                  + fld_9613 + fld_9614 + m_otherIncomeTotal;
    fld_9959_1 = fld_9959 = atLeastZero(fld_9950 + fld_total_B);

    // Expenses
    purchases[1].description = "Point of sale adjustments";
    purchases[1].code = "575";
    fld_9960_1 = fld_9960 = total(purchases);
    fld_total_D_1 = fld_total_D = fld_9661 + fld_9662 + fld_9663 + fld_9665 + fld_9713 + fld_9714 + fld_9764 + fld_9799 + fld_9801
                                  + fld_9802 + fld_9815 + fld_9822 + fld_9836 + fld_9953;
    m_otherExpensesTotal = fld_9896;
    for (const OtherExpense &other : moreOtherExpenses)
        m_otherExpensesTotal += other.fld_9896_;
    fld_9936 = atLeastZero(areaA.fld_a_cca + before1972.total - fld_areaB_CCA);
    fld_total_E_1 = fld_total_E = fld_9760 + fld_9765 + fld_9792 + fld_9795 + fld_9796 + fld_9798 + fld_9804 + fld_9805 + fld_9807
                                  + fld_9808 + fld_9809 + fld_9810 + fld_9811 + fld_9816 + fld_9819 + fld_9820 + fld_9821
                                  + fld_9823 + fld_9824 + fld_9825 + fld_9826 + fld_9827 + fld_9829 + fld_9936 + fld_9937
                                  + fld_9938 + m_otherExpensesTotal;
    fld_9968_1 = fld_9968 = fld_9960 + fld_total_D + fld_total_E;

    // The participant's row of the partnership
    fld_your_pin = fld_NISA_number;
    fld_your_firstname = fld_firstname;
    fld_your_lastname = fld_lastname;
    if (fld_soleowner == SoleProprietorship)
        fld_yourshare = 100;
    fld_yourshare.capAt(100);

    // Net income. Lines 9951 and 9974 are the participant's own: they come after the share.
    fld_9969 = fld_9959 - fld_9968;
    fld_9940_after = fld_9969 - fld_9940;
    fld_9942_after = fld_9941 + fld_9942;
    fld_a = fld_9940_after + fld_9942_after;
    fld_b = fld_a * fld_yourshare / 100;
    fld_9944 = fld_b4_9944 = fld_b + fld_9951;
    fld_9934 = isPositive(-fld_9944) ? std::min<double>(-fld_9944, fld_areaB_total * fld_yourshare / 100) : 0.0;
    fld_9934_after = fld_9944 + fld_9934;
    fld_9946 = fld_9934_after + fld_9974;
}

void TaxData_T1163New::CalculateT1175()
{
    fld_areaB_subtotal = fld_areaB_heat + fld_areaB_electricity + fld_areaB_insurance + fld_areaB_maintenance + fld_areaB_mortgage
                         + fld_areaB_proptax + fld_areaB_CCA + fld_areaB_other;
    fld_areaB_total = fld_areaB_subtotal + fld_areaB_CCAforward;

    areaA.Calculate();
    before1972.Calculate();
    fld_9925_forprint = fld_9925 = CalculateProperties(areaB, 0);         // on this form no business part is negative
    fld_9927_forprint = fld_9927 = CalculateProperties(areaC, 0);
    fld_9926_forprint = fld_9926 = CalculateProperties(areaD, 0);
    fld_9928_forprint = fld_9928 = CalculateProperties(areaE, 0);
    agreement.Calculate();
}

std::vector<const CField *> TaxData_T1163New::ownFields() const
{
    const Partner &first = partners[1];           // on each copy it is the other spouse
    return {&fld_firstname, &fld_lastname, &fld_SIN, &fld_telephone, &fld_cellphone, &fld_fax, &fld_Email, &fld_NISA_number,
            &first.fld_partner_PIN_, &first.fld_partner_firstname_, &first.fld_partner_lastname_, &first.fld_partner_businame_,
            &first.fld_partnershare_, &fld_9951, &fld_9974};
}
