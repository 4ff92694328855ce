#include "core/ui/widgets/UIImageAnimation.h"

#include "core/res/SpriteManager.h"

COMPONENT(UIImageAnimation);

void UIImageAnimation::SetSpriteImage(string_view name) {
    image = object.Get<Image>();
    image->sprite = {};
    frameLists = SpriteManager::instance->GetSprites(name);
    PlayAnimation();
}

void UIImageAnimation::StopAtFirst() {
    if (!frameLists.empty()) image->sprite = frameLists.front();
    Stop();
}

void UIImageAnimation::PlayAnimation() {
    if (!frameLists.empty())
        image->sprite = frameLists[Truncate<uint64_t>(Time::now * framesPerSecond) % frameLists.size()];
}
