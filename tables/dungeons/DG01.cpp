/*
 * Reads the kill-count dungeon's row and works out its rewards, adding up an amount for each drop.
 */
#include "tables/dungeons/DG01.h"

#include "server/data/Formulas.h"
#include "tables/Cell.h"

namespace BackendData::Chart::DG01 {

constexpr int gold = 5001, diamonds = 5002, dice = 5006;
constexpr float mostDiamondsOrDice = 1000;  // of one clear

void Read(const Json& from, Item& to) {
    ::Read<Item>(from, to);
    // AmountOf indexes both count lists by the drop's position, so a shorter list would be read
    // past its end.
    ExpectEntries(from, "DropItemBaseCounts", to.DropItems.size());
    ExpectEntries(from, "DropItemPlusCounts", to.DropItems.size());
}

static float AmountOf(const Item& item, size_t drop, float level, bool capsDice) {
    int id = item.DropItems[drop];
    float base = item.DropItemCounts[drop];
    if (level == 0) return base;
    // Gold grows by the formula and ignores its plus count.
    if (id == gold) return Define::Util::GetExpressionValue(Define::ExpressionType::DG01_GOLD, level) + base;
    float amount = base + item.DropItemPlusCounts[drop] * level;
    // Diamonds with base 10 and plus 5 at level 300 come to 1510 and are cut to 1000.
    return id == diamonds || (id == dice && capsDice) ? std::min(amount, mostDiamondsOrDice) : amount;
}

static Map<int, float> RewardOf(const Item* item, float level, int64_t count, bool capsDice) {
    Map<int, float> reward;
    // A missing row gives an empty map, and a repeated item adds up. The cap applies before the
    // count, so three clears can give 3000.
    for (size_t i = 0; item && i < item->DropItems.size(); ++i)
        reward[item->DropItems[i]] += AmountOf(*item, i, level, capsDice) * float(count);
    return reward;
}

Map<int, float> Manager::GetClearReward(float level, int64_t count) const {
    return RewardOf(GetItem(), level, count, true);
}
Map<int, float> Manager::GetSweepReward(float level) const { return RewardOf(GetItem(), level, 1, false); }

}
