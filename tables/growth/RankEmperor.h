/*
 * Defines the emperor's grades and the stats that each adds. Ladder finds the grade, taking the
 * last row whose ChowalNeedCount is met, so the rows must stand in rising order.
 */
#pragma once
#include "core/defs/Stats.h"
#include "server/data/Chart.h"
#include "tables/growth/Ladder.h"

namespace BackendData::Chart::RankEmperor {

ROW(Item,
    int Level;
    int ChowalNeedCount;
    Define::StatType AdditionStatType01;
    double AdditionStatValue01;
    Define::StatType AdditionStatType02;
    double AdditionStatValue02;
    Define::StatType AdditionStatType03 = Define::StatType::None;
    double AdditionStatValue03 = 0;
);

// The emperor's grades, which the sum of all rank stat levels reaches.
class Manager : public Ladder<Item, &Item::Level, &Item::ChowalNeedCount> {};

}
namespace Chart {
inline Ref<BackendData::Chart::RankEmperor::Manager> RankEmperor;
}
