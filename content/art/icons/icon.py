"""What all icons share: their box, the light behind them, and the tile of skills."""
import math

from art.brush import fill, form, glow, line, spark, stroke
from art.curves import curve, star, symmetric
from art.materials import INK, MATERIALS, mix
from art.sprite import Sprite
from art.svg import at, clipped, document, effect, filtered, radial
from art.ui.cards import card
from art.ui.paint import box, merge, tinted

_EDGE = effect('<feGaussianBlur in="SourceAlpha" stdDeviation="1.4"/>' + tinted(.13, .07, .06, 4.5, 'edge', -.55)
               + merge('edge', 'SourceGraphic'))
_SPARKS = (42, -38, 11), (-44, 34, 9), (-42, -34, 7), (45, 30, 7)


def icon(name, art, density=.9):
    """Art drawn within 60 units of 0,0."""
    return Sprite(str(name), art, (128, 128), (-64, -64), free=10, density=density)


def shining(art, light=None, sparks=0, scale=1):
    """A thing held together by one dark edge, with light behind it."""
    return ((glow(0, 0, 62, light, .75) if light else '') + filtered(_EDGE, at(0, 0, art, scale))
            + ''.join(spark(*place) for place in _SPARKS[:sparks]))


def corner(art, scale=.46):
    """A small thing at the lower right of a large one."""
    return filtered(_EDGE, at(31, 30, art, scale))


def _rounded(reach, bevel):
    side = reach - bevel
    return symmetric(f'{side},{-reach} {reach},{-side} {reach},{side} {side},{reach}')


def tile(material, art, moving=False, rim='gold'):
    """A picture that fills a rounded tile: before wind if it is moving, else before a star of light."""
    shadow, base, light, glint = MATERIALS[material]
    window = curve(_rounded(53, 9))
    ground = fill(window, radial([(0, light), (.42, base), (1, mix(shadow, '#0A0610', .6))], radius=.68))
    if moving:
        ground += ''.join(line(f'{i * 16 - 90},{60 - i * 2} {i * 14 - 40},{i * 4 - 10} {i * 12 + 10},{i * 8 - 76}',
                               (0, 9, 0), glint, .2) for i in range(8))
    else:
        ground += fill(star(0, 0, 84, 26, 8), glint, .2) + glow(0, 0, 50, glint, .55)
    return (form(_rounded(58, 12), rim, ink=2.2, core=3)
            + clipped(window, ground + art + stroke(window, INK, 6, .6)))


def framed(cells, columns=10):
    """A contact sheet of (art, grade) as the screens show them: each on the card of its grade."""
    width, height = columns * 192, math.ceil(len(cells) / columns) * 200 + 12
    shown = ''.join(at(8 + i % columns * 192, 24 + i // columns * 200, card(grade) + at(88, 90, art))
                    for i, (art, grade) in enumerate(cells))
    return document(width, height, fill(box(0, 0, width, height), '#2E1D18') + shown)
