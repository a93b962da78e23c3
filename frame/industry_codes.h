// The industry codes by which businesses, farms, fishers, landlords and partnerships describe themselves.
#pragma once

#include <set>
#include <string>
#include <vector>

bool CheckNAICS(const char *code);                                // true for a known code of six digits

extern const std::vector<const char *> global_naics_info;         // groups of industries, and codes of earlier years
extern std::set<std::string> s_industrycode_list;                 // this year's codes, read when they are first needed
extern bool s_industrycode_list_inited;
