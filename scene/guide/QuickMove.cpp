#include "scene/guide/QuickMove.h"

namespace QuickMove {

using enum Define::QuestType;

static const Map<string_view, vector<Define::QuestType>> goals = {
    {"UI_ThronePopup",
     {TrainingAttack, TrainingHp, TrainingHpRecovery, UseGold, StatAttack, RankUp, HorseLevelUp, HorseGradeC, HorseStat,
      DiceSet01, FriendlyEnchant, EquipBrother, EnchantBrother}},
    {"UI_InvenPopup",
     {ChangeWeapon, ChangeAmullet, ChangeRing, EnchantWeapon, EnchantAmullet, CombineWeapon, RefineWeapon}},
    {"UI_SpawnPopup", {SpawnWeapon, SpawnAmullet, SpawnRing, SpawnSkill, SpawnPartner}},
    {"UI_PartnerPopup", {EnchantPartner, UseSoulStone, PartnerFusion, PartnerRankUp}},
    {"UI_PartnerBatchPopupVer02", {BatchPartner, BatchPartner02}},
    {"UI_SkillPopup", {EquipSkill, EquipPassiveSkill, EnchantSkill, EnchantSkillCollect}},
    {"UI_DungeonPopup", {DG01Enter, DG02Enter, DG03Enter, DG04Enter, DG05Enter}},
    {"UI_MakeItemPopup", {MakePartner}},
    {"UI_MissionPopup", {MissionClear}},
    {"UI_AchievementPopup", {GetAchievement}},
    {"UI_RoulettePopup", {UseRullete}},
    {"UI_TobalPopup", {UseTobal}},
    {"UI_SearchPopup", {EquipmentQuest, PartnerQuest}},
    {"UI_AdsPopup", {AdsAttack}},
};

string_view WindowOf(Define::QuestType goal) {
    for (auto& [window, its] : goals)
        if (std::ranges::count(its, goal)) return window;
    return {};
}

vector<Define::QuestType> GoalsIn(string_view window) { return goals.Get(window); }

}
