/*
 * Keeps an actor's health within its maximum, tells listeners of death and change, and recounts
 * the speeds that buffs and the side's lord add.
 */
#include "battle/stats/Stat.h"

#include "battle/stats/Buff.h"
#include "battle/stats/LordStat.h"

COMPONENT(Stat);

void Stat::SetHp(double hp) {
    bool wasAlive = _hp > 0;
    _hp = hp > 0 ? std::min(hp, _maxHp) : 0;
    // Health already at 0 raises no second death. The handlers run before OnHpChange, whose
    // listeners so see the health of an actor just revived.
    if (wasAlive && _hp <= 0) OnDieAction();
    OnHpChange();
}

void Stat::SetMaxHp(double maxHp) {
    if (std::exchange(_maxHp, maxHp) != maxHp) OnHpChange();
}

void Stat::SetStat(double attack, double hp) {
    Attack = attack;
    _maxHp = hp;
    SetFullHP();
}

void Stat::Init() {
    UpdateStat();
    SetFullHP();
}

void Stat::Recount() {
    using Kind = Define::SkillBuffType;
    // Assigned, not added, so that repeated recounts don't pile up.
    _addAttackSpeed = Buffs().GetBuffValue(Kind::AttackSpeed);
    _addMoveSpeed = Buffs().GetBuffValue(ToText(Kind::MoveSpeed), ToText(Kind::AttackRatioFromMoveSpeed));
    if (LordStat* lord = Leader()) {
        _addAttackSpeed += lord->GrownAttackSpeed;
        _addMoveSpeed += lord->GrownMoveSpeed;
    }
}

Buff& Stat::Buffs() const {
    if (!_buff) _buff = object.Get<Buff>();
    return *_buff;
}
