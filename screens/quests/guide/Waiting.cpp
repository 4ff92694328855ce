#include "screens/quests/guide/Waiting.h"

#include "battle/dungeons/DungeonKind.h"
#include "core/defs/Constants.h"
#include "draws/GachaManager.h"
#include "records/account/UserServerData.h"
#include "records/guild/MyGuild.h"
#include "records/profile/UserData.h"
#include "records/skill/UserSkill.h"
#include "screens/costume/Wardrobe.h"
#include "screens/equipment/dragons/OwnDragon.h"
#include "screens/events/missions/SeasonExchange.h"
#include "screens/events/newcomers/Gifts.h"
#include "screens/lord/growth/LordGrowth.h"
#include "screens/partner/affairs/Affairs.h"
#include "screens/partner/brothers/Brotherhood.h"
#include "screens/partner/roster/Growth.h"
#include "screens/quests/roulette/Roulette.h"
#include "screens/quests/search/SearchQuestManager.h"
#include "screens/quests/tobal/Tobal.h"
#include "screens/shared/Windows.h"
#include "screens/shop/exchange/Exchange.h"
#include "tables/growth/Pagi.h"
#include "tables/partners/Appointment.h"

namespace {

using Lock = ContentLockType;
using Menu = Define::PartnerUIType;

bool HasBuff(AdsType type) {
    bool canRise = UserData->GetAdsBuffLevel(type) < Constants::AdsMaxLevel &&
                   UserData->GetAdsKillCount(type) >= double(UserData->GetNeedMonsterCount(type));
    return canRise ||
           (!UserData->GetIsAdsBuffOn(type) && UserData->GetAdsBuffViewCount(type) < Constants::BuffTodayCount);
}
bool HasBuff() {
    return HasBuff(AdsType::ATTACK) || HasBuff(AdsType::HP) || HasBuff(AdsType::GOLD) || HasBuff(AdsType::EXP);
}

bool CanBuyCostume() {
    return Any(Chart::Costume->List(), [](auto& costume) { return Wardrobe::BuyRefusal(costume).empty(); });
}

bool HasDragonWork() {
    using enum Define::DragonType;
    return Any(std::array{Fire, Water, Electronic, Dark, Earth}, [](auto type) { return OwnDragon(type).HasWork(); });
}

bool HasDispatchReturned() {
    using enum SearchQuestManager::Type;
    return SearchQuestManager(Equipment).HasClaim() || SearchQuestManager(Partner).HasClaim();
}

template <SpawnMenu menu> bool HasAdSummon() { return GachaManager::GetAdsLeft(menu) > 0; }

bool HasKeys() {
    for (int type = 0; type < int(EnumDungeonType::None); ++type)
        if (auto& kind = DungeonKind::Of(EnumDungeonType(type)); Windows::IsOpen(kind.lock) && kind.Keys() > 0)
            return true;
    return false;
}

bool InAnyCountry(auto isMet) {
    using enum Define::PartnerCountryType;
    return Any(std::array{Wee, Chok, Oh, Gun}, isMet);
}

template <Menu menu> bool HasOfficerWork() {
    return InAnyCountry([](auto country) { return PartnerGrowth::HasWork(menu, country); });
}

// Not of copies that can awaken somebody.
bool HasFusion() { return !HasOfficerWork<Menu::RankUp>() && HasOfficerWork<Menu::Fusion>(); }

bool HasSchoolWork() {
    return InAnyCountry([](auto country) { return Affairs::School{country}.HasWork(); });
}

bool HasPostWork() {
    return Any(Chart::Appointment->List(), [](auto& post) { return Affairs::HasPostWork(post.ItemID); });
}

bool CanRaise(LordGrowth::Kind kind) {
    auto& rules = LordGrowth::RulesOf(kind);
    return Any(rules.ids(), [&](int id) { return rules.offer(id, 1).IsPossible(); });
}

bool HasHorseWork() {
    using enum LordGrowth::Kind;
    return LordGrowth::IsHorseRankEarned() || CanRaise(Horse) || CanRaise(HorseAwake);
}

bool HasFreeSpiritSlot() {
    for (int slot = 1; slot <= Chart::Pagi->socketCount; ++slot)
        if (UserSkill->IsPagiSlotFree(slot)) return true;
    return false;
}

bool CanAttendGuild() {
    return MyGuild->GetGuildItem() &&
           !UserServerData->GetGuildContentsCount(Chart::GuildContent::Item::EnumGuildContent::Attend);
}

struct Rule {
    Lock lock;
    bool (*isMet)();

    bool operator()() const { return Windows::IsOpen(lock) && isMet(); }
};

}

bool Waiting::Is(Thing thing) {
    using enum Thing;
    static const Map<Thing, Rule> rules = {
        {PlayTimeGift, {Lock::None, TenMinutes::IsDue}},
        {AdBuff, {Lock::AdsMenu, HasBuff}},
        {Hunt, {Lock::TobalMenu, [] { return Tobal::Left(Tobal::Payment::Ad) > 0; }}},
        {Festival, {Lock::AttendMenu, [] { return SeasonExchange::FirstDue() != nullptr; }}},
        {Spin, {Lock::RoulleteMenu, [] { return Roulette::IsExtraDue() || Roulette::Refusal(true).empty(); }}},
        {Costume, {Lock::CostumeMenu, CanBuyCostume}},
        {Dragon, {Lock::DG08, HasDragonWork}},
        {School, {Lock::AdminMenu, HasSchoolWork}},
        {Post, {Lock::AdminMenu, HasPostWork}},
        {AffairsDraw, {Lock::AdminMenu, Affairs::CanDraw}},
        {Dispatch, {Lock::QuestMenu, HasDispatchReturned}},
        {Exchange, {Lock::RechangeMenu, [] { return Any(Chart::MakeItem->List(), Exchange::IsTicketDue); }}},
        {WeaponSummon, {Lock::SpawnMenu, HasAdSummon<SpawnMenu::Weapon>}},
        {AmuletSummon, {Lock::Amullet, HasAdSummon<SpawnMenu::Amullet>}},
        {RingSummon, {Lock::Ring, HasAdSummon<SpawnMenu::Ring>}},
        {SkillSummon, {Lock::SkillMenu, HasAdSummon<SpawnMenu::Skill>}},
        {OfficerSummon, {Lock::PartnerMenu, HasAdSummon<SpawnMenu::Partner>}},
        {BraceletSummon, {Lock::ArmletMenu, HasAdSummon<SpawnMenu::Bracelete>}},
        {Spirit, {Lock::DG06, [] { return CanRaise(LordGrowth::Kind::Pagi); }}},
        {SpiritSkill, {Lock::DG06, HasFreeSpiritSlot}},
        {Horse, {Lock::HorseStat, HasHorseWork}},
        {HorseAwakening, {Lock::HorseStat, [] { return CanRaise(LordGrowth::Kind::HorseAwake); }}},
        {Brother, {Lock::BrotherMenu, [] { return InAnyCountry(Brotherhood::HasFreePlace); }}},
        {Fusion, {Lock::PartnerMenu, HasFusion}},
        {Awakening, {Lock::PartnerMenu, HasOfficerWork<Menu::RankUp>}},
        {GuildAttendance, {Lock::GuildMenu, CanAttendGuild}}};
    return (*rules.Find(thing))();
}

bool Waiting::Lights(AlarmPoint kind) {
    static const Map<AlarmPoint, Rule> rules = {
        {AlarmPoint::PartnerMenu, {Lock::PartnerMenu, HasOfficerWork<Menu::Enchant>}},
        {AlarmPoint::DungeonMenu, {Lock::DungeonMenu, HasKeys}},
        {AlarmPoint::RoulleteButton, {Lock::RoulleteMenu, Roulette::IsExtraDue}}};
    auto* rule = rules.Find(kind);
    return rule && (*rule)();
}
