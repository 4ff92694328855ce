/*
 * Adds up what the owned costumes give to one stat, once for the player and once for the opponent.
 * A costume without an owner's record counts 0.
 */
#include "records/sums/Costume.h"

#include "records/Amounts.h"
#include "records/account/UserServerData.h"
#include "records/pvp/UserPVPData.h"
#include "tables/equipment/CostumeUpgrade.h"

namespace BackendData::Chart::Costume {

float GetCostumeGetStatValue(Define::StatType type) {
    return Sum(Chart::Costume->List(), [type](const Item& row) {
        auto owned = UserServerData->GetCostumeData(row.CostumeID);
        float value = owned ? row.GetStatValue(type, owned->CostumeLevel) : 0;
        // The upgrade's value is a factor: 10 at a factor of 1.5 counts as 15. A costume that
        // gives this stat nothing skips that lookup.
        return value == 0 ? 0 : value * Chart::CostumeUpgrade->GetStatValue(type, owned->CostumeUpgrade);
    });
}

float GetPVPCostumeGetStatValue(Define::StatType type) {
    return Sum(Chart::Costume->List(), [type](const Item& row) {
        auto owned = UserPVPData->GetCostumeData(row.CostumeID);
        return owned ? row.GetStatValue(type, owned->CostumeLevel) : 0;
    });
}

}
