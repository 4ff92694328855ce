"""The game's name, written with a brush and cast in gold, and the seal beside it."""
import math

from art.brush import line
from art.sprite import Sprite
from art.svg import at, effect, filtered, gradient
from art.ui.paint import box, fill, merge, stroke, tinted


def across(x0, y0, x1, y1, width=31):
    """A stroke is a list of x, y, width."""
    return [(x0 - 6, y0 + 9, 6), (x0 + 8, y0 + 1, width * 1.12), ((x0 + x1) / 2, (y0 + y1) / 2 + 2, width * .86),
            (x1 - 16, y1 - 1, width * 1.22), (x1 + 8, y1 + 10, width * .5), (x1 + 12, y1 + 16, 3)]


def down(x0, y0, x1, y1, width=33):
    return [(x0 - 10, y0 - 8, 5), (x0, y0 + 6, width * 1.2), ((x0 * 2 + x1) / 3, (y0 * 2 + y1) / 3, width * .92),
            ((x0 + x1 * 2) / 3, (y0 + y1 * 2) / 3, width * .9), (x1, y1 - 14, width * .62), (x1 - 6, y1 + 10, 3)]


def ring(x, y, across_radius, down_radius, width):
    angles = [math.radians(-70 - i * 31) for i in range(13)]
    return [(x + across_radius * math.cos(angle), y + down_radius * math.sin(angle),
             width * (1 + .22 * math.cos(angle + 2.2))) for angle in angles]


# Where each letter begins, its size, and its strokes.
LETTERS = {
    '군': (0, 1, [[(30, 44, 4), (42, 34, 34), (100, 30, 26), (152, 22, 42), (166, 38, 38), (156, 70, 26), (136, 100, 3)],
                 across(-6, 122, 196, 110), [(106, 112, 20), (110, 136, 30), (102, 158, 22)],
                 [(38, 150, 4), (52, 162, 36), (49, 188, 30), (64, 207, 34), (112, 209, 27), (164, 202, 38),
                  (192, 176, 3)]]),
    '주': (212, 1, [across(34, 36, 162, 26), [(108, 30, 18), (94, 64, 30), (62, 94, 22), (14, 118, 2)],
                   [(100, 62, 12), (128, 80, 28), (164, 98, 38), (192, 112, 3)], across(-4, 148, 198, 136),
                   [(96, 140, 8), (106, 156, 36), (105, 190, 28), (104, 222, 20), (98, 262, 2)]]),
    '의': (424, .86, [ring(72, 74, 44, 44, 26), across(0, 176, 140, 164), down(172, 22, 170, 224)]),
    '행': (650, 1, [[(52, 18, 6), (64, 14, 28), (88, 16, 28), (104, 24, 4)], across(18, 54, 122, 48, 27),
                   ring(70, 98, 30, 26, 22), down(142, 30, 140, 150, 28), [(142, 84, 18), (160, 82, 22), (178, 82, 18)],
                   down(182, 12, 180, 160, 32), ring(112, 190, 44, 28, 26)]),
    '진': (858, 1, [across(20, 38, 130, 30), [(86, 34, 18), (76, 70, 30), (48, 102, 22), (2, 128, 2)],
                   [(82, 70, 12), (106, 90, 28), (130, 108, 36), (152, 124, 3)],
                   [(160, 2, 4), (174, 18, 40), (171, 70, 30), (170, 120, 28), (160, 164, 2)],
                   [(42, 152, 4), (55, 164, 36), (52, 190, 30), (68, 208, 34), (130, 212, 26), (200, 204, 34),
                    (262, 184, 22), (306, 150, 2)]]),
}


def _roughened(frequency, depth):
    return (f'<feTurbulence type="fractalNoise" baseFrequency="{frequency}" numOctaves="3" seed="3"/>'
            f'<feDisplacementMap in="SourceGraphic" scale="{depth}" xChannelSelector="R" yChannelSelector="G" '
            'result="shape"/>')


_GOLD = gradient([(0, '#FFF6CE'), (.35, '#F7D070'), (.55, '#E39A34'), (.62, '#FBDD8E'), (1, '#C4701F')], x2=0, y2=230,
                 absolute=True)
_CAST = effect(
    _roughened(.05, 4) + '<feGaussianBlur stdDeviation="3.2"/>'
    '<feSpecularLighting surfaceScale="7" specularConstant="1.25" specularExponent="26" lighting-color="#FFF8E0">'
    '<feDistantLight azimuth="240" elevation="40"/></feSpecularLighting>'
    '<feComposite in2="shape" operator="in" result="light"/>'
    '<feOffset in="shape" dx="-4" dy="-7"/><feGaussianBlur stdDeviation="3" result="lit"/>'
    '<feComposite in="shape" in2="lit" operator="out"/>' + tinted(.35, .08, .02, .85, 'shade')
    + '<feMorphology in="shape" operator="dilate" radius="7"/><feGaussianBlur stdDeviation="2"/>'
    + tinted(.12, .04, .03, 6, 'edge', -1.6) + '<feOffset dy="10"/><feGaussianBlur stdDeviation="9" result="shadow"/>'
    + merge('shadow', 'edge', 'shape', 'shade', 'light'), 20)
_STAMPED = effect(_roughened(.07, 5) + '<feOffset dy="5"/><feGaussianBlur stdDeviation="4"/>'
                  + tinted(.05, .02, .03, .8, 'shadow') + merge('shadow', 'shape'), 20)


def lettering():
    def written(strokes):
        return ''.join(line([(x, y, False) for x, y, _ in marks], [width for *_, width in marks], _GOLD, steps=8)
                       for marks in strokes)

    return filtered(_CAST, ''.join(at(x, 200 - 200 * size, written(strokes), size)
                                   for x, size, strokes in LETTERS.values()))


def seal():
    words = ''.join(f'<text x="42" y="{y}" text-anchor="middle" font-family="NanumMyeongjo" font-weight="bold" '
                    f'font-size="50" fill="#F4E0C0" stroke="#F4E0C0" stroke-width="1.6">{letter}</text>'
                    for letter, y in (('천', 60), ('하', 114)))
    return at(0, 0, filtered(_STAMPED, fill(box(0, 0, 84, 132, 14), '#C8402E')
                             + stroke(box(0, 0, 84, 132, 14, 9), '#F4E0C0', 4) + words), turn=5)


def sprites():
    yield Sprite('login-title', lettering(), (1200, 280), (-20, -10), free=40)
    yield Sprite('login-seal', seal(), (100, 144), (-14, -2), free=20)
