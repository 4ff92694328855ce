#include "core/ui/widgets/ToggleButton.h"

#include "core/res/SoundManager.h"
#include "core/ui/ContentLock.h"

COMPONENT(ToggleButton);

// Not when it is created: a hidden group has to know its tabs too.
void ToggleButton::Bind(Binder& bind) {
    bind("firstScale", firstScale);
    bind("chosenScale", chosenScale);
    bind("sound", sound);
    for (Object* child : object.Children())
        if (auto* button = child->Get<TabButton>()) AddToggleButton(*button);
}

void ToggleButton::AddToggleButton(TabButton& button) {
    if (Any(_toggleButtons, [&](auto& known) { return known == &button; })) return;
    int index = int(_toggleButtons.size());
    if (button.value.empty()) button.value = std::to_string(index);
    button.click += {this, [this, index] { Touched(index); }};
    _toggleButtons.push_back(&button);
}

void ToggleButton::Touched(int index) {
    if (size_t(index) >= _toggleButtons.size()) return;
    TabButton& button = *_toggleButtons[index];
    if (auto* lock = button.object.GetBelow<UI_ContentLockButton>(); lock && lock->RefuseIfLocked()) return;
    button.isOn = false;  // touched again, it moves again
    HandleToggle(index);
}

void ToggleButton::HandleToggle(int buttonIndex) {
    if (!sound.empty()) SoundManager::instance->PlaySound(sound);
    vector<Ref<Object>> open;
    if (size_t(buttonIndex) < _toggleButtons.size()) open = _toggleButtons[buttonIndex]->pages;
    for (int i = 0; i < int(_toggleButtons.size()); ++i) {
        TabButton* button = _toggleButtons[i];
        if (!button) continue;
        button->Turn(i == buttonIndex, firstScale, chosenScale);
        for (auto& page : button->pages) page->SetActive(Any(open, [&](auto& shown) { return shown == page; }));
        (button->isOn ? ToggleOnAction : ToggleOffAction)(i, *button);
    }
    _nowToggleIndex = buttonIndex;
    change();
}
