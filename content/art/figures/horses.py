"""The lord's horses, and those that only enemies ride."""
from functools import cache

from art.figures import parts
from art.figures.lineup import lineup
from art.figures.posing import arranged, posed
from art.figures.recipe import measures, recipe
from art.figures.wardrobe import Wardrobe
from art.tables import rows


def _names():
    return sorted(({row['ImagePath'] for row in rows('HorseRank')} | {row['HorseID'] for row in rows('Enemy')})
                  - {'None'})


@cache
def _wardrobe():
    wardrobe = Wardrobe('horses', .85)
    for name in _names():
        wardrobe.horse(name, recipe('horse', name))
    return wardrobe


def sprites():
    yield from _wardrobe().sprites()


def files():
    yield _wardrobe().file()


def sheets():
    riders = {row['HorseID']: recipe('monster', row['ArmorID']) for row in rows('Enemy')}
    horses = {name: recipe('horse', name) for name in _names()}
    yield 'lineup', lineup(
        [(name, arranged(parts.horse(horse), measures('stance')['seat'], {})) for name, horse in horses.items()]
        + [(name, posed(riders.get(name) or recipe('lord', f'rank{2 * i}'), horse))
           for i, (name, horse) in enumerate(horses.items())])
