#include "scene/hud/banners/UI_PlayStageTitle.layout.h"

#include "battle/stage/StageManager.h"

// The name of a stage, which comes and goes before its fight.
class UI_PlayStageTitle : public layout::UI_PlayStageTitle {
    void Created() override {
        StageManager::instance->OnStageTitle += {this, &UI_PlayStageTitle::StartStageIntro};
        StageManager::instance->OnFieldCleared += {this, &UI_PlayStageTitle::Hide};
    }

    void StartStageIntro(string_view text) {
        constexpr float seconds = StageManager::titleSeconds / 2;
        _stageText->text = text;
        Tween::Fade(object, 1, seconds, {.ease = Ease::OutQuint});
        Tween::Fade(object, 0, seconds, {.ease = Ease::InQuad, .delay = seconds});
    }

    void Hide() {
        Tween::Stop(object);
        object.alpha = 0;
    }
};
COMPONENT(UI_PlayStageTitle);
