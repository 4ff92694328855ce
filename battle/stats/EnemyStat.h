#pragma once
#include "battle/stats/Stat.h"
#include "tables/stages/EnemyStat.h"

// A monster's attack and health are the spawner's; its rows add nothing.
class EnemyStat : public Stat {
public:
    using Stat::SetStat;

    // Nothing in the game calls these yet.
    void SetStat(int /*enemyNum*/, Found<const Chart::EnemyStat::Item>) {}
};

// A boss takes his speeds and his reach from his Enemy row.
class BossStat : public Stat {
public:
    Event<> OnAttacked;  // after every hit

    using Stat::GetAttack, Stat::SetStat;
    void SetStat(int enemyNum, Found<const Chart::EnemyStat::Item> statItem);
    void GetAttack(Control& attacker, const Blow& blow = {}) override;
};
