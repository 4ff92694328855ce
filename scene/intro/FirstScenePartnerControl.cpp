#include "scene/intro/FirstScenePartnerControl.h"

#include "battle/stage/Battlefield.h"
#include "battle/stage/StageManager.h"
#include "core/res/PoolManager.h"
#include "core/res/SoundManager.h"
#include "engine/motion/figure/figure.h"
#include "tables/partners/Partner.h"

COMPONENT(FirstScenePartnerControl);

constexpr float moveSpeed = 5, attackTime = 0.55f, shotSeconds = 0.25f, blinkFrequency = 0.2f;
constexpr Color shocked = Color::Hex(0x7048C0);

void FirstScenePartnerControl::ShowPartner(int partnerID) {
    _attackType = Chart::Partner->GetItem(partnerID)->AttackType;
    _anim->SetLook(Text("{0}/{0}", partnerID));
    _anim->On("attack", {this, [this] { Strike(); }});
}

void FirstScenePartnerControl::Charge(float toX, Vec2 target) {
    _target = target;
    _fighting = Fight(toX);
}

Routine FirstScenePartnerControl::Fight(float toX) {
    _anim->Play("run");
    co_await Tween::To(object, object.position.x, toX, moveSpeed, {.ease = Ease::Linear, .bySpeed = true});
    for (;;) {
        _anim->Play(_attackType == "Sword" ? "Attack" : _attackType);
        co_await Seconds(attackTime);
    }
}

Routine FirstScenePartnerControl::Strike() {
    Battlefield& field = *StageManager::instance->field;
    Vec2 from = _anim->PlaceOf("body"), to = _target + Vec2{Random::Range(-0.4f, 0.4f), Random::Range(-0.7f, 0.7f)};
    if (_attackType == "Sword") {
        co_await Tween::Move(field.Show("SwordWave", from), Vec3(to), 0.15f);
    } else {
        Ref<Object> shot = &PoolManager::instance->Pop("SceneArrow", field.effects, Vec3(from));
        shot->GetBelow<SpriteRenderer>()->sprite = {_attackType == "Bow" ? "fx-arrow" : "fx-orb"};
        shot->rotation = std::atan2(to.y - from.y, to.x - from.x) * 180 / Pi;
        co_await Tween::Move(*shot, Vec3(to), shotSeconds, {.ease = Ease::Linear});
        PoolManager::instance->Push(*shot);
    }
    StageManager::instance->field->Show("NormalMonsterHitedEffect", to);
    SoundManager::instance->PlaySound("HitSound");
}

Routine FirstScenePartnerControl::StartBlink() {
    co_await Seconds(Random::Range(0.f, 0.7f));
    _fighting.Stop();
    _anim->Play("stun");
    for (int steps = 2 * Random::Range(3, 5); steps > 0; --steps) {
        _anim->tint = steps % 2 ? White : shocked;
        co_await Seconds(blinkFrequency);
    }
    _anim->Play("death");
}
