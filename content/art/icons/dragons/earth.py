"""Earth is low and wide: blunt heads, and stone on the back that grows into a mountain."""
from art.brush import fill, line, oval, solid
from art.icons.dragons.anatomy import Hide, fierce_eye, locks, smile, teeth, young_eye
from art.materials import INK
from art.motifs.nature import cloud, crystals, leaf, mountain, rock
from art.svg import at

LIGHT = '#E0C060'
HIDE = Hide('rattan', 'horn', solid('-13,4! -10,-13! 2,-22! 13,-10! 13,4!', 'stone', ink=1.7, core=2,
                                    shade='2,-22! 3,4! 16,4! 16,-12!'))


def _rubble(*stones):
    return ''.join(at(x, y, rock(), size, x * 3) for x, y, size in stones)


def _head(horned):
    horns = locks('jade', (18, 14, 0), '-36,-16 -42,-32 -38,-50|0,-24 12,-42 34,-50', core=3)
    return (solid('8,-28! 34,-36! 34,-20! 48,-12! 38,0! 46,16! 28,20!', 'stone', core=3) + (horns if horned else '')
            + solid('-48,10! -50,-14! -40,-22! -20,-19! -12,-30! 14,-30! 28,-14! 28,12!', 'rattan', core=4,
                    folds='-30,-18 -27,-8|12,-4 22,-2')
            + locks('leaf', (12, 11, 0), '-30,26 -31,36 -26,46|-14,28 -13,38 -6,46|2,26 6,34 14,40')
            + solid('26,4! 22,26! -10,32! -48,28! -54,8! -30,10! 0,6!', 'dun', core=4)
            + teeth('-48,10! -38,10! -46,-7!|-28,10! -20,9! -25,0!|-14,9! -7,8! -11,1!')
            + oval(-38, -13, 3, 2.4) + fierce_eye(-2, -11, 'venom'))


def egg():
    facets = (fill('10,-56! 14,-20! 46,-4! 34,-38!', INK, .12) + fill('14,-20! 20,28! 34,52! 50,24! 46,-4!', INK, .24)
              + fill('-44,-8! -28,-44! 10,-56! 14,-20! -18,-10!', '#FFFFFF', .2)
              + line('-18,-10! -8,8! -20,22! -10,42!', (1, 6, 5, 1), '#7AD3B2')
              + fill('-36,-34 -14,-56 20,-56 26,-40 10,-42 0,-32 -12,-38 -24,-28', '#5C9A3A'))
    return (at(-48, 38, crystals('jade'), .62, -24) + at(50, 42, crystals('amber'), .54, 24)
            + at(14, -62, leaf(), .3) + at(-10, -58, leaf(), .22, mirror=True)
            + at(0, 10, solid('-12,-58! 12,-56! 34,-38! 46,-4! 48,26! 32,52! -28,54! -46,28! -44,-8! -30,-42!', 'stone',
                              marks=facets, core=6)) + _rubble((-30, 66, .26), (26, 68, .22), (0, 70, .18)))


def hatchling():
    head = (solid('-36,12 -34,-8 -14,-24 14,-24 28,-4 24,18 0,27 -24,25', 'dun', core=5)
            + at(-24, -13, HIDE.spike, .6, -40)
            + young_eye(-3, -1, 'leaf') + oval(-29, 6, 2) + smile('-32,17 -20,21 -8,18', (12, 16)))
    back = ''.join(at(x, y, HIDE.spike, size, degrees) for x, y, size, degrees in (
        (-10, -2, 1.3, -30), (16, -10, 1.5, 0), (42, 2, 1.3, 40), (54, 24, 1, 70), (4, 16, 1, -10), (28, 18, 1.1, 16)))
    return (HIDE.body('46,46 70,50 80,32', (22, 14, 9)) + _rubble((80, 24, .26))
            + HIDE.leg('-12,48 -20,58 -22,66', 20, far=True)
            + solid('-32,40 -22,4 14,-14 48,2 60,40 42,58 -10,58', 'rattan', core=7) + back
            + HIDE.leg('4,46 4,58 0,68', 22) + HIDE.leg('40,46 44,58 40,68', 23) + at(-44, 26, head))


def serpent():
    pillar = solid('2,80! 6,10! 14,-44! 30,-72! 48,-52! 56,4! 64,80!', 'stone', core=8,
                   folds='30,-66 32,-30 26,0|40,20 44,70',
                   marks=fill('10,-46 30,-76 52,-52 40,-46 30,-52 22,-42', '#5C9A3A'))
    return (HIDE.body('48,-4 74,-14 76,-44', (22, 16, 0)) + at(0, -8, pillar, 1.08)
            + solid('2,8 30,12 62,-4', 'rattan', (16, 25, 18), folds='18,0 16,22|32,0 34,22|46,-6 50,16')
            + HIDE.body('-32,-22 -26,12 -38,46 -10,70 36,64 70,42', (32, 37, 38, 33, 24, 12), 6)
            + _rubble((-60, 74, .3), (-76, 80, .18), (62, 76, .28)) + at(-38, -28, _head(False), .92))


def dragon():
    shell = solid('-34,34! -26,4 14,-12 58,0 76,36! 50,48 0,50', 'pine', edge=4, border='bronze', core=6,
                  folds='-6,-4 -8,46|22,-10 22,48|48,-2 52,46|-28,20 22,22 70,20')
    return (HIDE.body('60,44 84,40 86,10', (22, 14, 9)) + at(84, -2, crystals('amber'), .34)
            + HIDE.leg('-26,46 -44,60 -46,78', 26, far=True) + HIDE.leg('36,46 32,62 28,78', 25, far=True)
            + at(22, -38, mountain(), 1.12) + at(62, -48, cloud(), .46) + at(-10, -68, cloud(), .36)
            + HIDE.body('-48,-6 -34,26 4,48 62,44', (32, 40, 40, 28)) + shell
            + HIDE.leg('-4,46 0,64 -8,81', 30) + HIDE.leg('58,46 68,62 62,81', 29) + at(-46, -2, _head(True), .92))
