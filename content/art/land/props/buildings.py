"""Towers, gates, walls and houses."""
from random import Random

from art.brush import fill, line, oval, stroke
from art.curves import moved, symmetric
from art.land.paint import block, darker, downwards, lighter, limb, lines, mass, prop, script
from art.motifs.basics import mirrored
from art.svg import at
from art.washes import torn, weathered

STONE, TILES, RED, GOLD, TIMBER, LIGHT = '#B0A890', '#56686A', '#B4402C', '#E0B058', '#6A442C', '#FFD98E'


def roof(y, half, colour=TILES, height=None):
    """A swung roof whose eaves lie at y, with brackets below and horns on its ridge."""
    height = height or half * .36
    ridge, top = half * .52, y - height
    outline = symmetric(f'0,{top}! {ridge},{top}! {half * .72},{y - height * .42} {half * 1.08},{y - height * .36}! '
                        f'{half * .88},{y - 2} {half * .6},{y + 3} 0,{y + 4}!')
    count = round(half / 13)
    ribs = ''.join(line(f'{t * ridge},{top} {t * half * .68},{y - height * .42} {t * half * .95},{y + 2}', (2, 4, 5),
                        darker(colour, .6), .5) for t in (i / count for i in range(-count, count + 1)))
    eaves = line(f'0,{y + 2} {half * .6},{y + 1} {half * .88},{y - 4} {half * 1.09},{y - height * .38}', (7, 7, 6, 2),
                 lighter(colour, .4))
    hip = line(f'{ridge},{top} {half * .72},{y - height * .44} {half * 1.1},{y - height * .4}', (8, 7, 2),
               lighter(colour))
    horn = line(f'{ridge - 12},{top} {ridge + 5},{top - 8} {ridge + 2},{top - 10 - half * .07}', (12, 10, 0), GOLD)
    brackets = ''.join(fill(block(x, y + 17, 9, 14), '#4E9484') for x in range(-int(half * .66), int(half * .7), 18))
    return (fill(block(0, y + 20, half * 1.42, 22), '#2A1C20') + brackets + mass(outline, colour, ribs, 3, 0)
            + mass(block(0, top + 4, ridge * 2, 11), lighter(colour, .15), core=2) + mirrored(eaves + hip + horn))


def storey(y, half, height, bays):
    """Red posts with lit lattices between them, behind a rail."""
    step = 2 * half / bays
    art = fill(block(0, y, 2 * half, height), '#4A2620')
    for i in range(bays):
        x = (i + .5) * step - half
        art += fill(block(x, y - height * .24, step * .6, height * .5), downwards((0, '#E8964A'), (1, LIGHT)))
        art += stroke(f'M{x - step * .1} {y}v{-height}M{x + step * .1} {y}v{-height}M{x - step / 2} {y - height * .5}'
                      f'h{step}', '#4A2620', 2.2)
    art += ''.join(mass(block(i * step - half, y, 11, height), RED, core=3, rim=1) for i in range(bays + 1))
    return art + mass(block(0, y - height * .14, 2 * half + 26, 6), RED, core=1, rim=1)


def courses(left, right, top, bottom, height=22, seed=1):
    """The joints of masonry, with single stones lighter or darker."""
    lot, art = Random(seed), ''
    for row, y in enumerate(range(top, bottom, height)):
        art += stroke(f'M{left} {y}H{right}', '#201820', 2, .3)
        for x in range(left + row % 2 * height, right, height * 2 + 8):
            art += stroke(f'M{x} {y}v{height}', '#201820', 2, .26)
            art += fill(f'M{x} {y}h{height * 2 + 8}v{height}H{x}Z', lot.choice(('#FFF6DE', '#201820')),
                        lot.uniform(0, .13))
    return art


def _merlons(half, y):
    return ''.join(mass(block(x, y, 26, 22), STONE, core=4, rim=1.5) for x in range(20 - half, half, 40))


@prop(540)
def gate_tower():
    arch = symmetric('0,-112 34,-98 48,-62 48,2! 0,2!')
    studs = ''.join(oval(x, y, 2.6, colour=GOLD) for x in (-34, -22, -10, 10, 22, 34) for y in range(-70, 0, 17))
    base = mass(symmetric('0,-150! 222,-150! 246,0! 0,0!'), STONE, courses(-250, 250, -150, 0), 16)
    return weathered(storey(-150, 165, 104, 5) + roof(-256, 226) + storey(-326, 112, 68, 3) + roof(-398, 176, height=84)
                     + mass(block(0, -346, 58, 34), '#24384A', stroke(block(0, -349, 52, 28), GOLD, 4), 0, 0)
                     + _merlons(220, -148) + base + mass(moved(arch, scale=1.2), lighter(STONE), core=3)
                     + mass(arch, '#7A2A20', studs + stroke('M0 0V-112', '#201010', 3), -8, 0), .35)


@prop(180)
def wall():
    """Joins its neighbours at steps of 320."""
    return (_merlons(160, -98) + fill(block(0, 0, 324, 100), downwards((0, STONE), (1, darker(STONE, .25))))
            + courses(-160, 160, -100, -10, 20) + stroke('M-160 -98H160', lighter(STONE, .6), 4))


@prop(640, .58)
def pagoda():
    art, y = mass(block(0, 0, 230, 40), STONE, courses(-120, 120, -40, 0, 20)), -40
    for half in 84, 74, 64, 54, 44:
        art += storey(y, half, 72, 3) + roof(y - 70, half * 1.62, height=36)
        y -= 98
    rings = ''.join(oval(0, y - 22 - i * 12, 15 - i * 3, 4, GOLD) for i in range(4))
    return weathered(art + line(f'0,{y} 0,{y - 96}', (9, 5, 0), GOLD) + rings, .35)


@prop(500, .58)
def memorial_arch():
    def post(x, height):
        return (mass(block(x, 0, 30, height), STONE, core=8)
                + mass(f'{x - 30},2! {x - 28},-44 {x - 16},-74! {x + 16},-74! {x + 28},-44 {x + 30},2!', STONE))

    def beam(x, y, width):
        fret = ''.join(stroke(f'M{left} {y - 5}v-14h14v9h-7', darker(STONE), 2.4, .6)
                       for left in range(x - width // 2 + 8, x + width // 2 - 14, 22))
        return mass(block(x, y, width, 25), STONE, fret, 3)

    wing = beam(168, -196, 170) + beam(168, -236, 150) + at(170, 0, roof(-278, 104)) + post(226, 262)
    tablet = mass(block(0, -296, 96, 46), '#2A2E3C', ''.join(script(x, -319, 1, 22, GOLD) for x in (-29, 0, 29)), 0)
    return weathered(mirrored(wing) + beam(0, -262, 250) + beam(0, -340, 230) + post(-100, 366) + post(100, 366)
                     + tablet
                     + roof(-384, 160), .7)


@prop(280, .58)
def house():
    frame = ''.join(mass(block(x, 0, 12, 130), TIMBER, core=3, rim=1) for x in (-130, -40, 40, 130))
    windows = ''.join(fill(block(x, -48, 50, 44), '#2A2028') + stroke(f'M{x - 12} -48v-44m12 0v44m12 0v-44', TIMBER, 4)
                      for x in (-86, 86))
    boards = limb('-122,-88 -52,-54', (11, 11), '#A88458') + limb('-120,-52 -54,-90', (11, 11), '#A88458')
    hole = fill('30,-196! 56,-204! 84,-190! 100,-160! 70,-150! 52,-166! 34,-160!', '#181420')
    return weathered(mass(block(0, 0, 264, 130), '#D8CCAC', fill(block(0, 0, 270, 26), darker(STONE, .2))) + frame
                     + windows
                     + boards + fill(block(0, 0, 56, 100), '#1E1820') + roof(-134, 182, '#5E6068', 78) + hole
                     + lines('40,-200 52,-156|64,-202 82,-152', (5, 5), TIMBER), .8)


@prop(280, .58)
def ruin():
    outline = ('-170,2! -170,-150! -126,-150! -120,-120! -70,-112! -62,-70! 10,-62! 22,-92! 84,-98! 92,-48! 150,-34! '
               '170,2!')
    beams = ''.join(limb(beam, (17, 15, 9), '#3A2C2A') for beam in
                    ('-140,0 -142,-250', '60,0 66,-200', '-160,-224 -30,-176 110,-60', '-40,-60 10,-216'))
    rubble = ''.join(at(x, 4, mass(block(0, 0, 40, 20), STONE, core=3), turn=turn)
                     for x, turn in ((-90, -14), (-44, 10), (120, 20), (180, -8)))
    return weathered(torn(beams + mass(outline, STONE, courses(-170, 170, -150, 0)) + rubble, 6), .9)


@prop(280, .58)
def tent():
    seams = lines('0,-200 -60,-130 -96,-96|0,-200 0,-96|0,-200 60,-130 96,-96', (1, 4, 4), '#6A5840', .5)
    valance = ''.join(fill(f'{x - 17},-102! {x + 17},-102! {x + 14},-82 {x},-74 {x - 14},-82', RED)
                      for x in range(-153, 160, 34))
    return weathered(
        lines('-160,-96 -226,2|160,-96 226,2', (3, 3), '#8A7858') + line('0,-190 0,-262', (7, 4), TIMBER)
        + fill('2,-260! 56,-246! 2,-228!', RED) + mass('-150,-100! 150,-100! 164,2! -164,2!', '#D4C4A0', core=26)
        + fill('0,-96! 20,-40 50,2! -50,2! -20,-40', downwards((0, '#B85A28'), (1, LIGHT)))
        + mass(symmetric('0,-208! 70,-142 174,-100! 0,-96!'), '#E8DCBC', seams, 14) + valance, .35)


@prop(180)
def palisade():
    lot = Random(3)
    stakes = ''.join(limb(f'{x},4 {x + lot.uniform(-7, 7)},{-lot.uniform(116, 156)}', (22, 22, 21, 19, 0), '#8A6844')
                     for x in range(-132, 140, 24))
    return weathered(stakes + limb('-150,-44 150,-50', (12, 12), TIMBER) + limb('-150,-92 150,-86', (12, 12), TIMBER))


@prop(180)
def balustrade():
    """Joins its neighbours at steps of 240."""
    cloud = stroke('M-70 -38c0,-18 26,-18 26,-2c0,9 -13,9 -13,1M-44 -40c14,-20 30,14 44,-4', darker(STONE), 3.4, .6)
    panel = mass(block(0, -6, 240, 62), STONE, stroke(block(0, -16, 180, 42), darker(STONE), 3, .5) + mirrored(cloud),
                 4)
    post = (mass(block(0, 0, 34, 120), lighter(STONE, .1), core=9)
            + mass(symmetric('0,-166! 14,-146 17,-130 8,-120! 0,-120!'), lighter(STONE, .1), core=6))
    rail = ''.join(mass(block(x, -66, 16, 22), STONE, core=3)
                   for x in (-60, 0, 60)) + mass(block(0, -86, 240, 15), STONE, core=3)
    return weathered(panel + rail + fill(block(0, 6, 244, 16), darker(STONE, .2)) + at(-120, 0, post), .5)


@prop(340, .4)
def viaduct():
    """One span, 480 long, of a bridge whose piers sink into the clouds."""
    span = 'M-242 -30H242V330H196V210C196 -40 -196 -40 -196 210V330H-242Z'
    posts = ''.join(fill(block(x, -28, 8, 30), '#E0E0E0') for x in range(-220, 240, 40))
    return (fill(span, downwards((0, '#E0E0E0'), (.5, '#B8B8C0', .9), (1, '#FFFFFF', 0))) + posts
            + stroke('M-240 -48H240M-240 -26H240', '#FFFFFF', 5)
            + stroke('M-204 170C-180 -42 180 -42 204 170', '#70707C', 9, .5))


@prop(640, .58)
def demon_gate():
    """A horned face whose jaws are the way in."""
    rock, bone = '#54404C', '#D8C4A8'
    horns = mirrored(limb('130,-380 250,-420 300,-510 262,-620', (86, 62, 36, 0), bone,
                          lines('190,-440 214,-376|240,-470 290,-430|262,-510 318,-506', (0, 7, 0), darker(bone), .6))
                     + limb('200,-250 290,-280 340,-350', (70, 40, 0), rock)
                     + limb('56,-430 80,-490 70,-540', (44, 26, 0), bone))
    face = symmetric('0,-462 120,-440 196,-370 226,-250! 250,-210! 236,-110 280,2! 0,2!')
    brow = (fill('34,-318! 96,-356 166,-366! 146,-312 92,-298', downwards((0, '#FFF0A0'), (1, '#FF5A1E')))
            + oval(98, -328, 7, 22, '#3A0A0A') + limb('16,-312 90,-366 186,-392', (20, 36, 0), darker(rock, .15))
            + line('60,-262 140,-256 196,-180', (0, 13, 0), darker(rock, .7)))
    jaws = symmetric('0,-214 90,-222 150,-170 160,-70 140,2! 0,2!')
    teeth = mirrored(limb('118,-208 120,-150 100,-96', (44, 30, 0), bone) + limb('66,-220 64,-168', (36, 26, 0), bone)
                     + limb('22,-216 22,-172', (36, 26, 0), bone) + limb('140,4 142,-40 126,-92', (40, 28, 0), bone))
    nose = mass(symmetric('0,-330 24,-296 54,-266 36,-244 0,-238'), rock, mirrored(oval(26, -256, 13, 8, '#14080C')))
    return weathered(horns + mass(face, rock, courses(-280, 280, -460, 0, 40), 22) + mirrored(brow) + nose
                     + fill(jaws, downwards((0, '#2A060A'), (.5, '#B82414'), (1, '#FFB040')))
                     + stroke(jaws, darker(rock, .5), 14, closed=True) + teeth, .4)
