#include "screens/quests/missions/EventManager.h"

#include "core/Above.h"
#include "records/event/UserFamiliyEvent.h"
#include "tables/events/BlossomEventMission.h"

COMPONENT(EventManager);

void EventManager::Created() { Above::AddEventMission += {this, &EventManager::AddMission}; }

void EventManager::AddMission(Define::EventMissionContentType missionContentType, int count) {
    for (auto& mission : Chart::BlossomEventMission->List())
        if (mission.MissionContentType == missionContentType)
            UserFamiliyEvent->AddEventMission(mission.MissionID, count);
}
