"""The lord in his office ranks and costumes, and the weapons that he may wear."""
from functools import cache

from art.figures.lineup import lineup
from art.figures.posing import posed
from art.figures.recipe import recipe
from art.figures.wardrobe import Wardrobe
from art.sprite import Same
from art.tables import rows


def costumes():
    """Each costume's row with the lord who wears it. That of an office is the look of its rank."""
    return [(row, recipe('lord', f'rank{row["NeedCount"]}' if row['IsRankItem'] == 'True' else row['CostumeID']))
            for row in rows('Costume')]


def worn_weapons():
    """The item number and recipe of each weapon that the lord may wear."""
    return [(row['ItemID'], recipe('worn', row['ItemID'])) for row in rows('Equipment')
            if row['EquipmentType'] == 'Weapon']


@cache
def _wardrobe():
    wardrobe = Wardrobe('lords', .88)
    weapons = [wardrobe.weapon(number, weapon) for number, weapon in worn_weapons()]
    ranks = {}
    for row in rows('Rank'):
        lord = recipe('lord', f'rank{row["RankID"]}')
        ranks[row['RankID']] = [wardrobe.foot(row['FootPath'], lord),
                                wardrobe.armor(row['ArmorPath'], lord, with_legs=False),
                                wardrobe.helmet(row['HelmetPath'], lord), weapons[0]]
    for row, lord in costumes():
        name = f'Costume{row["CostumeID"]}'
        wardrobe.looks[name] = ranks[row['NeedCount']] if row['IsRankItem'] == 'True' else [
            wardrobe.armor(f'{name}_Armor', lord), wardrobe.helmet(f'{name}_Helmet', lord),
            wardrobe.weapon(f'{name}_Weapon', lord)]
    wardrobe.looks['Lord'] = ranks['0']
    return wardrobe


def sprites():
    yield from _wardrobe().sprites()
    # Tables and screens ask for a piece by its name as if it were one sprite. A worn weapon's name is its icon's.
    for name, piece in _wardrobe().pieces.items():
        shown = next(bone for bone in ('helmet', 'body', 'shin_r', 'weapon_r', 'weapon_l', 'hair')
                     if bone in piece['parts'])
        if not name.isdigit():
            yield Same(name, piece['parts'][shown])


def files():
    yield _wardrobe().file()


def sheets():
    yield 'lineup', lineup([(row['CostumeName'], posed(lord)) for row, lord in costumes()])
