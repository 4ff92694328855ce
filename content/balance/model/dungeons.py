"""How far player `p` gets in the dungeons, and what they pay him."""
import math
from collections import Counter

from model.assumed import DIAMONDS, DICE, DUNGEONS, GOLD, POTIONS
from model.fight import damage, strength
from model.tables import entries

CURVE_FROM = {"DG01": (0, 30, 60, 100, 150, 200, 300, 350, 400, 500), "DG05": (0, 30, 60, 100, 150)}  # kills


def foe(t, name, n, stat="HP"):
    """Health (HP) or attack (ATK) of a dungeon's enemies after n kills, or at its step n."""
    if name in CURVE_FROM:
        edge = max(edge for edge in CURVE_FROM[name] if n >= edge)
        return t.curve(f"{name}_{edge}_{stat}" if edge else f"{name}_{stat}", n + 1)
    grow = t.const.get(f"CONST_{name}_DIFFICULT_{'HP' if stat == 'HP' else 'ATTACK'}", 1)
    free = {"DG02": n, "DG03": 31, "DG04": 19}.get(name, 0)
    return t.curve(f"{name}_{stat}", n + 1 if name in ("DG03", "DG04") else 1) * grow ** max(0, n - free)


def explore(p, s):
    """Raises the record of every dungeon to what today's strength allows."""
    t, pace, best, book = p.t, p.t.fight.pace, p.record, 1 + s["DungeonAttack"]
    strike, long = damage(p, s) * book, strength(p, s, boss=False) * book
    fought = 30 - t.fight.approach
    best["DG02"] = max(best["DG02"], long * fought)
    for row in t.rows["DG03"][best["DG03"]:t.kinds["DG03"].MaxLevel]:
        if row.MonsterCount * (pace["DG03"] + foe(t, "DG03", row.Level) / strike) > 29:
            break
        best["DG03"] = row.Level
    while best["DG04"] < t.kinds["DG04"].MaxLevel and foe(t, "DG04", best["DG04"] + 1) / long <= fought:
        best["DG04"] += 1

    # Half a minute, and some time more for every kill; DG06 sends its enemies in pairs.
    dragon = 1 + 5 * s["element"] / t.const["CONST_ELEMENT_ATK_MAX_COST"]
    races = (("DG01", strike, t.const["CONST_DG01_ADDTIME"], 1), ("DG05", damage(p, s, alone=True) * book, 0, 1),
             ("DG06", strike, 0.5, 2), ("DG07", strike, 0.1, 1), ("DG08", strike * dragon, 0.25, 1))
    for name, hit, more, pack in races:
        left, kills = 30.0, 0
        while kills < 999 and (left := left + more - pace[name] - foe(t, name, kills) / hit) >= 0:
            kills += 1
        best[name] = max(best[name], pack * kills)


def danger(p, s):
    """The largest share of his health that a dungeon run at the record costs the lord."""
    def lost(name):
        crowd = {"DG02": 1, "DG04": 1, "DG06": 2}.get(name, p.t.fight.enemies_in_reach)
        wait = p.t.fight.lord_clip if name in ("DG04", "DG06") else p.t.rows["Stage"][0].AttackWait  # these never rest
        step = p.record[name] // 2 if name == "DG06" else p.record[name]
        return crowd * 30 / wait * foe(p.t, name, step, "ATK") / s["hp"]
    return max(map(lost, DUNGEONS))


def loot(p, name):
    """What one run or sweep pays at the record."""
    t, level = p.t, p.record[name]
    if level < 1:
        return {}
    if name == "DG03":
        row = t.rows["DG03"][level - 1]
        return {POTIONS: row.TotalSoulStoneCount, entries(row.DropItemList)[0]: entries(row.DropItemCount)[0]}

    row = t.rows["DG01"][0] if name == "DG01" else t.dungeons[name]

    def amount(good, base, plus):
        if name == "DG01":
            if good == GOLD:
                return base + t.curve("DG01_GOLD", level)
            return min(1000 if good in (DIAMONDS, DICE) else math.inf, base + plus * level)
        if name == "DG02":
            return t.curve("DG02_REWARD", 1 + max(0, math.floor(math.log2(level / row.Hp)) + 1))
        if name == "DG05":
            return t.curve("DG05_REWARD", level)
        return base + plus * (level - 1 if name == "DG04" else level ** 2)

    drops = zip(*map(entries, (row.DropItemList, row.DropItemBaseCounts, row.DropItemPlusCounts)))
    return {good: amount(good, base, plus) for good, base, plus in drops}


def prizes(p):
    """What the daily and the weekly leaderboard of DG02 pay him a day, at his place among the sample players."""
    score, paid = math.log10(max(1, p.record["DG02"])) * p.t.const["CONST_RANK_LOG_VALUE"], Counter()
    for board in p.t.rows["Leaderboards"]:
        if board["title"].startswith("DG02"):
            place = 1 + sum(getattr(rival, board["column"]) > score for rival in p.t.rows["Rivals"])
            for bracket in board["rewards"]:
                if bracket["startRank"] <= place <= bracket["endRank"]:
                    paid[bracket["item"]] += bracket["count"] / (7 if board["period"] == "week" else 1)
    return paid
