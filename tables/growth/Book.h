/*
 * Holds the book stats and computes what one gives at a level, by separate formulas for the player
 * and for opponents.
 */
#pragma once
#include "core/defs/Stats.h"
#include "server/data/Chart.h"

namespace BackendData::Chart::Book {

ROW(Cells,
    int StatID;
    string StatName;
    int MaxLevel = 0;
    float StatValue;
    float PlusLevelStatValue;  // for each squared level
    Define::StatType StatType;
    int NeedItemID;
    float NeedCount;
    float AddNeedCount;
    int FirstLevel;
    int SecondLevel;
    int ThirdLevel;
    int FourLevel;
);
struct Item : Cells {
    // Grows with the square of the level: 10 and a PlusLevelStatValue of 2 give 28 at level 3.
    double GetStatValue(int level) const { return StatValue + double(level) * level * PlusLevelStatValue; }
    // Linear in the level, then multiplied by rank: the same row at level 3 and bookRank 2 gives
    // (10 + 2 * 2) * 3 = 42.
    float GetPVPStatValue(int level, int bookRank) const {  // an opponent's books follow a rule of their own
        return (StatValue + float(level - 1) * PlusLevelStatValue) * float(bookRank + 1);
    }
};

// The book stats.
class Manager : public Base::Table<Item, &Item::StatID> {
public:
    using Table::GetItem;
    // The first row of that type counts.
    Found<const Item> GetItem(Define::StatType type) const {
        return First([type](const Item& item) { return item.StatType == type; });
    }
};

}
namespace Chart {
inline Ref<BackendData::Chart::Book::Manager> Book;
}
