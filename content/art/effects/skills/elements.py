"""Fire, water, lightning, fumes and stone. What rises from the ground stands on 0,0."""
import math
from dataclasses import replace

from art.brush import fill, gem, line, oval, solid, stroke
from art.curves import curve, moved, taper
from art.effects.skills.brushwork import HUES, WHITE, blow, deep, flare, halo, pale, picture
from art.materials import INK
from art.motifs import arms, nature
from art.svg import at, clipped, gradient, radial
from art.washes import torn

FRAMES = 4


@picture(250, .76)
def flame(hue, frame):
    """It licks higher and tears off, from frame to frame."""
    def tongue(x, height, width, shift):
        sway = [math.sin(frame * 1.5 + shift + i * 1.5) * 5 * i for i in range(4)]
        spine = [(x * (.4 + i * .3) + sway[i], -height * i / 3, False) for i in range(4)]
        return spine, (width * .6, width, width * .5, 0)

    tongues = [tongue(*each) for each in ((-42, 110 + frame % 2 * 34, 44, 2), (44, 140 - frame % 2 * 30, 44, 4),
                                          (0, 190 + frame * 10, 74, 0))]

    def coat(scale, colour, more=0):
        return oval(0, -14, 40 * scale + more / 2, 24 * scale + more / 2, colour) + ''.join(
            line(moved(spine, 0, -8 * (1 - scale), scale), [width * scale + more * (width > 0) for width in widths],
                 colour)
            for spine, widths in tongues)

    outer, inner = {'amber': ('#F0481E', '#FFB838'), 'red': ('#C01430', '#FF6A50'),
                    'violet': ('#7A2CD8', '#D090FF'), 'gold': ('#FFC020', '#FFEC8A')}[hue]
    return torn(coat(1, deep(hue), 10) + coat(1, outer) + coat(.72, inner) + coat(.42, '#FFFBE6'), 10, '.06', frame)


@picture(800, .54)
def lightning(hue):
    """Strikes 0,0."""
    bolts = (('0,0! 34,-150! -40,-200! 26,-390! -62,-430! 30,-590! -16,-620! 20,-740!', (12, 44, 56, 50, 44, 10)),
             ('26,-390! 104,-320! 76,-270! 140,-150!', (24, 16, 0)),
             ('-40,-200! -110,-150! -92,-110! -136,-30!', (22, 14, 0)),
             ('-62,-430! -126,-400! -112,-350! -150,-300!', (18, 10, 0)))

    def coat(swell, colour, opacity=1):
        return ''.join(line(shape, [width * swell for width in widths], colour, opacity, 3) for shape, widths in bolts)

    return (halo(coat(2.2, HUES[hue], .7), 14) + torn(coat(1.5, deep(hue), .9), 10, '.07') + coat(1.2, HUES[hue])
            + coat(.66, WHITE))


def _foam(places):
    """Claws of spray: x, y, size, turn."""
    claw = '-16,10 -18,-8 0,-18 20,-12 30,4! 18,-1! 19,14! 8,4! 3,18! -4,8!'
    return ''.join(''.join(at(x, y, paint, size, turn) for x, y, size, turn in places)
                   for paint in (stroke(claw, deep('azure'), 5, closed=True), fill(claw, WHITE)))


def _water(outline, currents):
    body = fill(outline, gradient([(0, '#7CD8FF'), (.45, '#2C84E8'), (1, '#1848A8')], x2=0))
    lines = ''.join(line(each, (0, 22, 12, 0), '#123C94', .55) + at(-9, -9, line(each, (0, 8, 13, 0), '#D8F6FF', .9))
                    for each in currents.split('|'))
    return torn(stroke(curve(outline), deep('azure'), 11, .9), 11, '.07') + body + clipped(curve(outline), lines)


@picture(400, .8)
def wave():
    outline = ('-380,6! -270,-50 -180,-150 -100,-280 10,-344 120,-326 176,-256! 110,-266 56,-226 50,-140 100,-60 '
               '190,-24 '
               '230,8! -60,20')
    currents = ('-300,0 -170,-90 -80,-240 40,-310|-200,6 -100,-80 -40,-210 70,-286|-90,10 -30,-70 0,-180 60,-250|'
                '20,14 30,-50 24,-130|110,12 80,-30 50,-80')
    crest = ((-130, -236, 1.1, -50), (-90, -288, 1.4, -40), (-40, -326, 1.7, -24), (20, -342, 1.9, -6),
             (84, -334, 2, 14),
             (138, -304, 1.9, 36), (170, -256, 1.6, 62), (110, -272, 1.2, 50), (200, -16, 1.5, 0), (150, -34, 1.3, -20),
             (110, -6, 1.3, 0),
             *((x, 8 + x % 7, 1 + x % 5 / 8, x % 30 - 20) for x in range(70, -380, -43)))
    return _water(outline, currents) + _foam(crest)


@picture(560, .66)
def geyser():
    outline = ('-130,8! -70,-50 -50,-200 -66,-350 -130,-420! -90,-480 0,-510 90,-480 130,-420! 66,-350 50,-200 70,-50 '
               '130,8! 0,20')
    currents = '-80,0 -20,-120 30,-260 90,-430|0,10 34,-90 40,-170|-46,-130 -10,-290 20,-470|-46,-280 -50,-380 -84,-440'
    half = ((14, -496, 1.9, -20), (70, -482, 1.9, 10), (120, -440, 1.8, 46), (60, -420, 1.2, 30), (110, -14, 1.7, -10),
            (50, 0, 1.4, -20))
    return _water(outline, currents) + at(0, 0, _foam(half), mirror=True) + _foam(half)


@picture(24, 1.2)
def droplet():
    shape = '-20,0! 2,-8 12,0 2,8'
    return stroke(shape, deep('azure'), 3, .7, True) + fill(shape, '#B8ECFF') + oval(4, -1, 5, 3, WHITE)


@picture(130, .9)
def storm_cloud():
    return at(0, 0, nature.cloud('slate'), 2.2)


@picture(24, 1.2)
def blister():
    return solid('0,-16 16,0 0,16 -16,0', 'venom', ink=1.6, core=4, marks=oval(-5, -6, 5, 3, WHITE, .9, -40))


@picture(130)
def boulder():
    outline = ('-98,-10! -76,-62! -40,-70! -16,-100! 44,-88! 62,-52! 100,-24! 88,40! 52,62! 34,94! -34,90! -58,58! '
               '-88,44!')
    facets = (fill('-76,-62! -16,-100! 44,-88! 20,-40! -44,-24!', WHITE, .3)
              + fill('20,-40! 62,-52! 100,-24! 88,40! 30,22!', INK, .22)
              + fill('30,22! 88,40! 34,94! -34,90! -58,58! -24,34!', INK, .36))
    cracks = ('-16,-100! -6,-66! -20,-46! -10,-24!|-98,-10! -62,-2! -44,-24! 20,-40!|88,40! 30,22! 20,-40!|'
              '-58,58! -24,34! 30,22!')
    return solid(outline, 'stone', marks=facets
                 + ''.join(line(crack, (6, 3, 0), INK, .6) for crack in cracks.split('|')), ink=4)


@picture(30, 1.2)
def shard(material):
    return gem('-18,4 -4,-14 20,-8 8,14', material, .4, ink=1.8)


@picture(420, .75)
def spike():
    outline = '-76,6! -60,-110! -44,-128! -30,-270! 4,-400! 34,-250! 50,-226! 56,-100! 82,6! 0,20!'
    facets = (fill('4,-400! 8,-240! -8,-130! 14,24! 90,24! 60,-250!', '#0C3830', .45)
              + line('4,-396! 8,-240! -8,-130! 14,20!', (3, 9, 6, 0), WHITE, .9)
              + line('-44,-128! -8,-130! 50,-226!', (3, 5, 2), pale('jade'), .8))
    return halo(fill(outline, HUES['jade'], .7)) + solid(outline, 'jade', marks=facets, ink=4, core=0, rim=3)


@picture(460, .66)
def menhir():
    outline = '-52,8! -46,-200! -50,-330! -22,-410! 30,-394! 48,-320! 56,8! 0,20'
    rows = ''.join(f'M-24 {y}H24' if is_whole else f'M-24 {y}h14m20,0h14'
                   for y, is_whole in zip((-350, -326, -302, -250, -226, -202), (1, 0, 1, 0, 0, 1)))
    signs = halo(stroke(rows, HUES['violet'], 26), 7) + stroke(rows, HUES['violet'], 15) + stroke(rows, WHITE, 7)
    return halo(stroke(curve(outline), HUES['violet'], 18), 8) + solid(
        outline, 'slate', marks=signs, ink=4, core=18, folds='-40,-130 -10,-104 -18,-40|46,-160 20,-136')


@picture(560, .5)
def comet():
    """A black sun that falls to the right; its middle is at 0,0."""
    tail = ('128,0 84,98 -20,128 -200,120! -150,84! -400,70! -270,30! -540,0! -280,-34! -380,-80! -160,-84! -220,-126! '
            '-20,-128 84,-98')
    core = oval(0, 0, 100, colour=radial([(0, '#08020E'), (.8, '#1C0830'), (1, '#7A2CD8')]))
    return flare(tail, 'violet', (-60, 0), 16) + core + stroke('M0,-102A102,102 0 0 1 0,102', WHITE, 9)


@picture(40, 1.2)
def herb():
    return at(0, 0, nature.leaf(), .6)


@picture(260, .8)
def volley_arrow():
    return blow('-240,0 -100,0 40,0', (0, 9, 20, 0), 'amber') + at(0, 0, arms.arrow(), 1.15, 90)


@picture(150, 1)
def stuck_arrow():
    """Its point is in the ground at 0,0."""
    feathers = solid('0,-74! 11,-86! 11,-112! 0,-102! -11,-112! -11,-86!', 'crimson', ink=1.6, core=2)
    return (oval(0, 0, 13, 4, INK, .5) + solid(taper('0,0 0,-104', (4.5, 4.5)), 'horn', ink=1.6, core=1, rim=0)
            + feathers)


def pictures():
    for hue in 'amber', 'red', 'violet', 'gold':
        yield from (replace(flame(hue, frame), name=f'fx-flame-{hue}/{frame}') for frame in range(FRAMES))
    yield from (lightning(hue) for hue in ('gold', 'violet'))
    yield from (shard(material) for material in ('steel', 'stone', 'jade'))
    yield from (draw() for draw in (wave, geyser, droplet, blister, boulder, spike, menhir, comet, herb, volley_arrow,
                                    stuck_arrow, storm_cloud))
