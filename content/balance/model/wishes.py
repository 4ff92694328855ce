"""What the balance is meant to achieve, and the plays that measure it."""
import copy
import math
from functools import cache

from model.assumed import NEWCOMER, PATHS, PLAYERS, TICKETS
from model.player import Player
from model.tables import TRAINING, Tables, load, rewards

DAYS = {"careless": 600, "average": 330, "careful": 240, "paying": 210, "rich": 120}
# Days without one growth path: the least and the most of his damage that this may cost a player. In expected values a
# new grade comes to all kinds of gear, or to the officers of all countries, at once: a single month may hold 60 %.
SPANS = {(30, 120): (0.15, 0.8), (210, 240): (0.01, 0.5), (90, 120): (0.02, 0.6), (30, 60): (0.1, 0.6)}


@cache
def tables():
    return Tables(load())


def career(name):
    return Player(tables(), PLAYERS[name]).live(DAYS[name])


def first_hours():
    """Minutes at which a newcomer, who plays on, wins stages and claims guide quests."""
    p = Player(tables(), NEWCOMER)
    p.live(1)
    return [(clock / 60, kind, number) for clock, kind, number in p.events]


def without(span):
    """For each growth path that the average player leaves out over these days: the stages he still wins, and the
    share of his damage that he loses (over the week around the last day)."""
    p, ends = Player(tables(), PLAYERS["average"]), {}
    p.live(span[0])
    for path in ("", *PATHS):
        twin = copy.deepcopy(p, {id(p.t): p.t})
        twin.leaves = path
        week = twin.live(span[1] - span[0] + 3)[-7:]
        ends[path] = week[3]["stage"] - p.clear - 1, math.prod(day["damage"] ** (1 / 7) for day in week)
    return {path: (ends[path][0], 1 - ends[path][1] / ends[""][1]) for path in PATHS}


def news(events):
    """Minutes of the first hour at which a feature opens or a summon ticket comes."""
    opened, quests = set(tables().opens.values()), tables().rows["Quest"]

    def is_new(kind, n):
        if kind == "stage":
            return ("Stage", n) in opened
        return kind == "RankUp" or ("Quest", n + 1) in opened or TICKETS.keys() & rewards(quests[n - 1].RewardItem)

    return [0] + [clock for clock, kind, n in events if clock < 60 and is_new(kind, n)] + [60]


def overflows(careers):
    """Numbers that leave the range of a single float, where the game holds them in one."""
    t, single, days = tables(), 3.4e38, [day for diary in careers.values() for day in diary]
    tops = {"LevelExp": 6000, "GetGold": 6000, "GetExp": 6000} | {"Training" + kind: 90000 for kind in TRAINING}
    wrong = [kind for kind, (_, b, _) in t.curves.items() if not kind.startswith(("Boss", "Normal", "DG05"))
             and not max(float(tops.get(kind, 1000)) ** b, t.curve(kind, tops.get(kind, 1000))) < single]
    if max(day["health"] for day in days) > single / 1e6:
        wrong.append("the lord's health")
    if max(day["gold"] / t.curve("GetGold", day["stage"]) for day in days) > 2 ** 24:
        wrong.append("gold of one kill, lost in a full purse")
    return wrong


def day_of(diary, stage):
    return next((day["day"] for day in diary if day["stage"] >= stage), math.inf)


def wishes(careers, events, spans):
    """Every wish as: what, measured, least, most."""
    won, seen = [0] + [clock for clock, kind, _ in events if kind == "stage"], news(events)
    yield "seconds until stage 1 is won", won[1] * 60, 0, 30
    yield "longest wait for something new in the first hour, minutes", max(b - a for a, b in zip(seen, seen[1:])), 0, 8
    wall = next((a for a, b in zip(won, won[1:] + [180]) if b - a >= 10), 180)
    yield "first ten minutes without a new stage begin at minute", wall, 60, 120

    average = careers["average"]
    for stage, least, most in ((60, 1, 2), (120, 3, 7), (360, 35, 56), (720, 210, 330)):
        yield f"average player: day of stage {stage}", day_of(average, stage), least, most
    yield "levels of DG03 or DG04 that only his keys keep from him", max(day["spare"] for day in average), 0, 10
    for name, least, most in (("careful", 1.3, 1.9), ("careless", 0.4, 0.65), ("paying", 1.2, 4), ("rich", 1.2, 12)):
        for stage in (360, 720):
            speed = day_of(average, stage) / day_of(careers[name], stage)
            yield f"{name} player: speed to stage {stage} against the average", speed, least, most
    for name in ("paying", "rich"):
        yield f"{name} player: stage after a week", careers[name][6]["stage"], 0, 480

    for (start, end), ends in spans.items():
        for path, (_, loss) in ends.items():
            yield f"{path} left out from day {start} to {end}: loss of damage", loss, *SPANS[start, end]
        yield f"fewest stages won from day {start} to {end} with one path left out", min(ends.values())[0], 5, 720
    for name, diary in careers.items():
        fewest = min(b["stage"] - a["stage"] for a, b in zip(diary, diary[30:]) if b["stage"] < 720)
        yield f"{name} player: fewest stages won in thirty days", fewest, 5, 720
        yield f"{name} player: largest loss of health in a dungeon run", max(day["danger"] for day in diary), 0, 0.8

    yield "guide quests that the average player never claims", len(tables().rows["Quest"]) - average[-1]["quest"], 0, 0
    yield f"numbers out of range {overflows(careers) or ''}", len(overflows(careers)), 0, 0
