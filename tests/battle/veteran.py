#!/usr/bin/python3
"""The balance model gives the figures of veteran.json. TheBalanceModelCountsAsTheGameDoes asks the same of the game."""
import json
import math
import sys
from collections import defaultdict
from pathlib import Path

HERE = Path(__file__).resolve().parent
sys.path.insert(0, str(HERE.parents[1] / "content" / "balance"))

from model.assumed import NEWCOMER
from model.fight import damage, shown_power
from model.growth import totals
from model.player import Player
from model.wishes import tables

veteran, player = json.loads((HERE / "veteran.json").read_text()), Player(tables(), NEWCOMER)
player.rank, stats = veteran["rank"], defaultdict(float)
for _, stat, share in veteran["shares"]:
    stats[stat] += share
totals(player, stats)

for name, figure in (("newcomer's power", shown_power(player, totals(player, defaultdict(float)))),
                     ("power", shown_power(player, stats)),
                     ("mean blow", damage(player, stats) * tables().fight.lord_clip)):
    if not math.isclose(figure, veteran[name], rel_tol=1e-4):
        sys.exit(f"{name}: the model gives {figure}, and veteran.json {veteran[name]}")
