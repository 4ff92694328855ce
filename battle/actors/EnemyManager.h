#pragma once

class Control;
class EnemyControl;
struct MonsterPlan;

// The monsters on the field: keeps up their number, and tells whom to strike.
class EnemyManager : public Singleton<EnemyManager> {
public:
    Event<Control&> OnEnemySpawn;        // before it has its numbers
    Event<> HandleNormalEnemyDieAction;  // a kill while farming
    Ref<Control> opponent;               // the lord of the other side, in a duel

    void StartSpawnMonster();
    void StopSpawnMonster() { _spawning.Stop(); }
    EnemyControl& SpawnMonster(const MonsterPlan& plan);
    void OffActiveAllMonster();
    void RemoveMonster(EnemyControl& monster);
    void ResetManager();

    // One of that name is renewed.
    void AddBuff(string_view buffName, float buffValue, float duration);

    vector<Control*> Targets() const;  // the living, and the opponent

    // In a duel each of these answers the lord of the other side.
    Control* FindNearMonster(const Control& from) const;  // one behind him comes first
    Control* FindNearMonster(const Control& from, float minLen, float maxLen) const;
    Control* FindNearParterMonster(const Control& from) const;  // by lot, which may fall on the dying alone
    Control* FindNearMonsterXPos() const;                       // the one farthest to the right
    Control* FindMonster(const Control& from) const;            // any

    vector<Control*> FindNearMonsters(const Control& from, int count) const;  // for the opponent, the player's lord

    // Nothing in the game calls these yet.
    bool GetIsNoSpawnMonster() const { return monsterList.empty(); }
    void RemoveBuff(string_view buffName);

private:
    Routine KeepSpawning();
    void Refill();
    void LineUp();
    std::optional<Control*> RivalOf(const Control& from) const;
    auto Living() const;

    vector<Ref<EnemyControl>> monsterList;  // the dying too
    int nowTotalSpawnCount = 0;
    Routine _spawning;
};
