#pragma once
#include "battle/stage/StageManager.h"
#include "core/defs/Stages.h"

// For the cells and cards that lead to a window only while the lord farms. The later dungeons refuse without a word.
inline bool RefuseOutsideFarming() {
    auto& stage = *StageManager::instance;
    if (stage.StageType <= StageType::DG04) stage.ShowStageStateAlarm();
    return !stage.CheckIsStageState();
}
