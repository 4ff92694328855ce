"""Necklaces, rings and bracelets. Each has its own drawing; grade and stars add size, light and sparks.

Weapons are drawn with the figures, who hold the same picture.
"""
from art.grades import GRADES
from art.icons.equipment.bracelets import BRACELETS
from art.icons.equipment.necklaces import NECKLACES
from art.icons.equipment.rings import RINGS
from art.icons.icon import icon, shining
from art.tables import rows


def sprites():
    drawings = NECKLACES | RINGS | BRACELETS
    for row in rows('Equipment'):
        if row['EquipmentType'] != 'Weapon':
            grade, stars = GRADES[row['ItemGrade']], int(row['ItemStar'])
            sparks = min(grade.rank // 2 + stars // 4, 4) if grade.rank else 0
            scale = min(.96 + grade.rank * .012 + stars * .006, 1.04)
            yield icon(row['ItemID'], shining(drawings[int(row['ItemID'])], grade.rank >= 3 and grade.light, sparks,
                                              scale))
