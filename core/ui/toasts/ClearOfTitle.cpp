#include "core/ui/UIManager.h"
#include "core/ui/toasts/Toast.h"
#include "engine/ui/screen.h"

// Of the topmost window, in units.
static std::optional<Rect> TitleBoard() {
    if (!UI->Top() && Game::scene == Scenes::stage) return {};
    auto visible = Screen::Visible();
    auto board = std::find_if(visible.rbegin(), visible.rend(),
                              [](Object* it) { return it->box.frame.name.starts_with("title"); });
    if (board == visible.rend()) return {};
    auto [x, y, width, height] = Screen::RectOf(**board);
    float unit = Screen::Unit();
    return Rect{x / unit, y / unit, width / unit, height / unit};
}

// Its toast gives way to a title: beside a window that stands aside, else above the title, or without room there below
// it. + ClearOfTitle
class ClearOfTitle : public Component {
    void Created() override {
        _usualTop = object.box.axes[Box::Down].near.value;
        UI->OnStackChange += {this, [this] { _isPlaced = false; }};
        object.Get<Toast>()->OnShown += {this, [this] { _isPlaced = false; }};
    }

    // When the windows of this frame have been filled.
    void AfterUpdate() override {
        if (std::exchange(_isPlaced, true)) return;
        constexpr float rise = 30, margin = 16, besideLeft = 160;
        auto title = TitleBoard();
        float top = _usualTop, height = Screen::RectOf(object).height / Screen::Unit();
        bool isBeside = title && title->x > Screen::size.x / Screen::Unit() * 0.6f;
        if (title && !isBeside && title->y < top + height)
            top = rise +
                  (title->y >= rise + height + margin ? title->y - height - margin : title->y + title->height + margin);
        auto& [across, down] = object.box.axes;
        across.near = isBeside ? Box::Length::Units(besideLeft) : Box::Length();
        down.near = Box::Length::Units(top);
    }

    float _usualTop = 0;
    bool _isPlaced = false;
};
COMPONENT(ClearOfTitle);
