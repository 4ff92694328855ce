#pragma once
#include "battle/stage/StageRules.h"

struct DungeonKind;

// What the dungeons and the guild raid have in common: a place of their own, half a minute, and a result.
// Their `level` is the record that the run would set. The ways to reach one are in Runs.cpp.
class Dungeon : public StageRules {
public:
    const DungeonKind* const kind;  // the raid has none

    static std::unique_ptr<StageRules> Of(StageType type, double level);
    explicit Dungeon(StageType type);

    string Place() const override { return Text("Stage_{0}", ToText(type)); }
    string Title() const override;
    float TimeLimit() const override { return 30; }
    void SetUp() override;
    void Begin() override;
    int MonsterCount() const override;
    bool Refills() const override { return type != StageType::DG04; }
    MonsterPlan NextMonster(int spawned) const override;  // Monsters.cpp
    void End() final;                                     // settles it, once; the field stands until the next change

    virtual bool IsCleared() const { return true; }
    virtual double PaidLevel(double best) const { return std::max(level, best); }

private:
    bool isEndDungeon = false;
};
