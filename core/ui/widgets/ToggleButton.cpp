#include "core/ui/widgets/ToggleButton.h"

#include "core/ui/ContentLock.h"
#include "core/ui/widgets/Swing.h"

COMPONENT(ToggleButton);
COMPONENT(ToggleSelectImage);
COMPONENT(ToggleSelectText);

// Not when it is created: a hidden group has to know its tabs too.
void ToggleButton::Bind(Binder& bind) {
    bind("firstScale", firstScale);
    bind("chosenScale", chosenScale);
    for (Object* child : object.Children()) {
        auto* button = child->Get<Button>();
        if (!button) continue;
        button->click += {this, [this, button] { Touched(*button); }};
        AddToggleButton(*button);
    }
}

void ToggleButton::Touched(Button& button) {
    if (auto* lock = button.object.GetBelow<UI_ContentLockButton>(); lock && lock->RefuseIfLocked()) return;
    auto place = std::ranges::find_if(_toggleButtons, [&](auto& known) { return known == &button; });
    button.isOn = false;  // touched again, it moves again
    HandleToggle(int(place - _toggleButtons.begin()));
}

void ToggleButton::AddToggleButton(Button& button) {
    if (!Any(_toggleButtons, [&](auto& known) { return known == &button; })) _toggleButtons.push_back(&button);
}

void ToggleButton::Turn(Button& tab, bool isOn, float firstScale, float chosenScale) {
    if (std::exchange(tab.isOn, isOn) && isOn) return;
    if (isOn && tab.IsActive()) return Swing(tab.object, firstScale, chosenScale);
    float scale = isOn ? chosenScale : 1;
    Tween::Stop(tab.object);
    tab.object.scale = {scale, scale, 1};
}

void ToggleButton::HandleToggle(int buttonIndex) {
    for (int i = 0; i < int(_toggleButtons.size()); ++i) {
        Button* button = _toggleButtons[i];
        if (!button) continue;
        Turn(*button, i == buttonIndex, firstScale, chosenScale);
        (button->isOn ? ToggleOnAction : ToggleOffAction)(i, *button);
    }
    _nowToggleIndex = buttonIndex;
    change();
}

void ToggleSelectText::Bind(Binder& bind) {
    Label::Bind(bind);
    bind("onColor", _OnColor);
    bind("offColor", _OffColor);
}
