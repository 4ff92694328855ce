#pragma once
#include "battle/actors/Attack.h"
#include "battle/actors/Control.layout.h"
#include "battle/actors/Move.h"
#include "battle/actors/Raycast.h"

class Model;
class Stat;
class UIHpBar;

ENUM(ControlType, Player, PlayerSoldier, Monster, PVPPlayer, PVPPlayerSoldier);

inline Vec2 Direction(Vec2 way) { return way.Length() > 1e-5f ? way * (1 / way.Length()) : Vec2{}; }

// Anybody who fights. Each frame he decides for himself: find a target, walk until it is in his circle, strike.
class Control : public layout::Control {
public:
    using AttackType = Attack::AttackType;

    ControlType controlType = ControlType::Monster;
    int controlID = 0;             // of his row in Enemy or Partner; the lord has 0
    bool isEnableControl = false;  // he takes part in the fight
    bool isTargetOnCollider = false;
    bool isBoss = false;
    Ref<Stat> stat;
    Ref<Attack> attack;
    Ref<Move> move;
    Ref<Model> model;
    Ref<Control> target;

    Vec2 Position() const { return object.position; }  // on the ground
    Vec2 centerPivot() const { return Feet() + Vec2{0, Height() / 2}; }
    Vec2 BodyCenter() const { return centerPivot() - Vec2(stance->position); }  // where he can be hit
    Vec2 Head() const;
    Vec2 Chest() const;
    float Facing() const { return modelParent->scale.x < 0 ? 1 : -1; }  // 1 is to the right
    bool IsDead() const { return object.layer == Layer::Dead; }
    bool IsLive() const { return isEnableControl && IsActive(); }  // a target worth having
    bool IsOnLordsSide() const { return controlType <= ControlType::PlayerSoldier; }
    bool IsStun() const { return Time::now < _stunEnd; }

    void StartStun(float stunTime);         // not twice
    void PlayAnimation(string_view state);  // it ends a blow or a cast
    void SetActiveControl(bool isActive);   // while it is off, he stands
    void Halt() { SetActiveControl(false); }
    void ResetTarget() { target = nullptr; }

    // Nothing in the game calls these yet.
    bool GetStun(double percent) const { return !IsStun() && Random::Range(0.f, 100.f) <= percent; }  // a roll

protected:
    static constexpr float keptShare = 0.8f;  // of his way into the depth, which his figure does not go

    virtual Control* FindTarget() = 0;
    virtual void AddEvent() {}  // once
    virtual void Step();        // each frame in which he takes part
    virtual bool IsBusy() const { return IsStun() || attack->isAttacting; }
    virtual bool IsAttackDue() const { return attack->IsAvaliableAttack(); }
    virtual void Approach();
    virtual void Wait() { Stand(); }  // within reach, between two blows
    virtual void OnAttackHandle();    // the moment of the blow
    virtual void OnAttackEndHandle() { attack->isAttacting = false; }
    virtual void OnDieEndHandle() {}
    virtual void Die();  // his health has reached 0

    template <class Kind> Kind& AddModel() {
        Kind& added = modelParent->Add<Kind>();
        Adopt(added);
        return added;
    }
    void FitToModel();
    void Spawn();  // dressed, he stands up without a target
    void Stand();

private:
    void Created() final;
    void Update() override;
    void Adopt(Model& added);
    void OnDetectedHandler(const vector<Collider*>& colliders);
    bool IsTargetInReach();
    Vec2 Feet() const { return object.position + stance->position; }  // as they are seen
    float Height() const;

    Ref<UIHpBar> hpBar;
    Vec2 _wayToTarget;
    double _stunEnd = 0;
};
