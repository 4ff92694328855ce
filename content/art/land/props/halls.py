"""What stands and hangs under a roof."""
from random import Random

from art.brush import fill, line, oval, stroke
from art.curves import circle, curve, symmetric
from art.land.paint import WHITE, block, darker, downwards, lighter, limb, lines, mass, prop, script
from art.land.props.buildings import GOLD, RED, STONE, TIMBER, courses
from art.land.props.things import BRONZE
from art.motifs.basics import hoop_path, mirrored
from art.svg import at, clipped, gradient, radial
from art.washes import weathered


@prop(0, .5, tile=(320, 288))
def masonry():
    """Joints, to lay over a wall of any colour."""
    return ''.join(at(x, 0, courses(0, 320, 0, 288, 36, 2)) for x in (-320, 0))


@prop(800, .58)
def pillar():
    shaft = gradient([(0, darker(RED, .2)), (.25, lighter(RED, .25)), (.55, RED), (1, darker(RED, .6))], x2=1, y2=0)
    collars = ''.join(mass(block(0, y, 76, 34), GOLD, stroke(f'M-38 {y - 10}' + 'v-14h12v14h7' * 4, darker(GOLD), 2.5),
                           12)
                      for y in (-40, -470))
    return weathered(fill(block(0, 0, 70, 790), shaft) + collars
                     + mass(symmetric('0,-42! 44,-42! 58,-22 48,-8! 62,-8! 62,6! 0,6!'), STONE, core=14), .3)


@prop(340, .58)
def lintel():
    """A painted beam 640 long between two pillars, with its fretwork; hangs from 0,0."""
    chevrons = mirrored(''.join(stroke(f'M{x} 4l-18,28l18,28', colour, 9) for x, colour in
                                ((150, GOLD), (176, '#3A8A7A'), (202, '#E8DCBC'), (228, '#3A8A7A'), (254, GOLD))))
    clouds = mirrored(stroke('M0 32c20,-30 50,-10 40,4c-6,8 -18,2 -12,-6M44 38c20,10 30,-24 60,-8', GOLD, 4))
    fret = ''.join(stroke(f'M{x} 70v34h28v-22h-14v10', darker(RED, .1), 5) for x in range(-320, 320, 40))
    corner = mass('320,108! 170,108! 196,128 236,132! 246,160 280,168! 290,200 320,214!', '#3A8A7A',
                  stroke('M214 118c30,-6 40,30 62,24c16,-6 4,-22 -6,-14M290 160q16,8 14,30', GOLD, 4), 4)
    return (fret + stroke('M-320 106H320', darker(RED, .1), 7) + mirrored(corner)
            + mass(block(0, 66, 644, 66), '#284C7C', chevrons + clouds, 0, 0)
            + stroke('M-320 66H320M-320 2H320', GOLD, 4))


@prop(170, .58)
def moon_window():
    bars = ''.join(stroke(f'M{x} -150V150M-150 {x}H150', '#282430', 5) for x in (-96, -32, 32, 96))
    bars += ''.join(stroke(f'M{x} {y - 24}l24,24l-24,24l-24,-24Z', '#282430', 4) for x in (-64, 0, 64)
                    for y in (-64, 0, 64))
    return (clipped(curve(circle(0, 0, 140)), oval(0, 0, 144, colour=radial([(0, WHITE), (1, '#A8B0B8')])) + bars)
            + mass(hoop_path(0, 0, 146, 24), '#585460', core=5))


def _shelves(rows, fill_row):
    """A case 300 wide; fill_row(y) draws what stands on one board."""
    height = rows * 104 + 20
    art = fill(block(0, 0, 300, height), darker(TIMBER, .68))
    for y in range(-16, -height + 10, -104):
        art += (fill_row(y) + fill(block(0, y - 72, 300, 20), '#0C0810', .35)
                + mass(block(0, y + 14, 300, 14), TIMBER, core=3))
    return (art + mirrored(mass(block(148, 2, 18, height), TIMBER, core=4))
            + mass(symmetric(f'0,{-height - 14}! 150,{-height - 14} 182,{-height - 26}! 166,{8 - height}! '
                             f'0,{8 - height}!'), TIMBER))


@prop(480, .58)
def jar_shelves():
    lot = Random(4)
    shapes = ('0,-62! 9,-62! 8,-48 24,-32 22,-8 13,0! 0,0!', '0,-72! 5,-72! 6,-62 13,-52 7,-40! 22,-24 16,0! 0,0!',
              '0,-48! 20,-48! 17,-42! 24,-30 22,0! 0,0!', '0,-68! 7,-68! 6,-36! 24,-4 18,0! 0,0!')

    def jars(y):
        return ''.join(at(x + lot.uniform(-4, 4), y, mass(
            symmetric(lot.choice(shapes)), lot.choice(('#8CC42C', '#B8845A', '#5AB0A0', '#B060D0', '#D8CCAC',
                                                       '#C8503A')),
            fill(block(0, -8, 13, 19), '#F4E8CB', .85) + script(0, -18, 1, 10, '#702018'), 6), lot.uniform(.85, 1.1))
            for x in range(-108, 120, 54) if lot.random() < .9)

    return weathered(_shelves(4, jars), .4)


@prop(700, .58)
def book_shelves():
    lot = Random(7)

    def scrolls(x, y):
        return ''.join(oval(x + dx, y - dy, 13, colour='#DCC89C')
                       + oval(x + dx, y - dy, 5, colour=lot.choice((RED, TIMBER)))
                       for dx, dy in ((-27, 13), (0, 13), (27, 13), (-14, 36), (14, 36), (0, 59))[:lot.choice((5, 6))])

    def stack(x, y):
        return ''.join(at(x + lot.uniform(-5, 5), y - i * 15,
                          fill(block(0, 0, 72, 14), lot.choice(('#3A5A94', '#8A3A34', '#4A7A64')))
                          + fill(block(4, -3, 64, 8), '#E8DCBC')) for i in range(lot.randint(2, 5)))

    def slips(x, y):
        return ''.join(at(x + dx, y, mass(block(0, 0, 17, lot.uniform(58, 76)), '#B8945A',
                                          stroke('M-9 -18h18M-9 -46h18', RED, 3), 4, 1),
                          turn=lot.uniform(-3, 5)) for dx in (-30, -10, 10, 30))

    return _shelves(6, lambda y: ''.join(draw(x, y)
                                         for x, draw in zip((-92, 0, 92), lot.sample((scrolls, stack, slips) * 2, 3))))


@prop(520)
def furnace():
    """An alchemist's; its fire is at 0,-190."""
    metal = '#6C6440'
    legs = (mirrored(limb('90,-110 136,-66 112,-24 146,4', (56, 40, 24, 36), metal))
            + limb('0,-90 0,6', (52, 30, 40), metal))
    ears = mirrored(limb('140,-230 204,-256 196,-330 232,-366', (30, 26, 22, 0), metal))
    bars = ''.join(stroke(f'M{x - 17} {y}h34' if (x + y) % 3 else f'M{x - 17} {y}h13m8,0h13', GOLD, 5)
                   for x in (-116, 116) for y in (-206, -193, -180))
    mouth = (oval(0, -190, 62, colour=radial([(0, '#FAFFD0'), (.5, '#B8F048'), (1, '#2E8A30')]))
             + stroke('M-22 -250v120M22 -250v120', darker(metal), 8) + mass(hoop_path(0, -190, 64, 16), GOLD, core=3))
    belly = mass(symmetric('0,-290! 120,-290! 166,-200 130,-106 0,-72'), metal,
                 bars + stroke('M-170 -258' + 'v-16h14v16h8' * 16, GOLD, 3, .8), 30)
    lid = (mass(symmetric('0,-420! 40,-416 82,-376 70,-330 110,-300! 0,-300!'), metal,
                ''.join(oval(x, -366, 9, 15, '#C8F860') for x in (-42, 0, 42)), 18)
           + mass(symmetric('0,-492! 14,-470 10,-452! 50,-434 100,-434! 74,-412 0,-410!'), darker(metal, .15)))
    seals = ''.join(at(x, -290, fill(block(0, 76, 26, 76), '#F2CC50') + script(0, 16, 3, 17, '#A82418'), turn=-x * .07)
                    for x in (-84, 86))
    return weathered(legs + ears + belly + mouth + lid + mass(block(0, -284, 280, 22), GOLD, core=4) + seals, .5)


@prop(420, .58)
def vat():
    """Something sleeps in it."""
    sleeper = (oval(0, -250, 30, 32, '#1E4A34') + lines('-14,-274 -28,-304|14,-274 28,-304', (12, 0), '#1E4A34')
               + lines('0,-226 6,-170 0,-140|-12,-210 -38,-176 -30,-140|14,-210 40,-180 34,-146|'
                       '-4,-150 -18,-116 -8,-84|'
                       '6,-150 22,-120 16,-88', (30, 20, 9), '#1E4A34') + mirrored(oval(12, -250, 6, 3, '#F8FFC8')))
    brew = gradient([(0, '#4CA838'), (.35, '#C4F468'), (1, '#2A7A3A')], x2=1, y2=0)
    bubbles = ''.join(oval(x, y, size, colour='#F8FFC8', opacity=.6) for x, y, size in
                      ((-50, -120, 6), (48, -230, 8), (-44, -280, 5), (54, -100, 4), (40, -300, 4)))
    return (limb('0,-360 0,-416', (30, 30), BRONZE) + fill(block(0, -50, 150, 280), brew) + sleeper + bubbles
            + line('-56,-310 -56,-80', (0, 12, 0), WHITE, .5) + mirrored(mass(block(76, -50, 12, 280), BRONZE, core=3))
            + mass(symmetric('0,-376! 44,-372 92,-334! 92,-320! 0,-320!'), BRONZE, core=14)
            + mass(symmetric('0,-62! 92,-62! 84,-34! 104,2! 0,2!'), BRONZE, stroke('M-90 -34H90', darker(BRONZE), 4),
                   14))


@prop(340, .58)
def pipe():
    """Joins its neighbours at steps of 640."""
    tube = downwards((0, lighter(BRONZE)), (.4, BRONZE), (1, darker(BRONZE, .6)))
    return (fill(block(0, 17, 644, 34), tube)
            + ''.join(mass(block(x, 24, 20, 48), BRONZE, core=5) for x in (-240, -20, 10, 220))
            + line('-5,24 -5,50 -5,74', (16, 5, 12, 0), '#A8E040'))


@prop(340, .58)
def talismans():
    """A rope that sags from -320,0 to 320,0."""
    papers = ''.join(at(x, 80 * (1 - (x / 320) ** 2),
                        mass(block(0, 84, 28, 84), '#EEC850', script(0, 18, 3, 19, '#A82418'), 3, 0),
                        turn=x % 17 - 8) for x in range(-240, 241, 96))
    return stroke('M-320 0Q0 160 320 0', '#B89860', 6) + papers


@prop(400, .58)
def hanging_scroll():
    """Hangs from 0,0."""
    writing = (script(18, 110, 7, 26, '#281C20') + script(-18, 110, 5, 26, '#281C20')
               + fill(block(-18, 320, 18, 18), RED))
    return (stroke('M-44 56L0 0L44 56', '#8A7858', 2.5) + mass(block(0, 370, 112, 314), '#4A3A68', core=3)
            + mass(block(0, 340, 86, 256), '#E8D8B0', writing, 3, 0)
            + limb('-62,56 62,56', (9, 9), TIMBER) + limb('-68,372 68,372', (14, 14), TIMBER))


@prop(270)
def oil_lamp():
    """A bronze crane that holds a dish; its light is at 0,-210."""
    legs = lines('-6,-16 -10,-56! -2,-96|10,-16 12,-56! 8,-96', (6, 5, 8), darker(BRONZE, .2))
    wing = lines('-14,-122 14,-112 44,-88|-14,-112 10,-102 34,-86', (0, 4, 0), darker(BRONZE, .6))
    return (legs + mass(symmetric('0,-24! 24,-20 44,2! 0,2!'), BRONZE, core=5)
            + limb('-20,-116 -36,-146 -16,-168 -2,-196', (22, 11, 10, 15, 3), BRONZE)
            + mass('-32,-116 -14,-136 20,-128 44,-104 60,-72! 20,-88 -16,-92', BRONZE, wing, 7)
            + line('0,-204 -2,-226 4,-256', (9, 27, 0), '#FFA838') + line('0,-206 0,-232', (7, 13, 0), '#FFFBE0')
            + mass(symmetric('0,-208! 34,-208! 20,-195 0,-191'), GOLD, core=3))


@prop(40, .9)
def page():
    return (fill('-20,-28! 0,-25 22,-30! 19,0 22,28! 0,31 -20,26! -23,0', '#F0E2BC') + script(-8, -15, 3, 11, '#40303A')
            + script(9, -15, 3, 11, '#40303A'))


@prop(520, .58)
def pit_props():
    """The timbers that hold a mine's roof."""
    wood = '#8A6844'
    return weathered(mirrored(limb('214,-360 120,-450', (24, 24), darker(wood, .15)))
                     + limb('-226,4 -210,-470', (42, 36), wood)
                     + limb('226,4 210,-470', (42, 36), wood) + limb('-276,-466 0,-474 276,-466', (42, 42, 42), wood)
                     + mirrored(stroke('M192 -440l38,-50M192 -490l38,50', '#C8B080', 6)), .7, '.08 .01')
