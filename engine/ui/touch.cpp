// Where fingers and keys go.
#include "engine/scene/game.h"
#include "engine/scene/phases.h"
#include "engine/ui/controls.h"
#include "engine/ui/layers.h"
#include "engine/ui/screen.h"

using Gesture = Widget::Gesture;

namespace {
constexpr float dragAfter = 16;   // units
constexpr float friction = 3.5f;  // of a list that was flung, per second
constexpr float slowest = 30;     // units a second

struct Finger {
    Pointer pointer;
    bool isDown = false;
    Ref<Object> touched, pressed, dragged, list;
    float moved = 0;  // the list, in this frame
} finger;

struct Fling {
    Ref<Object> list;
    float speed = 0;
} fling;

// Nobody aims at a new window so soon, and quick taps on one spot mean what stood there at the first of them.
struct Settling {
    double now = 1;        // seconds; a stall counts little, for nobody has seen anything meanwhile
    double lastTouch = 0;  // its beginning or its end
    double windowEnd = 0;  // until then a new window takes no touch
    double spotEnd = 0;    // nor, while taps go on there, does the spot of the last one
    Vec2 spot;

    bool IsOnSpot(Vec2 point) const {
        constexpr double betweenTaps = 0.25;
        constexpr float reach = 100;  // units; quick taps scatter
        return now < std::min(lastTouch + betweenTaps, spotEnd) && (point - spot).Length() < reach * Screen::Unit();
    }
    bool Covers(Vec2 point) const { return now < windowEnd || IsOnSpot(point); }
    void Touch(Vec2 point) {
        if (!IsOnSpot(point)) spotEnd = 0;
        spot = point;
        lastTouch = now;
    }
    void Start(bool hasOpened) {
        constexpr double glance = 0.3, fewTaps = 0.8;
        if (hasOpened) windowEnd = now + glance;
        spotEnd = now + fewTaps;
    }
} settling;

int backPresses = 0;

bool Takes(const Object& object, Gesture gesture) {
    for (Widget* widget = object.visuals.widget; widget; widget = widget->next)
        if (widget->Takes(gesture)) return true;
    return false;
}

void Tell(Ref<Object> object, Gesture gesture) {
    if (!object) return;
    Pointer pointer = finger.pointer;
    for (Widget* widget = object->visuals.widget; widget; widget = widget->next) widget->Handle(gesture, pointer);
}

// A canvas keeps its touches to itself: a window does not press the button that it was opened under.
Object* Nearest(Object* object, auto is) {
    for (; object; object = object->visuals.canvas ? nullptr : object->Parent())
        if (is(*object)) return object;
    return nullptr;
}

Object* TouchedAt(Vec2 point) {
    if (settling.Covers(point)) return nullptr;
    const auto& layers = ScreenLayers();
    for (size_t i = layers.size(); i-- > 0;) {
        const auto& [object, painter, order, isTouchable] = *layers[i];
        const Box& box = object->box;
        if (!isTouchable || !painter.clip.Contains(point)) continue;
        if (box.dim.a > 0) return object;
        if (!box.HasGround() && !box.scroll && box.touch != Box::Touch::block && !Takes(*object, Gesture::Down) &&
            !Takes(*object, Gesture::BeginDrag))
            continue;
        if (layers[i]->Pixels().width <= 0) continue;
        if (box.Area().Inset(-box.reach).Contains(painter.matrix.Inverse() * point)) return object;
    }
    return nullptr;
}

Object* PressedBy(Object* touched) {
    return Nearest(touched, [](Object& it) { return Takes(it, Gesture::Down); });
}

void Scroll(Box& list, float by) { list.scrolled = std::clamp(list.scrolled + by, 0.f, list.scrollLength); }

// What is hidden under the finger is let go, and hears no more of it.
void LetGoOfHidden() {
    auto isHidden = [](const Object* object) { return object && !object->IsActive(); };
    if (isHidden(finger.touched)) finger.touched = nullptr;
    if (isHidden(finger.pressed)) Tell(std::exchange(finger.pressed, nullptr), Gesture::Up);
    if (isHidden(finger.dragged)) Tell(std::exchange(finger.dragged, nullptr), Gesture::EndDrag);
}

void BeginDrag(Vec2 way) {
    int axis = std::abs(way.x) > std::abs(way.y) ? Box::Across : Box::Down;
    Object* taker = Nearest(finger.touched, [&](Object& it) {
        return Takes(it, Gesture::BeginDrag) || (it.box.scrollLength > 0 && it.box.ScrollAxis() == axis);
    });
    if (!taker) return;
    if (!Takes(*taker, Gesture::BeginDrag)) finger.list = taker;
    else finger.dragged = taker;
    Tell(std::exchange(finger.pressed, nullptr), Gesture::Up);
    Tell(finger.dragged, Gesture::BeginDrag);
}
}

Object* Screen::ObjectAt(Vec2 point) {
    Object *touched = TouchedAt(point), *pressed = PressedBy(touched);
    return pressed ? pressed : touched;
}

void Screen::PointerDown(Vec2 point) {
    CancelPointer();
    settling.Touch(point);
    Object* touched = TouchedAt(point);
    finger = {{point, point, {}}, true, touched, PressedBy(touched)};
    constexpr float fast = 300;  // a touch that catches a list at this speed means nothing else
    if (std::abs(fling.speed) > fast && Nearest(touched, [](Object& it) { return &it == fling.list; }))
        finger.pressed = nullptr;
    fling = {};
    if (Input* input = Input::Focused(); input && &input->object != finger.pressed) input->EndEdit();
    if (!settling.Covers(point)) OnTouch(point);
    if (finger.pressed && !finger.pressed->IsActive()) finger.pressed = nullptr;
    Tell(finger.pressed, Gesture::Down);
}

void Screen::PointerMove(Vec2 point) {
    LetGoOfHidden();
    Pointer& pointer = finger.pointer;
    if (!finger.isDown || point == pointer.position) return;
    pointer.delta = point - pointer.position;
    pointer.position = point;
    Vec2 way = point - pointer.start;
    if (!finger.dragged && !finger.list && way.Length() > dragAfter * Unit()) BeginDrag(way);
    Tell(finger.dragged, Gesture::Drag);
    if (!finger.list) return;
    Box& list = finger.list->box;
    float by = -(list.ScrollAxis() == Box::Across ? pointer.delta.x : pointer.delta.y) / Unit();
    Scroll(list, by);
    finger.moved += by;
}

void Screen::PointerUp(Vec2 point) {
    PointerMove(point);
    settling.Touch(point);
    Ref<Object> pressed = finger.pressed;
    bool isClick = pressed && ObjectAt(point) == pressed;
    fling.list = finger.list;
    CancelPointer();
    if (isClick && pressed && pressed->IsActive()) Tell(pressed, Gesture::Click);
}

void Screen::CancelPointer() {
    Finger last = std::exchange(finger, {finger.pointer});
    Tell(last.pressed, Gesture::Up);
    Tell(last.dragged, Gesture::EndDrag);
}

void Screen::Settle(bool hasOpened) { settling.Start(hasOpened); }

void Screen::Wheel(Vec2 point, float units) {
    if (Object* list = Nearest(TouchedAt(point), [](Object& it) { return it.box.scrollLength > 0; }))
        Scroll(list->box, units);
}

void FollowFinger() {
    settling.now += std::min(Time::realDelta, 0.05f);
    LetGoOfHidden();
    float seconds = Time::realDelta;
    if (finger.list && seconds > 0) {
        constexpr float memory = 0.05f;  // seconds over which the finger's speed is taken
        fling.speed = Lerp(fling.speed, std::exchange(finger.moved, 0) / seconds, std::min(seconds / memory, 1.f));
    } else if (fling.list) {
        Box& list = fling.list->box;
        Scroll(list, fling.speed * seconds);
        fling.speed *= std::exp(-friction * seconds);
        if (std::abs(fling.speed) < slowest || list.scrolled <= 0 || list.scrolled >= list.scrollLength) fling = {};
    }
}

void Screen::Type(string_view text) {
    if (Input* input = Input::Focused()) input->Type(text);
}

void Screen::PressBack() {
    if (Input* input = Input::Focused()) input->EndEdit();
    else if (Dropdown* dropdown = Dropdown::Opened()) dropdown->Close();
    else ++backPresses;
}

void TellKeys() {
    if (backPresses == 0) return;
    --backPresses;
    if (settling.now >= settling.windowEnd) Screen::OnBack();
}

void ForgetInput() {
    finger = {};
    fling = {};
    settling = {};
    backPresses = 0;
}
