"""Mountains, rock and the ground."""
from random import Random

from art.brush import fill, line, oval, stroke
from art.curves import along, curve, moved
from art.land.paint import WHITE, darker, downwards, lighter, lines, mass, prop
from art.svg import at, blurred, clipped, radial
from art.washes import torn, wash, weathered

_PEAKS = (
    '-250,0! -190,-130 -150,-300 -118,-400 -104,-520 -50,-600 14,-584 52,-480 70,-380 120,-330 150,-190 250,0!',
    '-290,0! -220,-120 -190,-270 -140,-340 -92,-300! -60,-420 0,-490 66,-450 100,-330 150,-220 200,-90 290,0!',
    '-270,0! -190,-110 -140,-250 -96,-380 -30,-420 30,-370 56,-270! 100,-300 150,-250 190,-120 270,0!',
)
_CRAGS = (
    '-440,0! -330,-150! -290,-140! -210,-320! -170,-290! -90,-470! -50,-440! -10,-560! 60,-400! 100,-420! 170,-250! '
    '220,-290! 310,-120! 440,0!',
    '-440,0! -340,-110! -260,-300! -220,-260! -150,-420! -90,-280! -30,-230! 50,-340! 90,-320! 140,-400! 230,-200! '
    '280,-210! 440,0!',
)


def _dissolving(top='#8A8E96'):
    return downwards((0, top), (.22, '#C8CACE'), (.6, WHITE, .85), (1, WHITE, 0))


@prop(640, .5)
def peak(kind):
    """A tower of limestone: wet ridge, dry strokes that follow its sides, dots of moss."""
    lot, outline = Random(kind), _PEAKS[kind]
    ridge = [(x, y) for x, y in along(outline, 4) if y < -190]
    marks = at(96, 26, fill(outline, downwards((0, '#20283A', .42), (.8, '#20283A', 0))))
    for x, y in ridge:
        x, y, side = x * lot.uniform(.45, 1), y + lot.uniform(10, 90), 1 if x > -20 else -1
        run = [(x + side * lot.uniform(2, 16) * i, y + lot.uniform(50, 70) * i, False) for i in range(4)]
        marks += line(run, (0, lot.uniform(5, 17), 4, 0), *lot.choice((('#28303E', .3), ('#28303E', .2), (WHITE, .35))))
    moss = ''.join(oval(x * lot.uniform(.5, 1), y + lot.uniform(0, 40), lot.uniform(4, 11), lot.uniform(4, 8),
                        '#2C4038',
                        .4) for x, y in ridge for _ in range(2) if y < -280)
    edge = line([(x, y, False) for x, y in ridge], (0, 9, 4, 12, 5, 9, 0), '#28303E', .5, 2)
    return wash(fill(outline, _dissolving()) + clipped(curve(outline), marks) + edge + moss, 20, 1, .45, '.018', kind)


@prop(600, .42)
def crag(kind):
    lot, outline = Random(kind), _CRAGS[kind]
    corners = moved(outline)
    marks = ''
    for before, (x, y, _), after in zip(corners, corners[1:], corners[2:]):
        if y < min(before[1], after[1]):
            spine = [(x + lot.uniform(-26, 30) * (i > 0) + i * 6, y - y * i / 5, True) for i in range(6)]
            marks += fill(spine + [(after[0] + 50, 0, True), after], downwards((0, '#141828', .55), (.9, '#141828', 0)))
            marks += line(spine[:4], (3, 8, 0), WHITE, .5)
    return wash(fill(outline, _dissolving('#A8AAB2')) + clipped(curve(outline), marks), 18, .8, .6, '.03', kind)


@prop(760, .34)
def volcano():
    cone = '-740,0! -480,-130 -270,-310 -130,-520! -80,-500! -30,-526! 30,-498! 110,-530! 230,-330 450,-150 740,0!'
    ribs = lines('-110,-500 -200,-320 -380,-120|-30,-500 -60,-300 -150,-80|60,-490 130,-300 250,-90|'
                 '104,-510 220,-300 440,-110', (4, 46, 0), '#12060C', .5)
    streams = ('-70,-506 -96,-420 -150,-350 -160,-270 -250,-170|10,-506 22,-420 -8,-340 30,-240 4,-110|'
               '70,-512 96,-440 150,-370 170,-280 260,-200|22,-420 70,-340 90,-230')
    lava = (blurred(14, lines(streams, (50, 34, 0), '#FF3A14', .7)) + lines(streams, (20, 10, 13, 0), '#FF7A24')
            + lines(streams, (9, 4, 0), '#FFE08A'))
    body = fill(cone, downwards((0, '#4A1A22'), (.6, '#36141E'), (1, '#5A1C1E', 0)))
    return torn(body + clipped(curve(cone), ribs + lava), 20, '.025')


@prop(480, .36)
def hill():
    outline = '-460,30! -300,-30 -130,-96 10,-104 150,-60 290,-40 460,30!'
    folds = lines('-130,-92 -190,-40 -290,-6|10,-98 40,-50 130,-10|150,-58 220,-20 330,0', (0, 14, 0), '#303838', .2)
    return torn(fill(outline, downwards((0, '#A4A8A4'), (.7, WHITE), (1, WHITE, 0))) + folds, 12, '.04')


@prop(360, .5)
def bank():
    """A low swell of the ground, that breaks the line of the horizon."""
    outline = '-340,30! -330,4! -200,-12 -60,-26 60,-18 180,-22 330,4! 340,30!'
    return torn(fill(outline, downwards((0, '#E0E0E0'), (.5, WHITE), (.7, WHITE), (1, WHITE, 0))), 9, '.07')


def _rock(outline, colour, seed):
    lot, corners = Random(seed), moved(outline)
    x, y = (sum(corner[i] for corner in corners) / len(corners) for i in (0, 1))
    marks = ''
    for first, second in zip(corners, corners[1:]):
        heart = x * .6 + first[0] * .3 + lot.uniform(-8, 8), y * .7 + first[1] * .25, True
        tone = lighter(colour, .6) if first[0] + second[0] < 2 * x else darker(colour, .7)
        marks += fill([first, second, heart], tone, lot.uniform(.12, .42))
        marks += line([first, heart], (4, 2, 0), darker(colour, .7), .35)
    return weathered(mass(outline, colour, marks, 12), .4, '.04')


@prop(170)
def boulder(kind):
    return _rock(('-130,6! -122,-60! -76,-128! 0,-150! 66,-112! 88,-60! 122,-44! 140,6! 0,14',
                  '-90,4! -84,-34! -44,-70! 14,-64! 56,-40! 84,-28! 96,4! 0,10')[kind], '#B4B0A8', kind)


@prop(460, .6)
def spires():
    """Dripstone; upside down it hangs from a roof."""
    art = ''
    for x, height, half, tone in ((-120, 250, 56, '#9898A0'), (110, 300, 60, '#9898A0'), (-10, 440, 84, '#BCBCC0'),
                                  (-170, 120, 40, '#B4B4B8'), (70, 170, 50, '#C4C4C8'), (175, 130, 38, '#B0B0B6')):
        side = ((1, 0), (.72, .2), (.62, .36), (.4, .5), (.32, .72), (.06, 1))
        outline = [(x + sign * u * half, 10 - v * height, v in (0, 1)) for sign in (-1, 1) for u, v in side[::-sign]]
        rings = ''.join(line(f'{x - half},{-y} {x},{10 - y} {x + half},{-y}', (0, 6, 0), darker(tone), .35)
                        for y in range(40, height, 52))
        art += mass(outline, tone, rings, half * .34)
    return torn(art, 9, '.04')


@prop(340, .62)
def crystals():
    """Clear ones, that take any colour."""
    def shard(x, turn, height, half):
        left, right, shoulder = -half * .35, half * .4, half * 1.5 - height
        faces = ((f'{-half * .7},0! {-half},{shoulder}! {left},{shoulder + 12}! {left * .7},0!', '#D8D8E4', '#70708C'),
                 (f'{left * .7},0! {left},{shoulder + 12}! {right},{shoulder + 12}! {right * .7},0!', WHITE, '#9494B0'),
                 (f'{right * .7},0! {right},{shoulder + 12}! {half},{shoulder}! {half * .7},0!', '#9090AC', '#484864'),
                 (f'{-half},{shoulder}! 0,{-height}! {right},{shoulder + 12}! {left},{shoulder + 12}!', WHITE,
                  '#E8E8F4'),
                 (f'0,{-height}! {half},{shoulder}! {right},{shoulder + 12}!', '#D0D0E0', '#B0B0C8'))
        return at(x, 6, ''.join(fill(face, downwards((0, top), (1, foot))) + stroke(face, WHITE, 2, .55, True)
                                for face, top, foot in faces), turn=turn)

    return ''.join(shard(*each)
                   for each in ((-40, -30, 200, 30), (44, 26, 230, 34), (0, -4, 320, 46), (-66, -56, 110, 20),
                                             (70, 54, 120, 22), (-20, -14, 120, 24), (26, 14, 90, 20)))


@prop(260, .5)
def floating_rock():
    under = ('-170,-20! -120,-44! 20,-52! 130,-40! 176,-14! 130,50! 96,60! 60,150! 30,130! -6,240! -50,120! -84,130! '
             '-120,50!')
    return (_rock(under, '#A09CA8', 3)
            + mass('-172,-20! -120,-48 20,-56 130,-44 178,-14! 60,-2 -70,-4', '#D4D0D8', core=3))


@prop(340, .5)
def soil(seed):
    """A ragged patch of another earth."""
    return wash(oval(0, 0, 300, 66, radial([(0, WHITE), (.6, WHITE, .7), (1, WHITE, 0)])), 44, 3.6, -1.2, '.012 .06',
                seed)


@prop(260, .7)
def grit():
    """Pebbles and scratches, light above and dark below, for any ground."""
    lot, art = Random(2), ''
    for _ in range(16):
        x, y, size = lot.uniform(-220, 220), lot.uniform(-44, 44), lot.uniform(3, 8)
        art += (oval(x + 2, y + size * .4, size * 1.4, size * .6, '#140C14', .35)
                + oval(x, y, size, size * .6, WHITE, .5))
    for _ in range(9):
        x, y, half = lot.uniform(-190, 190), lot.uniform(-44, 44), lot.uniform(20, 60)
        scratch = f'{x - half},{y} {x},{y - lot.uniform(-3, 4)} {x + half},{y + 1}'
        art += line(scratch, (0, 4, 0), '#140C14', .2) + at(0, 3, line(scratch, (0, 3, 0), WHITE, .25))
    return art


@prop(300, .6)
def fissure():
    cracks = ('-280,6! -200,-8! -150,10! -70,-6! -10,12! 70,-10! 140,6! 210,-10! 280,0!|-150,10! -120,32! -50,44!|'
              '70,-10! 96,-32! 170,-42!|-70,-6! -100,-28! -170,-36!|140,6! 170,30! 226,34!')
    return (blurred(8, lines(cracks, (6, 30, 6), '#B8B8B8', .55)) + lines(cracks, (0, 11, 7, 12, 0), '#C8C8C8')
            + lines(cracks, (0, 4, 2, 5, 0), WHITE))


@prop(300, .45)
def ripples():
    """Light that has come through waves."""
    lot, art = Random(4), ''
    for row in range(-2, 3):
        for column in range(-3 + abs(row), 4 - abs(row)):
            x, y = column * 76 + row % 2 * 30, row * 24
            cell = [(x + dx * lot.uniform(32, 44), y + dy * lot.uniform(10, 15), False)
                    for dx, dy in ((-1, 0), (-.5, -1), (.5, -1), (1, 0), (.5, 1), (-.5, 1))]
            art += stroke(cell, WHITE, 3.5, 1 - abs(x) / 330 - abs(row) * .15, True)
    return wash(art, 16, 2.6, -.6, '.02')


@prop(190, .6)
def puddle():
    outline = '-150,2 -100,-18 -20,-16 40,-26 120,-16 150,4 90,16 30,14 -30,26 -110,18'
    pool = fill(outline, radial([(0, WHITE, .95), (.7, '#B8B8B8', .8), (1, '#707070', .7)]))
    drops = oval(-150, 22, 14, 4, '#B8B8B8', .8) + oval(122, 24, 20, 5, '#B8B8B8', .8)
    return (blurred(6, at(0, 0, fill(outline, '#484850', .45), 1.08)) + torn(pool + drops, 20, '.03 .12')
            + lines('-100,-2 -60,-4 -20,-3|20,-10 60,-9 100,-6|-50,12 -20,10 10,9', (0, 4, 0), WHITE))


_ROWS = 0, 26, 58, 98, 146, 204, 274, 358, 460, 580, 660


@prop(0, .6, tile=(480, 660))
def paving():
    """The joints and worn faces of flagstones, to lay over a ground of any colour."""
    lot, art = Random(1), ''
    for row, (top, bottom) in enumerate(zip(_ROWS, _ROWS[1:])):
        width, lean = 160 if row < 4 else 240, (bottom - top) * .45
        for x in range(0, 480, width):
            x += row * 97 % width
            face = (f'{x + 3},{top + 2}! {x + width - 3},{top + 2}! {x + width - 3 - lean},{bottom - 2}! '
                    f'{x + 3 - lean},{bottom - 2}!')
            stone = (fill(face, lot.choice((WHITE, '#100C18')), lot.uniform(.02, .1))
                     + line(f'{x},{top} {x + width / 2},{top + lot.uniform(-2, 2)} {x + width},{top}',
                            (5, lot.uniform(2, 4), 5), '#100C18', .42)
                     + line(f'{x},{top} {x - lean},{bottom}', (5, 3, 6), '#100C18', .42)
                     + line(f'{x + 8},{top + 5} {x + width - 10},{top + 5}', (4, 3, 0), WHITE, .24))
            if lot.random() < .35:
                start = x + lot.uniform(.3, .7) * width
                stone += line(f'{start},{top} {start - 14},{top + lean * .6}! {start + 6},{top + lean}! '
                              f'{start - 22},{top + lean * 1.7}', (4, 2.5, 0), '#100C18', .35)
            art += ''.join(at(shift, 0, stone) for shift in (-480, 0, 480))
    return art


@prop(0, .6, tile=(320, 660))
def planks():
    lot, art = Random(2), ''
    for top, bottom in zip(_ROWS, _ROWS[1:]):
        joint, depth = lot.uniform(40, 280), bottom - top
        art += (fill(f'M-5 {top}H325V{bottom}H-5Z', lot.choice((WHITE, '#100C18')), lot.uniform(.02, .12))
                + stroke(f'M-5 {top}H325', '#100C18', 3 + depth * .04, .55)
                + stroke(f'M-5 {top + 5}H325', WHITE, 2.5, .2))
        if lot.random() < .6:
            art += stroke(f'M{joint} {top}l{-depth * .3} {depth}', '#100C18', 3.5, .45)
            art += ''.join(oval(joint + dx - depth * .3 * share, top + depth * share, 3.5, 2.4, '#100C18', .5)
                           for dx in (-13, 13) for share in (.3, .7))
        for _ in range(2 + depth // 22):
            x, y = lot.uniform(0, 320), lot.uniform(top + 8, bottom - 4)
            grain = line(f'{x - 110},{y} {x},{y + lot.uniform(-4, 4)} {x + 110},{y}', (0, 3.5, 0), '#100C18', .18)
            art += ''.join(at(shift, 0, grain) for shift in (-320, 0, 320))
    return art


@prop(260, .25)
def near_rock():
    """Out of focus, for the layer in front."""
    outline = '-220,40! -170,-50! -90,-80! -40,-150! 40,-120! 90,-60! 170,-44! 220,40!'
    return blurred(4, _rock(outline, '#D8D4CC', 1))
