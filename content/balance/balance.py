#!/usr/bin/python3
"""Plays the design tables in expected values: a year of growth for several kinds of players.

  balance.py          the curves of all players, what each growth path is worth, and the wishes that are broken
  balance.py --vary   four months of the average player, with each important value 20 % down and up

In model/: a Player lives his days; growth.lord sums up what he has bought; fight and dungeons turn that into bosses
beaten, kills and loot; wishes judges the result. What no table says is in assumed.py.
"""
import os
import sys
from multiprocessing import Pool

from model import vary, wishes
from model.assumed import PATHS, PLAYERS
from model.player import LADDERS
from sheets import Slip

SHOWN_DAYS = (1, 2, 3, 7, 14, 30, 45, 60, 90, 120, 180, 240, 300, 420, 540)
COLUMNS = ("day", "stage", "level", "rank", "power", "summons", "training", "gear", "officer", *LADDERS)


def print_row(*cells):
    def shown(cell):
        return cell if isinstance(cell, str) else f"{cell:,.0f}" if cell < 1e6 else f"{cell:.1e}".replace("+", "")

    print("".join(f"{shown(cell):>9}" for cell in cells))


def report(pool):
    """Whether all wishes hold."""
    spans = {span: pool.apply_async(wishes.without, [span]) for span in wishes.SPANS}
    careers = dict(zip(PLAYERS, pool.map(wishes.career, PLAYERS, chunksize=1)))
    spans, events = {span: job.get() for span, job in sorted(spans.items())}, wishes.first_hours()

    for name, diary in careers.items():
        print(f"\n{name} player")
        print_row(*COLUMNS)
        for day in diary:
            if day["day"] in SHOWN_DAYS or day is diary[-1]:
                print_row(*(day[column] for column in COLUMNS))

    marks = (60, 120, 360, 720)
    print("\nday on which a stage is reached")
    print_row("", *marks)
    for name, diary in careers.items():
        print_row(name, *(wishes.day_of(diary, stage) for stage in marks))

    minutes = (5, 10, 20, 30, 45, 60, 90, 120, 180)
    print("\nthe first three hours in one go")
    print_row("minute", *minutes)
    print_row("stage", *(1 + sum(kind == "stage" and clock <= m for clock, kind, _ in events) for m in minutes))

    print("\npercent of damage lost by leaving out one growth path")
    print_row("days", *(f"{start}-{end}" for start, end in spans))
    for path in PATHS:
        print_row(path, *(100 * ends[path][1] for ends in spans.values()))

    results = list(wishes.wishes(careers, events, spans))
    broken = [f"  {what}: {value:.4g}, wanted {least:g} to {most:g}"
              for what, value, least, most in results if not least <= value <= most]
    print(f"\nbroken wishes: {len(broken)} of {len(results)}", *broken, sep="\n")
    return not broken


def report_changes(pool):
    """Whether the game bears every change."""
    usual = vary.stages(*vary.CHANGES[0], 1)
    print(f"the average player's stage on the days {vary.DAYS}: {usual}\n{'20 % less':>70}{'20 % more':>35}")
    jobs = {change: pool.starmap_async(vary.stages, [(*change, 0.8), (*change, 1.2)]) for change in vary.CHANGES}
    holds = True
    for change, job in jobs.items():
        collapses = any(vary.collapses(reached, usual) for reached in job.get())
        holds &= not collapses
        columns = ("".join(f"{stage:5}" for stage in reached) for reached in job.get())
        print(f"{' '.join(change):40}" + "     ".join(columns) + "  COLLAPSES" * collapses)
    return holds


if __name__ == "__main__":
    if sys.argv[1:] not in ([], ["--vary"]):
        sys.exit(__doc__)
    with Pool(len(os.sched_getaffinity(0))) as workers:
        try:
            sys.exit(not (report_changes if sys.argv[1:] else report)(workers))
        except Slip as slip:
            sys.exit(str(slip))
