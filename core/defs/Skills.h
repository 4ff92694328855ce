/*
 * Names skills' kinds, the moments at which their buffs are checked, and the effects they can
 * have.
 */
#pragma once

namespace Define {

ENUM(PagiSkillType, StageTime, PowerUp, PerDamage, Dodge, AttackByHp, PartnerSuperAttack, SpecialDamage, PlusMonster,
     ReduceBossDamage, ReduceMonsterDamage, GetHpPer, SlowBossAttack, None);
ENUM(SkillType, Active, Passive);
ENUM(SkillBuffCheckTime, Attack, Hit, CriticalAttack, None);
/* Some members share their name with a stat and some do not: IsStatType accepts "AttackRatio" but
   not "Shield". The list ends in Null, where SkillBuffCheckTime has None. */
ENUM(SkillBuffType, AttackRatio, AttackAmpli, Attack, Defence, MoveSpeed, AttackSpeed, AddAttack, AddDefence, Hp,
     HpRatio, HpRecorverRatio, HpAmpli, Undead, Shield, PowerUp, CriticalPer, CriticalRatio, MakeAttackSpeedReduce,
     AttackRatioByWeakEnemy, Weakness, MakeWeakness, MakeWeaknessByAttack, AttackRatioFromMoveSpeed,
     AttackRandomAttackSpeed, AttackRatioByBuffCount, AttackRatioByCriticalPer, DodgePerRandom, AlwaysCritical,
     ReduceDamage, Stun, StunPer, AttackRatioByAttack, AttackSpeedByAttack, MakeWeaknessByCritical, RemoveBuffOnlyOne,
     RemoveBuffAllOne, RemoveBuffAll, Recovery, RemoveDebuff, RemoveDebuffAndCheck, TimeToAttack, Null);

}
