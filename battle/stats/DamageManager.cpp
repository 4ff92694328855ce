#include "battle/stats/DamageManager.h"

#include "core/util/NumberToString.h"
#include "engine/ui/screen.h"
#include "engine/world/camera.h"
#include "engine/world/numbers.h"

COMPONENT(DamageManager);

constexpr float readingSeconds = 0.4f;
// Where a number may stand instead, the nearest first.
constexpr Vec2 shifts[] = {{0, 0},       {0, 0.4f},  {-0.7f, 0},    {0.6f, 0},     {0, 0.8f},     {-0.7f, 0.5f},
                           {0.6f, 0.5f}, {-1.4f, 0}, {-1.4f, 0.6f}, {-0.8f, 1.1f}, {-2.1f, 0.3f}, {-2.1f, 1}};

// The upper right corner of what the HUD leaves free: its head lies above, its buttons to the right.
static Vec2 FreeCorner() {
    constexpr float head = 256, buttons = 232;  // units
    Rect safe = Screen::SafeArea();
    return Camera::ScreenToWorld({safe.x + safe.width - buttons * Screen::Unit(), head * Screen::Unit()});
}

void DamageManager::Spawn(Kind kind, Vec2 place, string_view text) {
    if (!isDamageView) return;
    FloatingNumbers& numbers = *(this->*kind);
    std::erase_if(_shown, [](Shown& shown) { return Time::now - shown.birth > shown.kind->seconds; });

    Rect wanted = numbers.RoomOf(place, text);
    Vec2 spare = FreeCorner() - Vec2{wanted.x + wanted.width, wanted.y + wanted.height};
    place = place + Vec2{std::min(spare.x, 0.f), std::min(spare.y, 0.f)};
    wanted = numbers.RoomOf(place, text);
    auto isInTheWay = [&](const Shown& shown, Vec2 shift) {
        Rect both = shown.room.Within({wanted.x + shift.x, wanted.y + shift.y, wanted.width, wanted.height});
        return both.width > 0 && both.height > 0;
    };
    auto isFading = [](const Shown& shown) { return Time::now - shown.birth > 0.75f * shown.kind->seconds; };
    auto yields = [&](const Shown& shown) {
        return shown.kind->order < numbers.order || Time::now - shown.birth > readingSeconds;
    };
    for (bool pushes : {false, true})
        for (Vec2 shift : shifts) {
            if (shift.x > std::max(spare.x, 0.f) || shift.y > std::max(spare.y, 0.f)) continue;
            auto blocks = [&](Shown& shown) {
                return isInTheWay(shown, shift) && !(pushes ? yields(shown) : isFading(shown));
            };
            if (Any(_shown, blocks)) continue;
            std::erase_if(_shown, [&](Shown& shown) {
                if (isInTheWay(shown, shift)) shown.kind->Remove(shown.serial);
                return isInTheWay(shown, shift);
            });
            _shown.push_back(
                {&numbers, numbers.Spawn(place + shift, text), numbers.RoomOf(place + shift, text), Time::now});
            return;
        }
}

void DamageManager::Spawn(Kind kind, Vec2 place, double amount) {
    if (isDamageView) Spawn(kind, place, Extension::ToMoneyStringCount(amount));
}

void DamageManager::Clear() {
    _shown.clear();
    for (FloatingNumbers* numbers : object.GetAllBelow<FloatingNumbers>()) numbers->Clear();
}
