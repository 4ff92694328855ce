#include "screens/quests/guide/Waiting.h"

#include "battle/dungeons/DungeonKind.h"
#include "core/defs/Constants.h"
#include "draws/GachaManager.h"
#include "records/account/UserServerData.h"
#include "records/equipment/UserEquipment.h"
#include "records/guild/MyGuild.h"
#include "records/profile/UserData.h"
#include "records/reward/UserReward.h"
#include "records/skill/UserSkill.h"
#include "screens/ads/RewardedAdManager.h"
#include "screens/costume/Wardrobe.h"
#include "screens/equipment/Forge.h"
#include "screens/equipment/dragons/OwnDragon.h"
#include "screens/events/Events.h"
#include "screens/events/games/Bingo.h"
#include "screens/events/games/EventRoulette.h"
#include "screens/events/games/Puzzle.h"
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
#include "tables/events/BlossomEvent.h"
#include "tables/growth/Pagi.h"
#include "tables/guild/GuildSkill.h"
#include "tables/partners/Appointment.h"

namespace {

using Lock = ContentLockType;
using Menu = Define::PartnerUIType;
using Gear = Define::EnumEquipmentType;

bool OfAnyBuff(auto isMet) { return Any(std::array{AdsType::ATTACK, AdsType::HP, AdsType::GOLD, AdsType::EXP}, isMet); }

bool HasBuff(AdsType type) {
    return !UserData->GetIsAdsBuffOn(type) && UserData->GetAdsBuffViewCount(type) < Constants::BuffTodayCount;
}

// The first of each kind is free, and so is a higher level.
bool HasFreeBuff(AdsType type) {
    double kills = UserData->GetAdsKillCount(type);
    return (kills < 1 && HasBuff(type)) || (UserData->GetAdsBuffLevel(type) < Constants::AdsMaxLevel &&
                                            kills >= double(UserData->GetNeedMonsterCount(type)));
}

bool CanBuyCostume() {
    return Any(Chart::Costume->List(), [](auto& costume) { return Wardrobe::BuyRefusal(costume).empty(); });
}

bool HasDragonWork() {
    using enum Define::DragonType;
    return Any(std::array{Fire, Water, Electronic, Dark, Earth}, [](auto type) { return OwnDragon(type).HasWork(); });
}

template <int event> bool IsRunning() { return Chart::BlossomEvent->IsEventOkTime(event); }

bool HasDispatchReturned() {
    using enum SearchQuestManager::Type;
    return SearchQuestManager(Equipment).HasClaim() || SearchQuestManager(Partner).HasClaim();
}

template <Exchange::Menu menu> bool HasTicketOffer() {
    return Any(Exchange::GetTrades(menu), [](auto* trade) { return Exchange::IsTicketDue(*trade); });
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

template <Gear kind> bool HasGearWork() {
    return Any(UserEquipment->EquipmentList, [](auto& item) {
        auto row = Chart::Equipment->GetItem(item.ItemID);
        return row && row->EquipmentType == kind && (Forge::CanAwaken(*row) || Forge::LacksOptions(*row));
    });
}

bool CanAttendGuild() {
    return MyGuild->GetGuildItem() &&
           !UserServerData->GetGuildContentsCount(Chart::GuildContent::Item::EnumGuildContent::Attend);
}

bool CanRaidWithGuild() {
    return MyGuild->GetGuildItem() && UserServerData->IsOkNowJoinGuildDG() && UserServerData->IsOkTodayJoinGuildDG();
}

bool HasGuildSkill() {
    return MyGuild->IsMaster() && Any(Chart::GuildSkill->List(), [](auto& skill) {
        return MyGuild->GetGuildItem()->CanRaiseSkill(skill.SkillID);
    });
}

struct Rule {
    Lock lock;
    bool (*isMet)();
    string_view adWindow = {};  // where only an ad puts it out

    bool operator()() const { return Windows::IsOpen(lock) && isMet(); }
};

const Map<Waiting::Thing, Rule>& Rules() {
    using enum Waiting::Thing;
    static const Map<Waiting::Thing, Rule> rules = {
        {PlayTimeGift, {Lock::None, TenMinutes::IsDue}},
        {AdBuff, {Lock::AdsMenu, [] { return OfAnyBuff(HasBuff); }, "UI_AdsPopup"}},
        {FreeBuff, {Lock::AdsMenu, [] { return OfAnyBuff(HasFreeBuff); }}},
        {Hunt, {Lock::TobalMenu, [] { return Tobal::Left(Tobal::Payment::Ad) > 0; }, "UI_TobalPopup"}},
        {HuntTicket, {Lock::TobalMenu, [] { return Tobal::Left(Tobal::Payment::Ticket) > 0; }}},
        {Festival, {Lock::AttendMenu, [] { return SeasonExchange::FirstDue() != nullptr; }}},
        {EventWheel, {Lock::AttendMenu, [] { return IsRunning<Events::Roulette>() && EventRoulette::HasWork(); }}},
        {Bingo, {Lock::AttendMenu, [] { return IsRunning<Events::Bingo>() && Bingo::HasWork(); }}},
        {Puzzle, {Lock::AttendMenu, [] { return IsRunning<Events::Puzzle>() && Puzzle::HasWork(); }}},
        {Spin, {Lock::RoulleteMenu, [] { return Roulette::Refusal(true).empty(); }, "UI_RoulettePopup"}},
        {Costume, {Lock::CostumeMenu, CanBuyCostume}},
        {Dragon, {Lock::DG08, HasDragonWork}},
        {School, {Lock::AdminMenu, HasSchoolWork}},
        {Post, {Lock::AdminMenu, HasPostWork}},
        {AffairsDraw, {Lock::AdminMenu, Affairs::CanDraw}},
        {Dispatch, {Lock::QuestMenu, HasDispatchReturned}},
        {OfficerDispatch,
         {Lock::QuestMenu, [] { return SearchQuestManager(SearchQuestManager::Type::Partner).CanStart(); }}},
        {LeafExchange, {Lock::RechangeMenu, HasTicketOffer<Exchange::Menu::LuckyLeaves>}},
        {GuildExchange, {Lock::RechangeMenu, HasTicketOffer<Exchange::Menu::GuildShop>}},
        {WeaponSummon, {Lock::SpawnMenu, HasAdSummon<SpawnMenu::Weapon>, "UI_SpawnPopup"}},
        {AmuletSummon, {Lock::Amullet, HasAdSummon<SpawnMenu::Amullet>, "UI_SpawnPopup"}},
        {RingSummon, {Lock::Ring, HasAdSummon<SpawnMenu::Ring>, "UI_SpawnPopup"}},
        {SkillSummon, {Lock::SkillMenu, HasAdSummon<SpawnMenu::Skill>, "UI_SpawnPopup"}},
        {OfficerSummon, {Lock::PartnerMenu, HasAdSummon<SpawnMenu::Partner>, "UI_SpawnPopup"}},
        {BraceletSummon, {Lock::ArmletMenu, HasAdSummon<SpawnMenu::Bracelete>, "UI_SpawnPopup"}},
        {Spirit, {Lock::DG06, [] { return CanRaise(LordGrowth::Kind::Pagi); }}},
        {SpiritSkill, {Lock::DG06, HasFreeSpiritSlot}},
        {Horse, {Lock::HorseStat, HasHorseWork}},
        {HorseAwakening, {Lock::HorseStat, [] { return CanRaise(LordGrowth::Kind::HorseAwake); }}},
        {Brother, {Lock::BrotherMenu, [] { return InAnyCountry(Brotherhood::HasWork); }}},
        {Fusion, {Lock::PartnerMenu, HasFusion}},
        {Awakening, {Lock::PartnerMenu, HasOfficerWork<Menu::RankUp>}},
        {Weapon, {Lock::None, HasGearWork<Gear::Weapon>}},
        {Amulet, {Lock::Amullet, HasGearWork<Gear::Amullet>}},
        {Ring, {Lock::Ring, HasGearWork<Gear::Ring>}},
        {Bracelet, {Lock::ArmletMenu, HasGearWork<Gear::Bracelet>}},
        {GuildAttendance, {Lock::GuildMenu, CanAttendGuild}},
        {GuildRaid, {Lock::GuildMenu, CanRaidWithGuild}},
        {GuildSkill, {Lock::GuildMenu, HasGuildSkill}}};
    return rules;
}

string DaySeen(string_view window) { return Text("AdsSeen {0}", window); }

// To an ad-free player these are gifts.
bool RefusesAds() { return !UserData->IsAdsPurchase && !RewardedAdManager::HasPaidToday(); }

}

bool Waiting::Is(Thing thing) {
    auto& rule = *Rules().Find(thing);
    bool isKnown = !rule.adWindow.empty() && Prefs::GetInt(DaySeen(rule.adWindow)) == Clock::KoreaNow().DayNumber();
    return !(isKnown && RefusesAds()) && rule();
}

void Waiting::MarkSeen(string_view window) { Prefs::SetInt(DaySeen(window), Clock::KoreaNow().DayNumber()); }

bool Waiting::Lights(AlarmPoint kind) {
    static const Map<AlarmPoint, Rule> rules = {
        {AlarmPoint::PartnerMenu, {Lock::PartnerMenu, HasOfficerWork<Menu::Enchant>}},
        {AlarmPoint::DungeonMenu, {Lock::DungeonMenu, HasKeys}},
        {AlarmPoint::RoulleteButton, {Lock::RoulleteMenu, Roulette::IsExtraDue}}};
    auto* rule = rules.Find(kind);
    return rule && (*rule)();
}
