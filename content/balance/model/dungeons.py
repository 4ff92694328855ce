"""How far player `p` gets in the dungeons, and what they pay him."""
import math
from collections import Counter
from itertools import takewhile

from model.assumed import DIAMONDS, DICE, DUNGEONS, GOLD, POTIONS
from model.fight import in_reach, strength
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


def seconds(p, s, name, level):
    """What a level of DG03 or DG04 takes."""
    t = p.t
    wearing = foe(t, name, level) / strength(p, s, boss=name == "DG04", crowd=name == "DG03") / (1 + s["DungeonAttack"])
    if name == "DG04":
        return t.fight.approach + wearing
    return t.fight.approach + t.rows[name][level - 1].MonsterCount * max(t.fight.pace[name], t.fight.waste + wearing)


def explore(p, s, name, runs):
    """Raises a dungeon's record as far as his strength allows. In DG03 and DG04 a run opens one level."""
    t, best = p.t, p.record
    hit = strength(p, s, boss=False, alone=name == "DG05") * (1 + s["DungeonAttack"])
    if name == "DG02":
        best[name] = max(best[name], hit * (30 - t.fight.approach))
    elif name in ("DG03", "DG04"):
        for _ in range(runs):
            best[name] += best[name] < t.kinds[name].MaxLevel and seconds(p, s, name, best[name] + 1) <= 30
    else:  # half a minute, and some time more for every kill; DG06 sends its enemies in pairs
        more = {"DG01": t.const["CONST_DG01_ADDTIME"], "DG06": 0.5, "DG07": 0.1, "DG08": 0.25}.get(name, 0)
        hit *= 1 + (name == "DG08") * 5 * s["element"] / t.const["CONST_ELEMENT_ATK_MAX_COST"]
        left, kills = 30.0, 0
        while kills < 999 and (left := left + more - t.fight.pace[name] - foe(t, name, kills) / hit) >= 0:
            kills += 1
        best[name] = max(best[name], kills * (2 if name == "DG06" else 1))


def spare_levels(p, s):
    """How many levels beyond his record he could win, in the easier one of DG03 and DG04."""
    def spare(name):
        levels = range(p.record[name] + 1, p.t.kinds[name].MaxLevel + 1)
        return len(list(takewhile(lambda level: seconds(p, s, name, level) <= 30, levels)))
    return max(spare("DG03"), spare("DG04"))


def danger(p, s):
    """The largest share of his health that a dungeon run at the record costs the lord."""
    def lost(name):
        crowd = {"DG02": 1, "DG04": 1, "DG06": 2}.get(name) or in_reach(p, name, 1)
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
