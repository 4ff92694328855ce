#include "engine/base/ref.h"

#include <deque>
#include <stdexcept>

#include "engine/base/routine.h"

// Made at their first use and never freed: static objects are owners too, and references outlive everything.
static auto& FreeLives() {
    static auto& lives = *new vector<Life*>;
    return lives;
}

static Life* NewLife() {
    static auto& lives = *new std::deque<Life>;
    auto& unused = FreeLives();
    if (unused.empty()) return &lives.emplace_back();
    Life* life = unused.back();
    unused.pop_back();
    return life;
}

Owner::Owner() : _life(NewLife()) {
    _life->owner = this;
    _life->turn = 0;
}

Owner::~Owner() {
    if (_life->owner) End();
    FreeLives().push_back(_life);
}

void Owner::End() {
    StopRoutines();
    _life->owner = nullptr;
    ++_life->birth;
}

void Owner::StopRoutines() {
    vector<Ref<RoutineFrame>> all;  // one may end others
    for (RoutineFrame* routine = _routines; routine; routine = routine->next()) all.push_back(routine);
    for (auto& routine : all)
        if (routine) routine->Stop();
}

void ReadNone(const char* function) {
    string_view name = function;  // "... [T = UI_Popup]"
    name.remove_prefix(std::min(name.find("T = ") + 4, name.size()));
    throw std::logic_error(Text("there is no {0}", name.substr(0, name.find(']'))));
}
