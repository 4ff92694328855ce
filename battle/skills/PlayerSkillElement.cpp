#include "battle/skills/PlayerSkillElement.h"

#include "battle/actors/Control.h"
#include "battle/stage/Battlefield.h"
#include "battle/stage/StageManager.h"
#include "core/res/ResourceManager.h"
#include "engine/motion/animator.h"

COMPONENT(PlayerSkillElement);

PlayerSkillElement* PlayerSkillElement::Spawn(string_view layout, Vec2 place, float facing) {
    Object* made = ResourceManager::Instantiate(layout, StageManager::instance->field->effects, Vec3(place));
    auto* element = made ? made->Get<PlayerSkillElement>() : nullptr;
    if (!element) {
        ResourceManager::Destroy(made);
        return nullptr;
    }
    made->scale.x = facing;
    return element;
}

void PlayerSkillElement::Created() {
    _colliderObj = object.GetBelow<Collider>();
    _colliderObj->OnEnter += {this, &PlayerSkillElement::Touch};
    object.Get<Animator>()->OnEvent += {this, [this](string_view event, string_view) {
        if (event == "OnColliderObj") _colliderObj->SetOn(true);
        else if (event == "OffColliderObj") _colliderObj->SetOn(false);
        else if (event == "EndSkill") EndSkill();
    }};
}

void PlayerSkillElement::Follow(Control& control) {
    _followed = &control;
    _offset = Vec2(object.position) - control.Position();
}

void PlayerSkillElement::Update() {
    if (_followed && !_followed->IsActive()) _followed = nullptr;
    if (_followed) object.position = Vec3(_followed->Position() + _offset);
    object.position.x += _speed * Time::delta;
    if (Time::now >= _end) EndSkill();
}

void PlayerSkillElement::Touch(Collider& other) {
    auto* control = other.object.Get<Control>();
    if (control && control->IsLive() && (!_target || *_target == control)) OnTriggerAction(*control);
}

void PlayerSkillElement::EndSkill() {
    if (!IsActive()) return;  // its clip and its time both end it
    SetActive(false);
    ResourceManager::Destroy(&object);
}

// It comes back from its pool as new.
void PlayerSkillElement::Disabled() {
    _colliderObj->SetOn(false);
    OnTriggerAction = nullptr;
    _followed = nullptr;
    _target.reset();
    _speed = 0;
    _end = INFINITY;
}
