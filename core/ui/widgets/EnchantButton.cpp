/*
 * Repeats an enchant while the button is held. A press asks IsPossible and either starts Repeat or
 * calls RefusedAction. Repeat acts, waits and asks again, until _isClicked is cleared or the
 * answer is no.
 */
#include "core/ui/widgets/EnchantButton.h"

#include "core/util/Holds.h"
#include "core/util/NumberToString.h"

COMPONENT(EnchantButton);

void EnchantButton::Created() {
    press += {this, &EnchantButton::ClickButton};
    release += {this, &EnchantButton::ClickUpButton};
}

void EnchantButton::SetButtonUI(Sprite itemSprite, double needCount) {
    _needItemImage->sprite = std::move(itemSprite);
    SetNeedCountText(needCount);
}

void EnchantButton::SetNeedCountText(double needCount) {
    _needItemCount->text = Extension::ToMoneyStringCount(needCount);
    // Colour and state follow the last answer of IsPossible, not needCount, so that answer has to
    // be current.
    _needItemCount->color = _possibleEnchant ? White : Red;
    isOff = !_possibleEnchant;
}

void EnchantButton::ClickButton() {
    _repeating.Stop();  // the last press may still be waiting
    _isClicked = true;
    if (IsPossible()) _repeating = Repeat();
    else RefusedAction();
}

bool EnchantButton::IsPossible() {
    // Without a check to ask, the value set before stands.
    if (CheckPossibleEnchant) _possibleEnchant = CheckPossibleEnchant();
    return _possibleEnchant;
}

void EnchantButton::Shrink(float scale) {
    Tween::Stop(object);
    Tween::Scale(object, scale, 0.15f);
}

Routine EnchantButton::Repeat() {
    PowerHold hold;
    Shrink(0.9f);
    // Set up before the loop, so that the button grows back and the hold is reported when the
    // routine ends.
    AtEnd end = [this] {
        if (Game::IsClosing()) return;
        Shrink(1);
        HoldEndAction();
    };
    // ClickButton has just asked IsPossible, so the first enchant comes at once, and a tap shorter
    // than the wait still gives one.
    do {
        EnchantEndAction();
        co_await Seconds(_waitTime);
    } while (_isClicked && IsPossible());
}
