"""The lord's horses, and those that only enemies ride."""
from functools import cache

from art.figures.lineup import lineup
from art.figures.posing import posed
from art.figures.recipe import recipe
from art.figures.tables import table
from art.figures.wardrobe import Wardrobe


def _names():
    return sorted(({row['ImagePath'] for row in table('HorseRank')} | {row['HorseID'] for row in table('Enemy')})
                  - {'None'})


@cache
def _wardrobe():
    wardrobe = Wardrobe('horses', 1.2)
    for name in _names():
        wardrobe.horse(name, recipe('horse', name))
    return wardrobe


def sprites():
    yield from _wardrobe().sprites()


def files():
    yield _wardrobe().file()


def sheets():
    riders = {row['HorseID']: recipe('monster', row['ArmorID']).choosing(size='1') for row in table('Enemy')}
    yield 'lineup', lineup([(name, posed(riders.get(name) or recipe('lord', f'rank{2 * i}'), recipe('horse', name)))
                            for i, name in enumerate(_names())], 4, (420, 480))
