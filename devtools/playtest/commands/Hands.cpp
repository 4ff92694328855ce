// Fingers and keys. They go the way that a player's go.
#include "devtools/playtest/Commands.h"
#include "devtools/playtest/Sight.h"
#include "engine/device/keys.h"
#include "engine/ui/screen.h"

namespace Playtest {

static bool IsAtOrBelow(const Object* object, const Object* above) {
    while (object && object != above) object = object->Parent();
    return object;
}

// Where a finger meets the object.
static Vec2 Aim(const string& name) {
    Object *target = nullptr, *touched = nullptr;
    Vec2 point;
    auto isFree = [&] {
        target = FindVisible(name);
        if (!target) return false;
        point = Screen::SeenRectOf(*target).Center();
        touched = Screen::ObjectAt(point);
        return touched && (IsAtOrBelow(touched, target) || IsAtOrBelow(target, touched));
    };
    if (RunUntil(patience, isFree)) return point;
    if (!target) Fail("it is not among [" + Replace(string(Trim(TextsOf())), "\n", " | ") + "]");
    Fail(touched ? PathOf(*touched) + " lies on top of it" : "it takes no touch");
}

static void Hold(Vec2 point, double seconds) {
    Screen::PointerDown(point);
    Run(seconds);
    Screen::PointerUp(point);
    Frame();
}
static void Tap(const Words& words) { Hold(Aim(words[0]), 0.05); }

static void Drag(const Words& words) {
    constexpr int steps = 20;
    Vec2 from = Aim(words[0]), way = Vec2{float(words.NumberAt(1)), float(words.NumberAt(2))} * Screen::Unit();
    Screen::PointerDown(from);
    for (int step = 1; step <= steps; ++step) {
        Frame();
        Screen::PointerMove(from + way * (float(step) / steps));
    }
    Run(0.2);  // it rests before it lets go, or the list would glide on
    Screen::PointerUp(from + way);
    Frame();
}

static void Type(const Words& words) {
    Tap(words);
    if (!Input::Focused()) Fail("it takes no typing");
    Screen::Type(string(Input::Focused()->text.size(), '\b') + words.TextFrom(1));
    if (Input* input = Input::Focused()) input->EndEdit();
    Frame();
}

static void Back(const Words&) {
    Run(0.3);  // a look at what it will close
    Screen::PressBack();
    Run(0.05);
}

static void Key(const Words& words) {
    Keys::Press(words[0]);
    Run(words.NumberAt(1, 0.05));
    Keys::Release(words[0]);
    Frame();
}

static Commands added{
    {"tap NAME", "touches it; fails when something else lies on top", Tap},
    {"hold NAME SECONDS", "keeps a finger on it", [](auto& words) { Hold(Aim(words[0]), words.NumberAt(1)); }},
    {"drag NAME DX DY", "draws a finger from it, so many units right and down", Drag},
    {"type NAME TEXT...", "replaces the text of an input", Type},
    {"back", "the back key", Back},
    {"key NAME [SECONDS]", "a key of the keyboard: F1 opens the test panel", Key},
};

}
