"""Mountains at dawn and by night, on a canvas whose middle is that of a screen 1920 wide."""
import math

from art.brush import glow, line, oval
from art.curves import moved, scatter, symmetric
from art.svg import at, blurred, clipped, define, effect, filtered, radial
from art.ui.paint import box, disc, fill, ramp, stroke

LEFT, WIDTH = -320, 2560

# From far to near: the height of the foot, and the peaks as x, height, half width.
RANGES = (
    (600, ((-230, 300, 140), (120, 250, 150), (330, 170, 120), (560, 110, 160), (900, 60, 200), (1560, 150, 150),
           (1760, 290, 150), (1930, 200, 120), (2150, 330, 150))),
    (690, ((-300, 220, 130), (-20, 330, 200), (210, 240, 110), (420, 130, 130), (760, 60, 300), (1480, 70, 160),
           (1700, 200, 130), (1900, 360, 150), (2210, 250, 150))),
    (780, ((-200, 340, 140), (60, 300, 120), (330, 150, 160), (700, 60, 200), (1600, 110, 200), (1860, 300, 130),
           (2090, 220, 150))),
)
_ROCK = effect('<feTurbulence type="fractalNoise" baseFrequency=".02 .011" numOctaves="4" seed="8"/>'
               '<feDiffuseLighting surfaceScale="18" diffuseConstant="1.15" lighting-color="#FFF">'
               '<feDistantLight azimuth="-40" elevation="50"/></feDiffuseLighting>', 0)
_BANDED = define('<mask id="ID" maskContentUnits="objectBoundingBox">'
                 + fill(box(0, 0, 1, 1), ramp('#FFFFFF00 0 #FFFFFF .5 #FFFFFF00 1')) + '</mask>')


def band(top, height):
    return box(LEFT, top, WIDTH, height)


def _noise(position):
    cell, share = math.floor(position), position % 1
    return scatter(cell) + (scatter(cell + 1) - scatter(cell)) * share * share * (3 - 2 * share)


def ridge(foot, peaks, roughness=66):
    """The outline of mountains; their crags come from folded noise."""
    def top(x):
        height = max(peak / (1 + (1.7 * abs(x - middle) / half) ** 2.2) for middle, peak, half in peaks)
        crag = sum((1 - abs(2 * _noise(x / span + foot) - 1)) * span for span in (90, 42, 19, 8)) / 159
        return foot - height - (crag - .5) * roughness * (.35 + height / 260)

    return (f'M{LEFT - 100},1200L' + ' '.join(f'{x},{top(x):.0f}' for x in range(LEFT - 100, LEFT + WIDTH + 101, 5))
            + f'L{LEFT + WIDTH + 100},1200z')


def haze(top, height, colour, opacity, streaks='.0016 .009'):
    red, green, blue = (int(colour[i:i + 2], 16) / 255 for i in (1, 3, 5))
    mist = effect(f'<feTurbulence type="fractalNoise" baseFrequency="{streaks}" numOctaves="4" seed="5"/>'
                  f'<feColorMatrix values="0 0 0 0 {red:.2f} 0 0 0 0 {green:.2f} 0 0 0 0 {blue:.2f} 0 0 0 3.4 -1.4"/>',
                  0)
    return f'<g mask="{_BANDED}" opacity="{opacity}">{filtered(mist, fill(band(top, height), colour))}</g>'


def mountains(index, rock, mist):
    """A range dissolves downwards into its mist, as ink does on wet paper."""
    foot, peaks = RANGES[index]
    outline = ridge(foot, peaks)
    texture = f'<g style="mix-blend-mode:soft-light" opacity=".45">{filtered(_ROCK, fill(band(200, 700), rock))}</g>'
    return (clipped(outline, fill(outline, rock) + texture + at(0, 85, blurred(26, fill(outline, mist), 10)))
            + haze(foot - 60, 190, mist, .7))


def tower(colour, light):
    """A gate tower with lit windows, standing on 0,0."""
    roof = symmetric('0,-42! 45,-42! 72,-18 114,-10! 90,8! 0,8!')
    art = fill(symmetric('0,-62! 94,-62! 112,0! 0,0!'), colour)
    for y, scale in (-62, 1), (-144, .78):
        windows = ''.join(fill(box(x - 8, -34, 16, 25), light) for x in (-50, -17, 17, 50))
        art += at(0, y, fill(box(-76, -50, 152, 52), colour) + windows + fill(moved(roof, 0, -48), colour)
                  + line('-114,-58 -72,-66 -45,-90! 45,-90', (0, 4, 4, 3), light, .45), scale)
    return art


def _birds():
    return ''.join(at(1500 + i * 46 + scatter(i, 0, 30), 400 - i * 12 + scatter(i + 9, 0, 40),
                      line('-16,-2 -7,-7 0,0! 8,-8 17,-5', (0, 3, 4, 3, 0), '#3A1C2C'), scatter(i, .7, 1.1))
                   for i in range(5))


def _ground(rim):
    hill = ridge(838, [(1240, 26, 800)], 14)
    return (fill(hill, '#1C1220') + stroke(hill, rim, 3, .55)
            + fill(band(840, 240), ramp('#140C1800 0 #140C18CC .4 #0E0810 1')))


def dawn():
    sun = radial([(0, '#FFFDF0'), (.27, '#FFF2C4'), (.29, '#FFDC90', .7), (.55, '#FFB060', .3), (1, '#FF9A50', 0)])
    return (fill(band(0, 1080), ramp('#161A2E 0 #37294A .2 #7E3B44 .38 #D2693A .52 #FFC878 .66'))
            + haze(-200, 900, '#FFB880', .3, '.0018 .014') + fill(disc(1250, 540, 520), sun)
            + mountains(0, '#B4604E', '#F7B873') + mountains(1, '#7C4050', '#E89A66')
            + at(1630, 726, tower('#4A2840', '#FFC878')) + mountains(2, '#4C2B42', '#B9644E') + _birds()
            + haze(700, 190, '#FFD69E', .8) + _ground('#F0A060'))


def night():
    stars = ''.join(oval(scatter(i, LEFT, LEFT + WIDTH), scatter(i + 300, 0, 460), scatter(i + 600, 1.6, 3.4),
                         colour='#FFF3D2', opacity=scatter(i + 900, .3, .9)) for i in range(110))
    return (fill(band(0, 1080), ramp('#090B1A 0 #171D3C .3 #33406A .6')) + stars + glow(1380, 270, 330, '#B8C8F0', .4)
            + fill(disc(1380, 270, 92), '#F4EED8') + haze(120, 420, '#8C9CCC', .35, '.0018 .014')
            + mountains(0, '#2C3660', '#56669A') + mountains(1, '#1F2548', '#414E80')
            + at(1630, 726, tower('#12152C', '#FFC060')) + mountains(2, '#151833', '#2C3560') + _ground('#7080B8'))
