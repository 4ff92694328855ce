"""What figures and their blows need, drawn about 0,0 and looking right."""
from art.brush import burst, fill, form, glow, line, oval, spark, stroke
from art.curves import star
from art.materials import INK, MATERIALS
from art.sprite import Sprite
from art.svg import at, gradient, radial

WHITE = '#FFFFFF'


def circles(*rings):
    return ''.join(f'<circle r="{r}" fill="none" stroke="{c}" stroke-width="{w}"/>' for r, c, w in rings)


def runes():
    """The eight signs, broken and whole lines, about a wheel."""
    art = glow(0, 0, 112, '#FFD060', .7)
    art += circles((100, '#FFB02E', 6), (100, WHITE, 2), (60, '#FFB02E', 4), (60, WHITE, 1.4))
    for sign in range(8):
        bars = ''.join(f'<rect x="{x}" y="{-93 + row * 10}" width="{width}" height="6"/>' for row in range(3)
                       for x, width in (((-15, 13), (2, 13)) if sign >> row & 1 else ((-15, 30),)))
        art += at(0, 0, f'<g fill="#FFF6D0" stroke="#E8901E" stroke-width="1.4">{bars}</g>', turn=sign * 45)
    return art


def crack():
    ends = (-130, 4), (-95, 16), (-30, 26), (40, 24), (100, 13), (140, 2), (60, -12), (-40, -14), (-100, -9)
    return ''.join(line(f'0,0! {x * .45},{y * .6 + 4}! {x * .6},{y * .4}! {x},{y}!', (13, 8, 5, 0), '#3A2416', .8)
                   for x, y in ends)


def billow():
    """A curl of smoke as old paintings have it."""
    outline = '-26,-12! -20,-30 0,-28! 20,-32 28,-12! 40,4 24,18! 10,32 -8,24! -30,26 -30,8! -38,-2'
    return form(outline, 'ivory', line('-16,10 -14,-10 6,-14 14,2 2,8 -3,0', (0, 3, 3.4, 3, 0), '#A8845A'), ink=2)


def arrow():
    return (line('-130,0 -40,0', (0, 9), WHITE, .7) + stroke('-56,0 40,0', INK, 6) + stroke('-56,0 40,0', '#B98A52', 3)
            + form('-62,-9! -40,-7! -30,0! -40,7! -62,9! -55,0!', 'crimson', ink=1.4, rim=.6)
            + form('34,0! 30,-7! 60,0! 30,7!', 'silver', ink=1.4, rim=.6))


def stroke_of_blade(width, colour, opacity=1, aside=0, begin=0, end=320):
    """Thin where the blade has been, widest just behind it. The engine bends it along the blade's way."""
    shape = ' '.join(f'{begin + (end - begin) * step / 4 - 160},{aside}' for step in range(5))
    return line(shape, [width * share for share in (0, .45, 1, .8, 0)], colour, opacity, 10)


def ribbon():
    """White, for the engine to dye; with a dark edge, and hairs of the brush beside it."""
    hairs = ((30, 0, 200), (-27, 30, 170), (-33, 110, 320))
    return (stroke_of_blade(52, INK, .5) + stroke_of_blade(45, WHITE, .95)
            + ''.join(stroke_of_blade(5, WHITE, .8, *hair) for hair in hairs))


def soft(width, height, *stops):
    return oval(0, 0, width, height, radial(stops))


def bars():
    """The small bar over a head, and what fills it; all of one size, with round ends."""
    def pill(inset, paint):
        return (f'<rect x="{inset}" y="{inset}" width="{40 - 2 * inset}" height="{20 - 2 * inset}" '
                f'rx="{10 - inset}" fill="{paint}"/>')

    yield 'fx-bar', pill(0, INK) + pill(1.4, '#E0B354') + pill(3, INK) + pill(4.5, '#4A342A')
    for name in 'jade', 'cinnabar', 'ivory':
        tones = MATERIALS[name]
        yield f'fx-bar-{name}', pill(4.5, gradient([(0, tones.glint), (.35, tones.light), (1, tones.base)], x2=0))


def sprites():
    for name, art in bars():
        yield Sprite(name, art, (40, 20), slice=(10, 0, 10, 0), density=1.5)
    pictures = {
        'burst': (burst(0, 0, 46), 190, 190, 1.5),
        'ring': (circles((50, '#FF9A3A', 9), (50, '#FFD97A', 5), (49, WHITE, 2)), 112, 112, 2),
        'runes': (runes(), 228, 228, 1.25),
        'crack': (crack(), 290, 64, 1),
        'star': (fill(star(0, 0, 17, 9), INK) + fill(star(0, 0, 13, 6), '#FFD23E'), 36, 36, 1.5),
        'orb': (line('-110,0 0,0', (0, 34), '#6FD8FF', .5) + glow(0, 0, 56, '#6FD8FF') + spark(0, 0, 32), 224, 116, 1),
        'mote': (glow(0, 0, 12, '#FFE9A0') + spark(0, 0, 7), 28, 28, 2),
        'splinter': (line('-26,0 0,0 22,0', (0, 9, 0), '#FFB84A') + line('-18,0 0,0 18,0', (0, 4.5, 0), WHITE),
                     56, 14, 1.5),
        'puff': (soft(26, 21, (0, '#FBEBC6', .95), (.6, '#E9CF9C', .7), (1, '#D8B880', 0)), 56, 46, 1),
        'billow': (billow(), 92, 80, 1),
        'clod': (form('-8,2 -5,-6 3,-7 9,-1 5,6 -4,6', 'leather', ink=1.4, rim=.6), 26, 22, 1.5),
        'arrow': (arrow(), 264, 26, 1.25),
        'shadow': (soft(84, 17, (0, '#2A1810', .62), (.6, '#2A1810', .34), (1, '#2A1810', 0)), 172, 38, .5),
        'thread': (stroke('-16,0 16,0', '#F6EBD2', 1.8), 32, 6, 2),
        'ribbon': (ribbon(), 320, 80, 1),
        'ribbon-heart': (stroke_of_blade(30, WHITE, .6) + stroke_of_blade(16, WHITE), 320, 80, 1),
    }
    for name, (art, width, height, density) in pictures.items():
        yield Sprite(f'fx-{name}', art, (width, height), (-width / 2, -height / 2), density=density)
