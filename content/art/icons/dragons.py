"""The five dragons in their four ages: egg, hatchling, serpent, dragon."""
from art.brush import fill, glow, line, oval, plates, solid
from art.curves import circle, symmetric, taper
from art.icons.growth import ELEMENTS
from art.icons.icon import shining
from art.materials import INK
from art.motifs.basics import ball, tone
from art.motifs.beasts import dragon
from art.motifs.nature import cloud, flame
from art.motifs.strings import headings, spaced
from art.sprite import Sprite
from art.svg import at

# Scales, mane, and whether the hatchling has legs.
KINDS = {'Fire': ('cinnabar', 'amber', True), 'Water': ('azure', 'diamond', False),
         'Electronic': ('frost', 'amber', True), 'Dark': ('amethyst', 'pink', False), 'Earth': ('clay', 'leaf', True)}


def body(spine, widths, scales, mane, fins):
    """A serpent's length, with fins along its back and a pale belly."""
    girth = max(widths)
    crest = ''.join(at(x, y, solid('-14,0! 10,-34! 13,0!', mane, core=2), girth / 32 * (1 - i / fins * .55), degrees)
                    for i, (x, y, degrees) in enumerate(headings(spaced(spine, fins))))
    belly = at(-girth * .2, girth * .26, line(spine, [width * .46 for width in widths], '#FCE093'))
    return crest + solid(spine, scales, widths, marks=fill(taper(spine, widths), plates(9, 9)) + belly, core=5)


def leg(x, y, scales, degrees=0):
    talons = ''.join(solid(f'-12,20 {tip}', 'ivory', (8, 0), ink=1.4, core=1) for tip in ('-28,16', '-26,29', '-13,35'))
    return at(x, y, talons + solid('4,-4 6,12 -13,20', scales, (18, 12, 12), core=3), turn=degrees)


def ruff(material):
    """Locks about the neck, where head and body meet."""
    return solid('-10,42! 10,44 32,40! 36,60! 24,54! 18,66! 9,56! -2,66! -4,55! -16,58!', material, core=3)


def egg(scales, mane, element):
    shell = symmetric('0,-62 30,-42 48,8 36,48 0,62')
    spots = ''.join(oval(x, y, size, colour=tone(scales, 'light'), opacity=.8)
                    for x, y, size in ((-22, -30, 9), (16, -38, 6), (36, 6, 9), (-38, 20, 7), (20, 46, 7)))
    nest = ''.join(solid(straw, 'horn', (0, 13, 0), core=2) for straw in
                   ('-70,44 -20,66 40,62', '70,44 24,68 -40,64', '-56,66 0,76 58,66'))
    return solid(shell, scales, marks=spots + glow(0, 8, 40, tone(mane, 'glint'), .7), core=11) + at(0, 8, element,
                                                                                                    .5) + nest


def hatchling(scales, mane, legs):
    head = (''.join(solid(tuft, mane, (16, 12, 0)) for tuft in ('0,-24 12,-42 28,-50', '14,-16 34,-28 48,-26'))
            + solid('-46,8 -40,-8 -26,-14! -12,-30 16,-30 32,-8 26,20 0,30 -32,25', scales, core=6)
            + solid(circle(-2, -5, 11, 13), 'white', ink=1.6, core=0, marks=oval(-4, -4, 8, 10))
            + oval(-7, -9, 3.4, colour='#FFFFFF') + oval(-36, 0, 2) + line('-42,13 -24,18 -8,14', (1, 3, 1), INK)
            + fill('-28,17! -21,17! -25,25!', '#FFFFFF') + oval(12, 14, 7, 4, '#F29AB0', .7))
    return (body('-8,-14 -2,20 0,50 34,60 62,40 62,10', (26, 38, 36, 22, 12, 0), scales, mane, 7)
            + (leg(18, 48, scales, -10) + leg(-12, 18, scales, 10) if legs else '') + at(-10, -26, head))


def serpent(scales, mane):
    return (body('-14,-22 -12,8 -40,34 -24,66 26,66 58,40 52,6 70,-22', (27, 30, 30, 28, 22, 14, 0), scales, mane, 12)
            + at(-22, -44, dragon(scales, mane, horned=False) + ruff(mane), .8))


def grown(scales, mane):
    spine = '-22,-20 -26,16 -44,48 -14,74 24,52 26,8 44,-28 72,-20 74,20'
    return (at(76, 34, flame(mane, tone(mane, 'light')), .42, 180) + leg(-40, 22, scales, 50)
            + body(spine, (32, 36, 34, 30, 24, 16, 6), scales, mane, 16) + leg(40, 44, scales, -70)
            + leg(-24, 34, scales, 30) + at(-32, -42, dragon(scales, mane) + ruff('gold'), .96)
            + at(-46, 76, cloud(), .6) + at(40, 80, cloud(), .5))


def sprites():
    for name, (scales, mane, legs) in KINDS.items():
        element = ELEMENTS[name][1]
        ages = (egg(scales, mane, element), hatchling(scales, mane, legs),
                at(44, -58, element, .42) + serpent(scales, mane),
                at(56, -72, element, .42) + grown(scales, mane) + ball(-72, 36, 13, 'pearl'))
        for age, art in enumerate(ages, 1):
            yield Sprite(f'Dragon_{name}_{age}', shining(art), (200, 200), (-100, -100), free=6, density=.85)
