#include "battle/drops/MonsterKillTrackerManager.h"

COMPONENT(MonsterKillTrackerManager);

void MonsterKillTrackerManager::ResetKillCountOnNewStage() {
    _kills.clear();
    OnChange(0);
    isStart = true;
    LogDebug("몬스터 처치 수가 초기화되었습니다.");
}

void MonsterKillTrackerManager::OnMonsterKilled() {
    _kills.push_back(Time::realNow);
    OnChange(totalKillsInLastMinute());
}

void MonsterKillTrackerManager::Update() {
    while (isStart && !_kills.empty() && Time::realNow - _kills.front() >= 60) {
        _kills.pop_front();
        OnChange(totalKillsInLastMinute());
    }
}
