"""The lord rides ahead; behind him march the officers under the banners of the four countries."""
from art.brush import oval, solid
from art.curves import scatter
from art.figures import parts
from art.figures.posing import arranged, build_of, stance_of
from art.figures.recipe import measures, recipe
from art.grades import COUNTRIES
from art.login.land import LEFT, grass, layer, lit
from art.motifs.basics import slab, tassel
from art.svg import at, reused
from art.ui.signs import sign

STRIDE = {'leg_l': [40], 'shin_l': [-26], 'leg_r': [-30], 'shin_r': [-8], 'cape': [-30], 'tail': [-26]}
REARING = {'saddle': [19], 'h_front': [5], 'hf_l': [74], 'hf2_l': [-84], 'hf_r': [44], 'hf2_r': [-80], 'hb_l': [-50],
           'hb2_l': [14], 'hb_r': [8], 'hb2_r': [-22], 'h_neck': [-24], 'h_head': [8], 'h_tail': [-56], 'body': [-17],
           'head': [1], 'cape': [-50], 'tail': [-40]}
# Back to front: the officer's number, x, y of his feet, size.
OFFICERS = (('3021', -240, 846, .86), ('2027', 270, 842, .86), ('2029', 660, 846, .9), ('2026', -80, 856, .9),
            ('4030', 110, 858, .92), ('3029', 470, 860, .94), ('2028', 880, 860, 1))
BANNERS = (('Gun', 215, 372, 14), ('Oh', 440, 352, -10), ('Chok', 650, 380, 12), ('Wee', 1000, 372, -8))
SUNLIGHT = 1, .8, .45


def banner(country, lift):
    """Blown back from its pole, whose top is at 0,0."""
    cloth = (f'0,16! -50,{4 + lift / 2} -100,{24 + lift} -152,{12 + lift}! -150,{60 + lift} -180,{104 + lift}! '
             f'-144,{112 + lift}! -146,{142 + lift}! -100,{158 + lift} -50,{140 + lift / 2} 0,150!')
    return (solid(slab(3, 232, 8, 464), 'wood', core=2)
            + solid(cloth, COUNTRIES[country], edge=6, folds='-40,10 -34,80 -42,140|-124,20 -130,90 -122,150',
                    shade='-40,-20 -32,70 -42,170 -66,170 -60,70 -70,-20')
            + sign(country.lower(), -118, 42 + lift / 2, 76) + solid('3,-44! 13,-14 3,4! -7,-14', 'gold')
            + tassel(3, 6, length=26))


def _near(art):
    return lit(art, (.92, .8, .82), (.02, .01, .04), SUNLIGHT)


def _standing(drawing, x, y, size):
    return oval(x, y + 4, 110 * size, 12, '#0A0610', .6) + _near(at(x, y, drawing.art, size, mirror=True))


def _striding(figure):
    return arranged(parts.figure(figure), measures('stance')[stance_of(figure)] | STRIDE, build_of(figure))


def _rider():
    """In the armour of a conqueror, but with his face free."""
    face, armour, stances = recipe('lord', 'rank6'), recipe('lord', 'rank8'), measures('stance')
    drawings = (parts.head(face) | parts.trunk(armour.choosing(cape='short')) | parts.legs(armour) | parts.weapons(face)
                | parts.horse(recipe('horse', 'Horse_5')))
    return arranged(drawings, stances['raise'] | stances['seat'] | REARING, build_of(face) | {'head': .92})


def army():
    """Ranks of spears that come down from the mountains."""
    soldier = reused(_striding(recipe('monster', '801')).art)
    return ''.join(lit(''.join(at(x + scatter(x, -8, 8), y - (last - x) * slope, soldier, size, mirror=True)
                               for x in range(LEFT, last, step)), (.2, .14, .14), veil, SUNLIGHT, 2)
                   for y, slope, last, step, size, veil in ((826, .13, 1090, 44, .3, (.42, .22, .24)),
                                                            (842, .06, 1060, 70, .48, (.24, .12, .18))))


def march():
    return (_near(''.join(at(x, y, banner(country, lift)) for country, x, y, lift in BANNERS))
            + ''.join(_standing(_striding(recipe('officer', number)), *place) for number, *place in OFFICERS)
            + _standing(_rider(), 1310, 842, 1.1) + grass(LEFT, 1440))


def sprites():
    yield layer('login-march', march(), 1)
