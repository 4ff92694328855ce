#pragma once

class Buff;
class Control;
class LordStat;
class ProjectileControl;
namespace BackendData::Chart::PlayerSkill {
struct Item;
}

// What an attacker strikes with. {} is a plain blow from close by.
struct Blow {
    bool isRanged = false;
    const BackendData::Chart::PlayerSkill::Item* skillItem = nullptr;
    int countryNum = -1;                    // of a country's skill
    const ProjectileControl* pc = nullptr;  // that has brought it
};

// The numbers of one actor. It lies on one object with its Control and its Buff.
// Chances and ratios are fractions.
class Stat : public Component {
public:
    double Attack = 10;
    float CriticalPer = 0, CriticalRatio = 0, SpecialAttackPer = 0, SpecialAttackRatio = 0, StunPer = 0;
    float AttackSpeed = 1;
    float Defence = 5, Exp = 0;  // the fight reads neither

    Event<> OnDieAction;  // once a death; a handler may revive
    Event<> OnHpChange;   // also of the maximum

    double Hp() const { return _hp; }
    double MaxHp() const { return _maxHp; }
    double HpRatio() const { return _maxHp > 0 ? _hp / _maxHp : 0; }
    void SetHp(double hp);  // between 0 and the maximum
    void SetFullHP() { SetHp(_maxHp); }
    void SetStat(double attack, double hp);

    // With buffs and growth, and ready for every frame.
    float GetCriticalPer() const { return CriticalPer; }
    float GetCiritcalRatio() const { return CriticalRatio; }
    float GetAttackSpeed() const { return AttackSpeed + _addAttackSpeed; }
    float GetMoveSpeedRatio() const { return 1 + _addMoveSpeed; }

    virtual void GetAttack(Control& attacker, const Blow& blow = {});  // takes a hit, and shows it: Hit.cpp
    void GetAttack(Control& attacker, double damage);                  // exactly so much: nothing is rolled or weighed
    void GetRecover(double value);                                     // heals the living, and shows it

    virtual void Init();  // before a fight: recounted, and at full health
    virtual void UpdateStat() { Recount(); }
    virtual void Recount();                         // after a change of its buffs
    virtual LordStat* Leader() { return nullptr; }  // the lord of its side; monsters have none
    Buff& Buffs() const;

protected:
    void SetMaxHp(double maxHp);  // leaves the health as it is

    float _addAttackSpeed = 0, _addMoveSpeed = 0;

private:
    double _maxHp = 30, _hp = 30;
    mutable Ref<Buff> _buff;
};
