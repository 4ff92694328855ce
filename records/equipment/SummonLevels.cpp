/*
 * Works out summon levels and bonus claims from the stored summon counts; no level is stored here.
 * The kinds table ties each summon type to its count column and its claimed column, so the methods
 * share one lookup instead of a switch per type. Climb turns a count into a level, and both the
 * level in use and the test for a claimable bonus rest on it.
 */
#include "records/Amounts.h"
#include "records/equipment/UserEquipment.h"
#include "records/reward/UserReward.h"

namespace BackendData::GameData {

namespace {

using Columns = UserEquipmentRow;
using RandomType = UserEquipment::RandomType;
constexpr int lastLevel = Chart::RandomReward::Manager::RewardItemMaxLevel;  // its row repeats for all above

struct Summons {
    RandomType type;
    int64_t Columns::* count;
    int Columns::* claimed;
};
constexpr Summons kinds[] = {
    {RandomType::Weapon, &Columns::WeaponSpawnCount, &Columns::GetWeaponRewardLevel},
    {RandomType::Amullet, &Columns::AmulletSpawnCount, &Columns::GetAmulletSpawnLevel},
    {RandomType::Ring, &Columns::RingSpawnCount, &Columns::GetRingSpawnLevel},
    {RandomType::Bracelet, &Columns::BraceletSpawnCount, &Columns::GetBraceletSpawnLevel},
};

// Null for a type outside the table. The callers then answer 0, level 1 or false, and
// UpdateRewardLevel counts nothing.
const Summons* SummonsOf(RandomType type) {
    auto kind = std::ranges::find(kinds, type, &Summons::type);
    return kind == std::end(kinds) ? nullptr : kind;
}

int64_t LastNeed(RandomType type) {
    auto row = Chart::RandomReward->GetItem(type, lastLevel);
    return row ? row->NeedCount : 0;
}

// The level that so many summons reach from this one. Beyond the table every level has the last row's
// need and bonus, and `skipped` of them have been claimed already.
int64_t Climb(RandomType type, int level, int64_t summons, int skipped = 0) {
    // Each row's need is taken from what is left, so needs are per level, not running totals. The
    // walk goes through the list once, so a type's rows must stand in rising level order.
    for (auto& row : Chart::RandomReward->List()) {
        if (row.RandomType != type || row.RandomLevel != level + 1) continue;
        if (summons < row.NeedCount) break;
        summons -= row.NeedCount;
        ++level;
    }
    int64_t need = LastNeed(type), reached = level;
    // Whole multiples of the last need add levels: with 250 left, a need of 100 and 1 skipped, 250
    // / 100 - 1 adds 1. The test on need also prevents a division by zero when the last row is
    // missing.
    if (level >= lastLevel && need > 0) Gain(reached, std::max<int64_t>(0, summons / need - skipped));
    return reached;
}

}

void UserEquipment::ChangeSpawnCount(int weapon, int amullet, int ring) {
    MarkChanged();
    // Negative arguments count as 0, so a summon count never falls here.
    Gain(WeaponSpawnCount, std::max(weapon, 0));
    Gain(AmulletSpawnCount, std::max(amullet, 0));
    Gain(RingSpawnCount, std::max(ring, 0));
    ::UserReward->OnChangeNewbieRewardState();
}

void UserEquipment::PlusBaraceletSpawnCount(int count) {
    MarkChanged();
    Gain(BraceletSpawnCount, std::max(count, 0));
    ::UserReward->OnChangeNewbieRewardState();
}

int64_t UserEquipment::GetSpawnCount(RandomType type) const {
    return SummonsOf(type) ? this->*SummonsOf(type)->count : 0;
}

int UserEquipment::GetClaimedLevel(RandomType type) const {
    return SummonsOf(type) ? this->*SummonsOf(type)->claimed : 0;
}

int UserEquipment::NowGetRewardLevel(RandomType type) const {
    auto* kind = SummonsOf(type);
    return kind ? Truncate<int>(double(Climb(type, 1, this->*kind->count))) : 1;
}

bool UserEquipment::GetSpawnReward(RandomType type, int level) const {
    auto* kind = SummonsOf(type);
    // Climbs from 0, so the need of the row for level 1 is charged too, while NowGetRewardLevel
    // starts at 1 and leaves it out.
    return kind && level < Climb(type, 0, this->*kind->count, std::max(0, this->*kind->claimed - lastLevel + 1));
}

// Only counts the claim. Whether the bonus is due is for GetSpawnReward to tell beforehand.
void UserEquipment::UpdateRewardLevel(RandomType type) {
    MarkChanged();
    if (auto* kind = SummonsOf(type)) ++(this->*kind->claimed);
}

int64_t UserEquipment::GetUseSpawnCount(RandomType type) const {
    auto* kind = SummonsOf(type);
    if (!kind) return 0;
    int claimed = this->*kind->claimed;
    auto covered = [=](auto& row) { return row.RandomType == type && row.RandomLevel <= claimed ? row.NeedCount : 0; };
    // The sum covers claims within the table. With claimed at lastLevel + 3, the last row's need
    // is added 3 more times.
    return Sum(Chart::RandomReward->List(), covered) + std::max(0, claimed - lastLevel) * LastNeed(type);
}

}
