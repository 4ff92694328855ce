"""The design tables, for pictures that follow them."""
import csv
from pathlib import Path


def rows(table):
    with open(Path(__file__).parents[1] / 'tables' / f'{table}.csv', encoding='utf-8-sig', newline='') as file:
        return list(csv.DictReader(file))
