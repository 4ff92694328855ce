#include "scene/stages/UI_DefeatedPopup.layout.h"

#include "battle/actors/PlayerControl.h"
#include "battle/stage/StageManager.h"
#include "core/ui/UIManager.h"
#include "engine/motion/animator.h"

// Offers another attempt at the boss. Farming has begun behind it, so it may go by itself.
class UI_DefeatedPopup : public layout::UI_DefeatedPopup {
public:
    void OnAgain() {
        StageManager::instance->WaitChangeStage(StageType::Boss);
        ClosePopupUI();
    }

private:
    static constexpr int seconds = 5;

    void Init() override {
        ShowTime(seconds - 1);
        animScript->On("EndAnimation", {this, [this] { StartCheckTimer(); }});
    }

    void ShowTime(int left) { timerText->text = Text("남은 시간 : {0}초", left); }

    Routine StartCheckTimer() {
        for (int left = seconds - 1; left >= 0; --left) {
            ShowTime(left);
            co_await Seconds(1);
        }
        Dismiss();
    }
};
COMPONENT(UI_DefeatedPopup);

// Shows it after a lost attempt, unless the player is busy with a window or is being guided.
class DefeatNotice : public Component {
    void Created() override {
        StageManager::instance->OnTimer += {this, [this](float passed, float limit) {
            if (passed >= limit) Lose();
        }};
        StageManager::instance->OnStageSet += {this, &DefeatNotice::BeginStage};
    }

    void Lose() { _isLost = StageManager::instance->StageType == StageType::Boss; }

    void BeginStage() {
        StageManager::instance->PlayerControl->OnDied += {this, &DefeatNotice::Lose};
        if (std::exchange(_isLost, false) && !UI->Top()) UI->ShowPopupNewUI<UI_DefeatedPopup>();
    }

    bool _isLost = false;
};
COMPONENT(DefeatNotice);
