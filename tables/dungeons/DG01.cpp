#include "tables/dungeons/DG01.h"

#include "server/data/Formulas.h"
#include "tables/Cell.h"

namespace BackendData::Chart::DG01 {

constexpr int gold = 5001, diamonds = 5002, dice = 5006;
constexpr float mostDiamondsOrDice = 1000;  // of one clear

void Read(const Json& from, Item& to) {
    ::Read<Item>(from, to);
    ExpectEntries(from, "DropItemBaseCounts", to.DropItems.size());
    ExpectEntries(from, "DropItemPlusCounts", to.DropItems.size());
}

static float AmountOf(const Item& item, size_t drop, float level) {
    int id = item.DropItems[drop];
    float base = item.DropItemCounts[drop];
    if (level == 0) return base;
    if (id == gold) return Define::Util::GetExpressionValue(Define::ExpressionType::DG01_GOLD, level) + base;
    float amount = base + item.DropItemPlusCounts[drop] * level;
    return id == diamonds || id == dice ? std::min(amount, mostDiamondsOrDice) : amount;
}

Map<int, float> Manager::GetClearReward(float level, int64_t count) const {
    Map<int, float> reward;
    if (auto item = GetItem())
        for (size_t i = 0; i < item->DropItems.size(); ++i)
            reward[item->DropItems[i]] += AmountOf(*item, i, level) * float(count);
    return reward;
}

}
