#pragma once

namespace Scheduler {

// A clock that its owner keeps, and hands to the scheduler while it runs.
class TimerBuffer {
public:
    float time, timer;  // the length, and what has passed
    Action<> OnFrame, OnComplete;
    bool isRunningTimer = false;

    explicit TimerBuffer(float time, float timer = 0) : time(time), timer(timer) {}
    TimerBuffer(const TimerBuffer&) = delete;
    TimerBuffer& operator=(const TimerBuffer&) = delete;
    ~TimerBuffer();

    // Nothing in the game calls these yet.
    bool isTimerEnd() const { return time <= timer; }

private:
    friend class Timer;
    Ref<class Timer> _scheduler;
};

// Moves all running clocks on, once a frame, after everybody's update.
class Timer : public Singleton<Timer> {
public:
    void TimerStart(TimerBuffer& buffer, Action<> OnFrame = {}, Action<> OnComplete = {}, bool isReset = true);
    void TimerStop(TimerBuffer& buffer, bool isReset = true);
    void ClearAllTimer();

    // Nothing in the game calls these yet.
    void ForceTimerEnd(TimerBuffer& buffer, bool isForceTimerBuffer = false);
    void Reset(TimerBuffer& buffer) { buffer.timer = 0; }

private:
    void AfterUpdate() override;
    void Destroyed() override { ClearAllTimer(); }
    vector<TimerBuffer*> buffers;
};

}
