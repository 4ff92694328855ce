#pragma once
#include "core/defs/AlarmPoint.h"

// Tells the red dots whether they are lit. A rule runs only when a dot in view needs it, and its answer is kept until
// a record changes or a second has passed: much that is due comes with the time.
class UI_AlarmPointManager : public Singleton<UI_AlarmPointManager> {
public:
    bool IsLit(AlarmPoint kind);
    void Forget() { _answers.clear(); }

private:
    void Created() override;
    void Update() override;

    vector<std::optional<bool>> _answers;  // by kind
    uint64_t _changes = 0;
    double _keptUntil = 0;
};
