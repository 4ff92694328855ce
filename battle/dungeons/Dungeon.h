#pragma once
#include "battle/stage/StageRules.h"

// What the dungeons and the guild raid have in common: a place of their own, and half a minute.
class Dungeon : public StageRules {
public:
    static std::unique_ptr<StageRules> Of(StageType type, double level);
    using StageRules::StageRules;

    string Place() const override { return Text("Stage_{0}", ToText(type)); }
    string Title() const override;
    float TimeLimit() const override { return 30; }
    void SetUp() override;
    int MonsterCount() const override;
    bool Refills() const override { return type != StageType::DG04; }
    MonsterPlan NextMonster(int spawned) const override;  // Monsters.cpp
    bool IsDamageRace() const override { return type == StageType::DG02 || type == StageType::GUILD_DG01; }
};
