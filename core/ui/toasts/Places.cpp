// Where toasts stand while a window is open. Over the fight they keep to their layout.
#include "core/ui/UIManager.h"
#include "core/ui/toasts/Toast.h"
#include "engine/ui/screen.h"

constexpr float rise = 30;  // of a toast, from where it is placed

static Rect InUnits(Object& object) {
    auto [x, y, width, height] = Screen::RectOf(object);
    float unit = Screen::Unit();
    return {x / unit, y / unit, width / unit, height / unit};
}

// The topmost part with one of these frames.
static Object* Topmost(std::initializer_list<string_view> frames) {
    if (!UI->Top() && Game::scene == Scenes::stage) return nullptr;
    auto visible = Screen::Visible();
    auto part = std::find_if(visible.rbegin(), visible.rend(), [=](Object* it) {
        return Any(frames, [it](auto frame) { return it->box.frame.name.starts_with(frame); });
    });
    return part == visible.rend() ? nullptr : *part;
}

class ToastPlace : public Component {
protected:
    void Created() override {
        _usualTop = object.box.axes[Box::Down].near.value;
        UI->OnStackChange += {this, [this] { _isPlaced = false; }};
        object.Get<Toast>()->OnShown += {this, [this] { _isPlaced = false; }};
    }
    void SetTop(float top) { object.box.axes[Box::Down].near = Box::Length::Units(top); }

    float _usualTop = 0;

private:
    // When the windows of this frame have been filled.
    void AfterUpdate() override {
        if (!std::exchange(_isPlaced, true)) Place();
    }
    virtual void Place() = 0;

    bool _isPlaced = false;
};

// On the lower edge of the topmost window, where it hides neither what was touched nor the money. One that fills the
// screen has no edge: there it stands above the answers.
class OnLowerEdge : public ToastPlace {
    void Place() override {
        constexpr float answers = 160;
        Object* window = Topmost({"window", "fanfare"});
        if (!window) return SetTop(_usualTop);
        float height = InUnits(object).height, lowest = Screen::size.y / Screen::Unit() - height;
        if (UI->Top() && window->GetAbove<UI_Popup>() != UI->Top()) return SetTop(lowest - answers + rise);
        Rect springing = InUnits(*window);  // it may still grow about its middle: the box has its full height
        float edge = springing.y + (springing.height + window->box.axes[Box::Down].length) / 2;
        SetTop(std::min(edge - height / 2, lowest) + rise);
    }
};
COMPONENT(OnLowerEdge);

// A title in its way sends it to the left. It is then one line between the combat power's toast and the window's edge.
class LeftOfTitle : public ToastPlace {
    void Created() override {
        ToastPlace::Created();
        std::ranges::copy(object.box.axes, _usual);
    }

    void Place() override {
        constexpr float left = 12, top = 62, height = 42, widest = 732, margin = 16;
        auto& [across, down] = object.box.axes;
        std::ranges::copy(_usual, object.box.axes);
        Object* board = Topmost({"title"});
        if (!board) return;
        Rect around = InUnits(*object.Parent()), title = InUnits(*board);
        if (title.y > around.y + down.min || title.x > around.x + across.min + margin) return;
        across.near = Box::Length::Units(left - around.x);
        across.min = across.max = std::min(widest, title.x - margin - left);
        down.near = Box::Length::Units(top + rise - around.y);
        down.min = down.max = height;
    }

    Box::Axis _usual[2];
};
COMPONENT(LeftOfTitle);
