#include "screens/badges/BadgeTree.h"

#include "core/ui/ContentLock.h"
#include "records/equipment/UserEquipment.h"
#include "records/event/UserFamiliyEvent.h"
#include "records/partner/UserPartner.h"
#include "records/profile/UserData.h"
#include "records/quest/UserQuest.h"
#include "records/reward/UserReward.h"
#include "records/skill/UserSkill.h"
#include "records/sums/Achievement.h"
#include "records/sums/BlossomEventMission.h"
#include "records/sums/NewbieEventMission.h"
#include "records/sums/PartnerSpawnMission.h"
#include "records/sums/RankStat.h"
#include "records/sums/Reward.h"
#include "records/sums/SpawnEventMission.h"
#include "records/sums/Training.h"
#include "screens/events/Events.h"
#include "screens/events/newcomers/Gifts.h"
#include "screens/shop/MonthProducts.h"
#include "screens/skill/SkillBook.h"
#include "server/data/ContentLock.h"
#include "tables/events/BlossomEvent.h"

namespace {

using Lock = ContentLockType;
using Gear = Define::EnumEquipmentType;
using SkillType = BackendData::GameData::UserSkill::SkillType;

bool IsOpen(Lock lock) { return Chart::ContentLock->GetIsConditionOK(lock); }

// ---- the lord

bool CheckIsTrainingLevelUp() { return Chart::Training::IsStatLevelUpPossibleAnything(); }
bool CheckIsStatLevelUp() { return UserData->GetNowPossibleStatCount() > 0; }
bool CheckIsRankMenuUp() { return UserData->IsOkCheckRankUp(); }
bool CheckIsRankMenuButton() { return CheckIsRankMenuUp() || Chart::RankStat::IsAnyStatLevelUp(); }
bool CheckIsFriendlyLevelUp() { return UserPartner->IsPossibleLevelUpAnyFriendly(); }
bool CheckBookMenu() { return IsOpen(Lock::DG07) && UserReward->IsGetBookFeatherRewardPossible(); }
bool CheckIsHorseRankMenuUp() {
    return IsOpen(Lock::HorseStat) && UserData->HorseRank <= 2 && UserData->IsOkCheckHorseRankUp();
}

bool CheckIsDiceStatEmpty() {
    auto* dice = UserData->GetDiceList(UserData->NowDiceSlotNum);
    for (int slot = 0; dice && slot < std::min(int(dice->size()), UserData->Rank); ++slot)
        if ((*dice)[slot].DiceNum == 0) return true;
    return false;
}

bool CheckFirstCommandMenu() {
    return CheckIsRankMenuButton() || CheckIsTrainingLevelUp() || CheckIsStatLevelUp() || CheckIsFriendlyLevelUp() ||
           CheckIsDiceStatEmpty() || CheckBookMenu();
}

// ---- what he owns

bool CanCombine(Gear kind) { return UserEquipment->GetIsPossibleAnyCombineEquipment(kind); }
bool CheckIsWeaponButton() { return CanCombine(Gear::Weapon) || UserEquipment->IsHaveBetterWeapon(); }
bool CheckIsAmulletButton() { return CanCombine(Gear::Amullet) || UserEquipment->IsHaveBetterAmullet(); }
bool CheckIsRingButton() { return IsOpen(Lock::Ring) && (CanCombine(Gear::Ring) || UserEquipment->IsHaveBetterRing()); }
bool CheckIsBraceletButton() {
    return IsOpen(Lock::ArmletMenu) && (CanCombine(Gear::Bracelet) || UserEquipment->IsHaveBetterBracelet());
}
bool CheckIsInvenMenu() {
    return CheckIsWeaponButton() || CheckIsAmulletButton() || CanCombine(Gear::Ring) || CanCombine(Gear::Bracelet) ||
           UserEquipment->IsHaveBetterRing() || UserEquipment->IsHaveBetterBracelet();
}

bool CheckIsActiveSkillMenu() { return UserSkill->IsPossibleLevelUp(SkillType::Active); }
bool CheckIsPassiveSkillMenu() { return UserSkill->IsPossibleLevelUp(SkillType::Passive); }
bool CheckIsCollectionSkillMenu() { return UserSkill->IsPossibleLevelUpCollect(); }
bool CheckIsPraySkillEnchant() { return Any(std::array{"C", "B", "A", "S"}, SkillBook::CanOffer); }
bool CheckIsSkillMenu() {
    return CheckIsActiveSkillMenu() || CheckIsPassiveSkillMenu() || CheckIsCollectionSkillMenu() ||
           CheckIsPraySkillEnchant();
}

bool CheckIsPartnerBatchMenu() { return UserPartner->IsPartnerBatchOK() && UserPartner->IsPartnerNotBatch(); }
bool CheckIsPartnerBatchSceneMenu() {
    using enum Define::PartnerCountryType;
    auto canRaise = [](auto country) { return UserPartner->IsLevelUpByCountry(country); };
    return IsOpen(Lock::PartnerBatchMenu) &&
           (CheckIsPartnerBatchMenu() ||
            (IsOpen(Lock::BatchEnchantMenu) && Any(std::array{Wee, Chok, Oh, Gun}, canRaise)));
}

bool CheckIsHaveFreeSpawnItem() { return IsOpen(Lock::SpawnMenu) && UserData->GetIsHaveFreeSpawnItem(); }
bool CheckIsHaveFreeWeaponItem() { return UserData->GetIsHaveFreeWeaponSpawn(); }
bool CheckIsHaveFreeAmulletItem() { return UserData->GetIsHaveFreeAmulletSpawn(); }
bool CheckIsHaveFreeRingItem() { return UserData->GetIsHaveFreeRingSpawn() && IsOpen(Lock::Ring); }
bool CheckIsHaveFreeSkillItem() { return UserData->GetIsHaveFreeSkillSpawn() && IsOpen(Lock::SkillMenu); }
bool CheckIsHaveFreePartnerItem() { return UserData->GetIsHaveFreePartnerSpawn() && IsOpen(Lock::PartnerMenu); }
bool CheckIsHaveFreeBracelettem() { return UserData->GetIsHaveFreeBraceletSpawn() && IsOpen(Lock::ArmletMenu); }

// ---- rewards

bool CheckIsShopMenu() { return IsOpen(Lock::ShopMenu) && UserReward->IsPossibleGetShopItem(); }
bool CheckIsPassMenu() { return IsOpen(Lock::PassMenu) && Chart::Reward::IsGetPassAnyItem(); }
bool CheckIsPostHave() { return Above::HasPost(); }
bool CheckIsFirstPurchaseItem() { return UserReward->IsPossibleGetFirstPurchaseReward() && FirstPurchase::IsOffered(); }
bool CheckIsGetAchievementReward() { return Chart::Achievement::IsGetAnyoneReward(); }
bool CheckNewbieEquipSpawnMenu() { return Chart::SpawnEventMission::IsNotGetHaveReward(); }
bool CheckPartnerEventSpawnMenu() { return Chart::PartnerSpawnMission::IsNotGetHaveReward(); }
bool CheckNewbieEventMenu() { return Chart::NewbieEventMission::IsNotGetHaveReward(); }
bool CheckIsMissionMenu() {
    using enum Define::MissionType;
    return IsOpen(Lock::MissionMenu) &&
           (UserQuest->IsPossibleAnyMission(Repeat) || UserQuest->IsPossibleAnyMission(Daily));
}
bool CheckIsGetMothReward() {
    return Any(std::array{UserReward->MonthShopID01, UserReward->MonthShopID02, MonthProducts::Both},
               MonthProducts::CanClaimReward);
}

bool HasEventReward(int eventNum) {
    return Chart::BlossomEventMission::IsGetMissionReward(eventNum) && Chart::BlossomEvent->IsEventOkTime(eventNum);
}
bool CheckIsEventReward() { return HasEventReward(Events::Mission); }
bool CheckIsSummerEventReward() { return HasEventReward(Events::Season); }

bool CheckIsDailyRewardHave() {
    bool isDue = UserReward->IsGetDailyPossible(RewardTypeString::DAILY_REWARD_NAME_01) || CheckIsFirstPurchaseItem() ||
                 UserReward->IsGetNewbiePossible();
    return (isDue && IsOpen(Lock::AttendMenu)) || CheckIsEventReward() || CheckIsSummerEventReward();
}
bool CheckIsMenuReward() {
    return (IsOpen(Lock::AttendMenu) && CheckIsDailyRewardHave()) ||
           (IsOpen(Lock::AchievementMenu) && CheckIsGetAchievementReward());
}

// ---- the changes

template <class... Values> void Listen(Event<Values...>& event, UI_AlarmPoint& dot, Action<> handler) {
    if (handler) event += {&dot, [handler] { handler(); }};
    else event -= &dot;
}
#define CHANGE(record, event)                            \
    [](UI_AlarmPoint& dot, Action<> handler) {           \
        if (record) Listen(record->event, dot, handler); \
    }

constexpr BadgeTree::Change
    gold = CHANGE(UserData, HandleJustMoneyChange),
    statPoints = CHANGE(UserData, HandleJustStatChange), office = CHANGE(UserData, HandleRankStatChange),
    crystals = CHANGE(UserData, HandleJustCrystalChange), training = CHANGE(UserData, HandleJustTrainingChange),
    troopGoods = CHANGE(UserData, HandleJustPartnerBatchItemChange),
    horseRank = CHANGE(UserData, HandleHorseRankChange), horseLevel = CHANGE(UserData, HandleHorseLevelChange),
    tickets = CHANGE(UserData, HandleChangeFreeSpawnItem), level = CHANGE(UserData, HandleChangeLevelUp),
    stage = CHANGE(UserData, HandleChangeStageLevelUp), dungeon = CHANGE(UserData, HandleClearDG),
    dicePage = CHANGE(UserData, ActionSlotChange), dice = CHANGE(UserData, ActionStatChange),
    friendship = CHANGE(UserPartner, OnPartnerFriendlyChange), officers = CHANGE(UserPartner, OnPartnerCountChange),
    deployment = CHANGE(UserPartner, OnPartnerBatchChange), troops = CHANGE(UserPartner, OnChangeCountryEnchantLevel),
    worn = CHANGE(UserEquipment, OnEquipChange), gear = CHANGE(UserEquipment, OnEquipStateChange),
    skillCopies = CHANGE(UserSkill, HandleSkillCountChange), skillLevel = CHANGE(UserSkill, HandleSkillLevelChange),
    mission = CHANGE(UserQuest, OnChangeMission), attendance = CHANGE(UserReward, OnChangeDailyRewardState),
    newcomer = CHANGE(UserReward, OnChangeNewbieRewardState), purchase = CHANGE(UserReward, OnShopItemPurchase),
    monthReward = CHANGE(UserReward, HandleMonthRewardChange), newDay = CHANGE(UserReward, HandleOnRefreshDay),
    feathers = CHANGE(UserReward, HandleGetFeather), eventMission = CHANGE(UserFamiliyEvent, OnChangeMissionCount),
    recruiting = CHANGE(UserFamiliyEvent, OnPartnerSpawnMissionCount),
    locks = [](UI_AlarmPoint& dot, Action<> handler) { Listen(ContentLockManager::instance->OnCheck, dot, handler); };

}

const vector<BadgeTree::Node>& BadgeTree::Nodes() {
    using enum AlarmPoint;
    static const vector<Node> nodes = {
        {CommandMenu, None, CheckFirstCommandMenu, {gold, statPoints, office, crystals, friendship, feathers}},
        {TrainingButton, CommandMenu, CheckIsTrainingLevelUp, {gold}},
        {AbilButton, CommandMenu, CheckIsStatLevelUp, {statPoints}},
        {TreasureButton, CommandMenu},
        {PossibleHorseRankUp, CommandMenu, CheckIsHorseRankMenuUp, {horseLevel, horseRank}},
        {RankButton, CommandMenu, CheckIsRankMenuButton, {office, crystals}},
        {RankUpButton, RankButton, CheckIsRankMenuUp, {office}},
        {DiceButton, CommandMenu, CheckIsDiceStatEmpty, {dice, dicePage, office}},
        {IntimacyButton, CommandMenu, CheckIsFriendlyLevelUp, {friendship}},
        {BookMenu, CommandMenu, CheckBookMenu, {newDay, feathers}},

        {InvenMenu, None, CheckIsInvenMenu, {worn, gear}},
        {WeaponButton, InvenMenu, CheckIsWeaponButton, {worn, gear}},
        {AmulletButton, InvenMenu, CheckIsAmulletButton, {worn, gear}},
        {RingButton, InvenMenu, CheckIsRingButton, {worn, gear}},
        {BraceletButton, InvenMenu, CheckIsBraceletButton, {worn, gear}},

        {PartnerMenu, None},
        {PartnerBatchMainMenu, None, CheckIsPartnerBatchSceneMenu, {deployment, officers, troops, troopGoods, locks}},
        {PartnerBatchMenuButton, PartnerBatchMainMenu, CheckIsPartnerBatchMenu, {deployment, officers}},

        {SkillMenu, None, CheckIsSkillMenu, {skillCopies, skillLevel}},
        {SkillActiveMenuButton, SkillMenu, CheckIsActiveSkillMenu, {skillLevel, skillCopies}},
        {SkillPassiveMenuButton, SkillMenu, CheckIsPassiveSkillMenu, {skillLevel, skillCopies}},
        {SkillCollectionButton, SkillMenu, CheckIsCollectionSkillMenu, {skillCopies, skillLevel}},
        {SkillPrayMenu, SkillMenu, CheckIsPraySkillEnchant, {skillCopies}},

        {SpawnMenu, None, CheckIsHaveFreeSpawnItem, {tickets}},
        {HaveFreeWeaponSpawnMenu, SpawnMenu, CheckIsHaveFreeWeaponItem, {tickets}},
        {HaveFreeAmulletSpawnMenu, SpawnMenu, CheckIsHaveFreeAmulletItem, {tickets}},
        {HaveFreeRingSpawnMenu, SpawnMenu, CheckIsHaveFreeRingItem, {tickets}},
        {HaveFreeSkillSpawnMenu, SpawnMenu, CheckIsHaveFreeSkillItem, {tickets}},
        {HaveFreePartnerSpawnMenu, SpawnMenu, CheckIsHaveFreePartnerItem, {tickets}},
        {HaveFreeBraceletSpawnMenu, SpawnMenu, CheckIsHaveFreeBracelettem, {tickets}},

        {DungeonMenu, None},
        {ShopMenu, None, CheckIsShopMenu, {}, {purchase}},
        {MonthRewardMenu, ShopMenu, CheckIsGetMothReward, {monthReward, newDay}},
        {PassMenu, None, CheckIsPassMenu, {level, stage}},
        {MissionMenu, None, CheckIsMissionMenu, {mission}},
        {PostMenuButton, None, CheckIsPostHave},
        {NewbieEventMenu, None, CheckNewbieEventMenu, {newcomer}, {training, stage, level, office}},
        {AchievementMenu, None, CheckIsGetAchievementReward, {stage, level, dungeon, training}},

        {MenuMenu, None, CheckIsMenuReward, {eventMission, stage, level, dungeon, training}},
        {RoulleteButton, MenuMenu},
        {DailyRewardMenuButton, MenuMenu, CheckIsDailyRewardHave, {attendance}, {eventMission}},
        {PossibleFirstPurchase, DailyRewardMenuButton, CheckIsFirstPurchaseItem},
        {EventMenuAlarm, DailyRewardMenuButton, CheckIsEventReward, {eventMission}},
        {SummerMenu, DailyRewardMenuButton, CheckIsSummerEventReward, {}, {eventMission}},
        {NewbieEquipSpawnMenu, DailyRewardMenuButton, CheckNewbieEquipSpawnMenu, {newcomer}},
        {PartnerSpawnEventMenu, DailyRewardMenuButton, CheckPartnerEventSpawnMenu, {recruiting}},
    };
    return nodes;
}

const BadgeTree::Node* BadgeTree::NodeOf(AlarmPoint kind) {
    auto found = std::ranges::find(Nodes(), kind, &Node::kind);
    return found == Nodes().end() ? nullptr : &*found;
}
