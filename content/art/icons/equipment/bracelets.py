"""The forty bracelets, by item number: open rings seen from above, strings of beads, and guards for the forearm."""
import itertools

from art.brush import fill, line, plates, solid, stroke
from art.curves import star
from art.materials import INK
from art.motifs.arms import axe, crossed
from art.motifs.basics import around, ball, hoop, hoop_path, jewel, mirrored, pair, setting, slab, tassel
from art.motifs.beasts import antler, claws, demon, dragon, fang, feather, horse, lion, shell, tiger, wing
from art.motifs.nature import blossom, comet, crescent, flame, leaf, starlight, sun, taiji, wave
from art.motifs.ornaments import clouds, scrolls, wings
from art.motifs.strings import beads, chain, ellipse, twist
from art.motifs.things import bell, diamond, gourd
from art.svg import at

WIDTH, HEIGHT = 43, 27
_CUFF = '-48,-14! -36,2 0,11 36,2 48,-14! 49,10 37,28 0,38 -37,28 -49,10'
_GUARD = '0,-56! 14,-40 32,-32! 28,-2 21,28! 29,44! 0,54 -29,44! -21,28! -28,-2 -32,-32! -14,-40'


def circuit(count):
    return ellipse(WIDTH, HEIGHT, count)


def tilted(art):
    return at(0, 0, art, turn=-20)


def rosary(count, radius, *materials):
    """Beads, the far ones first and a little smaller."""
    strung = sorted(zip(circuit(count), itertools.cycle(materials)), key=lambda bead: bead[0][1])
    return ''.join(ball(x, y, radius * (1 + y / 170), material) for (x, y), material in strung)


def bangle(material, marks='', width=14):
    return hoop(0, 0, WIDTH, width, material, marks, HEIGHT)


def cuff(material, marks='', rim=None):
    back = solid('-48,-14! -36,-30 0,-38 36,-30 48,-14! 46,4! 30,-11 0,-16 -30,-11 -46,4!', material, dim=.35,
                 edge=2.4 if rim else 0, border=rim, core=2)
    return back + solid(_CUFF, material, marks=marks, edge=3.4 if rim else 0, border=rim, core=5)


def guard(material, marks='', rim=None, device='', behind=''):
    """A plate with its point at the elbow, strapped over a sleeve."""
    sleeve = solid(slab(0, -16, 74, 12), 'leather', dim=.2) + solid(slab(0, 12, 66, 12), 'leather', dim=.2)
    wrist = solid('-22,30 0,35 22,30', rim or material, (7, 9, 7), ink=1.6, core=2)
    return at(0, 0, behind + sleeve + solid(_GUARD, material, marks=marks, edge=4 if rim else 0, border=rim, core=8)
              + wrist + device, 1.02, 32)


def straps(material, *heights):
    return ''.join(solid(f'{y / 9 - 30},{y} 0,{y + 7} {30 - y / 9},{y}', material, (7, 8, 7), ink=1.5, core=1.5)
                   for y in heights)


def front(art, scale=.56, y=22):
    return at(0, y, art, scale)


def dangling(art, scale, count=3):
    return ''.join(at(x, y + 36 * scale, art, scale) for x, y in ellipse(WIDTH, HEIGHT, count, 105, 255))


def inset(*materials):
    return ''.join(jewel(x, 24 - x * x / 150, 6.5 - abs(x) / 30, material, 4, 1.3)
                   for x, material in zip((-39, 39, -27, 27, -14, 14), itertools.cycle(materials)))


_SLATS = stroke(''.join(f'M{x * 1.3},-54L{x},50' for x in range(-18, 19, 9)), '#2A5424', 2.4)
_WEAVE = stroke(''.join(f'M-40,{y}l80,44M40,{y}l-80,44' for y in range(-70, 50, 13)), '#7E5C3E', 2.6)
_PLATES = fill(slab(0, 0, 110, 110), plates(11, 12))
_SCALES = fill(hoop_path(0, 0, WIDTH, 22, HEIGHT), plates(8, 8))
_STRIPES = mirrored(''.join(line(f'36,{y} 22,{y + 6} 10,{y + 4}', (8, 6, 0)) for y in (-22, -4, 14, 30)))
_RIPPLES = stroke('M-48,4q6,14 14,6q6,16 16,9q8,13 18,3q10,10 18,-3q10,7 16,-9q8,8 14,-6', '#3E78B8', 4)
_STARS = ''.join(fill(star(x, y, 5, 1.8, 4), '#FFFFFF') for x, y in circuit(13))
_COWRIE = solid('0,-48 30,-20 32,24 0,48 -32,24 -30,-20', 'ivory', ink=6,
                marks=line('0,-34 4,0 0,36', (3, 15, 3), '#875231'))

BRACELETS = {
    601: tilted(twist(circuit(19), 15, 'horn') + pair('0,28 10,40 22,46', 'horn', (8, 8, 11))
                + ball(0, 27, 9, 'horn')),  # 새끼줄
    602: guard('leaf', _SLATS, device=straps('horn', -18, 10)),  # 대나무 토시
    603: tilted(twist(circuit(20), 13, 'cinnabar', 'amber', 'white', 'azure', 'jade') + tassel(-6, 30, 'azure')
                + tassel(7, 30)),  # 오색실
    604: guard('leather', stroke('M-8,-18L8,-6L-8,6L8,18L-8,30L8,40M8,-18L-8,-6L8,6L-8,18L8,30L-8,40', '#EFC78C', 3)
               + line('0,-26 0,48', (2, 2), INK, .6)),  # 가죽 완대
    605: tilted(rosary(13, 10, 'wood') + tassel(0, 38, 'horn', 14)),  # 나무 염주
    606: tilted(bangle('bronze', width=15) + beads([(-10, 27), (10, 27)], 11, 'gold')),  # 놋쇠
    607: tilted(chain(circuit(14), 13, 'steel')),  # 쇠사슬
    608: guard('horn', _WEAVE, 'wood', straps('crimson', 6)),  # 등갑 토시
    609: at(0, -10, bangle('silver', width=10) + dangling(bell('silver'), .36)),  # 은방울
    610: tilted(rosary(22, 5.4, 'frost', 'wood') + ''.join(at(x, y + 4, _COWRIE, .32, -x * .6) for x, y in
                                                           ellipse(WIDTH, HEIGHT, 4, 100, 260))),  # 조개
    611: tilted(rosary(14, 9.6, 'jadeblade', 'jadeblade', 'silver') + ball(0, 28, 15, 'jadeblade')
                + at(0, 28, blossom('white'), .2)),  # 청자 구슬
    612: cuff('black', rim='horn') + at(0, 6, fang('horn', 'bronze'), .62, 180),  # 무소뿔
    613: guard('steel', _PLATES, 'iron', ball(0, -22, 7, 'steel') + ball(0, 4, 10, 'steel')),  # 강철 비갑
    614: tilted(rosary(16, 9, 'lacquer', 'lacquer', 'lacquer', 'gold') + tassel(0, 40, 'amethyst', 16)
                + ball(0, 27, 14, 'amber')),  # 침향 염주
    615: cuff('silver', _RIPPLES, 'steel') + setting(0, 24, 18, 'silver') + jewel(0, 24, 12, 'azure'),  # 물결 은천
    616: tilted(bangle('jade', line('-44,-4 -34,18 -8,28', (0, 6, 0), '#D8FFEC', .8), 20)
                + ''.join(solid(slab(x, y, 15, 27, 4), 'gold') for x, y in ((0, 27), (0, -27)))
                + jewel(0, 27, 6, 'cinnabar', 4)),  # 비취 옥천
    617: guard('crimson', _PLATES, 'gold', front(lion(), .56, -4)),  # 사자 머리
    618: cuff('frost', rim='gold') + ''.join(at(x, y, feather('jade', 'azure'), .5, degrees - 43) for x, y, degrees in
                                             ((-24, 0, -40), (24, 0, 40), (0, -8, 0))) + jewel(0, 26, 12, 'azure'),
    619: cuff('azure', rim='gold') + inset('cinnabar', 'jade', 'amber', 'amethyst')
         + front(blossom('frost', 'cinnabar', 7), .44),  # 칠보
    620: guard('leather', rim='gold', behind=at(30, 10, feather('white'), .6, 10),
               device=mirrored(at(15, 0, wing(), .32)) + jewel(0, 6, 9, 'amber')),  # 매 사냥
    621: at(-30, -30, flame(), .44, -24) + at(32, -30, flame(), .4, 20) + at(0, -40, flame(), .4)
         + tilted(twist(circuit(15), 17, 'white', 'cinnabar')) + setting(8, 26, 19)
         + jewel(8, 26, 12, 'ember'),  # 화완포
    622: guard('iron', stroke('M-30,-14l14,10l-4,14l12,12M30,-18l-12,16l8,16l-12,18', '#92F2EE', 2.6), 'silver',
               at(2, 6, comet(), .56), pair('26,-22! 48,-34! 36,-6! 46,-4! 26,20!', 'steel')),  # 운철
    623: cuff('gold', rim='silver') + inset('diamond') + setting(0, 18, 31, 'silver') + front(diamond(), .5, 21),
    624: guard('jade', _PLATES, 'gold', front(lion('ivory', 'azure', 'gold'), .6, 0)),  # 해치
    625: tilted(pair('20,-30! 30,-46! 38,-22!', 'cinnabar') + pair('0,-32! 10,-48! 18,-30!', 'cinnabar')
                + bangle('jade', _SCALES, 18)) + at(-8, 18, dragon(), .66),  # 교룡
    626: around(8, at(0, -46, flame(), .26), 22) + hoop(0, 0, 34, 15, 'gold')
         + around(8, jewel(0, -34, 6, 'cinnabar', 4)),  # 나타의 건곤권
    627: tilted(hoop(0, 0, 52, 4, 'gold', height=36) + bangle('amethyst', _STARS, 18))
         + at(8, 24, starlight('pearl'), .58) + at(-28, -28, crescent(), .34),  # 직녀의 은하천
    628: cuff('bronze', rim='gold') + mirrored(at(-30, 16, wave(), .52)) + setting(0, 22, 23)
         + ball(0, 22, 15, 'diamond'),  # 우왕의 치수환
    629: at(0, -4, crossed(axe()), 1.04) + at(0, 6, guard('crimson', rim='gold',
                                                          device=front(demon('bronze', 'gold'), .56, 10)), .86, -26),
    630: ''.join(at(x * 1.1, y * 1.4, leaf('jade' if i % 2 else 'leaf'), .28, i * 40 - 25)
                 for i, (x, y) in enumerate(circuit(9)))
         + twist(circuit(17), 14, 'leaf', 'gold') + mirrored(at(24, 24, blossom(), .28))
         + front(gourd('gold'), .5, 28),  # 신농의 백초환
    631: ''.join(at(x, y, feather('ember', 'jade'), .58, degrees - 43) for x, y, degrees in
                 ((-30, -14, -36), (30, -14, 36), (0, -24, 0)))
                 + at(0, 12, cuff('cinnabar', rim='gold') + inset('amber')
                                                                     + front(flame(), .42, 18)),  # 주작 꼬리
    632: mirrored(at(-34, -26, wave('frost'), .48)) + cuff('iron', _PLATES, 'gold')
         + mirrored(solid('34,10! 58,18! 36,28!', 'silver')) + front(shell('frost'), .68, 20),  # 현무 철갑
    633: guard('white', _STRIPES, 'gold', jewel(0, -6, 12, 'diamond') + at(0, 34, claws('gold'), .6, -12),
               wings('silver', -14, .5)),  # 백호 발톱
    634: mirrored(at(27, -16, antler(), .8, 22)) + at(0, 8, cuff('azure', _PLATES, 'gold') + scrolls(y=24)
                                                      + setting(0, 22, 22) + ball(0, 22, 15, 'frost')),  # 청룡 뿔
    635: at(-32, -34, sun(), .48) + at(34, -36, crescent('silver'), .4, 180) + cuff('azure', rim='gold')
         + clouds(y=32) + setting(0, 22, 30, tips=12) + front(taiji(dark='iron'), .48),  # 반고의 개벽환
    636: guard('azure', _PLATES, 'gold', front(tiger('iron', 'frost'), .54, -4), wings('gold', -8, .6)),  # 호표기
    637: guard('jade', _PLATES, 'gold', front(tiger('gold', 'jade'), .56, 4)
               + beads([(x, -36 + x * x / 50) for x in range(-24, 25, 12)], 5.6, 'cinnabar'),
               wings('jadeblade', -8, .6)),  # 오호장
    638: at(0, -14, cuff('cinnabar', rim='gold') + inset('diamond'))
         + mirrored(tassel(50, 4, length=28) + at(29, 28, bell('gold'), .38, -16))
         + at(0, 32, bell('gold'), .54),  # 금범의 방울
    639: cuff('amethyst', rim='gold') + mirrored(tassel(38, 28)) + setting(0, 18, 40, tips=12)
         + ball(0, 18, 29, 'ivory') + front(horse('cinnabar'), .54, 16),  # 적토의 고삐
    640: wings('amethyst', -26) + chain(ellipse(44, 30, 9, 90, 270, 22), 10, 'steel')
         + mirrored(solid('40,-12! 60,-22! 46,8!', 'gold')) + at(0, -4, cuff('eclipse', rim='gold'))
         + front(demon('eclipse', 'gold', 'ember'), .6, 16),  # 악령의 족쇄
}
