#pragma once
#include <mutex>

#include "core/ui/widgets/UI_AlarmPoint.h"

// Knows the red dots that have a kind, links them to their parents and runs their rules. A change only marks a dot;
// at the end of that frame each marked kind is asked once.
class UI_AlarmPointManager : public Singleton<UI_AlarmPointManager> {
public:
    using AlarmPoint = ::AlarmPoint;

    int64_t rulesRun = 0;

    void AddAlarmPoint(UI_AlarmPoint& dot);
    UI_AlarmPoint* GetAlarmPoint(AlarmPoint kind) const;  // the first
    void OnAlarmPoint(AlarmPoint kind);                   // lights it at the next fixed step; from any thread

private:
    using Answers = Map<AlarmPoint, bool>;

    void Created() override;
    void FixedStep() override;
    void AfterUpdate() override;
    void Follow(UI_AlarmPoint& dot, UI_AlarmPoint::Moment moment);
    void Link(UI_AlarmPoint& dot);
    void Mark(UI_AlarmPoint& dot);
    void Check(UI_AlarmPoint& dot, Answers& answers);

    vector<UI_AlarmPoint*> uI_AlarmPoints;
    vector<AlarmPoint> OnQueue;
    std::mutex _lock;  // of these two
    vector<Ref<UI_AlarmPoint>> _marked;
};
