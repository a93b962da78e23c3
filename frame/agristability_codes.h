// The codes of the harmonized AgriStability and AgriInvest form: commodities, program payments, inventory, expenses.
// Nothing entered is always valid.
#pragma once

#include "ostrel/fields.h"

#include <set>
#include <string>
#include <vector>

bool IsValidT1163CommodityOrProgramPaymentCode(const CString &code);      // with three digits: 002
bool IsValidT1273OtherInfoCode(const CString &code);                      // as the list has it: 2
bool IsValidT1273InventoryCode(const CString &code);      // the list is incomplete: it refuses many valid codes

struct T1273Code { const char *description, *code; };                     // descriptions in Windows-1252
extern const std::vector<T1273Code> g_T1273_ProgramPayment_List;
extern const std::vector<T1273Code> g_T1273_ExpenseCode_List;

extern std::set<std::string> g_T1163_Commodity_List;                      // commodities and program payments
extern std::set<std::string> g_T1273_Inventory_List;

void InitCAISList();                                                      // reads both lists once; every check begins with it
void ReadT1163CommodityList();
void ReadT1273InventoryList();
