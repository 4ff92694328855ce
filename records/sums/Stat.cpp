/*
 * Looks up a stat's value at a given level, passing on the player's or the opponent's own level
 * for the unlock test.
 */
#include "records/sums/Stat.h"

#include "records/profile/UserData.h"
#include "records/pvp/UserPVPData.h"

namespace BackendData::Chart::Stat {

float GetStatValue(int itemID, int64_t itemLevel) {
    return Chart::Stat->StatValueAt(itemID, itemLevel, UserData->Level);
}

float GetPVPStatValue(int itemID, int64_t itemLevel) {
    return Chart::Stat->StatValueAt(itemID, itemLevel, UserPVPData->Level);
}

}
