#pragma once
#include "battle/stats/Stat.h"
#include "core/defs/Items.h"
#include "core/defs/Skills.h"

// How hard a blow is. Nothing here knows the field.

// What chance has made of one blow.
struct Rolls {
    bool isCritical = false, isSuperCritical = false;
    bool isCommand = false;  // the transcendent strike
    bool isDark = false;     // the strike of the dark spirit's set
    bool isDouble = false, isStun = false;
};

// The best that a partner's blows can be.
enum class Talent { Plain, Critical, SuperCritical, Command };

Rolls RollForLord(LordStat& lord, const Blow& blow);
Rolls RollForPartner(LordStat& lord, Talent talent);
bool RollSpiritSkill(LordStat& lord, Define::PagiSkillType type);  // false when it is not equipped
bool IsStun(const Stat& attacker);

// All that depends on the attacker.
double CalcDamage(Stat& attacker, const Blow& blow, const Rolls& rolls);
double LeftAfter(float reduction);  // the share that gets through
double GetElementAttackRatio(const LordStat& lord, Define::DragonType element, double attack);  // added to his side's
float GetElementDeffenceRatio(const LordStat& lord, Define::DragonType element);                // divides a monster's

// Nothing in the game calls these yet.
bool IsPartnerChowalAttack(const LordStat& lord);
float GetElementAttackRatio(const LordStat& lord, Define::DragonType element);
double GetElementAttackLog(const LordStat& lord, Define::DragonType element, double attack);
double GetElementTotalAttackRatio(const LordStat& lord, double attack);
double CalculateElementFinalDamage(const LordStat& lord, Define::DragonType element, string method);  // "log", "sqrt"
