#pragma once
#include "screens/events/missions/MissionEventPanel.layout.h"

// The daily missions of an event, while that runs.
class MissionEventPanel : public layout::MissionEventPanel {
protected:
    void Redraw() override;

private:
    void Claim(int missionID);
};
