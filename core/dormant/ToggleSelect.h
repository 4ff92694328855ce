#pragma once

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
