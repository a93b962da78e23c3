#include "t1ks.h"

#include "ostrel/util.h"

void TaxData_T1KSNew::Calculate01()
{
    field_taxyear = QString::number(taxYear);
    fld_totaltax = field_420 + field_428;
    field_selfinc = field_135 + field_137 + field_139 + field_141 + field_143;
    fld_cai = fld_cai_quarter * 4;
    CalculateInvoice();
}

void TaxData_T1KSNew::CalculateInvoice()
{
    fld_sub_total = fld_item_1;
    double taxed = fld_item_notax_1 ? 0.0 : fld_item_1;
    for (const InvoiceItem &item : items) {
        fld_sub_total += item.fld_item_;
        taxed += item.fld_item_notax_ ? 0.0 : item.fld_item_;
    }
    if (!isZero(fld_tax_rate))
        fld_fee_tax = taxed * fld_tax_rate / 100;
    fld_fee_total = fld_sub_total + fld_fee_tax;
}

void TaxData_T1KSNew::resetT1Part()
{
    const std::set<const CField *> kept = {
        &fld_SIN, &FullName, &field_TP_name, &field_TP_name2, &field_preparer, &fld_iTaxProv, &FirstNameSpouse,
        &DateOfSavingFile, &SpouseDOB,
        &field_selfinc, &fld_ws_savePassword, &fld_totaltax, &fld_TotalPayable,
        &fld_GST_switch, &fld_GST_credit, &fld_CCTB_switch, &fld_CCTB, &fld_TrilliumBenefit_switch, &fld_TrilliumBenefit,
        &fld_ProvChildBenefit_switch, &fld_ProvChildBenefit, &fld_CAI_switch, &fld_cai, &fld_cai_quarter,
        &fld_bInstalment, &fld_instalment1, &fld_instalment2, &fld_instalment3, &fld_instalment4_date, &fld_instalment4,
        &income[12905], &income[12906], &income[13010], &deductions[20805], &field_232_specify, &field_256_specify,
        &payableAndCredits[430], &payableAndCredits[453], &payableAndCredits[468], &payableAndCredits[469], &field_taxrate,
        &fld_unused_RRSP, &fld_T1M_CarryForward, &fld_CapitalLoss, &fld_Tuition_Unused_Fed, &fld_Tuition_Unused_Prov,
    };
    const TaxData_T1KSNew empty;
    auto emptyField = empty.fields().begin();
    for (auto field = fields().begin(); *field != &personalCredits[300]; ++field, ++emptyField) {
        if (!kept.contains(*field))
            (*field)->copyFrom(**emptyField);
    }
}

void TaxData_T1KSNew::Serialize(unsigned version, const CString &text, MyDataStream &stream)
{
    if (stream.IsStoring())
        DateOfSavingFile = QDate::currentDate();
    CTaxData_Form::Serialize(version, text, stream);
}
