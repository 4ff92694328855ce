#pragma once
#include "core/defs/Stages.h"
#include "server/data/Chart.h"

namespace BackendData::Chart::DG02 {

ROW(Item,
    vector<int> MonsterList COLUMN(MonsterIDs);
    float Hp;  // DG02 and the raid: the damage at which step 2 begins
    float HpRatio;
    float Attack;
    float AttackRatio;
    float SkillCoolTime;
    vector<int> DropItems COLUMN(DropItemList);
    vector<float> DropItemCounts COLUMN(DropItemBaseCounts);
    vector<float> DropItemPlusCounts;  // for each level
);

// The dungeons that have one row each: DG02, DG04 to DG08 and the guild raid. The monsters of a row tell whose it is.
// Rewards are item numbers and amounts; a dungeon without a row pays nothing, and must not be entered.
class Manager : public Base::Rows<Item> {
public:
    Found<const Item> GetItem(StageType dungeon) const;

    int GetStep(double damage) const;  // of DG02: one more each time the damage doubles
    int GetStepGuildDG(double damage) const;
    Map<int, float> GetClearReward(double damage, int64_t count) const;
    Map<int, float> GetClearGuildDGReward(double damage) const;
    Map<int, float> GetClearDG04Reward(float level, int64_t count) const;
    Map<int, float> GetClearDG05Reward(float level, int64_t count) const;
    Map<int, float> GetClearDG06Reward(float level, int64_t count) const;
    Map<int, float> GetClearDG07Reward(float level, int64_t count) const;
    Map<int, float> GetClearDG08Reward(float level, int64_t count) const;

private:
    void Index(const vector<Item>& list) override;
    Map<int, float> EachDrop(StageType dungeon, float amount) const;
    Map<int, float> SquareReward(StageType dungeon, float level, int64_t count) const;

    Map<StageType, const Item*> _dungeons;
};

}
namespace Chart {
inline Ref<BackendData::Chart::DG02::Manager> DG02;
}
