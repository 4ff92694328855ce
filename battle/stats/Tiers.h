#pragma once
#include "battle/stats/Growth.h"

// Attack and health are a flat sum that a chain of factors multiplies. The lord's stats and the combat power build on
// the same links.
struct Tiers {
    double flat = 0;
    double gear = 1, ratio = 1, ampli = 1, end = 1, spirit = 1, costume = 1;
    double bond = 0;  // the share of the spirit's factor that the combat power leaves out

    double Product() const { return flat * gear * ratio * ampli * end * spirit * costume; }
};

Tiers AttackTiers(Growth& growth, const Buff* buffs);
Tiers HpTiers(Growth& growth, const Buff* buffs);
