#include "screens/quests/guide/QuestProgress.h"

#include "core/PlayerOptionManager.h"
#include "records/equipment/UserEquipment.h"
#include "records/partner/UserPartner.h"
#include "records/profile/UserData.h"
#include "records/quest/UserQuest.h"
#include "records/reward/UserReward.h"
#include "records/skill/UserSkill.h"

using Country = Define::PartnerCountryType;
using Kind = Define::EnumEquipmentType;

static const vector<Country> countries = {Country::Wee, Country::Chok, Country::Oh, Country::Gun};

static int64_t LevelsGained(const auto& owned, auto level) {
    return Sum(owned, [level](auto& each) { return int64_t(std::max(std::invoke(level, each) - 1, 0)); });
}

static int64_t Dispatched(const Live<BackendData::GameData::SearchQuestData>& board, int completed) {
    return completed + Sum(board, [](auto& slot) { return int(slot.IsStartQuest); });
}

static int StatLevel(int statID) {
    auto stat = UserData->GetLevelUpStatData(statID);
    return stat ? stat->StatLevel : 0;
}

int64_t AlreadyDone(const Chart::Quest::Item& quest) {
    using enum Define::QuestType;
    auto cleared = [](EnumDungeonType dungeon) { return UserData->DungeonClearCount.Get(dungeon); };
    switch (quest.QuestType) {
        case TrainingAttack: return UserData->GetTrainingLevel(1);
        case TrainingHp: return UserData->GetTrainingLevel(2);
        case TrainingHpRecovery: return UserData->GetTrainingLevel(3);
        case StatAttack: return StatLevel(1);
        case StageClear: return UserData->ClearStage;
        case LevelUp: return UserData->Level;
        case RankUp: return UserData->Rank;
        case HorseLevelUp: return UserData->HorseRank;
        case HorseGradeC: return UserData->HorseRank - 1;
        case HorseStat: return UserData->GetAllHorseStatLevel();
        case DiceSet01: return quest.RequestCount == 1 && !UserData->IsEverythingNoDiceStat();
        case AdsAttack: return UserData->GetIsAdsBuffOn(AdsType::ATTACK);
        case AutoSkill: return PlayerOptionManager::instance->GetAutoSkillOption();
        case AutoRange: return PlayerOptionManager::instance->GetAutoPowerOption();
        case SpeedUp: return PlayerOptionManager::instance->GetNowGameSpeed() == 2;
        case DG01Enter: return cleared(EnumDungeonType::DG01);
        case DG02Enter: return cleared(EnumDungeonType::DG02);
        case DG03Enter: return cleared(EnumDungeonType::DG03);
        case DG04Enter: return cleared(EnumDungeonType::DG04);
        case DG05Enter: return cleared(EnumDungeonType::DG05);

        case ChangeWeapon: return UserEquipment->GetEquipID(Kind::Weapon) > UserEquipment->StartWeaponID;
        case ChangeAmullet: return UserEquipment->GetEquipID(Kind::Amullet) > UserEquipment->StartAmulletID;
        case ChangeRing: return UserEquipment->GetEquipID(Kind::Ring) > UserEquipment->StartRingID;
        case EnchantWeapon:
            return LevelsGained(UserEquipment->EquipmentList, [](auto& item) { return item.ItemLevel; });
        case EnchantAmullet: return UserEquipment->GetEquipLevel(Kind::Amullet) - 1;

        case BatchPartner:
        case BatchPartner02: return UserPartner->GetNowTotalBatchCount();
        case EnchantPartner:
            return LevelsGained(UserPartner->PartnerList, [](auto& partner) { return partner.PartnerLevel; });
        case PartnerRankUp: return UserPartner->GetTotalPartnerRankUp();
        case FriendlyEnchant: return Sum(countries, [](Country country) { return UserPartner->GetLevel(country); });
        case EquipBrother:
            return Sum(countries, [](Country each) { return int(UserPartner->GetBrotherSlotEquipNum(each) > 0); });
        case EnchantBrother:
            return LevelsGained(UserPartner->PartnerList, [](auto& partner) { return partner.PartnerBrotherLevel; });

        case EquipSkill: return UserSkill->IsEquipAnySkill();
        case EquipPassiveSkill: return UserSkill->IsEquipAnyPassiveSkill();
        case EnchantSkill: return LevelsGained(UserSkill->SkillList, &BackendData::GameData::SkillData::SkillLevel);
        case EnchantSkillCollect: return UserSkill->IsAlreadySkillCollectLevelUp();

        case MissionClear:
            return Sum(UserQuest->MissionList, &BackendData::GameData::MissionData::MissionCompleteCount);
        case GetAchievement: return int64_t(UserReward->AcheivementsRewardList.size());
        case UseRullete: return UserReward->AppendRoulleteCount;
        case EquipmentQuest:
            return Dispatched(UserQuest->EquipSearchQuestList, UserQuest->EquipSearchQuestCompleteCount);
        case PartnerQuest:
            return Dispatched(UserQuest->PartnerSearchQuestList, UserQuest->PartnerSearchQuestCompleteCount);
        default: return 0;
    }
}
