#pragma once
#include "core/defs/Goals.h"

// Counts the missions of the timed events.
class EventManager : public Singleton<EventManager> {
public:
    void AddMission(Define::EventMissionContentType missionContentType, int count);

private:
    void Created() override;
};
