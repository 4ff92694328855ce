"""Light, clouds, weather, and what flies or swims."""
from random import Random

from art.brush import fill, line, oval, stroke
from art.curves import circle, curve, polar, star
from art.land.paint import WHITE, block, downwards, lines, prop
from art.motifs.basics import around
from art.svg import at, blurred, clipped, radial
from art.washes import torn, wash


@prop(100, .6)
def glow():
    return oval(0, 0, 100, colour=radial([(i / 8, WHITE, round((1 - i / 8) ** 2, 3)) for i in range(9)]))


@prop(130, .9)
def disc():
    return oval(0, 0, 120, colour=downwards((0, WHITE), (1, '#FFB48C')))


@prop(170, .7)
def moon():
    seas = ((-50, -50, 52, 36), (30, -70, 34, 24), (50, 10, 56, 44), (-30, 60, 40, 26), (-90, 10, 22, 30),
            (20, 100, 22, 14))
    marks = wash(''.join(oval(*sea, '#8C9CB0', .5) for sea in seas), 46, frequency='.025')
    return clipped(curve(circle(0, 0, 160)), oval(0, 0, 170, colour=radial([(.5, WHITE), (1, '#C4D0DC')], .4, .38, .62))
                   + marks)


@prop(320, .3)
def mist():
    return wash(oval(0, 0, 290, 90, radial([(0, WHITE), (.5, WHITE, .6), (1, WHITE, 0)])), 50, 1.7, -.1, '.006 .02')


@prop(320, .55)
def wisp(seed):
    lot = Random(seed)
    strokes = ''.join(line(f'{-280 + i * 50 + lot.uniform(-30, 30)},{i * 13} -60,{i * 17 - 22} '
                           f'{lot.uniform(60, 140)},{i * 13 - 8} {280 - i * 45},{i * 14}',
                           (0, 22 - i * 3, 32 - i * 5, 0), WHITE, .9) for i in range(4))
    return wash(strokes, 34, 2.2, -.3, '.012 .03', seed)


@prop(420, .36)
def billow(seed):
    """A heavy cloud, lit from above, that dissolves below."""
    lot, art = Random(seed), ''
    for row, (span, tone) in enumerate(((150, WHITE), (250, '#E4E4EA'), (320, '#CACAD6'))):
        for x in range(-span, span + 1, 75):
            radius = lot.uniform(48, 86) * (1 - abs(x) / 620)
            art += oval(x, row * 46 - 70 + abs(x) * .12 + lot.uniform(-22, 22), radius * 1.3, radius,
                        downwards((0, tone), (.45, '#A8A8BA', .95), (1, '#9090A6', 0)))
    return wash(art, 34, 1.2, .45, '.018', seed)


@prop(420, .16)
def beam():
    """Falls from 0,0."""
    return blurred(14, fill('-22,0! 22,0! 80,390! -80,390!', downwards((0, WHITE), (1, WHITE, 0))))


@prop(130, .6)
def fire():
    tongues = '-34,0 -50,-40 -36,-84! -22,-56! -14,-90 8,-124! 12,-84 24,-62! 42,-88! 50,-40 32,0 0,8'
    return torn(fill(tongues, downwards((0, '#E83A1E', .85), (1, '#FF8A2A')))
                + at(0, 2, fill(tongues, '#FFC850'), .68) + at(0, 2, fill(tongues, '#FFF8DC'), .38), 8)


@prop(60, .8)
def ghost_fire():
    shape = '0,22 -17,10 -14,-12 -2,-30 -6,-54! 12,-32 11,-16! 19,-24! 19,8'
    return blurred(2, fill(shape, WHITE, .55)) + at(0, 5, fill(shape, WHITE), .55)


@prop(16, 1)
def speck():
    return oval(0, 0, 15, colour=radial([(0, WHITE), (.3, WHITE, .9), (.45, WHITE, .3), (1, WHITE, 0)]))


@prop(30, 1)
def twinkle():
    return oval(0, 0, 20, colour=radial([(0, WHITE, .8), (1, WHITE, 0)])) + fill(star(0, 0, 28, 4.5, 4), WHITE)


@prop(20, 1)
def petal():
    return fill('-16,0! -4,-9 10,-7 16,-2! 12,1! 15,5! 2,8', downwards((0, WHITE), (1, '#D0C4C8')))


@prop(24, 1)
def bubble():
    return (oval(0, 0, 20, colour=radial([(.6, WHITE, .05), (.92, WHITE, .6), (1, WHITE, .9)]))
            + oval(-7, -8, 6, 3.5, WHITE, .9, -40))


@prop(64, .7)
def raindrop():
    return line('0,-60 0,20 0,60', (0, 2.5, 4, 0), WHITE)


@prop(34, 1)
def bird():
    return lines('0,0 -14,-11 -30,-6|0,0 14,-12 30,-4', (5, 6, 0), WHITE) + oval(0, 1, 5, 4, WHITE)


@prop(40, 1)
def bat():
    wing = (fill('0,-4! 12,-8 20,-18! 36,-6! 27,-4 24,5! 16,1 11,9! 5,5 0,11!', WHITE)
            + fill('0,0! 1,-8! 5,-14! 6,0!', WHITE))
    return wing + at(0, 0, wing, mirror=True)


@prop(150, .6)
def shoal():
    lot = Random(5)
    fish = fill('-18,0! -6,-7 10,-2! 20,-8! 17,0! 20,8! 10,2! -6,6', WHITE)
    return ''.join(at(x, lot.uniform(-1, 1) * (64 - abs(x) * .38), fish, lot.uniform(.6, 1), lot.uniform(-10, 10))
                   for x in range(-120, 121, 16))


@prop(130, .7)
def jellyfish():
    threads = ''.join(line(f'{x},0 {x * 1.2 + 7},40 {x - 7},80 {x * 1.1 + 4},{122 - abs(x)}', (4, 3, 0), WHITE, .6)
                      for x in range(-24, 25, 12))
    bell = '-42,4! -36,-26 0,-44 36,-26 42,4! 28,0 16,8! 0,2 -16,8! -28,0'
    return threads + fill(bell, downwards((0, WHITE, .95), (1, WHITE, .35))) + oval(0, -14, 17, 12, WHITE, .7)


@prop(330, .6)
def vortex():
    arm = ''.join(line([(*polar(20 + t * 36 + lane * t * 4, t * 36), False) for t in range(8)],
                       (0, width * .5, width, 0),
                       WHITE, opacity) for lane, width, opacity in ((0, 44, .4), (0, 14, .9), (1.2, 6, .7)))
    return wash(around(4, arm), 14, 1.6, .1, '.03')


@prop(250, .8)
def trigram_ring():
    """The eight trigrams about the two forces."""
    def trigram(number):
        return ''.join(fill(block(0, y, 84, 11) if number >> row & 1 else block(-24, y, 36, 11) + block(24, y, 36, 11),
                            WHITE) for row, y in enumerate((-150, -171, -192)))

    rings = ''.join(stroke(circle(0, 0, radius), WHITE, width, closed=True)
                    for radius, width in ((240, 7), (226, 2.5), (132, 4), (72, 5)))
    forces = (fill('M0,-72A72,72 0 0 1 0,72A36,36 0 0 1 0,0A36,36 0 0 0 0,-72Z', WHITE, .8)
              + oval(0, -36, 11, colour=WHITE))
    return (rings + forces + around(8, stroke('M0,-132V-226', WHITE, 2.5, .7), 22.5)
            + ''.join(at(0, 0, trigram(number), turn=i * 45) for i, number in enumerate((7, 6, 2, 4, 0, 1, 5, 3))))


@prop(50, .9)
def sky_lantern():
    return (fill('-15,30! -26,-10 -20,-34 0,-40 20,-34 26,-10 15,30!', downwards((0, '#E2582A'), (.6, '#FFB450'),
                                                                                 (1, '#FFF4C4')))
            + lines('-6,30 -10,-6 -6,-38|6,30 10,-6 6,-38', (1, 2, 1), '#A83A1A', .4) + oval(0, 30, 15, 4, '#FFFBE6'))
