#pragma once
#include "core/defs/Items.h"
#include "tables/partners/Partner.h"

// The rules of raising, awakening and exchanging an officer.
namespace PartnerGrowth {

ENUM(PartnerLevelUpResult, Success, NullPartner, MaxLevel, WrongNeedItem, NotEnoughItem, None);

PartnerLevelUpResult IsCheckOkLevelUp(int partnerID);
int64_t GetNeedCount(int partnerID);  // potions for his next level; -1 while he is not owned
bool LevelUp(int partnerID);

int MaxRankUp(const Chart::Partner::Item& row);
int64_t RankUpCost(int partnerID);  // copies for his next step; 0 after the last

// Whether that menu of the officers' window has something to do now: for him, or in a country.
bool HasWork(Define::PartnerUIType menu, int partnerID);
bool HasWork(Define::PartnerUIType menu, Define::PartnerCountryType country);
int ExchangePrice(int partnerID);                // in diamonds; 0 below grade A, and without a spare copy
Map<int, int64_t> TryChangeItem(int partnerID);  // what a spare copy became; empty when refused

}
