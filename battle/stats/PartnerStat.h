#pragma once
#include "battle/stats/Stat.h"

// A partner fights with his lord's numbers and a fifth of his health, and follows each of their changes.
class PartnerStat : public Stat {
public:
    Ref<LordStat> lord;  // the player's, unless another is set before Init()

    void Init() override;
    void Recount() override;
    LordStat* Leader() override;
};
