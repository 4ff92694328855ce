#pragma once
#include "engine/ui/widgets.h"

// A bool that tells when it has changed.
class WatchedFlag {
public:
    Event<bool> changed;

    WatchedFlag() = default;
    WatchedFlag(const WatchedFlag& other) : _value(other._value) {}  // without its listeners
    operator bool() const { return _value; }
    bool operator=(bool value) {
        if (std::exchange(_value, value) != value) changed(value);
        return value;
    }
    bool operator=(const WatchedFlag& other) { return *this = bool(other); }
    bool operator|=(bool value) { return *this = _value || value; }

private:
    bool _value = false;
};

// It shows its state by the variants of its frame: button-amber has button-amber-pressed and button-off, tab-off has
// tab-on. Without such a variant it darkens or turns grey.
class Button : public Label {
public:
    Event<> press, release, click;  // a release follows every press; a click only when the finger has stayed on it
    bool isPressable = true;        // else it looks off and does nothing
    WatchedFlag isOff;              // looks off, but is still clicked: to tell the reason
    bool isOn = false;              // a chosen tab
    bool isBack = false;            // the way back from a page: the back key presses it while it shows
    Color onColor{0, 0, 0, 0};      // of its text then, without an edge
    Sprite held;                    // lies around it when it has been held for a moment

    Button() { wraps = false; }
    void DrawFrame(const Painter& painter) const override;
    void StyleContents(Painter& painter) const override;
    void Draw(const Painter& painter) const override;
    bool Takes(Gesture gesture) const override { return gesture == Gesture::Down; }
    void Handle(Gesture gesture, const Pointer& pointer) override;

protected:
    void Bind(Binder& bind) override;
    virtual void Clicked() {}

private:
    bool _isHeld = false;
    double _pressedAt = 0;
};

class Toggle : public Button {
public:
    Event<bool> changed;
    void SetOn(bool on);  // raises changed when it is one; to write isOn tells nobody

private:
    void Clicked() override;
};

// Of the toggles below it only one is on, and a touch does not switch that one off.
class ToggleGroup : public Component {
public:
    Event<int> changed;  // the number of the one that is on now
    vector<Toggle*> Toggles() const;
    int Chosen() const;  // -1: none
    void Choose(int number);
};

// Its frame is the groove. With a knob a finger moves it; without, it only shows a share, and its text.
class Slider : public Label {
public:
    float value = 0, min = 0, max = 1;
    bool isWhole = false;  // a finger sets whole numbers
    Sprite filling, knob;
    Color fillingColor;
    float thickness = 0;  // of the groove; without, that of the box
    Event<float> changed;

    Slider() { wraps = false; }
    void SetValue(float to);  // within its ends; raises changed when it is one; to write value tells nobody
    void DrawFrame(const Painter& painter) const override;
    void Draw(const Painter& painter) const override;
    bool Takes(Gesture) const override { return !knob.name.empty(); }
    void Handle(Gesture gesture, const Pointer& pointer) override;

protected:
    void Bind(Binder& bind) override;
    float ShareOf(float amount) const;
    void DrawFilling(const Painter& painter, const Sprite& sprite, float amount, Color tint) const;

private:
    Rect Groove() const;
};

// A bar of health: what it gains flows in, what it loses stays for a moment as a trail.
class Bar : public Slider {
public:
    Sprite trail;
    void MoveTo(float to);  // to write value moves it at once
    void Draw(const Painter& painter) const override;

protected:
    void Bind(Binder& bind) override;

private:
    float Following() const;
    float _from = 0, _to = 0;
    double _since = -INFINITY;
};

// What the player types: one line, or with wrap=true one paragraph.
class Input : public Label {
public:
    string hint;    // shown while it is empty
    int limit = 0;  // in 16-bit units
    bool isReadOnly = false, isMasked = false;
    Event<string> changed;
    Event<string> endEdit;  // by the enter key, the back key or a touch elsewhere
    Event<string> submit;   // by the enter key, after endEdit

    Input() { isRich = wraps = false; }
    static Input* Focused();
    void Focus();
    void EndEdit();
    void Type(string_view typed);                                  // \b rubs out, \n is the enter key
    void Compose(string_view syllable) { _composing = syllable; }  // what an input method has not finished yet

    string PlainText() const override;
    Vec2 Wants(float) const override { return {0, size * lineHeight}; }
    bool IsCut() const override { return false; }
    void Draw(const Painter& painter) const override;
    bool Takes(Gesture gesture) const override { return gesture == Gesture::Down; }
    void Handle(Gesture gesture, const Pointer& pointer) override;

protected:
    void Bind(Binder& bind) override;

private:
    string _composing;
};

// A button that shows one of its options, and all of them when it is touched.
class Dropdown : public Button {
public:
    vector<string> options;
    int value = 0;
    Event<int> changed;

    static Dropdown* Opened();  // the one that shows its options
    void Close();
    void SetValue(int to);  // raises changed when the value changes
    string PlainText() const override;

protected:
    void Bind(Binder& bind) override;

private:
    Lettering& Letters() const override;
    void Clicked() override;
    void Disabled() override { Close(); }
    Ref<Object> _list;
};

// Touches of an object, or of anything below it, that is no button.
class TouchArea : public Widget {
public:
    Event<Pointer> down, up, click;
    bool Takes(Gesture gesture) const override { return gesture == Gesture::Down; }
    void Handle(Gesture gesture, const Pointer& pointer) override;
};

// Drags that begin on it are its own: a list around it does not scroll by them.
class DragArea : public Widget {
public:
    Event<Pointer> beginDrag, drag, endDrag;
    bool Takes(Gesture gesture) const override { return gesture == Gesture::BeginDrag; }
    void Handle(Gesture gesture, const Pointer& pointer) override;
};
