"""The forty rings, by item number."""
from art.brush import fill, glow, line, oval, plates, solid, stroke
from art.curves import circle, polar, symmetric
from art.materials import INK
from art.motifs.arms import arrow, crown
from art.motifs.basics import ball, hoop, hoop_path, jewel, mirrored, pair, setting, slab, tassel
from art.motifs.beasts import carp, demon, dragon, shell, snake_head, tiger
from art.motifs.nature import (blossom, bolt, cloud, crescent, crystals, flame, gust, leaf, mountain, starlight, sun,
                               taiji)
from art.motifs.ornaments import clouds, flames, scrolls, wings
from art.motifs.strings import beads, chain, ellipse, grain, twist
from art.motifs.things import seal, talisman, trigrams
from art.svg import at

MIDDLE = 16  # of the band


def band(material, marks='', width=13, stones=()):
    return (hoop(0, MIDDLE, 31, width, material, marks)
            + beads(ellipse(31, 31, 7, 80, 280, MIDDLE), 3.4, *stones))


def notches(colour, count=14, width=3):
    return ''.join(line([(*polar(radius, i * 360 / count + radius - 30, 0, MIDDLE), False) for radius in (22, 31, 40)],
                        (width * .4, width, width * .4), colour) for i in range(count))


def inlay(colour):
    return stroke(circle(0, MIDDLE, 31), colour, 4.5, closed=True)


def head(art, scale=.6, y=-22):
    return at(0, y, art, scale)


def archers(material, marks='', rim=None, device=''):
    """The deep ring that guards an archer's thumb."""
    wall = '-38,-16! -22,2 0,7 22,2 38,-16! 38,10 24,32 0,46! -24,32 -38,10'
    inside = solid('-36,-16! -22,-35 0,-40 22,-35 36,-16! 32,4! 18,-11 0,-15 -18,-11 -32,4!', material, dim=.45, core=0)
    return at(0, 0, inside + solid(wall, material, marks=marks, edge=3.4 if rim else 0, border=rim, core=6)
              + hoop(0, -17, 35, 7, rim or material, height=22) + device, 1.04, -24)


_SCALES = fill(hoop_path(0, MIDDLE, 31, 20), plates(8, 8))
_STAR_DUST = ''.join(oval(x, y, 1.8, colour='#FCE093')
                     for x, y in ((-8, -28), (6, -32), (10, -18), (-3, -16), (1, -24)))
_FRET = stroke('M-26,24V13H-14V20H-19M-8,30V16H8V26H0M14,24V13H26V19H21', '#B79C80', 3)

RINGS = {
    401: twist(ellipse(31, 31, 17, y=10), 13, 'leaf') + at(20, -32, leaf(), .36) + at(-18, -30, leaf(), .3, -90),  # 풀잎
    402: at(0, -8, band('wood', notches('#3E2418', 7), 15)) + solid(circle(0, -24, 15, 12), 'crimson',
                                                                    folds='-8,-24 0,-29 8,-24 0,-20'),  # 대추나무
    403: archers('horn', fill('-40,12! 0,28 44,12! 44,50! -40,50!', '#4B2A1C', .7)),  # 쇠뿔 깍지
    404: at(0, -10, band('tiger')
            + solid(symmetric('0,-27 20,-22! 17,-6! 0,-9'), 'tiger', folds='-12,-16 12,-16')),  # 구리
    405: at(0, -12, band('iron', width=17) + solid(slab(0, -16, 30, 24), 'iron') + beads([(-7, -16), (7, -16)], 3.4,
                                                                                         'steel')),  # 무쇠 고리
    406: band('steel', inlay('#55617A')) + solid(slab(0, -20, 40, 30, 9), 'silver') + jewel(0, -20, 9, 'steel', 4),
    407: at(-13, -22, band('silver', width=11)) + at(13, -6, band('silver', notches('#7C7E92'), 11))
         + tassel(-4, -30, length=22),  # 은 쌍가락지
    408: archers('ivory', _FRET, 'bronze'),  # 상아 깍지
    409: band('silver') + setting(0, -20, 26, 'silver', 12)
         + ball(0, -20, 18, 'frost', stroke('M-14,-12l9,-4l4,7l10,-3M-5,-16l3,-12l10,-3', '#12687E', 1.8)),  # 녹송석
    410: band('bronze', notches('#FBEBB8', 10)) + head(cloud('silver'), .76, -18),  # 구름무늬
    411: at(0, -10, band('white', grain('jadeblade', '-34,0 -30,30 -8,48'), 21), 1.08)
         + solid(slab(0, -26, 20, 30, 5), 'gold') + jewel(0, -26, 7, 'jade', 4),  # 백옥 지환
    412: band('gold') + solid(slab(0, -22, 52, 44, 12), 'gold') + solid(slab(0, -22, 38, 31, 8), 'azure',
                                                                        marks=_STAR_DUST, ink=1.4),  # 청금석
    413: band('silver', stones=['crimson']) + mirrored(jewel(23, -13, 10, 'crimson')) + setting(0, -24, 24, 'silver')
         + jewel(0, -24, 17, 'crimson'),  # 석류석
    414: band('bronze', inlay('#A82432'), 15) + solid(slab(0, -22, 50, 46, 4), 'gold')
         + solid(slab(0, -22, 38, 34, 1), 'cinnabar', ink=1.2,
                 marks=stroke('M-12,-12V-32H12V-12H-5V-25H5V-19', '#FFD7B4', 2.6)),
    415: at(0, -6, band('silver', _SCALES, 15)) + solid('31,16 24,-16 -2,-32', 'silver', (0, 16, 16))
         + at(-12, -30, snake_head(0, 0, 'silver'), 1.35, -12),  # 똬리 뱀
    416: band('gold', stones=['leaf']) + scrolls(y=-18) + setting(0, -22, 27)
         + ball(0, -22, 19, 'amber', oval(0, -22, 4.5, 16)),  # 묘안석
    417: band('gold', notches('#94591F')) + mirrored(at(31, -14, leaf('jade'), .36, 40))
         + head(blossom('gold', petals=7), .66) + head(blossom('pink'), .42),  # 모란
    418: archers('black', grain('amethyst', '-22,-4 -22,12 -16,28'), 'gold', jewel(0, 25, 12, 'amethyst')),  # 흑요석
    419: band('iron', inlay('#FCE093'), 15) + scrolls('silver', -18) + ball(0, -22, 28, 'gold')
         + head(taiji('azure', 'cinnabar'), .5),  # 태극
    420: band('bronze', notches('#1B5E54', 12, 4), 16) + head(demon('bronze', 'gold', 'jade'), .68, -16),  # 도철
    421: band('gold', inlay('#C8402E'), 15) + head(flames(), .84, -18) + jewel(0, -10, 15, 'cinnabar'),  # 홍염
    422: band('diamond', notches('#FFFFFF', 9), 15) + head(crystals('diamond'), .66, -26) + scrolls('silver', -10)
         + jewel(0, -4, 11, 'frost'),  # 빙백
    423: band('iron', notches('#FCE093', 12, 4), 16) + mirrored(at(29, -26, bolt(), .52, 24)) + setting(0, -20, 25)
         + jewel(0, -20, 16, 'azure', 4, 1.3),  # 뇌문
    424: band('silver', stones=['jade']) + mirrored(at(27, -22, gust(), .56)) + setting(0, -20, 22, tips=6)
         + jewel(0, -20, 14, 'jade'),  # 동남풍
    425: band('gold', _SCALES, 16) + at(31, -18, dragon('gold'), .52) + at(-31, -18, dragon('jade'), .52, mirror=True)
         + ball(0, -36, 13, 'ember'),  # 쌍룡
    426: band('pearl', stones=['amethyst']) + head(crescent('silver'), .7) + ball(9, -28, 13, 'amber')
         + clouds('pearl', 0),  # 항아의 월환
    427: at(6, -4, arrow('ember'), 1.1, 48) + archers('crimson', rim='gold', device=at(0, 24, sun(), .44)),  # 후예
    428: band('jade', inlay('#FCE093'), 14) + mirrored(at(30, -4, cloud('diamond'), .44))
         + at(2, -24, carp('cinnabar'), .68, 40) + ball(-26, -38, 6, 'diamond'),  # 태공망의 낚시 고리
    429: band('black', notches('#DA4A48', 10, 4), 19) + pair('14,-12 42,-18 46,-48', 'gold', (20, 14, 0))
         + head(mountain('iron'), .6, -30) + setting(0, -8, 20) + jewel(0, -8, 13, 'cinnabar'),  # 초패왕
    430: band('gold', stones=['amethyst', 'diamond']) + scrolls(y=-12) + head(starlight(), .72, -20)
         + jewel(0, -20, 17, 'amethyst', 8) + mirrored(jewel(36, -44, 6, 'diamond', 4, 1.4)),  # 자미성
    431: band('gold', inlay('#F0561E'), 15) + wings('ember', -22, .62) + head(flame(), .44, -36) + setting(0, -14, 22)
         + jewel(0, -14, 15, 'ember', 4, 1.3),  # 주작 날개
    432: band('frost', _SCALES, 17) + mirrored(solid('30,6 44,-14 36,-36', 'frost', (13, 12, 11))
                                               + at(37, -40, snake_head(0, 0, 'frost'), .8, mirror=True))
         + head(shell('iron'), .66, -20) + jewel(0, -20, 9, 'frost'),  # 현무 비늘
    433: band('white', notches(INK, 13, 5), 17) + wings('gold', -16, .5) + head(tiger('white', 'diamond'), .68, -18),
    434: band('azure', _SCALES, 16) + twist(ellipse(31, 31, 9, 100, 260, MIDDLE), 9, 'gold') + clouds(y=-2)
         + head(dragon('azure', 'frost'), .74, -18),  # 청룡 수염
    435: band('gold', stones=['white', 'black'], width=16) + wings('jadeblade', -18, .5) + setting(0, -18, 40, tips=16)
         + head(trigrams(ground='jade'), .66, -18),  # 복희의 하도환
    436: band('gold', inlay('#3E78B8'), 16) + wings('azure', -14) + head(seal('gold', crown('gold', 'azure')), .72, -22)
         + jewel(0, 47, 10, 'azure'),  # 위왕의 금인
    437: band('jade', grain('jade', '-34,0 -30,30 -8,48'), 19, ['gold']) + wings('jade', -14)
         + head(crown('gold', 'jade'), .68, -22),  # 한중왕의 옥환
    438: band('gold', inlay('#C8402E'), 16) + wings('cinnabar', -14)
         + head(seal('jadeblade', dragon('jadeblade', 'gold')), .76, -20) + jewel(0, 47, 10, 'cinnabar'),  # 전국옥새
    439: wings('amethyst', -18) + chain(ellipse(33, 31, 14, y=MIDDLE), 12, 'gold') + hoop(-13, -24, 17, 9, 'gold')
         + hoop(13, -24, 17, 9, 'silver') + at(0, -24, blossom('amethyst'), .36),  # 연환의 고리
    440: head(flames('amethyst', '#EEDFFF'), 1, -16) + band('eclipse', notches('#FF8A5A', 9), 18)
         + mirrored(at(42, 26, talisman(), .42, -18)) + head(demon('eclipse', 'gold', 'ember'), .64, -14)
         + glow(0, -18, 22, '#FF4A2A', .4),  # 악령의 봉인환
}
