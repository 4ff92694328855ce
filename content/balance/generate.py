#!/usr/bin/python3
"""Writes the long design tables from balance.json and the lists under names/.

  generate.py           writes the tables that have changed
  generate.py --check   writes nothing, and fails if a table differs from what it would write

Each function marked @generated is the table of its name: it takes its group of balance.json and yields the rows.
"""
import sys
from itertools import count, cycle, product

from sheets import COUNTRIES, GRADES, KINDS, TABLES, Slip, encode, names, parameters, records, table

ELEMENTS = ("Fire", "Water", "Electronic", "Dark", "Earth")
GENERATED = {}


def generated(rows):
    GENERATED[rows.__name__] = rows
    return rows


def potion(country):
    return 6011 + 5 * country


def officer_grade(officer):
    return GRADES[(officer.ID % 100 - 1) // 5]


def gear_grade(number):
    """Position in GRADES of number 1 to 40 of a kind."""
    return 8 if number == 40 else (number - 1) // 5


def odds(level, success):
    return dict(Level=level, Success=success, Destroy=100 - success)


def shares(percent, grades):
    """Each grade's percent, split evenly over the ids that have the grade."""
    for grade, share in percent.items():
        pool = [number for number, its in grades.items() if its == grade]
        for number in pool:
            yield dict(ItemID=number, Freq01=share / len(pool))


def options(key, percent, bounds, stats):
    for number, (g, stat) in enumerate(product(range(len(percent)), stats), 1):
        yield {key: number, "Percent": percent[g] / len(stats), "Grade": GRADES[g], "StatType": stat,
               "MinValue": bounds[g] * stats[stat], "MaxValue": bounds[g + 1] * stats[stat]}


@generated
def Item():
    def item(number, name, detail, grade, kind, sprite=None, holds=0):
        return dict(ItemID=number, ItemName=name, ItemDetail=detail, ItemSprite=sprite or number, Grade=grade,
                    UIItemSize=1, ItemType=kind, ArrayItem=holds, IsGetReward=True)

    for gear in names("gear"):
        yield item(gear.ID, gear.Name, gear.Story, GRADES[gear_grade(gear.ID % 100)], "Equipment")
    for officer in names("officers"):
        yield item(officer.ID, officer.Name, officer.Story, officer_grade(officer), "Partner", f"{officer.ID}_IDLE")
    for good in names("goods"):
        yield item(good.ItemID, good.ItemName, good.ItemDetail, good.Grade, good.ItemType, holds=good.ArrayItem)
    stories = dict(names("stories"))
    for costume in table("Costume"):
        yield item(costume.CostumeID, costume.CostumeName, stories[costume.CostumeID], costume.Grade, "Costume")
    for skill in table("PlayerSkill"):
        yield item(skill.SkillID, skill.SkillName, stories[skill.SkillID], skill.SkillGrade, "Skill")


@generated
def Stage(last, element_from, AttackWait, BossAttackWait, columns, rows):
    drops = records(columns, rows)
    for stage in range(1, last + 1):
        sector = (stage - 1) // 10 % 6 + 1
        country = (stage - 1) // 10 % 4
        row = dict(StageLevel=stage, StageAct=sector, StageSubAct=(stage - 1) % 10 + 1, CountryType=COUNTRIES[country],
                   BossInfo=100 * sector + 10, EnemyList=[100 * sector + n for n in range(1, 7)])
        slots = [(potion(country) if drop.ItemID == potion(0) else drop.ItemID, drop.Percent,
                  int(drop.base + drop.per_stage * stage)) for drop in drops]
        for slot, cells in enumerate(slots + [(0, 0, 0)] * (8 - len(slots)), 1):
            row |= {f"DropItem{part}0{slot}": cell for part, cell in zip(("Num", "Per", "Count"), cells)}
        element = ELEMENTS[(stage - element_from) // 10 % 5] if stage >= element_from else "None"
        yield row | dict(AttackWait=AttackWait, BossAttackWait=BossAttackWait, ElementType=element)


@generated
def DG03(last, kills, potions, officers):
    for level, country in zip(range(1, last + 1), cycle(range(4))):
        grade, cards = next((grade, cards) for below, grade, cards in officers if level < below)
        total, goods = potions[0] + potions[1] * level, [potion(c) for c in range(4)]
        yield dict(Level=level, CountryType=COUNTRIES[country], MonsterList=[801 + 10 * country + n for n in range(3)],
                   MonsterCount=min(kills["most"], kills["first"] + level // kills["every"]),
                   DropItemList=[10001 + GRADES.index(grade), *goods],
                   DropItemCount=[cards] + [total // 4] * 4, SoulStoneNums=goods, TotalSoulStoneCount=total,
                   Hp=1, HpRatio=1, Attack=1, AttackRatio=1, SkillCoolTime=0)


@generated
def DGStepReward(steps, diamonds, columns, rows):
    for number, (dungeon, step) in enumerate(product(records(columns, rows), range(1, steps + 1)), 1):
        item, amount = (5002, diamonds[0] + diamonds[1] * step) if step % 5 else (dungeon.ticket, 1)
        yield dict(StepID=number, DGType=dungeon.DGType, StepNum=step, RewardItemID=item, RewardItemCount=amount,
                   RequestCount=dungeon.every * step)


@generated
def Equipment(step, full, top, owned_step, owned_gain, main, owned, MaxLevel, Price, OptionCount):
    for gear in names("gear"):
        kind, number = KINDS[gear.ID // 200], gear.ID % 100
        grade = gear_grade(number)
        stat, first = main[kind]
        worth = first * step ** (min(number, 35) - 1) * ([1] * 7 + top)[grade]
        row = dict(ItemID=gear.ID, ItemName=gear.Name, EquipmentType=kind, ItemGrade=GRADES[grade],
                   ItemStar=(number - 1) % 5 + 1 if number <= 35 else 1,
                   MainStatType=stat, MainStatValue=worth, MainStatPlusValue=full * worth / (MaxLevel[grade] - 1))
        for slot, (stat, first) in enumerate(owned[kind] + [["None", 0]] * (3 - len(owned[kind])), 1):
            worth = first * owned_step ** (number - 1)
            row |= {f"BaseStatType_0{slot}": stat, f"BaseStatValue_0{slot}": worth,
                    f"BasePlusValue_0{slot}": owned_gain * worth}
        yield row | dict(AttackRange=1, ImagePath=gear.ID, EffectImageName="None", MaxLevel=MaxLevel[grade],
                         Price=Price[grade], UpgradePrice=0, OptionCount=OptionCount[grade])


@generated
def EquipmentRandom(grades, stars):
    pools = {level: {n: grade * star / 100 for n, (grade, star) in enumerate(product(percent, stars), 1) if grade}
             for level, percent in enumerate(grades, 1)}
    pools[10] = dict.fromkeys(range(36, 40), 25)
    for (k, kind), (level, pool) in product(enumerate(KINDS), pools.items()):
        for number, share in pool.items():
            yield dict(EquipmentType=kind, RandomLevel=level, ItemID=200 * k + number, Freq01=share)


@generated
def DiceRandom(**group):
    return options("DiceRandomID", **group)


@generated
def EquipOptionRandom(**group):
    return options("OptionID", **group)


@generated
def CosutmeOptionRandom(**group):
    return options("DiceRandomID", **group)


@generated
def Partner(better, MoveSpeed, AttackRange, RangeCharge, cool_time, myth, columns, rows):
    grades = {grade.Grade: grade for grade in records(columns, rows)}
    for officer in names("officers"):
        country, grade = officer.ID // 1000 - 1, grades[officer_grade(officer)]
        more, ranges = 1 + better * ((officer.ID - 1) % 5), AttackRange[officer.AttackType]
        third = (f"{COUNTRIES[country]}CountrySkillCoolTime", cool_time) if grade.Grade in ("A", "S") else ("None", 0)
        plain = [("AttackRatio", grade.RankAbilRatio), ("HpRatio", grade.RankAbilRatio), third]
        abilities = myth[COUNTRIES[country]] if grade.Grade == "SS" else plain
        yield dict(
            PartnerID=officer.ID, PartnerName=officer.Name, PartnerSubName=officer.SubName,
            PartnerCost=grade.PartnerCost, CountryType=country, Grade=grade.Grade, Attack=grade.Attack * more,
            GrowingAttack=grade.GrowingAttack * more, AttackType=officer.AttackType, AttackDelay=grade.AttackDelay,
            MoveSpeed=MoveSpeed[officer.ID % len(MoveSpeed)],
            MaxGrade=grade.MaxGrade, Price=grade.Price, UpgradePrice=0,
            ImagePath=f"{officer.ID}_IDLE", BatchAttackRatio=grade.BatchAttackRatio * more,
            BatchHpRatio=grade.BatchAttackRatio * more, BatchGrowingRatio=grade.BatchGrowingRatio * more,
            AttackRange=ranges[officer.ID % len(ranges)],
            **{f"RankAbil0{n}Type": stat for n, (stat, _) in enumerate(abilities, 1)},
            **{f"RankAbil0{n}Ratio": ratio * more for n, (_, ratio) in enumerate(abilities, 1)},
            RankUpNeedCount=grade.RankUpNeedCount, RangeCharge=RangeCharge, RangeTime=grade.RangeTime,
            IsCritical=grade.Critical != "none", IsSuperCritical=grade.Critical == "IsSuperCritical")


@generated
def PartnerRandom(percent):
    return shares(percent, {officer.ID: officer_grade(officer) for officer in names("officers")})


@generated
def MakePartnerRandom():
    for grade in GRADES[:5]:
        for row in PartnerRandom({grade: 100}):
            yield dict(Grade=grade) | row


@generated
def SkillSpawnRandom(percent):
    return shares(percent, {skill.SkillID: skill.SkillGrade for skill in table("PlayerSkill")})


@generated
def SkillPrayNeed(last, need, value):
    for level in range(1, last + 1):
        yield dict(Level=level, NeedTotalPoint=need * level, AbilValue=value * level, StatType="SkillDamageAmpli")


@generated
def TrainingSchool(last, lines):
    for level in range(last + 1):
        yield dict(Level=level) | {column: max(step, first + step * level) for column, (first, step) in lines.items()}


@generated
def BrotherEnchantRandom(last, base, grade, drop):
    for level in range(1, last + 1):
        yield odds(level, 100 - drop * level) | dict(BaseNeedCount=base * level, AddGradeCount=grade)


@generated
def BrotherRandom(values, up, stats):
    lines = [(0, "CountryDamage", 1, 0)] + [(1, stat, factor, 100 / len(stats)) for stat, factor in stats.items()]
    for number, ((grade, value), (drawn, stat, factor, share)) in enumerate(product(zip(GRADES, values), lines), 1):
        yield dict(RandomID=number, StatNum=drawn, RandomGrade=grade, StatType=stat, StatAbilValue=value * factor,
                   StatUpValue=up * value * factor, percent=share)


@generated
def BrotherEnchantAbil(NeedLevel, stats):
    stages = list(zip(count(1), NeedLevel, cycle(stats.items())))
    for number, (country, (level, need, (stat, value))) in enumerate(product(COUNTRIES, stages), 1):
        yield dict(StatID=number, Level=level, PartnerCountryType=country, NeedLevel=need, StatType=stat,
                   AbilValue=value, MaxLevel=len(stages))


@generated
def HorseEnchant(base, slope, awaken, drop, least):
    for level in range(1, 601):
        fodder = round((base + slope * level) * (awaken if level > 300 else 1))
        yield odds(level, max(least, 100 - drop * ((level - 1) % 300))) | dict(NeedItemCount=fodder)


@generated
def CostumeEnchantRandom(last, start, least, feathers):
    for level in range(1, last + 1):
        yield odds(level, max(least, start - level)) | dict(BaseNeedCount=feathers + level // 10)


@generated
def RewardChart(calendars, festival, page_steps, rise, tracks, columns, rows):
    def page(name, title, steps, **cells):
        return dict(Reward_Step=name, Product_ID="None", UI_Name=title, UI_Detail=title, SubTitleName=title,
                    MenuType="Pass", MainType="None", SubType="None", PremiumConditionType="None",
                    Condition="Attendance", UnLockConditionNum=0, StartConditionNum=0, ConditionNum=1, ItemCount=steps,
                    LockContentType="None", StartTime="None", EndTime="None") | cells

    def track(prefix, steps, times, usual, fifth):
        usual, fifth = cycle(usual), cycle(fifth)
        rewards = (next(usual if step % 5 else fifth) for step in range(1, steps + 1))
        return {f"{prefix}{step}": [item, int(count * times + 0.5)] for step, (item, count) in enumerate(rewards, 1)}

    for menu in records(columns, rows):
        for number, start in enumerate(range(0, menu.last, page_steps * menu.every), 1):
            steps = min(page_steps, (menu.last - start) // menu.every)
            times, goods = 1 + rise * (number - 1), tracks[menu.MainType]
            yield page(f"{menu.claims}_01_{number:02}", menu.title, steps, UI_Detail=menu.detail,
                       Product_ID=f"pass_{menu.product}_{number}", SubTitleName=f"제{number}권",
                       MainType=menu.MainType, SubType=f"Page{number}", PremiumConditionType="Purchase",
                       Condition=menu.Condition, UnLockConditionNum=start, StartConditionNum=start,
                       ConditionNum=menu.every, LockContentType=menu.LockContentType,
                       **track("", steps, times, **goods["free"]), **track("P", steps, times, **goods["paid"]))
    steps, goods = festival["ItemCount"], tracks["Festival"]
    yield page("Festival_Pass", "축제", steps, **festival, **track("", steps, 1, **goods["free"]),
               **track("P", steps, 1, **goods["paid"]))
    for name, calendar in calendars.items():
        days = {str(day): calendar["usual"] for day in range(1, calendar["days"] + 1)} | calendar["named"]
        yield page(name, calendar["title"], calendar["days"], MenuType=calendar["MenuType"]) | days


def expand(name, groups):
    try:
        return list(GENERATED[name](**{key: x for key, x in groups.get(name, {}).items() if key != "rule"}))
    except (TypeError, LookupError, AttributeError) as fault:  # a parameter, or a part of one, is missing
        raise Slip(f"{name}.csv cannot be made of its group in balance.json and of names/: {fault!r}") from fault


def main(check):
    groups, stale = parameters(), []
    for name in GENERATED:
        path, wanted = TABLES / f"{name}.csv", encode(expand(name, groups))
        if not path.exists() or path.read_bytes() != wanted:
            stale.append(path.name)
            if not check:
                path.write_bytes(wanted)
    if stale and check:
        sys.exit(f"{', '.join(stale)}: not what the parameters give. Edit content/balance/, then run its generate.py.")
    print(f"{len(GENERATED)} generated tables; written anew: {', '.join(stale) or 'none'}")


if __name__ == "__main__":
    if sys.argv[1:] not in ([], ["--check"]):
        sys.exit(__doc__)
    try:
        main(check=bool(sys.argv[1:]))
    except Slip as slip:
        sys.exit(str(slip))
