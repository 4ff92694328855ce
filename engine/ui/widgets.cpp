#include "engine/ui/widgets.h"

#include "engine/scene/game.h"
#include "engine/scene/make.h"

COMPONENT(Label);
COMPONENT(Image);
COMPONENT(Button);
COMPONENT(Input);
COMPONENT(Slider);
COMPONENT(Shine);
COMPONENT(Canvas);

void Widget::Bind(Binder& bind) { bind("color", color); }
void Label::Bind(Binder& bind) {
    Widget::Bind(bind);
    bind("text", text);
    bind("font", font);
    bind("size", size);
}
void Image::Bind(Binder& bind) {
    Widget::Bind(bind);
    bind("sprite", sprite);
}
void Input::Bind(Binder& bind) {
    Label::Bind(bind);
    bind("limit", limit);
}

// Stands in for the font's measures: a Korean character is nearly as wide as high, others half of that.
Vec2 Label::Wants(float width) const {
    if (text.empty()) return {};
    float line = 0, widest = 0, lines = 1;
    bool isTag = false;  // <#00ff00>
    for (char32_t c : Characters(text)) {
        bool wasTag = isTag;
        isTag = c == '<' || (isTag && c != '>');
        if (isTag || wasTag) continue;
        float step = size * (c < 0x1100 ? 0.5f : 0.9f);
        if (c == '\n' || line + step > width) line = 0, ++lines;
        if (c != '\n') line += step;
        widest = std::max(widest, line);
    }
    return {widest, lines * size * 1.3f};
}

void Shine::Play() { start = Time::now; }

void Button::Press() {
    if (isPressable && IsActive()) press();
}
void Button::Release() {
    if (!isPressable || !IsActive()) return;
    release();
    click();
}
