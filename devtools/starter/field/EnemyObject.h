#pragma once
#include "devtools/starter/field/EnemyObject.layout.h"
#include "tables/stages/Enemy.h"

// Walks to his place, and stands there until he has been shot.
class EnemyObject : public layout::EnemyObject {
public:
    enum class EnemyState { Init, Normal, Dead };

    string Name;
    float MaxHp = 0, Hp = 0, Money = 0, Exp = 0;
    EnemyState CurrentEnemyState = EnemyState::Init;

    void Init(const Chart::Enemy::Item& enemyInfo, float multiStat, Vec3 stayPosition);  // MaxHp is set before
    void Dead();
    void SetDropItem() {}
    Vec2 Center() const { return Vec2(object.position) + Vec2{0, 0.4f}; }

private:
    void Update() override;
    void Touch(Collider& other);

    Vec3 _stayPosition;
};
