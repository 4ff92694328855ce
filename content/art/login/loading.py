"""What stands behind the bar while the game loads: the army's camp, on the night before the march."""
from art.brush import glow
from art.curves import scatter
from art.grades import COUNTRIES
from art.land.props.air import fire, sky_lantern
from art.land.props.buildings import palisade, tent
from art.land.props.plants import peach_tree
from art.land.props.things import brazier, war_drum
from art.login.land import LEFT, WIDTH, grass, grounded, haze, layer, lit, mountains
from art.login.march import banner
from art.svg import at, reused

MOONLIGHT = .72, .8, 1
FIRES = 250, 730, 1190, 1670


def _row(prop, y, scale, places):
    art = reused(prop.art)
    return ''.join(at(x, y + scatter(x, -5, 5), art, scale) for x in places)


def _lanterns():
    """They rise from the camp and drift towards the moon."""
    places = ((720, 540, .66), (1120, 520, .6), (850, 470, .5), (1240, 440, .46), (1010, 410, .4), (470, 440, .44),
              (610, 380, .32), (1150, 360, .28), (1380, 400, .38), (1490, 350, .28), (790, 345, .24), (1590, 420, .34))
    return ''.join(glow(x, y, 80 * size, '#FFA040', .5) + at(x, y, sky_lantern().art, size) for x, y, size in places)


def camp():
    far = _row(tent(), 742, .26, range(LEFT, LEFT + WIDTH, 118)) + _row(tent(), 776, .42, range(-250, 2300, 205))
    flags = ''.join(at(x, 500, banner(country, lift), .7)
                    for country, x, lift in zip(COUNTRIES, (400, 660, 1390, 1630), (-8, 12, -10, 14)))
    near = (_row(palisade(), 836, .6, range(LEFT, LEFT + WIDTH + 100, 170)) + flags
            + _row(tent(), 846, .8, (-190, 490, 1440, 2110)) + _row(tent(), 850, 1.2, [960])
            + _row(war_drum(), 848, .7, [1810]) + _row(peach_tree(), 856, .9, [50]) + _row(brazier(), 850, .8, FIRES))
    light = ''.join(glow(x, 710, 170, '#FF7A20', .4) for x in FIRES) + glow(960, 810, 120, '#FFA030', .7)
    return grounded(
        mountains(0, '#343E74', '#6A70AC') + mountains(1, '#232A58', '#585A94') + mountains(2, '#181B3C', '#4A4478')
        + _lanterns() + lit(far, (.3, .26, .3), (.1, .08, .2)) + haze(690, 170, '#B07890', .4)
        + lit(near, (.66, .5, .54), (0, 0, .05), MOONLIGHT, 2.5)
        + f'<g style="mix-blend-mode:screen">{light}</g>' + _row(fire(), 750, .56, FIRES),
        '#F0A060', [(960, 6, 800)]) + grass(LEFT, LEFT + WIDTH)


def sprites():
    yield layer('loading-camp', camp(), .62)
