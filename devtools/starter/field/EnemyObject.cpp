#include "devtools/starter/field/EnemyObject.h"

#include "battle/models/EnemyModel.h"
#include "devtools/starter/field/Things.h"

COMPONENT(EnemyObject);

constexpr float moveSpeed = 3;

void EnemyObject::Init(const Chart::Enemy::Item& row, float multiStat, float stayX) {
    model->InitModel(row.EnemyID);
    Hp = MaxHp = 30 * multiStat;
    Money = Exp = 10 * multiStat;
    WalkTo(stayX);
}

Routine EnemyObject::WalkTo(float x) {
    model->Play("run");
    co_await Tween::Move(object, {x, object.position.y}, std::abs(x - object.position.x) / moveSpeed,
                         {.ease = Ease::Linear});
    model->Play("idle");
    CurrentEnemyState = EnemyState::Normal;
}

void EnemyObject::TakeDamage(float atk) {
    if (CurrentEnemyState != EnemyState::Normal) return;
    Hp = std::max(Hp - atk, 0.f);
    model->PlayOnTop("hit");
    OnHit();
    if (Hp > 0) return;
    CurrentEnemyState = EnemyState::Dead;
    body->SetOn(false);
    model->hasShadow = false;
    model->Play("stun");
    object.Add<Tossed>().Toss({4, 4}, -100);
    object.Destroy(5);
}
