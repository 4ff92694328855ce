"""What the lord trains: stats, runes, spirit, books, his horse, offices, offerings and blessings."""
from art.brush import glow, solid
from art.curves import star
from art.grades import GRADES
from art.icons.goods import gold
from art.icons.icon import corner, icon, shining
from art.motifs.arms import banner, bow, crossed, crown, fan, fist, halberd, helmet, shield, spear, sword, target, wheel
from art.motifs.basics import ball, hoop, jewel, mirrored, tassel, tone
from art.motifs.beasts import bird, demon, dragon, eye, horse, tiger, turtle
from art.motifs.nature import (bolt, cloud, comet, crescent, drop, flame, gust, leaf, lotus, mountain, peach, rock,
                               starlight, sun, taiji)
from art.motifs.ornaments import clouds, flames, scrolls, wings
from art.motifs.plaques import hung, plaque
from art.motifs.things import book, cauldron, heart, ingot, rising, scroll, seal, slips
from art.svg import at
from art.tables import rows

BLADE = at(0, 0, sword(), turn=42)
LEARNING = at(0, 0, book('azure', starlight('diamond')), .96, -8)

STATS = {
    'AttackPlus': BLADE,
    'AttackRatio': BLADE + corner(rising()),
    'AttackAmpli': at(0, 0, sword('gold', 'crimson', 'jade'), turn=42) + corner(rising('amber')),
    'AttackSpeed': at(-12, -14, gust('diamond'), .8, -45) + at(6, 4, BLADE, .94),
    'HpPlus': heart(),
    'HpRatio': heart() + corner(rising()),
    'HpAmpli': heart('gold') + at(0, -1, heart(), .72) + corner(rising('amber')),
    'HpRecorverRatio': heart('jade') + corner(leaf(), .56),
    'CriticalPer': target(),
    'CriticalRatio': solid(star(0, 0, 54, 26, 8), 'amber') + solid(star(0, 0, 32, 15, 8), 'cinnabar'),
    'RangeAttackRatio': flame() + at(0, 14, fist(), .56),
    'RangeCriticalRatio': flame() + at(2, 14, target(), .6),
    'SpecialAttackPer': eye('cinnabar'),
    'SpecialAttackRatio': solid(star(0, 0, 54, 30, 10), 'amethyst') + at(0, 0, bolt(), .84),
    'SkillDamage': scroll(device=flame()),
    'BossDamage': demon() + corner(BLADE, .56),
    'GoldGetRatio': gold(),
    'ExpGetRatio': LEARNING,
}
ELEMENTS = {'Fire': ('crimson', flame()), 'Water': ('azure', drop('diamond')), 'Electronic': ('frost', bolt()),
            'Dark': ('amethyst', crescent('pearl')), 'Earth': ('bay', mountain('amber'))}
RUNES = (BLADE, shield('steel'), eye(), flame(), rock(), bolt(), tiger(), turtle(), comet(), sun(), mountain(),
         starlight('diamond'))
SPIRITS = (('cinnabar', crossed(sword())), ('amber', shield('iron')), ('azure', banner('gold')), ('amethyst', fan()),
           ('jade', at(0, 4, ingot(), 1.1)), ('frost', lotus()))
BOOKS = (at(0, 0, slips(), .96) + corner(BLADE, .6), book('azure', banner('gold')),
         book('amber', taiji(dark='crimson')), scroll('iron', demon()), scroll('jade', bow()),
         wings('pearl', 0, .44) + book('amethyst', cloud()))
HORSE_TRAINING = (('cinnabar', at(0, 0, spear(), turn=42)), ('bay', heart()), ('black', shield()), ('horn', wheel()),
                  ('steel', banner()), ('white', gust()))
BLESSINGS = {'Attack': ('cinnabar', BLADE), 'Hp': ('jade', heart()), 'Gold': ('amethyst', gold()),
             'Exp': ('azure', LEARNING)}


def medal(material, device, rim='gold'):
    return (ball(0, 0, 50, rim) + ball(0, 0, 42, material, glow(0, 0, 40, tone(material, 'glint'), .4))
            + at(0, 0, device, .66))


def rune(device, grade):
    tablet = '0,-54! 40,-36! 48,14! 24,50! -24,50! -48,14! -40,-36!'
    return (solid(tablet, 'black', edge=5, border=grade.material, marks=glow(0, 2, 46, grade.light, .8), core=6)
            + at(0, 1, device, .66))


# From the captain of volunteers to the emperor of heaven.
OFFICES = (
    at(0, 2, crossed(spear('iron')), .9) + at(0, 2, plaque('tag', 'wood', 'horn', fist(cuff='leather'), .5), .9),
    hung(plaque('tablet', 'leather', 'bronze', slips(), .5)),
    crossed(sword()) + plaque('round', 'iron', 'steel', helmet()),
    mirrored(tassel(40, 18, 'jade', 26)) + plaque('octagon', 'jade', 'silver', seal('gold')),
    crossed(halberd()) + at(0, 4, plaque('pennant', 'azure', 'gold', tiger()), .86),
    clouds(y=32) + at(0, -4, plaque('fan', 'amethyst', 'gold', fan())),
    scrolls(y=30) + wings('silver', -4, .46) + plaque('cloud', 'crimson', 'gold', crown(), .54),
    wings('gold', -4) + plaque('bell', 'cinnabar', 'gold', dragon('gold'), .54),
    at(0, -8, flames(), 1.1) + wings('iron') + at(0, 8, plaque('tablet', 'black', 'gold', dragon('cinnabar', 'gold'))),
    hoop(0, -8, 44, 6, 'gold') + wings('white', 0, .62)
           + at(0, 6, plaque('flower', 'frost', 'gold', bird('white')), .92),
    at(0, -4, sun(), 1.06) + wings('pearl', 4, .62) + clouds(y=42)
    + at(0, 4, plaque('round', 'navy', 'gold', crown(stone='frost')), .84),
)


def offering(grade):
    """An altar bowl: the higher the grade, the finer the metal and the gift."""
    metal, gift = {'C': ('stone', at(0, 6, leaf(), .8)), 'B': ('bronze', peach()), 'A': ('silver', lotus('amber')),
                   'S': ('gold', flame()), 'SS': ('gold', flame('amethyst', '#EEDFFF'))}[grade.letter]
    return ((wings('amethyst', 10, .5) if grade.letter == 'SS' else '') + at(0, -24, gift, .62)
            + at(0, 16, cauldron(metal), .8) + jewel(0, 23, 9, grade.material, 4))


def sprites():
    def small(name, art, density=.7):
        return icon(name, shining(art, scale=1.08), density)

    for kind, art in STATS.items():
        yield small(f'Stat_{kind}', art)
    for element, look in ELEMENTS.items():
        yield small(f'{element}Icon', medal(*look, rim='silver'))
    for kind, look in BLESSINGS.items():
        yield small(f'AdsIcon_{kind}', medal(*look), .85)
    for row, device in zip(rows('SoleStat'), RUNES, strict=True):
        yield small(f'Rune_{row["ItemID"]}', rune(device, GRADES[row['Grade']]), .85)
    for number, (material, device) in enumerate(SPIRITS, 1):
        yield small(f'Pagi{number}', at(0, 0, flame(material, tone(material, 'light')), 1.08) + at(0, 12, device, .62))
    for number, art in enumerate(BOOKS, 1):
        yield small(f'Book0{number}', art)
    for number, (coat, device) in enumerate(HORSE_TRAINING, 1):
        yield small(f'HorseStat_0{number}', at(-6, -6, horse(coat), .9) + corner(device, .52))
    for number, art in enumerate(OFFICES):
        yield icon(f'Rank_{number}', shining(art, sparks=max(number - 6, 0)))
    for letter in 'C', 'B', 'A', 'S', 'SS':
        yield icon(f'PrayImage_{letter}', shining(offering(GRADES[letter]), GRADES[letter].light), 1.25)
