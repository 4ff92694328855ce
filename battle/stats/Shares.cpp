/*
 * Turns a stat into its row id on the growth ladders, and reads what the rows of office and
 * emperor add. An id comes from the stat's place in a list, so the order of these lists must match
 * the tables.
 */
#include "battle/stats/Shares.h"

#include "tables/growth/Rank.h"

namespace Share {

using enum StatType;

// CriticalPer is third in LevelUpID()'s list and gets 1 + 2 = 3. A type that isn't listed gets the
// id just past the last one.
static int IdOf(StatType type, int firstID, std::initializer_list<StatType> rows) {
    return firstID + int(std::ranges::find(rows, type) - rows.begin());
}

int LevelUpID(StatType type) {
    return IdOf(type, 1,
                {AttackPlus, HpPlus, CriticalPer, CriticalRatio, GoldGetRatio, ExpGetRatio, AttackSpeed, SkillDamage,
                 BossDamage, AttackAmpli, HpAmpli});
}

int TrainingID(StatType type) {
    return IdOf(type, 1,
                {AttackPlus, HpPlus, HpRecorverRatio, CriticalPer, CriticalRatio, RangeAttackRatio, SpecialAttackPer,
                 SpecialAttackRatio});
}

int RankStatID(StatType type) {
    return IdOf(type, 0, {AttackRatio, HpRatio, SkillDamage, BossDamage, RangeAttackRatio, RangeCriticalRatio});
}

AdsType AdsBuffOf(StatType type) { return AdsType(IdOf(type, 0, {AttackRatio, HpRatio, GoldGetRatio, ExpGetRatio})); }

double OfEmperor(Emperor row, StatType type) {
    if (!row) return 0;
    // ChowalPer is looked for in the first column, ChowalRatio in the second and the rest in the
    // third; a column set to another type gives 0.
    if (type == ChowalPer) return row->AdditionStatType01 == type ? row->AdditionStatValue01 : 0;
    if (type == ChowalRatio) return row->AdditionStatType02 == type ? row->AdditionStatValue02 : 0;
    return row->AdditionStatType03 == type ? row->AdditionStatValue03 : 0;
}

double OfOffice(int rank, Emperor emperor, StatType type) {
    auto row = Chart::Rank->GetItem(rank);
    if (!row) return 0;
    if (type == SpecialAttackPer) return row->AdditionStatValue01;
    if (type == SpecialAttackRatio) return row->AdditionStatValue02;
    if (type != ChowalAmpli) return row->AbiliValue;
    // Both rows must name ChowalAmpli: without an emperor row the office's third value stays out.
    bool addsToEmperor = emperor && emperor->AdditionStatType03 == type && row->AdditionStatType03 == type;
    return addsToEmperor ? row->AdditionStatValue03 : 0;
}

}
