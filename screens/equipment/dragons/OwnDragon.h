#pragma once
#include "core/defs/Items.h"
#include "records/account/UserServerData.h"
#include "tables/equipment/Dragon.h"

// The player's dragon of an element: an egg until it has evolved once.
class OwnDragon {
public:
    static constexpr int LastStep = 4;
    explicit OwnDragon(Define::DragonType type) : _type(type) {}

    BackendData::GameData::DragonData State() const;
    const Chart::Dragon::Item& Row(int step) const { return *Chart::Dragon->GetItem(_type, step); }
    const Chart::Dragon::Item& Row() const { return Row(State().NowStep); }

    bool IsCheckOkLevelUp() const { return State().NowLevel < Row().MaxLevel; }
    double GetNeedCount() const;  // fruits for the next level
    bool LevelUp() const;

    bool CanEvolve() const { return UserServerData->IsDragonUpgrade(_type); }
    float EvolutionChance() const;       // percent
    std::optional<bool> Evolve() const;  // whether it has succeeded; none, and nothing is paid, when it cannot try

    bool HasWork() const;  // he can pay for its next level, or for a try to evolve
    bool IsDue() const;    // it has work, and the dragon of the next stage's element comes first

private:
    Define::DragonType _type;
};
