#include "core/ui/UIManager.h"
#include "core/ui/toasts/Toast.h"
#include "engine/ui/screen.h"

static Rect InUnits(Object& object) {
    auto [x, y, width, height] = Screen::RectOf(object);
    float unit = Screen::Unit();
    return {x / unit, y / unit, width / unit, height / unit};
}

// Of the topmost window.
static std::optional<Rect> TitleBoard() {
    if (!UI->Top() && Game::scene == Scenes::stage) return {};
    auto visible = Screen::Visible();
    auto board = std::find_if(visible.rbegin(), visible.rend(),
                              [](Object* it) { return it->box.frame.name.starts_with("title"); });
    if (board == visible.rend()) return {};
    return InUnits(**board);
}

// Its toast gives way to a title: beside a window that stands aside, else above the title, or without room there below
// it. A narrow one at the top steps to the left instead: + ClearOfTitle stepsLeft=true
class ClearOfTitle : public Component {
    static constexpr float rise = 30, margin = 16, besideLeft = 160;

    void Bind(Binder& bind) override { bind("stepsLeft", _stepsLeft); }
    void Created() override {
        _usualTop = object.box.axes[Box::Down].near.value;
        UI->OnStackChange += {this, [this] { _isPlaced = false; }};
        object.Get<Toast>()->OnShown += {this, [this] { _isPlaced = false; }};
    }

    // When the windows of this frame have been filled.
    void AfterUpdate() override {
        if (std::exchange(_isPlaced, true)) return;
        auto title = TitleBoard();
        if (_stepsLeft) StepLeft(title);
        else StepUpOrDown(title);
    }

    void StepLeft(std::optional<Rect> title) {
        Rect usual = InUnits(*object.Parent()), own = InUnits(object);
        float overlap = title && title->y < usual.y + own.height ? usual.x + own.width + margin - title->x : 0;
        object.box.axes[Box::Across].near = Box::Length::Units(-std::max(overlap, 0.f));
    }

    void StepUpOrDown(std::optional<Rect> title) {
        float top = _usualTop, height = InUnits(object).height;
        bool isBeside = title && title->x > Screen::size.x / Screen::Unit() * 0.6f;
        if (title && !isBeside && title->y < top + height)
            top = rise +
                  (title->y >= rise + height + margin ? title->y - height - margin : title->y + title->height + margin);
        auto& [across, down] = object.box.axes;
        across.near = isBeside ? Box::Length::Units(besideLeft) : Box::Length();
        down.near = Box::Length::Units(top);
    }

    float _usualTop = 0;
    bool _stepsLeft = false, _isPlaced = false;
};
COMPONENT(ClearOfTitle);
