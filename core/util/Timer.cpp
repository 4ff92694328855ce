#include "core/util/Timer.h"

COMPONENT(Scheduler::Timer);

namespace Scheduler {

TimerBuffer::~TimerBuffer() {
    if (_scheduler) _scheduler->TimerStop(*this);
}

void Timer::TimerStart(TimerBuffer& buffer, Action<> OnFrame, Action<> OnComplete, bool isReset) {
    if (isReset) buffer.timer = 0;
    buffer.OnFrame = std::move(OnFrame);
    buffer.OnComplete = std::move(OnComplete);
    if (!buffer.isRunningTimer) buffers.push_back(&buffer);
    buffer.isRunningTimer = true;
    buffer._scheduler = this;
}

void Timer::TimerStop(TimerBuffer& buffer, bool isReset) {
    if (isReset) buffer.timer = 0;
    if (buffer.isRunningTimer) std::erase(buffers, &buffer);
    buffer.isRunningTimer = false;
}

void Timer::ForceTimerEnd(TimerBuffer& buffer, bool isForceTimerBuffer) {
    if (isForceTimerBuffer) buffer.timer = buffer.time;
    TimerStop(buffer, false);
    buffer.OnComplete();
}

void Timer::ClearAllTimer() {
    while (!buffers.empty()) TimerStop(*buffers.back());
}

void Timer::AfterUpdate() {
    for (size_t i = buffers.size(); i-- > 0;) {
        if (i >= buffers.size()) return;  // a handler has stopped some
        TimerBuffer& buffer = *buffers[i];
        if (buffer.time > buffer.timer) {
            buffer.timer = std::min(buffer.time, buffer.timer + Time::delta);
            buffer.OnFrame();
        } else {
            TimerStop(buffer, false);
            buffer.OnComplete();
        }
    }
}

}
