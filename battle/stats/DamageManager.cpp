#include "battle/stats/DamageManager.h"

#include "core/util/NumberToString.h"
#include "engine/world/numbers.h"

COMPONENT(DamageManager);

void DamageManager::Spawn(Kind kind, Vec2 place, string_view text) {
    if (isDamageView) (this->*kind)->Spawn(place, text);
}

void DamageManager::Spawn(Kind kind, Vec2 place, double amount) {
    if (isDamageView) Spawn(kind, place, Extension::ToMoneyStringCount(amount));
}

void DamageManager::Clear() {
    for (FloatingNumbers* numbers : object.GetAllBelow<FloatingNumbers>()) numbers->Clear();
}
