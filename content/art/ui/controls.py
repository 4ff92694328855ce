"""What can be touched, and what shows a share."""
from art.curves import polar
from art.sprite import Sprite
from art.svg import at, blurred, faded
from art.ui.paint import EDGE, box, cast, disc, fill, shadow, stack, stroke, stud

ACCENTS = 'amber', 'umber', 'jade', 'azure', 'cinnabar', 'amethyst'


def button(width, height, face, rim='gold', lip='gold-soft', pressed=False):
    """The body stands 8 above its lip; pressed, it sinks onto it."""
    sunk, body = 7 * pressed, height - 8
    art = (shadow(width, height, -12) + stack(width, height - sunk, -12, (0, EDGE), (3, lip), y=sunk)
           + stack(width, body, -12, (0, EDGE), (3, rim), (7, EDGE), (9, face), y=sunk))
    if pressed:
        return art + stack(width, body, -12, (9, 'sink'), (9, EDGE + '40'), y=sunk)
    return (art + fill(box(0, 0, width, body / 2 + 9, 8, 12), 'gloss', .45)
            + stroke(box(0, 0, width, body, -12, 11), '#FFFFFF', 1.5, .25))


def close(pressed):
    cross = 'M39,36L69,66M69,36L39,66'
    return (button(108, 108, 'cinnabar', pressed=pressed)
            + at(0, 7 * pressed, stroke(cross, EDGE, 19) + stroke(cross, '#FFF3D2', 11)))


def tab(chosen, width=80, height=104):
    if not chosen:
        return stack(width, height, -12, (0, EDGE), (3, 'gold-soft'), (5, EDGE), (7, 'lacquer-lit'), (7, EDGE + '40'))
    return (shadow(width, height, -12) + stack(width, height, -12, (0, EDGE), (3, 'gold'), (7, EDGE), (9, 'amber'))
            + stroke(box(0, 0, width, height, -12, 13), '#FFF6D8', 2, .55))


def toggle(on):
    coin = (stack(56, 56, 28, (0, EDGE), (2, 'gold')) + stroke(disc(28, 28, 17), '#8A5A1F', 2.5)
            + fill(box(20, 20, 16, 16), '#6B4315'))
    track = stack(132, 68, 34, (0, EDGE), (3, 'gold-soft'), (6, EDGE), (8, 'jade' if on else 'well'), (8, 'sink'))
    return track + at(70 if on else 6, 6, coin)


def slot(size, paint):
    """The round frame of portraits, buffs and country skills."""
    return shadow(size, size, size / 2) + stack(size, size, size / 2, (0, EDGE), (3, 'gold'), (8, EDGE), (10, paint),
                                                (10, 'halo'))


def dot():
    """Something waits here."""
    return (stack(36, 36, 18, (0, '#FFF3D2'), (4, 'cinnabar')) + stroke(disc(18, 18, 19), EDGE, 2.5)
            + fill(box(11, 8, 14, 9, 9), '#FFFFFF', .55))


def filling(paint):
    """What a groove of the same size holds when it is full; the engine makes it as wide as the share."""
    return fill(box(5, 5, 50, 20, 15), paint) + fill(box(8, 6.5, 44, 8, 15), '#FFFFFF', .35)


def spinner():
    """Twelve beads that fade behind the first, on a dark disc; the engine turns it."""
    def bead(i):
        x, y = polar(43, -30 * i, 64, 64)
        return faded(1 - i * .075, fill(disc(x, y, 12 - i * .55), EDGE) + fill(disc(x, y, 10 - i * .55), 'gold'))

    return fill(disc(64, 64, 63), EDGE, .8) + ''.join(bead(i) for i in range(12))


def controls():
    def push(name, art):
        return Sprite(name, art, (96, 104), free=24, slice=(32, 50, 32, 50))

    for paint in ACCENTS:
        yield push(f'button-{paint}', button(96, 104, paint))
        yield push(f'button-{paint}-pressed', button(96, 104, paint, pressed=True))
    yield push('button-off', button(96, 104, 'ash', 'iron', '#3C3734'))
    yield Sprite('close', close(False), (108, 108), free=24)
    yield Sprite('close-pressed', close(True), (108, 108), free=24)
    for state, on in ('on', True), ('off', False):
        yield Sprite(f'tab-{state}', tab(on), (80, 104), free=24, slice=(28, 50, 28, 50))
        yield Sprite(f'toggle-{state}', toggle(on), (132, 68), free=2)
    held = box(0, 0, 64, 64, -12, -5)
    yield Sprite('held', blurred(4, stroke(held, '#FFC040', 8)) + stroke(held, '#FFE9A8', 5), (64, 64), free=24,
                 slice=(26,) * 4)
    yield Sprite('field', stack(64, 64, 12, (0, EDGE), (2, 'gold-soft'), (4, EDGE), (6, 'well')), (64, 64),
                 slice=(20,) * 4)
    yield Sprite('knob', cast(stack(68, 68, 34, (0, EDGE), (3, 'gold'))) + stud(34, 34, 10, 'cinnabar'), (68, 68),
                 free=16)
    yield Sprite('dot', dot(), (36, 36), free=4)
    yield Sprite('groove', stack(60, 30, 15, (0, EDGE), (2, 'gold-soft'), (4, '#0F0A08')), (60, 30),
                 slice=(16, 14, 16, 14))
    for paint in ACCENTS:
        if paint != 'umber':  # it would not show in its groove
            yield Sprite(f'filling-{paint}', filling(paint), (60, 30), slice=(16, 14, 16, 14))
        yield Sprite(f'slot-{paint}', slot(116, paint), (116, 116), free=24)
    ring = disc(70, 70, 63)
    yield Sprite('gauge', stroke(ring, EDGE, 14) + stroke(ring, '#5A4030', 8), (140, 140), free=2)
    yield Sprite('gauge-filling', stroke(ring, 'amber', 8), (140, 140))
    yield Sprite('wipe', fill(box(0, 0, 108, 108, 12), '#0A0706', .7), (108, 108))
    yield Sprite('scroll-track', stack(16, 48, 8, (0, '#8E6B3C'), (2, '#BFA473')), (16, 48), slice=(7, 10, 7, 10))
    yield Sprite('scroll-thumb', stack(16, 48, 8, (0, EDGE), (2, 'gold')), (16, 48), slice=(7, 10, 7, 10))
    yield Sprite('scroll-thumb-more', stack(48, 48, 24, (0, EDGE), (2, 'gold'), (6, 'azure'))
                 + fill('M13 18L35 18L24 36Z', '#FFFBF0'), (48, 48))
    yield Sprite('spinner', spinner(), (128, 128))
