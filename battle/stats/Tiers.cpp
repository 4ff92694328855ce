/*
 * Gathers the links of the attack and health chains from a Growth. The second argument of Sum() is
 * its start, 0 for the flat amount and 1 for a factor; shares within a link add up before the
 * links multiply. A source in braces with a stat is asked for that stat instead of the link's own.
 */
#include "battle/stats/Tiers.h"

using enum Source;
using enum Define::StatType;

// The gear is a product of two sums: equipment shares of 2 and a rune share of 0.5 make 3 * 1.5 =
// 4.5. Within one sum, 0.5 from Office and 0.2 from Dice make a ratio of 1.7, not 1.8.
Tiers AttackTiers(Growth& g, const Buff* buffs) {
    return {
        .flat = g.Sum(AttackPlus, 0, {LevelUp, Base, Training, Brothers, Troop, Set, {Set, AttackHpPlus}, Costume}),
        .gear = g.Sum(EquipAttackRatio, 1, {Equipped, Owned}) * g.Sum(EquipmentAttackAmpli, 1, {Rune}),
        .ratio = g.Sum(AttackRatio, 1,
                       {Office, RankStat, Dice, Option, Dogam, SkillCollection, Friendship, AdsBuff, Brothers}),
        .ampli = g.Sum(AttackAmpli, 1,
                       {LevelUp,
                        Deployed,
                        {Possession, AttackHpAmpli},
                        Buffs,
                        {Equipped, AttackHpAmpli},
                        {Owned, AttackHpAmpli},
                        Dogam,
                        Brothers,
                        HorseRank},
                       buffs),
        .end = g.Sum(AttackEndRatio, 1, {PartnerRank, Horse}),
        .spirit = g.Sum<double>(PagiAttackRatio, 1, {Spirit, Set, Horse, Bond, CostumeOption, Guild}),
        .costume = g.Sum(CostumeAttackRatio, 1, {Costume}),
        .bond = g.Value(Bond, PagiAttackRatio),
    };
}

// The lists differ from those of attack in two places: Friendship adds nothing to the ratio, and
// Guild nothing to the spirit.
Tiers HpTiers(Growth& g, const Buff* buffs) {
    return {
        .flat = g.Sum(HpPlus, 0, {LevelUp, Base, Training, Brothers, Troop, Set, {Set, AttackHpPlus}, Costume}),
        .gear = g.Sum(EquipHpRatio, 1, {Equipped, Owned}) * g.Sum(EquipmentHpAmpli, 1, {Rune}),
        .ratio = g.Sum(HpRatio, 1, {Office, RankStat, Dice, Option, Brothers, Dogam, SkillCollection, AdsBuff}),
        .ampli = g.Sum(HpAmpli, 1,
                       {LevelUp,
                        Deployed,
                        {Possession, AttackHpAmpli},
                        Buffs,
                        Dogam,
                        Brothers,
                        {Equipped, AttackHpAmpli},
                        {Owned, AttackHpAmpli},
                        HorseRank},
                       buffs),
        .end = g.Sum(HpEndRatio, 1, {PartnerRank, Horse}),
        .spirit = g.Sum<double>(PagiHpRatio, 1, {Spirit, Set, Bond, Horse, CostumeOption}),
        .costume = g.Sum(CostumeHpRatio, 1, {Costume}),
        .bond = g.Value(Bond, PagiHpRatio),
    };
}
