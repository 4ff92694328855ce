#pragma once
#include "core/ui/widgets/EnchantButton.layout.h"

// A button with a price that acts when it is pressed, and again and again while it is held.
class EnchantButton : public layout::EnchantButton {
public:
    std::function<bool()> CheckPossibleEnchant;  // before each step; without it, _possibleEnchant stays as it is
    Action<> EnchantEndAction;                   // the step
    Action<> HoldEndAction;  // after the last step of a press, also when the button is hidden meanwhile
    Action<> RefusedAction;  // a press that makes no step
    bool _possibleEnchant = true;
    float _waitTime = 0.1f;

    void SetButtonUI(Sprite itemSprite, double needCount);
    void SetNeedCountText(double needCount);  // red when the step is not possible
    void ClickButton();
    void ClickUpButton() { _isClicked = false; }
    bool IsHeld() const { return _isClicked; }

protected:
    virtual bool IsPossible();
    virtual void Shrink(float scale);

private:
    void Created() final;
    Routine Repeat();

    bool _isClicked = false;
    Routine _repeating;
};
