"""A player in expected values: what he owns, earns and buys, visit after visit."""
import math
from bisect import bisect_right
from collections import defaultdict
from itertools import accumulate

from model.assumed import (DIAMONDS, DUNGEONS, FEATHERS, FIRST_DAY, GOLD, HUNT_HOURS, HUNTS, PATHS, REPEATS_A_DAY, STONES,
                           SUMMONS_WANTED, TABS, TEN_MINUTES_GIFT, TICKETS, TRACKS_A_DAY)
from model.dungeons import danger, explore, loot, prizes, spare_levels
from model.fight import boss_fight, element, farm, shown_power, strength
from model.growth import lord
from model.tables import entries, rewards, where
from sheets import GRADES, KINDS

LADDERS = ("horse", "costumes", "spirit", "books", "dragons")  # the paths that a diary shows by their level


class Player:
    def __init__(self, tables, habits):
        self.t, self.habits = tables, habits
        self.leaves = ""  # the growth path that he leaves out
        self.days, self.day, self.today = 0, 0.0, -1  # days lived, with fraction, and the last whose gifts he took
        self.last_seen = 0  # minute
        self.clock, self.events, self.young = 0.0, [], True  # seconds played, and what happened at which
        self.clear, self.level, self.rank, self.points, self.quest = 0, 1, 0, 0, 0
        self.exp, self.friends, self.kills = 0.0, 0.0, 0.0
        self.cheer, self.cheer_kills = 0.0, 0.0  # the buff of watched ads, and the kills that raise it
        self.purse, self.spent, self.record = defaultdict(float), defaultdict(float), defaultdict(int)
        self.pulls, self.copies = defaultdict(float), defaultdict(float)  # by summon tab; skills by grade
        self.passed = defaultdict(int)  # the level and the stage up to which the passes have paid
        self.trained, self.casts, self.team = [0.0] * 8, [], []
        self.items = {kind: [0.0] * 37 for kind in KINDS}  # copies by number; 36 stands for all four SSSS
        self.items["Weapon"][1] = 1.0
        self.worn = {kind: (int(kind == "Weapon"), 1) for kind in KINDS}  # number and level
        self.forged = {kind: [0, 0.0] for kind in KINDS}  # number and the stones in it
        self.met, self.spare, self.woken, self.drill = ([0.0] * 6 for _ in range(4))  # officers, by grade

    def on(self, path):
        return path != self.leaves

    def is_open(self, content):
        lock, value = self.t.opens[content]
        return {"Stage": self.clear, "Quest": self.quest + 1, "RankUp": self.rank}[lock] >= value

    def gain(self, goods, times=1.0):
        for good, count in self.t.unpacked(goods).items():
            if good in TICKETS:
                tab, draws = TICKETS[good]
                self.pull(tab, draws * count * times)
            elif self.t.items[good].ItemType in ("Partner", "PartnerRandom"):
                self.meet(GRADES.index(self.t.items[good].Grade), count * times)
            else:
                self.purse[good] += count * times

    def pull(self, tab, n):
        """So many draws of a tab, every item in its share."""
        before, self.pulls[tab] = self.pulls[tab], self.pulls[tab] + n
        if tab == "Partner":
            for grade, share in self.t.officer_shares.items():
                self.meet(GRADES.index(grade), n * share)
        elif tab == "Skill":
            for name, grade in self.t.skills.items():
                self.copies[name] += n * grade.share * self.on("skills")
        elif self.on("gear"):
            items = self.items[tab]
            for row in self.t.pools[tab, bisect_right(self.t.summon_levels, before)]:
                items[row.ItemID % 100] += n * row.Freq01 / 100
            for number in range(1, 36):  # five spare copies make one of the next
                extra = max(0.0, items[number] - 1)
                items[number] -= extra
                items[number + 1] += extra / 5

    def item_worth(self, kind, number, level):
        """Its main value, awakening included."""
        if not number:
            return 0.0
        row = self.t.gear[kind][number]
        worth = row.MainStatValue + row.MainStatPlusValue * (level - 1)
        if number > 35:
            needs, gains = zip(*self.t.awakening)
            worth *= sum(gains[:bisect_right(list(accumulate(needs)), self.items[kind][36] / 4 - 1)]) or 1
        return worth

    def forge(self, kind, stones):
        """Stones go to the best item held; it is worn as soon as it beats the old one."""
        if best := max((n for n in range(1, 37) if self.items[kind][n] >= 1), default=0):
            if best != self.forged[kind][0]:
                self.forged[kind] = [best, 0.0]
            self.forged[kind][1] += stones
            level = 1 + self.t.enchant[(best - 1) // 5].level(self.forged[kind][1])
            if self.item_worth(kind, best, level) >= self.item_worth(kind, *self.worn[kind]):
                self.worn[kind] = (best, level)

    def meet(self, grade, cards):
        if self.on("officers"):
            self.met[grade] += cards
            self.spare[grade] += cards

    def held(self, grade):
        """Different officers of a grade: there are 20, and cards come at random."""
        return int(20 * (1 - 0.95 ** self.met[grade]) + 0.5)

    def fuse(self):
        """A third of the spare cards awakens officers, four by four the others are fused; S only awakens."""
        for grade, (name, chance) in enumerate(self.t.rows["PartnerFusionRandom"]):
            extra = max(0.0, self.spare[grade] - self.held(grade))
            self.spare[grade] -= extra
            room = self.held(grade) * self.t.officers[grade].RankUpNeedCount * (3 if grade < 3 else 6)
            wake = min(extra if name == "S" else extra / 3, max(0.0, room - self.woken[grade]))
            self.woken[grade] += wake
            consoled = (1 - chance) / self.t.const[f"CONST_{name}_FUSION_REWARD_COUNT"]
            self.meet(grade + 1, (extra - wake) / (3 + chance) * (chance + consoled))

    def summon(self):
        """Diamonds go to the open summon tabs."""
        tabs = [name for name, tab in TABS.items() if self.is_open(tab.content)]
        if tabs and self.purse[DIAMONDS] >= 300:
            share = self.purse.pop(DIAMONDS) * (1 - self.habits.waste) / sum(SUMMONS_WANTED[name] for name in tabs)
            for name in tabs:
                self.pull(name, share * SUMMONS_WANTED[name] / TABS[name].price)

    def spend(self):
        """Every good goes where it belongs, less what the player's habits waste."""
        t = self.t
        self.level = 1 + t.level.level(self.exp)
        for condition, reached in (("Level", self.level), ("Stage", self.clear)):
            while self.passed[condition] < reached:
                self.passed[condition] += 1
                self.gain(t.passes.get((condition, self.passed[condition]), {}))
        if self.on("points"):
            self.points = (self.level - 1) * (1 - self.habits.waste / 2)
        goods = {path: self.purse.pop(good, 0.0) * (1 - self.habits.waste) for path, (good, content) in PATHS.items()
                 if good and self.on(path) and (not content or self.is_open(content))}
        for path, amount in goods.items():
            self.spent[path] += amount
        self.rank = bisect_right([row.UnlockLevel for row in t.rows["Rank"]], t.ranks.level(self.spent["ranks"])) - 1

        weights = [(3.0 if row.StatID < 3 else 0.5) * (self.rank >= row.ConditionID and gold < ladder.sums[-1])
                   for row, ladder, gold in zip(t.rows["Training"], t.training, self.trained)]
        share = goods.get("training", 0) / sum(weights)
        self.trained = [gold + share * weight for gold, weight in zip(self.trained, weights)]
        if "gear" in goods:
            for kind in KINDS:
                self.forge(kind, goods["gear"] / 4)
        if self.team and "officers" in goods:
            for _ in range(4):  # always the cheapest gain
                cheapest = min((GRADES.index(row.Grade) for _, row in self.team), key=self.drill_price)
                self.drill[cheapest] += goods["officers"] / 4

    def drill_price(self, grade):
        row, level = self.t.officers[grade], self.t.drill[grade].level(self.drill[grade] / max(1, self.held(grade)))
        return row.Price * (1 + level) / (row.GrowingAttack + row.BatchGrowingRatio)

    def earn(self, kills, s, stage):
        t, c = self.t, self.t.const
        fresh = self.level < c["CONST_CHOBO_END_LEVEL"] and c["CONST_CHOBO_EVENT"] > 0

        def paid(what):
            newcomer = 1 + fresh * c[f"CONST_CHOBO_{what.upper()}_RATIO"]
            more = (1 + s[f"{what}GetRatio"] + self.cheer / 2) * (1 + s[f"Pagi{what}Ratio"])
            return kills * t.curve(f"Get{what}", stage) * more * newcomer

        self.purse[GOLD] += paid("Gold")
        self.exp += paid("Exp")
        luck = 1 + s["ItemGetRatio"] + fresh * c["CONST_CHOBO_ITEM_RATIO"]
        self.gain({good: min(1, percent / 100 * luck) * count * (1 + s["EnchantStoneGetRatio"] * (good == STONES))
                   for good, percent, count in t.drops[stage - 1] if count}, kills)
        self.kills += kills
        if self.on("officers"):
            self.friends += kills * sum(here for here, _ in self.team) / 4

    def daily(self):
        """What is there once a day: attendance, missions, the knowledge box, prizes, free runs and summons."""
        t, h = self.t, self.habits
        self.today = int(self.day)
        self.gain(TRACKS_A_DAY, h.missions)
        self.gain(FIRST_DAY, h.missions * (self.today == 0))
        for row in where(t.rows["NewbieEventMission"] + t.rows["SpawnEventMission"], EventDay=self.today + 1):
            self.gain(rewards(row.RewardItem), h.missions)
        week = where(t.rows["RewardChart"], Reward_Step="New_Reward")[0]
        if self.today < week.ItemCount:
            self.gain(dict([entries(getattr(week, f"step{self.today + 1}"))]))
        for row in t.rows["Mission"]:
            times = REPEATS_A_DAY.get(row.MissionContentType, 0) if row.MissionType == "Repeat" else 1 + h.ads
            self.gain(rewards(row.RewardItem), h.missions * times)
        self.gain(h.gifts)
        if self.is_open("DG07"):
            levels = 6 * t.books.level(self.spent["books"])
            box = [row for row in t.rows["BookRankReward"] if row.RankNeedCount <= levels][-1]
            self.purse[FEATHERS] += (box.MinCount + box.MaxCount) / 2
        if self.today and self.is_open("DG02"):  # for yesterday's runs
            self.gain(prizes(self), h.missions)
        for name in self.dungeons():  # one more run a day is free for an ad
            self.gain(loot(self, name), h.ads)
        for name, tab in TABS.items():
            if self.is_open(tab.content):
                self.pull(name, tab.ads * h.ads)
        self.fuse()

    def dungeons(self):
        return [name for name in DUNGEONS if self.is_open("DungeonMenu" if name == "DG01" else name)]

    def raid(self, s):
        """Keys go to the open dungeons, and tickets to quick subjugations."""
        if hours := self.purse.pop(HUNTS, 0) * HUNT_HOURS:
            self.earn(hours * 3600 * self.t.const["CONST_OFFLINE_MONSTER_COUNT"], s, self.clear + 1)
        for name in self.dungeons():
            key = self.t.kinds[name].NeedItem
            if runs := int(self.purse[key]):
                self.purse[key] -= runs
                explore(self, s, name, runs)
                self.gain(loot(self, name), runs)

    def follow(self):
        """Guide quests: claims what is done and does what is asked, for a minute at most."""
        trained = [ladder.level(gold) for ladder, gold in zip(self.t.training, self.trained)]
        counted = {"StageClear": self.clear, "DefeatEnemy": self.kills, "LevelUp": self.level, "RankUp": self.rank,
                   "TrainingAttack": trained[0], "TrainingHp": trained[1],
                   "HorseStat": 6 * self.t.horse.level(self.spent["horse"])}
        start = self.clock
        for row in self.t.rows["Quest"][self.quest:]:
            kind = row.QuestType
            if self.clock - start >= 60 or counted.get(kind, math.inf) < row.RequestCount:
                break
            self.clock += 40 if kind.startswith("DG") else 3 if kind in counted and kind != "RankUp" else 12
            self.gain(rewards(row.RewardItem))
            self.quest += 1
            self.events.append((self.clock, kind, self.quest))

    def visit(self, minutes, away):
        """Comes back, collects, buys, beats bosses as far as it goes, farms for the rest."""
        t, c = self.t, self.t.const
        if away:
            kills = min(away * 60, c["CONST_OFFLINE_MAX_OFFLINETIME"]) * c["CONST_OFFLINE_MONSTER_COUNT"]
            self.earn(kills, lord(self), self.clear + 1)
        end, lost, ad = self.clock + minutes * 60.0, False, self.habits.ads > 0 and self.is_open("AdsMenu")
        while self.clock < end:
            if self.young and self.clock > 600:
                self.young = False
                self.gain(TEN_MINUTES_GIFT)
            if self.today < int(self.day) and self.is_open("MissionMenu"):
                self.daily()
            self.summon()
            self.spend()
            self.cheer = ad * (1 + 0.1 * int(math.sqrt(self.cheer_kills / 250)))
            s = lord(self)
            self.follow()
            self.raid(s)
            takes, bears = boss_fight(self, s, self.clear + 1) if self.clear + 1 < len(t.rows["Stage"]) else (99, 0)
            if takes <= 30 and bears >= 1:
                lost = False
                self.clock += takes + t.fight.between_bosses
                self.clear += 1
                self.events.append((self.clock, "stage", self.clear))
                step = 10 if self.clock < 1200 else 0  # beginners look around between bosses
            else:
                self.clock += 0 if lost else 36  # one try that fails
                lost = True
                step = 15 if self.day < 0.5 else 60 if self.day < 3 else 200
            if step:
                near = {max(1, self.clear + back) for back in (1, -4, -19)}  # he farms where the gold is best
                stage = max(near, key=lambda n: farm(self, s, n) * t.curve("GetGold", n))
                kills = farm(self, s, stage) * step / 60
                self.earn(kills, s, stage)
                self.cheer_kills += kills * ad
                self.clock += step
        self.cheer = 0.0

    def live(self, days):
        """So many more days; one line of his diary for each."""
        diary, t, habits = [], self.t, self.habits
        for _ in range(days):
            for hour in habits.hours:
                now = self.days * 1440 + hour * 60
                self.day = (now - habits.hours[0] * 60) / 1440
                self.visit(habits.minutes, now - self.last_seen if self.last_seen else 0)
                self.last_seen = now + habits.minutes
            self.days += 1
            s = lord(self)
            diary.append(dict(
                day=self.days, stage=self.clear + 1, level=self.level, rank=self.rank, power=shown_power(self, s),
                summons=sum(self.pulls.values()), training=t.training[0].level(self.trained[0]),
                gear=max(number for number, _ in self.worn.values()),
                officer=max(((g, GRADES[g]) for g in range(6) if self.held(g)), default=(0, "-"))[1],
                **{path: getattr(t, path).level(self.spent[path]) for path in LADDERS},
                damage=strength(self, s) * element(self, s, len(t.rows["Stage"])), health=s["hp"],
                danger=danger(self, s), spare=spare_levels(self, s), gold=self.purse[GOLD], quest=self.quest))
        return diary
