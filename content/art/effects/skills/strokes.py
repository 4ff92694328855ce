"""Cuts, rings and lights."""
from random import Random

from art.brush import fill, line, oval, stroke
from art.curves import circle, polar, star
from art.effects.skills.brushwork import HUES, WHITE, blow, deep, flare, halo, pale, picture
from art.land.props.air import trigram_ring
from art.motifs.basics import around
from art.svg import at, blurred, gradient, radial
from art.washes import torn


def _arc(radius, start, end):
    return [(*polar(radius, start + (end - start) * i / 6), False) for i in range(7)]


@picture(250)
def cut(hue):
    return blow('-220,26 -110,-6 0,-16 110,-6 220,26', (0, 26, 52, 34, 0), hue)


@picture(270, .8)
def crescent(hue):
    return blow('-150,-200 10,-146 76,0 10,146 -150,200', (0, 28, 66, 38, 0), hue)


@picture(240)
def thrust(hue):
    """Its point is at 0,0."""
    hairs = ''.join(line(f'{-220 + abs(y) * 2},{y} -50,{y * .6}', (0, 5, 0), HUES[hue], .9) for y in (-44, -30, 32, 46))
    return hairs + flare('24,0! -72,-42! -56,-18! -224,0! -56,18! -72,42!', hue, (-30, 0), 6)


@picture(280, .6)
def whirl(hue):
    """Rings are mostly laid flat, which leaves a third of their width."""
    return around(2, blow(_arc(200, 0, 175), (0, 26, 54, 74, 0), hue)
                  + line(_arc(122, 50, 170), (0, 9, 20, 0), pale(hue), .8))


@picture(200, .62)
def shock(hue):
    """A ring, drawn in three strokes."""
    return around(3, blow(_arc(150, 0, 140), (0, 24, 36, 17, 0), hue))


@picture(170, .62)
def impact(hue):
    lot = Random(3)
    tips = [(*polar(lot.uniform(34, 46) if i % 2 else lot.uniform(84, 138), i * 18 + lot.uniform(-4, 4)), True)
            for i in range(20)]
    return flare(tips, hue, rag=5)


@picture(330, .62)
def claws():
    return ''.join(at(x, y, blow('110,-250 50,-80 -20,70 -120,230', (0, 32, 56, 32, 0), 'violet'), scale)
                   for x, y, scale in ((-100, -30, .84), (100, 30, .84), (0, 0, 1)))


@picture(90)
def chevron():
    return flare('0,-44! 56,8! 56,42! 0,-4! -56,42! -56,8!', 'gold', (0, -22), 4)


@picture(270, .56)
def seal(hue):
    signs = trigram_ring().art
    return (oval(0, 0, 250, colour=radial([(.3, deep(hue), .6), (.94, deep(hue), .9), (1, deep(hue), 0)]))
            + halo(signs.replace(WHITE, HUES[hue]), 7) * 2 + signs.replace(WHITE, pale(hue, .7)))


@picture(150, .5)
def stain():
    """Ink thrown on the ground; white, to be dyed."""
    lot = Random(5)
    drops = ''.join(oval(*polar(lot.uniform(104, 134), i * 33), lot.uniform(3, 9), colour=WHITE) for i in range(11))
    return torn(fill(star(0, 0, 112, 78, 9, False), WHITE) + drops, 34, '.04')


@picture(100, .6)
def light():
    return oval(0, 0, 100, colour=radial([(0, WHITE), (.3, WHITE, .5), (.65, WHITE, .12), (1, WHITE, 0)]))


@picture(100, .4)
def dusk():
    return oval(0, 0, 100, colour=radial([(0, WHITE), (.4, WHITE, .85), (.75, WHITE, .25), (1, WHITE, 0)]))


@picture(130, .55)
def curl(hue):
    """Of mist."""
    spiral = [(*polar(96 - i * 9.5, i * 52), False) for i in range(9)]
    cloud = oval(0, 0, 72, colour=deep(hue)) + oval(-8, -10, 56, colour=HUES[hue])
    return (halo(torn(cloud, 50, '.03'), 7) + torn(line(spiral, (0, 20, 30, 20, 0), deep(hue), .6), 14, '.07')
            + torn(line(spiral, (0, 10, 18, 11, 0), pale(hue, .25), .9), 9))


@picture(40, 1.2)
def glint():
    return oval(0, 0, 24, colour=radial([(0, WHITE, .8), (1, WHITE, 0)])) + fill(star(0, 0, 36, 6, 4), WHITE)


@picture(80, .8)
def streak():
    return line('-76,0 20,0 76,0', (0, 5, 9, 0), WHITE)


@picture(260, .5)
def rays():
    fading = radial([(.3, WHITE, 0), (.5, WHITE, .9), (1, WHITE, 0)])
    return fill([(*polar((250, 70, 190, 70)[i % 4], i * 11.25), True) for i in range(32)], fading)


@picture(520, .3)
def shaft():
    """Of light, standing on 0,0."""
    return blurred(9, fill('-70,0! -84,-490! 84,-490! 70,0! 0,14',
                           gradient([(0, WHITE, 0), (.7, WHITE, .7), (1, WHITE)], x2=0)))


@picture(130, .9)
def hoop():
    """White, to be dyed."""
    return halo(stroke(circle(0, 0, 104), WHITE, 14, .6, True),
                6) + around(3, line(_arc(104, 0, 150), (0, 7, 10, 0), WHITE))


@picture(150, .6)
def wisp():
    """A tongue of an aura; white, to be dyed, and darker at its edge."""
    shape, widths = '0,10 -10,-30 10,-76 -2,-130', (0, 44, 24, 0)
    return (halo(line(shape, [width * 1.7 for width in widths], WHITE, .6), 8) + line(shape, widths, '#808080', .9)
            + line(shape, [width * .68 for width in widths], WHITE))


@picture(30, 1.2)
def leaf():
    """A page with a sign on it; white, to be dyed."""
    page = '-13,-13! 13,-13! 13,13! -13,13!'
    return (halo(fill(page, WHITE), 5) + stroke(page, '#505050', 4, closed=True) + fill(page, WHITE)
            + stroke('M-7 -6H7M-7 0h4m6,0h4M-7 6H7', '#606060', 2.6))


def pictures():
    coloured = {cut: 'amber gold violet', crescent: 'amber frost red', thrust: 'violet', whirl: 'azure jade',
                shock: 'gold violet', impact: 'azure violet jade gold', seal: 'violet', curl: 'venom violet'}
    yield from (draw(hue) for draw, hues in coloured.items() for hue in hues.split())
    yield from (draw() for draw in (claws, chevron, stain, light, dusk, glint, streak, rays, shaft, hoop, wisp,
                                    leaf))
