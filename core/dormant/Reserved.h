#pragma once
#include "core/defs/Lookup.h"

// Kinds that belong to the shared vocabulary but that no rule of the game reads.
namespace Define {

ENUM(ContentLockType, HorseStat, SkillMenu, DungeonMenu, SpawnMenu, AdsMenu, ShopMenu, PassMenu, DogamMenu,
     RechangeMenu, RoulleteMenu, QuestMenu);
ENUM(ESound, Bgm, Effect, Max);
ENUM(Sound, Bgm, Effect, MaxCount);
ENUM(DiceStatType, ATTACK, HP, CRITICAL_PERCENT, CRITICAL_RATIO, BOSS_DAMAGE, ATTACK_SPEED, MOVE_SPEED, GOLD_GET_RATIO,
     EXP_GET_RATIO, ITEM_GET_RATIO);
ENUM(EnumThroneStat, None, Force, Command, Intellect, Politics, Charm);
ENUM(EnumRankStat, Attack, Hp, SkillAttack, BossAttack, BatchAttack, BatchHp, None);
ENUM(EnumTrainingStat, None, Attack, Hp, HpRecorverRatio, CriticalPer, CriticalRatio, RangeAttackRatio,
     SpecialAttackPer, SpecialAttackRatio);
ENUM(MaxLevelName, StatAttack, StatHp, StatCriticalRate, StatCriticalAttack, StatAwakeningAttack, PrayAttack,
     PrayHpRate, PrayCriticalRate, SuperCriticalRate, SoulRed, SoulBlue, SoulGreen, SoulGold, GoldDG, GardenDG,
     ValleyDG, SkillLevel, PassiveLevel, TowerLevel);
ENUM(LogType, StageClear, SpawnWeapon20, SpawnAcc20, PartnerFuse, PartnerAFuse, PartnerASuccess, PartnerSFuse,
     PartnerSSuccess, Purchase, QuestClear, GetNormalPassItem, GetGoldPassItem, CheatingTry, ComposWeapon20,
     ComposAcc20, RuneEnchant, Tutorial, RuneReset, PassiveEnchant, Return, SoulReturn, SoulComeback, UseHonMissionData,
     GetLuckyBox, RoulletPartnerGet, LuckBoxZ, FunnelRank, FunnelTreasureDG, FunnelBossGarden, FunnelOccupyDG,
     FunnelStage, FunnelGetSword);
ENUM(StageExpressionType, Attack, Hp, Gold, StoneDropCount, NightAttack, NightHp, HellAttack, HellHp, AbyssAttack,
     AbyssHp, Evasion, None);
ENUM(RankStatType, Attack, Hp, SkillDamage, BossDamage, RangeDamage, RangeCriticalDamage, Null);
ENUM(LevelUpStatType, Attack = 1, Hp, CriticalPer, CriticalRatio, GoldGetRatio, ExpGetRatio, AttackSpeed, SkillDamage,
     BossDamage, AttackAmpli, HpAmpli, Null);
ENUM(SkillAbilType, Attack, Buff, Debuff, Heal, Null);
ENUM(BuffImageType, AdsAttackBuff, AdsDefenceBuff, AdsGoldBuff, AdsExpBuff, SkillMoveSpeedBuff);
ENUM(UIInvenType, Weapon, Acc, Relics, Rune, RealAcc, None);
ENUM(StageState, Monster, Boss, CreatePortal, RunningPortal, StageStop);
ENUM(State, Die, Moving, Idle, Roll, Skill, Hited, SpecialSkill, Sprint, Dash, PowerUp, Stun, Pulling);
ENUM(Stat, Attack, AddAttack, Defence, AddDefence, Hp, HpRecover, AttackSpeed, MoveSpeed, CriticalRate,
     CriticalAddAttack, End);
ENUM(DragonSpecialAttack, Normal, FlameAttack, FlyAttack, ScreamAttack, ClawAttack);
ENUM(Layer, Character = 8, Monster, BossMonster, Weapon, Projectile, Enviroment, Block, MonsterSkillAttack);
ENUM(PTSpawnAbilType, AddAttack, AddDefence, MoveSpeed, AttackSpeed, CriticalRate, CriticalAttack, GoldRate, ExpRate,
     Null);
ENUM(RelicsAbilType, BossAttackDec, BossHpDec, MoveSpeedInc, AttackSpeedInc, GoldRewardInc, TitanDGRewardInc,
     OccupationRewardInc, RangeTimeInc, NormalAttackDec, NormalHpDec);
ENUM(MouseEvent, Press, PointerDown, PointerUp, Click);
ENUM(CameraMode, QuarterView);
ENUM(ObejctType, None, Creature, Weapon, Projectile);
ENUM(ItemGrade, Normal, Advanced, Rare, Hero, Legend, God, End);
ENUM(ParticleType, Hit, BossHit);
ENUM(ProjectileType, Attack, Buff, Debuff);
ENUM(BitState, Casting);
ENUM(StateSoundType, IDLE, MOVE, ATTACK, DEAD, HIT, SKILL0, SKILL1, SKILL2);
ENUM(GodGrade, CRank, BRank, ARank, SRank, ZRank);
ENUM(SkillGrade, CRank, BRank, ARank, SRank);
ENUM(GodType, Attack, Defence, Support);
ENUM(GetAbilType, GoldRate, PhysicsSkillAttack, FireSkillAttack, WaterSkillAttack, WindSkillAttack,
     LightningSkillAttack, SkillCoolTime, AddHp, AddAttack, HpRecoverRate, AwakeningTime, AwakeningCoolTime,
     EndAddAttack, EndAddHp, EndAddAttackHp, Accuracy, DoubleAttackRate, EndAmpliAttackHp);
ENUM(SkillAttType, Physics, Fire, Water, Wind, Lightning);
ENUM(OccuState, OccuPossible, OccuPied, Batch, NoOccu);
ENUM(AdType, Rullet, ItemDropBuff, BossTimeBuff, CombatBuff, WeaponSpawn, ArmorSpawn, SkillSpawn, PartnerSpawn,
     OfflineReward, FreeGem, DailyMission, None);

inline const Lookup<EnumThroneStat, string> ThroneStatStat = {
    {EnumThroneStat::Force, "공격력"},           {EnumThroneStat::Command, "체력"},
    {EnumThroneStat::Intellect, "스킬 쿨타임"},  {EnumThroneStat::Politics, "골드 획득량"},
    {EnumThroneStat::Charm, "아이템 획득 확률"},
};
inline const Lookup<EnumRankStat, string> RankStatStat = {
    {EnumRankStat::Attack, "공격력"},
    {EnumRankStat::Hp, "체력"},
    {EnumRankStat::SkillAttack, "스킬 피해량"},
    {EnumRankStat::BossAttack, "보스 피해량"},
    {EnumRankStat::BatchAttack, "장수 배치 공격력"},
    {EnumRankStat::BatchHp, "장수 배치 체력"},
};

}
