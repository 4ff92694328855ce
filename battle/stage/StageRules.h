#pragma once
#include <memory>

#include "battle/actors/MonsterPlan.h"
#include "core/defs/Stages.h"

class EnemyControl;

// What makes one kind of stage what it is. Each run has its own, from its set-up in the black until the next one.
class StageRules : public Owner {
public:
    const StageType type;
    double _nowDGStageLevel = 0;  // of a dungeon: the one chosen or reached, or the damage dealt
    int _nowDGKillCount = 0;
    bool isRestart = false;  // on the spot, without a new entry

    static std::unique_ptr<StageRules> Of(StageType type, double level);
    explicit StageRules(StageType type) : type(type) {}

    virtual string Place() const = 0;  // a backdrop
    virtual string Title() const = 0;
    virtual float TimeLimit() const { return 30; }
    virtual float MostLead() const { return MonsterCount() > 1 ? INFINITY : -0.7f; }  // of the camera
    virtual void SetUp();    // the lord stands; this brings his partners
    virtual void Begin() {}  // the title has gone

    virtual int MonsterCount() const;  // on the field at a time
    virtual bool Refills() const { return true; }
    virtual MonsterPlan NextMonster(int spawned) const = 0;  // so many came before it

    virtual bool IsDungeon() const { return false; }     // or the raid
    virtual bool IsDamageRace() const { return false; }  // blows are counted, and take no health
    virtual void CountDamage(double) {}
    virtual void OnKill(EnemyControl&) {}
    virtual void OnStop() {}         // of the fight, for whatever reason
    virtual void EndStage() {}       // its time is up
    virtual void HandlePlayerDie();  // the lord has fallen, or must start anew; farming follows
};
