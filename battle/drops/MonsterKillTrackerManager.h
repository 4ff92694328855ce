#pragma once
#include <deque>

// The kills of the last minute of farming.
class MonsterKillTrackerManager : public Singleton<MonsterKillTrackerManager> {
public:
    Event<int> OnChange;

    int KillsInLastMinute() const { return int(_kills.size()); }
    void ResetKillCountOnNewStage();
    void OnMonsterKilled();

private:
    void Update() override;
    std::deque<double> _kills;  // their moments, in real time
};
