#pragma once
#include "battle/stats/Growth.h"

// The opponent's build: a copy of the player's as it stood at one moment. It is never saved.
class UserPVPData : public Growth {
public:
    vector<int> DeployedPartners;

    void SetData();

    int Rank() const override { return _rank; }
    bool OwnsDarkSet() const override { return false; }
    std::optional<SpiritSkill> EquippedSpirit(Define::PagiSkillType type) const override { return _spirits.Get(type); }
    int SkillLevel(int skillID) const override { return _skillLevels.Get(skillID); }
    std::span<const int> ActiveSkills() const override { return _active; }
    std::span<const int> PassiveSkills() const override { return _passive; }
    int DeployedCount() const override { return int(DeployedPartners.size()); }

private:
    double LookUp(Source source, Define::StatType type) const override;

    vector<double> _shares;  // by source, then by stat
    int _rank = 0;
    Map<Define::PagiSkillType, std::optional<SpiritSkill>> _spirits;
    Map<int, int> _skillLevels;
    vector<int> _active, _passive;
};
