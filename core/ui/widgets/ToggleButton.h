#pragma once

// A group of tabs of which one is on. Buttons that its layout puts directly below it belong to it, and a touch
// chooses them unless they are locked; for those added later their owner calls HandleToggle.
class ToggleButton : public Component {
public:
    Event<int, Button&> ToggleOnAction, ToggleOffAction;
    Event<> change;                                // after ToggleOnAction and ToggleOffAction
    float firstScale = 0.9f, chosenScale = 1.05f;  // the chosen tab swings to the one, then settles at the other

    void AddToggleButton(Button& button);  // once, however often it is added
    void HandleToggle(int buttonIndex);    // the same again tells everybody again; one outside turns all off
    int GetNowToggleIndex() const { return _nowToggleIndex; }

    // Of a tab without a group, whose window says which one is on. The same again leaves it alone.
    static void Turn(Button& tab, bool isOn, float firstScale = 0.9f, float chosenScale = 1.1f);

private:
    void Bind(Binder& bind) override;
    void Touched(Button& button);

    vector<Ref<Button>> _toggleButtons;
    int _nowToggleIndex = -1;
};

// The mark of a chosen tab: + ToggleSelectImage
class ToggleSelectImage : public Component {
public:
    void Toggle(bool isOn) { SetActive(isOn); }
};

// The text of a tab that has no frame to show its state.
class ToggleSelectText : public Label {
public:
    void Toggle(bool isOn) { color = isOn ? _OnColor : _OffColor; }

private:
    void Bind(Binder& bind) override;
    Color _OnColor, _OffColor;
};
