"""How a place is put together: layers of gradients and of props, each layer passing at its own speed.

Lengths are units from the middle of the view, y down. The view is 1260 high and 2240 to 2940 wide, on a narrow screen
up to 1512 high; heads reach up to -130, feet stand between 150 and 320. A colour may end in two digits of opacity, and
multiplies the prop's own.
"""
from dataclasses import dataclass, field, fields, replace
from random import Random

from art.sprite import Sprite

PERIOD = 3840  # after which every layer repeats
REACH = 800    # above and below the middle: more than a shaking camera sees
HORIZON = 60


@dataclass(frozen=True)
class Stamp:
    """A prop at its place. battle/backdrop/Scenery.h tells what the fields mean."""
    prop: Sprite
    x: float
    y: float
    width: float = 1
    height: float = 1
    turn: float = 0
    tint: str = '#FFFFFF'
    shines: bool = False
    wind: float = 0
    fall: float = 0
    spin: float = 0
    sway: float = 0
    wander: float = 0
    flicker: float = 0
    flutter: float = 0
    pace: float = 0
    phase: float = 0

    def record(self):
        told = {each.name: value for each in fields(self) if (value := getattr(self, each.name)) != each.default}
        return {name: round(value, 3) if isinstance(value, float) else value
                for name, value in (told | {'prop': self.prop.name}).items()}


@dataclass(frozen=True)
class Layer:
    speed: float
    stamps: list = field(default_factory=list)
    bands: list = field(default_factory=list)  # top, bottom, upper colour, lower colour

    def record(self):
        return {'speed': self.speed, 'stamps': [stamp.record() for stamp in self.stamps],
                'bands': [dict(zip(('top', 'bottom', 'upper', 'lower'), band)) for band in self.bands]}


def layer(speed, *groups):
    """The ground's speed is 1. What is faster passes in front of the fighters."""
    return Layer(speed, [stamp for group in groups for stamp in group])


def bands(text, speed=0):
    """A gradient across the view, from "height colour" pairs."""
    words = text.split()
    stops = list(zip(map(int, words[::2]), words[1::2]))
    return Layer(speed, bands=[(top, bottom, upper, lower) for (top, upper), (bottom, lower) in zip(stops, stops[1:])])


def put(prop, x, y, scale=1, tint='#FFFFFF', wide=1, **more):
    """One prop. wide stretches it across; below 0 it is mirrored."""
    more.setdefault('phase', Random(x * 7 + y).random() if more.get('pace') else 0)
    return [Stamp(prop, x, y, scale * wide, scale, tint=tint, **more)]


def at_each(places, group):
    """A group that stands about x = 0, once at each of the places."""
    return [replace(stamp, x=stamp.x + x, phase=(stamp.phase + x / 317) % 1 if stamp.pace else 0)
            for x in places for stamp in group]


def every(step, group, start=0):
    """A group at even steps all the way round."""
    if PERIOD % step:
        raise ValueError(f'steps of {step} leave a seam in {PERIOD}')
    return at_each(range(start - PERIOD // 2, start + PERIOD // 2, step), group)


def strew(props, count, y, scale=1, tint='#FFFFFF', mirrors=False, **more):
    """Props spread loosely all the way round, far ones first. A pair (a, b) is drawn by lot; lists go by turns."""
    lot = Random(f'{count}{y}{scale}{tint}')

    def drawn(value, index):
        if isinstance(value, list):
            return value[index % len(value)]
        return lot.uniform(*value) if isinstance(value, tuple) else value

    stamps = []
    for i in range(count):
        options = {name: drawn(value, i) for name, value in more.items()}
        options['wide'] = options.get('wide', 1) * (lot.choice((-1, 1)) if mirrors else 1)
        x = (i + lot.uniform(.1, .9)) * PERIOD / count - PERIOD / 2
        stamps += put(drawn(props, i), x, drawn(y, i), drawn(scale, i), drawn(tint, i), **options)
    return sorted(stamps, key=lambda stamp: stamp.y)
