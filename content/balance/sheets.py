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


class Slip(Exception):
    """What a designer has left out or misspelt, and where."""


def check_cells(where, columns, rows, may_be_empty=False):
    """Rows count from 1, without the heading."""
    for number, cells in enumerate(rows, 1):
        if len(cells) != len(columns):
            raise Slip(f"{where}, row {number}: {len(cells)} cells under {len(columns)} columns")
        if "" in cells and not may_be_empty:
            raise Slip(f"{where}, row {number}: {columns[cells.index('')]} is empty")


def parameters():
    try:
        groups = json.loads((HERE / "balance.json").read_text(encoding="utf-8"))
    except ValueError as fault:
        raise Slip(f"balance.json: {fault}") from fault
    for name, group in groups.items():
        check_cells(f"balance.json, {name}", group.get("columns", ()), group.get("rows", ()))
    return groups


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


def read(path, may_be_empty=True):
    with open(path, encoding="utf-8-sig", newline="") as file:
        columns, *rows = csv.reader(file)
    check_cells(path.name, columns, rows, may_be_empty)
    return records(columns, [map(value, cells) for cells in rows])


def table(name):
    return read(TABLES / f"{name}.csv")


def names(name):
    return read(HERE / "names" / f"{name}.csv", may_be_empty=False)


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
