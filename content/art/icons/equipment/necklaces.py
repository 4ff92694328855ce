"""The forty necklaces, by item number."""
from art.brush import glow, line, oval, solid, stroke
from art.curves import moved, symmetric
from art.motifs.basics import around, ball, hoop, jewel, mirrored, pair, setting, slab, tassel
from art.motifs.beasts import bird, cicada, demon, eye, fang, feather, shell, snake_head
from art.motifs.nature import blossom, crescent, dipper, drop, flame, lotus, sun, wave
from art.motifs.ornaments import clouds, flames, scrolls, wings
from art.motifs.strings import beads, chain, grain, spaced, twist
from art.motifs.things import bell, coin, heart, pouch, shard, talisman, trigrams
from art.svg import at

LOOP = '0,-4 -24,-16 -40,-36 -28,-51 0,-54 28,-51 40,-36 24,-16 0,-4'


def cord(material, *threaded):
    return solid(LOOP, material, (5, 4, 5), ink=1.7, core=1, rim=.7) + beads(
        [(-31, -23), (31, -23), (-22, -15), (22, -15)], 5, *threaded)


def strung(*materials):
    return beads(spaced(LOOP, 20), 5.2, *materials)


def linked(material):
    return chain(spaced(LOOP, 23), 6, material)


def hung(art, scale=.76, degrees=0):
    return at(0, 17, art, scale, degrees)


def _knot():
    return (pair('2,14 10,32 8,50', 'horn', (9, 8, 11), folds='8,36 8,52')
            + ''.join(hoop(x, y, 13, 9, 'horn') for x, y in ((-22, -6), (22, -6), (0, -28)))
            + solid(moved(slab(0, 0, 32, 32, 6), 0, -2, turn=45), 'horn', folds='-12,-12 12,10|12,-12 -12,10'))


def _scallop():
    ribs = '|'.join(f'0,-34 {x * .7},0 {x},40' for x in (-44, -22, 0, 22, 44))
    lustre = oval(-18, 12, 20, 26, '#92F2EE', .6) + oval(20, 18, 18, 22, '#F29AB0', .6)
    return solid(symmetric('0,-40! 16,-40! 15,-26! 38,-8 46,14 36,24! 30,37 17,37! 0,45'), 'pearl', marks=lustre,
                 folds=ribs)


def _padlock():
    return (''.join(at(x, y, bell('silver'), .24) for x, y in ((-26, 38), (0, 46), (26, 38)))
            + solid(symmetric('0,-24! 16,-34 30,-26! 48,-14 44,12 26,18! 14,28 0,32!'), 'silver', edge=3,
                    border='steel')
            + at(0, -2, blossom('silver', 'cinnabar'), .42))


def _coral():
    return ''.join(solid(branch, 'cinnabar', widths, core=3) for branch, widths in (
        ('-22,4 -38,4 -48,-6', (9, 8, 4)), ('-28,14 -26,30 -32,44', (9, 8, 4)), ('24,0 38,-2 46,-14', (9, 8, 4)),
        ('30,12 28,26 34,40', (9, 8, 4)), ('2,14 14,28 14,42', (9, 8, 4)), ('0,-22 -20,2 -46,26', (14, 11, 5)),
        ('0,-22 24,2 50,18', (14, 11, 5)), ('0,-34 3,8 -8,50', (17, 12, 5)))) + setting(0, -28, 18) + ball(0, -28, 10,
                                                                                                          'pearl')


def _tally():
    """Half a tiger."""
    return (solid('34,-4 50,-12 48,-32 36,-30', 'gold', (9, 8, 7, 5))
            + solid('-54,-6 -48,-20 -38,-24! -33,-33 -25,-22! -4,-15 26,-20 42,-6 40,14! 46,28! 24,28! 18,12! -12,14! '
                    '-16,28! -40,28! -30,12! -50,10! -42,3!', 'gold', core=5,
                    marks=''.join(line(f'{x},-22 {x + 4},-8 {x},6', (7, 5, 0)) for x in (-14, 0, 14, 28)))
            + ball(-41, -11, 3.6, 'cinnabar', ink=1.2))


def _scale(material):
    return solid(symmetric('0,-30! 30,-38! 34,2 20,30 0,48!'), material, edge=3.4, folds='0,-26 0,10 0,40',
                 sheen='-16,-22 -18,2 -10,22')


_SPIRAL = '|'.join(f'-18,{y} 0,{y + 2} 18,{y - 8}' for y in range(8, 48, 10))
_COMMA = '-4,-42 24,-34 34,-2 20,32 -8,46 -26,40! -4,24 -4,8 -22,-4 -26,-26'
_FRET = ''.join(at(0, 0, stroke('M-9,-22V-36H7V-27H-1', '#2E9C86', 3), turn=i * 45) for i in range(8))
_FIVE_COLOURS = 'cinnabar', 'amber', 'jade', 'azure', 'amethyst'

NECKLACES = {
    201: twist(spaced(LOOP, 24), 8, 'horn') + hung(_knot()),  # 삼끈
    202: cord('leather') + hung(solid('-8,-34 22,-28 36,6 22,38 -14,40 -34,10', 'stone', sheen='-28,14 0,6 32,14',
                                      marks=oval(0, -20, 5)) + stroke('M0,-20V-36', '#875231', 6)),  # 조약돌
    203: cord('horn') + coin(-24, 2, 16, 'bronze') + coin(24, 2, 16, 'bronze') + coin(0, 20, 27, 'bronze'),  # 엽전
    204: cord('leather') + mirrored(at(27, 4, fang(), .42, -24)) + hung(fang()),  # 이리 이빨
    205: cord('crimson', 'wood') + hung(solid(symmetric('0,-38 24,-24 31,6 18,32 0,48!'), 'bay',
                                              folds='0,-30 4,0 0,38|-14,-22 -20,0 -10,26|14,-22 20,0 12,24')),  # 복숭아씨
    206: cord('leather', 'bronze') + hung(bell()),  # 청동 방울
    207: cord('azure', 'ivory') + hung(_scallop(), .8),  # 자개
    208: cord('wood', 'amber') + hung(drop('amber') + at(2, 16, cicada('bay'), .3) + ball(0, -40, 10, 'bronze')),  # 호박
    209: linked('silver') + hung(_padlock(), .82),  # 은 자물쇠
    210: cord('crimson', 'jade') + tassel(0, 42, 'jade', 14)
         + at(0, 10, pouch('pink', at(0, 12, blossom('white'), .42)),
                                                                  .68),  # 향낭
    211: cord('crimson', 'azure') + tassel(0, 40, length=16) + at(0, 12, solid(
        symmetric('0,-44! 14,-34 30,-34! 32,30! 14,32 0,42!'), 'azure', edge=4, border='silver')
        + hoop(0, 0, 13, 8, 'diamond'), .72),  # 청옥 패옥
    212: strung('cinnabar', 'ivory') + hung(_coral()),  # 산호
    213: strung('white') + setting(0, 20, 31, 'silver', 12) + ball(0, 20, 21, 'pearl'),  # 진주
    214: cord('iron', 'gold', 'gold', 'cinnabar', 'cinnabar') + hung(solid(
        _COMMA, 'cinnabar', marks=grain('cinnabar', '14,-32 24,0 4,36', '6,-12 12,6 0,30'))
                                                                     + hoop(-4, -22, 7, 5, 'gold'),
        .82),  # 마노 곡옥
    215: strung('tiger', 'black') + at(-25, 8, fang('horn', 'gold'), .5, 20) + at(27, 10, fang('horn', 'gold'), .5, -26)
         + hung(fang('horn', 'gold'), .8) + jewel(0, -10, 10, 'amber'),  # 범 발톱
    216: strung('amethyst', 'gold') + beads(spaced('-40,-22 -32,6 0,22 32,6 40,-22', 13), 4.4, 'gold')
         + mirrored(jewel(29, 24, 9, 'amethyst', 4, 1.7)) + setting(0, 26, 24) + jewel(0, 28, 16, 'amethyst', 6, 1.4),
    217: linked('gold') + hung(trigrams(), .78),  # 팔괘 호심경
    218: cord('gold', 'jade') + hung(cicada(), .82),  # 비취 매미
    219: linked('gold') + tassel(0, 42, length=14) + at(0, 12, lotus('gold'), .86) + jewel(0, 14, 9, 'pink'),  # 연꽃
    220: linked('silver') + hung(crescent('silver'), .82, -30) + jewel(3, 6, 12, 'diamond', 4, 1.3),  # 초승달
    221: strung('gold', 'jade') + scrolls(y=26) + setting(0, 18, 35, tips=10)
         + ball(0, 18, 25, 'jadeblade', glow(0, 18, 22, '#FFFFFF', 1)),  # 야명주
    222: cord('crimson', 'gold') + tassel(0, 36) + at(0, 12, _tally(), .96),  # 호부
    223: linked('gold') + at(-20, 18, feather('gold'), .56, 160) + at(20, 18, feather('gold'), .56, 110)
         + at(0, 20, feather('ember', 'jade'), .62, 137) + jewel(0, -12, 11, 'cinnabar'),  # 봉황 깃
    224: strung('jade', 'gold') + clouds('jadeblade', 4)
         + solid('0,-10 3,22 -4,58', 'ivory', (32, 22, 0), folds=_SPIRAL)
         + setting(0, -14, 19)
         + jewel(0, -14, 10, 'jade'),  # 기린 뿔
    225: linked('gold') + mirrored(at(27, 8, _scale('azure'), .56, -28)) + hung(_scale('jade'), .82)
         + jewel(0, -8, 10, 'cinnabar'),  # 용린
    226: strung('silver', 'amethyst') + ball(0, 18, 27, 'pearl')
         + solid('22,-12 35,14 20,44 -14,47 -35,24 -30,-2', 'jade', (0, 9, 12, 13, 13, 12), core=3)
         + at(-18, -9, snake_head(0, 0, 'jade'), .95, 10, True),  # 수후의 구슬
    227: cord('crimson', 'gold') + scrolls(y=30) + hung(hoop(0, 0, 29, 32, 'jadeblade', _FRET)
                                                        + hoop(0, 0, 45, 5, 'gold') + hoop(0, 0, 13, 4, 'gold'), .8),
    228: strung('pearl', 'gold') + mirrored(tassel(38, 32, 'amethyst'))
         + pair('10,8! 48,-10! 42,12 48,34! 10,20!', 'jadeblade', edge=3) + setting(0, 14, 27, tips=12)
         + ball(0, 14, 18, 'pink') + jewel(0, 46, 8, 'jade', 4, 1.4),  # 서왕모의 옥승
    229: linked('silver') + wings('silver', 14, .44) + hung(solid(slab(0, 0, 92, 88, 24), 'azure', edge=5, dim=.15)
                                                            + at(0, 0, dipper(), .78), .82),  # 북두 성패
    230: linked('gold') + hung(sun('gold', 'cinnabar'), .9) + at(0, 17, bird('black', 'gold', 3), .64),  # 삼족오
    231: linked('gold') + wings('ember', 8) + at(0, -8, flame(), .5) + at(0, 24, heart('gold'), .7)
         + at(0, 23, heart('cinnabar'), .54),  # 주작의 심장
    232: strung('black', 'frost') + mirrored(at(-36, 30, wave('frost'), .44)) + hung(shell('iron'), .88)
         + jewel(0, 17, 12, 'frost'),  # 현무의 등딱지
    233: strung('white', 'black') + mirrored(at(-24, 36, fang('white', 'gold'), .42, 10)) + wings('white', 0, .46)
         + at(0, 12, eye('diamond'), .86),  # 백호의 눈
    234: linked('gold') + flames('frost', '#EFFFFF', 8) + ball(0, 22, 26, 'azure', glow(4, 26, 20, '#EFFFFF', 1))
         + at(0, 22, ''.join(at(0, 0, solid('0,36 3,26 0,10', 'gold', (12, 10, 0), core=2), turn=degrees)
                             for degrees in (-62, 0, 62))),  # 청룡의 여의주
    235: strung(*_FIVE_COLOURS) + clouds(y=38) + setting(0, 16, 44, tips=10)
         + ''.join(at(0, 16, at(0, -21, shard(material), .4), turn=i * 72) for i, material in enumerate(_FIVE_COLOURS))
         + ball(0, 16, 10, 'pearl'),  # 여와의 오색석
    236: strung('gold', 'azure') + hoop(0, 14, 34, 9, 'azure') + at(0, 8, bird('gold', 'azure'), .96)
         + jewel(0, 10, 8, 'diamond'),  # 동작대의 금작
    237: strung('gold', 'jade') + at(0, 16, around(5, solid('0,-14 0,-32 0,-50', 'jade', (8, 22, 0), edge=2), 36))
         + hung(blossom(), .78) + jewel(0, 17, 9, 'jade'),  # 도원의 꽃잎
    238: strung('gold', 'cinnabar') + mirrored(at(-34, 28, wave('cinnabar'), .48)) + at(0, 14, drop('gold'), .92)
         + at(0, 16, drop('diamond'), .7) + jewel(0, -24, 8, 'cinnabar'),  # 장강의 눈물
    239: strung('gold', 'amethyst') + flames('amethyst', '#EEDFFF', 12) + mirrored(at(24, 22, talisman(), .56, -24))
         + hung(talisman(), .78) + jewel(0, -20, 9, 'amethyst'),  # 태평요술의 부적
    240: linked('iron') + wings('eclipse', 2, .62) + at(0, 26, shard('amethyst'), .66)
         + at(0, -8, demon('eclipse', 'gold', 'ember'), .56),  # 악령의 혼옥
}
