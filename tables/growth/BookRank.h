#pragma once
#include "core/defs/Stats.h"
#include "server/data/Chart.h"

namespace BackendData::Chart::BookRank {

ROW(Item,
    int RankID;
    string RankName;
    Define::StatType AbilType01;
    float AbilValue01;
    Define::StatType AbilType02;
    float AbilValue02;
    Define::StatType AbilType03;
    float AbilValue03;
    int UnlockLevel;  // of every book stat
    int SparkNum;
    int SparkSquareNum;
    float MainStartSize;
    float MainEndSize;
    float SubStartSize;
    float SubEndSize;
    int MaxRank;  // read from rank 0
);

// The ranks of the book: each has bonuses of its own, and sizes the lord's aura.
class Manager : public Base::Table<Item, &Item::RankID> {
public:
    float StatValueAt(Define::StatType type, int bookRank) const;

    // Nothing in the game calls these yet.
    int GetNowLevelIdBySum(int sum) const;
};

}
namespace Chart {
inline Ref<BackendData::Chart::BookRank::Manager> BookRank;
}
