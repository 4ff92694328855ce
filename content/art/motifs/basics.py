"""Balls, hoops, stones and the ways to repeat them."""
from art.brush import form, gem, oval, solid
from art.curves import circle, curve, moved, polar, star
from art.materials import MATERIALS
from art.svg import at


def pair(shape, material, widths=None, **options):
    """A form and its mirror image, both lit from the left."""
    return solid(shape, material, widths, **options) + solid(moved(shape, mirror=True), material, widths, **options)


def mirrored(art):
    return art + at(0, 0, art, mirror=True)


def around(count, art, start=0):
    return ''.join(at(0, 0, art, turn=start + i * 360 / count) for i in range(count))


def slab(x, y, width, height, corner=3):
    """The points of a rectangle about x, y whose corners are cut."""
    across, down = width / 2, height / 2
    quarter = (across - corner, -down), (across, corner - down), (across, down - corner), (across - corner, down)
    return [(x + side * dx, y + side * dy, True) for side in (1, -1) for dx, dy in quarter]


def ball(x, y, radius, material, inner='', ink=1.8):
    gleam = oval(x - radius * .36, y - radius * .42, radius * .28, radius * .18, '#FFFFFF', .9, -35)
    return form(circle(x, y, radius), material, inner + gleam, ink, radius * .24, min(radius * .1, 1.5))


def hoop_path(x, y, radius, width, height=None):
    height = height or radius
    return (curve(circle(x, y, radius + width / 2, height + width / 2))
            + curve(circle(x, y, radius - width / 2, height - width / 2)[::-1]))


def hoop(x, y, radius, width, material, inner='', height=None, ink=2.2):
    return form(hoop_path(x, y, radius, width, height), material, inner, ink, width * .24, min(width * .14, 1.5))


def jewel(x, y, radius, material, corners=6, stretch=1):
    outline = [(x + dx, y + dy * stretch, True) for dx, dy in
               (polar(radius, i * 360 / corners) for i in range(corners))]
    return gem(outline, material, .55, ink=1.6)


def setting(x, y, radius, metal='gold', tips=8):
    """The toothed plate that holds a stone."""
    return solid(star(x, y, radius, radius * .76, tips), metal, core=2.5, ink=2)


def tassel(x, y, material='crimson', length=20):
    strands = moved(f'-3,0! 3,0! 8,{length}! 0,{length + 2} -8,{length}!', x, y)
    folds = '|'.join(f'{x + dx * .4},{y + 3} {x + dx},{y + length + 3}' for dx in (-3, 3))
    return solid(strands, material, folds=folds, ink=1.7, core=2) + ball(x, y, 4, 'gold', ink=1.5)


def tone(material, name):
    return getattr(MATERIALS[material], name)
