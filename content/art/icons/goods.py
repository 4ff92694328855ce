"""Money, materials, keys, tickets and gifts, by item number."""
from art.brush import brocade, fill, gem, line, oval, solid, stroke
from art.curves import moved, star, symmetric
from art.grades import COUNTRIES, GRADES
from art.icons.icon import corner, icon, shining
from art.materials import INK
from art.motifs.arms import banner, baton, crossed, crown, gate, halberd, helmet, horseshoe, sword
from art.motifs.basics import ball, hoop, jewel, mirrored, pair, setting, slab, tassel, tone
from art.motifs.beasts import claws, demon, dragon, eye, feather
from art.motifs.nature import blossom, cloud, crescent, crystals, flame, leaf, mountain, rock, starlight, wave
from art.motifs.ornaments import flames, scrolls, wings
from art.motifs.things import (book, cauldron, chest, coin, diamond, die, flask, gift, gourd, ingot, key, lantern,
                               pouch, rising, scroll, seal, shard, slips, trigrams, writing)
from art.svg import at

EMBLEMS = {'Wee': wave('gold'), 'Chok': mountain('gold'), 'Oh': flame('gold'), 'Gun': claws('gold')}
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


def puzzle_piece():
    outline = ('-36,-30! -10,-30! -15,-42 -2,-52 11,-42 6,-30! 32,-30! 32,-4! 44,-9 54,4 44,17 32,12! 32,38! 6,38! '
               '11,26 -2,17 -15,26 -10,38! -36,38! -36,12! -25,17 -16,4 -25,-9 -36,-4!')
    return solid(moved(outline, -4, 4, turn=-14), 'jade', core=5)


def bingo():
    spots = ''.join(ball(x, y, 10, 'cinnabar') if x == y else fill(slab(x, y, 19, 19), '#BFA473')
                    for x in (-25, 0, 25) for y in (-25, 0, 25))
    return at(0, 0, solid(slab(0, 0, 90, 90, 6), 'paper', edge=5, border='azure') + spots, turn=-9)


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


def key_ring(*numbers):
    spread = min(80 / (len(numbers) - 1), 34)
    fanned = (at(0, -34, at(0, 40, key(KEYS[number][0]), .72), turn=spread * (i - (len(numbers) - 1) / 2))
              for i, number in enumerate(numbers))
    return ''.join(fanned) + hoop(0, -30, 21, 8, 'gold')


def ticket(material, device, many):
    slip = symmetric('0,-31! 50,-31! 50,-10! 42,0 50,10! 50,31! 0,31!')
    behind = ''.join(solid(moved(slip, 0, 0, .94, turn=degrees), 'gold', core=3)
                     for degrees in (-38, 12)) if many else ''
    return behind + at(0, 0, solid(slip, material, edge=4, border='gold' if many else 'paper')
                       + oval(0, 0, 30, colour='#FBF3DE', opacity=.35) + at(0, 0, device, .66), turn=-13)


def charter(material, device):
    return (pair('8,24! 24,26! 30,56! 18,48! 8,56!', material, core=2)
            + solid(slab(0, -8, 78, 86, 5), 'paper', edge=6, border=material) + at(0, -12, device, .56)
            + setting(0, 34, 14, tips=10))


def troop_stone(country):
    return gem(slab(0, 0, 84, 92, 24), COUNTRIES[country], .72, ink=2.6) + at(0, 0, EMBLEMS[country], .52)


def soul_stone(country, step):
    """Five steps, each with more of a setting."""
    material = COUNTRIES[country]
    behind = (wings('gold', 6, .56) if step >= 4 else '') + (scrolls(y=22) if step >= 3 else '')
    wisp = solid('8,-54! 12,-34 30,-14 34,18 20,40 0,46 -22,39 -34,14 -26,-14! -18,-6! -12,-32', material, core=7,
                 edge=3.4 if step >= 2 else 0, border='gold' if step >= 3 else 'silver',
                 marks=oval(0, 16, 22, colour=tone(material, 'shadow'), opacity=.7))
    foot = jewel(0, 46, 5 + step * 1.5, GRADES['DCBAS'[step]].material, 4) if step else ''
    return behind + at(0, 0, wisp + at(0, 15, EMBLEMS[country], .4) + foot, .84 + step * .04)


def officer_token(material, grade):
    return (tassel(0, 42, length=14)
            + solid(symmetric('0,-54! 16,-44 38,-42! 36,32! 0,46!'), material, edge=6, border=grade.material)
            + at(0, -2, helmet('gold' if grade.rank > 2 else 'steel'), .58))


def _no_advertising():
    return hoop(0, 0, 42, 12, 'cinnabar') + solid('-14,-24! 26,0! -14,24!', 'azure') + stroke('M-28,-28L28,28',
                                                                                              '#C8402E', 11)


def drawings():
    """Each item's drawing with the material whose light shines behind it."""
    yield from {
        5000: (ball(0, 0, 44, 'azure') + at(0, 0, starlight('diamond'), .74), 'azure'),
        5001: (gold(), 'gold'),
        5002: (diamond(), 'diamond'),
        5003: (pair('4,-10! 14,-50! 38,-50! 22,-4!', 'crimson', edge=2.4) + setting(0, 14, 38, tips=12)
               + at(0, 14, crown('amber'), .42), None),
        5004: (crystals(), 'amethyst'),
        5005: (whetstone(), 'ember'),
        5006: (die(), None),
        5007: (fodder(), None),
        5008: (solid('0,0 8,30 26,50', 'leaf', (7, 6, 4))
               + ''.join(at(0, -4, solid(symmetric('0,-36! 10,-46 23,-38 19,-18 0,0!'), 'leaf', folds='0,-4 0,-32'),
                            turn=degrees) for degrees in (35, 125, 215, 305)), 'leaf'),
        5009: (inkstone(), None),
        5010: (setting(0, 0, 50, 'silver', 14) + ball(0, 0, 35, 'amethyst') + solid(star(0, 1, 27, 13), 'gold'), None),
        5011: (feather(), 'azure'),
        5012: (at(0, 0, gourd('gold'), 1.04, 14) + at(-28, 30, cloud('jadeblade'), .48), 'jade'),
        5013: (shard('ember') + at(0, 2, dragon('gold', 'gold'), .44), 'ember'),
        5014: (flask('leaf') + at(22, -30, leaf(), .3), 'leaf'),
        5015: (puzzle_piece(), None),
        5016: (bingo(), None),
        5017: (silk(), None),
        5018: (dye(), 'amethyst'),
        5019: (at(0, 0, horseshoe('cinnabar'), turn=-16), None),
        5020: (at(0, 0, horseshoe('azure'), turn=-16), None),
        5021: (at(0, 0, horseshoe('gold') + jewel(0, 35, 9, 'cinnabar'), turn=-16), 'gold'),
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
        9001: (key_ring(5042, 5043, 5044, 5045, 5046), None),
        9002: (key_ring(5047, 5048, 5049), None),
        9006: (key_ring(*KEYS) + jewel(0, -48, 10, 'cinnabar'), 'gold'),
        9500: (scroll('gold', _no_advertising()), 'gold'),
        9501: (wings('gold', 0, .5) + baton('jade'), 'jade'),
        9502: (charter('azure', diamond()) + corner(crescent()), None),
        9503: (charter('amethyst', ticket('cinnabar', crossed(sword()), False)) + corner(crescent()), None),
        9504: (charter('crimson', solid(star(0, 4, 50, 24), 'amber')), None),
        9505: (charter('jade', rising()), None),
        9506: (charter('cinnabar', banner()), None),
        9507: (charter('amethyst', crystals()), None),
        9508: (charter('azure', cauldron()), None),
        9509: (charter('pink', lantern()), None),
        9510: (charter('gold', crown()), None),
        10026: (seal('cinnabar', dragon('gold')), 'ember'),
        100001: (gift(), None),
        100002: (chest('wood', 'steel'), None),
        100003: (gift('azure', 'pink') + corner(lantern()), None),
        100004: (gift('white', 'jade') + corner(blossom()), None),
        100005: (chest('crimson', contents=at(0, -14, gold(), .7)), 'gold'),
    }.items()
    for number in KEYS:
        yield number, (key_of(number), None)
    draws = (('cinnabar', at(0, 0, sword(), 1, 50)), ('jade', NECKLACE), ('black', RING),
             ('amethyst', book('crimson', flame())), ('azure', helmet()), ('frost', BRACELET))
    for i, (material, device) in enumerate(draws):
        yield 5070 + 2 * i, (ticket(material, device, False), None)
        yield 5071 + 2 * i, (ticket(material, device, True), 'gold')
    for i, country in enumerate(COUNTRIES):
        yield 5022 + i, (troop_stone(country), None)


def sprites():
    yield icon(0, stroke(moved(slab(0, 0, 44, 44), turn=45), INK, 5, .35, closed=True), .5)  # no item
    for number, (art, light) in drawings():
        yield icon(number, shining(art, light and tone(light, 'light'), 2 if light else 0, 1.04))
    for step, letter in enumerate('DCBAS'):  # of any country
        yield icon(10001 + step, shining(officer_token('lacquer', GRADES[letter])), .85)
    for i, (country, material) in enumerate(COUNTRIES.items()):
        for step, letter in enumerate('DCBAS'):
            yield icon(6011 + 5 * i + step, shining(soul_stone(country, step), scale=1.06), .85)
            # The first token also stands for all twenty, so it wears no country's colour.
            token = officer_token(material if i or step else 'lacquer', GRADES[letter])
            yield icon(10006 + 5 * i + step, shining(token), .85)
