#include "battle/dungeons/DungeonKind.h"

#include "core/defs/Constants.h"
#include "core/defs/Display.h"
#include "records/Rewards.h"
#include "records/profile/UserData.h"
#include "records/reward/UserReward.h"
#include "tables/dungeons/DG03.h"
#include "tables/dungeons/DGStepReward.h"

using enum EnumDungeonType;
using namespace RewardTypeString;
using Lock = ContentLockType;
using Quest = Define::QuestType;

constexpr DungeonKind kinds[] = {
    {DG01, StageType::DG01, DungeonKind::Kills, Lock::None, Quest::DG01Enter, AdsSweepDG01ContentString},
    {DG02, StageType::DG02, DungeonKind::Damage, Lock::DG02, Quest::DG02Enter, AdsSweepDG02ContentString},
    {DG03, StageType::DG03, DungeonKind::Levels, Lock::DG03, Quest::DG03Enter, AdsSweepDG03ContentString},
    {DG04, StageType::DG04, DungeonKind::Levels, Lock::DG04, Quest::DG04Enter, AdsSweepDG04ContentString},
    {DG05, StageType::DG05, DungeonKind::Kills, Lock::DG05, Quest::DG05Enter, AdsSweepDG05ContentString},
    {DG06, StageType::DG06, DungeonKind::Kills, Lock::DG06, Quest::None, AdsSweepDG06ContentString},
    {DG07, StageType::DG07, DungeonKind::Kills, Lock::DG07, Quest::None, AdsSweepDG07ContentString},
    {DG08, StageType::DG08, DungeonKind::Kills, Lock::DG08, Quest::None, AdsSweepDG08ContentString},
};

const DungeonKind& DungeonKind::Of(EnumDungeonType type) { return kinds[int(type)]; }

const DungeonKind* DungeonKind::Of(StageType stage) {
    auto kind = std::ranges::find(kinds, stage, &DungeonKind::stage);
    return kind == std::end(kinds) ? nullptr : kind;
}

int DungeonKind::Keys() const { return Truncate<int>(UserData->GetDungeonKeyCount(type)); }
double DungeonKind::Best() const { return UserData->DungeonClearLevel.Get(type); }
bool DungeonKind::IsAdSweepLeft() const { return UserReward->GetAdsContent(adsContent) < 1; }

int DungeonKind::HighestLevel() const {
    return scoring == Levels ? std::min(Truncate<int>(Best() + 1), Info().MaxLevel) : 0;
}

bool DungeonKind::HasStepReward() const {
    return Any(Chart::DGStepReward->GetItemByDGType(type), [this](auto* step) {
        return Best() >= step->RequestCount && !UserReward->IsAlreadyGetDGStepReward(step->StepID);
    });
}

string DungeonKind::Title(int level) const {
    const string& name = Info().StageName;
    if (type == DG03) return Text("{0} : {1}단계 ({2})", name, level, Define::CountryNameDicts[CountryOfDG03(level)]);
    return scoring == Levels ? Text("{0} : {1}단계", name, level) : name;
}

Map<int, float> DungeonKind::ShownReward(double level) const {
    if (type == DG03) return Chart::DG03->GetClearReward(Truncate<int>(level));
    return Rewards::OfDungeon(type, level, 1);
}

Define::PartnerCountryType CountryOfDG03(int level) { return Chart::DG03->GetItem(level)->CountryType; }
