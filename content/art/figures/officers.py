"""The officers who fight beside the lord."""
from functools import cache

from art.figures.lineup import lineup
from art.figures.posing import posed
from art.figures.recipe import recipe
from art.figures.wardrobe import Wardrobe
from art.tables import rows

COUNTRIES = 'wee', 'chok', 'oh', 'gun'
ATTACKS = {'Sword': {'sword', 'spear', 'glaive'}, 'Bow': {'bow'}, 'Magic': {'magic'}}


@cache
def _wardrobe():
    wardrobe = Wardrobe('officers', .63)
    for row in rows('Partner'):
        number = row['PartnerID']
        officer, name = recipe('officer', number), f'Partner{number}'
        wardrobe.looks[f'{number}/{number}'] = [wardrobe.armor(f'{name}_Armor', officer),
                                                wardrobe.helmet(f'{name}_Helmet', officer),
                                                wardrobe.weapon(f'{name}_Weapon', officer)]
        if wardrobe.pieces[f'{name}_Weapon']['attack'] not in ATTACKS[row['AttackType']]:
            raise ValueError(f'{officer.name} fights by {row["AttackType"]}: "{officer["weapon"]}" does not suit')
    return wardrobe


def sprites():
    yield from _wardrobe().sprites()


def files():
    yield _wardrobe().file()


def sheets():
    for number, country in enumerate(COUNTRIES):
        yield country, lineup([(row['PartnerName'], posed(recipe('officer', row['PartnerID'])))
                               for row in rows('Partner') if row['CountryType'] == str(number)])
