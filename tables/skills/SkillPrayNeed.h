#pragma once
#include "core/defs/Stats.h"
#include "server/data/Chart.h"

namespace BackendData::Chart::SkillPrayNeed {

ROW(Item,
    int Level;
    int NeedTotalPoint;  // of this level alone
    float AbilValue;
    Define::StatType StatType;
);
void Read(const Json& from, Item& to);

// The levels of the skill offering. Points pay for the rows one after the other.
class Manager : public Base::Table<Item, &Item::Level> {
public:
    Found<const Item> GetNextItem(int level) const;  // at the top, the last row
    float GetAbilValue(int level) const;             // 0 without a row

    Found<const Item> GetItemByPoint(int64_t point) const;  // the row being paid for; none when all are paid
    int GetPrayLevelByPoint(int64_t point) const;
    int64_t GetPrayNowPoint(int64_t point) const;  // what has gone into the row being paid for

    // Nothing in the game calls these yet.
    bool IsGetHasLevel(int level) const { return level == 0 || GetItem(level); }

private:
    size_t Pay(int64_t& point) const;  // how many rows that pays for; the rest remains
};

}
namespace Chart {
inline Ref<BackendData::Chart::SkillPrayNeed::Manager> SkillPrayNeed;
}
