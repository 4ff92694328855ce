"""What is set along a line: beads, ropes and chains."""
import itertools
import math

from art.brush import line, solid
from art.curves import along
from art.motifs.basics import ball, hoop, tone
from art.svg import at


def ellipse(width, height, count, start=0, end=360, y=0):
    """Places on an ellipse, from its top clockwise."""
    angles = (math.radians(start + (end - start) * (i + .5) / count) for i in range(count))
    return [(width * math.sin(angle), y - height * math.cos(angle)) for angle in angles]


def headings(places):
    """Each place with the direction, in degrees, in which the row runs there."""
    for i, (x, y) in enumerate(places):
        before, after = places[max(i - 1, 0)], places[min(i + 1, len(places) - 1)]
        yield x, y, math.degrees(math.atan2(after[1] - before[1], after[0] - before[0]))


def beads(places, radius, *materials):
    return ''.join(ball(x, y, radius, material, ink=1.4)
                   for (x, y), material in zip(places, itertools.cycle(materials)))


def twist(places, width, *materials):
    """A rope."""
    strand = f'{-width * .8},{width * .42} 0,0 {width * .8},{-width * .42}'
    return ''.join(at(x, y, solid(strand, material, (width * .3, width * .8, width * .3), ink=1.4, core=1, rim=.7),
                      turn=degrees) for (x, y, degrees), material in zip(headings(places), itertools.cycle(materials)))


def chain(places, size, material):
    links = list(headings(places))
    flat = hoop(0, 0, size, size * .5, material, height=size * .68, ink=1.4)
    edgewise = solid(f'{-size},0 0,0 {size},0', material, (size * .4, size * .62, size * .4), ink=1.4, core=1, rim=.7)
    return ''.join(at(x, y, link, turn=degrees) for link, row in ((flat, links[::2]), (edgewise, links[1::2]))
                   for x, y, degrees in row)


def spaced(shape, count):
    """Places at even distances along an open curve."""
    places = along(shape, 24)
    walked = [0, *itertools.accumulate(map(math.dist, places, places[1:]))]
    return [next(place for place, far in zip(places, walked) if far >= walked[-1] * (i + .5) / count)
            for i in range(count)]


def grain(material, *lines):
    return ''.join(line(shape, (0, 3.4, 0), tone(material, 'glint'), .8) for shape in lines)
