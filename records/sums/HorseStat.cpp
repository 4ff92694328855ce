/*
 * Adds up one stat over the horse table, from each stat's level and the owner's HorseRank, by the
 * same sum for player and opponent.
 */
#include "records/sums/HorseStat.h"

#include "records/Amounts.h"
#include "records/profile/UserData.h"
#include "records/pvp/UserPVPData.h"

namespace BackendData::Chart::HorseStat {

// The owner is not const, because asking for a stat can write to the record.
static float ValueOf(auto& owner, Define::StatType type) {
    return Sum(Chart::HorseStat->List(), [&](const Item& item) {
        auto stat = owner.GetHorseStatData(item.StatID);
        return stat ? item.GetStatValue(type, stat->HorseStatLevel, owner.HorseRank) : 0;
    });
}

float GetStatValue(Define::StatType type) { return ValueOf(*UserData, type); }

float GetPVPStatValue(Define::StatType type) { return ValueOf(*UserPVPData, type); }

}
