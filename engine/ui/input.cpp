#include "engine/base/clock.h"
#include "engine/draw/painter.h"
#include "engine/scene/make.h"
#include "engine/ui/controls.h"

COMPONENT(Input);

static Ref<Input> focused;

void Input::Bind(Binder& bind) {
    Label::Bind(bind);
    bind("hint", hint);
    bind("limit", limit);
    bind("readOnly", isReadOnly);
    bind("masked", isMasked);
}

Input* Input::Focused() {
    if (focused && (!focused->IsActive() || focused->isReadOnly)) std::exchange(focused, nullptr)->_composing.clear();
    return focused;
}

void Input::Focus() {
    if (isReadOnly || Focused() == this) return;
    if (focused) focused->EndEdit();
    focused = this;
}

void Input::EndEdit() {
    if (focused != this) return;
    focused = nullptr;
    if (!_composing.empty()) Type(std::exchange(_composing, {}));
    endEdit(text);
}

static bool GoesOn(char byte) { return (byte & 0xC0) == 0x80; }
static bool CanBeTyped(char32_t c) { return c >= ' ' && c != 0x7F && c != brokenCharacter; }

void Input::Type(string_view typed) {
    if (isReadOnly) return;
    _composing.clear();
    string before = text;
    size_t enter = typed.find('\n');
    for (string_view rest = typed.substr(0, enter); !rest.empty();) {
        const char* start = rest.data();
        char32_t character = TakeCharacter(rest);
        string_view bytes(start, rest.data());
        if (character == '\b') {
            while (!text.empty() && GoesOn(text.back())) text.pop_back();
            if (!text.empty()) text.pop_back();
        } else if (CanBeTyped(character) && (limit <= 0 || int(Length16(text) + Length16(bytes)) <= limit)) {
            text += bytes;
        }
    }
    if (text != before) changed(text);
    if (enter == typed.npos) return;
    string entered = text;
    EndEdit();
    submit(entered);
}

string Input::PlainText() const {
    if (text.empty() && _composing.empty()) return hint;
    return isMasked ? string(Characters(text + _composing).size(), '*') : text + _composing;
}

// A long text that may not wrap is not shrunk: it moves so that its end stays in view.
void Input::Draw(const Painter& plain) const {
    bool isEmpty = text.empty() && _composing.empty(), isFocused = focused == this;
    _lettering.Set(isEmpty && isFocused ? "" : PlainText(), *this);
    Rect room = Contents();
    Painter painter = plain;
    painter.clip = painter.clip.Within(painter.matrix.Around(room.Inset(-edgeWidth - 4)));
    if (isEmpty && !isFocused) painter.tint.a *= 0.45f;
    float width = _lettering.Measure(INFINITY).x;
    if (width > room.width && !isEmpty && !wraps)
        room = {isFocused ? room.Right() - width : room.x, room.y, width, room.height};
    Vec2 end = _lettering.Draw(painter, room, Alignment(), color);
    if (isFocused && std::fmod(Time::realNow, 1) < 0.6) painter.Fill({end.x, end.y - size * 0.85f, 3, size}, color);
}

void Input::Handle(Gesture gesture, const Pointer&) {
    if (gesture == Gesture::Click) Focus();
}
