#pragma once
#include <deque>

// The kills of the last minute of farming.
class MonsterKillTrackerManager : public Singleton<MonsterKillTrackerManager> {
public:
    Event<int> OnChange;

    int totalKillsInLastMinute() const { return int(_kills.size()); }
    void ResetKillCountOnNewStage();
    void OffTracker() { isStart = false; }  // it forgets no more
    void OnMonsterKilled();

private:
    void Update() override;

    std::deque<double> _kills;  // their moments, in real time
    bool isStart = false;
};
