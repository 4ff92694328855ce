/*
 * Tells whether a dragon can evolve and carries the evolution out on the account's dragon entries.
 * The checks read the design row of the dragon's current step. The methods that change an entry
 * test neither level nor stones and take no stones, so a caller has to ask first. A failed attempt
 * raises NowTryEnchant, and an evolution clears it.
 */
#include "records/Amounts.h"
#include "records/Goods.h"
#include "records/account/UserServerData.h"
#include "tables/equipment/Dragon.h"

namespace BackendData::GameData {

using Define::DragonType;
constexpr int LastDragonStep = 4;

// A dragon without an entry is read as standing at step 1.
static auto RowOf(DragonType type, const DragonData* dragon) {
    return Chart::Dragon->GetItem(type, dragon ? dragon->NowStep : 1);
}

bool UserServerData::IsDragonUpgrade(DragonType type) const {
    auto dragon = GetDragonData(type);
    if (!dragon) return true;
    auto row = RowOf(type, dragon);
    return row && row->Step != LastDragonStep && dragon->NowLevel >= row->MaxLevel;
}

bool UserServerData::IsOkDragonUpgrade(DragonType type) const {
    auto row = RowOf(type, GetDragonData(type));
    return row && Goods::Owned(Goods::EvolutionStone) >= row->UpgradeNeedCount;
}

bool UserServerData::IsOkDragonForceUpgrade(DragonType type) const {
    auto dragon = GetDragonData(type);
    auto row = RowOf(type, dragon);
    return dragon && row && dragon->NowTryEnchant >= row->MaxUpgradeCount;
}

DragonData& UserServerData::EvolvingDragon(DragonType type) {
    MarkGrown();
    auto dragon = FindRow(DragonDatas, type);
    return dragon ? *dragon : DragonDatas.Add({.DragonType = type, .NowStep = 1, .NowLevel = 1});
}

void UserServerData::DragonUpgrade(DragonType type) {
    DragonData& dragon = EvolvingDragon(type);
    // A dragon that was just added stands at step 1 and so comes out at step 2; the level is kept.
    ++dragon.NowStep;
    dragon.NowTryEnchant = 0;
}

void UserServerData::PlusDragonUpgradeCount(DragonType type) { Gain(EvolvingDragon(type).NowTryEnchant, 1); }

void UserServerData::DragonLevelUp(DragonType type) {
    auto dragon = FindRow(DragonDatas, type);
    if (!dragon) return;
    MarkGrown();
    Gain(dragon->NowLevel, 1);
}

}
