#pragma once

class Control;
class EnemyControl;
struct MonsterPlan;

// The monsters on the field: keeps up their number, and tells whom to strike.
class EnemyManager : public Singleton<EnemyManager> {
public:
    Event<> HandleNormalEnemyDieAction;  // a kill while farming
    Ref<Control> opponent;               // the lord of the other side, in a duel

    Object& PresentChampion();  // ahead of a single combat
    void StartSpawnMonster();
    void StopSpawnMonster() { _spawning.Stop(); }
    EnemyControl& SpawnMonster(const MonsterPlan& plan);
    void OffActiveAllMonster();
    void RemoveMonster(EnemyControl& monster);
    void ResetManager();

    vector<Control*> Targets() const;                    // the living
    vector<Control*> FoesOf(const Control& from) const;  // those, or for the other side the player's lord

    Control* FindNearMonster(const Control& from) const;  // one behind him comes first
    Control* FindNearMonster(const Control& from, float minLen, float maxLen) const;
    vector<Control*> FindNearMonsters(const Control& from, int count) const;
    Control* FindMonster(const Control& from) const;  // any

private:
    void Update() override;
    Routine KeepSpawning();
    void Refill();
    Vec2 PlaceFor(const MonsterPlan& plan) const;

    vector<Ref<EnemyControl>> monsterList;  // the dying too
    int nowTotalSpawnCount = 0;
    Routine _spawning;
};
