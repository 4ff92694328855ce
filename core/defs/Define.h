#pragma once

// The kinds that tables, records and screens share. Design tables and stored options hold the members' names, so
// their spelling stays as it is.
namespace Define {

// Stats, growth curves and items
ENUM(StatType, AttackPlus, AttackRatio, AttackEndRatio, AttackAmpli, HpPlus, HpRatio, HpAmpli, Weakness, BatchRatio,
     StunPer, PartnerBatchAttack, PartnerBatchHp, CriticalPer, CriticalRatio, MoveSpeed, AttackSpeed, PartnerAttack,
     PartnerAttackSpeed, ReduceDamage, BossDamage, SkillDamage, SkillCoolTime, PVPDamage, ItemGetRatio, ExpGetRatio,
     GoldGetRatio, AttackPowerUp, DodgePer, DodgePerRandom, RangeDamage, ShortDamageReduce, LongDamageReduce, RangeTime,
     RangeCharge, AttackHpAmpli, HpRecorverRatio, RangeAttackRatio, RangeCriticalRatio, SpecialAttackPer,
     SpecialAttackRatio, EnchantStoneGetRatio, AttackRatioFromHp, WeePartnerAttackRatio, ChokPartnerAttackRatio,
     OhPartnerAttackRatio, GunPartnerAttackRatio, AttackRatioByAttackSpeed, CountryDamage, CountrySkillCoolTime,
     WeeCountryDamage, ChokCountryDamage, OhCountryDamage, GunCountryDamage, AllCountryDamage, WeeCountrySkillCoolTime,
     ChokCountrySkillCoolTime, OhCountrySkillCoolTime, GunCountrySkillCoolTime, AllCountrySkillCoolTime,
     EquipAttackRatio, EquipHpRatio, PartnerAttackRatio, WeeSchoolDamage, ChokSchoolDamage, OhSchoolDamage,
     GunSchoolDamage, HpEndRatio, PagiAttackRatio, PagiHpRatio, PartnerAttackAmpli, SkillDamageAmpli, PagiGoldRatio,
     PagiExpRatio, AllCountryDamageAmpli, SpecialAttackAmpli, AttackFromHp, EndGoldRatio, EndExpRatio, AttackHpPlus,
     TobalDamage, TobalRatio, DoublePer, ChowalPer, ChowalRatio, PartnerChowalPer, CostumeAttackRatio, CostumeHpRatio,
     DoubleRatio, NormalDamage, EquipmentAttackAmpli, EquipmentHpAmpli, CriticalAmpli, ThroneAttack,
     ThronePartnerAttack, ThroneChowal, ThroneBossAttack, ThroneNormalAttack, DungeonAttack, FireAddAtk, FireAddDef,
     FireAtkRatio, FireDefRatio, FireAtkAmpli, FireDefAmpli, FireAtkDefAmpli, WaterAddAtk, WaterAddDef, WaterAtkRatio,
     WaterDefRatio, WaterAtkAmpli, WaterDefAmpli, WaterAtkDefAmpli, ElectronicAddAtk, ElectronicAddDef,
     ElectronicAtkRatio, ElectronicDefRatio, ElectronicAtkAmpli, ElectronicDefAmpli, ElectronicAtkDefAmpli, DarkAddAtk,
     DarkAddDef, DarkAtkRatio, DarkDefRatio, DarkAtkAmpli, DarkDefAmpli, DarkAtkDefAmpli, EarthAddAtk, EarthAddDef,
     EarthAtkRatio, EarthDefRatio, EarthAtkAmpli, EarthDefAmpli, EarthAtkDefAmpli, DarkSetRatio, Set01Per, Set01Ratio,
     ElementAtkRatio, ElementDefRatio, ElementAtkAmpli, ElementDefAmpli, ChowalAmpli, None);
ENUM(ExpressionType, LevelExp, BossHP, BossATK, NormalHP, NormalATK, DG01_ATK, DG01_HP, DG02_ATK, DG02_HP, DG03_ATK,
     DG03_HP, DG04_ATK, DG04_HP, TrainingATK, TrainingHP, TrainingHPRecorver, TrainingCP, TrainingCR,
     TrainingRangeAttackRatio, TrainingSpecialAttackPer, TrainingSpecialAttackRatio, GetGold, GetExp, FriendlyKill,
     RankNeedCount, RankNeedCountKing, DG05_ATK, DG05_HP, DG05_REWARD, DG02_REWARD, DG01_GOLD, BossHP_01, BossATK_01,
     NormalHP_01, NormalATK_01, BossHP_01_02, BossATK_01_02, NormalHP_01_02, NormalATK_01_02, BossHP_01_03,
     BossATK_01_03, NormalHP_01_03, NormalATK_01_03, BossHP_02, BossATK_02, NormalHP_02, NormalATK_02, BossHP_03,
     BossATK_03, NormalHP_03, NormalATK_03, BossHP_04, BossATK_04, NormalHP_04, NormalATK_04, BossHP_05, BossATK_05,
     NormalHP_05, NormalATK_05, BossHP_06, BossATK_06, NormalHP_06, NormalATK_06, BossHP_07, BossATK_07, NormalHP_07,
     NormalATK_07, BossHP_08, BossATK_08, NormalHP_08, NormalATK_08, BossHP_09, BossATK_09, NormalHP_09, NormalATK_09,
     BossHP_10, BossATK_10, NormalHP_10, NormalATK_10, BossHP_11, BossATK_11, NormalHP_11, NormalATK_11, BossHP_12,
     BossATK_12, NormalHP_12, NormalATK_12, DG01_30_ATK, DG01_30_HP, DG01_60_ATK, DG01_60_HP, DG01_100_ATK, DG01_100_HP,
     DG01_150_ATK, DG01_150_HP, DG01_200_ATK, DG01_200_HP, DG01_300_ATK, DG01_300_HP, DG01_350_ATK, DG01_350_HP,
     DG01_400_ATK, DG01_400_HP, DG01_500_ATK, DG01_500_HP, DG05_30_ATK, DG05_30_HP, DG05_60_ATK, DG05_60_HP,
     DG05_100_ATK, DG05_100_HP, DG05_150_ATK, DG05_150_HP, DG06_ATK, DG06_HP, GUILD_LEVEL, TrainingATK02, TrainingHP02,
     DG07_ATK, DG07_HP, DG08_ATK, DG08_HP);
ENUM(ItemType, Equipment, Goods, Partner, Skill, Array, PartnerRandom, Event, Costume, Null);
ENUM(RewardItemType, Item, Weapon);
ENUM(ItemGradeType, Normal, Advenced, Rare, Hero, Legend, Myth);
ENUM(EnumEquipmentType, Weapon, Amullet, Ring, Bracelet, None);
ENUM(DragonType, Fire, Water, Electronic, Dark, Earth, None);
ENUM(PartnerCountryType, Wee, Chok, Oh, Gun, None);
ENUM(PartnerRandomCountryType, All, Wee, Chok, Oh, Gun, None);
ENUM(PagiSkillType, StageTime, PowerUp, PerDamage, Dodge, AttackByHp, PartnerSuperAttack, SpecialDamage, PlusMonster,
     ReduceBossDamage, ReduceMonsterDamage, GetHpPer, SlowBossAttack, None);

// Skills
ENUM(SkillType, Active, Passive);
ENUM(SkillBuffCheckTime, Attack, Hit, CriticalAttack, None);
ENUM(SkillBuffType, AttackRatio, AttackAmpli, Attack, Defence, MoveSpeed, AttackSpeed, AddAttack, AddDefence, Hp,
     HpRatio, HpRecorverRatio, HpAmpli, Undead, Shield, PowerUp, CriticalPer, CriticalRatio, MakeAttackSpeedReduce,
     AttackRatioByWeakEnemy, Weakness, MakeWeakness, MakeWeaknessByAttack, AttackRatioFromMoveSpeed,
     AttackRandomAttackSpeed, AttackRatioByBuffCount, AttackRatioByCriticalPer, DodgePerRandom, AlwaysCritical,
     ReduceDamage, Stun, StunPer, AttackRatioByAttack, AttackSpeedByAttack, MakeWeaknessByCritical, RemoveBuffOnlyOne,
     RemoveBuffAllOne, RemoveBuffAll, Recovery, RemoveDebuff, RemoveDebuffAndCheck, TimeToAttack, Null);

// Quests, missions, achievements and events
ENUM(QuestType, TrainingAttack, TrainingHp, StageClear, DefeatEnemy, StatAttack, ChangeWeapon, SpawnWeapon, DG01Enter,
     DG02Enter, BatchPartner, SpawnPartner, EnchantWeapon, CombineWeapon, RefineWeapon, DG03Enter, EnchantPartner,
     UseSoulStone, SpawnSkill, EquipSkill, EnchantSkill, EnchantSkillCollect, RankUp, SpawnAmullet, EnchantAmullet,
     LevelUp, UseGold, GetItem, HorseLevelUp, DG04Enter, AdsAttack, AutoSkill, AutoStageClear, TrainingHpRecovery,
     BatchPartner02, ChangeAmullet, ChangeRing, PartnerFusion, FriendlyEnchant, DiceSet01, UseRullete, UseTobal,
     PartnerRankUp, MakePartner, HorseGradeC, HorseStat, EquipmentQuest, PartnerQuest, DG05Enter, AutoRange, SpawnRing,
     MissionClear, EquipBrother, EnchantBrother, EquipPassiveSkill, GetAchievement, SpeedUp, None);
ENUM(MissionType, Repeat, Daily, DailyTotal, None);
ENUM(MissionContentType, DailyMission, MonsterDefeat, SpawnEquip, UpgradeEquip, SpawnPartner, EnterDungeon, UpgradeGold,
     GamePlayTime, EnchantEquip, EnchantSkill, EnchantPartner, ChangeOptionEquip, ConsumeDia, CombinePartner,
     FailGradeA, FailGradeS, ConsumeDice, SpawnSkill, StageClear, None);
ENUM(EventMissionContentType, GamePlayTime, GuildAttend, GuildDG, GuildDonation1, EnterDungeon, PartnerQuest, Tobal,
     Roullete, None);
ENUM(SpawnEventMissionContentType, WeaponSpawn, AmulletSpawn, RingSpawn, BraceletSpawn, None);
ENUM(NewbieEventMissionContentType, LevelAttackAbil, LevelHpAbil, LevelHpRecoverAbil, RankUp, StageClear,
     CriticalPerAbil, LevelUp, EnterGuild, CriticalRatioAbil, GetCostume, HorseStatLevel, CostumeLevel, BrotherLevel,
     GetLegendPartner, GetHeroPartner, WeaponSpawn, AmulletSpawn, RingSpawn, BraceletSpawn, None);
ENUM(AchievementType, ThroneUp, EquipmentUp, PartnerUp, None);
ENUM(AchievementContentType, TrainingAttack, TrainingHp, LevelUp, StageClear, DG01_STEP, DG03_STEP, DG02_STEP,
     DG04_STEP, DG05_STEP, RankUp, HorseLevelUp, BrotherLevelUp, GetEquipment, WeaponEnchant, AmulletEnchant,
     RingEnchant, BraceletEnchant, WeaponSpawnLevel, AmulletSpawnLevel, RingSpawnLevel, BraceletSpawnLevel,
     GetPartnerGradeB, GetPartnerGradeA, GetPartnerGradeS, EnchantWeePartner, EnchantChokPartner, EnchantOhPartner,
     EnchantGunPartner, EnchantWeeBatch, EnchantChokBatch, EnchantOhBatch, EnchantGunBatch, None);

// Screens, ranks and draws
ENUM(RankType, Stage, DG02, DG02_WEEK);
ENUM(GuildType, Friend, Free, Grow);
ENUM(EnhancementResult, Upgrade, Destroy);
ENUM(EnumEquipMenuType, Enchant, Refine, Upgrade, Chowal, Set, Make);
ENUM(MakeItemMenuType, LuckyLeaves, GuildShop, Partner, None);
ENUM(PartnerUIType, Enchant, Fusion, RankUp, None);
ENUM(UIEvent, Click, Drag, Down, Up);

// Whether a buff's name is that of a stat. "None" is not.
bool IsStatType(string_view type);

namespace Util {
template <Enum T> T StringToEnum(string_view data) { return T(NamesOf(T()).ValueOf(data)); }  // throws for no member
}

}

ENUM(StageType, Normal, Boss, DG01, DG02, DG03, DG04, DG05, DG06, GUILD_DG01, DG07, DG08, PVP);
ENUM(StageState, WAIT, PLAYING, END);
ENUM(EnumDungeonType, DG01, DG02, DG03, DG04, DG05, DG06, DG07, DG08, None);
ENUM(EquipmentType, Weapon, Amullet, Ring, Bracelet);
ENUM(AdsType, ATTACK, HP, GOLD, EXP, NONE);
ENUM(LogType, Purchase, QuestClear, StoreGetItem, StoreCouponItem, UseCheat, StageClear, LevelUp, HttpRequestException,
     FailRefreshToken, GetPost, GetTenNewbie, TimeOut, GetItem, ChangePartner, ChangeSSSSItem, DecomposeItem,
     ChowalItem);
ENUM(EnumChatType, Normal, GetItem, GetPartner, UserRankUp, UpgradePartner, GetChangePartner, GetSSSSEquipment,
     ChowalSSSSEquipment, Alarm, Error, GuildAlarm, GuildChat);

// What the content lock table opens as the player advances.
ENUM(ContentLockType, None, HorseStat, SkillMenu, DungeonMenu, SpawnMenu, AdsMenu, ShopMenu, PassMenu, DogamMenu,
     PartnerMenu, RechangeMenu, RoulleteMenu, QuestMenu, DG02, DG03, DG04, StageAutoButton, PartnerBatchMenu,
     ArmletMenu, DiceMenu, BrotherMenu, DG05, Amullet, Ring, MissionMenu, PostMenu, AttendMenu, RankMenu, TobalMenu,
     CouponMenu, BatchEnchantMenu, AchievementMenu, DG06, GuildMenu, AdminMenu, CostumeMenu, DG07, GameSpeed, DG08);
