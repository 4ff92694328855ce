"""The files of the design: parameters, lists of names, and tables as a spreadsheet saves them."""
import csv
import io
import json
from collections import namedtuple
from decimal import Decimal
from pathlib import Path

HERE = Path(__file__).resolve().parent
TABLES = HERE.parent / "tables"
WORLD = HERE.parent / "world"

GRADES = ("D", "C", "B", "A", "S", "SS", "SSS", "SSSS", "Z")
COUNTRIES = ("Wee", "Chok", "Oh", "Gun")
KINDS = ("Weapon", "Amullet", "Ring", "Bracelet")


def parameters():
    return json.loads((HERE / "balance.json").read_text(encoding="utf-8"))


def records(columns, rows, **_):
    """Rows whose cells are reached by their column's name; a column named 7 is step7."""
    row = namedtuple("Row", ["step" * column.isdigit() + column for column in columns])
    return [row(*cells) for cells in rows]


def value(cell):
    for number in (int, float):
        try:
            return number(cell)
        except ValueError:
            pass
    return cell


def read(path):
    with open(path, encoding="utf-8-sig", newline="") as file:
        columns, *rows = csv.reader(file)
    return records(columns, [map(value, cells) for cells in rows])


def table(name):
    return read(TABLES / f"{name}.csv")


def names(name):
    return read(HERE / "names" / f"{name}.csv")


def cell(content):
    if isinstance(content, list):
        return ",".join(map(cell, content))
    if isinstance(content, float):
        return format(Decimal(f"{content:.7g}"), "f")  # all that a single float holds, and no exponent
    return str(content)


def encode(rows):
    """The file of rows given as dictionaries. Without the byte order mark, spreadsheets misread Korean."""
    text = io.StringIO()
    writer = csv.DictWriter(text, list(dict.fromkeys(column for row in rows for column in row)))
    writer.writeheader()
    writer.writerows({column: cell(content) for column, content in row.items()} for row in rows)
    return text.getvalue().encode("utf-8-sig")
