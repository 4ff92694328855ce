"""The goods that come in series: a country's stones and potions, officers' tokens, passes. Colour tells the country,
the outline tells the grade or the kind."""
from art.brush import gem, glow, solid, stroke
from art.curves import circle, moved, symmetric
from art.grades import COUNTRIES, GRADES
from art.motifs.arms import banner, crossed, crown, helmet, spear, sword
from art.motifs.basics import ball, jewel, mirrored, slab, tassel, tone
from art.motifs.beasts import claws, dragon
from art.motifs.nature import crystals, flame, mountain, rock, sun, wave
from art.motifs.ornaments import clouds, scrolls, wings
from art.motifs.plaques import hung, plaque
from art.motifs.things import cauldron, lantern, rising
from art.svg import at

EMBLEMS = {'Wee': wave('gold'), 'Chok': mountain('gold'), 'Oh': flame('gold'), 'Gun': claws('gold')}
_CUTS = {'Wee': slab(0, 0, 90, 90, 26), 'Chok': '-14,-48 14,-48 52,26 38,44 -38,44 -52,26',
         'Oh': '0,-54 26,-30 46,2 0,54 -46,2 -26,-30', 'Gun': '-32,-42 32,-42 50,-14 22,46 -22,46 -50,-14'}
_BOTTLES = {'Wee': '0,-40! 11,-40! 9,-30! 33,-18 33,10 20,36 23,48! 0,48!',
            'Chok': '0,-42! 8,-42! 18,-26 12,-10! 32,10 29,38 0,49',
            'Oh': '0,-42! 14,-42! 8,-30 12,-12 34,14 30,38 16,48! 0,48!',
            'Gun': '0,-40! 12,-40! 12,-26! 36,-16! 36,34! 24,48! 0,48!'}

PASSES = {
    9504: hung(plaque('round', 'crimson', 'gold', sun(), .62)),  # 출석
    9505: hung(plaque('tag', 'pine', 'horn', rising('gold'), .52), 'jade'),  # 성장
    9506: at(0, 0, crossed(spear()), .98) + at(0, 4, plaque('pennant', 'navy', 'gold', banner()), .84),  # 정벌
    9507: hung(plaque('octagon', 'iron', 'silver', crystals(), .64), 'amethyst'),  # 던전
    9508: hung(plaque('bell', 'azure', 'gold', cauldron('gold'), .52), 'azure'),  # 소환
    9509: hung(plaque('flower', 'pink', 'gold', lantern(), .6)),  # 축제
    9510: wings('gold', -2) + hung(plaque('cloud', 'cinnabar', 'gold', crown(), .52)),  # 개선
}


def troop_stone(country):
    return (gem(_CUTS[country], COUNTRIES[country], .72, ink=2.6)
            + at(0, 8 if country == 'Chok' else -2, EMBLEMS[country], .5))


def potion(country):
    material = COUNTRIES[country]
    glaze = solid(circle(0, 16, 23), 'ivory', ink=1.2, core=0, rim=0) + stroke('M-40,-14H40M-40,44H40', '#FCE093', 2.4)
    return (solid(symmetric('0,-56 11,-53 7,-38! 0,-38!'), 'wood', core=2)
            + solid(symmetric(_BOTTLES[country]), material, marks=glaze, core=6) + at(0, 15, EMBLEMS[country], .34)
            + solid('-11,-31 0,-28 11,-31', 'gold', (5, 6, 5), core=1, ink=1.4) + tassel(17, -28, 'gold'))


def soul_stones(country):
    """From a rough stone to a pearl, for the grades C to S."""
    material, emblem = COUNTRIES[country], EMBLEMS[country]
    soul = flame(material, tone(material, 'light'))
    comma = '-30,-18 -14,-44 18,-44 38,-16 32,22 4,47 -28,48! -6,32 -2,14 -18,4'
    prism = '0,-54 28,-28 28,22 0,46 -28,22 -28,-28'
    return (at(4, -28, soul, .52) + at(0, 16, rock(material) + at(0, 0, emblem, .52), .8),
            at(-32, 24, soul, .36, -16) + solid(moved(comma, 4), material, core=7, sheen='-18,-18 -8,-35 10,-38')
            + at(9, -14, emblem, .42),
            gem(prism, material, .68, ink=2.6) + at(0, -6, emblem, .42) + scrolls(y=30)
            + jewel(0, 42, 11, GRADES['A'].material, 4),
            wings('gold', 8) + at(0, -8, soul, 1.02) + ball(0, 8, 32, material, glow(0, 8, 30, '#FFFFFF', .7))
            + at(0, 8, emblem, .46) + clouds('gold', 42) + jewel(0, 45, 10, GRADES['S'].material, 4))


def officer_tokens(country=None):
    """For the grades D to S. Those of no country bear a helmet."""
    def face(outline, letter, scale=.56):
        device = EMBLEMS[country] if country else helmet('gold' if letter in 'AS' else 'steel')
        return plaque(outline, COUNTRIES.get(country, 'lacquer'), GRADES[letter].material, device, scale)

    return (at(0, 0, hung(face('tag', 'D', .46), 'hemp'), turn=10), hung(face('round', 'C'), 'jade'),
            hung(face('tablet', 'B'), 'azure'), crossed(sword(), .98) + hung(at(0, 0, face('cloud', 'A'), .94)),
            wings('gold', 14) + mirrored(at(-25, -34, dragon('gold'), .44)) + tassel(0, 42, length=15)
            + at(0, 6, face('bell', 'S'), .9) + jewel(0, -38, 10, 'cinnabar'))
