/*
 * Sells and carries out summons of equipment, skills and partners. Spawn, SpawnFree and
 * SpawnAdsReward differ in what they ask for, but all note what the player lacks and then pass to
 * Deliver, which draws the items and turns them into cards. That list must be made before the
 * draw, since afterwards the new items would count as owned. Prices, quests and rarity come from
 * one table of rules. Further functions tell the progress of equipment levels, hand out their
 * bonuses and sum the odds for display.
 */
#include "draws/GachaManager.h"

#include "core/Above.h"
#include "core/defs/Display.h"
#include "draws/RandomManager.h"
#include "records/Goods.h"
#include "records/Rewards.h"
#include "records/equipment/UserEquipment.h"
#include "records/partner/UserPartner.h"
#include "records/reward/UserReward.h"
#include "records/skill/UserSkill.h"
#include "server/BackendManager.h"
#include "tables/shop/Hotdeal.h"

namespace GachaManager {

namespace {

using Chart::RandomReward::RandomType;
using Define::QuestType;
using Kind = Define::EnumEquipmentType;

// The division is done in floats, so parts of a leaf count: 2900 diamonds give about 9.67.
constexpr float diamondsPerLeaf = 300;

// Prices are keyed by the number of items. A kind of None marks a summon that is not equipment and
// has no levels.
struct Rules {
    Map<int, int64_t> prices;
    int adsCount;
    std::optional<QuestType> quest;
    string_view rareFrom;  // empty: no grade is
    Kind kind = Kind::None;
    RandomType levels = {};
};

const Rules& RulesOf(SpawnMenu menu) {
    static const Map<int, int64_t> cheap = {{10, 300}, {30, 900}, {100, 2900}};
    static const Map<int, int64_t> dear = {{10, 1000}, {30, 3000}, {100, 9500}};
    // One row for each SpawnMenu, in the order of the enum. None has no row, so at() throws for
    // it, and callers that may get None must check first.
    static const vector<Rules> rules = {
        {cheap, 100, QuestType::SpawnWeapon, "SS", Kind::Weapon, RandomType::Weapon},
        {cheap, 100, QuestType::SpawnAmullet, "SS", Kind::Amullet, RandomType::Amullet},
        {cheap, 100, QuestType::SpawnRing, "SS", Kind::Ring, RandomType::Ring},
        {{{10, 1500}, {30, 4500}, {100, 14500}}, 30, QuestType::SpawnSkill, ""},
        {dear, 30, QuestType::SpawnPartner, "A"},
        {dear, 30, std::nullopt, "SS", Kind::Bracelet, RandomType::Bracelet},
    };
    return rules.at(size_t(menu));
}

// Skills and partners have no summon levels and count as level 1.
int LevelOf(SpawnMenu menu) { return IsEquipment(menu) ? UserEquipment->NowGetRewardLevel(RulesOf(menu).levels) : 1; }

// Asked before the price is taken: tables that cannot be drawn from throw here.
vector<int> Lacking(SpawnMenu menu) {
    vector<int> lacking;
    for (auto [percent, id] : GetRandomData(menu, LevelOf(menu)).GetOdds()) {
        bool isOwned = menu == SpawnMenu::Skill     ? UserSkill->IsHaveSkill(id)
                       : menu == SpawnMenu::Partner ? UserPartner->IsHaveItem(id)
                                                    : UserEquipment->IsHaveItem(id);
        if (!isOwned) lacking.push_back(Chart::Item->GetItem(id)->ItemID);
    }
    return lacking;
}

vector<int> Draw(SpawnMenu menu, int count) {
    if (menu == SpawnMenu::Skill) return RandomManager::instance->GetSkillRandomList(count);
    if (menu == SpawnMenu::Partner) return RandomManager::instance->GetPartnerRandomList(count);
    // The level is read once, before the draw, so the whole count is drawn with the same odds.
    return RandomManager::instance->GetEquipRandomList(RulesOf(menu).kind, LevelOf(menu), count);
}

// A draw may start a save, so whatever else belongs to the summon is written before it.
SpawnResult Deliver(SpawnResult result, vector<int> lacking) {
    const Rules& rules = RulesOf(result.menu);
    if (rules.quest) Above::AddQuestValue(*rules.quest, result.count);
    // Ten pieces of equipment get a card each, even when they are alike. Thirty or a hundred are
    // stacked, as are skills and partners in any number.
    bool isGrouped = !IsEquipment(result.menu) || result.count > 10;
    for (int id : Draw(result.menu, result.count)) {
        auto same = std::ranges::find(result.cards, id, &SpawnResult::Card::itemID);
        if (isGrouped && same != result.cards.end()) {
            ++same->count;
            continue;
        }
        const string& grade = Chart::Item->GetItem(id)->Grade;
        // With an empty rareFrom no card is rare; this also keeps the empty grade from being
        // looked up.
        bool isRare = !rules.rareFrom.empty() && Define::GradeByInt[grade] >= Define::GradeByInt[rules.rareFrom];
        // Erasing the item from the list tells whether it was lacking and makes it known from then
        // on. Of two equal cards among ten, just the first is new.
        result.cards.push_back({id, 1, grade, std::erase(lacking, id) > 0, isRare});
    }
    // One save for the whole summon, however many rare cards it holds.
    if (Any(result.cards, [](auto& card) { return card.isRare; })) Backend->UpdateAllGameData();
    return result;
}

template <class Key> Map<Key, double> SumOdds(SpawnMenu menu, int level, auto keyOf, auto rankOf) {
    auto odds = GetRandomData(menu, level).GetOdds();
    // Sorted by the rank of the key, so that the keys enter the map from the lowest up. Outcomes
    // that share a key are added up: 0.5 and 1.5 percent show as 2.
    std::ranges::sort(odds, {}, [&](auto& outcome) { return rankOf(keyOf(outcome.name)); });
    Map<Key, double> sums;
    for (auto [percent, id] : odds) sums[keyOf(id)] += percent;
    return sums;
}

}

bool IsEquipment(SpawnMenu menu) { return RulesOf(menu).kind != Kind::None; }

int64_t GetNeedCountGacha(SpawnMenu menu, int count) {
    // None is caught here because RulesOf would throw. CanPay takes the -1 as a refusal.
    return menu == SpawnMenu::None ? -1 : RulesOf(menu).prices.Get(count, -1);
}

int GetTicket(SpawnMenu menu, int count) {
    // Each menu has two tickets in a row, for 30 and then for 100. Skill, the fourth menu, has the
    // first ticket's number plus 6 and plus 7.
    return count == 30 || count == 100 ? Goods::FirstSpawnTicket + 2 * int(menu) + (count == 100) : 0;
}

bool CheckPossibleTicket(SpawnMenu menu, int count) {
    int ticket = GetTicket(menu, count);
    return ticket && Goods::Owned(ticket) >= 1;
}

bool CanPay(SpawnMenu menu, int count) {
    int64_t price = GetNeedCountGacha(menu, count);
    // A count without a price is refused first. After that a ticket is enough, whatever the
    // diamonds.
    return price >= 0 && (CheckPossibleTicket(menu, count) || Goods::Owned(Goods::Diamond) >= double(price));
}

std::optional<SpawnResult> Spawn(SpawnMenu menu, int count) {
    if (!CanPay(menu, count)) return {};
    // Stands before any charge, because it throws when there is nothing to draw from, and the
    // player must not have paid by then.
    vector<int> lacking = Lacking(menu);
    SpawnResult result{menu, count};
    if (CheckPossibleTicket(menu, count)) {
        Goods::Charge(GetTicket(menu, count), 1);
        // Asked again after the charge, so it is true when that ticket was the last.
        result.isForceStop = !CheckPossibleTicket(menu, count);
    } else {
        int64_t price = GetNeedCountGacha(menu, count);
        result.leafCount = float(price) / diamondsPerLeaf;
        Goods::Charge(Goods::Diamond, double(price));
        LogDebug(Text("나뭇잎 + {0}", result.leafCount));
        Goods::Add(Goods::LuckyLeaves, result.leafCount);
    }
    return Deliver(result, lacking);
}

SpawnResult SpawnFree(SpawnMenu menu, int count) { return Deliver({menu, count}, Lacking(menu)); }

int GetAdsSpawnCount(SpawnMenu menu) { return RulesOf(menu).adsCount; }
int GetAdsLeft(SpawnMenu menu) { return std::max(0, AdsPerDay - UserReward->GetAdsContent(ToText(menu))); }

std::optional<SpawnResult> SpawnAdsReward(SpawnMenu menu) {
    if (GetAdsLeft(menu) < 1) return {};
    // As in Spawn, this may throw, so it comes before one of the day's ads is used up.
    vector<int> lacking = Lacking(menu);
    UserReward->AddAdsContent(ToText(menu));
    return Deliver({.menu = menu, .count = GetAdsSpawnCount(menu), .isAds = true}, lacking);
}

Progress GetProgress(SpawnMenu menu) {
    if (!IsEquipment(menu)) return {};
    RandomType type = RulesOf(menu).levels;
    Progress progress{LevelOf(menu)};
    // The count goes on over all levels, so what the present level needed is taken off: 130
    // summons with 100 needed for this level show as 30.
    progress.count = UserEquipment->GetSpawnCount(type) - Chart::RandomReward->GetNeedRewardCount(type, progress.level);
    progress.need = Chart::RandomReward->GetNeedRewardItem(type, progress.level + 1)->NeedCount;
    // The first level not yet claimed, which may lie below the level reached. Without such a row
    // it is null and no bonus is due.
    progress.bonus = Chart::RandomReward->GetNeedRewardItem(type, UserEquipment->GetClaimedLevel(type) + 1);
    progress.isBonusDue = progress.bonus && UserEquipment->GetSpawnReward(type, progress.bonus->RandomLevel);
    return progress;
}

void ClaimBonus(SpawnMenu menu) {
    Progress progress = GetProgress(menu);
    if (!progress.isBonusDue) return;
    // Marks the level as claimed before the reward is given. The progress was read earlier, so its
    // bonus still points to the row being claimed.
    UserEquipment->UpdateRewardLevel(progress.bonus->RandomType);
    Rewards::Give({{progress.bonus->RewardID, float(progress.bonus->RewardCount)}}, true);

    auto deal = Chart::Hotdeal->GetByEquipSpawn();
    if (deal && deal->ConditionNum == GetProgress(menu).bonus->RandomLevel && UserReward->AddHotdeal(deal->HotDealID))
        Above::CheckHotdealProgress();
}

// The level matters for equipment alone; skills and partners ignore it.
RandomData GetRandomData(SpawnMenu menu, int level) {
    if (menu == SpawnMenu::Skill) return RandomManager::GetSkillRandomData();
    if (menu == SpawnMenu::Partner) return RandomManager::GetPartnerRandomData();
    return RandomManager::GetEquipRandomData(RulesOf(menu).kind, level);
}

Map<string, double> GetGradeOdds(SpawnMenu menu, int level) {
    auto gradeOf = [](int id) { return Chart::Item->GetItem(id)->Grade; };
    return SumOdds<string>(menu, level, gradeOf, [](string_view grade) { return Define::GradeByInt[grade]; });
}

Map<int, double> GetStarOdds(SpawnMenu menu, int level) {
    // Stars come from the equipment table, so this is meant for menus that IsEquipment accepts. A
    // star is its own rank.
    return SumOdds<int>(menu, level, [](int id) { return Chart::Equipment->GetItem(id)->ItemStar; }, std::identity());
}

}
