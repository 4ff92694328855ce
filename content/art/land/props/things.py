"""What people have left on the land: graves, lamps, flags and arms."""
from art.brush import fill, line, oval, plates, stroke
from art.curves import circle, symmetric
from art.land.paint import WHITE, block, darker, downwards, lighter, limb, lines, mass, prop, script
from art.land.props.buildings import GOLD, LIGHT, RED, STONE, TIMBER, courses
from art.motifs.basics import around, hoop_path, mirrored
from art.svg import at
from art.washes import weathered

BRONZE, IRON = '#8A7848', '#8890A0'


@prop(240)
def stele():
    face = (stroke(block(0, -46, 52, 130), darker(STONE), 2.5, .5) + script(0, -154, 4, 23, darker(STONE, .7), .85)
            + line('46,-150 26,-132! 34,-116! 20,-96', (5, 3, 0), darker(STONE, .7)))
    return weathered(mass(symmetric('0,-214 30,-204 42,-176 42,-26! 0,-26!'), STONE, face, 11)
                     + mass(symmetric('0,-32! 56,-32! 66,2! 0,2!'), darker(STONE, .12))
                     + oval(-34, -30, 26, 8, '#5E8458', .8), .8, '.05 .02')


@prop(220, .58)
def mound():
    grass = lines('-90,-84 -110,-50|-40,-112 -56,-70|20,-116 30,-76|80,-92 104,-56', (0, 8, 0), '#2C4034', .4)
    return weathered(mass('-170,-20! -110,-92 0,-128 110,-92 170,-20!', '#7C9070', grass, 26)
                     + mass(block(0, 2, 350, 36), STONE, courses(-175, 175, -34, 0, 18), 4)
                     + mass(symmetric('0,-96 20,-88 26,-68 26,4! 0,4!'), lighter(STONE),
                            script(0, -68, 3, 17, '#383038')), .6)


@prop(240)
def stone_lantern():
    """Its light is at 0,-140."""
    return weathered(mass(block(0, -16, 28, 96), STONE) + mass(symmetric('0,-24! 30,-24! 44,2! 0,2!'), STONE)
                     + mass(symmetric('0,-118! 42,-118! 24,-98! 0,-98!'), STONE, core=4)
                     + mass(block(0, -118, 54, 48), STONE, fill(block(0, -125, 28, 32), WHITE))
                     + mass(symmetric('0,-222! 9,-208 7,-198! 30,-180 62,-178! 46,-162 0,-162!'), STONE, core=5), .6)


@prop(170)
def brazier():
    """Its fire stands on 0,-128."""
    legs = mirrored(limb('22,-90 44,-50 30,-20 52,2', (14, 11, 9, 11), BRONZE)) + limb('0,-90 0,4', (13, 10), BRONZE)
    fret = stroke('M-52 -108' + 'l8,-9l8,9' * 7, GOLD, 2.5, .8)
    return (legs + mass(symmetric('0,-128! 58,-128! 48,-98 20,-80 0,-78'), BRONZE, fret, 10)
            + mass(block(0, -124, 128, 11), lighter(BRONZE, .2), core=2))


@prop(350)
def banner(state):
    """White cloth, whole or torn."""
    hem = {'whole': '124,-296! 112,-240 128,-180 116,-126! 88,-146! 62,-118! 36,-146! 8,-126!',
           'torn': '128,-290! 96,-268! 122,-240! 84,-226! 112,-170! 74,-196! 66,-132! 44,-180! 26,-120! 8,-160!'}[state]
    marks = (lines('40,-300 34,-220 42,-150|86,-300 78,-230 90,-160', (0, 16, 0), '#404050', .25)
             + stroke(circle(60, -240, 30), '#383040', 5, .6, True)
             + at(60, -240, around(3, line('0,-3 10,-9 7,-21 -8,-23', (11, 8, 4, 0), '#383040', .7))))
    return (limb('0,4 0,-320', (9, 7), '#6A5A50') + mass(f'8,-304! 60,-308 {hem}', '#F0F0F0', marks, 7)
            + limb('-10,-304 60,-310 132,-300', (7, 7, 5), '#6A5A50')
            + fill(symmetric('0,-348! 8,-326! 0,-314!'), '#E8E8E8'))


@prop(330)
def planted(weapon):
    """Left standing in the earth."""
    shaft = limb('0,2 0,-240', (9, 8), TIMBER)
    tassel = mass('0,-236! 14,-216 16,-194! 5,-204! 0,-190! -6,-204! -16,-196! -13,-218', RED, core=3)
    point = mass(symmetric('0,-316! 8,-280 13,-258! 4,-236! 0,-236!'), IRON,
                 fill('M0 -320V-230H20V-320Z', '#202030', .3), 0)
    return {
        'spear': shaft + tassel + point,
        'halberd': shaft + mirrored(mass('4,-254! 24,-254! 30,-290! 48,-250 30,-206! 24,-240! 4,-240!', IRON, core=3))
                   + tassel + point,
        'sword': weathered(mass('-19,4! -21,-90! -13,-100! -21,-110! -22,-210! 22,-210! 21,-150! 13,-142! 21,-130! '
                                '19,4!', IRON,
                                fill('M0 -220V10H30V-220Z', '#202030', .3), 0)
                           + limb('0,-220 0,-286', (17, 15), '#4A3430')
                           + mass(hoop_path(0, -302, 14, 8), BRONZE, core=2)
                           + mass(symmetric('0,-232! 30,-226 48,-238! 42,-210 0,-200!'), BRONZE, core=4), .7),
    }[weapon]


@prop(130)
def wheel():
    spokes = around(10, limb('0,0 0,-70', (8, 7), '#8A6844'))
    whole = spokes + mass(hoop_path(0, 0, 72, 15), '#7A5A3C', core=4) + mass(circle(0, 0, 16), IRON, core=4)
    return weathered(at(0, -50, whole) + mass('-110,30! -70,0 0,-8 70,2 112,30!', '#80745E', core=3), .6)


@prop(70, .8)
def skull():
    bones = limb('-56,-2 -10,-10', (12, 6, 6, 12), '#D8CCB0') + limb('16,-12 60,0', (12, 6, 6, 12), '#D8CCB0')
    holes = (oval(-13, -20, 7, 8, '#281C24') + oval(6, -20, 7, 8, '#281C24')
             + stroke('M-12 2v-7m7 7v-7m7 7v-7', '#281C24', 2))
    return bones + mass('-18,2! -20,-8! -26,-24 -16,-44 8,-46 24,-30 20,-12 10,-8! 8,2!', '#E8DCC0', holes, 5)


@prop(260)
def war_drum():
    stand = mirrored(limb('44,-110 80,2', (15, 17), TIMBER)) + limb('-76,-30 76,-30', (13, 13), TIMBER)
    commas = around(3, line('0,-6 20,-20 14,-42 -16,-46', (22, 16, 7, 0), RED))
    return stand + at(0, -156, mass(circle(10, 0, 88), RED, core=12)
                      + mass(circle(-4, 0, 72, 78), '#F0E0B8', at(-4, 0, commas))
                      + at(-2, 0, around(18, oval(0, -80, 3.6, colour=GOLD))))


@prop(240)
def lantern():
    """Hangs from 0,0; its light is at 0,140."""
    ribs = ''.join(stroke(f'0,100 {x},140 0,180', '#7A1810', 2, .45) for x in (-38, -20, 20, 38))
    paper = (oval(0, 140, 50, 42, downwards((0, '#D8341E'), (.5, '#FF8A3A'), (1, '#D8341E')))
             + oval(0, 142, 24, 26, LIGHT, .7))
    return (stroke('M0 0V200', '#3A2420', 3) + paper + ribs + mass(block(0, 104, 40, 11), GOLD, core=2)
            + mass(block(0, 187, 40, 11), GOLD, core=2) + line('0,194 0,236', (6, 16, 12), RED))


@prop(340, .58)
def chain():
    """Sags from -320,0 to 320,0."""
    def link(i):
        x = i * 26.6
        shape = stroke('M-17 0H17', '#585C6C', 8) if i % 2 else stroke(circle(0, 0, 17, 10), IRON, 6, closed=True)
        return at(x, 110 * (1 - (x / 320) ** 2), shape, turn=-x * .11)

    return ''.join(map(link, [*range(-12, 13, 2), *range(-11, 12, 2)]))


@prop(460, .58)
def wreck():
    strakes = ''.join(line(f'-350,{y - 110} -160,{y - 10} 100,{y} 330,{y - 80}', (4, 4), '#201818', .45)
                      for y in range(-100, 40, 24))
    breach = fill('20,-112! 60,-70! 40,-40! 90,-14! 130,-50! 170,-44! 160,-124!', '#14181E') + lines(
        '70,-130 74,-30|110,-140 112,-34|146,-134 144,-48', (10, 9), TIMBER)
    sail = mass('-60,-420! 110,-390! 96,-350! 140,-320! 110,-290! 150,-230! 70,-250! 50,-206! 10,-240! -50,-200!',
                '#B8A888',
                lines('-60,-370 130,-346|-60,-316 140,-296|-56,-260 150,-244', (6, 5), '#40302A', .7), 8)
    hull = mass('-340,-230! -250,-206! -230,-150! -60,-120 140,-122 260,-160 350,-220! 300,-80 200,20! -230,20! '
                '-310,-90',
                '#7A6048', strakes + breach + oval(262, -110, 20, 13, '#E8E0C8') + oval(266, -110, 8, colour='#201818'),
                14)
    return weathered(sail + limb('-40,-110 -62,-446', (20, 11), TIMBER)
                     + limb('-190,-130 -214,-290', (16, 13, 4), TIMBER) + hull, .8)


@prop(200)
def nest():
    """Five eggs, one for each element."""
    eggs = ''.join(at(x, y, mass(symmetric('0,-58 24,-40 35,0 24,30 0,38'), colour,
                                 fill(block(0, 40, 80, 100), plates(15, 14), .6) + oval(-10, -28, 7, 13, WHITE, .7, 20),
                                 10), size, x * .12)
                   for x, y, size,
                   colour in ((-46, -84, 1.1, '#58A8F0'), (44, -86, 1.15, '#F0603A'), (-98, -56, .9, '#F2CC40'),
                                              (98, -56, .9, '#9A68E0'), (0, -56, 1, '#68C060')))
    twigs = ''.join(line(f'{x - 70},{y - 10 + i % 3 * 8} {x},{y + 8} {x + 70},{y - 14 + i % 4 * 7}', (0, 10, 0),
                         ('#5E4028', '#A88050', '#80603A')[i % 3])
                    for i,
                    (x, y) in enumerate((x, y) for y in (-42, -26, -10) for x in range(-110 - y // -2 - 20, 120, 30)))
    return eggs + fill('-160,-44! 0,-32 160,-44! 110,0 0,10 -110,0', '#4A3220') + twigs
