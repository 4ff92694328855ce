"""The pictures of what the shop sells."""
from art.brush import glow, spark
from art.icons.goods import BRACELET, NECKLACE, RING, gold, silk, ticket
from art.icons.icon import shining
from art.motifs.arms import banner, crown, cuirass, fan, helmet, sword
from art.motifs.basics import mirrored
from art.motifs.beasts import feather
from art.motifs.gifts import bundle, chest, tiered_box
from art.motifs.nature import bolt, flame
from art.motifs.ornaments import wings
from art.motifs.things import book, cauldron, diamond, lantern, pouch, scroll
from art.sprite import Sprite
from art.svg import at


def heap(rows, y, scale=.3):
    """Diamonds piled up from y; the lowest row has as many as there are rows."""
    step = 78 * scale
    return ''.join(at((i - row / 2) * step, y - (rows - 1 - row) * step * .6, diamond(), scale,
                      (i * 37 + row * 53) % 50 - 25)
                   for row in range(rows) for i in range(row + 1))


PICTURES = {
    'Dia_1': at(-22, 16, diamond(), .44, -18) + at(10, 2, diamond(), .72, 10),
    'Dia_2': heap(3, 26, .4),
    'Dia_3': heap(2, -26) + at(0, 8, pouch('azure', at(0, 14, diamond(), .42)), .9) + at(38, 40, diamond(), .3, 20),
    'Dia_4': heap(3, -14) + at(0, 8, cauldron('silver'), .94),
    'Dia_5': chest('azure', contents=heap(3, -6)) + mirrored(at(44, 42, diamond(), .3, 20)),
    'Dia_6': wings('gold', -12) + chest('crimson', contents=heap(3, -6) + at(0, -34, crown(stone='diamond'), .44))
             + ''.join(at(x, 44, diamond(), .32, x) for x in (-46, 46, -24, 24)),
    'Chest': chest(contents=at(-14, -16, gold(), .6) + at(22, -12, diamond(), .42, 16)),
    'Officer': mirrored(at(24, -8, banner('azure'), .66, 14)) + at(0, 2, helmet('gold'), .86)
               + at(26, 34, ticket('azure', helmet(), True), .44),
    'Gear': chest('iron', contents=at(-16, -18, sword(), .66, -22) + at(20, -16, NECKLACE, .5))
            + at(-36, 36, RING, .4) + at(34, 38, BRACELET, .42),
    'Skill': at(-20, -10, book('azure', bolt()), .72, -16) + at(20, -10, book('jade', fan()), .72, 16)
             + at(0, 22, scroll(device=flame()), .72),
    'Costume': at(28, -16, feather(), .7) + at(-4, -2, cuirass('crimson'), .88) + at(-28, 30, silk(), .5),
    'Gift': at(-32, -20, lantern(), .56) + at(14, 0, tiered_box(), .86) + at(-26, 28, bundle('jade'), .56),
    'Newbie': at(14, -12, banner(), .8) + at(-4, 14, bundle('azure'), .74) + at(34, 34, gold(), .42),
}


def sprites():
    for name, art in PICTURES.items():
        shown = glow(0, 0, 62, '#FFE9A8', .6) + shining(art) + spark(44, -40, 9) + spark(-46, -22, 6)
        yield Sprite(f'Shop_{name}', at(0, 0, shown, 1.8), (240, 240), (-120, -120), density=.8)
