/*
 * Finds the player's present and next reward tier from the level that UserData gives for all his
 * book stats together.
 */
#include "records/sums/BookRankReward.h"

#include "records/profile/UserData.h"

namespace BackendData::Chart::BookRankReward {

int GetNowLevel() { return Chart::BookRankReward->GetNowLevel(UserData->GetAllBookStatLevel()); }
Found<const Item> GetNowLevelItem() { return Chart::BookRankReward->GetNowLevelItem(UserData->GetAllBookStatLevel()); }
Found<const Item> GetNextLevelItem() {
    return Chart::BookRankReward->GetNextLevelItem(UserData->GetAllBookStatLevel());
}

}
