/*
 * Takes an enemy from Init through Normal to Dead: he walks in unhurt, loses health to bullets
 * once he stands, and is tossed away at the end. The scene learns of his death by reading
 * CurrentEnemyState, not by a call from here.
 */
#include "devtools/starter/field/EnemyObject.h"

#include "battle/models/EnemyModel.h"
#include "devtools/starter/StarterScene.h"
#include "devtools/starter/field/Things.h"
#include "engine/world/physics.h"

COMPONENT(EnemyObject);

constexpr float moveSpeed = 3;

void EnemyObject::Init(const Chart::Enemy::Item& enemyInfo, float, Vec3 stayPosition) {
    Name = enemyInfo.EnemyName;
    CurrentEnemyState = EnemyState::Init;
    _stayPosition = stayPosition;
    Hp = MaxHp;
    body->OnEnter += {this, &EnemyObject::Touch};
    model->InitModel(enemyInfo.EnemyID);
    model->Play("run");
}

void EnemyObject::Update() {
    // A dead enemy no longer walks, or WalkTowards would pull him back against the toss.
    if (CurrentEnemyState == EnemyState::Dead) {
        object.rotation -= 100 * Time::delta;
    } else if (WalkTowards(object, _stayPosition, moveSpeed) && CurrentEnemyState == EnemyState::Init) {
        Log("적 초기화 완료");
        StarterScene::Current().Process.UpdateEnemyStatus(*this);
        CurrentEnemyState = EnemyState::Normal;
        model->Play("idle");
    }
}

void EnemyObject::Touch(Collider& other) {
    // Shots before his arrival do no harm, and a hit after his death cannot run Dead again.
    if (CurrentEnemyState != EnemyState::Normal) return;
    if (other.object.Get<BulletDestroyer>()) {
        Dead();
        object.Destroy();
    } else if (auto* bullet = other.object.Get<BulletObject>()) {
        // With 30 health, six hits of 5 bring him to 0.
        Hp -= bullet->GetDamage();
        model->PlayOnTop("hit");
        if (Hp <= 0) Dead();
        StarterScene::Current().Process.UpdateEnemyStatus(*this);
    }
}

void EnemyObject::Dead() {
    CurrentEnemyState = EnemyState::Dead;
    body->isTrigger = true;
    model->hasShadow = false;
    model->Play("stun");
    object.Add<Tossed>().Push({200, 200});
    object.Destroy(5);
}
