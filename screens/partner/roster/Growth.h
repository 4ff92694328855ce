#pragma once
#include "tables/partners/Partner.h"

// The rules of awakening and exchanging an officer.
namespace PartnerGrowth {

int MaxRankUp(const Chart::Partner::Item& row);
int ExchangePrice(int partnerID);           // in diamonds; 0 below grade A, and without a spare copy
Map<int, int64_t> Exchange(int partnerID);  // what a spare copy became; empty when refused

}
