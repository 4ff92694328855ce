"""Water rolls: smooth, finned and whiskered, in arches through the waves."""
from art.brush import glow, line, oval, solid
from art.curves import moved, symmetric
from art.icons.dragons.anatomy import Hide, fierce_eye, locks, smile, teeth, young_eye
from art.motifs.basics import ball
from art.motifs.nature import drop, wave
from art.svg import at

LIGHT = '#60C0FF'
HIDE = Hide('azure', 'diamond',
            solid('-16,4! -10,-12 8,-22! 8,-12 18,4!', 'mint', folds='-4,2 0,-10 7,-19', ink=1.6, core=2))
# Both grow to the right from 0,0.
_FIN = solid('0,-6! 14,-24 36,-30! 31,-16! 46,-8! 34,2! 40,18! 18,16 0,8!', 'mint', core=2, ink=1.8,
             folds='2,-2 18,-18 34,-28|4,0 24,-5 44,-8|2,3 20,9 38,17')
_FLUKE = solid('0,-5! 16,-22 44,-28! 32,-12 24,0! 32,12 44,28! 16,22 0,5!', 'mint', core=2, ink=1.8,
               folds='4,-2 20,-14 38,-24|4,2 20,14 38,24')


def _sea(half, y):
    """A row of waves."""
    count = round(half / 19)
    return (solid(moved(symmetric(f'0,-6 {half - 8},-6 {half},6 {half - 16},16 0,18'), 0, y), 'navy', core=3)
            + ''.join(at((half - 20) * (1 - 2 * i / (count - 1)), y - 3 + i % 2 * 4, wave('sky'), .42)
                      for i in range(count)))


def _head(horned):
    antlers = locks('coral', (8, 7, 3), '4,-38 -6,-46 -8,-56|16,-46 16,-54 21,-62|-2,-20 10,-42 36,-54')
    return ((antlers if horned else at(-4, -18, _FIN, .7, -50))
            + locks('white', (9, 9, 0), '-22,14 -20,28 -8,38|-8,16 -2,28 10,32')
            + solid('-58,4 -55,-8 -36,-12 -16,-24 6,-26 22,-14 24,6 12,20 -12,19 -40,15', 'azure', core=4,
                    marks=line('-56,12 -20,16 14,14', (10, 14, 8), '#E4FAFF'))
            + line('-56,5 -30,8 -10,6 -4,1', (1, 3, 3, 1)) + teeth('-36,8! -29,8! -32,16!') + oval(-49, -4, 2.6, 1.8)
            + fierce_eye(-8, -9, 'spirit') + at(12, 2, _FIN, .86, 6)
            + locks('gold', (4, 4, 3, 0), '-46,2 -60,16 -52,32 -62,46|-42,-9 -50,-24 -40,-34 -46,-46', ink=1.2, core=0))


def egg():
    scallop = symmetric('0,-68 14,-64 20,-56! 38,-56 46,-42! 62,-34 63,-18! 72,-2 62,18 30,44! 0,44!')
    ribs = '0,40 0,-64|-8,40 -20,-54|8,40 20,-54|-14,40 -46,-40|14,40 46,-40|-20,40 -62,-16|20,40 62,-16'
    ripples = ''.join(line(f'-44,{y} -22,{y - 7} 0,{y + 2} 22,{y - 7} 44,{y}', (4, 6, 4), '#CDEBFF', .8)
                      for y in (8, 24))
    return (solid(scallop, 'mint', folds=ribs, marks=glow(0, 6, 60, '#FFFFFF'), core=5)
            + solid(symmetric('0,-38 26,-25 39,10 28,42 0,52'), 'azure',
                    marks=ripples + oval(-15, -17, 9, 5, '#FFFFFF', .9, -45))
            + solid(symmetric('0,46 14,42 22,46! 38,37 48,39! 70,28! 58,56 30,72 0,76'), 'mint', core=5,
                    folds='0,48 0,74|-22,48 -14,72|22,48 14,72|-46,42 -32,68|46,42 32,68')
            + ball(-66, -54, 7, 'diamond') + ball(64, -62, 5, 'diamond'))


def hatchling():
    head = (at(-18, -14, _FIN, .6, -110) + solid('-38,8 -32,-12 -10,-27 16,-24 29,-4 23,19 0,28 -26,23', 'azure',
                                                 core=6)
            + at(20, 0, _FIN, .74, -10) + young_eye(-6, -3, 'spirit') + oval(-31, 3, 1.8)
            + smile('-35,14 -23,19 -11,16', (7, 16)))
    return (at(58, 14, _FLUKE, .7, -84) + HIDE.body('30,66 52,46 58,10', (22, 18, 8), scaly=False)
            + HIDE.body('-16,-20 -2,10 -16,38 -10,64', (24, 28, 30), 3, scaly=False) + _sea(62, 62)
            + at(-20, -30, head) + at(-68, 16, drop('diamond'), .2, -20) + at(34, -58, drop('diamond'), .16, 20))


def serpent():
    return (at(76, 0, _FLUKE, .66, -96) + HIDE.body('66,70 78,36 76,-4', (20, 16, 7))
            + HIDE.body('0,72 6,26 28,8 48,28 50,72', (27, 27, 22), 6)
            + HIDE.body('-34,-40 -16,-14 -40,22 -44,70', (24, 29, 30), 5) + _sea(88, 68)
            + at(-40, -46, _head(False), .84))


def dragon():
    return (at(46, 40, wave(), 1.02, mirror=True) + at(-62, 44, _FLUKE, .76, -128)
            + HIDE.leg('-4,4 -22,6 -38,-2', 16, 40, far=True)
            + HIDE.body('-20,-46 20,-62 58,-48 56,-14 16,-2 -4,24 14,54 -14,74 -46,64 -64,42',
                        (26, 32, 34, 32, 24, 8), 15)
            + HIDE.leg('6,10 -12,32 -30,26', 18, 30) + ball(-46, 12, 14, 'pearl', glow(-46, 12, 14, LIGHT))
            + _sea(86, 76) + at(-32, -40, _head(True), .92))
