"""Figures as the screens show them: officers in their cells, costumes on their cards."""
import math

from art.figures.lords import costumes
from art.figures.posing import build_of, posed, stance_of
from art.figures.recipe import recipe
from art.sprite import Same, Sprite
from art.svg import at, clipped
from art.tables import rows

ICON, CARD = 128, 256
FRAMES = 12
BUST = 'M-8 -8H136V80Q128 128 64 128Q0 128 -8 80Z'


def _fitted(drawing, side, largest):
    """A drawing as large as a square allows, standing on its lower edge."""
    left, top, right, _ = drawing.box()
    floor = side * .98
    scale = min(largest, side * 1.06 / (right - left), side * 1.03 / -top)
    # As near to the middle as its weapon and cape let it stand.
    x = min(max(side / 2, -side * .03 - left * scale), side * 1.03 - right * scale)
    return at(x, floor, drawing.art, scale)


def _likeness(officer):
    """All are equally tall here, with a large head and the weapon held clear of it: a cell is small."""
    chest = build_of(officer).get('body', 1)
    stance = 'slanted' if stance_of(officer) in ('staff', 'planted') else None
    return posed(officer, stance=stance, all=1, head=1.28 / chest, plume=.8, weapon_r=1.05 / chest ** 2)


def _officers():
    for row in rows('Partner'):
        sheet = f'{row["PartnerID"]}_IDLE'
        art = _fitted(_likeness(recipe('officer', row['PartnerID'])), ICON, .41)
        yield Sprite(f'{sheet}/0', art, (ICON, ICON), free=8, density=1.15)
        for frame in range(1, FRAMES):
            breath = (1 - math.cos(2 * math.pi * frame / FRAMES)) / 2
            yield Same(f'{sheet}/{frame}', f'{sheet}/0', (1 + .015 * breath, 1 - .03 * breath))


def _costumes():
    for row, lord in costumes():
        yield Sprite(row['CostumeImage'], _fitted(posed(lord, all=1), CARD, .8), (CARD, CARD), free=12, density=.65)
        bust = posed(lord.choosing(weapon='', off='', cape=''), stance='bust', all=1, plume=.8)
        yield Sprite(f'{row["CostumeID"]}_Slot', clipped(BUST, at(62, 204, bust.art, .68)), (ICON, ICON), free=8,
                     density=.9)


def sprites():
    yield from _officers()
    yield from _costumes()
