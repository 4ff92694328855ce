#pragma once
#include "server/data/Chart.h"

namespace BackendData::Chart::DG01 {

ROW(Item,
    vector<int> MonsterList COLUMN(MonsterIDs);
    float Hp;
    float HpRatio;
    float Attack;
    float AttackRatio;
    vector<int> DropItems COLUMN(DropItemList);
    vector<float> DropItemCounts COLUMN(DropItemBaseCounts);
    vector<float> DropItemPlusCounts;  // for each level
);
void Read(const Json& from, Item& to);

// The kill-count dungeon. Its level is the number of kills; rewards are item numbers and amounts.
class Manager : public Base::Rows<Item> {
public:
    Found<const Item> GetItem() const { return LastRow(); }
    Map<int, float> GetClearReward(float level, int64_t count) const;

    // Nothing in the game calls these yet.
    Map<int, float> GetSweepReward(float level) const;  // of one clear, and its dice have no cap
};

}
namespace Chart {
inline Ref<BackendData::Chart::DG01::Manager> DG01;
}
