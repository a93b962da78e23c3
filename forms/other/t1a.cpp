#include "t1a.h"

#include "ostrel/netfile.h"
#include "ostrel/util.h"

void TaxData_T1ANew::Calculate01()
{
    CalculateLossOfTheYear();
    CalculateCarrybacks();
}

void TaxData_T1ANew::CalculateLossOfTheYear()
{
    double income = 0, loss = 0;
    for (const IncomeOrLoss *kind : {&employment, &investment, &partnership, &rental, &business, &professional, &commission,
                                     &farming, &fishing}) {
        income += kind->fld_income_;
        loss += kind->fld_loss_;
    }
    fld_TotalInc = income + fld_income_12700 + fld_income_14700 + fld_income_other;
    fld_NonCapLoss = loss + fld_loss_12701 + fld_loss_25300 + fld_loss_25395 + fld_loss_25400 + fld_loss_14 + fld_loss_fromF244
                     + fld_loss_16 + fld_loss_17 + fld_loss_18;

    fld_NonCapLoss_1 = fld_NonCapLoss;
    fld_TotalInc_1 = fld_TotalInc;
    fld_c = atLeastZero(fld_TotalInc - fld_a1);
    fld_d = atLeastZero(fld_NonCapLoss - fld_c);
    fld_h = atLeastZero(fld_h1 - fld_h2);
    fld_e = std::min<double>(fld_d, fld_h);
    nonCapital.available = atLeastZero(fld_d - fld_e);
    farmingOrFishing.available = fld_e;
}

/// Each part of the form has its own way with more applied than there is.
void TaxData_T1ANew::CalculateCarrybacks()
{
    for (Carryback *loss : {&nonCapital, &farmingOrFishing}) {
        loss->applied = loss->years.sum();
        loss->balance = atLeastZero(loss->available - loss->applied);
    }

    restrictedFarm.applied = restrictedFarm.years.sum();

    double left = atLeastZero(netCapital.available);              // a loss entered with its sign must not be filed as a claim
    for (auto &[number, year] : netCapital.years) {
        year.capEntry(left);
        left -= year;
    }
    netCapital.applied = netCapital.years.sum();

    personalProperty.applied = std::min<double>(personalProperty.years.sum(), personalProperty.available);

    for (Carryback *loss : {&restrictedFarm, &netCapital, &personalProperty})
        loss->balance = loss->available - loss->applied;
}

/// The years are filed as they are entered, although the captions forbid more than the loss. Only Part 5 cuts them.
void TaxData_T1ANew::Warning(Messages &messages)
{
    const auto ask = [&messages](Carryback &loss, const char *letter) {
        double applied = 0;
        for (const auto &[number, year] : loss.years) {
            applied += year;
            if (exceeds(applied, atLeastZero(loss.available))) {
                messages.push_back({tr("Please confirm line %1 of form T1A: more is applied to earlier years than the loss "
                                       "on line %2.").arg(year.line).arg(letter), &year});
                return;
            }
        }
    };
    ask(nonCapital, "L");
    ask(farmingOrFishing, "N");
    ask(restrictedFarm, "P");
    ask(personalProperty, "T");
}

void TaxData_T1ANew::WriteNetfile(unsigned char, NetfileGenObjParamStru &out)
{
    for (Carryback *loss : {&nonCapital, &farmingOrFishing, &netCapital, &personalProperty, &restrictedFarm}) {
        for (const auto &[number, year] : loss->years)
            writeLines({&year}, out);
    }
}
