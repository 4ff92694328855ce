"""Fire, water, sky, stone and plants."""
from art.brush import fill, gem, line, oval, solid, stroke
from art.curves import circle, moved, polar, star, symmetric
from art.materials import INK
from art.motifs.basics import around, ball, pair, tone
from art.svg import at

DIPPER = (-42, -22), (-22, -26), (-8, -14), (6, 0), (8, 24), (36, 28), (43, 2)


def flame(material='ember', heart='#FFE070'):
    return (solid('2,-52! 16,-32 13,-16! 29,-28! 39,0 30,32 0,46 -30,32 -39,4 -28,-22! -17,-10! -15,-34', material,
                  ink=2.6, core=6)
            + fill('4,-18! 18,4 18,24 0,36 -18,24 -16,6! -5,12!', heart)
            + fill('2,6! 9,18 8,28 0,32 -9,26 -6,16', '#FFFFFF'))


def bolt(material='gold'):
    return solid('6,-52! -32,8! -6,8! -16,54! 34,-14! 8,-14! 28,-52!', material, ink=2.6, core=3.5)


def drop(material='azure'):
    return solid(symmetric('0,-50! 12,-26 31,4 30,30 0,46'), material, core=7,
                 marks=line('-14,-4 -22,14 -16,30', (0, 7, 0), '#FFFFFF', .8))


def wave(material='azure'):
    crest = '-46,10 -34,-24 -6,-42 26,-36 40,-16! 30,-20! 28,-8! 19,-18! 12,-10! 6,-24! -14,-22 -32,-6'
    return (solid('-32,36 -47,6 -34,-26 -4,-40 24,-32 30,-16! 10,-18 -2,-2 6,16 28,19 52,2! 38,34 4,47', material,
                  core=6,
                  sheen='-20,34 -34,6 -18,-16|2,37 -18,16 -12,-4|0,24 18,31 38,22')
            + solid(crest, 'white', ink=1.8, core=2) + ball(42, -2, 4, 'white', ink=1.4))


def cloud(material='white'):
    curls = ('M-30,8C-34,-4 -18,-8 -16,2C-15,8 -22,9 -23,5M-6,-6C-12,-22 12,-26 14,-12C15,-3 4,-2 3,-8'
             'M18,12C16,2 32,0 32,9')
    return solid('-50,16! -42,8! -42,-6 -30,-16 -20,-15! -12,-30 6,-34 22,-24 25,-12! 38,-10 45,2 42,14! 52,20! 30,26 '
                 '8,22! -12,29 -34,24', material, core=5, marks=stroke(curls, tone(material, 'shadow'), 3.2))


def gust(material='jadeblade'):
    return (solid('-48,-8 -10,-6 20,-12 28,-30 12,-40 2,-28 12,-22', material, (0, 13, 12, 9, 3), core=2)
            + solid('-40,12 0,10 34,10 46,26 32,38 22,28', material, (0, 12, 11, 8, 3), core=2)
            + solid('-46,32 -20,28 4,32', material, (0, 10, 0), core=2))


def crescent(material='gold'):
    return solid('12,-47! -22,-40 -43,-10 -36,26 -4,46 28,38 46,12! 22,22 -4,12 -12,-18', material, core=5)


def sun(material='gold', heart='ember'):
    return (around(12, solid('0,-20 4,-36 0,-52', material, (15, 11, 0), core=2, ink=1.8))
            + ball(0, 0, 29, material) + ball(0, 0, 21, heart))


def starlight(material='amber', tips=4):
    return (at(0, 0, gem(star(0, 0, 34, 13, tips), material, .01), turn=180 / tips)
            + gem(star(0, 0, 52, 15, tips), material, .01))


def dipper(colour='#FFF3C6'):
    return (stroke([(x, y, True) for x, y in DIPPER], colour, 3, .8)
            + ''.join(solid(star(x, y, 12, 5, 4), 'gold', ink=1.2, core=0) for x, y in DIPPER))


def comet(material='diamond'):
    return (solid('-34,8 0,-22 44,-50! 26,-24! 50,-30! 28,-2! 44,-2! 16,20 -8,36', material, core=4,
                  sheen='-8,6 14,-14 34,-38') + solid(star(-20, 20, 30, 15), 'gold'))


def mountain(material='jade'):
    return (solid('4,40! 18,0 30,-20! 40,4 52,40!', material, dim=.2)
            + solid('-52,40! -42,12 -32,-6! -20,14 -10,40!', material, dim=.1)
            + solid('-32,42! -18,-6 -2,-48! 14,-10 34,42!', material, shade='-2,-48! 4,-6! -4,12! 8,44! 40,44!',
                    marks=fill('-2,-52! 18,-12! 8,-18! 2,-8! -6,-20! -18,-8!', '#FFFFFF', .9)))


def rock(material='stone', marks=''):
    facets = (fill('8,-46! 14,-20! 36,-28!', '#FFFFFF', .2) + fill('14,-20! 20,16! 44,8! 36,-28!', INK, .2)
              + fill('20,16! 44,8! 26,40! -10,46! -14,24!', INK, .28) + fill('-38,-16! -20,-42! 8,-46! 14,-20!',
                                                                             '#FFFFFF', .14))
    return solid('-38,-16! -20,-42! 8,-46! 36,-28! 44,8! 26,38! -10,44! -42,22!', material, marks=facets + marks,
                 ink=2.6, core=4)


def crystals(material='amethyst'):
    def shard(x, degrees, height, half):
        outline = f'{-half},{half * 1.4 - height} 0,{-height} {half},{half * 1.4 - height} {half * .9},0 {-half * .9},0'
        return gem(moved(outline, x, 42, turn=degrees), material, .42)

    return (shard(-15, -28, 62, 12) + shard(17, 26, 66, 12) + shard(0, 0, 94, 17) + shard(-10, -14, 42, 9)
            + shard(11, 16, 38, 9))


def leaf(material='leaf'):
    veins = '-30,32 0,-2 34,-38|-16,16 -20,-8|-2,0 -4,-24|-16,16 8,20|-2,0 22,2'
    return (solid('-44,46 -36,36 -26,28', material, (6, 5, 5), core=1)
            + solid('-32,34! -36,0 -14,-30 16,-38 44,-48! 40,-12 26,20 -2,36', material, folds=veins, core=5))


def blossom(material='pink', heart='gold', petals=5):
    petal = solid(symmetric('0,-41! 8,-48 19,-38 19,-20 0,0!'), material, folds='0,-8 0,-20 0,-32', core=3, ink=2)
    pollen = ''.join(oval(*polar(17, i * 72 + 36), 2.8, colour=tone(heart, 'light')) for i in range(5))
    return around(petals, petal) + pollen + ball(0, 0, 10, heart)


def lotus(material='pink', pad='jade'):
    return (''.join(solid(f'0,30 {x * .86},{y * .4 + 12} {x},{y}', material, (8, 26, 0), core=4)
                    for x, y in ((-52, -2), (52, -2), (-34, -30), (34, -30), (0, -48)))
            + solid('-42,32! -20,26 0,32! 20,26 42,32! 20,44 -20,44', pad))


def peach():
    blush = oval(4, -26, 34, 30, '#E8506E', .55)
    return (solid('4,-48! 20,-32 40,-10 38,22 16,38 0,35! -18,38 -40,20 -40,-10 -18,-32', 'pink', marks=blush,
                  folds='4,-44 -10,-10 -2,32', core=7) + pair('0,36 22,30 48,40', 'leaf', (3, 20, 0)))


def bamboo(material='leaf'):
    stalks = ''.join(solid(moved(symmetric('0,-15! 9,-15! 6,0 9,15! 0,15!'), x, y), material, core=3)
                     for x, ys in ((-18, (34, 3, -28)), (6, (34, 3))) for y in ys)
    return stalks + ''.join(solid(blade, material, (2, 15, 0), core=2) for blade in
                            ('-10,-18 14,-38 42,-44', '6,-12 28,-22 50,-14', '12,14 32,4 48,12',
                             '-26,-12 -42,-4 -48,16'))


def taiji(light='ivory', dark='azure'):
    half = fill('M0,-46A46,46 0 0 1 0,46A23,23 0 0 1 0,0A23,23 0 0 0 0,-46Z', tone(dark, 'base'))
    dots = oval(0, -22, 7, colour=tone(dark, 'base')) + oval(0, 22, 7, colour=tone(light, 'light'))
    return solid(circle(0, 0, 45), light, marks=half + dots, core=4)


def snowflake(material='diamond'):
    arm = (solid('-13,-40! 0,-27! 13,-40!', material, (5, 7, 5), core=1, ink=1.8)
           + solid('0,0 0,-26 0,-50', material, (9, 8, 3), core=1, ink=1.8))
    return around(6, arm) + gem(star(0, 0, 17, 13, 3), material)
