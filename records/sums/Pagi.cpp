/*
 * Gives one stat's value at the level that the player or the opponent has raised it to.
 */
#include "records/sums/Pagi.h"

#include "records/profile/UserData.h"
#include "records/pvp/UserPVPData.h"

namespace BackendData::Chart::Pagi {

// The type finds the row, whose PagiStatID then finds the level; without a row the value is 0.
static double ValueOf(const auto& owner, Define::StatType type) {
    auto item = Chart::Pagi->GetItem(type);
    return item ? Chart::Pagi->GetStatValue(item->PagiStatID, owner.GetPagiStatLevel(item->PagiStatID)) : 0;
}

double GetStatValueByType(Define::StatType type) { return ValueOf(*UserData, type); }

double GetPVPStatValueByType(Define::StatType type) { return ValueOf(*UserPVPData, type); }

}
