#include "screens/equipment/dragons/OwnDragon.h"

#include "draws/RandomManager.h"
#include "records/Goods.h"
#include "records/profile/UserData.h"
#include "server/BackendManager.h"
#include "tables/stages/Stage.h"

BackendData::GameData::DragonData OwnDragon::State() const {
    if (auto stored = UserServerData->GetDragonData(_type)) return *stored;
    return {.DragonType = _type, .NowStep = 1, .NowLevel = 1};
}

double OwnDragon::GetNeedCount() const {
    return double(Chart::Dragon->GetLevelUpCost(_type, State().NowStep, State().NowLevel));
}

bool OwnDragon::LevelUp() const {
    if (CanEvolve() || !IsCheckOkLevelUp() || !Goods::Pay(Goods::GrowPotion, GetNeedCount())) return false;
    UserServerData->DragonLevelUp(_type);
    return true;
}

bool OwnDragon::HasWork() const {
    if (CanEvolve()) return UserServerData->IsOkDragonUpgrade(_type);
    return IsCheckOkLevelUp() && GetNeedCount() <= Goods::Owned(Goods::GrowPotion);
}

bool OwnDragon::IsDue() const {
    auto asked = Chart::Stage->GetItem(UserData->ClearStage + 1)->ElementType;
    return HasWork() && (_type == asked || !OwnDragon(asked).HasWork());
}

float OwnDragon::EvolutionChance() const {
    return UserServerData->IsOkDragonForceUpgrade(_type) || Row().MaxUpgradeCount < 1 ? 100 : Row().UpgraderPer;
}

std::optional<bool> OwnDragon::Evolve() const {
    if (!CanEvolve() || !UserServerData->IsOkDragonUpgrade(_type)) return {};
    bool succeeds = EvolutionChance() >= 100 || RandomManager::instance->GetDragonStatEnchantResult(State().NowStep);
    Goods::Charge(Goods::EvolutionStone, Row().UpgradeNeedCount);
    if (succeeds) {
        UserServerData->DragonUpgrade(_type);
    } else {
        UserServerData->PlusDragonUpgradeCount(_type);
    }
    Backend->UpdateAllGameData();
    return succeeds;
}
