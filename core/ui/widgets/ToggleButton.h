#pragma once
#include "core/ui/widgets/TabButton.h"

// A group of tabs of which one is on. Those that its layout puts directly below it belong to it, and a touch chooses
// them unless they are locked. It shows the pages of the chosen one and hides those of the others.
class ToggleButton : public Component {
public:
    Event<int, Button&> ToggleOnAction, ToggleOffAction;
    Event<> change;                                // after ToggleOnAction and ToggleOffAction
    float firstScale = 0.9f, chosenScale = 1.05f;  // the chosen tab swings to the one, then settles at the other
    string sound;                                  // of each choice

    void AddToggleButton(TabButton& button);  // once, however often it is added
    void HandleToggle(int buttonIndex);       // the same again tells everybody again; one outside turns all off
    int GetNowToggleIndex() const { return _nowToggleIndex; }

    // By what the tabs stand for.
    template <class T> T Value() const { return Chosen().Value<T>(); }
    template <class T> void Choose(T value) { HandleToggle(Find(value)); }
    template <class T> void Touch(T value) { Touched(Find(value)); }  // a locked one refuses

    const vector<Ref<TabButton>>& Tabs() const { return _toggleButtons; }
    TabButton& Chosen() const { return *_toggleButtons.at(std::max(_nowToggleIndex, 0)); }  // at first the first

private:
    void Bind(Binder& bind) override;
    void Started() override {
        if (_nowToggleIndex < 0) HandleToggle(0);  // nobody has chosen
    }
    void Touched(int index);
    template <class T> int Find(T value) const {
        auto isIt = [=](auto& tab) { return tab->template Value<T>() == value; };
        return int(std::ranges::find_if(_toggleButtons, isIt) - _toggleButtons.begin());
    }

    vector<Ref<TabButton>> _toggleButtons;
    int _nowToggleIndex = -1;
};
