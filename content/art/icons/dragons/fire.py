"""Fire rises: upright, with a mane of flames and at last wings of them."""
from art.brush import glow, line, oval, solid
from art.icons.dragons.anatomy import EGG, Hide, fierce_eye, gullet, locks, smile, teeth, young_eye
from art.motifs.nature import flame, rock
from art.svg import at

LIGHT = '#FF8A30'


def _tongues(shapes, girth):
    return (locks('ember', (girth * .7, girth, girth * .5, 0), shapes)
            + ''.join(line(shape, (girth * .4, girth * .45, 0, 0), '#FFE070') for shape in shapes.split('|')))


HIDE = Hide('cinnabar', 'amber', _tongues('0,4 0,-10 9,-18 12,-30', 15))


def _head(horned):
    return (_tongues('10,10 30,18 42,12 56,18|10,0 32,0 44,-12 60,-12|8,-12 26,-22 32,-36 48,-44', 19)
            + (locks('black', (13, 10, 0), '-8,-22 -2,-42 16,-56|6,-20 22,-38 46,-42') if horned else '')
            + gullet('-48,0! 4,2! 0,20! -38,24!') + teeth('-40,24! -32,22! -38,12!|-26,21! -19,19! -24,12!')
            + solid('16,6! 14,24 -6,30 -30,34 -44,28! -42,21! -20,18 -4,6!', 'cinnabar', core=4)
            + teeth('-50,0! -41,2! -46,15!|-34,2! -27,2! -31,11!')
            + solid('-56,-6 -54,-18 -45,-21 -38,-14! -22,-15 -12,-27 8,-29 24,-16 26,6 14,20! 0,10! -20,3 -46,3',
                    'cinnabar', folds='12,-4 16,4 10,14|-34,-12 -31,-6|-27,-13 -24,-7', core=4)
            + oval(-47, -12, 3, 2.2) + fierce_eye(-4, -11, 'saffron'))


def egg():
    cracks = '-40,4! -22,-2! -12,14! 4,0! 18,16! 28,4! 42,10!', '4,0! -2,-18! 8,-30! 2,-44!', '-12,14! -16,32! -4,44!'
    embers = ''.join(line(crack, (3, 9, 3), '#F0561E') + line(crack, (1, 4, 1), '#FFE070') for crack in cracks)
    return (at(0, -6, flame(), 1.62) + at(0, 14, solid(EGG, 'crimson', marks=glow(0, 10, 44, LIGHT) + embers), .94)
            + ''.join(at(x, y, rock('black', glow(0, -40, 50, LIGHT)), size, x)
                      for x, y, size in ((-46, 62, .36), (46, 62, .38), (-18, 70, .4), (18, 71, .36))))


def hatchling():
    spots = ''.join(oval(x, y, size, colour='#FFC04A') for x, y, size in ((14, -18, 4), (23, -6, 3), (2, -24, 2.6)))
    head = (_tongues('-6,-22 -8,-38 2,-46 2,-60|8,-20 16,-34 26,-38 30,-50', 17)
            + solid('-44,8 -38,-10 -14,-28 16,-28 32,-6 26,20 0,30 -30,25', 'cinnabar', marks=spots, core=6)
            + young_eye(-4, -3, 'amber') + oval(-35, 1, 2) + smile('-41,13 -26,20 -10,16', (12, 16)))
    return (HIDE.leg('-24,36 -38,52 -42,64', far=True) + HIDE.leg('22,42 16,56 10,66', far=True)
            + HIDE.body('-36,8 -10,36 28,40 60,20 62,-14 42,-26 34,-10', (28, 40, 32, 20, 12, 2), 7, scaly=False)
            + HIDE.leg('-8,40 -8,58 -16,70') + HIDE.leg('36,38 48,54 42,70', 20) + at(-38, -2, head))


def serpent():
    return (at(-36, 56, flame(), .62, -22) + at(44, 54, flame(), .66, 20)
            + HIDE.body('4,-44 26,-16 0,12 -22,44 6,70 50,56 68,18 62,-14', (26, 31, 33, 30, 20, 2), 12)
            + at(-14, -48, _head(False), .86) + at(-4, 74, flame(), .36) + at(26, 76, flame(), .28, 10))


def _wing():
    return _tongues('0,10 30,14 50,4 68,10|0,6 28,-4 46,-22 70,-26|0,4 20,-20 34,-46 60,-58|0,4 6,-26 14,-54 34,-76',
                    27)


def dragon():
    return (at(-22, 22, _wing(), .86, -22, mirror=True) + at(16, -6, _wing())
            + HIDE.leg('-8,44 -34,62 -30,82', 24, far=True)
            + HIDE.body('0,-44 10,-14 -6,20 0,56 36,76 72,68 80,40 66,28', (26, 32, 48, 40, 20, 12, 0), 12)
            + HIDE.leg('18,40 4,66 12,84', 28) + HIDE.leg('4,8 -18,32 -40,22', 19, 30)
            + at(-14, -44, _head(True) + _tongues('-14,12 -46,12 -66,2 -88,6|-30,14 -56,20 -70,18 -84,28', 13), .88))
