"""What figures, things and land are drawn with: brush lines, shaded forms, stones and lights.

Light comes from the upper left, so shadows fall to the lower right.
"""
import math
import re

from art.curves import curve, moved, points, scatter, taper
from art.materials import INK, MATERIALS, METALS, mix
from art.svg import clipped, define, gradient, radial


def _opacity(opacity):
    return f' fill-opacity="{opacity:g}"' if opacity < 1 else ''


def fill(shape, colour, opacity=1):
    return f'<path d="{curve(shape)}" fill="{colour}"{_opacity(opacity)}/>'


def line(shape, widths=(0, 3, 0), colour=INK, opacity=1, steps=5):
    """A brush line that swells and thins."""
    return fill(taper(shape, widths, steps), colour, opacity)


def stroke(shape, colour, width, opacity=1, closed=False):
    """An even line, for what is cut or cast rather than painted."""
    return (f'<path d="{curve(shape, closed)}" fill="none" stroke="{colour}" stroke-width="{width:g}" '
            f'stroke-opacity="{opacity:g}" stroke-linejoin="round" stroke-linecap="round"/>')


def oval(x, y, width, height=None, colour=INK, opacity=1, turn=0):
    """Width and height are radii."""
    turned = f' transform="rotate({turn} {x:g} {y:g})"' if turn else ''
    return (f'<ellipse cx="{x:g}" cy="{y:g}" rx="{width:g}" ry="{height or width:g}" fill="{colour}"'
            f'{_opacity(opacity)}{turned}/>')


def _inked(path, ink):
    """Shifted ink: thin in the light, heavy in the shadow."""
    return (f'<path d="{path}" fill="{INK}" stroke="{INK}" stroke-width="{2 * ink:g}" stroke-linejoin="round" '
            f'transform="translate({.35 * ink:.2f} {.5 * ink:.2f})"/>') if ink else ''


def form(shape, material, inner='', ink=2.2, core=None, rim=1.5, dim=0):
    """A solid thing: ink edge, core shadow with a reflected edge, lit area, gloss on metal, glint at the upper left.

    inner is painted on it, core is the depth of the shadow, dim darkens what lies on the far side.
    """
    path = curve(shape)
    shadow, base, light, glint = MATERIALS[material]
    numbers = [float(number) for number in re.findall(r'-?\d+\.?\d*', path)]
    left, top, bottom = min(numbers[::2]), min(numbers[1::2]), max(numbers[1::2])
    width = max(numbers[::2]) - left
    girth = min(width, bottom - top)
    if core is None:
        core = min(girth * .17, 9)
    art = (f'<path d="{path}" fill="{shadow}" stroke="{light}" stroke-opacity=".6" stroke-width="{rim * 1.8:.1f}"/>'
           f'<path d="{path}" fill="{gradient([(0, light), (.6, base)])}" '
           f'transform="translate({-core:.1f} {-core * .8:.1f})"/>')
    if material in METALS and girth > 9:
        art += fill(f'M{left + width * .2:.1f} {bottom:.1f}L{left + width * .5:.1f} {top:.1f}'
                    f'H{left + width * .7:.1f}L{left + width * .4:.1f} {bottom:.1f}Z', glint, .38)
    art += inner
    if rim:
        art += (f'<path d="{path}" fill="none" stroke="{glint}" stroke-opacity=".85" stroke-width="{rim * 2}" '
                f'transform="translate({rim * .75:.2f} {rim * .75:.2f})"/>')
    if dim:
        art += fill(path, INK, dim)
    return _inked(path, ink) + clipped(path, art)


def trim(shape, material='gold', width=3, ink=1.1):
    """A border for the inside of a form: hand it over as inner."""
    shadow, base, light, _ = MATERIALS[material]
    bands = (INK, 2 * width + 2 * ink, 0), (shadow, 2 * width, 0), (base, 2 * width, -.8), (light, width * .9, 0)
    return ''.join(f'<path d="{curve(shape)}" fill="none" stroke="{colour}" stroke-width="{band:.1f}" '
                   f'transform="translate({shift} {shift})"/>' for colour, band, shift in bands)


def solid(shape, material, widths=None, edge=0, border='gold', folds='', sheen='', shade='', marks='', **options):
    """A form with the usual marks. With widths, the shape is the middle of a brush line.

    edge is the width of a border; folds and sheen are dark and light lines, several parted by |; shade is a shape.
    """
    if widths:
        shape = taper(shape, widths)
    tones = MATERIALS[material]
    if shade:
        marks += fill(shade, tones.shadow, .5)
    marks += ''.join(line(fold, (0, 3.2, 0), tones.shadow, .8) for fold in folds.split('|') if fold)
    marks += ''.join(line(gleam, (0, 4.5, 0), tones.light, .8) for gleam in sheen.split('|') if gleam)
    if edge:
        marks += trim(shape, border, edge)
    return form(shape, material, marks, **options)


def plates(width=10, height=11):
    """Rows of laced armour plates, as a colour to fill with."""
    return define(f'<pattern id="ID" width="{width}" height="{height}" patternUnits="userSpaceOnUse">'
                  f'<path d="M0 0V{height * .62}Q{width / 2} {height * 1.25} {width} {height * .62}V0" fill="none" '
                  f'stroke="{INK}" stroke-opacity=".55" stroke-width="1.5"/>'
                  + stroke(f'M{width * .24} {height * .12}V{height * .55}', '#FFFFFF', 1.5, .36) + '</pattern>')


def brocade(colour):
    """Woven clouds for the cloth of high ranks, as a colour to fill with."""
    clouds = 'M3 9c0-5 8-5 8 0c0 4-5 4-5 .5M11 9c1-4 7-3 6 1M16 20c0-5 8-5 8 0M24 20c0 3-4 3-4 .5M-2 20c1-4 6-3 5 1'
    return define('<pattern id="ID" width="26" height="22" patternUnits="userSpaceOnUse">'
                  f'{stroke(clouds, colour, 1.5, .32)}</pattern>')


def _polygon(corners):
    return 'M' + 'L'.join(f'{x:.1f} {y:.1f}' for x, y in corners) + 'Z'


def gem(shape, material, table=.5, centre=None, ink=2):
    """A cut stone: the corners of its outline, the size and place of its flat top. Facets take light by direction."""
    outer = [point[:2] for point in points(shape)]
    x, y = centre or (sum(values) / len(outer) for values in zip(*outer))
    inner = [(x + (px - x) * table, y + (py - y) * table) for px, py in outer]
    shadow, base, light, glint = MATERIALS[material]
    art = _inked(_polygon(outer), ink)
    for i, end in enumerate(outer):
        start = outer[i - 1]
        dx, dy = (start[0] + end[0]) / 2 - x, (start[1] + end[1]) / 2 - y
        lit = (-dx * .6 - dy * .8) / (math.hypot(dx, dy) or 1)
        colour = mix(base, glint, lit * .8) if lit > 0 else mix(base, shadow, -lit)
        art += (f'<path d="{_polygon((start, end, inner[i], inner[i - 1]))}" fill="{colour}" stroke="{colour}" '
                'stroke-width=".5"/>')
    art += fill(_polygon(inner), gradient([(0, glint), (.35, light), (1, base)]))
    top = min(py for _, py in outer)
    return art + oval(x + (outer[0][0] - x) * .3 - 1, y + (top - y) * .55, 2.6, 1.8, '#FFFFFF', .95)


def glow(x, y, radius, colour, opacity=.9, height=None):
    return oval(x, y, radius, height, radial([(0, colour, opacity), (.45, colour, opacity * .45), (1, colour, 0)]))


def spark(x, y, radius, colour='#FFFFFF'):
    r, waist = radius, radius * .1
    return glow(x, y, radius * 1.1, colour, .6) + fill(
        f'M{x:g} {y - r:g}q{waist:g} {r - waist:g} {r:g} {r:g}q{waist - r:g} {waist:g} {-r:g} {r:g}'
        f'q{-waist:g} {waist - r:g} {-r:g} {-r:g}q{r - waist:g} {-waist:g} {r:g} {-r:g}Z', '#FFFFFF')


def slash(shape, widths, colour='#FFB84A', ink=.55):
    """A blow: torn dark brush edge, colour, white heart, hairs of the brush that trail behind."""
    layers = (1.3, INK, ink), (1.12, colour, .95), (.74, mix(colour, '#FFFFFF', .6), 1), (.4, '#FFFFFF', 1)
    art = ''.join(line(shape, [width * swell for width in widths], tone, opacity, 10)
                  for swell, tone, opacity in layers)
    knots = points(shape)
    x, y = (knots[0][0] + knots[-1][0]) / 2, (knots[0][1] + knots[-1][1]) / 2
    for scale, start, end in (.9, 0, .62), (.83, .08, .5), (1.09, .3, 1):
        first = int(start * len(knots))
        hair = moved(knots, x * (1 - scale), y * (1 - scale), scale)[first:max(int(end * len(knots)) + 1, first + 2)]
        art += line(hair, (0, max(widths) * .12, max(widths) * .16, 0), colour, .8, 8)
    return art


def burst(x, y, radius, colour='#FFD060'):
    """Where a blow lands."""
    tips = [(math.cos(angle) * reach, math.sin(angle) * reach, True)
            for i in range(9) for angle, reach in ((i * .698, 1 + scatter(i) * .5), (i * .698 + .35, .38))]
    layers = (1, INK, .7), (.92, colour, 1), (.6, '#FFFFFF', 1)
    return glow(x, y, radius * 2, colour) + ''.join(fill(moved(tips, x, y, radius * scale), tone, opacity)
                                                    for scale, tone, opacity in layers)
