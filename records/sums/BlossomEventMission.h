#pragma once
#include "tables/events/BlossomEventMission.h"

namespace BackendData::Chart::BlossomEventMission {

bool IsGetMissionReward(int eventNum);  // one of its missions can be claimed

}
