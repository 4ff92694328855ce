"""The icons of the weapons that the lord may wear: upright, and from the same shapes as those in his hand."""
from art.figures import parts
from art.figures.lords import worn_weapons
from art.figures.portraits import ICON
from art.sprite import Sprite
from art.svg import at


def sprites():
    for number, weapon in worn_weapons():
        shortened = weapon.choosing(pole='short')
        drawing = parts.painted(shortened, {'weapon': 'weapon'})['weapon']
        top, bottom = parts.span(shortened, weapon['weapon'])
        # Frames show a weapon along their diagonal, so it may be longer than its box.
        scale = min(1.1, ICON * 1.2 / (bottom - top))
        yield Sprite(number, at(ICON / 2, ICON / 2 - (top + bottom) / 2 * scale, drawing.art, scale), (ICON, ICON),
                     free=44)
