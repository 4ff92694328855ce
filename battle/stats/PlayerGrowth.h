/*
 * Plugs the player's records into Growth: the base reaches them through the private LookUp(), one
 * source and one stat at a time, while the public overrides answer for what isn't a sum.
 */
#pragma once
#include "battle/stats/Growth.h"
#include "core/defs/Skills.h"
#include "core/defs/Stats.h"

// The player's own growth, from his records.
class PlayerGrowth : public Growth {
public:
    void Forget() override;

    int Rank() const override;
    bool OwnsDarkSet() const override;
    std::optional<SpiritSkill> EquippedSpirit(Define::PagiSkillType type) const override;
    int SkillLevel(int skillID) const override;
    // A view into the skill record, empty if the current page is missing.
    std::span<const int> ActiveSkills() const override;
    std::span<const int> PassiveSkills() const override;
    int DeployedCount() const override;

private:
    double LookUp(Source source, Define::StatType type) const override;
};
