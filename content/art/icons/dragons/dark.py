"""The dark coils: hooded, and wound about the moon."""
from art.brush import fill, glow, line, oval, solid, spark
from art.curves import circle, symmetric
from art.icons.dragons.anatomy import EGG, Hide, fierce_eye, gullet, locks, smile, teeth, young_eye
from art.motifs.basics import mirrored
from art.motifs.nature import crescent, flame
from art.svg import at

LIGHT = '#B060FF'
HIDE = Hide('plum', 'amethyst', solid('-8,4! -4,-14 14,-28! 6,-12 8,4!', 'hex', ink=1.6, core=1.5))


def _wisp(x, y, scale):
    return at(x, y, flame('hex', '#E4A8FF'), scale)


def _coils(y, *halves):
    """From the ground up."""
    rings = (f'{-half},-12 {-half * .8},2 0,9 {half * .8},2 {half},-12' for half in halves)
    return ''.join(at(0, y - 19 * i, HIDE.body(ring, (12, 25, 27, 25, 12))) for i, ring in enumerate(rings))


def _head(horned):
    return ((locks('pearl', (12, 11, 7, 0), '-6,-20 6,-38 2,-54 -12,-62|10,-16 30,-30 32,-50 18,-64') if horned else '')
            + locks('hex', (13, 9, 0), '14,-8 32,-12 50,-24|16,4 34,6 50,0|12,12 26,22 42,24')
            + gullet('-42,0! 6,2! 0,24! -26,36!') + line('-4,16 -26,20 -40,28 -52,24', (5, 4, 3, 0), '#F0706C')
            + solid('16,8! 10,26 -10,38 -32,42! -30,35! -12,24 -4,4!', 'plum', core=3)
            + teeth('-42,0! -33,1! -35,22!|-26,1! -19,2! -21,14!')
            + solid('-50,12! -54,-2 -42,-14 -18,-22 6,-26 24,-14 26,8 14,20! -4,6! -26,2 -42,2!', 'plum', core=4,
                    sheen='-46,-8 -24,-17 4,-21')
            + oval(-44, -5, 2.6, 1.6) + glow(-8, -9, 20, '#FF60C0', .7) + fierce_eye(-8, -8, 'pink'))


def egg():
    stars = ''.join(spark(*place, LIGHT) for place in ((-14, -20, 9), (16, 2, 6), (-8, 22, 5), (12, -34, 4)))
    return (at(4, -14, solid(EGG, 'plum', marks=glow(0, 6, 44, LIGHT, .6) + stars, core=9), .92, 12)
            + at(0, 14, crescent('pearl'), 1.5, -38) + _wisp(62, -48, .24))


def hatchling():
    head = (solid('-36,8 -30,-12 -8,-26 16,-23 29,-4 23,18 0,26 -24,22', 'plum', core=5)
            + at(-8, -17, crescent('pearl'), .15) + young_eye(3, 0, 'hex', .94) + young_eye(-24, 0, 'hex', .7)
            + smile('-26,15 -14,19 -2,17', (15, 16)) + teeth('-12,19! -6,18! -8,26!'))
    return (_wisp(60, 8, .34) + HIDE.body('36,60 58,46 60,20', (18, 12, 5), scaly=False) + _coils(60, 48, 36)
            + HIDE.body('-4,-24 8,6 0,36', (22, 25, 27), scaly=False) + _coils(43, 30) + at(-4, -30, head, 1.1, -8))


def serpent():
    eyespots = mirrored(oval(35, -2, 8, 13, '#E4A8FF') + oval(35, -2, 4, 8))
    hood = solid(symmetric('0,-46 20,-46 42,-54! 44,-36 62,-26! 54,-10 62,10! 42,20 34,40! 12,52 0,54'), 'amethyst',
                 marks=eyespots, edge=3, border='hex', core=6)
    return (HIDE.body('50,72 78,52 74,24 84,4', (20, 14, 0), 4) + _coils(72, 66, 52) + at(6, -30, hood)
            + HIDE.body('4,-48 14,-14 2,20 6,46', (24, 30, 32)) + _coils(50, 40) + at(-6, -50, _head(False), .8)
            + _wisp(-68, 20, .28))


def _wing():
    return (solid('0,0! 12,-40 26,-56! 54,-50 76,-28! 58,-28 54,-12! 40,-16 32,2! 18,-2 8,12!', 'amethyst', core=3,
                  folds='26,-54 44,-34 54,-12|26,-54 32,-26 32,2')
            + locks('raven', (10, 7, 5, 0), '0,4 10,-34 26,-56! 54,-50 78,-26'))


def dragon():
    eclipse = (glow(0, 10, 66, '#F4E0FF', 1) + solid(circle(0, 10, 44), 'pearl', ink=0, core=0)
               + fill(circle(8, 4, 38), '#1A0E2C') + spark(14, 2, 8, LIGHT))
    return (at(18, -32, _wing(), .92, 2) + eclipse + _wisp(-74, -16, .36)
            + HIDE.body('-10,-46 30,-40 58,-6 52,40 12,65 -36,58 -66,28 -72,-8', (26, 33, 33, 28, 18, 6), 14)
            + HIDE.leg('48,-6 32,14 16,12', 18, 10) + HIDE.leg('10,66 -2,52 -14,46', 17, 40)
            + at(-20, -37, _head(True), .86, -6))
