"""Weapons, armour and the signals of an army."""
from art.brush import fill, oval, plates, solid, stroke
from art.curves import circle, star, symmetric
from art.materials import INK
from art.motifs.basics import around, ball, hoop, jewel, pair, slab, tassel
from art.svg import at


def sword(blade='steel', hilt='gold', stone='cinnabar'):
    """Upright, and longer than other motifs: it is meant to be turned."""
    return (solid(slab(0, 39, 10, 26), 'crimson', folds='-5,34 5,37|-5,41 5,44', core=2)
            + solid(symmetric('0,-64! 11,-44 10,-10 9,22!'), blade, shade='M0 -90L0 40L30 40L30 -90Z', core=0)
            + solid(symmetric('0,14 9,18 17,18 26,9! 20,28 0,31'), hilt, core=2) + ball(0, 54, 7, hilt)
            + jewel(0, 22, 6.5, stone, 4))


def crossed(art, scale=.9):
    return at(0, 0, art, scale, -42) + at(0, 0, art, scale, 42)


def spear(blade='steel'):
    return (solid(slab(0, 22, 7, 84), 'wood', core=1.5)
            + solid('0,-20! 13,-6 15,10! 6,3! 0,12! -6,3! -15,10! -13,-6', 'cinnabar', core=2)
            + solid(symmetric('0,-66! 7,-48 13,-34! 4,-20!'), blade, shade='M0 -90L0 0L30 0L30 -90Z', core=0)
            + ball(0, -18, 6, 'gold'))


def halberd(blade='steel'):
    return (pair('4,-32! 18,-32! 24,-50! 36,-28 24,-2! 18,-22! 4,-22!', blade, core=2) + spear(blade))


def axe(blade='steel'):
    return (solid(slab(0, 4, 9, 104), 'wood', core=2)
            + pair('4,-32! 20,-34 32,-48! 45,-22 32,6! 20,-10 4,-12!', blade, core=3)
            + solid(slab(0, -22, 15, 30), 'gold', core=2))


def arrow(feathers='cinnabar'):
    """Pointing up."""
    return (solid(slab(0, 4, 5, 84, 1), 'horn', core=1, ink=1.8, rim=0)
            + solid(symmetric('0,-56! 12,-28! 0,-34!'), 'steel', ink=2, core=2)
            + solid(symmetric('0,20! 12,31! 12,55! 0,44!'), feathers, folds='0,22 0,46', ink=2, core=2))


def bow(material='wood'):
    return (stroke('M-48,6L0,30L48,6', INK, 5) + stroke('M-48,6L0,30L48,6', '#F4E8CB', 2)
            + solid('-56,-2 -44,6 -26,-16 0,-16 26,-16 44,6 56,-2', material, (4, 9, 12, 9, 4), core=2)
            + at(0, -4, arrow(), .92))


def shield(material='azure', rim='gold', boss=''):
    return (solid(symmetric('0,-50! 18,-39 41,-36! 41,2 25,33 0,50!'), material, edge=6, border=rim, ink=2.6)
            + (boss or solid(star(0, -2, 24, 12, 4), rim, core=2) + jewel(0, -2, 8, 'jade', 4)))


def helmet(material='steel', plume='cinnabar'):
    return (solid('0,-30 6,-48 26,-50 42,-34', plume, (8, 19, 13, 0), core=3)
            + solid(symmetric('0,0! 34,0! 44,38! 20,48! 18,30! 0,30!'), material,
                    marks=fill(slab(0, 24, 96, 56), plates()))
            + fill(symmetric('0,0! 21,4! 19,36 0,42'), INK)
            + solid(symmetric('0,-34 24,-26 36,8! 0,2!'), material, core=6)
            + solid(symmetric('0,-22! 8,-6! 39,0! 38,13! 10,9! 0,20!'), 'gold', core=2) + jewel(0, 1, 6.5, plume, 4))


def cuirass(material='steel', marks=''):
    return (pair('22,-38! 44,-32 52,-8! 32,-4!', 'gold')
            + solid(symmetric('0,-26 12,-32 16,-42! 32,-36! 33,-6 27,18! 36,44! 0,48'), material, edge=3,
                    marks=fill(slab(0, 4, 80, 96), plates(11, 12)) + marks)
            + solid(slab(0, 20, 58, 11), 'crimson', core=2) + ball(0, -6, 12, 'gold'))


def crown(material='gold', stone='cinnabar'):
    return (solid(symmetric('0,-46! 10,-22 20,-4! 32,-10 46,-26! 44,4 36,28! 0,30!'), material, core=5)
            + solid(symmetric('0,26 38,20! 36,40! 0,46'), material, core=3) + jewel(0, -4, 11, stone, 4, 1.5)
            + ball(0, -46, 6, 'jade') + ball(-46, -27, 6, stone) + ball(46, -27, 6, stone)
            + ''.join(ball(x, 35 - abs(x) * .12, 4.6, 'azure', ink=1.2) for x in (-22, 0, 22)))


def banner(material='cinnabar', device=''):
    return (solid(slab(-34, 4, 7, 96), 'wood', core=1.5)
            + solid('-30,-38! -2,-45 20,-35 50,-41! 40,-14! 50,14! 20,20 -4,9 -30,16!', material, edge=4,
                    folds='-2,-40 0,-14 -2,8|24,-32 22,-8 24,16')
            + (device or jewel(6, -13, 11, 'gold', 4, 1.2))
            + solid('-41,-44! -34,-58! -27,-44! -34,-37!', 'gold', core=2))


def drum(material='cinnabar'):
    studs = ''.join(ball(x, 6 - x * x / 130, 3, 'gold', ink=1) for x in range(-32, 33, 16))
    return (solid('-40,-16! 40,-16! 46,10 38,36! 0,47 -38,36! -46,10', material, core=8, marks=studs, edge=3)
            + solid(circle(0, -17, 41, 16), 'paper', marks=oval(0, -17, 14, 5.5, '#C8402E'), core=3)
            + pair('14,-26 46,-50', 'wood', (6, 6), core=1) + ball(-14, -27, 7, 'crimson')
            + ball(14, -27, 7, 'crimson'))


def fist(material='skin', cuff='gold'):
    fingers = ''.join(solid(slab(x, y, 17, 34, 6), material, core=3, ink=1.8)
                      for x, y in ((27, -17), (10, -23), (-7, -26), (-24, -22)))
    return (solid('-34,-16! 35,-14! 33,14 20,32! -20,32! -35,12', material) + fingers
            + solid('-38,-8 -24,-10 6,-4 8,8 -14,11 -26,22 -38,10', material, core=3, ink=1.8)
            + solid(slab(0, 39, 52, 20, 4), cuff, core=3))


def fan(material='white'):
    quills = ''.join(at(0, 26, solid(symmetric('0,-76! 11,-58 9,-28 0,0!'), material, folds='0,-14 0,-40 0,-66', core=3,
                                     ink=1.8), 1 - abs(degrees) / 300, degrees) for degrees in (-42, 42, -21, 21, 0))
    return quills + solid(slab(0, 38, 9, 30), 'wood', core=2) + ball(0, 20, 13, 'gold') + ball(0, 20, 7, 'jade')


def target():
    rings = ''.join(oval(-4, 4, radius, colour=colour) for radius, colour in
                    ((33, '#C8402E'), (22, '#FBF3DE'), (11, '#C8402E')))
    return solid(circle(-4, 4, 43), 'paper', marks=rings, core=4) + at(21, -21, arrow('azure'), .64, 225)


def horseshoe(material='steel'):
    nails = ''.join(oval(side * x, y, 2.6, 3.2) for side in (-1, 1) for x, y in ((28, -22), (33, 2), (22, 26)))
    return (solid(symmetric('0,24 16,17 23,-4 15,-34! 15,-44! 38,-44! 36,-32! 44,2 32,34 0,46'), material, core=4)
            + nails)


def gate(roof='jade'):
    return (solid(symmetric('0,12! 34,12! 40,48! 0,48!'), 'stone', folds='-36,26 36,26|-38,37 38,37')
            + fill(symmetric('0,24 11,31 12,49! 0,49!'), INK) + solid(slab(0, -10, 46, 40), 'cinnabar')
            + ''.join(at(0, y, solid(symmetric('0,-12! 20,-12! 32,0 52,0! 42,12! 0,12!'), roof, core=3), scale)
                      for y, scale in ((4, 1), (-30, .82))) + ball(0, -44, 5, 'gold'))


def wheel(material='wood'):
    return (around(8, solid(slab(0, -22, 7, 36), material, core=1.5, ink=1.6)) + hoop(0, 0, 41, 12, material)
            + around(8, ball(0, -41, 3, 'gold', ink=1)) + ball(0, 0, 13, 'gold'))


def baton(material='gold'):
    """The tally that a commander carries."""
    return (tassel(0, 34, length=18) + solid(symmetric('0,-50! 14,-40 28,-38! 26,28! 0,38!'), material, edge=4)
            + solid(slab(0, -3, 30, 50), 'lacquer', ink=1, rim=0)
            + stroke('M-9,-18H9M-7,-3H7M-10,13H10M0,-18V13', '#FCE093', 4))
