/*
 * Passes exchanges on to the shared event code, and counts partner summons and the rewards claimed
 * for them.
 */
#include "records/Notices.h"
#include "records/event/UserFamiliyEvent.h"
#include "tables/events/BlossomEventReward.h"

namespace BackendData::GameData {

void UserFamiliyEvent::AddEventExchangeGetCount(int rewardID, int count) {
    // Exchange would price a missing row at 0, so the row is checked first.
    if (CheckRow(Chart::BlossomEventReward, rewardID)) Exchange(rewardID, count);
}

void UserFamiliyEvent::AddPartnerSpawnEventCount(int64_t count) {
    if (count < 1) return;
    MarkChanged();
    Gain(PartnerSpawnCount, count);
    OnPartnerSpawnMissionCount();
}

void UserFamiliyEvent::AddPartnerGetReward(int missionID) {
    MarkChanged();
    if (AddOnce(PartnerEventGetRewards, missionID)) OnPartnerSpawnMissionCount();
}

}
