#include "engine/base/ref.h"

#include <deque>
#include <stdexcept>

#include "engine/base/routine.h"

namespace {
// Never freed: references outlive everything, static objects included.
auto& lives = *new std::deque<Life>;
auto& freeLives = *new vector<Life*>;

Life* NewLife() {
    if (freeLives.empty()) return &lives.emplace_back();
    Life* life = freeLives.back();
    freeLives.pop_back();
    return life;
}
}

Owner::Owner() : _life(NewLife()) {
    _life->owner = this;
    _life->turn = 0;
}

Owner::~Owner() {
    if (_life->owner) End();
    freeLives.push_back(_life);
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
