#include "engine/base/clock.h"
#include "engine/draw/painter.h"
#include "engine/scene/make.h"
#include "engine/ui/controls.h"
#include "engine/ui/screen.h"

COMPONENT(Slider);
COMPONENT(Bar);

void Slider::Bind(Binder& bind) {
    Label::Bind(bind);
    bind("value", value);
    bind("min", min);
    bind("max", max);
    bind("whole", isWhole);
    bind("filling", filling);
    bind("fillingColor", fillingColor);
    bind("knob", knob);
    bind("thickness", thickness);
}

void Slider::SetValue(float to) {
    to = to > min ? std::min(to, std::max(max, min)) : min;
    if (std::exchange(value, to) != to) changed(to);
}

float Slider::ShareOf(float amount) const {
    return amount > min && max > min ? std::min((amount - min) / (max - min), 1.f) : 0;
}

Rect Slider::Groove() const {
    Rect groove = Contents();
    if (thickness > 0) groove = {groove.x, groove.Center().y - thickness / 2, groove.width, thickness};
    return groove;
}

void Slider::DrawFrame(const Painter& painter) const {
    painter.Draw(Atlas::Get(object.box.frame.name), Groove(), object.box.tint);
}

// It keeps its round end as long as it is wider than high; below that it is cut.
void Slider::DrawFilling(const Painter& painter, const Sprite& sprite, float amount, Color tint) const {
    Rect box = Groove();
    float width = box.width * ShareOf(amount);
    if (sprite.name.empty() || width <= 0) return;
    box.width = std::max(width, std::min(box.height, box.width));
    painter.DrawPart(Atlas::Get(sprite.name), box, {0, 0, width / box.width, 1}, tint);
}

void Slider::Draw(const Painter& painter) const {
    DrawFilling(painter, filling, value, fillingColor);
    Label::Draw(painter);
    if (knob.name.empty()) return;
    Rect groove = Groove();
    Vec2 place{groove.x + groove.width * ShareOf(value), groove.Center().y};
    painter.Within({.origin = place}).Draw(Atlas::Get(knob.name));
}

void Slider::Handle(Gesture gesture, const Pointer& pointer) {
    if (knob.name.empty() || (gesture != Gesture::Down && gesture != Gesture::Drag)) return;
    float x = Screen::ToLocal(object, pointer.position).x;
    float to = Lerp(min, max, (x - Groove().x) / Groove().width);
    SetValue(isWhole ? std::round(to) : to);
}

void Bar::Bind(Binder& bind) {
    Slider::Bind(bind);
    bind("trail", trail);
}

float Bar::Following() const {
    constexpr float wait = 0.15f, seconds = 0.35f;
    if (value != _to) return value;
    double passed = Time::now - _since - (_to < _from ? wait : 0);
    return Lerp(_from, _to, float(std::clamp(passed / seconds, 0.0, 1.0)));
}

void Bar::MoveTo(float to) {
    _from = Following();
    SetValue(to);
    _to = value;
    _since = Time::now;
}

void Bar::Draw(const Painter& painter) const {
    float following = Following();
    if (following > value) DrawFilling(painter, trail, following, White);
    DrawFilling(painter, filling, std::min(following, value), fillingColor);
    Label::Draw(painter);
}
