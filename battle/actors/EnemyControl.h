#pragma once
#include "battle/actors/EnemyControl.layout.h"

class EnemyModel;
struct MonsterPlan;

// A monster. It goes for the lord alone.
class EnemyControl : public layout::EnemyControl {
public:
    Ref<EnemyModel> enemyModel;
    float lag = 0;  // its figure shuffles to so far right of its place

    // Its look, range, speed and wait, from a row of the Enemy table.
    virtual void CreateModel(int enemyID, bool checkIsHorse);
    void SetEnemyInfo(const Chart::Enemy::Item& row);
    void SetEnemyBoss(const Chart::Enemy::Item& row);

    void InitControl(const MonsterPlan& plan);  // it is dressed, and fights; its numbers are the spawner's
    void ToggleHpBar(bool isOn) { headParent->SetActive(isOn && _hasBar); }

    // Nothing in the game calls these yet.
    void CreateBossModel(int enemyID);  // on foot, and ready to strike

protected:
    void Bind(Binder& bind) override;
    void Dress(const Chart::Enemy::Item& row, bool checkIsHorse);

private:
    Control* FindTarget() override;
    void Step() override;
    void Approach() override;
    void OnAttackHandle() override;
    void Die() override;
    void RemoveMonster();

    bool _walks = true, _hasBar = true;
    float _room = 0;  // a giant's figure stands so far behind his place, or it would hide the lord
};
