/*
 * Values a book stat at the player's level in it, from his ordinary or his PVP record; without a
 * table row it is 0.
 */
#include "records/sums/Book.h"

#include "records/profile/UserData.h"
#include "records/pvp/UserPVPData.h"

namespace BackendData::Chart::Book {

static double ValueOf(Define::StatType type, int levelsAhead) {
    auto item = Chart::Book->GetItem(type);
    // One level ahead, a stat at level 4 is valued as at 5.
    return item ? item->GetStatValue(UserData->GetBookStatData(item->StatID)->RankStatLevel + levelsAhead) : 0;
}

double GetStatValue(Define::StatType type) { return ValueOf(type, 0); }
double GetStatValueNextByType(Define::StatType type) { return ValueOf(type, 1); }

float GetPVPStatValue(Define::StatType type) {
    auto item = Chart::Book->GetItem(type);
    if (!item) return 0;
    return item->GetPVPStatValue(UserPVPData->GetBookStatData(item->StatID)->RankStatLevel, UserPVPData->BookRank);
}

}
