"""Necklaces, rings and bracelets. Each has its own drawing; grade and stars add light and sparks.

Weapons are drawn with the figures, who hold the same picture.
"""
from art.grades import GRADES
from art.icons.equipment.bracelets import BRACELETS
from art.icons.equipment.necklaces import NECKLACES
from art.icons.equipment.rings import RINGS
from art.icons.icon import framed, icon, shining
from art.tables import rows

KINDS = {'Amullet': NECKLACES, 'Ring': RINGS, 'Bracelet': BRACELETS}


def _pieces(kind):
    for row in rows('Equipment'):
        if row['EquipmentType'] == kind:
            number, grade, stars = int(row['ItemID']), GRADES[row['ItemGrade']], int(row['ItemStar'])
            light = grade.light if grade.rank >= 3 else None
            sparks = min(grade.rank // 2 + stars // 4, 4) if grade.rank else 0
            scale = 1.1 if kind == 'Ring' and grade.rank < 3 else 1.04  # a plain ring has room to spare
            yield number, shining(KINDS[kind][number], light, sparks, scale), grade


def sprites():
    for kind in KINDS:
        for number, art, _ in _pieces(kind):
            yield icon(number, art)


def sheets():
    for kind in KINDS:
        yield kind, framed([(art, grade) for _, art, grade in _pieces(kind)])
