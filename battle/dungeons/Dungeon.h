#pragma once
#include "battle/stage/StageRules.h"
#include "core/defs/Stages.h"

struct DungeonKind;

// What the dungeons and the guild raid have in common: a place of their own, half a minute, and a result.
// The ways to count are in Runs.cpp.
class Dungeon : public StageRules {
public:
    const DungeonKind* const kind;  // the raid has none

    static std::unique_ptr<StageRules> Of(StageType type, double level);
    Dungeon(StageType type, double level);

    string Place() const override { return Text("Stage_{0}", ToText(type)); }
    string Title() const override;
    float MostLead() const override;
    void SetUp() override;
    void Begin() override;
    int MonsterCount() const override;
    bool IsDungeon() const override { return true; }
    bool Refills() const override { return type != StageType::DG04; }
    MonsterPlan NextMonster(int spawned) const override;  // Monsters.cpp
    void EndStage() final;                                // settles it, once; the field stands until the next change
    void HandlePlayerDie() final { EndStage(); }

    virtual bool IsCleared() const { return true; }
    virtual double ReachedLevel() const { return _nowDGStageLevel; }  // the record that it sets once it is cleared
    virtual double PaidLevel(double best) const { return std::max(ReachedLevel(), best); }

private:
    bool isEndDungeon = false;
};
