/*
 * Adds a blossom mission's reward to the event item count without its fraction (2.9 adds 2),
 * whichever itemID is reported to Rewards.
 */
#include "records/dormant/EventTables.h"

#include "records/Rewards.h"

namespace BackendData::GameData {

vector<string_view> UserBlossomEvent::LocalColumns() const {
    return {"ExchangeRewardCount", "EventMissionCounts", "GetMissionRewards", "EventItemCount", "LastInitTime"};
}

void UserBlossomEvent::GiveMissionReward(int itemID, float count) {
    AddEventItemCount(Truncate<int>(count));
    Rewards::OnGiven({{itemID, count}}, true);
}

}
