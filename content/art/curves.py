"""Outlines. A shape is written as points, "x,y x,y! x,y": the curve runs smoothly through them, ! makes a corner.

Wherever a shape is asked for, a list of (x, y, is_corner) or a finished SVG path does as well.
"""
import math


def points(shape):
    if not isinstance(shape, str):
        return shape
    return [(*map(float, point.rstrip('!').split(',')), point.endswith('!')) for point in shape.split()]


def _segments(knots, closed):
    count = len(knots)

    def handle(index, towards):
        x, y, corner = knots[index % count]
        next_x, next_y, _ = knots[towards % count]
        if corner or not closed and index in (0, count - 1):
            return x + (next_x - x) * .2, y + (next_y - y) * .2
        before, after = knots[(index - 1) % count], knots[(index + 1) % count]
        dx, dy = after[0] - before[0], after[1] - before[1]
        reach = math.hypot(next_x - x, next_y - y) * .36 * (towards - index) / (math.hypot(dx, dy) or 1)
        return x + dx * reach, y + dy * reach

    return [(knots[i][:2], handle(i, i + 1), handle(i + 1, i), knots[(i + 1) % count][:2])
            for i in range(count if closed else count - 1)]


def curve(shape, closed=True):
    """The SVG path of a shape."""
    if isinstance(shape, str) and shape[0] == 'M':
        return shape
    segments = _segments(points(shape), closed)
    return ('M%.1f %.1f' % segments[0][0]
            + ''.join('C%.1f %.1f %.1f %.1f %.1f %.1f' % (*first, *second, *end) for _, first, second, end in segments)
            + 'Z' * closed)


def along(shape, steps=5):
    """Places on an open curve, steps of them between two of its points."""
    segments = _segments(points(shape), False)
    places = [segments[0][0]]
    for a, b, c, d in segments:
        for step in range(1, steps + 1):
            t, u = step / steps, 1 - step / steps
            places.append(tuple(u ** 3 * a[i] + 3 * u * u * t * b[i] + 3 * u * t * t * c[i] + t ** 3 * d[i]
                                for i in (0, 1)))
    return places


def width_at(widths, progress):
    """The width of a brush line between its start, 0, and its end, 1."""
    position = progress * (len(widths) - 1)
    stop = min(int(position), len(widths) - 2)
    share = position - stop
    return widths[stop] + (widths[stop + 1] - widths[stop]) * (3 - 2 * share) * share * share


def taper(shape, widths, steps=5):
    """The outline of a brush line whose widths are given from start to end: locks, ribbons, feathers, horns."""
    places = along(shape, steps)
    last = len(places) - 1
    left, right = [], []
    for i, (x, y) in enumerate(places):
        before, after = places[max(i - 1, 0)], places[min(i + 1, last)]
        dx, dy = after[0] - before[0], after[1] - before[1]
        reach = (width_at(widths, i / last) / 2 + .05) / (math.hypot(dx, dy) or 1)
        left.append((x - dy * reach, y + dx * reach, i in (0, last)))
        right.append((x + dy * reach, y - dx * reach, i in (0, last)))
    return curve(left + right[::-1])


def moved(shape, dx=0, dy=0, scale=1, mirror=False, turn=0):
    """The points of a shape mirrored, scaled, turned and moved. Unlike a transform, this leaves the light alone."""
    cos, sin = math.cos(math.radians(turn)) * scale, math.sin(math.radians(turn)) * scale
    side = -1 if mirror else 1
    return [(side * x * cos - y * sin + dx, side * x * sin + y * cos + dy, corner) for x, y, corner in points(shape)]


def symmetric(half):
    """A whole shape from its one half, mirrored at x = 0."""
    half = points(half)
    return half + [(-x, y, corner) for x, y, corner in reversed(half) if x]


def polar(radius, degrees, x=0, y=0):
    """The place at an angle clockwise from straight up."""
    return x + radius * math.sin(math.radians(degrees)), y - radius * math.cos(math.radians(degrees))


def circle(x, y, radius, height=None):
    """The points of a circle, or of an ellipse whose vertical radius is height."""
    squash = (height or radius) / radius
    return [(x + dx, y + dy * squash, False) for dx, dy in (polar(radius, angle) for angle in range(0, 360, 45))]


def star(x, y, outer, inner, tips=5, sharp=True):
    return [(*polar(inner if i % 2 else outer, i * 180 / tips, x, y), sharp or i % 2) for i in range(2 * tips)]


def scatter(index, low=0, high=1):
    """A fixed scatter: the same picture every time."""
    return low + (high - low) * (math.sin(index * 127.1 + 11.7) * 43758.5453 % 1)
