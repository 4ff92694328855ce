"""Monsters and bosses. An enemy's row names its head, body and weapon by number."""
from functools import cache

from art.figures.lineup import lineup
from art.figures.posing import posed
from art.figures.recipe import recipe
from art.figures.wardrobe import Wardrobe
from art.tables import rows

PER_SHEET = 19


@cache
def _wardrobe():
    wardrobe = Wardrobe('monsters', .59)
    for row in rows('Enemy'):
        body, helmet, weapon = row['ArmorID'], row['HelmetID'], row['WeaponID']
        look = [wardrobe.armor(f'{body}_body', recipe('monster', body), vanishes=True),
                wardrobe.helmet(f'{helmet}_helmet', recipe('monster', helmet)),
                wardrobe.weapon(f'{weapon}_weapon', recipe('monster', weapon))]
        wardrobe.looks[f'Enemy_{row["EnemyID"]}'] = look + [row['HorseID']] * (row['HorseID'] != 'None')
        wardrobe.looks.setdefault(row['ModelName'], look)
    return wardrobe


def sprites():
    yield from _wardrobe().sprites()


def files():
    yield _wardrobe().file()


def sheets():
    kinds = {row['ArmorID']: row for row in rows('Enemy')}.values()
    figures = [(row['EnemyName'], posed(recipe('monster', row['ArmorID']))) for row in kinds]
    for start in range(0, len(figures), PER_SHEET):
        yield f'lineup{start // PER_SHEET + 1}', lineup(figures[start:start + PER_SHEET])
