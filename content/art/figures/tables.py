"""The design tables say which figures there are."""
import csv
from pathlib import Path

from art.figures.recipe import recipe


def table(name):
    with open(Path(__file__).parents[2] / 'tables' / f'{name}.csv', encoding='utf-8-sig', newline='') as file:
        return list(csv.DictReader(file))


def costumes():
    """Each costume's row with the lord who wears it. That of an office is the look of its rank."""
    return [(row, recipe('lord', f'rank{row["NeedCount"]}' if row['IsRankItem'] == 'True' else row['CostumeID']))
            for row in table('Costume')]


def worn_weapons():
    """The item number and recipe of each weapon that the lord may wear."""
    return [(row['ItemID'], recipe('worn', row['ItemID'])) for row in table('Equipment')
            if row['EquipmentType'] == 'Weapon']
