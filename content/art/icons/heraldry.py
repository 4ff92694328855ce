"""Flags and the marks that are laid on them. A mark is cast in one metal, so that it shows on every flag."""
from art.brush import brocade, fill, solid
from art.curves import symmetric
from art.icons.icon import icon, shining
from art.materials import INK, MATERIALS
from art.motifs import arms, beasts, nature, things
from art.motifs.basics import ball, mirrored, slab, tassel, tone
from art.sprite import Sprite
from art.svg import at, document, effect, filtered

# The cloth of each flag, and the right half of its lower edge.
FLAGS = (
    ('crimson', '46,66! 0,46!'), ('azure', '46,42! 0,70!'), ('jade', '46,36 34,60 0,68'),
    ('amethyst', '46,66! 24,50! 0,70!'), ('black', '46,62! 28,62! 28,50! 10,50! 10,66! 0,66!'),
    ('bay', '46,48! 38,62 24,56! 14,66 0,70!'),
)
PLAYER_MARKS = (
    at(0, 0, arms.sword(), .96, 42), nature.wave('white'), nature.mountain('silver'), nature.flame('gold'),
    beasts.claws(),
    arms.crown(), nature.crescent(), nature.starlight(), nature.blossom(), beasts.horse('white'), beasts.tiger('white'),
    beasts.dragon('silver'),
)
GUILD_MARKS = (
    beasts.dragon('gold'), beasts.tiger('gold'), beasts.bird('gold'), beasts.turtle('gold'), beasts.lion(),
    beasts.wolf(),
    beasts.ox('gold'), beasts.horse('gold'), beasts.snake('gold'), beasts.carp('gold'), beasts.demon('gold'),
    beasts.cicada('gold'), beasts.eye(), beasts.wing('gold'), beasts.feather('gold'), arms.crossed(arms.sword()),
    arms.crossed(arms.spear()), at(0, 4, arms.halberd(), .86), arms.axe(), arms.bow('gold'), arms.shield('steel'),
    arms.helmet(), arms.fist(), arms.fan(), arms.drum('gold'), arms.gate('gold'), arms.wheel('gold'), arms.horseshoe(),
    nature.sun(), nature.bolt(), nature.cloud(), nature.gust(), nature.snowflake(), nature.comet(), nature.lotus(),
    nature.peach(), nature.bamboo('gold'), nature.taiji(dark='iron'), things.coin(), things.cup(),
    things.cauldron('gold'),
    things.gourd('gold'), things.lantern('gold'), things.trigrams(),
)


def _cast_in(material, art):
    """Keeps only the lightness of art and gives it the tones of one material."""
    shadow, base, light, glint = MATERIALS[material]
    ramp = INK, INK, shadow, base, base, light, glint
    curves = ''.join(f'<feFunc{channel} type="table" tableValues="'
                     + ' '.join(f'{int(colour[i:i + 2], 16) / 255:.2f}' for colour in ramp) + '"/>'
                     for channel, i in (('R', 1), ('G', 3), ('B', 5)))
    return filtered(effect(f'<feColorMatrix type="saturate" values="0"/><feComponentTransfer>{curves}'
                           '</feComponentTransfer>'), art)


def flag(material, hem):
    cloth = symmetric(f'0,-58! 46,-58! {hem}')
    return (mirrored(tassel(56, -44, 'gold', 26))
            + solid(cloth, material, edge=5, marks=fill(cloth, brocade(tone(material, 'light'))), core=9)
            + solid(slab(0, -60, 112, 10), 'wood', core=2) + ball(-56, -60, 7, 'gold') + ball(56, -60, 7, 'gold'))


def sprites():
    for number, look in enumerate(FLAGS, 1):
        yield Sprite(f'Flag_{number}', shining(flag(*look)), (136, 152), (-68, -74))
    for prefix, metal, marks in ('Mark', 'silver', PLAYER_MARKS), ('GuildMark', 'gold', GUILD_MARKS):
        for number, art in enumerate(marks, 1):
            yield icon(f'{prefix}_{number}', shining(_cast_in(metal, art), scale=1.1), .72)


def sheets():
    marks = [_cast_in('silver', art) for art in PLAYER_MARKS] + [_cast_in('gold', art) for art in GUILD_MARKS]
    yield 'flown', document(1920, 640, fill(slab(960, 320, 1920, 640, 0), '#2E1D18') + ''.join(
        at(72 + i % 14 * 136, 84 + i // 14 * 156, flag(*FLAGS[i % 6]) + at(0, -4, shining(art), .66))
        for i, art in enumerate(marks)))
