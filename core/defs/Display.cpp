/*
 * Fills the text and colour tables that Display.h declares, most of them keyed by an enum member,
 * a grade text or a number. The include is what makes them visible elsewhere: a const object at
 * namespace level stays private to its file unless an extern declaration comes first, so a new
 * table needs its line in the header too. The colours are constexpr and ready before any table is
 * built. The tables themselves are built at program start, so the initializer of a global in
 * another file must not read them, as it may run earlier.
 */
#include "core/defs/Display.h"

namespace Define {

// The long texts. In the first three a line break sets off a second sentence, on the reward or on
// the limit of five generals. EnumDungeonType::None has no entry and answers an empty text.
const Lookup<EnumDungeonType, string> DungeonDetailText = {
    {EnumDungeonType::DG01,
     "제한시간 내에 경비병을 최대한 처치하세요.\n처치한 경비병 수에 따라 많은 군수품을 획득할 수 있습니다."},
    {EnumDungeonType::DG02,
     "제한시간 내에 제갈량에게 최대한 많은 피해를 입히세요.\n누적된 데미지에 따라 보상을 획득할 수 있습니다."},
    {EnumDungeonType::DG03, "제한시간 내에 모든 적을 처치해 지역을 정화하세요.\n최대 5명의 장수를 동원할 수 있습니다."},
    {EnumDungeonType::DG04, "제한시간 내에 저주받은 여포를 처치하세요."},
    {EnumDungeonType::DG05, "제한시간 내에 보스 몬스터를 최대한 처치하세요."},
    {EnumDungeonType::DG06, "제한시간 내에 심연의 군주를 최대한 처치하세요."},
    {EnumDungeonType::DG07, "제한시간 내에 타락한 책사를 최대한 처치하세요."},
    {EnumDungeonType::DG08, "제한시간 내에 미지의 정령을 최대한 처치하세요."},
};

// The same tasks for a narrower space: the second sentences are gone and the breaks fall inside
// the sentence. DG04 fits on one line and reads the same in both tables, so a change to it belongs
// in both.
const Lookup<EnumDungeonType, string> DungeonDetailQuestText = {
    {EnumDungeonType::DG01, "제한시간 내에 경비병을\n최대한 처치하세요."},
    {EnumDungeonType::DG02, "제한시간 내에 제갈량에게\n최대한 많은 피해를 입히세요"},
    {EnumDungeonType::DG03, "제한시간 내에 모든 적을 처치해\n지역을 정화하세요."},
    {EnumDungeonType::DG04, "제한시간 내에 저주받은 여포를 처치하세요."},
    {EnumDungeonType::DG05, "제한시간 내에 보스 몬스터를\n최대한 처치하세요."},
    {EnumDungeonType::DG06, "제한시간 내에 심연의 군주를\n최대한 처치하세요."},
    {EnumDungeonType::DG07, "제한시간 내에 타락한 책사를\n최대한 처치하세요."},
    {EnumDungeonType::DG08, "제한시간 내에 미지의 정령을\n 최대한 처치하세요."},
};

// Each text holds exactly one 0, which is to be replaced by the number. With a goal of 30,
// SpawnEquip reads "장비 30회 소환". A new text must therefore contain no other 0. Each
// MissionContentType except None has an entry here.
const Lookup<MissionContentType, string> MissionDetailText = {
    {MissionContentType::DailyMission, "일일 임무 0회 완료"},
    {MissionContentType::MonsterDefeat, "몬스터 0마리 처치 "},
    {MissionContentType::SpawnEquip, "장비 0회 소환"},
    {MissionContentType::UpgradeEquip, "장비 0회 합성"},
    {MissionContentType::SpawnPartner, "장수 0회 소환"},
    {MissionContentType::EnterDungeon, "던전 0회 클리어"},
    {MissionContentType::UpgradeGold, "훈련 0회 완료"},
    {MissionContentType::GamePlayTime, "게임 0분 플레이"},
    {MissionContentType::EnchantEquip, "장비 0회 강화"},
    {MissionContentType::EnchantSkill, "스킬 0회 강화"},
    {MissionContentType::EnchantPartner, "장수 0회 강화"},
    {MissionContentType::ChangeOptionEquip, "장비 0회 재련"},
    {MissionContentType::ConsumeDia, "다이아 0개 소모"},
    {MissionContentType::CombinePartner, "장수 0회 합성"},
    {MissionContentType::FailGradeA, "A급 장수 합성 실패 0회"},
    {MissionContentType::FailGradeS, "S급 장수 합성 실패 0회"},
    {MissionContentType::ConsumeDice, "주사위 0개 소모"},
    {MissionContentType::SpawnSkill, "스킬 0회 소환"},
    {MissionContentType::StageClear, "스테이지 0회 클리어"},
};

// Titles are not unique: AttackPlus and AttackRatio both read "공격력", and FireAddAtk and
// FireAtkRatio both read "화속성 공격력". The title alone thus does not tell a flat bonus from a ratio,
// and no stat can be found back from its title. Some stats, such as BatchRatio, PartnerAttack and
// DarkSetRatio, have no entry and answer an empty text, so a new stat that is to be shown needs a
// line here.
const Lookup<StatType, string> StatStatTitle = {
    {StatType::AttackPlus, "공격력"},
    {StatType::AttackRatio, "공격력"},
    {StatType::AttackEndRatio, "최종 공격력"},
    {StatType::AttackAmpli, "공격력 증폭"},
    {StatType::HpPlus, "체력"},
    {StatType::HpRatio, "체력"},
    {StatType::HpAmpli, "체력 증폭"},
    {StatType::Weakness, "데미지 증가"},
    {StatType::StunPer, "군주 스턴 확률"},
    {StatType::PartnerBatchAttack, "장수 배치 추가 공격력"},
    {StatType::PartnerBatchHp, "장수 배치 추가 체력"},
    {StatType::CriticalPer, "치명타 확률"},
    {StatType::CriticalRatio, "치명타 피해량"},
    {StatType::MoveSpeed, "이동속도"},
    {StatType::AttackSpeed, "공격속도"},
    {StatType::PartnerAttackSpeed, "장수 공격속도"},
    {StatType::ReduceDamage, "데미지 감소"},
    {StatType::BossDamage, "보스 데미지"},
    {StatType::SkillDamage, "스킬 데미지"},
    {StatType::SkillCoolTime, "스킬 쿨타임 감소"},
    {StatType::PVPDamage, "PVP 데미지"},
    {StatType::ItemGetRatio, "아이템 획득 확률"},
    {StatType::ExpGetRatio, "경험치 획득량"},
    {StatType::GoldGetRatio, "골드 획득량"},
    {StatType::DodgePer, "회피 확률"},
    {StatType::RangeDamage, "분노 데미지"},
    {StatType::ShortDamageReduce, "근거리 데미지 감소"},
    {StatType::LongDamageReduce, "원거리 데미지 감소"},
    {StatType::RangeTime, "분노 지속시간"},
    {StatType::RangeCharge, "분노 충전량"},
    {StatType::AttackHpAmpli, "공격력 체력 증폭"},
    {StatType::HpRecorverRatio, "체력 회복량"},
    {StatType::RangeAttackRatio, "분노 공격력"},
    {StatType::RangeCriticalRatio, "분노 치명타 피해량"},
    {StatType::SpecialAttackPer, "필살 공격 확률"},
    {StatType::SpecialAttackRatio, "필살 공격 피해량"},
    {StatType::EnchantStoneGetRatio, "장비 강화석 획득량"},
    {StatType::WeePartnerAttackRatio, "위장수 공격력"},
    {StatType::ChokPartnerAttackRatio, "촉장수 공격력"},
    {StatType::OhPartnerAttackRatio, "오장수 공격력"},
    {StatType::GunPartnerAttackRatio, "군장수 공격력"},
    {StatType::WeeCountryDamage, "위계열 특수 공격 피해량"},
    {StatType::ChokCountryDamage, "촉계열 특수 공격 피해량"},
    {StatType::OhCountryDamage, "오계열 특수 공격 피해량"},
    {StatType::GunCountryDamage, "군계열 특수 공격 피해량"},
    {StatType::AllCountryDamage, "전계열 특수 공격 피해량"},
    {StatType::WeeCountrySkillCoolTime, "위계열 특수 공격 쿨타임 감소"},
    {StatType::ChokCountrySkillCoolTime, "촉계열 특수 공격 쿨타임 감소"},
    {StatType::OhCountrySkillCoolTime, "오계열 특수 공격 쿨타임 감소"},
    {StatType::GunCountrySkillCoolTime, "군계열 특수 공격 쿨타임 감소"},
    {StatType::AllCountrySkillCoolTime, "전계열 특수 공격 쿨타임 감소"},
    {StatType::EquipAttackRatio, "장비 공격력"},
    {StatType::EquipHpRatio, "장비 체력"},
    {StatType::PartnerAttackRatio, "장수 공격력"},
    {StatType::WeeSchoolDamage, "위속성 공격력"},
    {StatType::ChokSchoolDamage, "촉속성 공격력"},
    {StatType::OhSchoolDamage, "오속성 공격력"},
    {StatType::GunSchoolDamage, "군속성 공격력"},
    {StatType::HpEndRatio, "최종 체력"},
    {StatType::PagiAttackRatio, "추가 공격력"},
    {StatType::PagiHpRatio, "추가 체력"},
    {StatType::PartnerAttackAmpli, "장수 공격력 증폭"},
    {StatType::SkillDamageAmpli, "스킬 피해량 증폭"},
    {StatType::PagiGoldRatio, "추가 골드 획득량"},
    {StatType::PagiExpRatio, "추가 경험치 획득량"},
    {StatType::AllCountryDamageAmpli, "전계열 특수 공격 피해량 증폭"},
    {StatType::SpecialAttackAmpli, "필살 일격 피해량 증폭"},
    {StatType::AttackFromHp, "최대 체력 대비 피해량 증가"},
    {StatType::EndGoldRatio, "추가 골드 획득량"},
    {StatType::EndExpRatio, "추가 경험치 획득량"},
    {StatType::AttackHpPlus, "공격력&체력"},
    {StatType::TobalDamage, "길드 토벌 데미지"},
    {StatType::TobalRatio, "급속 토벌 획득량"},
    {StatType::DoublePer, "더블 어택 확률"},
    {StatType::ChowalPer, "초월 공격 확률"},
    {StatType::ChowalRatio, "초월 공격력"},
    {StatType::PartnerChowalPer, "장수 초월 공격 확률"},
    {StatType::CostumeAttackRatio, "의상 공격력"},
    {StatType::CostumeHpRatio, "의상 체력"},
    {StatType::DoubleRatio, "더블 어택 공격력"},
    {StatType::NormalDamage, "일반 스테이지 데미지"},
    {StatType::EquipmentAttackAmpli, "장비 공격력 증폭"},
    {StatType::EquipmentHpAmpli, "장비 체력 증폭"},
    {StatType::CriticalAmpli, "치명타 증폭"},
    {StatType::ThroneAttack, "군주 추가 공격력"},
    {StatType::ThronePartnerAttack, "장수 추가 공격력"},
    {StatType::ThroneChowal, "군주 초월 데미지"},
    {StatType::ThroneBossAttack, "군주 보스 공격력"},
    {StatType::ThroneNormalAttack, "스테이지 추가 공격력"},
    {StatType::DungeonAttack, "던전 추가 공격력"},
    {StatType::FireAddAtk, "화속성 공격력"},
    {StatType::FireAddDef, "화속성 방어력"},
    {StatType::FireAtkRatio, "화속성 공격력"},
    {StatType::FireDefRatio, "화속성 방어력"},
    {StatType::FireAtkAmpli, "화속성 공격력 증폭"},
    {StatType::FireDefAmpli, "화속성 방어력 증폭"},
    {StatType::FireAtkDefAmpli, "화속성 공&방 증폭"},
    {StatType::WaterAddAtk, "수속성 공격력"},
    {StatType::WaterAddDef, "수속성 방어력"},
    {StatType::WaterAtkRatio, "수속성 공격력"},
    {StatType::WaterDefRatio, "수속성 방어력"},
    {StatType::WaterAtkAmpli, "수속성 공격력 증폭"},
    {StatType::WaterDefAmpli, "수속성 방어력 증폭"},
    {StatType::WaterAtkDefAmpli, "수속성 공&방 증폭"},
    {StatType::ElectronicAddAtk, "천속성 공격력"},
    {StatType::ElectronicAddDef, "천속성 방어력"},
    {StatType::ElectronicAtkRatio, "천속성 공격력"},
    {StatType::ElectronicDefRatio, "천속성 방어력"},
    {StatType::ElectronicAtkAmpli, "천속성 공격력 증폭"},
    {StatType::ElectronicDefAmpli, "천속성 방어력 증폭"},
    {StatType::ElectronicAtkDefAmpli, "천속성 공&방 증폭"},
    {StatType::DarkAddAtk, "암속성 공격력"},
    {StatType::DarkAddDef, "암속성 방어력"},
    {StatType::DarkAtkRatio, "암속성 공격력"},
    {StatType::DarkDefRatio, "암속성 방어력"},
    {StatType::DarkAtkAmpli, "암속성 공격력 증폭"},
    {StatType::DarkDefAmpli, "암속성 방어력 증폭"},
    {StatType::DarkAtkDefAmpli, "암속성 공&방 증폭"},
    {StatType::EarthAddAtk, "지속성 공격력"},
    {StatType::EarthAddDef, "지속성 방어력"},
    {StatType::EarthAtkRatio, "지속성 공격력"},
    {StatType::EarthDefRatio, "지속성 방어력"},
    {StatType::EarthAtkAmpli, "지속성 공격력 증폭"},
    {StatType::EarthDefAmpli, "지속성 방어력 증폭"},
    {StatType::EarthAtkDefAmpli, "지속성 공&방 증폭"},
    {StatType::Set01Per, "악령의 심판 확률"},
    {StatType::Set01Ratio, "악령의 심판 피해량"},
    {StatType::ElementAtkRatio, "모든 속성 공격력"},
    {StatType::ElementDefRatio, "모든 속성 방어력"},
    {StatType::ElementAtkAmpli, "모든 속성 공격력 증폭"},
    {StatType::ElementDefAmpli, "모든 속성 방어력 증폭"},
    {StatType::ChowalAmpli, "초월 공격력 증폭"},
};

// The keys run from 1 to 6; 0 and 7 both answer an empty text, so an index that counts from 0
// needs 1 added first.
const Lookup<int, string> SectorNameText = {
    {1, "악령의 묘지"}, {2, "고요한 평원"}, {3, "오염된 연구실"},
    {4, "숨겨진 심해"}, {5, "절망의 다리"}, {6, "마왕의 성지"},
};

// The short form, one syllable each, to be put before or inside other texts. None has no entry and
// adds nothing to such a text.
const Lookup<PartnerCountryType, string> CountryNameDicts = {
    {PartnerCountryType::Wee, "위"},
    {PartnerCountryType::Chok, "촉"},
    {PartnerCountryType::Oh, "오"},
    {PartnerCountryType::Gun, "군"},
};

// One syllable for each element, the same that begins the element titles in StatStatTitle: Fire
// gives "화", as in "화속성 공격력". The two have to be changed together.
const Lookup<DragonType, string> ElementType = {
    {DragonType::Fire, "화"}, {DragonType::Water, "수"}, {DragonType::Electronic, "천"},
    {DragonType::Dark, "암"}, {DragonType::Earth, "지"},
};

// Keyed like ElementType, so a name and its colour come from the same DragonType. None is not
// listed and answers white, which leaves a tinted picture as it is.
const Lookup<DragonType, Color> ElementTypeColor = {
    {DragonType::Fire, Rgb(255, 0, 0)},         {DragonType::Water, Rgb(0, 0, 255)},
    {DragonType::Electronic, Rgb(255, 235, 4)}, {DragonType::Dark, Rgb(128, 0, 128)},
    {DragonType::Earth, Rgb(0, 255, 0)},
};

// Wordings for ten stats only, most of them the StatStatTitle text with "증가" added: CriticalPer is
// "치명타 확률" there and "치명타 확률 증가" here. Any other stat answers an empty text, even if StatStatTitle
// has a title for it.
const Lookup<StatType, string> DiceStatTypeTitle = {
    {StatType::AttackRatio, "공격력 증가"},        {StatType::HpRatio, "체력 증가"},
    {StatType::CriticalPer, "치명타 확률 증가"},   {StatType::CriticalRatio, "치명타 피해량 증가"},
    {StatType::BossDamage, "보스 데미지 증가"},    {StatType::AttackSpeed, "공격속도 증가"},
    {StatType::MoveSpeed, "이동속도 증가"},        {StatType::GoldGetRatio, "골드 획득량 증가"},
    {StatType::ExpGetRatio, "경험치 획득량 증가"}, {StatType::ItemGetRatio, "아이템 획득량 증가"},
};

// Grades by number in the brighter UI colours. 6 and 7 share UI_BEYOND_GradeName, so the ten
// numbers show nine colours and the colour alone does not tell those two apart. Numbers below 0 or
// above 9 answer white.
const Lookup<int, Color> UIGradeNumColorDict = {
    {0, UI_NORMAL_GradeName}, {1, UI_ADVANCED_GradeName}, {2, UI_RARE_GradeName},
    {3, UI_UNIQUE_GradeName}, {4, UI_LEGENT_GradeName},   {5, UI_MYTH_GradeName},
    {6, UI_BEYOND_GradeName}, {7, UI_BEYOND_GradeName},   {8, SSSSGradeName},
    {9, ZGradeName},
};

// Makes grades comparable, which their texts are not: "SS" gives 5 and "A" gives 3, while as plain
// text "A" sorts before "D" and "S". An unknown or empty text answers 0, the same as "D", so check
// with Contains where the difference matters. The keys are views of literals, which live as long
// as the program.
const Lookup<string_view, int> GradeByInt = {
    {"D", 0}, {"C", 1}, {"B", 2}, {"A", 3}, {"S", 4}, {"SS", 5}, {"SSS", 6}, {"SSSS", 7}, {"Z", 8}, {"ZZ", 9},
};

// The words shown in place of the letters: "S" reads "전설" and "SSS" reads "초월". Keys match
// exactly, so a lower-case "ss" finds nothing and answers an empty text.
const Lookup<string_view, string> GradeNameDict = {
    {"D", "일반"},  {"C", "고급"},   {"B", "희귀"},    {"A", "영웅"}, {"S", "전설"},
    {"SS", "신화"}, {"SSS", "초월"}, {"SSSS", "유일"}, {"Z", "천상"},
};

// Covers all ten grade texts, from D to ZZ. A text that is no grade answers white, which none of
// these colours is, so white on screen points to an unknown grade.
const Lookup<string_view, Color> GradeNameColorDict = {
    {"D", DGradeName},   {"C", CGradeName},     {"B", BGradeName},       {"A", AGradeName}, {"S", SGradeName},
    {"SS", SSGradeName}, {"SSS", SSSGradeName}, {"SSSS", SSSSGradeName}, {"Z", ZGradeName}, {"ZZ", ZZGradeName},
};

// D to SSS take the UI palette, while Z and ZZ look the same as in GradeNameColorDict. D does too,
// since UI_NORMAL_GradeName and DGradeName have equal values. SSSS is pink here and cyan there.
const Lookup<string_view, Color> UIGradeNameColorDict = {
    {"D", UI_NORMAL_GradeName}, {"C", UI_ADVANCED_GradeName}, {"B", UI_RARE_GradeName},     {"A", UI_UNIQUE_GradeName},
    {"S", UI_LEGENT_GradeName}, {"SS", UI_MYTH_GradeName},    {"SSS", UI_BEYOND_GradeName}, {"SSSS", SSSSSGradeName},
    {"Z", ZGradeName},          {"ZZ", ZZGradeName},
};

// This numbering has one step more than GradeByInt: SSSSSGradeName takes 8, which moves Z to 9 and
// ZZ to 10. A number from GradeByInt therefore fits only up to 7; there Z is 8, which would pick
// the colour of the extra step here.
const Lookup<int, Color> GradeTypeColorDict = {
    {0, DGradeName},   {1, CGradeName},    {2, BGradeName},     {3, AGradeName}, {4, SGradeName},   {5, SSGradeName},
    {6, SSSGradeName}, {7, SSSSGradeName}, {8, SSSSSGradeName}, {9, ZGradeName}, {10, ZZGradeName},
};

}
