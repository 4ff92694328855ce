"""Pieces that many places are made with."""
from art.land.props import air, buildings, earth, plants, things
from art.land.scenery import HORIZON, REACH, at_each, bands, every, layer, put, strew

PEAKS = [earth.peak(kind) for kind in range(3)]
CRAGS = [earth.crag(kind) for kind in range(2)]
WISPS = [air.wisp(seed) for seed in (1, 2)]
BILLOWS = [air.billow(seed) for seed in (1, 2)]
BOULDERS = [earth.boulder(kind) for kind in range(2)]
TUFTS = [plants.tuft(seed) for seed in (1, 2)]
DEAD_TREES = [plants.dead_tree(seed) for seed in (2, 7)]
ANYWHERE = -REACH, REACH


def sky(top, upper, lower, foot):
    return bands(f'{-REACH} {top} -400 {upper} -160 {lower} {HORIZON + 10} {foot}')


def light(x, y, radius, colour, wide=1, **more):
    return put(air.glow(), x, y, radius / 100, colour, wide, shines=True, **more)


def blaze(x, y, scale=1):
    """A fire and its shine."""
    return (light(x, y - 40 * scale, 210 * scale, '#FF7A2AA0', flicker=.3, pace=1.7)
            + put(air.fire(), x, y, scale, flutter=.14, sway=4, pace=2.3))


def brazier(y, scale=1, tint='#FFFFFF'):
    return blaze(0, y - 126 * scale, scale * .9) + put(things.brazier(), 0, y, scale, tint)


def flags(places, y, scale, tint, state='whole'):
    return at_each(places, put(things.banner(state), 0, y, scale, tint, sway=1.2, pace=.4))


def rampart(y, scale, tint, towers):
    """A city wall all the way round. Its scale must be .75, 1 or 1.5, or it leaves a seam."""
    return (every(round(320 * scale), put(buildings.wall(), 0, y, scale, tint))
            + at_each(towers, put(buildings.gate_tower(), 0, y + 2, scale * 1.1, tint)))


def stars(count, lowest=-120):
    return strew(air.speck(), count, (-REACH, lowest), (.16, .42), '#FFF6DC', flicker=.7, pace=(.15, .6))


def haze(speed, y, colour, depth=190, thickness='B0'):
    """Mist that thickens down to y, with banks drifting in it."""
    return [bands(f'{y - depth} {colour}00 {y} {colour}{thickness} {max(y, HORIZON) + 12} {colour}{thickness}'),
            layer(speed, strew(air.mist(), 7, (y - depth * .5, y - 10), (1.2, 1.8), colour + '90', wind=(-14, -5)))]


def ground(far, middle, near, edge, dark, pale, floor=None):
    """From the horizon to the lower edge, with patches of a dark and a pale earth. floor is a tile to lay on it."""
    patches = [earth.soil(seed) for seed in (1, 2)]
    return [bands(f'{HORIZON} {far} 200 {middle} 400 {near} {REACH} {edge}'),
            layer(1, [] if floor else strew(earth.bank(), 9, HORIZON + 2, (.6, 1.2), far, True),
                  strew(patches, 13, (130, 620), (1, 1.7), dark, True),
                  strew(patches, 12, (110, 460), (.8, 1.5), pale, True),
                  every(floor.size[0], put(floor, 0, HORIZON)) if floor else
                  strew(earth.grit(), 10, (130, 600), (.8, 1.3), middle, True))]


def ground_mist(colour, thickness='80'):
    """Lies on the horizon, behind the fighters."""
    return [bands(f'-110 {colour}00 {HORIZON} {colour}{thickness} 170 {colour}00'),
            layer(.9, strew(air.mist(), 8, (40, 100), (.7, 1.1), colour + '80', wide=1.7, wind=(-20, -8)))]


def verges(grass, stone, count=22):
    """Grass and stones: a row behind the fighters and one before them."""
    return layer(1, strew(TUFTS, count * 2, (72, 122), (.3, .55), grass, True),
                 strew(BOULDERS, 6, (84, 120), (.18, .34), stone, True),
                 strew(BOULDERS, 6, (430, 600), (.34, .6), stone, True),
                 strew(TUFTS, count * 3 // 2, (410, 630), (.65, 1.2), grass, True, sway=3, pace=(.3, .5)))


def fringe(prop, tint, count=6):
    """Dark and out of focus, between the player and the fight."""
    return layer(1.5, strew(prop, count, (650, 690), (.9, 1.4), tint, True))


def vault(colour):
    """Darkness under the upper edge."""
    return bands(f'{-REACH} {colour}F0 -520 {colour}70 -300 {colour}00')


def weather(prop, count, scale, tint, **motion):
    """Most of it behind the fighters, a little of it large and near."""
    near = tuple(size * 1.5 for size in scale)
    return [layer(.8, strew(prop, count, ANYWHERE, scale, tint, **motion)),
            layer(1.25, strew(prop, count // 3, ANYWHERE, near, tint, **motion))]


def embers(count=60, tint='#FF9A3A'):
    return weather(air.speck(), count, (.25, .6), tint, shines=True, fall=(-120, -40), wind=(-70, -10), wander=16,
                   flicker=.7, pace=(.4, 1))


def petals(count, tint):
    return weather(air.petal(), count, (.5, .9), tint, fall=(40, 80), wind=(-110, -50), spin=(-160, 160), wander=24,
                   flutter=.6, pace=(.3, .6))


def motes(count, tint):
    return weather(air.speck(), count, (.3, .8), tint, shines=True, fall=(-22, -6), wander=30, flicker=.9,
                   pace=(.1, .3))
