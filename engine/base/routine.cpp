#include "engine/base/routine.h"

#include <queue>

#include "engine/base/clock.h"

namespace {
struct Sleeper {
    double until;
    uint64_t order;  // equal times wake in the order in which they fell asleep
    Ref<RoutineFrame> routine;
    bool operator<(const Sleeper& other) const {
        return until != other.until ? until > other.until : order > other.order;
    }
};
struct Asker {
    Ref<RoutineFrame> routine;
    bool (*is)(void*);
    void* condition;
};
using Sleepers = std::priority_queue<Sleeper>;  // a sleeping routine costs nothing
Sleepers inGameTime, inRealTime;
vector<Ref<RoutineFrame>> nextFrame, inThisFrame, nextFixedStep;
vector<Asker> askers;

void Sleep(Sleepers& sleepers, double until, RoutineFrame& routine) {
    static uint64_t order = 0;
    sleepers.push({std::isnan(until) ? 0 : until, order++, &routine});  // no number would block all behind it
}
void TakeDue(Sleepers& sleepers, double now, vector<Ref<RoutineFrame>>& due) {
    constexpr double rounding = 1e-6;  // ten frames of 0.01 are a tenth of a second
    for (; !sleepers.empty() && sleepers.top().until <= now + rounding; sleepers.pop())
        due.push_back(sleepers.top().routine);
}
void Wake(vector<Ref<RoutineFrame>>& sleepers) {
    for (auto& routine : std::exchange(sleepers, {}))
        if (routine) routine->Resume();
}
}

void NextFrame::Sleep(RoutineFrame& routine) const { nextFrame.push_back(&routine); }
void NextFixedStep::Sleep(RoutineFrame& routine) const { nextFixedStep.push_back(&routine); }
void Seconds::Sleep(RoutineFrame& routine) const { ::Sleep(inGameTime, Time::now + time, routine); }
void RealSeconds::Sleep(RoutineFrame& routine) const { ::Sleep(inRealTime, Time::realNow + time, routine); }
void AskEachFrame(RoutineFrame& routine, bool (*is)(void*), void* condition) {
    askers.push_back({&routine, is, condition});
}

void WakeInFixedStep() { Wake(nextFixedStep); }
// Who is due is settled when the frame begins: so every wait, however short, lasts into another frame.
void ChooseSleepers() {
    inThisFrame.swap(nextFrame);
    TakeDue(inGameTime, Time::now, inThisFrame);
    TakeDue(inRealTime, Time::realNow, inThisFrame);
}
void ForgetSleepers() { inGameTime = inRealTime = {}; }
void WakeInFrame() {
    Wake(inThisFrame);
    for (auto& asker : std::exchange(askers, {})) {
        if (!asker.routine) continue;
        try {
            if (asker.is(asker.condition)) asker.routine->Resume();
            else askers.push_back(asker);
        } catch (...) {
            asker.routine->unhandled_exception();
            asker.routine->Stop();
        }
    }
}

void LaterState::Come() {
    isHere = true;
    for (auto& routine : std::exchange(waiting, {}))
        if (routine) routine->Resume();
}
void LaterState::Lose() {
    isLost = !isHere;
    for (auto& routine : std::exchange(waiting, {}))
        if (routine) routine->Stop();
}

RoutineFrame::RoutineFrame(Owner& owner, std::shared_ptr<LaterState> result)
    : _owner(owner), _next(owner._routines), _link(&owner._routines), _result(std::move(result)) {
    if (_next) _next->_link = &_next;
    owner._routines = this;
    _result->maker = this;
}
RoutineFrame::~RoutineFrame() { Leave(); }
void RoutineFrame::Leave() {
    if (!_link) return;
    *_link = _next;
    if (_next) _next->_link = _link;
    _link = nullptr;
}

void RoutineFrame::Resume() {
    _isRunning = true;
    _handle.resume();
    _isRunning = false;
    if (_handle.done() || _isStopped || !_owner.IsActive()) Finish();
}

void RoutineFrame::Stop() {
    if (!_isRunning) return Finish();
    _isStopped = true;
    Leave();  // its owner may be gone before it comes to its next wait
}

void RoutineFrame::Finish() {
    auto result = _result;
    bool isComplete = _handle.done() && !_hasFailed;
    Leave();
    End();              // what it gives back may ask to stop it again
    _handle.destroy();  // and this with it
    if (isComplete) result->Come();
    else result->Lose();
}
