#include "core/ui/widgets/TabButton.h"

#include "core/ui/widgets/Swing.h"

COMPONENT(TabButton);

static Object& PartAround(const Object& tab, string_view name) {
    for (Object* around = tab.Parent(); around; around = around->Parent())
        if (Object* part = around->FindBelow(name)) return *part;
    throw std::runtime_error(Text("{0}: there is no page {1}", tab.name, name));
}

void TabButton::Bind(Binder& bind) {
    layout::TabButton::Bind(bind);
    bind("value", value);
    bind("item", item);
    vector<string> names;
    bind("page", names);
    for (auto& name : names) pages.push_back(&PartAround(object, name));
}

void TabButton::Turn(bool on, float firstScale, float chosenScale) {
    if (std::exchange(isOn, on) && on) return;
    if (on && IsActive()) return Swing(object, firstScale, chosenScale);
    float scale = on ? chosenScale : 1;
    Tween::Stop(object);
    object.scale = {scale, scale, 1};
}
