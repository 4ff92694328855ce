#pragma once
#include <array>

#include "core/defs/Items.h"
#include "server/data/Chart.h"

namespace BackendData::Chart::Stage {

struct EnemyInfo {
    int EnemyID;
};
inline void Parse(string_view text, EnemyInfo& to) { ::Parse(text, to.EnemyID); }

struct DropItemInfo {
    int ItemID;
    float Percent, Count;
};

ROW(Cells,
    int64_t StageLevel;
    int StageAct;  // the sector
    int StageSubAct;  // the step inside it
    Define::PartnerCountryType CountryType;
    EnemyInfo BossInfo;
    vector<EnemyInfo> EnemyInfoList COLUMN(EnemyList);
    float AttackWait;
    float BossAttackWait;
    Define::DragonType ElementType = Define::DragonType::Fire;
);
struct Item : Cells {
    vector<DropItemInfo> DropItemList;  // the slots that drop at least one
};
void Read(const Json& from, Item& to);

// The numbered stages: sixty to a difficulty, six difficulties to a chapter.
class Manager : public Base::Table<Item, &Item::StageLevel> {
public:
    static constexpr std::array<string_view, 6> Global_StageLevelName = {"일반", "악몽", "지옥",
                                                                         "혼돈", "타락", "절망"};

    int64_t MaxStageNum() const { return HighestKey(); }
    Found<const Item> GetItem(int64_t stageNum) const {  // beyond the end, the last stage
        return Table::GetItem(std::min(stageNum, MaxStageNum()));
    }
    // Both are empty for a stage without a row.
    string GetFullStageName(int64_t stageNum) const;      // [제2장-악몽] 고요한 평원 2-3, the bracket in its colour
    string GetFullStageRankName(int64_t stageNum) const;  // (제2장-악몽) 고요한 평원 2-3
};

}
namespace Chart {
inline Ref<BackendData::Chart::Stage::Manager> Stage;
}
