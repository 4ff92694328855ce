"""Beasts and things that a skill calls up."""
import math

from art.brush import fill, line, oval, plates, solid
from art.curves import along, moved, taper
from art.effects.skills.brushwork import HUES, WHITE, blow, flare, picture
from art.icons.skills import skull as icon_skull
from art.materials import MATERIALS
from art.motifs import arms, beasts, things
from art.svg import at, clipped, effect, filtered


def _shining(art, hue, scale):
    """Enlarged, in a light of its own."""
    light = effect(f'<feGaussianBlur in="SourceAlpha" stdDeviation="9"/><feComponentTransfer result="blur">'
                   f'<feFuncA type="linear" slope="1.7"/></feComponentTransfer><feFlood flood-color="{HUES[hue]}"/>'
                   '<feComposite in2="blur" operator="in"/><feComposite in="SourceGraphic"/>', 30)
    return filtered(light, at(0, 0, art, scale))


@picture(700, .72)
def dragon():
    """Rises from its tail at 0,0."""
    spine = '0,0 50,-50 30,-120 -70,-170 -80,-250 30,-290 96,-350 60,-420 -10,-460 -24,-520'
    widths = 0, 38, 62, 76, 82, 80, 74
    places = along(spine, 4)
    fins = ''.join(at(x, y, solid('-18,-20! -28,-74! 18,-28!', 'frost', ink=2, core=2), min(1, .3 + i / 14),
                      math.degrees(math.atan2(next_y - y, next_x - x)))
                   for i, ((x, y), (next_x, next_y)) in enumerate(zip(places[2::2], places[3::2])))
    talons = ''.join(at(62, 6, solid('0,0 16,-4 30,6', 'ivory', (11, 8, 0), ink=1.6, core=1), turn=turn)
                     for turn in (-60, -10, 45))
    leg = talons + solid('0,0 32,24 62,6', 'azure', (38, 26, 22), core=4)
    ruff = solid('-74,-530! -20,-512 34,-530! 38,-484! 18,-496! 8,-458! -12,-488! -36,-456! -44,-492! -78,-480!',
                 'white', core=4)
    belly = line(moved(spine, 22, 12), [width * .3 for width in widths], MATERIALS['ivory'].base)
    body = solid(taper(spine, widths), 'azure', marks=fill('M-150 10V-560H150V10Z', plates(15, 14)) + belly, ink=3,
                 core=7)
    return _shining(fins + at(-92, -196, leg, 1, 10, True) + at(80, -404, leg, 1.1, -24) + body
                    + at(-10, -282, leg, .9, 60)
                    + at(0, -590, beasts.dragon('azure', 'white'), 1.9, -24, True) + ruff, 'frost', 1)


@picture(400, .75)
def firebird():
    def wing(scale, turn, hue):
        feathers = ''.join(blow(f'20,0 {x * .2},{y * .6} {x},{y}', (16, 52, 36, 0), hue, .5)
                           for x, y in ((-210, -70), (-200, -150), (-150, -220), (-70, -260)))
        return at(0, -6, feathers, scale, turn)

    tail = ''.join(blow(f'-20,14 -140,{20 + y * .2} -250,{y + 30} -370,{y * 1.2}', (16, 14, 38, 0), 'red', .5)
                   for y in (-30, 90, 30))
    crest = ''.join(blow(f'136,-56 112,{y + 4} 76,{y}', (6, 12, 0), 'red') for y in (-104, -80))
    body = '-80,22! -10,-22 60,-22 104,-56 142,-66 164,-50! 204,-32! 158,-28! 130,-10 96,34 20,52'
    return (wing(.85, 40, 'red') + tail + crest + flare(body, 'amber', (60, 4), 5) + wing(1, 0, 'amber')
            + line('134,-52 146,-47 154,-42', (2, 8, 0), '#4A0C10'))


@picture(190)
def tiger():
    return _shining(beasts.tiger(), 'amber', 2.8)


@picture(160)
def demon():
    return _shining(beasts.demon('plum', iris='ember'), 'violet', 2.3)


@picture(110)
def skull():
    return _shining(icon_skull(), 'venom', 1.5)


@picture(130)
def drum():
    return _shining(arms.drum(), 'gold', 1.8)


@picture(110, 1)
def gourd():
    return _shining(things.gourd(), 'jade', 1.3)


@picture(160)
def last_banner():
    return _shining(arms.banner('crimson'), 'red', 2.2)


@picture(110, 1)
def armour(side):
    """One half of a cuirass that has been split."""
    edge = {'left': -120, 'right': 120}[side]
    half = f'M8 -120L-10 -30L10 -6L-8 24L6 120H{edge}V-120Z'
    return _shining(clipped(half, at(0, 0, arms.cuirass(), 1.4)), 'violet', 1)


@picture(380)
def great_sword():
    """Its point is at 0,0."""
    return (line('0,-370 0,-200', (0, 60), HUES['gold'], .5)
            + _shining(at(0, -56, arms.sword('gold', 'gold'), turn=180), 'gold', 2.2) + oval(0, -110, 4, 80, WHITE, .9))


def pictures():
    yield from (draw() for draw in (dragon, firebird, tiger, demon, skull, drum, gourd, last_banner, great_sword))
    yield from (armour(side) for side in ('left', 'right'))
