// A player without a plan. The same seed and script give the same touches; SPDLOG_LEVEL=debug lists them.
#include <map>
#include <random>

#include "battle/stage/StageManager.h"
#include "core/Above.h"
#include "core/ui/UIManager.h"
#include "devtools/playtest/Commands.h"
#include "devtools/playtest/Sight.h"
#include "engine/draw/drawing.h"
#include "engine/ui/screen.h"
#include "server/Hooks.h"

namespace Playtest {
namespace {

bool IsControl(const Object& object) {
    for (Widget* widget = object.visuals.widget; widget; widget = widget->next)
        if (widget->Takes(Widget::Gesture::Down) || widget->Takes(Widget::Gesture::BeginDrag)) return true;
    return object.box.scrollLength > 0;
}

vector<Object*> Controls() {
    vector<Object*> controls;
    for (Object* object : Screen::Visible()) {
        if (object->box.dim.a > 0) controls = {object};  // it covers all before it
        else if (IsControl(*object)) controls.push_back(object);
    }
    return controls;
}

class Monkey : public Owner {
public:
    explicit Monkey(int errorWindows) : _errorWindowsLeft(errorWindows) {
        Above::StopBattle += {this, [this] { --_errorWindowsLeft; }};
    }

    void Act() {
        if (OneIn(30)) {
            LogDebug("back");
            Screen::PressBack();
        } else if (Input::Focused() && OneIn(2)) {
            Screen::Type(
                AnyOf<string_view>({"관우", "monkey7", "0", "-1", "99999999999", " ", "<size=", "'{0}%s", "\n"}));
        } else if (Object* control = Choose()) {
            Touch(*control);
        }
        Frame();
        Run(OneIn(40) ? 3 : AnyOf({0., 0., 0.1, 0.3}));
        Screen::Draw(_drawing);  // which looks up every picture
        Watch();
    }

private:
    bool OneIn(size_t count) { return _chance() % count == 0; }
    template <class T> T AnyOf(std::initializer_list<T> choices) { return choices.begin()[_chance() % choices.size()]; }

    // First a kind, so that a window's only button is not lost among a hundred cells; of a few, the least known.
    Object* Choose() {
        std::map<string, vector<Object*>> kinds;
        for (Object* control : Controls()) {
            string kind = PathOf(*control);
            std::erase_if(kind, [](char c) { return c >= '0' && c <= '9'; });
            kinds[kind].push_back(control);
        }
        if (kinds.empty()) return nullptr;
        auto anyKind = [&] { return std::next(kinds.begin(), _chance() % kinds.size()); };
        auto chosen = anyKind();
        for (int others = AnyOf({0, 2, 8}); others > 0; --others)
            if (auto other = anyKind(); _touches[other->first] < _touches[chosen->first]) chosen = other;
        ++_touches[chosen->first];
        return chosen->second[_chance() % chosen->second.size()];
    }

    void Touch(const Object& control) {
        LogDebug(Text("{0:.1f} touches {1}", Time::realNow, PathOf(control)));
        Vec2 point = Screen::SeenRectOf(control).Center();
        bool drags = control.box.scrollLength > 0 || OneIn(12);
        Screen::PointerDown(point);
        if (drags) {
            Vec2 step = AnyOf<Vec2>({{0, -80}, {0, -30}, {0, 60}, {-60, 0}, {60, 0}}) * Screen::Unit();
            for (int i = 0; i < 6; ++i, Frame()) Screen::PointerMove(point = point + step);
        }
        Run(OneIn(15) ? 1.5 : 0.02);
        if (OneIn(100)) {  // with the finger still down
            Screen::PressBack();
            Run(0.05);
        }
        Screen::PointerUp(point);
    }

    void Watch() {
        constexpr double longestWait = 120;
        if (_errorWindowsLeft < 0) Fail("an error window shows " + TextsOf());
        if (!UI->IsLoading()) _freeAt = Time::realNow;
        if (Game::scene != Scenes::stage || StageManager::instance->IsFighting()) _foughtAt = Time::realNow;
        if (Time::realNow - std::min(_freeAt, _foughtAt) > longestWait) Fail("the game is stuck at " + TextsOf());
    }

    std::mt19937_64 _chance{Random::Next()};
    std::unordered_map<string, int> _touches;
    Drawing _drawing;
    int _errorWindowsLeft;
    double _freeAt = Time::realNow, _foughtAt = Time::realNow;
};

// In the stage scene he may ask to leave, but stays. Before it, a game that has ended itself has nothing more to show.
bool GoesOn() {
    if (Game::scene == Scenes::stage) Game::isQuitting = false;
    return !Game::isQuitting && unexpectedErrors.empty();
}

void Play(const Words& words) {
    Monkey monkey(Truncate<int>(words.NumberAt(1)));
    double end = Time::realNow + words.NumberAt(0);
    while (GoesOn() && Time::realNow < end) monkey.Act();
}

Commands added{
    {"monkey SECONDS [ERRORS]",
     "taps, holds, drags and types at random; fails when stuck, or at more error windows than ERRORS (0)", Play},
};

}
}
