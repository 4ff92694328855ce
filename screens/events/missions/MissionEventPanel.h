#pragma once
#include "screens/events/missions/MissionEventPanel.layout.h"

// The daily missions of an event, in the table's order, while it runs.
class MissionEventPanel : public layout::MissionEventPanel {
protected:
    void RefreshContentUI() override;

private:
    void Init() final;
    void RefreshMissionID(int missionID) override;
};
