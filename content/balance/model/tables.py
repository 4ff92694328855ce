"""The design tables as the game gets them, and what follows from them alone."""
import json
import math
from bisect import bisect_right
from collections import Counter, namedtuple
from functools import cache, partial
from itertools import accumulate

from model.assumed import DICE_WANTED, FIGHT, POTIONS
from sheets import GRADES, KINDS, TABLES, WORLD, read, table, value

BANDS = (40, 60, 90, 120, 150, 180, 210, 240, 270, 300, 330, 360, 390, 420, 450)
TRAINING = ("ATK", "HP", "HPRecorver", "CP", "CR", "RangeAttackRatio", "SpecialAttackPer", "SpecialAttackRatio")
DUNGEON_OF = {2024: "DG02", 4025: "DG04", 4026: "DG06", 4027: "raid", 4028: "DG07", 4032: "DG08"}  # by first monster

# The skills of one grade: how many, their share of the draws, what levels cost, and one of each kind for all.
SkillGrade = namedtuple("SkillGrade", "count share ladder attack weakening passive")


def load():
    boards = json.loads((WORLD / "leaderboards.json").read_text(encoding="utf-8"))
    others = {"Fight": [FIGHT], "Leaderboards": boards, "Rivals": read(WORLD / "players.csv")}
    return {path.stem: table(path.stem) for path in TABLES.glob("*.csv")} | others


@cache
def entries(cell):
    return [value(entry) for entry in str(cell).split(",")]


@cache
def rewards(cell):
    return {reward["Id"]: reward["Count"] for reward in json.loads(cell)}


def slots(row, count, *patterns):
    """The cells of numbered columns, a tuple for each number."""
    return [tuple(getattr(row, pattern.format(n)) for pattern in patterns) for n in range(1, count + 1)]


def where(rows, **cells):
    return [row for row in rows if all(getattr(row, column) == cell for column, cell in cells.items())]


class Ladder:
    """Levels bought one after another: how far a sum of goods reaches."""

    def __init__(self, cost, top):
        self.sums = list(accumulate(cost(level) for level in range(1, top + 1)))

    def level(self, spent):
        return bisect_right(self.sums, spent)


class Tables:
    def __init__(self, rows):
        self.rows, self.fight = rows, rows["Fight"][0]
        self.curves = {kind: factors for kind, *factors in rows["Expression"]}
        self.const = dict(rows["ConstValue"])
        self.opens = {row.ContentType: (row.LockType, row.OpenValue) for row in rows["ContentLock"]}
        self.items = {row.ItemID: row for row in rows["Item"]}
        self.line = {kind: self.stage_line(kind) for kind in ("BossHP", "BossATK", "NormalHP", "NormalATK")}
        self.drops = [slots(row, 8, "DropItemNum0{}", "DropItemPer0{}", "DropItemCount0{}") for row in rows["Stage"]]
        self.dungeons = {DUNGEON_OF.get(entries(row.MonsterIDs)[0], "DG05"): row for row in rows["DG02"]}
        self.kinds = {row.StageType: row for row in rows["StageInfo"]}
        self.passes = {(page.Condition, page.StartConditionNum + n * page.ConditionNum):  # the free track
                       dict([entries(getattr(page, f"step{n}"))])
                       for page in where(rows["RewardChart"], MenuType="Pass") for n in range(1, page.ItemCount + 1)}
        self.read_lord(rows)
        self.read_gear(rows)
        self.read_officers(rows)
        self.read_skills(rows)

    def read_lord(self, rows):
        spirit, book, fodder = rows["Pagi"][0], rows["Book"][0], rows["HorseEnchant"]
        self.level = Ladder(lambda l: self.curve("LevelExp", l + 1), 6000)
        self.training = [Ladder(partial(self.curve, "Training" + kind), row.MaxLevel or 90000)
                         for row, kind in zip(rows["Training"], TRAINING)]
        self.ranks = Ladder(lambda l: 6 * self.rank_cost(l), rows["Rank"][-1].UnlockLevel)
        self.horse = Ladder(lambda l: 6 * fodder[l - 1].NeedItemCount * 100 / fodder[l - 1].Success, len(fodder))
        self.spirit = Ladder(lambda l: 6 * (spirit.AddNeedCount * (l - 1) + spirit.NeedCount * l), spirit.MaxLevel)
        self.books = Ladder(lambda l: 6 * (book.NeedCount + book.AddNeedCount * (l - 1)), book.MaxLevel)
        self.dragon = where(rows["Dragon"], DragonType="Fire")
        self.dragons = Ladder(lambda l: 5 * self.dragon_cost(l), self.dragon[-1].MaxLevel)
        self.costumes, self.wardrobe = self.costume_plan(where(rows["Costume"], IsRankItem="False", SetItem=0))
        self.luck = {stat: self.dice_luck(stat) for stat in DICE_WANTED}
        self.horse_bands = [(row.Upgrade, slots(row, 3, "StatType_0{}", "BaseStatValue_0{}", "UpStatValue_0{}"))
                            for row in rows["HorseStat"]]

    def read_gear(self, rows):
        self.gear = {kind: [None] + where(rows["Equipment"], EquipmentType=kind) for kind in KINDS}  # by number
        self.owned = {kind: [slots(row, 2, "BaseStatType_0{}", "BaseStatValue_0{}") for row in self.gear[kind][1:36]]
                      for kind in KINDS}
        self.enchant = [Ladder(lambda l: row.Price * l, row.MaxLevel - 1) for row in self.gear["Weapon"][1::5]]
        self.pools = {(kind, level): where(rows["EquipmentRandom"], EquipmentType=kind, RandomLevel=level)
                      for kind in KINDS for level in range(1, 8)}
        self.summon_levels = list(accumulate(row.NeedCount for row in where(rows["RandomReward"], RandomType="Weapon")))
        self.awakening = [(getattr(rows["EquipmentChowal"][0], f"NeedChowalCount0{n}"),
                           getattr(rows["EquipmentChowal"][0], f"UpAbilValue0{n}")) for n in range(2, 6)]

    def read_officers(self, rows):
        grades = GRADES[:6]
        self.officers = [where(rows["Partner"], Grade=grade)[0] for grade in grades]  # the weakest stands for all
        self.drill = [Ladder(lambda l: row.Price * l, row.MaxGrade - 1) for row in self.officers]
        self.officer_shares = self.shares("PartnerRandom")
        self.sets = [where(rows["DoGam"], Grade=grade) for grade in grades]
        self.troops = where(rows["PartnerBatchEnchant"], PartnerCountryType="Wee")
        tops = [self.const[f"CONST_MAX_BATCH_{'BASE_' * row.StatType.endswith('Plus')}ENCHANT_LEVEL"]
                for row in self.troops]
        self.troop = [Ladder(lambda l: 4 * (1 + row.AppendNeedCount * (l - 1)), int(top))
                      for row, top in zip(self.troops, tops)]
        self.bonds = Ladder(lambda l: 4 * self.bond_cost(rows["BrotherEnchantRandom"][l - 1]), 24)
        self.bond_options = where(rows["BrotherRandom"], StatNum=1, StatType="AttackRatio")  # by grade

    def read_skills(self, rows):
        self.skills, shares = {}, self.shares("SkillSpawnRandom")
        for grade in "CBAS":
            own = where(rows["PlayerSkill"], SkillGrade=grade)
            ladder = Ladder(lambda l: own[0].BaseNeedCount + 2 * (l - 1), own[0].MaxLevel - 1)
            kinds = (where(own, SkillRealType="Attack"), where(own, DebuffType="Weakness"),
                     where(own, BuffType="AttackRatio", CheckTime="None", BuffTime=-1))
            self.skills[grade] = SkillGrade(len(own), shares[grade], ladder, *(kind[0] for kind in kinds))

    def shares(self, draw):
        """The share of each grade in a draw, of 1."""
        shares = Counter()
        for row in self.rows[draw]:
            shares[self.items[row.ItemID].Grade] += row.Freq01 / 100
        return shares

    def unpacked(self, goods):
        """Bundles opened, and the potions of all countries as one good."""
        plain = Counter()
        for good, count in goods.items():
            for each in entries(self.items[good].ArrayItem) if self.items[good].ItemType == "Array" else [good]:
                plain[POTIONS if each in range(POTIONS, POTIONS + 20, 5) else each] += count
        return plain

    def curve(self, kind, x):
        a, b, c = self.curves[kind]
        return c * x + a * x ** b

    def stage_line(self, kind):
        """Values for x = stage + 1: the curve up to 20, from there one factor a stage."""
        values = [0.0] + [self.curve(kind, x) for x in range(1, 21)]
        for step in range(1, len(self.rows["Stage"])):
            band = next((band for band in BANDS if step < band - (20 if band <= 60 else 30)), 450)
            key = {"BossHP": f"DIFF_{band}", "NormalHP": f"NORMAL_DIFF_{min(band, 120)}"}.get(kind, f"ATK_DIFF_{band}")
            values.append(values[-1] * self.const["CONST_STAGE_" + key])
        return values

    def rank_cost(self, level):
        cost = self.curve("RankNeedCount", level)
        if level > 500:
            band = min(1250, (level - 1) // 50 * 50)
            cost += (self.const[f"CONST_RANK_NEED_{band}"] if band >= 850 else 100) * (level - 500)
        return cost

    @staticmethod
    def bond_cost(row):
        """Ink for one level of an officer of grade A, failures included."""
        return (row.BaseNeedCount + 3 * row.AddGradeCount * (row.Level - 1)) * 100 / row.Success

    def dragon_cost(self, level):
        passed = [row for row in self.dragon[1:] if row.MaxLevel < level]
        now = self.dragon[1 + len(passed)]
        return sum(row.LevelNeedCount * row.MaxLevel for row in passed) + now.LevelNeedCount * level

    def costume_plan(self, costumes):
        """Feathers step by step, and the stats after each: buy a costume, raise it to 15, buy the next; at last all
        to the top."""
        numbers, odds = range(len(costumes)), self.rows["CostumeEnchantRandom"]
        order = [(i, level) for i in numbers for level in range(15)]
        order += [(i, level) for level in range(15, costumes[0].MaxLevel) for i in numbers]
        steps, wardrobe = [], [Counter()]
        for i, level in order:
            attempt = odds[level - 1]
            steps.append(attempt.BaseNeedCount * 100 / attempt.Success if level else costumes[i].NeedCount)
            stats = wardrobe[-1].copy()
            for stat, opens, first, more in slots(costumes[i], 6, "GetAbilType0{}", "Abil0{}Open", "GetAbilValue0{}",
                                                  "PlusAbilValue0{}"):
                stats[stat] += first if level + 1 == opens else more * (level + 1 > opens)
            wardrobe.append(stats)
        return Ladder(lambda n: steps[n - 1], len(steps)), wardrobe

    def dice_luck(self, stat):
        """From the best grade down: the chance that a die shows a wanted stat of it or better, and its least value."""
        best_first = where(self.rows["DiceRandom"], StatType=stat)[::-1]
        chances = accumulate(row.Percent / 100 * len(DICE_WANTED) for row in best_first)
        return list(zip(chances, (row.MinValue for row in best_first)))

    def best_roll(self, stat, rolls):
        """Value to expect of a die after so many rolls, the best one kept."""
        (rare, best), *others = self.luck[stat]
        if rare * rolls >= 1:
            return best * (2 - 1 / rare / rolls)  # the best grade reaches twice its low end
        for chance, least in others:
            if chance * rolls >= 1:  # between two grades by logarithm
                return least + (best - least) * math.log(chance * rolls) / math.log(chance / rare)
            rare, best = chance, least
        return best * rare * rolls
