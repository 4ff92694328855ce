/*
 * Lists the goals that the various task systems can name, one enum for each system. The same word
 * may occur in several: StageClear is a quest, a mission, a newbie event and an achievement goal.
 * It stands at a different place in each list, so a value must not be cast from one enum to
 * another. None closes each list, whereas AlarmPoint and ContentLockType begin with it.
 */
#pragma once

// What quests, missions, achievements and events count.
namespace Define {

ENUM(QuestType, TrainingAttack, TrainingHp, StageClear, DefeatEnemy, StatAttack, ChangeWeapon, SpawnWeapon, DG01Enter,
     DG02Enter, BatchPartner, SpawnPartner, EnchantWeapon, CombineWeapon, RefineWeapon, DG03Enter, EnchantPartner,
     UseSoulStone, SpawnSkill, EquipSkill, EnchantSkill, EnchantSkillCollect, RankUp, SpawnAmullet, EnchantAmullet,
     LevelUp, UseGold, GetItem, HorseLevelUp, DG04Enter, AdsAttack, AutoSkill, AutoStageClear, TrainingHpRecovery,
     BatchPartner02, ChangeAmullet, ChangeRing, PartnerFusion, FriendlyEnchant, DiceSet01, UseRullete, UseTobal,
     PartnerRankUp, MakePartner, HorseGradeC, HorseStat, EquipmentQuest, PartnerQuest, DG05Enter, AutoRange, SpawnRing,
     MissionClear, EquipBrother, EnchantBrother, EquipPassiveSkill, GetAchievement, SpeedUp, None);
ENUM(MissionType, Repeat, Daily, DailyTotal, None);
// Each member but None has its text in MissionDetailText, and a new one needs a line there.
// DailyMission counts completed daily missions, so finishing another mission can advance it.
ENUM(MissionContentType, DailyMission, MonsterDefeat, SpawnEquip, UpgradeEquip, SpawnPartner, EnterDungeon, UpgradeGold,
     GamePlayTime, EnchantEquip, EnchantSkill, EnchantPartner, ChangeOptionEquip, ConsumeDia, CombinePartner,
     FailGradeA, FailGradeS, ConsumeDice, SpawnSkill, StageClear, None);
ENUM(EventMissionContentType, GamePlayTime, GuildAttend, GuildDG, GuildDonation1, EnterDungeon, PartnerQuest, Tobal,
     Roullete, None);
ENUM(SpawnEventMissionContentType, WeaponSpawn, AmulletSpawn, RingSpawn, BraceletSpawn, None);
// The last four goals before None bear the same names as those of SpawnEventMissionContentType,
// but belong to a separate type.
ENUM(NewbieEventMissionContentType, LevelAttackAbil, LevelHpAbil, LevelHpRecoverAbil, RankUp, StageClear,
     CriticalPerAbil, LevelUp, EnterGuild, CriticalRatioAbil, GetCostume, HorseStatLevel, CostumeLevel, BrotherLevel,
     GetLegendPartner, GetHeroPartner, WeaponSpawn, AmulletSpawn, RingSpawn, BraceletSpawn, None);
ENUM(AchievementType, ThroneUp, EquipmentUp, PartnerUp, None);
// DG03_STEP stands before DG02_STEP, so a dungeon's goal cannot be reached by adding its number to
// DG01_STEP.
ENUM(AchievementContentType, TrainingAttack, TrainingHp, LevelUp, StageClear, DG01_STEP, DG03_STEP, DG02_STEP,
     DG04_STEP, DG05_STEP, RankUp, HorseLevelUp, BrotherLevelUp, GetEquipment, WeaponEnchant, AmulletEnchant,
     RingEnchant, BraceletEnchant, WeaponSpawnLevel, AmulletSpawnLevel, RingSpawnLevel, BraceletSpawnLevel,
     GetPartnerGradeB, GetPartnerGradeA, GetPartnerGradeS, EnchantWeePartner, EnchantChokPartner, EnchantOhPartner,
     EnchantGunPartner, EnchantWeeBatch, EnchantChokBatch, EnchantOhBatch, EnchantGunBatch, None);

}
