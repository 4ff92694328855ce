"""What the interface stands on: windows, pages, plates and bands."""
from art.brush import oval
from art.sprite import Sprite
from art.svg import at, blurred, clipped, effect, filtered, radial
from art.ui.paint import EDGE, box, cast, corners, disc, fill, ramp, rays, shadow, stack, stroke

CLOUD = ('M0,44C26,46 34,38 30,26C24,8 48,-4 62,10C68,-14 108,-14 112,12C128,-2 152,8 146,28C144,40 164,44 196,42'
         'C176,54 146,54 120,52C90,58 40,58 0,44z')
_SWIRLS = ('M44,30C40,18 54,12 60,20C64,28 54,32 52,26M80,28C70,12 90,0 100,12C106,22 94,30 88,22'
           'M122,32C116,22 128,14 135,22C138,28 130,32 128,28')
LATTICE = 'M0,16H16V0M48,0V16H64M64,48H48V64M16,64V48H0M16,16L32,32L48,16M16,48L32,32L48,48M32,20V44M20,32H44'
_FIBRES = effect('<feTurbulence type="fractalNoise" baseFrequency=".03 .16" numOctaves="3" seed="7" '
                 'stitchTiles="stitch"/><feColorMatrix values="0 0 0 0 .5 0 0 0 0 .33 0 0 0 0 .14 0 0 0 .28 -.1"/>', 0)


def _pairs(places):
    return ' '.join(f'{x},{y}' for x, y in places)


def window(size):
    half = [(30, 0), (60, 0), (78, 0), (94, 0), (104, 10), (102, 21), (100, 32), (86, 35), (80, 27), (76, 21), (80, 14),
            (87, 16), (82, 8), (72, 11), (70, 19), (67, 27), (57, 28), (52, 23), (54, 33), (47, 39), (39, 37), (40, 38),
            (41, 39), (41, 41)]
    fitting = f'M0,0C{_pairs(half)} {_pairs((y, x) for x, y in half[-2::-1])} 0,0z'
    groove = stroke('M12,13H74C88,13 93,18 91,22M13,12V74C13,88 18,93 22,91', '#7A4E1C', 3)
    rivet = fill(disc(27, 27, 10), '#5A3512') + fill(disc(27, 26, 8), 'gold')
    return (shadow(size, size, 22, .7, 16)
            + stack(size, size, 22, (0, EDGE), (3, 'gold'), (10, EDGE), (13, 'lacquer-lit'), (25, EDGE),
                    (27, 'gold-soft'), (30, EDGE), (32, 'lacquer'))
            + corners(size, size, stroke(fitting, EDGE, 7))
            + cast(corners(size, size, fill(fitting, 'gold'), fill(fitting, 'gold-up')))
            + corners(size, size, groove + rivet))


def _board(width, height=104):
    end = [(62, 0), (44, 0), (46, 14), (32, 14), (16, 14), (14, 28), (18, 34), (6, 36), (0, height / 2 - 4),
           (0, height / 2)]
    left = end + [(x, height - y) for x, y in end[-2::-1]]
    return f'M62,0C{_pairs(left[1:])}H{width - 62}C{_pairs((width - x, y) for x, y in left[-2::-1])}z'


def title(width, paint='cinnabar'):
    """The name board that hangs over the top edge of a window."""
    board = _board(width)
    return (at(0, 12, blurred(6, fill(board, '#000000', .6))) + stroke(board, EDGE, 22)
            + cast(stroke(board, 'gold', 16)) + stroke(board, EDGE, 5) + fill(board, paint) + fill(board, 'sink', .35))


def page(size):
    """Parchment that carries lists and texts."""
    return (stack(size, size, -18, (0, EDGE), (3, 'gold-soft'), (6, '#5E4122'), (8, 'page'))
            + stroke(box(0, 0, size, size, -18, 16), '#A07F4A', 2, .55))


def row(size):
    """One entry of a list on a page."""
    return (fill(box(0, 5, size, size, -12), '#5E4122', .35)
            + stack(size, size, -12, (0, '#8E6B3C'), (2.5, 'parchment'))
            + stroke(box(0, 0, size, size, -12, 8), '#C9AC74', 2, .8))


def plate(width, height, radius=-14):
    """The ground of everything that lies over the fight: dark, see-through, with a thin gold line."""
    return (stack(width, height, radius, (0, 'night'))
            + stroke(box(0, 0, width, height, radius, 3), 'gold-soft', 2.5, .85))


def cover(size):
    """Lies over what is still locked; the lock and the condition go on top."""
    return fill(box(0, 0, size, size, -12), '#120B09', .78) + stroke(box(0, 0, size, size, -12, 6), 'iron', 2, .45)


def rail(width, height):
    """The ground of the main menu along the bottom of the screen."""
    bands = (10, height - 10, 'lacquer'), (0, 12, '#00000055'), (8, 9, EDGE), (10, 5, 'gold'), (22, 2, '#8F6124')
    return ''.join(fill(box(0, y, width, tall), paint) for y, tall, paint in bands)


def tooltip(width, height):
    tail = f'M42,{height - 5}L60,{height + 20}L78,{height - 5}'
    return (shadow(width, height, 14, .6, 8) + stroke(tail, EDGE, 6)
            + stack(width, height, 14, (0, EDGE), (3, 'gold-soft'), (6, 'lacquer'))
            + fill(tail, '#1E1412') + stroke(tail, '#8F6124', 3))


TOAST_ENDS = (220, 10, 220, 10)  # they fade; however long the text is, it stands on the solid middle


def toast(paint='ink-band', width=1000, height=84):
    return fill(box(0, 0, width, height), paint) + fill(box(0, 4, width, 3) + box(0, height - 7, width, 3), 'glint')


def fanfare(width, height):
    """The band behind a reward, across the whole screen, with light breaking out above it."""
    light = radial([(0, '#FFD98A', .8), (1, '#FFD98A', 0)])
    shafts = ''.join(fill(rays(width / 2, 0, 560, 180, count, share), light) for count, share in ((17, .2), (7, .2)))
    return (clipped(box(0, -200, width, 200), blurred(4, shafts) + oval(width / 2, 0, 520, 110, light))
            + fill(box(0, 0, width, height), 'veil') + fill(box(0, 0, width, 5) + box(0, height - 5, width, 5), 'glint')
            + fill(box(0, 12, width, 2) + box(0, height - 14, width, 2), 'glint', .5))


def cloud(x, y, scale, opacity=.34):
    return at(x, y, fill(CLOUD, '#C08A36', opacity) + stroke(_SWIRLS, '#F3D98B', 3, opacity * 1.5), scale)


def niche(width, height):
    """The place for a figure: a moon window onto far mountains, in dull gold on lacquer, a round stand at y 548."""
    middle = width / 2
    opening = disc(middle, 312, 166)
    ranges = (('40,380! 70,310 84,296! 98,240 116,226 132,270! 146,262 164,326! 220,350 280,330! 300,286 316,292! '
               '330,222 350,200 368,246! 384,250 430,380! 430,500! 40,500!', .4),
              ('40,420! 76,350 96,340 116,384! 140,376 170,414! 250,424 310,400! 334,346 356,338 372,366! 392,326 '
               '430,420! 430,500! 40,500!', .85))
    view = (fill(opening, ramp('#27405A 0 #5E8A8C .45 #F0D49A .85'))
            + ''.join(fill(outline, ramp('#14242E 0 #14242E20 1'), opacity) for outline, opacity in ranges))
    moon_window = (fill(disc(middle, 312, 305), radial([(.4, '#F3B45A', .4), (1, '#B5562E', 0)]))
                   + clipped(opening, view) + stroke(opening, EDGE, 14) + stroke(opening, 'gold', 7)
                   + stroke(disc(middle, 312, 182), 'gold-soft', 2))
    clouds = cloud(-60, 360, 1.1) + cloud(width - 150, 300, 1) + cloud(width - 120, 440, 1.2) + cloud(-90, 470, 1.3)
    steps = (566, 190, 40, '#0A0605'), (554, 186, 38, 'gold'), (548, 180, 34, '#452A20'), (548, 150, 26, '#2E1D18')
    stand = ''.join(fill(f'M{middle - across},{y}a{across},{down} 0 1 1 0,.1z', paint)
                    for y, across, down, paint in steps)
    return (stack(width, height, -18, (0, EDGE), (3, 'gold-soft'), (6, EDGE), (8, 'well'))
            + clipped(box(0, 0, width, height, -18, 8), moon_window + clouds + stand))


def peril(width, height):
    """The red edge of the screen while the lord is near his end."""
    return fill(box(0, 0, width, height), radial(((.5, '#BC1A10', 0), (1, '#BC1A10', .85)), radius=.7))


def grounds():
    yield Sprite('window', window(260), (260, 260), free=40, slice=(120,) * 4)
    yield Sprite('title-face', fill(_board(240), '#E6E6E6') + fill(_board(240), 'sink', .35), (240, 104),
                 slice=(80, 50, 80, 50))  # to be tinted
    yield Sprite('title', title(240), (240, 104), free=32, slice=(80, 50, 80, 50))
    yield Sprite('page', page(96), (96, 96), slice=(32, 44, 32, 32))
    yield Sprite('row', row(72), (72, 72), free=8, slice=(24,) * 4)
    yield Sprite('plate', plate(64, 64), (64, 64), slice=(22,) * 4)
    yield Sprite('pill', stack(48, 40, 20, (0, 'night')), (48, 40), slice=(20, 19, 20, 19))
    yield Sprite('well', fill(box(0, 0, 32, 32, 10), '#000000', .4), (32, 32), slice=(12,) * 4)
    yield Sprite('cover', cover(96), (96, 96), slice=(24,) * 4)
    yield Sprite('chip', stack(72, 60, 30, (0, 'gold-soft'), (2.5, EDGE), (4, 'night')), (72, 60),
                 slice=(32, 29, 32, 29))
    yield Sprite('rail', rail(8, 136), (8, 136), slice=(2, 30, 2, 2))
    yield Sprite('tooltip', tooltip(140, 80), (140, 80), free=28, slice=(90, 24, 24, 24))
    yield Sprite('toast', toast(), (1000, 84), slice=TOAST_ENDS, density=.5)
    yield Sprite('fanfare', fanfare(1920, 340), (1920, 340), free=200, density=.35)
    yield Sprite('niche', niche(470, 660), (470, 660), slice=(30, 620, 30, 30), density=.9)
    yield Sprite('peril', peril(1920, 1080), (1920, 1080), density=.08)
    yield Sprite('tile-lattice', stroke(LATTICE, '#F3D98B', 2, .075), (64, 64), tiled=True)
    yield Sprite('tile-paper', filtered(_FIBRES, fill(box(0, 0, 512, 512), EDGE)), (512, 512), tiled=True, density=.5)
