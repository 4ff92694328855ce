"""Tablets of office and passage: each outline has room for a device in its middle."""
from art.brush import glow, solid
from art.curves import circle, polar, symmetric
from art.motifs.basics import ball, hoop, slab, tassel, tone
from art.svg import at

OUTLINES = {
    'tag': symmetric('0,-46! 16,-46! 29,-32! 29,42! 0,42!'),
    'round': circle(0, 0, 41),
    'tablet': symmetric('0,-50! 14,-40 36,-38! 34,30! 0,44!'),
    'octagon': slab(0, 0, 82, 82, 24),
    'cloud': symmetric('0,-48 14,-44 19,-36! 35,-37 42,-25 35,-14! 35,24! 41,32 33,42 18,38! 0,45!'),
    'bell': symmetric('0,-46 22,-40 31,-14 34,18 45,36! 22,36 0,44!'),
    'pennant': symmetric('0,-42! 38,-42! 36,0 38,48! 18,36! 0,46!'),
    'fan': symmetric('0,-38 30,-33 54,-16! 24,36! 0,30'),
    'flower': [(*polar(36 if i % 3 == 0 else 45, i * 20), i % 3 == 0) for i in range(18)],
}


def plaque(outline, material, rim, device, scale=.58):
    light = glow(0, 0, 36, tone(material, 'light'), .7)
    return solid(OUTLINES[outline], material, edge=5, border=rim, marks=light, ink=2.4) + at(0, 0, device, scale)


def hung(art, cord='crimson'):
    """With a loop above and a tassel below."""
    return hoop(0, -46, 7, 5, cord, ink=1.6) + tassel(0, 39, cord, 17) + at(0, 0, art, .92) + ball(0, -40, 4.5, 'gold')
