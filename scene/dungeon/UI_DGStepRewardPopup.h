#pragma once
#include "core/defs/Stages.h"
#include "scene/dungeon/UI_DGStepRewardPopup.layout.h"

// A dungeon's milestones, each claimed once.
class UI_DGStepRewardPopup : public layout::UI_DGStepRewardPopup {
public:
    void SetDGType(EnumDungeonType type);
};
