/*
 * Finds the row of each dungeon and works out what a clear pays. Index fills _dungeons from the
 * monsters of the rows, and GetItem looks a dungeon up there for the steps and the rewards. DG02
 * and the guild raid first turn damage into a step, while the other dungeons are given a level.
 * EachDrop pays one amount of every drop in the row, SquareReward pays the first drop only.
 */
#include "tables/dungeons/DG02.h"

#include "server/data/ConstValue.h"
#include "server/data/Formulas.h"

namespace BackendData::Chart::DG02 {

using Define::ExpressionType, Define::Util::GetExpressionValue;

constexpr int evolutionStones = 5013, raidContribution = 8002;

// The order counts: a known monster decides by itself, then a row that begins with 4028 goes to
// DG07 with its other monsters. Whatever is left falls to DG05, so a new dungeon needs its own
// line here or its row would take the place of DG05's.
static StageType DungeonOf(const Item& item, int monster) {
    if (monster == 2024) return StageType::DG02;
    if (monster == 4025) return StageType::DG04;
    if (monster == 4026) return StageType::DG06;
    if (monster == 4027) return StageType::GUILD_DG01;
    if (item.MonsterList.front() == 4028) return StageType::DG07;
    return monster == 4032 ? StageType::DG08 : StageType::DG05;
}

void Manager::Index(const vector<Item>& list) {
    _dungeons.Clear();
    for (const Item& item : list)
        for (int monster : item.MonsterList) _dungeons[DungeonOf(item, monster)] = &item;
}

Found<const Item> Manager::GetItem(StageType dungeon) const {
    auto item = _dungeons.Find(dungeon);
    if (item) return Answer(*item);
    return {nullptr, name + " row for " + ToText(dungeon)};
}

// With numbers that would never reach the damage, the step stays 1.
static int StepOf(const Item* item, double factor, double damage) {
    int step = 1;
    if (!item || item->Hp <= 0 || factor <= 1) return step;
    // With Hp 100, factor 2 and damage 450, next passes 100, 200 and 400 and the step is 4.
    // Infinite damage ends the loop once next overflows.
    for (double next = item->Hp; next <= damage && std::isfinite(next); next *= factor) ++step;
    return step;
}

int Manager::GetStep(double damage) const { return StepOf(GetItem(StageType::DG02), 2, damage); }

int Manager::GetStepGuildDG(double damage) const {
    return StepOf(GetItem(StageType::GUILD_DG01), ::Chart::ConstValue->GetValue(Const::CONST_GUILD_DG_STEP, 0), damage);
}

Map<int, float> Manager::EachDrop(StageType dungeon, float amount) const {
    Map<int, float> reward;
    if (auto item = GetItem(dungeon))
        for (int id : item->DropItems) reward[id] += amount;
    return reward;
}

Map<int, float> Manager::SquareReward(StageType dungeon, float level, int64_t count) const {
    auto item = GetItem(dungeon);
    if (!item) return {};
    // The growth goes with the square of the level: base 10 and plus 2 at level 3 make 10 + 9 * 2
    // = 28. The row must have a first entry in all three lists.
    double amount = item->DropItemCounts[0] + double(level) * level * item->DropItemPlusCounts[0];
    return {{item->DropItems[0], float(amount) * float(count)}};
}

Map<int, float> Manager::GetClearReward(double damage, int64_t count) const {
    float amount = GetExpressionValue(ExpressionType::DG02_REWARD, float(GetStep(damage)));
    return EachDrop(StageType::DG02, amount * float(count));
}

Map<int, float> Manager::GetClearGuildDGReward(double damage) const {
    // Without a row the step would still be 1 and would be paid, so the row is asked for first.
    if (!GetItem(StageType::GUILD_DG01)) return {};
    return {{raidContribution, float(GetStepGuildDG(damage))}};
}

Map<int, float> Manager::GetClearDG04Reward(float level, int64_t count) const {
    auto item = GetItem(StageType::DG04);
    if (!item) return {};
    // Level 1 pays the plain base; base 10 and plus 2 make 14 at level 3. The first counts set the
    // amount for every drop.
    float amount = item->DropItemCounts[0] + (level - 1) * item->DropItemPlusCounts[0];
    return EachDrop(StageType::DG04, amount * float(count));
}

Map<int, float> Manager::GetClearDG05Reward(float level, int64_t count) const {
    return EachDrop(StageType::DG05, GetExpressionValue(ExpressionType::DG05_REWARD, level) * float(count));
}

Map<int, float> Manager::GetClearDG06Reward(float level, int64_t count) const {
    return SquareReward(StageType::DG06, level, count);
}

Map<int, float> Manager::GetClearDG07Reward(float level, int64_t count) const {
    return SquareReward(StageType::DG07, level, count);
}

Map<int, float> Manager::GetClearDG08Reward(float level, int64_t count) const {
    // The stones do not come from the row, so without this check they would be paid even when
    // there is none.
    if (!GetItem(StageType::DG08)) return {};
    Map<int, float> reward = {{evolutionStones, float(count)}};
    // Adding keeps the stones above if the row drops the same item.
    for (auto [id, amount] : SquareReward(StageType::DG08, level, count)) reward[id] += amount;
    return reward;
}

}
