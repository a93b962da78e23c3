// What goes from form to form. Each statement names a line and where its amount comes from, in the order of the lines.
#pragma once

#include "taxpayer.h"

void carryIncomeFromSlips(Taxpayer &taxpayer);                    // lines 10100 to 14600
void carryInvestmentsFromSlips(Taxpayer &taxpayer);               // to the worksheet of lines 12000 to 23500
void carryDeductionsFromSlips(Taxpayer &taxpayer);                // lines 20600 to 25600
void carryCreditsFromSlips(Taxpayer &taxpayer, const Taxpayer *spouse);           // lines 31205 to 47555
void carryContributionsFromSlips(Taxpayer &taxpayer);             // to Schedule 8 and form T2204

/// What a couple's returns say of each other: who the spouse is, in both directions, and what the spouse's return has come to.
void describeSpouse(TaxData_T1New &spouse, const TaxData_T1New &t1);
void introduceSpouse(TaxData_T1New &t1, const TaxData_T1New &spouse);
void carrySpouseIncome(TaxData_T1New &t1, const TaxData_T1New &spouse);
