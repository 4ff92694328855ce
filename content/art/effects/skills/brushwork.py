"""An effect is a stroke of the brush: dark torn edge, colour, white heart. It looks right."""
from art.brush import fill, line, slash, stroke
from art.curves import curve, moved
from art.materials import mix
from art.sprite import drawing
from art.svg import blurred
from art.washes import torn

WHITE = '#FFFFFF'
HUES = {'amber': '#FF8A24', 'gold': '#FFC93A', 'red': '#F0342E', 'azure': '#3C9CFF', 'frost': '#48DCF0',
        'jade': '#3CD898',
        'violet': '#B058FF', 'venom': '#9CDC28'}


def picture(reach, density=.72):
    return drawing('fx', reach, density)


def deep(hue):
    return mix(HUES[hue], '#1C0A20', .76)


def pale(hue, share=.6):
    return mix(HUES[hue], WHITE, share)


def halo(art, radius=12):
    return blurred(radius, art, 100)


def blow(shape, widths, hue, heart=1):
    """Along a line. With less heart it has more colour."""
    def swollen(by, more=0):
        return [width * by + more * (width > 0) for width in widths]

    return (halo(line(shape, swollen(1.6, 8), HUES[hue], .5))
            + torn(line(shape, swollen(1.3, 7), deep(hue), .85, 8), 13, '.07')
            + slash(shape, widths, HUES[hue], 0) + torn(line(shape, swollen(1.12), HUES[hue], 1, 8), 4)
            + line(shape, swollen(.72 * heart), pale(hue), 1, 8) + line(shape, swollen(.42 * heart**2), WHITE, 1, 8))


def flare(shape, hue, heart=(0, 0), rag=9):
    """A whole shape, that pales towards its heart."""
    x, y = heart

    def inner(scale, colour):
        return fill(moved(shape, x * (1 - scale), y * (1 - scale), scale), colour)

    return (halo(fill(shape, HUES[hue], .6)) + torn(stroke(curve(shape), deep(hue), 9, .85), rag + 3, '.08')
            + torn(fill(shape, HUES[hue]) + inner(.72, pale(hue, .5)) + inner(.44, WHITE), rag * .6))
