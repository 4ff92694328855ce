/*
 * Gives a partner his numbers by copying most of them from his lord at each recount, once Init()
 * has enlisted him there.
 */
#include "battle/stats/PartnerStat.h"

#include "battle/stats/Buff.h"
#include "battle/stats/PlayerStat.h"

COMPONENT(PartnerStat);

LordStat* PartnerStat::Leader() {
    if (!lord) lord = PlayerStat::Current();
    return lord;
}

void PartnerStat::Init() {
    if (Leader()) lord->Enlist(*this);
    Stat::Init();
}

void PartnerStat::Recount() {
    // Asks Leader(), which fills in a lord not yet set, so it has to run before the check below.
    Stat::Recount();
    if (!lord) return;
    Attack = lord->Attack;
    CriticalPer = lord->CriticalPer + Buffs().GetBuffValue(Define::StatType::CriticalPer);
    CriticalRatio = lord->CriticalRatio + Buffs().GetBuffValue(Define::StatType::CriticalRatio);
    StunPer = lord->StunPer + Buffs().GetBuffValue(Define::StatType::StunPer);
    // A lord's maximum of 1000 gives 200 here.
    SetMaxHp(lord->MaxHp() * 0.2f);
}
