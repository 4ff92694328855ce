#pragma once
#include "core/defs/Stats.h"
#include "tables/growth/RankEmperor.h"

namespace Office {

constexpr int emperorRank = 7;

bool Promote();    // to the next rank, with all that follows it; false when a stat is too low for it
void OfferDeal();  // of the present rank, once

// Of a row of Rank or RankEmperor.
vector<std::pair<Define::StatType, double>> AdditionsOf(const auto& row) {
    vector<std::pair<Define::StatType, double>> additions{{row.AdditionStatType01, row.AdditionStatValue01},
                                                          {row.AdditionStatType02, row.AdditionStatValue02},
                                                          {row.AdditionStatType03, row.AdditionStatValue03}};
    std::erase_if(additions, [](auto& addition) { return addition.first == Define::StatType::None; });
    return additions;
}
string BonusText(const Chart::RankEmperor::Item& grade);

}
