"""The frames of items and the cards of draws. Every grade keeps the ornaments of the one below and adds its own.

No ornament reaches more than 6 units beyond the box, so that cards may stand 12 apart.
"""
from art.brush import glow, spark
from art.curves import curve, scatter, star
from art.grades import GRADES, Grade
from art.sprite import Same, Sprite
from art.svg import at, blurred, clipped, radial
from art.ui.grounds import CLOUD, LATTICE
from art.ui.paint import EDGE, box, cast, corners, disc, fill, ramp, stack, stroke, stud

UNGRADED = Grade(-1, '', 'umber', 'wood', '#D69A6A')
SQUARE, TALL = (176, 176), (200, 280)

_CAP = 'M3,18C3,8 8,3 18,3H34C34,12 26,15 20,15C18,15 15,18 15,20C15,26 12,34 3,34z'
_HORNED_CAP = 'M1,1C12,5 30,1 48,4C43,14 34,12 30,20C24,22 22,24 20,30C12,34 14,43 4,48C1,30 5,12 1,1z'
_CREST = 'M-34,4C-20,2 -16,-8 0,-14C16,-8 20,2 34,4C22,18 8,14 0,20C-8,14 -22,18 -34,4z'
_WING = 'M8,10C14,-10 34,-6 44,-20C46,-12 44,-8 42,-5C50,-4 56,-8 62,-12C60,2 48,14 30,12z'
_FLAME = 'M-26,0C-32,-22 -14,-30 -16,-50C-4,-42 -4,-34 0,-30C6,-44 2,-58 12,-74C14,-50 34,-34 26,0z'


def _scenery(grade, width, height):
    """What shows behind an item of a high grade."""
    x, y, light = width / 2, height * .45, grade.light
    if grade.rank < 4:
        return ''
    art = (glow(x, y, 70, light, .6)
           + fill(curve(star(x, y, height * .62, 16, 8)), radial([(0, '#FFF3C6', .4), (1, light, .1)])))
    if grade.letter == 'SSS':
        art += ''.join(at(width * i / 5, height, fill(_FLAME, '#FF7A20', .4), scatter(i, .7, 1.2)) for i in range(6))
    if grade.letter == 'SSSS':
        art += stroke(curve(star(x, y + 8, 72, 52, 8)), '#D8FFFF', 2.5, .5) + stroke(disc(x, y + 8, 60), light, 2, .6)
    if grade.letter == 'Z':
        art = fill(box(0, 0, width, height), ramp('#2A3A9A 0 #6A78E0 .5 #F4B8D8 1')) + art
        art += ''.join(at(left, height - up, fill(CLOUD, '#FFFFFF', .55), .62) for left, up in ((-14, 52), (76, 44)))
    if grade.letter == 'ZZ':
        eclipse = disc(x, y + 6, 52)
        art += glow(x, y + 6, 88, '#FF6A2A') + fill(eclipse, '#1A070E') + stroke(eclipse, '#FFC880', 2.5)
    return art + ''.join(spark(scatter(i + 3, 24, width - 24), scatter(i + 40, 24, height - 24), 5, light)
                         for i in range(grade.rank - 4))


def ground(grade, width, height):
    area = box(0, 0, width, height, 16, 8)
    return (fill(area, 'well') + fill(area, grade.paint, .42 if grade.letter in ('A', 'SSS', 'SSSS') else .55)
            + fill(area, 'halo')
            + clipped(area, _scenery(grade, width, height)))


def _ornament(path, paint='gold'):
    return stroke(path, EDGE, 5) + cast(fill(path, paint))


def frame(grade, width, height):
    rank, paint = grade.rank, grade.paint
    metal = 'pearl' if grade.letter == 'Z' else 'gold'

    def band(outer, inner, colour):
        edges = box(0, 0, width, height, 16, outer) + box(0, 0, width, height, 16, inner)
        return f'<g fill-rule="evenodd">{fill(edges, colour)}</g>'

    art = blurred(2, band(-1, 6, grade.light) if rank >= 4 else at(0, 3, band(0, 8, '#00000088')))
    art += band(0, 16, EDGE) + band(3, 7, 'gold-soft' if rank < 0 else metal if rank >= 3 else paint)
    art += band(9, 14, paint)
    if rank >= 7:
        art += corners(width, height, stroke(_HORNED_CAP, EDGE, 5))
        art += cast(corners(width, height, fill(_HORNED_CAP, metal)))
        art += corners(width, height, fill(disc(15, 15, 7), EDGE) + fill(disc(15, 15, 5), grade.light))
    elif rank >= 1:
        art += cast(corners(width, height, fill(_CAP, 'gold' if rank >= 2 else paint)))
    if rank >= 9:
        art += at(width / 2, 16, _ornament(curve(star(0, 0, 20, 11, 10)), 'blaze'))
    if rank >= 6:
        wing = _ornament(_WING, 'gold' if rank >= 8 else paint)
        art += at(width / 2, 11, wing, .72) + at(width / 2, 11, wing, .72, mirror=True)
    if rank >= 3:
        art += at(width / 2, 8, _ornament(_CREST, metal) + stud(0, 3, 7, paint), .8)
    if rank >= 8:
        art += at(width / 2, height - 8, _ornament(_CREST, metal), .6, 180)
    if rank >= 5:
        art += stud(11, height / 2, 7, paint) + stud(width - 11, height / 2, 7, paint)
    return art


def card(grade):
    return ground(grade, *SQUARE) + frame(grade, *SQUARE)


def card_back(grade):
    """A card that lies face down: its colour gives away the grade."""
    width, height = TALL
    area = box(0, 0, width, height, 16, 10)
    lattice = ''.join(at(x, y, stroke(LATTICE, '#FFF3C6', 3, .22), .625)
                      for x in range(0, width, 40) for y in range(0, height, 40))
    seal = (_ornament(curve(star(0, 0, 70, 46, 8, sharp=False))) + fill(disc(0, 0, 43), EDGE)
            + fill(disc(0, 0, 40), 'lacquer') + _ornament(curve(star(0, 0, 35, 14, 4))) + stud(0, 0, 10, grade.paint))
    return (stack(width, height, 16, (8, grade.paint), (8, 'halo')) + clipped(area, lattice)
            + stroke(box(0, 0, width, height, -18, 24), 'gold', 2.5) + at(width / 2, height / 2, seal)
            + frame(grade, width, height))


def cards():
    yield Sprite('card', card(UNGRADED), SQUARE, free=28)
    yield Same('SkillFrame01', 'card')
    for grade in GRADES.values():
        yield Sprite(f'Frame_{grade.letter}', card(grade), SQUARE, free=28)
        yield Same(f'card-{grade.rank}', f'Frame_{grade.letter}')
