"""The roulette: ten fields in a studded rim, the first one at the top."""
import math

from art.sprite import Sprite
from art.ui.paint import EDGE, cast, disc, fill, stroke

_CENTRE, _FIELDS = 360, 10
_COLOURS = '#F4E8CB', '#349078', '#F4E8CB', '#3670AE'


def _point(field, radius):
    angle = math.tau * field / _FIELDS
    return _CENTRE + radius * math.sin(angle), _CENTRE - radius * math.cos(angle)


def _field(number, radius=324):
    (x1, y1), (x2, y2) = _point(number - .5, radius), _point(number + .5, radius)
    return f'M{_CENTRE},{_CENTRE}L{x1:.1f},{y1:.1f}A{radius},{radius} 0 0 1 {x2:.1f},{y2:.1f}z'


def _rings(*layers):
    return ''.join(fill(disc(_CENTRE, _CENTRE, radius), paint) for radius, paint in layers)


def wheel():
    fields = [_field(number) for number in range(_FIELDS)]
    faces = ''.join(fill(path, '#D99530' if number == _FIELDS - 1 else _COLOURS[number % 4])
                    for number, path in enumerate(fields))
    studs = ''.join(disc(*_point(half / 2, 340), 8) for half in range(2 * _FIELDS))
    yield Sprite('wheel', _rings((360, EDGE), (356, '#E0B354'), (351, EDGE), (349, '#54342A'), (329, EDGE)) + faces
                 + fill(disc(_CENTRE, _CENTRE, 324), 'halo', .4) + stroke(''.join(fields), EDGE, 8)
                 + stroke(''.join(fields), '#E0B354', 4) + stroke(studs, EDGE, 5) + cast(fill(studs, '#F3D98B')),
                 (720, 720), density=.7)
