"""What both scenes share: mountains, mist and grass, on a canvas whose middle is that of a screen 1920 wide."""
import math

from art.brush import line
from art.curves import scatter
from art.sprite import Sprite
from art.svg import at, blurred, clipped, define, effect, filtered
from art.ui.paint import box, fill, merge, ramp, stroke, tinted

LEFT, WIDTH = -320, 2560
FOOT = 880  # below it there is only dark earth, which the sky's layer brings
EARTH = '#181020'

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


def layer(name, art, density):
    """All layers have the whole canvas as their box, so they stay together on any screen; only their paint is kept."""
    return Sprite(name, art, (WIDTH, 1080), (LEFT, 0), density=density)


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


def grounded(art, rim, knolls):
    """A land behind the dark brow of a hill, cut off at FOOT."""
    hill = ridge(846, knolls, 14)
    return clipped(band(0, FOOT - 12), art) + clipped(band(0, FOOT), fill(hill, EARTH) + stroke(hill, rim, 3, .55))


def grass(left, right):
    def tuft(x):
        height, lean = scatter(x, 40, 84), scatter(x + 1, 20, 50)
        return ''.join(line(f'{i * 9},6 {i * 13 + lean * .4},{-height / 2} '
                            f'{i * 22 + lean},{-height * (1 - abs(i) * .16)}', (9, 7, 0), EARTH) for i in range(-2, 3))

    return ''.join(at(x, scatter(x + 2, 864, 892), tuft(x)) for x in range(left, right, 84))


def lit(art, shares, veil=(0, 0, 0), rim=None, width=4):
    """Art in the light of the hour: shares of its red, green and blue, a veil of air, a rim at the upper right."""
    (red, green, blue), (add_red, add_green, add_blue) = shares, veil
    steps = (f'<feColorMatrix values="{red} 0 0 0 {add_red} 0 {green} 0 0 {add_green} 0 0 {blue} 0 {add_blue} '
             '0 0 0 1 0" result="toned"/>')
    if rim:
        steps += (f'<feOffset in="SourceAlpha" dx="{-width}" dy="{width}"/>'
                  '<feGaussianBlur stdDeviation="1.2" result="inner"/>'
                  '<feComposite in="SourceAlpha" in2="inner" operator="out"/>' + tinted(*rim, 1, 'rim')
                  + merge('toned', 'rim'))
    return filtered(effect(steps, 5), art)
