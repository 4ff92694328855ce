"""Figures as the screens show them: officers in their cells, costumes on their cards, weapons in their frames."""
from art.curves import circle, curve
from art.figures import parts
from art.figures.posing import posed
from art.figures.recipe import recipe
from art.figures.tables import costumes, table, worn_weapons
from art.sprite import Sprite
from art.svg import at, clipped

ICON = 128
CARD = 256


def _fitted(drawing, side, largest):
    """A drawing as large as a square allows, standing on its lower edge."""
    left, top, right, bottom = drawing.box()
    margin = side * .025
    scale = min(largest, (side - 2 * margin) / max(right - left, bottom - top))
    # As near to the middle as its weapon and cape let it stand.
    x = min(max(side / 2, margin - left * scale), side - margin - right * scale)
    return at(x, side - margin - bottom * scale, drawing.art, scale)


def _officers():
    for row in table('Partner'):
        officer = recipe('officer', row['PartnerID']).choosing(size='1')
        art = _fitted(posed(officer, head=1.18, weapon_r=.9), ICON, .4)
        yield Sprite(f'{row["PartnerID"]}_IDLE/0', art, (ICON, ICON), density=1.6)


def _costumes():
    for row, lord in costumes():
        lord = lord.choosing(size='1')
        yield Sprite(row['CostumeImage'], _fitted(posed(lord), CARD, .8), (CARD, CARD))
        bust = at(ICON * .5, ICON * 1.66, posed(lord.choosing(weapon='', off='', stance='fan')).art, .66)
        yield Sprite(f'{row["CostumeID"]}_Slot', clipped(curve(circle(64, 64, 64)), bust), (ICON, ICON))


def _weapons():
    for number, weapon in worn_weapons():
        drawing = parts.painted(weapon, {'weapon': 'weapon'})['weapon']
        _, top, _, bottom = drawing.box()
        scale = min(.95, (ICON * 1.2) / (bottom - top))
        yield Sprite(number, at(ICON / 2, ICON / 2 - (top + bottom) / 2 * scale, drawing.art, scale), (ICON, ICON),
                     free=20, density=1.25)


def sprites():
    yield from _officers()
    yield from _costumes()
    yield from _weapons()
