/*
 * Names the stats that equipment, skills and other sources can raise, and the formulas for values
 * that grow with a level. A stat travels both as an enum value and as its name in text: IsStatType
 * tests such a text, and StatStatTitle in Display.cpp turns the value into a title. Adding a stat
 * therefore means adding its title as well, or screens show an empty text.
 */
#pragma once

// What strengthens the lord, and the curves by which costs, foes and rewards grow.
namespace Define {

// Related stats follow a fixed pattern. Each element has seven in the same order, from AddAtk to
// AtkDefAmpli, and the elements come in the order of DragonType, so WaterAtkRatio stands seven
// places after FireAtkRatio. Countries follow PartnerCountryType, with All after Gun. A stat
// inserted inside such a group would break the even spacing. DarkSetRatio stands after the
// elements and is not one of Dark's seven.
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
// Mostly pairs of health and attack, but not in one order: BossHP comes before BossATK, while
// DG01_ATK comes before DG01_HP. The numbered groups are uneven too: DG01 has steps from 30 to 500
// with none at 250 or 450, and DG05 ends at 150. GUILD_LEVEL and two training curves stand between
// DG06 and DG07. Members should thus be picked by name, not by counting on from another. There is
// no None, so the type itself cannot express a missing curve.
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

// Whether a buff's name is that of a stat. "None" is not.
bool IsStatType(string_view type);

}
