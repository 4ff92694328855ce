"""Animals, real and fabled, and what is taken from them."""
from art.brush import fill, line, oval, plates, solid, stroke
from art.curves import circle, moved, star, symmetric
from art.materials import INK
from art.motifs.basics import ball, mirrored, pair, tone
from art.svg import at


def _glare(y, iris='gold'):
    """Two angry eyes."""
    return at(0, y, mirrored(solid('8,5! 18,-3 31,-7! 28,4 18,8', iris, ink=1.8, core=0, rim=0) + oval(19, 2, 3, 4.4)
                             + line('5,4 18,-5 35,-11', (2, 6, 0))))


def _muzzle():
    return (solid(symmetric('0,22! 15,22 13,38 0,44'), 'crimson', ink=1.6, rim=0)
            + pair('7,26! 15,24! 11,39!', 'white', ink=1.2, core=0, rim=0)
            + pair('0,12! 12,9 22,18 16,28 0,24!', 'ivory', ink=1.6, core=2)
            + fill(symmetric('0,8 9,8 7,14 0,19!'), '#4A1C20'))


def tiger(material='tiger', iris='gold'):
    stripes = mirrored(line('48,-8 38,-4 30,4', (7, 5, 0)) + line('48,14 36,12 27,16', (7, 5, 0))
                       + line('0,-31 8,-31 17,-34', (5, 4, 0)) + line('0,-21 7,-21 14,-24', (5, 4, 0)))
    return (pair(circle(32, -33, 14), material, marks=mirrored(oval(33, -33, 7, colour='#5E2E1C')))
            + solid(symmetric('0,-40 22,-37 38,-22 43,-2 51,8! 42,13! 46,26! 33,28! 20,43 0,48'), material,
                    marks=stripes + line('0,-38 0,-12', (4, 3)), core=5) + _glare(-7, iris) + _muzzle())


def lion(material='gold', mane='bay', horn=None):
    curls = ''.join(at(0, 2, solid('-12,-26 -14,-40 2,-52! 4,-44! 14,-38 12,-26', mane, core=3, ink=2), turn=degrees)
                    for degrees in range(0, 360, 30))
    face = solid(symmetric('0,-36 24,-36 40,-18 40,12 22,42 0,48'), material, core=5) + _glare(-7, 'white') + _muzzle()
    return curls + at(0, 2, face, .78) + (solid('0,-16 1,-36 4,-58', horn, (15, 11, 0)) if horn else '')


def demon(material='cinnabar', horn='horn', iris='gold'):
    return (pair('20,-22 40,-32 42,-54', horn, (19, 13, 0)) + pair('32,-6! 52,-14! 44,8 32,14!', material)
            + solid(symmetric('0,-33 24,-30 37,-10 37,16 24,38 0,48'), material, folds='-4,-26 -3,-8|4,-26 3,-8',
                    core=6) + _glare(-5, iris)
            + solid(symmetric('0,22 14,20 26,14! 20,33 0,39'), 'lacquer', ink=1.4, rim=0)
            + fill(symmetric('0,22! 13,20! 12,27! 0,28!'), '#FFFAEC')
            + pair('12,35! 22,30! 23,10!', 'white', ink=1.3, core=0, rim=0) + mirrored(oval(5, 12, 3, 2.2)))


def dragon(material='jade', mane='cinnabar', horn='gold', horned=True):
    antlers = solid('20,-36 17,-44 19,-54', horn, (7, 6, 0)) + solid('4,-20 20,-37 46,-48', horn, (12, 9, 0))
    belly = (fill('-8,50! 2,32 -2,20! 10,18 14,34 8,50!', tone(horn, 'light'))
             + stroke('M0,28L13,26M0,36L14,36M-4,43L11,45', tone(horn, 'shadow'), 1.8))
    return (solid('8,-24! 46,-28! 36,-15! 53,-5! 40,2! 53,20! 39,20! 46,42! 20,40!', mane, core=3)
            + (antlers if horned else '')
            + solid('-30,26! -26,42! -18,32! -12,40! -6,22!', mane, core=2)
            + fill('-42,2! -8,4! -10,18! -36,24!', '#5E1220')
            + ''.join(solid(tooth, 'white', ink=1.2, core=0, rim=0) for tooth in
                      ('-42,4! -33,6! -37,17!', '-29,7! -22,8! -25,15!', '-34,22! -27,19! -31,13!'))
            + solid('-50,-8 -46,-20 -36,-20 -29,-14! -17,-17 -7,-28 12,-27 28,-11 33,16 27,48! -6,48! 3,32 -2,23! '
                    '-18,30 -37,29! -38,22! -12,12! -30,8 -46,5', material, core=5,
                    marks=fill('14,-4! 40,-10! 40,50! 12,50!', plates(9, 9)) + belly)
            + solid('-14,-8! -6,-16 8,-19! 5,-9 -4,-5', 'gold', ink=1.6, core=0, rim=0) + oval(-3, -11, 2.4, 4)
            + line('-17,-9 -6,-19 13,-24', (2, 6, 0)) + oval(-42, -11, 2.8, 2.2)
            + solid('-34,-4 -18,2 0,2 14,12', horn, (1, 4, 4, 0), ink=1.2, core=0, rim=0))


def wing(material='white'):
    """A right wing that grows from the lower left."""
    quills = ((24, 28), (46, 4), (53, -24), (44, -54))
    return (''.join(solid(f'-30,22 {x * .5 - 12},{y * .5 + 14} {x},{y}', material, (14, 28, 0), core=3, ink=1.8)
                    for x, y in quills)
            + solid('-40,30 -39,6 -20,-12 12,-26! 8,-8 -4,14 -20,30', material, core=3))


def bird(material='ember', plumes='gold', legs=0):
    tail = ''.join(solid(f'0,14 {x * .35},34 {x},{y}', plumes, (5, 14, 0), core=2, ink=1.8)
                   for x, y in ((-30, 46), (30, 46), (0, 56)))
    feet = ''.join(solid(f'{x * .4},16! {x},38! {x - 5},44!', plumes, (6, 5, 3), core=1, ink=1.6)
                   for x in (-15, 0, 15)[:legs])
    return (mirrored(at(25, -10, wing(material), .56)) + (feet or tail)
            + solid('0,-36 10,-46 22,-46', plumes, (5, 9, 0), ink=1.6, core=1)
            + solid('-10,-35! -24,-27! -9,-25!', plumes, ink=1.6, core=0)
            + solid('-11,-33 -2,-41 8,-35 7,-18 13,0 8,18 0,26! -9,17 -13,0 -5,-20', material, core=4)
            + oval(-3, -32, 3.2, colour='#FFFFFF') + oval(-3.6, -32, 2))


def feather(material='azure', eye=None):
    barbs = '|'.join(f'{x},{y} {x + dx * .6},{y + dy * .2} {x + dx},{y + dy}'
                     for x, y in ((-24, 22), (-13, 8), (-1, -6), (11, -18)) for dx, dy in ((-12, -18), (20, 4)))
    art = (solid('-32,34! -38,18 -33,2 -24,-12! -24,-5! -10,-28 14,-43 46,-50! 46,-30 37,-10 26,2! 23,-3! 18,14 4,25! '
                 '3,19! -8,31 -22,36', material, folds=barbs, core=6)
           + solid('-45,49 -27,25 2,-10 38,-42', 'gold', (4, 3.4, 2.4, 0), ink=1.2, core=0, rim=.5))
    return art + (ball(20, -24, 14, 'gold', ink=1.4) + ball(19, -23, 8, eye, ink=1.2) if eye else '')


def shell(material='jade', rim='gold'):
    """A turtle's."""
    seams = stroke('M0,-20L15,-10V10L0,20L-15,10V-10ZM0,-20V-44M15,-10L36,-22M15,10L36,22M0,20V44M-15,10L-36,22'
                   'M-15,-10L-36,-22', tone(material, 'shadow'), 3.4)
    return solid(circle(0, 0, 37, 44), material, marks=seams, edge=5, border=rim, core=7)


def turtle(material='jade', skin='horn'):
    return (pair('20,-14 38,-24 48,-12', skin, (16, 15, 3)) + pair('18,22 32,34 32,46', skin, (16, 14, 3))
            + solid('0,34 3,46 -3,54', skin, (9, 6, 0)) + solid(circle(0, -38, 12, 15), skin)
            + mirrored(oval(6, -43, 2.2)) + at(0, 5, shell(material), .8))


def snake(material='leaf'):
    return (solid('-14,-32 16,-34 26,-16 0,0 -28,14 -22,38 14,40 44,24', material, (14, 17, 19, 18, 12, 0), core=4)
            + stroke('M-38,-26l-9,4l-4,-3m4,3l-1,5', '#DA4A48', 2.6) + snake_head(-20, -32, material))


def snake_head(x, y, material):
    return at(x, y, solid('-20,4 -12,-8 6,-12 16,-2 8,11 -8,10', material, folds='-18,5 -6,5 4,3', core=3)
              + ball(-3, -3, 3.6, 'cinnabar', ink=1.2))


def horse(material='bay', mane='hair', bridle='gold'):
    return (solid('-2,-40! 20,-40 42,-24! 36,-20! 50,2! 42,2! 52,28! 44,26! 48,46! 20,40!', mane, core=3)
            + solid('-18,46! -12,22 -14,6! -26,16 -40,18 -49,8 -44,-4 -28,-24 -12,-36! -8,-53! 3,-38! '
                    '22,-24 33,8 36,46!', material, folds='-14,6 0,0 4,-12', core=7)
            + solid('0,-40 -14,-38 -24,-24', mane, (8, 12, 0), ink=1.6, core=1)
            + stroke('M-37,-11L-26,13M-31,2L8,-28M-28,8C-10,26 10,28 32,18', INK, 6.4)
            + stroke('M-37,-11L-26,13M-31,2L8,-28M-28,8C-10,26 10,28 32,18', tone(bridle, 'base'), 3.6)
            + oval(-17, -19, 3.6, 4.2) + oval(-18, -21, 1.3, colour='#FFFFFF') + oval(-42, 5, 2, 3)
            + ball(-30, 4, 4.6, 'gold', ink=1.2))


def wolf(material='steel'):
    return (pair('10,-28! 36,-52! 40,-14!', material, marks=mirrored(fill('20,-26! 33,-41! 35,-20!', INK, .6)))
            + solid(symmetric('0,-32 24,-28 38,-12 51,8! 38,10! 42,24! 24,26! 12,44 0,50'), material, core=5)
            + solid(symmetric('0,-4! 7,8 15,28 10,44 0,48'), 'ivory', ink=0, core=2) + _glare(-5)
            + fill(symmetric('0,28 8,29 6,37 0,40'), INK))


def ox(material='bay'):
    return (pair('16,-18 44,-24 42,-52', 'horn', (17, 14, 0)) + pair('22,-8 36,-6 48,4', material, (12, 15, 0))
            + solid(symmetric('0,-28 24,-24 29,0 20,26 0,34'), material, core=5) + at(0, -1, _glare(0, 'white'), .76)
            + solid(circle(0, 29, 21, 14), 'clay') + mirrored(oval(9, 27, 3.6, 4.6))
            + stroke('M-8,34C-14,56 14,56 8,34', '#E0A63F', 4))


def carp(material='cinnabar'):
    return (solid('8,24! 24,30 48,26! 38,38! 40,54! 20,46 4,34!', 'gold', core=2)
            + solid('-34,-12! -50,6! -44,22! -26,22!', 'gold', core=2)
            + solid('20,-46 -12,-40 -34,-12 -28,20 -4,38 14,34! 0,18 0,-2 16,-18', material, core=5,
                    marks=fill('-40,-34! 14,-10! 14,40! -40,40!', plates(10, 10)), folds='-14,-38 -6,-20 12,-14')
            + solid('-4,-8 12,2 24,0', 'gold', (6, 14, 0), core=1, ink=1.6) + ball(4, -33, 4.6, 'white', ink=1.4)
            + oval(5, -33, 2.4))


def cicada(material='jade'):
    return (solid(symmetric('0,-20 16,-10 14,24 0,44!'), material, dim=.25)
            + mirrored(solid('2,-14! 22,-18 31,10 24,48! 8,24', material, folds='10,-8 18,14 23,38', core=3))
            + solid(symmetric('0,-42 18,-38 24,-18! 0,-6!'), material, folds='-18,-26 0,-22 18,-26')
            + ball(-19, -37, 8, 'gold') + ball(19, -37, 8, 'gold'))


def fang(material='ivory', cap='leather'):
    return (solid('-15,-30! 17,-30! 20,0 8,30 -18,50! -9,22 -11,-4', material, core=5)
            + solid('-19,-42! 20,-42! 21,-24! -18,-24!', cap, folds='-18,-33 20,-33'))


def claws(material='ivory'):
    return ''.join(solid(moved('8,-44 6,-4 -14,44', x, y), material, (3, 19, 0), core=3)
                   for x, y in ((-26, -4), (2, 0), (30, 6)))


def antler(material='gold'):
    return (solid('-4,8 -24,-6 -30,-30', material, (12, 10, 0)) + solid('6,-12 26,-18 38,-36', material, (11, 9, 0))
            + solid('-6,46 0,6 8,-22 2,-52', material, (21, 16, 12, 0), folds='-14,34 6,36|-10,22 8,25', core=4))


def eye(iris='gold', lid='gold'):
    pupil = ball(0, 0, 21, iris, oval(0, 0, 6, 16))
    return (solid(star(0, 0, 40, 24, 6), lid, core=2)
            + solid('-52,2! -26,-21 0,-27 26,-21 52,2! 26,21 0,26 -26,21', 'white', marks=pupil, edge=4, border=lid))
