#include "battle/drops/MonsterKillTrackerManager.h"

COMPONENT(MonsterKillTrackerManager);

void MonsterKillTrackerManager::ResetKillCountOnNewStage() {
    _kills.clear();
    OnChange(0);
}

void MonsterKillTrackerManager::OnMonsterKilled() {
    _kills.push_back(Time::realNow);
    OnChange(KillsInLastMinute());
}

void MonsterKillTrackerManager::Update() {
    while (!_kills.empty() && Time::realNow - _kills.front() >= 60) {
        _kills.pop_front();
        OnChange(KillsInLastMinute());
    }
}
