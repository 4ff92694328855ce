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
    Above::GetLordStat += {this, [this](Define::StatType type, float& value) {
                               if (!_isCounted) UpdateStat();
                               value = Get(type).value_or(value);
                           }};
}

void PlayerStat::UpdateStat() {
    _isCounted = true;
    LordStat::UpdateStat();
    CombatManager::instance->InitCombat();
}
