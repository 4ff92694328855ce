"""The lord rides ahead; behind him march the officers under the banners of the four countries."""
from art.brush import glow, line, oval, solid
from art.curves import scatter
from art.figures import parts
from art.figures.posing import arranged, build_of, stance_of
from art.figures.recipe import measures, recipe
from art.grades import COUNTRIES
from art.login.land import LEFT
from art.motifs.basics import slab, tassel
from art.svg import at, effect, filtered
from art.ui.paint import merge, tinted
from art.ui.signs import sign

STRIDE = {'leg_l': [40], 'shin_l': [-26], 'leg_r': [-30], 'shin_r': [-8], 'cape': [-30], 'tail': [-26]}
TROT = {'hf_l': [62], 'hf2_l': [-70], 'hf_r': [24], 'hf2_r': [-24], 'hb_l': [-26], 'hb_r': [-12], 'h_neck': [-8],
        'h_head': [10], 'h_tail': [-24], 'cape': [-46], 'tail': [-46]}
# Back to front: the officer's number, x, y of his feet, size.
OFFICERS = (('3021', -250, 842, .88), ('1024', 40, 838, .88), ('2027', 340, 836, .92), ('2029', 690, 838, .94),
            ('2026', -100, 852, .94), ('4030', 190, 852, .96), ('3029', 520, 856, 1), ('2028', 880, 856, 1.04))
BANNERS = (('Gun', 345, 400, 14), ('Oh', 540, 364, -10), ('Chok', 735, 400, 12), ('Wee', 935, 364, -8))

_DUSK = effect('<feColorMatrix values=".92 0 0 0 .02 0 .8 0 0 .01 0 0 .82 0 .04 0 0 0 1 0" result="warm"/>'
               '<feOffset in="SourceAlpha" dx="-4" dy="4"/><feGaussianBlur stdDeviation="1.2" result="inner"/>'
               '<feComposite in="SourceAlpha" in2="inner" operator="out"/>' + tinted(1, .8, .45, 1, 'rim')
               + merge('warm', 'rim'), 5)


def banner(country, lift):
    """Blown back from its pole, whose top is at 0,0."""
    cloth = (f'0,16! -50,{4 + lift / 2} -100,{24 + lift} -152,{12 + lift}! -150,{60 + lift} -180,{104 + lift}! '
             f'-144,{112 + lift}! -146,{142 + lift}! -100,{158 + lift} -50,{140 + lift / 2} 0,150!')
    return (solid(slab(3, 220, 8, 440), 'wood', core=2)
            + solid(cloth, COUNTRIES[country], edge=6, folds='-40,10 -34,80 -42,140|-124,20 -130,90 -122,150',
                    shade='-40,-20 -32,70 -42,170 -66,170 -60,70 -70,-20')
            + sign(country.lower(), -118, 42 + lift / 2, 76) + solid('3,-44! 13,-14 3,4! -7,-14', 'gold')
            + tassel(3, 6, length=26))


def _standing(drawing, x, y, size):
    return oval(x, y + 4, 110 * size, 12, '#0A0610', .6) + filtered(_DUSK, at(x, y, drawing.art, size, mirror=True))


def _grass(x):
    height, lean = scatter(x, 36, 76), scatter(x + 1, 20, 50)
    return at(x, scatter(x + 2, 862, 900), ''.join(
        line(f'{i * 9},6 {i * 13 + lean * .4},{-height / 2} {i * 22 + lean},{-height * (1 - abs(i) * .16)}', (9, 7, 0),
             '#150D17') for i in range(-2, 3)))


def march():
    stances = measures('stance')
    art = filtered(_DUSK, ''.join(at(x, y, banner(country, lift)) for country, x, y, lift in BANNERS))
    for number, *place in OFFICERS:
        officer = recipe('officer', number)
        art += _standing(arranged(parts.figure(officer), stances[stance_of(officer)] | STRIDE, build_of(officer)),
                         *place)
    lord = recipe('lord', 'rank6')
    rider = parts.figure(lord) | parts.horse(recipe('horse', 'Horse_5'))
    art += _standing(arranged(rider, stances['raise'] | stances['seat'] | TROT, build_of(lord)), 1210, 856, 1.16)
    sparks = ((scatter(i, LEFT, 1460), scatter(i + 70, 380, 880), scatter(i + 140, 1.2, 2.6)) for i in range(50))
    return (art + ''.join(_grass(x) for x in range(LEFT, 1400, 74))
            + ''.join(glow(x, y, size * 4, '#FF9A3C', .6) + oval(x, y, size, colour='#FFE9B0')
                      for x, y, size in sparks))
