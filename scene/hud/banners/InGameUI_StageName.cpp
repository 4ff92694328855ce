#include "scene/hud/banners/InGameUI_StageName.h"

#include "battle/stage/StageManager.h"
#include "engine/ui/screen.h"

COMPONENT(InGameUI_StageName);

void InGameUI_StageName::Created() {
    StageManager::instance->OnChapterName += {this, &InGameUI_StageName::ShowChapterName};
}

void InGameUI_StageName::ShowChapterName(string_view chapterName) {
    chapterNameText->text = chapterName;
    Tween::Stop(object);
    Cross();
}

Routine InGameUI_StageName::Cross() {
    constexpr float moveDuration = 0.5f, waitDuration = 1;
    float screen = Screen::size.x / Screen::Unit(), width = object.box.axes[Box::Across].size.value;
    object.position.x = -screen - width;
    object.alpha = 0;
    Tween::Fade(object, 1, moveDuration);
    co_await Tween::To(object, object.position.x, 0, moveDuration, {.ease = Ease::OutQuint});
    Tween::Fade(object, 0, moveDuration, {.delay = waitDuration});
    Tween::To(object, object.position.x, screen + width / 2, moveDuration,
              {.ease = Ease::InQuint, .delay = waitDuration});
}
