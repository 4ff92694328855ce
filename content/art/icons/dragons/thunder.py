"""Thunder is all corners: it zigzags out of its clouds."""
from art.brush import fill, oval, solid
from art.curves import symmetric
from art.icons.dragons.anatomy import EGG, Hide, fierce_eye, gullet, smile, teeth, young_eye
from art.motifs.basics import mirrored
from art.motifs.nature import bolt, cloud
from art.svg import at

LIGHT = '#FFE860'
HIDE = Hide('snow', 'frost', solid('-10,4! -2,-12! -6,-13! 12,-30! 7,-14! 12,-13! 8,4!', 'saffron', ink=1.6, core=1.5))


def _fork(x, y, scale, degrees):
    """A bolt that grows from x, y; upwards unless turned."""
    return at(x, y, solid('-7,0! -10,-24! -1,-21! -4,-52! 14,-12! 4,-15! 7,0!', 'saffron', ink=1.8, core=2), scale,
              degrees)


def _head(horned):
    return (solid('6,-24! 44,-30! 32,-16! 56,-8! 36,0! 50,20! 28,16! 30,36! 8,18!', 'frost', core=3)
            + (_fork(-8, -20, .9, 8) + _fork(6, -20, 1.05, 40) if horned else '')
            + gullet('-44,0! 6,2! 0,20! -36,18!') + teeth('-38,19! -30,17! -36,9!')
            + solid('18,6! 10,24! -8,26! -12,38! -20,25! -44,20! -20,14! -4,6!', 'snow', core=3)
            + teeth('-46,0! -38,1! -43,12!|-30,1! -23,2! -27,10!')
            + solid('-60,6! -50,-12! -24,-15! -12,-27! 12,-26! 26,-8! 20,16! 2,10! -24,3! -46,1!', 'snow', core=4,
                    marks=fill('26,-6! 8,0! 16,3! 6,9! 26,6!', '#2FC0CC'))
            + oval(-46, -6, 3, 1.8) + fierce_eye(-4, -10, 'spirit'))


def egg():
    stripe = fill('-46,-8! -24,-22! -14,-2! 6,-24! 16,-2! 46,-20! 46,2! 10,22! 2,0! -18,22! -28,0! -46,12!', '#2FC0CC')
    return (_fork(-30, -8, 1.1, -44) + _fork(36, -14, 1.05, 38) + at(-14, 72, bolt(), .34) + at(22, 72, bolt(), .3)
            + at(4, -14, solid(EGG, 'snow', marks=stripe, core=9), .96, 14)
            + at(-30, 38, cloud('slate'), .8) + at(32, 40, cloud('slate'), .8, mirror=True)
            + at(0, 48, cloud('grey'), .74))


def hatchling():
    gills = mirrored(_fork(22, -16, .72, 26) + _fork(30, -6, .72, 62) + _fork(32, 8, .6, 100))
    face = (gills + solid(symmetric('0,-29 26,-23 41,2 30,24 0,30'), 'snow', core=6,
                          marks=fill('2,-30! -7,-16! -1,-16! -3,-6! 8,-20! 2,-20! 8,-30!', '#2FC0CC'))
            + young_eye(-20, 1, 'spirit', .86) + young_eye(19, 1, 'spirit', .86)
            + smile('-10,15 0,21 10,15', (29, 15)) + oval(-29, 15, 6, 4, '#F29AB0', .75))
    return (HIDE.body('10,52 44,58 66,38 60,10', (26, 18, 10, 0), 4, scaly=False)
            + solid(symmetric('0,-10 20,0 31,40 22,64 0,68'), 'snow', marks=oval(-3, 42, 18, 24, '#92F2EE'), core=6)
            + mirrored(HIDE.leg('-18,52 -28,62 -30,70', 19) + HIDE.leg('-18,20 -30,28 -40,20', 14, 50))
            + at(-2, -16, face, turn=-6))


def serpent():
    return (at(34, -44, cloud('slate'), 1.04) + _fork(64, -22, .8, 170) + _fork(-6, 68, .7, -100)
            + HIDE.body('-24,-40 16,-24 22,-12 -28,14 -30,26 34,40 38,50 -8,68', (25, 29, 28, 22, 9), 10)
            + at(-34, -46, _head(False), .84) + at(-56, 44, cloud('grey'), .64) + at(58, 68, cloud('slate'), .6))


def dragon():
    return (_fork(-58, 62, .62, 200) + _fork(62, -46, .9, 14) + HIDE.leg('-26,20 -50,14 -66,22', 17, far=True)
            + at(38, -54, cloud('slate'), .74)
            + HIDE.body('-22,-36 -4,-12 -30,22 -26,44 -6,42 18,4 32,2 46,52 62,58 80,6 62,-50',
                        (27, 35, 35, 30, 20, 8), 15)
            + HIDE.leg('-20,34 -42,50 -60,42', 19, 20) + HIDE.leg('42,38 26,54 22,70', 19, -40)
            + at(-14, 76, cloud('slate'), .66) + at(62, 76, cloud('slate'), .56, mirror=True)
            + at(-32, -38, _head(True), .96))
