#include "scene/hud/stage/UI_HPRisk.layout.h"

#include "battle/actors/PlayerControl.h"
#include "battle/stage/StageManager.h"
#include "battle/stats/Stat.h"

// The screen's edge reddens as the lord's health runs out.
class UI_HPRisk : public layout::UI_HPRisk {
    static constexpr float hpRiskAppearPercent = 0.3f;

    void Created() override { StageManager::instance->OnStageSet += {this, &UI_HPRisk::Watch}; }

    void Watch() {
        StageManager::instance->PlayerControl->stat->OnHpChange += {this, &UI_HPRisk::SetHpUI};
        SetHpUI();
    }

    void SetHpUI() {
        auto& lord = *StageManager::instance->PlayerControl;
        float share = float(lord.stat->HpRatio()) / hpRiskAppearPercent;
        Tween::Stop(object);
        if (lord.isEnableControl && share > 0 && share <= 1) Tween::Fade(object, 1 - share, share);
        else object.alpha = 0;
    }
};
COMPONENT(UI_HPRisk);
