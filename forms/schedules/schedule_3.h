#pragma once

#include "forms/optional_form.h"
#include "ostrel/rows.h"

/// A sale of publicly traded shares beyond the eight rows of their section.
struct Type_MoreEquityEntryStruct : CFieldGroup
{
    static constexpr unsigned sharedSince = 65858;

    void Calculate(double percent);
    void Serialize(unsigned version, MyDataStream &stream);
    bool operator!=(const Type_MoreEquityEntryStruct &other) const;

    CFloatField  FIELD(fld_num);
    CFloatField  FIELD(fld_num_percent, since(sharedSince));
    CStringField FIELD(fld_name, 40);
    CStringField FIELD(fld_year, 12);
    CFloatField  FIELD(fld_disposition);
    CFloatField  FIELD(fld_costbase);
    CFloatField  FIELD(fld_expenses);
    CFloatField  FIELD(fld_gain);
    CFloatField  FIELD(fld_disposition_percent, since(sharedSince));
    CFloatField  FIELD(fld_costbase_percent, since(sharedSince));
    CFloatField  FIELD(fld_expenses_percent, since(sharedSince));
    CFloatField  FIELD(fld_gain_percent, since(sharedSince));
};

/// Schedule 3, capital gains or losses: for line 12700 of the return.
class TaxData_Sch3 : public OptionalForm
{
public:
    // What was sold, as each section describes it. The year is that of the acquisition.
    struct Business : CFieldGroup
    {
        CFloatField  FIELD(numofshares_);
        CFloatField  FIELD(numofshares_percent_);
        CStringField FIELD(name_, 40);
        CStringField FIELD(year_, 6);
    };
    struct Shares : CFieldGroup
    {
        CFloatField  FIELD(num_);
        CFloatField  FIELD(num_percent_);
        CStringField FIELD(name_, 40);
        CStringField FIELD(year_, 6);
    };
    struct Land : CFieldGroup
    {
        CStringField FIELD(addr_, 80);
        CIntField    FIELD(prov_);
        CStringField FIELD(year_, 6);
    };
    struct Bond : CFieldGroup
    {
        CFloatField  FIELD(facevalue_);
        CStringField FIELD(date_, 10);                            // of maturity
        CStringField FIELD(issuer_, 80);
        CStringField FIELD(year_, 6);
    };
    struct Crypto : CFieldGroup
    {
        CStringField FIELD(desc_, 40);
        CStringField FIELD(units_, 10);
        CStringField FIELD(year_, 6);
    };
    struct Thing : CFieldGroup
    {
        CStringField FIELD(desc_, 80);
        CStringField FIELD(year_, 6);
    };

    /// A row of the schedule. The amounts with _percent are this taxpayer's share of the others.
    template <class Property> struct Sale : Property
    {
        CFloatField FIELD(disposition_);
        CFloatField FIELD(costbase_);
        CFloatField FIELD(expenses_);
        CFloatField FIELD(gain_);
        CFloatField FIELD(disposition_percent_);
        CFloatField FIELD(costbase_percent_);
        CFloatField FIELD(expenses_percent_);
        CFloatField FIELD(gain_percent_);
    };
    static constexpr int salesInSection = 8, mostExtraShares = 10000;
    template <class Property> using Sales = CRows<Sale<Property>, salesInSection>;

    enum Flipped { FLIPPED_YES, FLIPPED_NO, FLIPPED_NOT_APPLICABLE };
    enum Designation { DESIGNATED_ALL_YEARS, DESIGNATED_SOME_YEARS, DESIGNATED_SEVERAL_HOMES, NOT_DESIGNATED };

    TaxData_Sch3();

    void CalculateBeforeLine193();                // down to line 19100
    void CalculateTaxableCapGain();               // goes on from there to line 19900
    void CalculateLine174ByWorkSheet();
    int getF17906LifeEvents(CString &digits) const;               // returns how many are ticked
    double getMortgageForClosureAndConditionSale() const;         // the part of line 19900 that comes from foreclosures

    struct Section { CFloatField *share, *gain; };
    std::array<Section, 10> sections();

    /// Gives the spouse the sales of the tables that are owned in part, with the rest of the share. Asks before it replaces
    /// others. Returns the share of the first one, or null when none was given.
    const CField *giveJointSales(TaxData_Sch3 &spouse, const std::function<bool()> &mayReplace);

    void AllocateMoreEquityEntries(int count) { m_moreEquityEntries.resize(count); }
    void FreeMoreEquityEntries();                 // also forgets how many the user has asked for

    bool isUsed() const override;
    bool getUIPages(std::list<BaseTaxPage *> &pages, QWidget *parent) override;
    long Validate(unsigned char mode, Messages &messages) override;
    void Warning(Messages &messages) override;
    void WriteNetfile(unsigned char mode, NetfileGenObjParamStru &out) override;
    bool copyFrom(const CTaxData_Form &other) override;
    using CTaxData_Form::operator=;
    void Serialize(unsigned version, const CString &text, MyDataStream &stream) override;
    void ChangeToNewYearData(bool keepAmounts) override;
    int SyncSharedData(CTaxData_Form *spouse) override;           // replaces all own sales, and keeps the own shares
    bool IsShared() override;
    void WriteJavaFileDeclaration(FILE *out) override;
    void WriteJavaFileImplementation(FILE *out) override;

    // Parts 1 and 2 - Flipped property, principal residence
    CIntField    FIELD(fld_17905, unanswered, line(17905));       // Flipped
    CStringField FIELD(fld_17906, 10, line(17906));               // the numbers of the life events that are ticked
    CRows<CBoolField, 9> FIELD(fld_17906_);
    CIntField    FIELD(fld_179, unanswered, line(17900));         // Designation

    // Part 3 - The ten sections. Each has the taxpayer's share in percent, and most have total proceeds beside the gain.
    Sales<Business> smallBusiness{section("fld_107")};            // fld_107_numofshares_1 to fld_107_gain_percent_8
    CFloatField FIELD(fld_106, 10699);
    CFloatField FIELD(fld_107, 10700);
    CFloatField FIELD(fld_107_percent, start(100));

    Sales<Land> farmOrFishing{section("fld_110")};
    CFloatField FIELD(fld_109, 10999);
    CFloatField FIELD(fld_110, 11000);
    CFloatField FIELD(fld_110_percent, start(100));

    Sales<Land> farmForeclosures{section("fld_124")};
    CFloatField FIELD(fld_123, 12399);
    CFloatField FIELD(fld_124, 12400);
    CFloatField FIELD(fld_124_percent, start(100));

    Sales<Shares> publicShares{section("fld_132")};
    CIntField   FIELD(fld_moreentry_num);                         // of extra rows: their table keeps it
    CFloatField FIELD(fld_ws_moreentry_num);                      // as many as the user asks for, until a button makes them
    CFloatField FIELD(fld_F68220T1170);
    CFloatField FIELD(fld_13200_fromT1170);
    CFloatField FIELD(fld_132_percent, start(100));
    CFloatField FIELD(fld_13199, 13199);
    CFloatField FIELD(fld_13200, 13200);

    Sales<Land> realEstate{section("fld_138")};
    CFloatField FIELD(fld_F68251T1170);
    CFloatField FIELD(fld_13800_fromT1170);
    CFloatField FIELD(fld_138_percent, start(100));
    CFloatField FIELD(fld_13599, 13599);
    CFloatField FIELD(fld_13800, 13800);

    Sales<Bond> bonds{section("fld_153")};
    CFloatField FIELD(fld_F68240T1170);
    CFloatField FIELD(fld_15300_fromT1170);
    CFloatField FIELD(fld_153_percent, start(100));
    CFloatField FIELD(fld_15199, 15199);
    CFloatField FIELD(fld_15300, 15300);

    Sales<Crypto> cryptoAssets{section("fld_15301")};
    CFloatField FIELD(fld_15301_percent, start(100));
    CFloatField FIELD(fld_15200, 15200);
    CFloatField FIELD(fld_15301, 15301);

    Sales<Land> otherForeclosures{section("fld_155")};
    CFloatField FIELD(fld_155_percent, start(100));
    CFloatField FIELD(fld_154, 15499);
    CFloatField FIELD(fld_155, 15500);

    Sales<Thing>  personalUse{section("fld_158")};
    CFloatField   FIELD(fld_GainFromT2091_percent);
    CPercentField FIELD(fld_158_percent, start(100));
    CFloatField   FIELD(fld_158_netgain, 15800);

    Sales<Thing>  listedPersonal{section("fld_159")};
    CFloatField   FIELD(fld_159_unapplied_loss);
    CPercentField FIELD(fld_159_percent, start(100));
    CFloatField   FIELD(fld_159_netgain, 15900);

    CFloatField FIELD(fld_P2_afterF15900);                        // the gains of all sections

    // Part 4 - Total capital gains or losses
    CFloatField FIELD(fld_P2_afterF15900_1);                      // 12
    CFloatField FIELD(fld_16100, 16100);                          // 13 deferral on small business corporation shares
    CFloatField FIELD(fld_after_16100);                           // 14
    CFloatField FIELD(fld_17400, 17400);                          // 15 from T5, T5013 and T4PS slips
    CFloatField FIELD(fld_ws_174_fromslips);
    CFloatField FIELD(fld_ws_174_other);
    CFloatField FIELD(fld_17600, 17600);                          // 16 from T3 slips
    CFloatField FIELD(fld_after_17600);                           // 17
    CFloatField FIELD(fld_17800, 17800);                          // 18 reduction in the business investment loss
    CFloatField FIELD(fld_19100, 19100);                          // 19
    CFloatField FIELD(fld_19200, 19200);                          // 20 reserves, from form T2017
    CFloatField FIELD(fld_19700, 19700);                          // 21

    // Part 5 - Taxable capital gains or net capital losses
    CFloatField FIELD(fld_Line27);                                // 22
    CFloatField FIELD(fld_b4_19890);                              // 24
    CFloatField FIELD(fld_19890, 19890);                          // 25 gains on partnerships that are taxed in full
    CFloatField FIELD(fld_19900, 19900);                          // 26 for line 12700

    CRowTable<Type_MoreEquityEntryStruct> FIELD(m_moreEquityEntries, fld_moreentry_num);

    // What the return tells the schedule
    double m_dGainFromT2091 = 0;
    bool m_hasDesignation = false;                // the return holds a form T2091 or T1255
    bool m_bLine17600IfZeroThenOne = false;
    bool m_bFileNetCapitalLoss = false;           // as line 12700
    double m_dNetfileTest132 = 0, m_dNetfileTest153 = 0, m_dNetfileTest138 = 0;   // with an amount, an empty section is filed too

private:
    void calculateSections();
};
