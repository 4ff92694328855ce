#pragma once
#include "core/defs/Stats.h"
#include "server/data/Chart.h"

namespace BackendData::Chart::GuildSkill {

ROW(Item,
    int SkillID;
    string SkillName;
    Define::StatType StatType;
    bool LeftArrow;
    bool MiddleArrow;
    bool RightArrow;
    int NeedSkillPoint;
    int BigNum;  // its tier, from 1
    vector<int> NeedIDs;  // skills that must have reached NeedLevel
    int NeedLevel;
    int MaxLevel;
    float AbilValue;  // for each level
    string ImageName;
);

// The guild's skill tree, in the order in which it is laid out.
class Manager : public Base::Table<Item, &Item::SkillID> {
public:
    // Whether the skills before it are high enough. skillList: the guild's levels by skill; none without a guild.
    bool IsAbleSkillLevelUp(int skillID, const Map<int, int>* skillList) const {
        auto item = GetItem(skillID);
        return item && skillList && All(item->NeedIDs, [&](int id) {
            const int* level = skillList->Find(id);
            return (level ? *level : 0) >= item->NeedLevel;
        });
    }
};

}
namespace Chart {
inline Ref<BackendData::Chart::GuildSkill::Manager> GuildSkill;
}
