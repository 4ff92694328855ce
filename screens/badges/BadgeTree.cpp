#include "screens/badges/BadgeTree.h"

#include "battle/dungeons/DungeonKind.h"
#include "draws/GachaManager.h"
#include "records/equipment/UserEquipment.h"
#include "records/partner/UserPartner.h"
#include "records/profile/UserData.h"
#include "records/reward/UserReward.h"
#include "records/skill/UserSkill.h"
#include "records/sums/Achievement.h"
#include "records/sums/Reward.h"
#include "screens/equipment/Forge.h"
#include "screens/events/EventHub.h"
#include "screens/events/Events.h"
#include "screens/events/newcomers/FirstWeek.h"
#include "screens/lord/growth/LordGrowth.h"
#include "screens/partner/affairs/Affairs.h"
#include "screens/partner/roster/Growth.h"
#include "screens/quests/missions/MissionManager.h"
#include "screens/quests/roulette/Roulette.h"
#include "screens/quests/search/SearchQuestManager.h"
#include "screens/quests/tobal/Tobal.h"
#include "screens/shared/options/OptionSets.h"
#include "screens/shop/MonthProducts.h"
#include "screens/shop/Products.h"
#include "screens/skill/SkillBook.h"
#include "tables/draws/SkillPrayRandom.h"

namespace {

using Lock = ContentLockType;
using Growth = LordGrowth::Kind;
using Gear = Define::EnumEquipmentType;
using Work = Define::PartnerUIType;
using Summon = ::SpawnMenu;
using Board = SearchQuestManager::Type;

template <Growth kind> bool CanRaise() {
    auto& rules = LordGrowth::RulesOf(kind);
    return Any(rules.ids(), [&](int id) { return rules.offer(id, 1).IsPossible(); });
}

bool CanFillDice() {
    DiceOptions dice(UserData->NowDiceSlotNum);
    return Any(dice.Lines(), [](auto& line) { return line.condition.empty() && line.grade.empty(); }) &&
           dice.Refusal().empty();
}

bool CanRead() { return UserReward->IsGetBookFeatherRewardPossible() || UserData->IsOkCheckBookRankUp(); }

template <Gear kind> bool CanImprove() {
    return UserEquipment->IsHaveBetterEquipment(kind) ||
           Any(Chart::Equipment->List(), [](auto& item) { return item.EquipmentType == kind && Forge::HasWork(item); });
}

bool InAnyCountry(auto holds) {
    using enum Define::PartnerCountryType;
    return holds(Wee) || holds(Chok) || holds(Oh) || holds(Gun);
}
template <Work work> bool HasPartnerWork() {
    return InAnyCountry([](auto country) { return PartnerGrowth::HasWork(work, country); });
}
bool CanDeploy() { return UserPartner->IsPartnerBatchOK() && UserPartner->IsPartnerNotBatch(); }
bool CanRaiseTroops() {
    return InAnyCountry([](auto country) { return UserPartner->IsLevelUpByCountry(country); });
}

template <SkillBook::Type type> bool CanRaiseSkill() { return UserSkill->IsPossibleLevelUp(type); }
bool CanOfferSkills() {
    return SkillBook::IsOfferingOpen() &&
           Any(Chart::SkillPrayRandom->List(), [](auto& row) { return SkillBook::CanOffer(row.SkillGrade); });
}

template <Summon menu> bool HasFreeSummon() {
    using namespace GachaManager;
    return CheckPossibleTicket(menu, 30) || CheckPossibleTicket(menu, 100) || GetProgress(menu).isBonusDue;
}

bool HasDungeon() {
    for (int type = 0; type <= int(EnumDungeonType::DG08); ++type)
        if (DungeonKind::Of(EnumDungeonType(type)).IsInviting()) return true;
    return false;
}

bool HasMissionReward() {
    return Any(Chart::Mission->List(), [](auto& mission) { return MissionManager::ClaimableCount(mission) > 0; });
}

bool HasSearchReward() {
    return SearchQuestManager(Board::Equipment).HasClaim() || SearchQuestManager(Board::Partner).HasClaim();
}

bool HasMonthReward() {
    return Any(vector{UserReward->MonthShopID01, UserReward->MonthShopID02, MonthProducts::Both},
               MonthProducts::CanClaimReward);
}

template <Request<bool()>& question> bool Ask() { return question(); }

}

std::span<const BadgeTree::Node> BadgeTree::Nodes() {
    using enum AlarmPoint;
    static constexpr Node nodes[] = {
        {CommandMenu, None, Lock::None},
        {TrainingButton, CommandMenu, Lock::None, CanRaise<Growth::Training>},
        {AbilButton, CommandMenu, Lock::None, CanRaise<Growth::Stat>},
        {HorseMenu, CommandMenu, Lock::HorseStat},
        {HorseStatButton, HorseMenu, Lock::None, CanRaise<Growth::Horse>},
        {HorseAwakeButton, HorseMenu, Lock::None, CanRaise<Growth::HorseAwake>},
        {PossibleHorseRankUp, HorseMenu, Lock::None, LordGrowth::IsHorseRankEarned},
        {RankButton, CommandMenu, Lock::None, CanRaise<Growth::RankStat>},
        {RankUpButton, RankButton, Lock::None, [] { return UserData->IsOkCheckRankUp(); }},
        {DiceButton, CommandMenu, Lock::DiceMenu, CanFillDice},
        {IntimacyButton, CommandMenu, Lock::None, CanRaise<Growth::Friendly>},
        {PagiMenu, CommandMenu, Lock::DG06, CanRaise<Growth::Pagi>},
        {BookMenu, CommandMenu, Lock::DG07, [] { return CanRead() || CanRaise<Growth::Book>(); }},

        {InvenMenu, None, Lock::None},
        {WeaponButton, InvenMenu, Lock::None, CanImprove<Gear::Weapon>},
        {AmulletButton, InvenMenu, Lock::Amullet, CanImprove<Gear::Amullet>},
        {RingButton, InvenMenu, Lock::Ring, CanImprove<Gear::Ring>},
        {BraceletButton, InvenMenu, Lock::ArmletMenu, CanImprove<Gear::Bracelet>},

        {PartnerMenu, None, Lock::PartnerMenu},
        {PartnerEnchantButton, PartnerMenu, Lock::None, HasPartnerWork<Work::Enchant>},
        {PartnerFusionButton, PartnerMenu, Lock::None, HasPartnerWork<Work::Fusion>},
        {PartnerRankUpButton, PartnerMenu, Lock::None, HasPartnerWork<Work::RankUp>},
        {PartnerBatchMainMenu, None, Lock::PartnerBatchMenu},
        {PartnerBatchMenuButton, PartnerBatchMainMenu, Lock::None, CanDeploy},
        {PartnerBatchEnchantButton, PartnerBatchMainMenu, Lock::BatchEnchantMenu, CanRaiseTroops},

        {SkillMenu, None, Lock::SkillMenu},
        {SkillActiveMenuButton, SkillMenu, Lock::None, CanRaiseSkill<SkillBook::Type::Active>},
        {SkillPassiveMenuButton, SkillMenu, Lock::None, CanRaiseSkill<SkillBook::Type::Passive>},
        {SkillCollectionButton, SkillMenu, Lock::None, [] { return UserSkill->IsPossibleLevelUpCollect(); }},
        {SkillPrayMenu, SkillMenu, Lock::None, CanOfferSkills},

        {SpawnMenu, None, Lock::SpawnMenu},
        {HaveFreeWeaponSpawnMenu, SpawnMenu, Lock::None, HasFreeSummon<Summon::Weapon>},
        {HaveFreeAmulletSpawnMenu, SpawnMenu, Lock::Amullet, HasFreeSummon<Summon::Amullet>},
        {HaveFreeRingSpawnMenu, SpawnMenu, Lock::Ring, HasFreeSummon<Summon::Ring>},
        {HaveFreeSkillSpawnMenu, SpawnMenu, Lock::SkillMenu, HasFreeSummon<Summon::Skill>},
        {HaveFreePartnerSpawnMenu, SpawnMenu, Lock::PartnerMenu, HasFreeSummon<Summon::Partner>},
        {HaveFreeBraceletSpawnMenu, SpawnMenu, Lock::ArmletMenu, HasFreeSummon<Summon::Bracelete>},

        {DungeonMenu, None, Lock::DungeonMenu, HasDungeon},
        {TobalButton, None, Lock::TobalMenu, [] { return Tobal::Refusal(Tobal::Payment::Ticket).empty(); }},
        {DailyRewardMenuButton, None, Lock::AttendMenu, EventHub::HasReward},
        {PossibleFirstPurchase, None, Lock::None, [] { return UserReward->IsPossibleGetFirstPurchaseReward(); }},
        {NewbieEventMenu, None, Lock::ShopMenu, [] { return !FirstWeek(Events::Newbie).Claimable().empty(); }},
        {PassMenu, None, Lock::PassMenu, Chart::Reward::IsGetPassAnyItem},
        {MissionMenu, None, Lock::MissionMenu, HasMissionReward},
        {PostMenuButton, None, Lock::PostMenu, Ask<Above::HasPost>},
        {GuildMenu, None, Lock::GuildMenu, Ask<Above::MayAttendGuild>},
        {ShopMenu, None, Lock::ShopMenu, [] { return Any(Chart::Shop->List(), Products::IsGiftDue); }},
        {MonthRewardMenu, ShopMenu, Lock::None, HasMonthReward},

        {MenuMenu, None, Lock::None},
        {AchievementMenu, MenuMenu, Lock::AchievementMenu, Chart::Achievement::IsGetAnyoneReward},
        {RoulleteButton, MenuMenu, Lock::RoulleteMenu, Roulette::IsExtraDue},
        {SearchMenu, MenuMenu, Lock::QuestMenu, HasSearchReward},
        {AdminMenu, MenuMenu, Lock::AdminMenu, Affairs::CanDraw},
        {AppointmentButton, AdminMenu, Lock::None, Affairs::IsAnyPostOver},
        {TrainingSchoolButton, AdminMenu, Lock::None, Affairs::IsAnyTrainingOver},
    };
    return nodes;
}
