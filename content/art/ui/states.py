"""Parts that the screens swap by name to show a state."""
from art.brush import glow
from art.curves import curve, star
from art.grades import COUNTRIES
from art.sprite import Same, Sprite
from art.svg import at, blurred, clipped, faded, radial
from art.ui.grounds import TOAST_ENDS, cloud, title, toast
from art.ui.paint import EDGE, box, cast, corners, disc, fill, outlined, ramp, rays, relief, stack, stroke
from art.ui.signs import sign

SAME = {
    'OnMenuButton': 'tab-on', 'OffMenuButton': 'tab-off', 'ToggleOnButton': 'toggle-on',
    'ToggleOffButton': 'toggle-off', 'Button_Yellow': 'button-amber', 'Button_Orange_01': 'button-amber',
    'Button_Green_01': 'button-jade', 'Button_Light_Brown_01': 'button-umber', 'Button_Light_Blue_01': 'button-azure',
    'Button_Purple': 'button-amethyst', 'Button_Grey': 'button-off', 'AlarmNormal': 'toast', 'PlusImage': 'sign-plus',
    'AdsImage': 'sign-ads', 'CheckIcon': 'sign-check', 'GoldLock': 'sign-lock', 'CostumeStar': 'sign-star',
    'WeakRewardFrame': 'DailyRewardFrame', 'WeakRewardFocusFrame': 'DailyRewardFrameSelected',
}

# Face and rim of the cells that can be stretched to any size; the chosen ones shine.
CELLS = {
    'NormalStageButton': ('umber', 'gold-soft', False), 'NowPlayStage': ('jade', 'gold', False),
    'NowStageButton': ('amber', 'gold', True), 'Frame_Horse_Red': ('cinnabar', 'gold', False),
    'Frame_Horse_Blue': ('azure', 'gold', False), 'DailyRewardFrame': ('lacquer-lit', 'gold-soft', False),
    'DailyRewardFrameSelected': ('amber', 'gold', True), 'SpawnEventFrame01': ('azure', 'gold-soft', False),
    'SpawnEventFrame02': ('amethyst', 'gold', True), 'Shop_Chestcard_1': ('amethyst', 'gold', False),
    'Shop_Goldcard_1': ('jade', 'gold', False),
}
_BRACKET = 'M2,26V10Q2,2 10,2H26Q24,11 16,11Q11,11 11,16Q11,24 2,26z'
_DIGITS = {'x2': 'M56,20C58,4 88,4 86,24C85,34 66,42 56,56H88', 'x3': 'M57,14C70,2 98,16 70,31C102,36 82,68 55,52'}


def cell(face, rim, chosen, size=112):
    light = blurred(5, fill(box(-4, -4, size + 8, size + 8, 16), '#FFD060')) if chosen else ''
    return (light + stack(size, size, 12, (0, EDGE), (3, rim), (6, EDGE), (8, face), (12, EDGE + '70'))
            + cast(corners(size, size, fill(_BRACKET, rim))))


def _band(colour):
    return toast(ramp(f'{colour}00 0 {colour}F5 .22 {colour}FA .5 {colour}F5 .78 {colour}00 1', across=True))


def _blessing(on, width=300, height=400):
    """The ground of a buff that is running, or waiting."""
    area = box(0, 0, width, height, -16, 8)
    light = glow(150, 150, 170, '#FFF3C6', .8) + stroke(disc(150, 150, 104), '#FFF3C6', 3, .6) if on else ''
    return (stack(width, height, -16, (0, EDGE), (3, 'gold' if on else 'iron'), (6, EDGE),
                  (8, 'jade' if on else 'lacquer'), (8, EDGE + '50'))
            + clipped(area, light + cloud(-50, 230, .9) + cloud(170, 190, .9)))


def _step(reached):
    """A station on the road of a pass."""
    path = curve(star(48, 48, 46, 38, 8, sharp=False))
    return (stroke(path, EDGE, 6) + cast(fill(path, 'gold' if reached else 'iron')) + fill(disc(48, 48, 34), EDGE)
            + fill(disc(48, 48, 31), 'cinnabar' if reached else 'lacquer-lit') + fill(disc(48, 48, 31), 'halo', .6))


def states():
    for name, look in CELLS.items():
        yield Sprite(name, cell(*look), (112, 112), free=18, slice=(32,) * 4)
    for name, colour in ('Shop_Chestcard_2', '#D8B0FF'), ('Shop_Goldcard_2', '#FFE9A8'):
        beams = fill(rays(128, 128, 128, 128, 14), radial([(0, colour, .9), (1, colour, 0)]))
        yield Sprite(name, glow(128, 128, 110, colour) + beams, (256, 256), density=.5)
    for name, colour in ('AlarmReward', '#5A3C0C'), ('AlarmWarning', '#1C0403'):
        yield Sprite(name, _band(colour), (1000, 84), slice=TOAST_ENDS, density=.5)
    for country, paint in COUNTRIES.items():
        yield Sprite(f'TitleBack_{country}', title(180, paint), (180, 104), free=32, slice=(80, 50, 80, 50))
    for name, on in ('AdsBackOnImage', True), ('AdsBackOffImage', False):
        yield Sprite(name, _blessing(on), (300, 400), density=.5)
    for name, rim, face in ('Active', 'gold', 'amber'), ('NotActive', 'gold-soft', 'well'):
        yield Sprite(f'Dot_{name}', stack(28, 28, 14, (0, EDGE), (2, rim), (5, face)), (28, 28))
    for name, paint in ('Active', 'gold'), ('Normal', 'lacquer-lit'):
        yield Sprite(f'TabLine{name}', stack(40, 12, 6, (0, EDGE), (2, paint)), (40, 12), slice=(8, 5, 8, 5))
    for name, digit in _DIGITS.items():
        strokes = 'M14,28L38,54M38,28L14,54' + digit
        yield Sprite(name, stroke(strokes, EDGE, 19) + stroke(strokes, 'amber' if name == 'x2' else 'blaze', 11),
                     (100, 68), free=6)
    yield Sprite('PassClearIcon', _step(True), (96, 96), free=8)
    yield Sprite('PassNotClearIcon', _step(False), (96, 96), free=8)
    yield Sprite('EmptyCostumeStar', outlined(relief(curve(star(50, 54, 50, 24)), 'ash')), (100, 100), free=14)
    yield Sprite('PowerOffImage', faded(.9, sign('burst')), (100, 100), free=14)
    yield Sprite('PowerOnImage', glow(50, 50, 66, '#FFE070') + at(50, 50, outlined(
        relief(curve(star(0, 0, 58, 32, 12)), 'blaze') + relief(curve(star(0, 0, 38, 18, 8)), '#FFF0A0'))
        + fill(disc(0, 0, 12), '#FFFFFF')), (100, 100), free=18)
    for name, sprite in SAME.items():
        yield Same(name, sprite)
