/*
 * Switches the game between single and double speed while the stage manager grants the speed buff.
 * The choice is kept in the player options, then applied by the stage manager, and the window is
 * drawn anew from both.
 */
#include "scene/menu/UI_SpeedUpPopup.layout.h"

#include "battle/stage/StageManager.h"
#include "core/PlayerOptionManager.h"
#include "core/defs/Display.h"
#include "core/ui/AlarmManager.h"
#include "server/data/ConstValue.h"

// Switches the double speed, and tells how long it is to be had.
class UI_SpeedUpPopup : public layout::UI_SpeedUpPopup {
public:
    void OnSpeedButton() {
        if (!StageManager::instance->IsSpeedBuff()) return Announce("배속 버프가 종료되었습니다.");
        // The option must be set first: ApplyGameSpeed is given no speed of its own.
        PlayerOptionManager::instance->SetNowSpeed(IsDoubled() ? 1 : 2);
        StageManager::instance->ApplyGameSpeed();
        RefreshUI();
    }

private:
    // An option still at 2 after the buff has ended counts as single speed, so arrow, shine and
    // button text do not show a doubling that is over.
    static bool IsDoubled() {
        return PlayerOptionManager::instance->GetNowGameSpeed() != 1 && StageManager::instance->IsSpeedBuff();
    }

    void Shown() override { RefreshUI(); }

    void RefreshUI() override {
        int lastStage = Truncate<int>(Chart::ConstValue->GetValue(Const::CONST_SPEED_END_STAGE));
        _endConditionText->text = Text(
            "<#F4FF00>버프는 </color><#00ff00>{0}</color> "
            "<#F4FF00>스테이지 클리어 시 효과가 종료됩니다.</color>",
            Chart::Stage->GetFullStageName(lastStage));
        _arrowImage->color = _speedDetailText->color = IsDoubled() ? Color() : Define::ButtonDisableColor;
        if (IsDoubled()) _shiny->Play();
        else _shiny->Stop();
        _useButton->text = IsDoubled() ? "끄기" : "사용";
        _useButton->isOff = !StageManager::instance->IsSpeedBuff();
    }
};
COMPONENT(UI_SpeedUpPopup);
