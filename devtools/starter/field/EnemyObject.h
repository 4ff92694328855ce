#pragma once
#include "devtools/starter/field/EnemyObject.layout.h"
#include "tables/stages/Enemy.h"

// Walks to his place, and stands there until he has been shot.
class EnemyObject : public layout::EnemyObject {
public:
    enum class EnemyState { Init, Normal, Dead };

    EnemyState CurrentEnemyState = EnemyState::Init;
    float MaxHp = 0, Hp = 0, Money = 0, Exp = 0;
    Event<> OnHit;

    void Init(const Chart::Enemy::Item& row, float multiStat, float stayX);
    void TakeDamage(float atk);
    Vec2 Center() const { return Vec2(object.position) + Vec2{0, 0.9f}; }

private:
    Routine WalkTo(float x);
};
