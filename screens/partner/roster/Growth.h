#pragma once
#include "core/defs/Define.h"
#include "tables/partners/Partner.h"

// The rules of awakening and exchanging an officer.
namespace PartnerGrowth {

int MaxRankUp(const Chart::Partner::Item& row);
int64_t RankUpCost(int partnerID);  // copies for his next step; 0 after the last

// Whether that menu of the officers' window has something to do now: for him, or in a country.
bool HasWork(Define::PartnerUIType menu, int partnerID);
bool HasWork(Define::PartnerUIType menu, Define::PartnerCountryType country);
int ExchangePrice(int partnerID);           // in diamonds; 0 below grade A, and without a spare copy
Map<int, int64_t> Exchange(int partnerID);  // what a spare copy became; empty when refused

}
