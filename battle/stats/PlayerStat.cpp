#include "battle/stats/PlayerStat.h"

#include "battle/stats/CombatManager.h"
#include "core/Above.h"
#include "server/Hooks.h"

COMPONENT(PlayerStat);

// Not in Created(): a lord who waits behind the intro is asked too.
PlayerStat::PlayerStat() {
    current = this;
    Above::UpdateAllStat += {this, &PlayerStat::UpdateStat};
    Above::RefreshCombat += {this, [](bool isAlarm) { CombatManager::instance->RefreshCombat(isAlarm); }};
}

std::optional<float> PlayerStat::GetCounted(Define::StatType type) {
    if (!_isCounted) UpdateStat();
    return Get(type);
}

void PlayerStat::UpdateStat() {
    _isCounted = true;
    LordStat::UpdateStat();
    CombatManager::instance->InitCombat();
}
