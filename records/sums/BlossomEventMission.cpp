/*
 * Tells whether an event has a mission that is complete but unclaimed, by holding the mission
 * table against the player's event record.
 */
#include "records/sums/BlossomEventMission.h"

#include "records/event/UserFamiliyEvent.h"

namespace BackendData::Chart::BlossomEventMission {

bool IsGetMissionReward(int eventNum) {
    return Any(Chart::BlossomEventMission->List(), [eventNum](const Item& row) {
        return row.EventNum == eventNum && !UserFamiliyEvent->IsGetEventMissionReward(row.MissionID) &&
               UserFamiliyEvent->GetNowEventMissionCount(row.MissionID) >= row.RequestCount;
    });
}

}
