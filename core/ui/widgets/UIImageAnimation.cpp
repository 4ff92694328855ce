#include "core/ui/widgets/UIImageAnimation.h"

#include "engine/draw/atlas.h"

COMPONENT(UIImageAnimation);

void UIImageAnimation::SetSpriteImage(string_view name) {
    image = object.Get<Image>();
    image->sprite = {};
    frameLists = Atlas::Members(name);
    if (frameLists.empty()) LogOnce(Text("Failed to load sprite from path: {0}", name));
    Update();
}

void UIImageAnimation::Update() {
    if (!frameLists.empty())
        image->sprite = frameLists[Truncate<uint64_t>(Time::now * framesPerSecond) % frameLists.size()];
}
