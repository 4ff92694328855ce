#pragma once
#include "battle/stats/LordStat.h"
#include "core/defs/Skills.h"
#include "core/defs/Stats.h"

// The opponent's growth: mostly that of the snapshot UserPVPData, for some stats the player's own, for some none.
class PVPGrowth : public Growth {
public:
    void Forget() override;

    int Rank() const override;
    bool OwnsDarkSet() const override { return false; }
    std::optional<SpiritSkill> EquippedSpirit(Define::PagiSkillType type) const override;
    int SkillLevel(int skillID) const override;
    std::span<const int> ActiveSkills() const override;
    std::span<const int> PassiveSkills() const override;
    int DeployedCount() const override;

private:
    double LookUp(Source source, Define::StatType type) const override;
};

// Nobody tells him of growth, so he looks at it anew whenever he recounts.
class PVPPlayerStat : public LordStat {
public:
    Growth& growth() override { return _growth; }
    void Recount() override;

private:
    PVPGrowth _growth;
};
