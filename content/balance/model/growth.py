"""What each growth path adds to the stats `s` of the lord of player `p`."""
import math
from collections import defaultdict

from model.assumed import DICE_WANTED
from model.tables import entries
from sheets import KINDS


def own(stat):
    """Critical damage from points and belongings is kept apart: it counts twice."""
    return "own critical" if stat == "CriticalRatio" else stat


def training(p, s):
    for row, ladder, gold in zip(p.t.rows["Training"], p.t.training, p.trained):
        s[row.StatType] += row.GrowingStat * ladder.level(gold)


def points(p, s):
    rows = [row for row in p.t.rows["Stat"] if p.level >= row.UnlockLevel]
    whole = sum(p.habits.points[row.StatID] for row in rows)
    for row in rows:
        level = int(min(row.MaxLevel, p.points * p.habits.points[row.StatID] / whole / row.NeedCount))
        s[own(row.StatType)] += row.BaseStat + row.GrowingStat * level


def ranks(p, s):
    level, rank = p.t.ranks.level(p.spent["ranks"]), p.t.rows["Rank"][p.rank]
    s["AttackRatio"] += rank.AbiliValue
    s["HpRatio"] += rank.AbiliValue
    s["SpecialAttackPer"] += rank.AdditionStatValue01
    s["SpecialAttackRatio"] += rank.AdditionStatValue02
    for row in p.t.rows["RankStat"]:
        s[row.StatType] += row.GrowingStat * level
    emperor = [row for row in p.t.rows["RankEmperor"] if row.ChowalNeedCount <= 6 * level][-1]
    s["ChowalPer"] += emperor.AdditionStatValue01
    s["ChowalRatio"] += emperor.AdditionStatValue02
    s["ChowalAmpli"] += emperor.AdditionStatValue03 and emperor.AdditionStatValue03 + rank.AdditionStatValue03


def gear(p, s):
    for kind in KINDS:
        s[p.t.gear[kind][1].MainStatType] += p.item_worth(kind, *p.worn[kind])
        for copies, effects in zip(p.items[kind][1:], p.t.owned[kind]):
            for stat, value in effects if copies >= 1 else ():
                s[own(stat)] += value


def dice(p, s):
    for stat, share in DICE_WANTED.items():  # about three of the dice are locked in a roll
        s[stat] += p.t.best_roll(stat, p.spent["dice"] / 20) * min(7, p.rank) * share


def officers(p, s):
    places, cost, p.team = p.t.rows["Rank"][p.rank].PartnerBatch, 0, []
    for g in range(5, -1, -1):  # the best grades take the places
        row, held = p.t.officers[g], p.held(g)
        here = min(places, held)
        level = p.t.drill[g].level(p.drill[g] / here) if here else 0
        places -= here
        cost += here * row.PartnerCost
        if here:
            p.team.append((here, row))
        gain = held * row.Attack + here * (row.BatchAttackRatio + level * (row.GrowingAttack + row.BatchGrowingRatio))
        s["AttackAmpli"] += gain
        s["HpAmpli"] += gain
        step = p.woken[g] / max(1, held) / row.RankUpNeedCount
        for stat, value, share in ((row.RankAbil01Type, row.RankAbil01Ratio, min(1, step)),
                                   (row.RankAbil02Type, row.RankAbil02Ratio, min(1, max(0, (step - 1) / 2)))):
            s[{"AttackRatio": "AttackEndRatio", "HpRatio": "HpEndRatio"}.get(stat, stat)] += held * value * share
        for collection in p.t.sets[g]:
            complete = (held / 20) ** len(entries(collection.PartnerList))
            s[own(collection.StatType)] += complete * collection.BaseStatValue
    s["PartnerAttackRatio"] += sum(row.BatchAbil for row in p.t.rows["PartnerCost"] if row.BatchNeedCost <= cost)
    s["AttackRatio"] += 4 * 0.01 * math.isqrt(max(0, int(p.friends / 100 - 1)))


def troops(p, s):
    for row, ladder in zip(p.t.troops, p.t.troop):
        s[row.StatType] += 4 * row.StatAbilValue * ladder.level(p.spent["troops"] / len(p.t.troop))


def bonds(p, s):
    level = 1 + p.t.bonds.level(p.spent["bonds"])
    row = p.t.bond_options[max((g for g in range(6) if p.held(g) >= 4), default=0)]
    base, *options = [row.StatAbilValue + row.StatUpValue * min(4, level - opens) for opens in range(1, level + 1, 5)]
    s["AttackRatio"] += 2 * sum(options)  # four countries, half of the options on attack, a quarter on health
    s["HpRatio"] += sum(options)
    s["country"] += base
    total = level + sum(p.held(g) for g in range(6)) / 4
    for stage in p.t.rows["BrotherEnchantAbil"]:
        s[stage.StatType] += stage.AbilValue * (total >= stage.NeedLevel)


def skills(p, s):
    levels = {name: 1 + grade.ladder.level(p.copies[name] / grade.count)
              for name, grade in p.t.skills.items() if p.copies[name] >= grade.count / 2}
    p.casts = []
    for name, level in reversed(levels.items()):  # the best grades take the places of each kind, which open with the ranks
        grade = p.t.skills[name]
        here = min(min(4, 1 + p.rank) - len(p.casts), grade.count // 2)
        p.casts += [(grade.attack.DamageRatio + grade.attack.DamageLevelUp * (level - 1), grade.attack.CoolTime)] * here
        s["buff"] += here * (grade.passive.BuffValue + grade.passive.DamageLevelUp * (level - 1))
        s["Weakness"] = max(s["Weakness"], grade.weakening.DebuffValue + grade.weakening.DamageLevelUp * (level - 1))
    for row in p.t.rows["PlayerSkillCollection"]:
        if level := min(row.MaxLevel, levels.get(p.t.items[entries(row.NeedSkillID)[0]].Grade, 0)):
            s[own(row.AbilType)] += row.BaseAbilValue + row.LevelUpAbilValue * (level - 1)


def horse(p, s):
    if not p.spent["horse"]:
        return
    level = p.t.horse.level(p.spent["horse"])
    plain, awake = min(level, 300), max(0, level - 300)
    rank = min(4, 1 + plain // 100) + (awake >= 100) + (awake >= 200)
    s["AttackAmpli"] += p.t.rows["HorseRank"][rank].AbilValue
    s["HpAmpli"] += p.t.rows["HorseRank"][rank].AbilValue
    for is_awakening, bands in p.t.horse_bands:
        if not is_awakening:
            for i, (stat, first, more) in enumerate(bands[:rank]):
                s[stat] += first + more * (plain - 100 * i)
        elif rank >= 4:
            stat, square, _ = bands[0]
            s[stat] += square * awake ** 2 + bands[min(2, awake // 100)][2]


def costumes(p, s):
    for stat, value in p.t.wardrobe[p.t.costumes.level(p.spent["costumes"])].items():
        s[stat] += value


def spirit(p, s):
    level = p.t.spirit.level(p.spent["spirit"])
    for row in p.t.rows["Pagi"]:
        s[row.StatType] += row.StatValue + row.PlusLevelStatValue * level ** 2


def books(p, s):
    level = p.t.books.level(p.spent["books"])
    for row in p.t.rows["Book"]:
        s[row.StatType] += row.StatValue + row.PlusLevelStatValue * level ** 2
    rank = [row for row in p.t.rows["BookRank"] if row.UnlockLevel <= level][-1]
    s["ThroneAttack"] += rank.AbilValue01
    s["book of officers"] += rank.AbilValue02
    s[rank.AbilType03] += rank.AbilValue03


def dragons(p, s):
    _, two, three, four = p.t.dragon
    level = p.t.dragons.level(p.spent["dragons"])
    s["element"] += (two.AbilValue01 * level * (1 + three.AbilValue01 * max(0, level - two.MaxLevel))
                     * (1 + four.AbilValue01 * max(0, level - three.MaxLevel)))


def lord(p):
    """All his stats."""
    s = defaultdict(float)
    for path in (training, points, ranks, gear, dice, officers, troops, bonds, skills, horse, costumes, spirit, books,
                 dragons):
        path(p, s)
    p.casts = [(ratio, cool * (1 - s["SkillCoolTime"])) for ratio, cool in p.casts]
    return totals(p, s)


def totals(p, s):
    """Attack and health are flat sums times a chain of factors; 2 is that of having no runes."""
    for total, stat, base in (("attack", "Attack", "CONST_BASE_ATTACK"), ("hp", "Hp", "CONST_BASE_HP")):
        factors = (s[f"Equip{stat}Ratio"], s[f"{stat}Ratio"] + p.cheer, s[f"{stat}Ampli"] + s["AttackHpAmpli"],
                   s[f"{stat}EndRatio"], s[f"Pagi{stat}Ratio"], s[f"Costume{stat}Ratio"])
        s[total] = (p.t.const[base] + s[f"{stat}Plus"]) * 2 * math.prod(1 + factor for factor in factors)
    s["attack"] *= 1 + s["buff"]
    s["critical"] = s["CriticalRatio"] + 2 * s["own critical"]
    s["country"] += s["AllCountryDamage"]
    return s
