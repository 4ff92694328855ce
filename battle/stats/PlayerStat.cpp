#include "battle/stats/PlayerStat.h"

#include "battle/stats/CombatManager.h"
#include "core/Above.h"

COMPONENT(PlayerStat);

// Not in Created(): a lord who waits behind the intro is asked too.
PlayerStat::PlayerStat() {
    _current = this;
    Above::Grown += {this, [this] { _isCounted = false; }};
}

PlayerStat* PlayerStat::Current() {
    if (_current && !_current->_isCounted) _current->UpdateStat();
    return _current;
}

void PlayerStat::UpdateStat() {
    _isCounted = true;
    LordStat::UpdateStat();
    CombatManager::instance->InitCombat();
}
