#pragma once

// The part of the screen's width that no notch hides, in shares of it.
struct SafeBand {
    float left = 0, right = 1;
};

// Watches the device's safe area, and tells when it changes.
class SafeAreaObserver : public Singleton<SafeAreaObserver> {
public:
    Event<SafeBand> OnSafeAreaChaged;

    void UpdateSafeArea();  // tells in any case
    void ApplySafeArea(Rect rect);

    // Nothing in the game calls these yet.
    void SetResolution();  // 1920 pixels wide, in the screen's proportions

private:
    void Started() override { Watch(); }
    Routine Watch();
    Rect LastSafeArea;
    float _lastWidth = 0;
};

// What fits itself to the band: UISafeArea, CameraSafeArea and LetterBoxSafeArea, for layouts.
class SafeArea : public Component {
public:
    void AddEvent();

    // Nothing in the game calls these yet.
    void RemoveEvent() { SafeAreaObserver::instance->OnSafeAreaChaged -= this; }

private:
    void Created() final;
    virtual void HandleOnSafeAreaChaged(SafeBand band) = 0;
};
