/*
 * Shows an amount in short form, or a text, through the given floating numbers unless isDamageView
 * is off, and clears them on request.
 */
#include "battle/stats/DamageManager.h"

#include "core/util/NumberToString.h"

COMPONENT(DamageManager);

void DamageManager::Spawn(FloatingNumbers& numbers, Vec2 place, Words words) const {
    if (!isDamageView) return;
    if (words.amount) numbers.Spawn(place, Extension::ToMoneyStringCount(*words.amount));
    else numbers.Spawn(place, words.text);
}

void DamageManager::OffAllDamageText() {
    for (FloatingNumbers* numbers : object.GetAllBelow<FloatingNumbers>()) numbers->Clear();
}
