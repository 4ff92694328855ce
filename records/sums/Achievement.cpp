/*
 * Works out how far the player has come towards an achievement and whether its reward can be
 * claimed. Progress is not counted anywhere here: GetProgress reads it afresh from the player,
 * partner and equipment records whenever it is asked for. IsClaimable sets it against the goal and
 * the claims kept in UserReward, and GetProgressText writes it out for display.
 */
#include "records/sums/Achievement.h"

#include "core/util/NumberToString.h"
#include "records/Amounts.h"
#include "records/equipment/UserEquipment.h"
#include "records/partner/UserPartner.h"
#include "records/profile/UserData.h"
#include "records/reward/UserReward.h"
#include "tables/partners/PartnerBatchEnchant.h"

namespace BackendData::Chart::Achievement {

using Country = Define::PartnerCountryType;
using Kind = Define::EnumEquipmentType;
using RandomReward::RandomType;

// Counts entries of the partner list by adding 1 for a match and 0 otherwise; a partner without a
// table row is not counted.
static int PartnersOfGrade(string_view grade) {
    return Sum(UserPartner->PartnerList, [grade](auto& partner) {
        auto row = Chart::Partner->GetItem(partner.PartnerID);
        return int(row && row->Grade == grade);
    });
}

// Adds up the player's levels in the rows that belong to the country; rows of other countries add
// 0.
static int TroopLevels(Country country) {
    return Sum(Chart::PartnerBatchEnchant->List(), [country](auto& row) {
        return row.PartnerCountryType == country ? UserPartner->GetPartnerCountryLevel(row.StatID) : 0;
    });
}

// The content type selects the record to read. As these are present values and not running totals,
// progress falls again if the value behind it does.
double GetProgress(const Item& item) {
    using enum Define::AchievementContentType;
    switch (item.AchievementContentType) {
        case TrainingAttack: return UserData->GetTrainingLevel(1);
        case TrainingHp: return UserData->GetTrainingLevel(2);
        case LevelUp: return UserData->Level;
        case StageClear: return double(UserData->ClearStage);
        case DG01_STEP: return UserData->DungeonClearLevel.Get(EnumDungeonType::DG01);
        case DG02_STEP: return UserData->DungeonClearLevel.Get(EnumDungeonType::DG02);
        case DG03_STEP: return UserData->DungeonClearLevel.Get(EnumDungeonType::DG03);
        case DG04_STEP: return UserData->DungeonClearLevel.Get(EnumDungeonType::DG04);
        case DG05_STEP: return UserData->DungeonClearLevel.Get(EnumDungeonType::DG05);
        case RankUp: return UserData->Rank;
        case HorseLevelUp: return UserData->HorseRank;
        case BrotherLevelUp: return UserPartner->GetBestBrotherLevel();
        // The number of entries in the list, whatever their levels.
        case GetEquipment: return double(UserEquipment->EquipmentList.size());
        case WeaponEnchant: return UserEquipment->GetEquipLevel(Kind::Weapon);
        case AmulletEnchant: return UserEquipment->GetEquipLevel(Kind::Amullet);
        case RingEnchant: return UserEquipment->GetEquipLevel(Kind::Ring);
        case BraceletEnchant: return UserEquipment->GetEquipLevel(Kind::Bracelet);
        case WeaponSpawnLevel: return UserEquipment->NowGetRewardLevel(RandomType::Weapon);
        case AmulletSpawnLevel: return UserEquipment->NowGetRewardLevel(RandomType::Amullet);
        case RingSpawnLevel: return UserEquipment->NowGetRewardLevel(RandomType::Ring);
        case BraceletSpawnLevel: return UserEquipment->NowGetRewardLevel(RandomType::Bracelet);
        // The grade has to match exactly, so a partner of grade S does not count towards the goal
        // for A.
        case GetPartnerGradeB: return PartnersOfGrade("B");
        case GetPartnerGradeA: return PartnersOfGrade("A");
        case GetPartnerGradeS: return PartnersOfGrade("S");
        case EnchantWeePartner: return UserPartner->GetPartnerLevelSumPoint(Country::Wee);
        case EnchantChokPartner: return UserPartner->GetPartnerLevelSumPoint(Country::Chok);
        case EnchantOhPartner: return UserPartner->GetPartnerLevelSumPoint(Country::Oh);
        case EnchantGunPartner: return UserPartner->GetPartnerLevelSumPoint(Country::Gun);
        case EnchantWeeBatch: return TroopLevels(Country::Wee);
        case EnchantChokBatch: return TroopLevels(Country::Chok);
        case EnchantOhBatch: return TroopLevels(Country::Oh);
        case EnchantGunBatch: return TroopLevels(Country::Gun);
        case None: break;
    }
    // A type without a case above counts as no progress, which reaches a goal only if that goal is
    // 0 or less.
    return 0;
}

bool IsClaimable(const Item& item) {
    // The claims are looked up first, so progress, which may mean summing over whole lists, is
    // worked out only for an achievement that is still open and whose forerunners are claimed.
    return !UserReward->IsAlreadyGetAchievementReward(item.AchievementID) &&
           UserReward->IsGetNeedAchievementIDs(item.NeedIDs) && IsReached(item);
}

string GetProgressText(const Item& item) {
    // Progress is cut off at the goal: 25 towards 20 reads 20/20.
    return Text("{0}/{1}", Extension::ToMoneyStringCount(std::min(GetProgress(item), item.RequestCount)),
                Extension::ToMoneyStringCount(item.RequestCount));
}

}
