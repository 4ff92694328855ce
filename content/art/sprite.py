"""What a group hands to the build.

A group is any module of this package that defines one of:

    def sprites()   yields Sprite and Same; they become build/content/atlas/<group>.json and its pages
    def files()     yields (path under build/content, text)
    def sheets()    yields (name, SVG document): contact sheets beside the plain ones that every group gets

Its name is its place: icons/goods.py is icons-goods, ui/__init__.py is ui.
"""
import functools
from dataclasses import dataclass


@dataclass(frozen=True)
class Sprite:
    """One picture. All lengths are units; a unit is a pixel of a screen with 1080 lines."""
    name: str
    art: str                     # SVG elements
    size: tuple                  # width and height of its box
    origin: tuple = (0, 0)       # the box's upper left corner in the drawing's coordinates
    free: float = 0              # room around the box for shadows and glows; what stays empty is trimmed
    slice: tuple | None = None   # nine-slice margins: left, top, right, bottom
    pivot: tuple | None = None   # in the drawing's coordinates; the box's middle when left out
    density: float = 1           # pixels per unit
    tiled: bool = False          # repeated side by side, so its box is never trimmed


@dataclass(frozen=True)
class Same:
    """Another name for a sprite of the same group."""
    name: str
    sprite: str
    stretch: tuple | None = None  # across and down, about the middle of the box's lower edge: a frame without pixels


def drawing(family, reach, density, tile=None):
    """Makes a function that draws within reach of 0,0 give a sprite, named after family, function and arguments.

    With tile (width, height) it hangs from 0,0 instead, and joins its neighbours.
    """
    def decorate(draw):
        @functools.cache
        @functools.wraps(draw)
        def sprite(*arguments):
            name = '-'.join(map(str, (family, draw.__name__.replace('_', '-'), *arguments)))
            if tile:
                return Sprite(name, draw(*arguments), tile, pivot=(0, 0), density=density, tiled=True)
            return Sprite(name, draw(*arguments), (2, 2), (-1, -1), free=reach, density=density)
        return sprite
    return decorate
