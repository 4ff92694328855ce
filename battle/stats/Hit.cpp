#include "battle/actors/Control.h"
#include "battle/stats/Stat.h"

void Stat::GetAttack(Control& attacker, const Blow&) { SetHp(Hp() - attacker.stat->Attack); }
