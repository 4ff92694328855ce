/*
 * Reads one table of rank bonuses at either the player's ordinary book rank or his PVP one.
 */
#include "records/sums/BookRank.h"

#include "records/profile/UserData.h"
#include "records/pvp/UserPVPData.h"

namespace BackendData::Chart::BookRank {

float GetStatValue(Define::StatType type) { return Chart::BookRank->StatValueAt(type, UserData->BookRank); }

float GetPVPStatValue(Define::StatType type) { return Chart::BookRank->StatValueAt(type, UserPVPData->BookRank); }

}
