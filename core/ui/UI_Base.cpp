#include "core/ui/UI_Base.h"

#include "core/ui/UI_EventHandler.h"
#include "core/util/Objects.h"

COMPONENT(UI_Base);

void UI_Base::Started() {
    isInit = true;
    Init();
    Filled();
}

vector<Ref<Owner>>& UI_Base::BindNew(const char* kind) {
    if (Any(_objects, [&](auto& bound) { return bound.first == kind; }))
        throw std::logic_error(object.name + " binds one kind twice");
    return _objects.emplace_back(kind, vector<Ref<Owner>>()).second;
}

Owner* UI_Base::Bound(const char* kind, int idx) const {
    for (auto& [known, parts] : _objects)
        if (known == kind) return parts.at(idx);
    return nullptr;
}

void UI_Base::BindEvent(Object& go, Action<Pointer> action, Define::UIEvent type) {
    auto& handler = Util::GetOrAddComponent<UI_EventHandler>(go);
    switch (type) {
        case Define::UIEvent::Click: return handler.OnClickHandler += action;
        case Define::UIEvent::Drag: return handler.OnDragHandler += action;
        case Define::UIEvent::Down: return handler.OnPointDownHandler += action;
        case Define::UIEvent::Up: return handler.OnPointUpHandler += action;
    }
}
