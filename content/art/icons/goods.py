"""Money, materials, keys, tickets and gifts, by item number."""
from art.brush import brocade, fill, line, oval, solid, stroke
from art.curves import moved, symmetric
from art.grades import COUNTRIES
from art.icons import tokens
from art.icons.icon import corner, icon, shining
from art.materials import INK
from art.motifs.arms import baton, crossed, gate, halberd, helmet, horseshoe, sword
from art.motifs.basics import ball, hoop, jewel, mirrored, setting, slab, tassel, tone
from art.motifs.beasts import demon, dragon, eye, feather, lion
from art.motifs.gifts import bale, basket, bundle, chest, jar, tiered_box
from art.motifs.nature import blossom, cloud, crescent, crystals, flame, peach, rock, starlight, wave
from art.motifs.ornaments import flames, wings
from art.motifs.plaques import plaque
from art.motifs.things import (book, coin, diamond, die, gourd, ingot, key, lantern, pouch, scroll, seal, shard, slips,
                               trigrams, writing)
from art.svg import at

NECKLACE = hoop(0, -16, 30, 9, 'gold', height=26) + setting(0, 22, 29) + jewel(0, 22, 19, 'jade')
RING = hoop(0, 14, 29, 15, 'gold') + jewel(0, -26, 24, 'cinnabar')
BRACELET = hoop(0, -4, 41, 17, 'gold', height=26) + jewel(0, 24, 18, 'azure')

# A dungeon's key: its metal and its head.
KEYS = {
    5042: ('silver', crystals()), 5043: ('bronze', trigrams()), 5044: ('jade', blossom('white')),
    5045: ('crimson', demon()), 5046: ('steel', helmet('iron', 'frost')), 5047: ('amethyst', eye('amethyst', 'black')),
    5048: ('gold', book('crimson', starlight())), 5049: ('frost', dragon('frost', 'azure')),
}


def gold():
    return coin(-25, -14, 22) + coin(25, -12, 22) + coin(0, -26, 24) + at(0, 24, ingot(), .98)


def whetstone():
    chevrons = [f'-20,{y + 8}! 0,{y - 12}! 20,{y + 8}!' for y in (-14, 4, 22)]
    return rock('iron', ''.join(line(shape, (9, 11, 9), '#F0561E', .55) + line(shape, (4, 7, 4), '#FFC04A')
                                + line(shape, (1, 3, 1), '#FFF8D8') for shape in chevrons))


def fodder():
    stalks = ''.join(solid(f'{-x * .6},46 0,12 {x},{abs(x) * .4 - 48}', 'amber' if x % 28 else 'horn', (11, 7, 18, 2),
                           core=2, ink=1.8) for x in (-42, 42, -28, 28, -14, 14, 0))
    return (stalks + solid('-15,12 0,16 15,12', 'crimson', (9, 10, 9), core=2)
            + ''.join(ball(x, y, 8, 'leaf') for x, y in ((32, 40), (44, 34), (-36, 40))))


def inkstone():
    pool = oval(0, 22, 30, 12, '#21427C') + line('-20,18 -6,14 10,15', (0, 4, 0), '#CDEBFF')
    stick = solid(slab(0, 0, 26, 68), 'azure', edge=3, marks=writing(0, -20, 1, 39, '#FCE093'))
    return solid('-40,2! 40,2! 50,34! 46,46! -46,46! -50,34!', 'black', marks=pool) + at(14, -14, stick, turn=24)


def honour():
    """A golden lion on a knotted cord."""
    knot = ''.join(hoop(x, y, 6, 5, 'crimson', ink=1.6) for x, y in ((0, -48), (-11, -40), (11, -40)))
    return (mirrored(tassel(30, 26, length=26)) + tassel(0, 36) + knot
            + at(0, 0, plaque('flower', 'crimson', 'gold', lion('gold', 'amber'), .66), .92))


def ginkgo():
    blade = '0,26! -14,8 -46,-6! -44,-24 -28,-40 -8,-46! 0,-26! 8,-46! 28,-40 44,-24 46,-6! 14,8'
    veins = '|'.join(f'0,22 {x * .3},-2 {x},{abs(x) * .6 - 44}' for x in (-38, -26, -13, 13, 26, 38))
    return at(0, 0, solid('0,18 2,38 12,54', 'leaf', (7, 6, 5))
              + solid(blade, 'venom', marks=oval(0, -52, 60, 24, '#FFE678', .8), folds=veins, core=4), turn=16)


def spade_coin():
    outline = symmetric('0,-52! 17,-52! 14,-22! 36,-18! 32,14 40,50! 12,50! 9,28 0,22')
    return at(0, 0, solid(outline, 'silver', edge=3.4, border='amethyst', core=4) + oval(0, -38, 6)
              + jewel(0, 2, 15, 'amethyst', 4, 1.1), turn=-12)


def dragon_fruit():
    def bract(x, y, degrees):
        return at(x, y, solid('-9,6! -7,-8 2,-22! 8,-6 9,6!', 'coral', ink=1.5, core=2,
                              marks=oval(1, -22, 12, 13, '#9CCF62')), turn=degrees)

    return at(0, 4, bract(-14, -30, -24) + bract(14, -30, 24) + bract(0, -36, 0) + bract(-32, 0, -36) + bract(32, 0, 36)
              + solid(symmetric('0,-38 24,-24 36,8 24,38 0,46'), 'crimson', core=7, sheen='-14,-24 -26,-4 -27,12')
              + bract(-14, 2, -14) + bract(14, 0, 14) + bract(0, 26, 0) + bract(-22, 28, -30) + bract(22, 28, 30),
              turn=14)


def seven_boards():
    """The old puzzle, with one piece lifted out."""
    pieces = (('-36,-36! 0,0! -36,36!', 'jade'), ('-36,36! 0,0! 36,36!', 'azure'),
              ('0,0! 18,-18! 36,0! 18,18!', 'amber'),
              ('18,18! 36,0! 36,36!', 'ivory'), ('-18,-18! 18,-18! 0,0!', 'amethyst'),
              ('-36,-36! 0,-36! 18,-18! -18,-18!', 'ivory'))
    return at(-4, 5, solid(slab(0, 0, 84, 84), 'wood', marks=fill(slab(0, 0, 72, 72, 1), INK, .7))
              + ''.join(solid(*piece, ink=1.2, core=2) for piece in pieces)
              + solid('8,-50! 48,-44! 42,-4!', 'cinnabar', core=3), turn=-8)


def bingo():
    grid = stroke(''.join(f'M{i},-36V36M-36,{i}H36' for i in (-26, 0, 26)), tone('straw', 'shadow'), 2.6)
    stones = ''.join(ball(i, i, 12, 'cinnabar') for i in (-26, 0, 26)) + ball(26, -26, 11, 'white')
    return at(0, 0, solid(slab(0, 0, 92, 92, 4), 'straw', edge=4, border='wood', marks=grid) + stones
              + ball(-26, 0, 11, 'black'), turn=-9)


def silk():
    """Three folded bolts, tied with a cord."""
    def bolt(y, material):
        side = f'-48,{y - 4}! -4,{y + 12}! 48,{y - 8}! 50,{y + 2} 47,{y + 10}! -4,{y + 30}! -47,{y + 14}! -50,{y + 5}'
        top = f'-48,{y - 4}! 6,{y - 24}! 48,{y - 8}! -4,{y + 12}!'
        return (solid(side, material, folds=f'-46,{y + 5} -4,{y + 21}! 46,{y + 1}')
                + solid(top, material, marks=fill(top, brocade('#FFF3C6')), edge=2.4, core=0, ink=1.4))

    return (bolt(16, 'azure') + bolt(-2, 'amber') + bolt(-20, 'crimson')
            + solid('-20,-35! 23,-18! 23,36!', 'gold', (7, 7, 7), core=1, ink=1.6) + at(0, -28, blossom('gold'), .26))


def dye():
    drips = solid('-30,-18! 30,-18! 32,2 24,4 20,-6 12,18 4,16 2,-4 -12,-4 -18,8 -26,4', 'amethyst', ink=1.4, core=2)
    return (solid('10,-20 26,-38 40,-54', 'wood', (8, 8, 6))
            + solid(symmetric('0,-20! 28,-20! 43,10 28,44! 0,46'), 'white')
            + drips + hoop(0, -22, 29, 7, 'gold', height=8) + at(0, 28, blossom('frost'), .26))


def key_of(number):
    return at(0, 2, key(*KEYS[number]), turn=38)


def key_ring(metal, *materials):
    """The keys hang along the lower half of one large ring."""
    step = 72 / (len(materials) - 1)
    hanging = (at(0, -26, at(0, 40, key(material), .66), turn=36 - i * step)
               for i, material in enumerate(materials))
    return hoop(0, -26, 25, 8, metal) + ''.join(hanging)


def ticket(material, device, many):
    slip = symmetric('0,-31! 50,-31! 50,-10! 42,0 50,10! 50,31! 0,31!')
    behind = ''.join(solid(moved(slip, 0, 0, .94, turn=degrees), 'gold', core=3)
                     for degrees in (-38, 12)) if many else ''
    return behind + at(0, 0, solid(slip, material, edge=4, border='gold' if many else 'paper')
                       + oval(0, 0, 30, colour='#FBF3DE', opacity=.35) + at(0, 0, device, .66), turn=-13)


def monthly(material, device):
    """A hanging scroll under the moon."""
    rods = ''.join(solid(slab(0, y, 84, 9), 'gold', core=2) for y in (-38, 46))
    return (stroke('M-22,-40L0,-53L22,-40', '#A82432', 4) + solid(slab(0, 4, 68, 84), 'paper', edge=7, border=material)
            + rods + at(0, 2, device, .54) + corner(crescent()))


def _no_advertising():
    return hoop(0, 0, 42, 12, 'cinnabar') + solid('-14,-24! 26,0! -14,24!', 'azure') + stroke('M-28,-28L28,28',
                                                                                              '#C8402E', 11)


def drawings():
    """Each item's drawing with the material whose light shines behind it."""
    yield from {
        5000: (ball(0, 0, 44, 'azure') + at(0, 0, starlight('diamond'), .74), 'azure'),
        5001: (gold(), 'gold'),
        5002: (diamond(), 'diamond'),
        5003: (honour(), None),
        5004: (crystals(), 'amethyst'),
        5005: (whetstone(), 'ember'),
        5006: (die(), None),
        5007: (fodder(), None),
        5008: (ginkgo(), 'leaf'),
        5009: (inkstone(), None),
        5010: (spade_coin(), 'amethyst'),
        5011: (feather(), 'azure'),
        5012: (at(0, 0, gourd('gold'), 1.04, 14) + at(-28, 30, cloud('jadeblade'), .48), 'jade'),
        5013: (shard('ember') + at(0, 2, dragon('gold', 'gold'), .44), 'ember'),
        5014: (dragon_fruit(), None),
        5015: (seven_boards(), None),
        5016: (bingo(), None),
        5017: (silk(), None),
        5018: (dye(), 'amethyst'),
        5019: (at(0, -10, flame(), .88) + at(0, 12, horseshoe('crimson'), .86, -12), None),
        5020: (at(0, -8, horseshoe('azure'), .88, 14) + at(20, 32, wave('sky'), .46) + at(-20, 30, wave('sky'), .56),
               None),
        5021: (mirrored(tassel(36, 14, length=28)) + tassel(0, 38, length=16)
               + at(0, -6, horseshoe('gold') + jewel(0, 35, 11, 'cinnabar'), .94), 'gold'),
        5026: (pouch('leather', ''.join(jewel(x, y, 12, material) for (x, y), material in
                                        zip(((0, 0), (-20, 16), (20, 16), (0, 31)), COUNTRIES.values()))), None),
        5027: (lantern(), 'amber'),
        5028: (at(0, 0, flames('amethyst', '#EEDFFF'), 1.1) + at(0, 10, shard('crimson'), .74), 'amethyst'),
        5029: (solid(slab(0, 0, 92, 92, 27), 'silver', edge=5, border='jade') + at(0, -2, gate(), .6), None),
        5030: (at(-6, -4, slips(), .9, -8) + corner(seal(), .56), None),
        5031: (at(0, 0, sword(), .96, 48) + at(0, 0, baton('cinnabar'), turn=-12), None),
        5032: (at(0, 0, solid('-36,-46! 34,-46! 38,10! 28,18! 32,28! 16,32! 12,46! -36,46!', 'paper',
                              marks=writing(22, -34, 5, 60)) + fill(slab(-20, 32, 14, 14, 1), '#C8402E'), turn=10),
               None),
        5033: (pouch('crimson', at(0, 14, blossom('gold', 'jade'), .46)) + mirrored(tassel(24, -18, 'gold')), None),
        8002: (crossed(halberd()) + setting(0, 6, 33, tips=10) + at(0, 6, demon(), .42), None),
        9001: (key_ring('bronze', 'silver', 'crimson', 'jade'), None),
        9002: (at(0, 4, key('amethyst'), .98, -36) + at(0, 4, key('frost'), .98, 36, mirror=True)
               + at(0, 6, eye('amethyst'), .5), None),
        9006: (''.join(at(0, 30, at(0, -34, key(material), .76, 180), turn=degrees) for material, degrees in
                       (('silver', -34), ('frost', 34), ('jade', -12), ('gold', 12)))
               + solid(slab(0, 30, 84, 38), 'crimson', edge=4) + jewel(0, 30, 12, 'jade'), 'gold'),
        9500: (scroll('gold', _no_advertising()), 'gold'),
        9501: (wings('gold', 0, .5) + baton('jade'), 'jade'),
        9502: (monthly('azure', diamond()), None),
        9503: (monthly('amethyst', crossed(sword())), None),
        10026: (seal('cinnabar', dragon('gold')), 'ember'),
        100001: (bundle(), None),
        100002: (at(18, -14, jar(), .78) + at(-10, 26, bale(), .86), None),
        100003: (tiered_box(), None),
        100004: (basket(at(-22, -8, peach(), .48, -16) + at(22, -8, peach(), .48, 16) + at(0, -12, peach(), .56))
                 + at(32, 24, blossom('white'), .3), None),
        100005: (chest('crimson', contents=at(0, -14, gold(), .7)), 'gold'),
    }.items()
    for number in KEYS:
        yield number, (key_of(number), None)
    draws = (('cinnabar', at(0, 0, sword(), 1, 50)), ('jade', NECKLACE), ('black', RING),
             ('amethyst', book('crimson', flame())), ('azure', helmet()), ('frost', BRACELET))
    for i, (material, device) in enumerate(draws):
        yield 5070 + 2 * i, (ticket(material, device, False), None)
        yield 5071 + 2 * i, (ticket(material, device, True), 'gold')
    for number, art in (tokens.PASSES | dict(enumerate(tokens.officer_tokens(), 10001))).items():
        yield number, (art, None)
    for i, country in enumerate(COUNTRIES):
        series = {5022 + i: [tokens.troop_stone(country)],
                  6011 + 5 * i: [tokens.potion(country), *tokens.soul_stones(country)],
                  10006 + 5 * i: tokens.officer_tokens(country)}
        for first, arts in series.items():
            yield from ((number, (art, None)) for number, art in enumerate(arts, first))


def sprites():
    yield icon(0, stroke(moved(slab(0, 0, 44, 44), turn=45), INK, 5, .35, closed=True), .5)  # no item
    # 10006 is also shown for the tokens of all countries, so it wears the colour of none.
    goods = dict(drawings()) | {10006: (tokens.officer_tokens()[0], None)}
    for number, (art, light) in sorted(goods.items()):
        yield icon(number, shining(art, light and tone(light, 'light'), 2 if light else 0, 1.04))
