"""The land of the login screen: the sun rises beside a walled city."""
from art.brush import line
from art.curves import scatter
from art.land.props.buildings import gate_tower, wall
from art.login.land import LEFT, WIDTH, grass, grounded, haze, layer, lit, mountains
from art.login.logotype import lettering, seal
from art.login.march import SUNLIGHT, army, march
from art.login.skies import SUN, dawn
from art.svg import at, document
from art.ui.paint import disc, fill, ramp


def _birds():
    return ''.join(at(1600 + i * 46 + scatter(i, 0, 30), 350 - i * 12 + scatter(i + 9, 0, 40),
                      line('-16,-2 -7,-7 0,0! 8,-8 17,-5', (0, 3, 4, 3, 0), '#2A1626'), scatter(i, .7, 1.1))
                   for i in range(5))


def land():
    city = ''.join(at(x, 0, wall().art) for x in (-380, 380, 700, 1020)) + gate_tower().art
    return grounded(
        fill(disc(*SUN, 186), ramp('#FFFDF0 0 #FFF2C4 .5 #FFD488 1')) + mountains(0, '#B4604E', '#F7B873')
        + mountains(1, '#7C4050', '#E89A66') + mountains(2, '#4C2B42', '#B9644E') + _birds()
        + lit(at(1740, 818, city, .56), (.5, .34, .3), (.16, .08, .15), SUNLIGHT, 2) + army()
        + haze(730, 190, '#FFD69E', .7), '#F0A060', [(1260, 22, 420)]) + grass(1440, LEFT + WIDTH)


def sprites():
    yield layer('login-land', land(), .62)


def sheets():
    title = at(350, 56, lettering()) + at(1552, 70, seal())
    yield 'whole', document(WIDTH, 1080, dawn() + land() + march() + title, .75, (LEFT, 0))
