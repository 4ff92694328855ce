"""Trees, grass, and what grows under the sea."""
import math
from random import Random

from art.brush import fill, line, oval
from art.curves import polar
from art.land.paint import WHITE, darker, downwards, lighter, limb, lines, mass, prop
from art.materials import mix
from art.svg import at, blurred
from art.washes import torn, weathered


def _blades(height, colour, seed):
    lot, art = Random(seed), ''
    for i in range(11):
        lean = (i * 4 % 11 - 5) * .2 + lot.uniform(-.1, .1)
        tall = height * lot.uniform(.55, 1.05) * (1 - abs(lean) * .3)
        blade = (f'{lean * height * .3},0 {lean * height * .45},{-tall * .55} '
                 f'{lean * height * 1.05},{abs(lean) * height * .28 - tall}')
        art += line(blade, (height * .1, height * .11, 0), (darker(colour, .45), lighter(colour, .35), colour)[i % 3])
    return art


@prop(90, .9)
def tuft(seed):
    return oval(0, 1, 38, 7, '#14100C', .3) + _blades(70, '#D8D8D0', seed)


@prop(230, .3)
def near_grass():
    """Out of focus, for the layer in front."""
    return blurred(5, at(-40, 0, _blades(130, '#D8D8D0', 3)) + at(30, 0, _blades(180, '#D8D8D0', 4)))


def _needles(x, y, half, lot):
    art = ''
    for row, colour in enumerate(('#1E3A32', '#35604A', '#5E8A58')):
        for i in range(-6 + row, 7 - row):
            t = i / 6
            foot = x + t * half * .75 - row * 3, y - row * half * .11 + lot.uniform(-3, 3)
            tip = foot[0] + t * half * .32, foot[1] - half * (.3 - .2 * t * t)
            art += line([(*foot, False), (*tip, False)], (half * .2, half * .19, 0),
                        mix(colour, '#A8B870', lot.random() * .2))
    return art


@prop(480)
def pine():
    lot = Random(1)
    bark = lines('-8,-20 14,-110|22,-150 6,-210|-14,-260 -16,-310|4,-40 22,-100', (0, 5, 0), '#241610', .5)
    boughs = ''.join(limb(bough, (15, 10, 3), '#5E4430') for bough in
                     ('22,-160 84,-206 150,-222', '4,-214 -70,-196 -136,-206', '-16,-290 -60,-300 -104,-310',
                      '-14,-310 40,-334 90,-338'))
    pads = (-140, -208, 92), (148, -226, 98), (-100, -310, 78), (92, -340, 74), (-6, -410, 76), (30, -262, 44)
    return (boughs + limb('-4,6 26,-130 -16,-280 8,-410', (50, 30, 22, 8), '#6A4C34', bark)
            + ''.join(_needles(*pad, lot) for pad in pads))


def _branches(x, y, way, length, width, lot, tips):
    """A crooked bough and all that grows from it, as (shape, widths). Notes its ends in tips."""
    knee = polar(length * .5, way + lot.uniform(-24, 24), x, y)
    end = polar(length, way, x, y)
    last = width < 6
    yield [(x, y, False), (*knee, False), (*end, False)], (width, width * .78, 0 if last else width * .6)
    if width < 13:
        tips.append(end)
    if not last:
        for side in -1, 1:
            yield from _branches(*end, way * .75 + side * lot.uniform(22, 52), length * lot.uniform(.58, .82),
                                 width * lot.uniform(.5, .62), lot, tips)


def _bare(seed, colour, tips):
    boughs = list(_branches(0, 0, 8, 170, 54, Random(seed), tips))
    boughs += [('0,-50 -24,-10 -64,6', (34, 24, 0)), ('6,-50 28,-10 70,6', (34, 22, 0))]
    return (''.join(line(*bough, darker(colour)) for bough in boughs)
            + at(-3, -2, ''.join(line(shape, [width * .5 for width in widths], colour) for shape, widths in boughs)))


@prop(520, .58)
def dead_tree(seed):
    return torn(_bare(seed, '#9A9088', []), 7)


@prop(540, .58)
def peach_tree():
    lot, tips = Random(3), []
    art = _bare(4, '#7A5444', tips)
    for colour, lift, count, size in ('#D8708E', 8, 5, 20), ('#F6A4B6', -4, 7, 13), ('#FFDDE2', -14, 7, 8):
        art += ''.join(oval(x + lot.uniform(-36, 36), y + lift + lot.uniform(-20, 20), size * lot.uniform(.7, 1.2),
                            size * .75, colour, .92) for x, y in tips for _ in range(count))
    return torn(art, 9, '.09')


@prop(800, .4)
def giant_trunk():
    """Its crown is out of sight."""
    lot = Random(6)
    grooves = ''.join(line([(x * (1 + (y / 780 + 1) ** 4) + 16 * math.sin(y / 110 + x), y, False)
                            for y in range(-780, 40, 100)], (4, lot.uniform(5, 14), 3, lot.uniform(5, 14), 0),
                           lot.choice(('#1C1418', '#1C1418', '#F0E8D0')), .28) for x in range(-90, 100, 17))
    outline = ('-250,14! -150,-50 -104,-180 -96,-400 -120,-560 -240,-700 -290,-790! -190,-790! -60,-660! -40,-790! '
               '70,-790! 80,-650! 190,-790! 270,-790! 130,-580 92,-400 110,-170 160,-50 260,14! 130,6 70,-24! 30,18! '
               '-40,-26! -110,10')
    moss = ''.join(oval(lot.uniform(-170, -40), lot.uniform(-260, 0), lot.uniform(14, 34), 12, '#6EA860', .6)
                   for _ in range(26))
    hollow = oval(8, -340, 30, 50, '#A08868') + oval(10, -338, 22, 42, '#1C1418')
    return torn(mass(outline, '#8A7460', grooves + moss + hollow, 46, 5), 12, '.03')


@prop(340, .45)
def foliage():
    lot, art = Random(8), ''
    for tone, lift, count in ('#707878', 20, 90), ('#A8B0A8', -6, 80), (WHITE, -34, 50):
        for _ in range(count):
            x, y = polar(math.sqrt(lot.random()), lot.uniform(0, 360))
            leaf = line('0,0 3,22 0,52', (3, 28, 0), mix(tone, '#606868', lot.random() * .25))
            art += at(x * 270, y * 80 + lift, leaf, lot.uniform(.8, 1.25), -x * 50 + lot.uniform(-30, 30))
    return art


@prop(190)
def mushrooms():
    def one(x, height, half):
        cap = (f'{x - half},{-height}! {x - half * .7},{-height - half * .55} {x},{-height - half * .8} '
               f'{x + half * .7},{-height - half * .55} {x + half},{-height}! {x},{half * .16 - height}')
        dots = ''.join(oval(x + u * half, -height - v * half, half * .13, half * .09, WHITE)
                       for u, v in ((-.5, .25), (-.1, .55), (.2, .2), (.55, .35)))
        return limb(f'{x * .6},4 {x * .75},{-height / 2} {x},{-height}', (half * .5, half * .3, half * .34),
                    '#E4E4DC') + mass(
            cap, '#C8C8D0', dots)

    return one(0, 124, 70) + one(-74, 58, 42) + one(66, 40, 32)


@prop(520, .58)
def kelp():
    art = ''
    for x, height, shift, tone in (-30, 380, 0, '#909890'), (34, 300, 2, '#B0B8A8'), (0, 500, 4, '#D8E0C8'):
        stem = [(x * (1 + i / 4) + math.sin(i * 1.3 + shift) * 20 * (i > 0), -height * i / 7, False) for i in range(8)]
        art += line(stem, (8, 34, 22, 38, 24, 30, 0), tone) + line(stem, (4, 4, 0), darker(tone), .5)
    return art


@prop(300)
def coral():
    boughs = [bough for way in (-36, 30) for bough in _branches(0, 4, way, 84, 30, Random(way), [])]
    return ''.join(at(-shift, -shift, ''.join(line(shape, [(width + 7) * swell for width in widths], tone)
                                              + oval(*shape[-1][:2], (widths[-1] + 7) * swell / 2, colour=tone)
                                              for shape, widths in boughs))
                   for swell, tone, shift in ((1.15, '#807888', 0), (.8, '#D0C8CC', 1), (.3, WHITE, 3)))


@prop(200)
def sea_fan():
    ribs = ''.join(line([(0, 0, False), (*polar(90, way * .8), False), (*polar(176, way), False)], (6, 4, 2), '#706878',
                        .6)
                   for way in range(-60, 61, 10))
    rim = [(*polar(170 + 12 * (i % 2) - abs(i - 7) * 3, i * 9 - 63), False) for i in range(15)]
    return weathered(fill([(0, 4, True)] + rim, downwards((0, WHITE), (1, '#9890A0'))) + ribs, .4, '.06')
