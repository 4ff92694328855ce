"""What lies behind the land at dawn and by night, and the dark earth below it. Soft things need few pixels."""
from art.brush import glow
from art.land.props.air import moon
from art.login.land import EARTH, FOOT, band, haze, layer, lit
from art.svg import at
from art.ui.paint import fill, ramp

SUN, MOON = (1310, 505), (1700, 190)
_CLOUDS = '.0018 .014'
_EARTH = fill(band(FOOT - 30, 1110 - FOOT), ramp(f'{EARTH} 0 {EARTH} .15 #0E0810 1'))


def dawn():
    return (fill(band(0, 1080), ramp('#161A2E 0 #37294A .2 #7E3B44 .38 #D2693A .52 #FFC878 .66'))
            + haze(-200, 900, '#FFB880', .3, _CLOUDS) + glow(*SUN, 620, '#FF9A50', .7) + glow(*SUN, 330, '#FFDC90', 1)
            + _EARTH)


def night():
    return (fill(band(0, 1080), ramp('#0C0E26 0 #1E2656 .3 #4A4C8A .55 #9A6A8A .72')) + glow(*MOON, 340, '#B8C8F0', .55)
            + haze(60, 480, '#8C9CCC', .35, _CLOUDS) + _EARTH)


def sprites():
    yield layer('login-sky', dawn(), .2)
    yield layer('loading-sky', night(), .15)
    yield layer('loading-moon', lit(at(*MOON, moon().art, .5), (.7, .66, .56), (.3, .3, .28)), .8)
