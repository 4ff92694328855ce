/*
 * Shows which stage ends the double speed, read from the constants table, and whether it is on
 * now. Opening and the button both run SetUI, so the button changes no speed and only refreshes
 * the window.
 */
#include "scene/dormant/UI_SpeedUpPopup.layout.h"

#include "core/PlayerOptionManager.h"
#include "core/defs/Display.h"
#include "server/data/ConstValue.h"
#include "tables/stages/Stage.h"

// Tells whether the double speed is on, and how long it is to be had.
class UI_SpeedUpPopup : public layout::UI_SpeedUpPopup {
public:
    void OnSpeedButton() { SetUI(); }

private:
    void Shown() override { SetUI(); }

    void SetUI() override {
        int lastStage = Truncate<int>(Chart::ConstValue->GetValue(Const::CONST_SPEED_END_STAGE));
        _endConditionText->text = Text(
            "<#F4FF00>버프는 </color><#00ff00>{0}</color> "
            "<#F4FF00>스테이지 클리어 시 효과가 종료됩니다.</color>",
            Chart::Stage->GetFullStageName(lastStage));
        // Any speed but 1 counts as doubled: 1.5 would light the arrow too.
        bool isDoubled = PlayerOptionManager::instance->GetNowGameSpeed() != 1;
        _arrowImage->color = _speedDetailText->color = isDoubled ? Color() : Define::ButtonDisableColor;
        if (isDoubled) _shiny->Play();
        else _shiny->Stop();
    }
};
COMPONENT(UI_SpeedUpPopup);
