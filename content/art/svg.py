"""SVG documents, groups, and the gradients, clips and filters that drawings share.

Shared things are named after their content and a document carries only those it uses, so a drawing's text depends on
nothing else that was drawn. The render cache relies on that.
"""
import hashlib
import re

_definitions = {}


def define(text):
    """Registers a gradient, pattern, clip, mask or filter, written with id="ID". Returns the reference to it."""
    key = 'd' + hashlib.blake2s(text.encode(), digest_size=6).hexdigest()
    _definitions[key] = text.replace('id="ID"', f'id="{key}"')
    return f'url(#{key})'


def reused(art):
    """Art that a document holds once, however often it is shown."""
    return '<use href="%s"/>' % define(f'<g id="ID">{art}</g>').removeprefix('url(').removesuffix(')')


def _stops(stops):
    return ''.join(f'<stop offset="{offset}" stop-color="{colour}" stop-opacity="{rest[0] if rest else 1}"/>'
                   for offset, colour, *rest in stops)


def gradient(stops, x1=0, y1=0, x2=.35, y2=1, absolute=False):
    """Stops are (offset, colour) or (offset, colour, opacity). Its ends are shares of the shape unless absolute."""
    units = ' gradientUnits="userSpaceOnUse"' if absolute else ''
    return define(f'<linearGradient id="ID" x1="{x1}" y1="{y1}" x2="{x2}" y2="{y2}"{units}>{_stops(stops)}'
                  '</linearGradient>')


def radial(stops, x=.5, y=.5, radius=.5):
    return define(f'<radialGradient id="ID" cx="{x}" cy="{y}" r="{radius}">{_stops(stops)}</radialGradient>')


def effect(steps, reach=15):
    """A filter made of steps that may paint reach percent beyond what it is applied to."""
    return define(f'<filter id="ID" x="-{reach}%" y="-{reach}%" width="{100 + 2 * reach}%" '
                  f'height="{100 + 2 * reach}%" color-interpolation-filters="sRGB">{steps}</filter>')


def filtered(reference, art):
    return f'<g filter="{reference}">{art}</g>'


def blurred(radius, art, reach=50):
    return filtered(effect(f'<feGaussianBlur stdDeviation="{radius}"/>', reach), art)


def clipped(path, art):
    clip = define(f'<clipPath id="ID"><path d="{path}"/></clipPath>')
    return f'<g clip-path="{clip}">{art}</g>'


def faded(opacity, art):
    return f'<g opacity="{opacity}">{art}</g>'


def at(x, y, art, scale=1, turn=0, mirror=False):
    """Art mirrored, scaled and turned clockwise about its origin, then moved to x, y."""
    across = -scale if mirror else scale
    return f'<g transform="translate({x:g} {y:g}) rotate({turn:g}) scale({across:g} {scale:g})">{art}</g>'


def document(width, height, art, density=1, origin=(0, 0)):
    used, pending = {}, [art]
    while pending:
        for key in re.findall(r'#(d[0-9a-f]{12})', pending.pop()):
            if key not in used:
                used[key] = _definitions[key]
                pending.append(used[key])
    return (f'<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" '
            f'width="{width * density:g}" height="{height * density:g}" '
            f'viewBox="{origin[0]:g} {origin[1]:g} {width:g} {height:g}">'
            f'<defs>{"".join(used.values())}</defs>{art}</svg>')
