#include "battle/stats/DamageManager.h"

#include "core/util/NumberToString.h"
#include "engine/world/camera.h"
#include "engine/world/numbers.h"

COMPONENT(DamageManager);

constexpr float readingSeconds = 0.4f;
constexpr float ceiling = 2.3f;  // the HUD lies above it
// Where a number may stand instead, the nearest first. To the right lie the HUD's buttons.
constexpr Vec2 shifts[] = {{0, 0},       {0, 0.4f},  {-0.7f, 0},    {0.6f, 0},     {0, 0.8f},     {-0.7f, 0.5f},
                           {0.6f, 0.5f}, {-1.4f, 0}, {-1.4f, 0.6f}, {-0.8f, 1.1f}, {-2.1f, 0.3f}, {-2.1f, 1}};

// The lower left corner of the buttons at the screen's upper right.
static Vec2 MenuCorner() {
    Rect screen = Camera::View().Pixels();
    return Camera::ScreenToWorld({screen.x + screen.width - 0.58f * screen.height, screen.y + 0.35f * screen.height});
}

void DamageManager::Spawn(Kind kind, Vec2 place, string_view text) {
    if (!isDamageView) return;
    FloatingNumbers& numbers = *(this->*kind);
    std::erase_if(_shown, [](Shown& shown) { return Time::now - shown.birth > shown.kind->seconds; });

    Rect wanted = numbers.RoomOf(place, text);
    Vec2 corner = MenuCorner();
    auto isBelowMenu = [&](Vec2 shift) { return wanted.x + wanted.width + shift.x > corner.x; };
    if (float excess = wanted.y + wanted.height - corner.y; excess > 0 && isBelowMenu({})) {
        place.y -= excess;
        wanted.y -= excess;
    }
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
            float top = wanted.y + wanted.height + shift.y;
            if (shift.y > 0 && top > (isBelowMenu(shift) ? corner.y : ceiling)) continue;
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
