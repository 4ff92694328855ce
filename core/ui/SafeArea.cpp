#include "core/ui/SafeArea.h"

#include "engine/ui/screen.h"
#include "engine/world/camera.h"

COMPONENT(SafeAreaObserver);

void SafeAreaObserver::UpdateSafeArea() { ApplySafeArea(Screen::SafeArea()); }

void SafeAreaObserver::SetResolution() { Screen::size = {1920, std::trunc(Screen::size.y * 1920 / Screen::size.x)}; }

void SafeAreaObserver::ApplySafeArea(Rect rect) {
    LastSafeArea = rect;
    _lastWidth = Screen::size.x;
    OnSafeAreaChaged({LastSafeArea.x / _lastWidth, (LastSafeArea.x + LastSafeArea.width) / _lastWidth});
}

Routine SafeAreaObserver::Watch() {
    for (;; co_await Seconds(0.1))
        if (Screen::SafeArea() != LastSafeArea || Screen::size.x != _lastWidth) UpdateSafeArea();
}

void SafeArea::AddEvent() { SafeAreaObserver::instance->OnSafeAreaChaged += {this, &SafeArea::HandleOnSafeAreaChaged}; }

void SafeArea::Created() {
    AddEvent();
    SafeAreaObserver::instance->UpdateSafeArea();
}

static void Span(Object& panel, float left, float right) {
    auto& [across, down] = panel.box.axes;
    across.near = Box::Length::Share(left);
    across.far = Box::Length::Share(1 - right);
    down.near = down.far = Box::Length::Units(0);
}

// A panel that spans the band. What holds it must span the screen.
class UISafeArea : public SafeArea {
    void HandleOnSafeAreaChaged(SafeBand band) override { Span(object, band.left, band.right); }
};
COMPONENT(UISafeArea);

// Beside a camera, which then draws only the band.
class CameraSafeArea : public SafeArea {
    void HandleOnSafeAreaChaged(SafeBand band) override {
        object.Get<Camera>()->viewport = {band.left, 0, band.right - band.left, 1};
    }
};
COMPONENT(CameraSafeArea);

// Its first two parts cover what lies left and right of the band.
class LetterBoxSafeArea : public SafeArea {
    void HandleOnSafeAreaChaged(SafeBand band) override {
        Span(*object.Children().at(0), 0, band.left);
        Span(*object.Children().at(1), band.right, 1);
    }
};
COMPONENT(LetterBoxSafeArea);
