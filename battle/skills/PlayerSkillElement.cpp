#include "battle/skills/PlayerSkillElement.h"

#include "battle/actors/Control.h"
#include "battle/stage/Battlefield.h"
#include "battle/stage/StageManager.h"
#include "core/res/ResourceManager.h"
#include "core/res/SoundManager.h"
#include "engine/motion/animator.h"

COMPONENT(PlayerSkillElement);

PlayerSkillElement* PlayerSkillElement::Spawn(string_view layout, Vec2 place, float facing, Vec2 aside) {
    Object* made = ResourceManager::Instantiate(layout, StageManager::instance->field->effects, Vec3(place + aside));
    auto* element = made ? made->Get<PlayerSkillElement>() : nullptr;
    if (!element) {
        ResourceManager::Destroy(made);
        return nullptr;
    }
    made->scale.x = facing;
    element->_colliderObj->offset = element->_boxOffset - Vec2{aside.x * facing, aside.y};
    return element;
}

void PlayerSkillElement::Created() {
    _colliderObj = object.GetBelow<Collider>();
    _boxOffset = _colliderObj->offset;
    _colliderObj->OnEnter += {this, &PlayerSkillElement::Touch};
    object.Get<Animator>()->OnEvent += {this, &PlayerSkillElement::OnClipEvent};
}

void PlayerSkillElement::OnClipEvent(string_view event, string_view argument) {
    if (event == "OnColliderObj") _colliderObj->SetOn(true);
    else if (event == "OffColliderObj") _colliderObj->SetOn(false);
    else if (event == "PlaySound") SoundManager::instance->PlaySound(argument);
    else if (event == "StartSkillElement") StartSkillElement();
    else if (event == "StartSkill") StartSkillElementAction();
    else if (event == "EndSkill") EndSkill();
}

void PlayerSkillElement::StartSkillElement() { object.Get<Animator>()->Play("Play"); }

void PlayerSkillElement::SetOwner(Control& control) { ownerControl = &control; }

void PlayerSkillElement::SetParent(Control& control, bool setTransform) {
    targetControl = &control;
    if (setTransform) _offset = Vec2(object.position) - control.Position();
}

void PlayerSkillElement::Update() {
    if (_offset) {
        if (!targetControl || !targetControl->IsActive()) return EndSkill();
        object.position = Vec3(targetControl->Position() + *_offset);
    }
    if (_isMove) object.position = object.position + Vec3(_moveVector * (_moveSpeed * Time::delta));
    if (Time::now >= _end) EndSkill();
}

void PlayerSkillElement::Touch(Collider& other) {
    auto* control = other.object.Get<Control>();
    if (control && control->IsLive() && (!FixedTarget || targetControl == control)) OnTriggerAction(*control);
}

void PlayerSkillElement::EndSkill() {
    if (!IsActive()) return;  // its clip and its time both end it
    std::exchange(EndSkillElementAction, nullptr)(*this);
    SetActive(false);
    ResourceManager::Destroy(&object);
}

// It comes back from its pool as new.
void PlayerSkillElement::Disabled() {
    _colliderObj->SetOn(false);
    StartSkillElementAction = nullptr;
    OnTriggerAction = nullptr;
    EndSkillElementAction = nullptr;
    FixedTarget = false;
    targetControl = ownerControl = nullptr;
    _offset.reset();
    _isMove = false;
    _end = INFINITY;
}
