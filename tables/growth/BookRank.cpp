/*
 * Sums what one book rank adds to a stat, and finds the rank that a level sum unlocks.
 */
#include "tables/growth/BookRank.h"

namespace BackendData::Chart::BookRank {

float Manager::StatValueAt(Define::StatType type, int bookRank) const {
    float sum = 0;
    for (const Item& item : List()) {
        if (item.RankID != bookRank) continue;
        // These tests are separate because a row may name one type in several slots, and then each
        // slot counts.
        if (item.AbilType01 == type) sum += item.AbilValue01;
        if (item.AbilType02 == type) sum += item.AbilValue02;
        if (item.AbilType03 == type) sum += item.AbilValue03;
    }
    return sum;
}

int Manager::GetNowLevelIdBySum(int sum) const {
    int rank = 0;
    for (const Item& item : List()) {
        // Stopping here relies on rows in rising UnlockLevel.
        if (item.UnlockLevel > sum) break;
        rank = item.RankID;
    }
    return rank;
}

}
