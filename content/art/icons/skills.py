"""The lord's skills, those of his spirit and those of a guild: pictures that fill a tile."""
from art.brush import burst, fill, glow, line, oval, slash, solid, spark, stroke
from art.curves import circle, polar, symmetric
from art.icons.goods import gold, silk
from art.icons.icon import icon, tile
from art.materials import INK
from art.motifs.arms import (arrow, banner, crossed, crown, cuirass, drum, fan, fist, gate, halberd, helmet, shield,
                             spear, sword, target, wheel)
from art.motifs.basics import around, ball, hoop, mirrored, slab
from art.motifs.beasts import carp, demon, dragon, eye, ox, tiger, wolf
from art.motifs.gifts import chest
from art.motifs.nature import (bamboo, blossom, bolt, cloud, dipper, drop, flame, gust, leaf, lotus, mountain, rock,
                               sun, wave)
from art.motifs.ornaments import flames, wings
from art.motifs.things import book, coin, cup, gourd, heart, hourglass, ingot, pouch, rising, scroll, slips, trigrams
from art.svg import at, faded


def falling(art, *places, degrees=32):
    """Things that come down with a streak behind them; places are x, y, scale."""
    streak = line('0,-110 0,-50 0,0', (0, 18, 30), '#FFFFFF', .4)
    return ''.join(at(x, y, streak + art, scale, degrees) for x, y, scale in places)


def ripples(colour='#FFFFFF'):
    return ''.join(stroke(circle(0, 0, radius), colour, width, .6, True) for radius, width in ((44, 5), (56, 3)))


def skull():
    return (solid(symmetric('0,-42 30,-34 40,-4 30,18! 20,22! 18,42! 0,44'), 'ivory', folds='-7,28 -7,44|7,28 7,44')
            + mirrored(oval(17, -2, 11, 12, turn=30)) + fill('0,10! 6,22! -6,22!', INK))


def oil_lamp():
    return (at(0, -16, flame(), .5) + solid(slab(0, 34, 12, 30), 'bronze') + solid(slab(0, 48, 44, 10), 'bronze')
            + solid(symmetric('0,6! 34,4! 22,20 0,25'), 'gold'))


def training_post():
    return (solid(slab(0, 30, 12, 60), 'wood') + solid(slab(0, -4, 92, 11), 'wood')
            + solid(symmetric('0,-14! 24,-14! 17,12! 28,38! 0,40'), 'amber',
                    folds='-8,-10 -6,12 -12,38|8,-10 6,12 12,38')
            + solid(slab(0, 12, 38, 8), 'crimson') + ball(0, -30, 18, 'amber') + solid(slab(0, -35, 38, 7), 'crimson'))


_PILLARS = ''.join(at(*polar(43, degrees), solid('-7,14! -6,-10! 0,-16! 7,-10! 8,14!', 'stone'))
                   for degrees in (22, -22, 68, -68, 112, -112, 158, -158))

# The colour of the tile, the picture, and whether it moves.
SKILLS = {
    50001: ('cinnabar', ''.join(slash(f'{x - 34},50 {x - 4},4 {x + 36},-50', (0, 14, 0)) for x in (-26, 0, 26))
            + slash('-54,-30 -4,-6 54,34', (0, 17, 0), '#FF7A3A') + burst(2, -2, 13), True),  # 연환참
    50002: ('azure', around(3, slash('-10,-46 26,-38 46,-4 34,30', (0, 15, 11, 0), '#72C0F0'))
            + at(0, 0, sword(), .66, 42), False),  # 회오리 베기
    50003: ('amethyst', at(0, 4, cuirass(), .9) + slash('50,-52 4,-2 -48,52', (0, 19, 0), '#FF7A3A')
            + burst(2, 0, 14), True),  # 갑옷 가르기
    50004: ('jade', at(-22, 16, leaf(), .6, -80) + at(6, 0, gourd(), .9, 14) + at(2, 18, heart('ivory'), .26, 14)
            + spark(-30, -28, 12), False),  # 금창약
    50010: ('frost', slash('-20,-50 24,-30 40,6 20,40 -22,52', (0, 18, 27, 18, 0), '#72E0F0')
            + slash('-34,-32 -6,-18 4,6 -10,26 -36,34', (0, 9, 14, 9, 0), '#72E0F0'), True),  # 검풍
    50007: ('jade', falling(at(0, 0, arrow(), turn=180), (-26, -16, .7), (36, -6, .74), (-2, 8, .96)), True),  # 화살비
    50008: ('azure', falling(rock(), (30, -28, .34), (-30, -26, .26), (-4, 14, .7)) + burst(-26, 44, 13), True),  # 낙석계
    50009: ('leaf', glow(0, 0, 60, '#B8F060') + at(0, -6, skull(), .8) + at(-28, 44, cloud('amethyst'), .8)
            + at(30, 42, cloud('amethyst'), .74)
            + ''.join(ball(*bubble, 'leaf') for bubble in ((-40, -8, 6), (41, -22, 7), (-36, -34, 4), (42, 6, 4))),
            False),  # 독안개
    50011: ('amber', ripples() + at(0, 2, drum(), .9), False),  # 진군의 북
    50005: ('crimson', mirrored(at(34, 26, flame(), .62, 14)) + at(0, 6, flame(), 1.06), False),  # 화공계
    50013: ('cinnabar', ripples('#FFE9B0') + at(0, 0, tiger('black'), .86)
            + mirrored(at(42, 32, bolt(), .34, -50)), False),  # 장판교의 호통
    50014: ('azure', at(26, 36, wave('frost'), .7) + at(-6, 4, wave(), 1.06), True),  # 수공계
    50015: ('crimson', at(-8, -6, banner('black', at(6, -13, drop('cinnabar'), .36)), .86)
            + ''.join(at(x, 42, wave(), .5) for x in (-38, 0, 38)), False),  # 배수진
    50006: ('frost', at(2, 4, dragon('azure', 'white'), 1.02, 14) + at(-30, 44, cloud(), .6)
            + at(30, 48, cloud(), .66), True),  # 청룡승천
    50012: ('azure', mirrored(at(32, 6, bolt('diamond'), .6, -24)) + at(0, 6, bolt(), .98)
            + at(0, -46, cloud('iron'), 1.14) + burst(-14, 46, 11), False),  # 천뢰
    50016: ('amethyst', at(0, 0, trigrams(), .76) + _PILLARS, False),  # 팔진도
    60001: ('bay', at(-8, 4, training_post(), .9) + at(22, 4, sword('horn', 'wood'), .8, 24), False),  # 무예 수련
    60002: ('frost', at(0, 18, lotus('white'), .8) + at(0, -22, gust(), .66), False),  # 숨 고르기
    60003: ('iron', at(0, 34, crossed(solid(slab(0, 0, 13, 96), 'wood')), .9) + stroke('M0,-56V-30', '#D3B284', 4)
            + at(0, -8, drop('leaf'), .62), False),  # 와신상담
    60004: ('azure', crossed(sword(), .88) + burst(0, -6, 12), False),  # 백전연마
    60005: ('amethyst', at(0, -20, dipper(), .92, -14) + at(0, 8, oil_lamp(), .86), False),  # 칠성등
    60008: ('leaf', at(0, 2, bamboo('jade'), .96) + slash('-54,30 0,0 54,-24', (0, 16, 0), '#E8FFB0'), True),  # 파죽지세
    60010: ('azure', at(0, 34, wave('frost'), .9) + at(4, -6, carp(), .84, 24), False),  # 수어지교
    60006: ('crimson', at(0, -8, flames(), 1.16) + at(0, 12, helmet('iron', 'ember'), .76)
            + mirrored(line('3,30 12,25', (3, 5), '#FFC04A')), False),  # 노발충관
    60007: ('jade', at(-4, 4, banner(), .9) + at(24, 26, rising('gold'), .5), True),  # 승승장구
    60011: ('cinnabar', ''.join(at(x, 22 + abs(x) * .3, spear('iron'), .7, x * .7) for x in (-40, -22, 22, 40))
            + at(0, 6, helmet('gold', 'white'), .8), False),  # 일기당천
    60009: ('eclipse', at(0, 0, sun(), 1.14) + at(0, 8, halberd('silver'), 1.02) + spark(-30, -34, 11), False),  # 천하무쌍
    60012: ('crimson', ''.join(at(0, 46, at(0, -50, sword(), .76), turn=degrees) for degrees in (-30, 30, 0))
            + mirrored(at(34, 34, blossom('white'), .36)) + at(0, 28, blossom(), .52), False),  # 도원결의
}

SPIRIT = {
    'StageTime': ('azure', at(0, 0, hourglass(), .84, 14)),
    'ReduceMonsterDamage': ('amethyst', ripples() + at(0, 0, tiger('white'), .8)),
    'PowerUp': ('cinnabar', at(0, -2, flames(), 1.1) + at(0, 12, drum('black'), .66)),
    'PlusMonster': ('leaf', at(-26, -16, ox(), .52) + at(26, -16, wolf(), .52) + at(0, 16, demon('goblin'), .64)),
    'Dodge': ('frost', faded(.3, at(-26, 0, helmet(), .7)) + faded(.55, at(-8, 0, helmet(), .7))
              + at(14, 0, helmet(), .74)),
    'ReduceBossDamage': ('iron', at(0, 0, shield('lacquer', boss=at(0, -4, mountain(), .52)), .92)),
    'GetHpPer': ('jade', around(3, slash('-6,-46 28,-36 45,-4', (0, 11, 0), '#FF6A7A')) + at(0, 2, heart(), .62)),
    'SpecialDamage': ('crimson', burst(0, -14, 32) + at(0, 8, fist('gold', 'crimson'), .8)),
    'SlowBossAttack': ('eclipse', glow(0, 0, 60, '#FF4A2A') + at(0, 0, eye('ember', 'black'), .94)),
    'PartnerSuperAttack': ('azure', at(18, 10, helmet(), .66) + at(-18, -8, crown(), .62) + burst(-16, 32, 12)),
    'AttackByHp': ('bay', at(0, 2, cuirass('gold'), .88) + at(0, -2, heart(), .36)),
    'PerDamage': ('amethyst', at(0, 26, skull(), .56) + at(4, -16, bolt(), .8) + burst(-8, 16, 11)),
}

GUILD = (
    ('jade', at(0, 0, chest('cinnabar', contents=at(0, -14, ingot(), .7)), .86)),  # 공동 곳간
    ('azure', at(-22, 6, training_post(), .7) + at(20, 0, target(), .56)),  # 합동 훈련
    ('cinnabar', at(0, 0, cup(), .88)),  # 결의의 술잔
    ('jade', at(0, 0, wheel(), .82) + at(20, 20, shield(), .52)),  # 상단 호위
    ('azure', at(-6, -4, slips(), .78, -8) + at(24, 14, fan(), .6, 20)),  # 병법 강론
    ('cinnabar', at(0, 4, banner('gold', at(6, -13, heart(), .34)), .9)),  # 한마음의 깃발
    ('jade', at(0, -4, silk(), .86) + coin(28, 28, 17)),  # 비단길 교역
    ('azure', at(0, 0, scroll(device=crossed(sword())), .9)),  # 백전의 기록
    ('cinnabar', at(-17, 0, hoop(0, 0, 24, 11, 'gold')) + hoop(17, 0, 24, 11, 'silver')
     + solid('-4,-20 4,-12 7,2', 'gold', (11, 11, 11), ink=0, core=2) + spark(0, -26, 12)),  # 연합의 맹세
    ('jade', at(0, -10, pouch('crimson'), .8) + at(0, 14, gold(), .7)),  # 천하의 부
    ('azure', at(0, -6, gate('azure'), .84) + at(24, 24, book('jade'), .46, 10)),  # 태학의 가르침
    ('cinnabar', wings('gold', 4, .5) + at(0, 0, sword(), .8, 180) + at(0, 6, crown(), .56)),  # 패업의 동지
    ('leaf', at(-6, -4, wolf(), .84) + at(30, 30, pouch('crimson'), .46)),  # 토벌 길잡이
    ('iron', at(-6, 4, target(), .8) + at(14, -14, arrow(), .7, -135) + burst(-6, 4, 10)),  # 급소 읽기
    ('leaf', around(6, at(0, -60, spear(), .52, 180)) + at(0, 2, demon('cinnabar'), .52)),  # 합동 포위진
    ('iron', slash('-50,46 0,2 50,-46', (0, 22, 0), '#FF7A3A') + at(-18, -16, scroll(), .6) + burst(8, -6, 14)),  # 비전의 일격
)


def sprites():
    for number, look in SKILLS.items():
        yield icon(number, at(0, 0, tile(*look), 1.04), .95)  # as large as its button in the fight
    for kind, look in SPIRIT.items():
        yield icon(f'Spirit_{kind}', tile(*look, rim='amethyst'), .85)
    for number, look in enumerate(GUILD, 1):
        yield icon(f'GuildSkill_{number}', tile(*look, rim='silver'), .75)
