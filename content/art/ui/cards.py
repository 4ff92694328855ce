"""The frames of items."""
from art.sprite import Sprite
from art.svg import at, blurred
from art.ui.paint import EDGE, box, cast, corners, fill, shadow, stack, stroke, stud

PAINTS = 'iron', 'jade', 'azure', 'amber', 'cinnabar', 'amethyst'
_CAP = 'M3,18C3,8 8,3 18,3H34C34,12 26,15 20,15C18,15 15,18 15,20C15,26 12,34 3,34z'
_CREST = 'M-34,4C-20,2 -16,-8 0,-14C16,-8 20,2 34,4C22,18 8,14 0,20C-8,14 -22,18 -34,4z'


def card(rank, size=176):
    paint = PAINTS[rank] if rank >= 0 else 'umber'
    art = shadow(size, size, 16)
    if rank >= 4:
        art += blurred(9, fill(box(-6, -6, size + 12, size + 12, 22), {4: '#FF7A4A', 5: '#C08CFF'}[rank], .75))
    rim = 'gold-soft' if rank < 0 else 'gold' if rank >= 3 else paint
    art += stack(size, size, 16, (0, EDGE), (3, rim), (7, EDGE), (9, paint), (14, EDGE), (16, 'well'))
    art += fill(box(0, 0, size, size, 16, 16), paint, .55) + fill(box(0, 0, size, size, 16, 16), 'halo')
    if rank >= 1:
        art += cast(corners(size, size, fill(_CAP, 'gold' if rank >= 2 else paint)))
    if rank >= 3:
        art += at(size / 2, 0, stroke(_CREST, EDGE, 5) + cast(fill(_CREST, 'gold')) + stud(0, 3, 7, paint))
    if rank >= 5:
        art += stud(5, size / 2, 8, paint) + stud(size - 5, size / 2, 8, paint)
    return art


def cards():
    for rank in range(-1, 6):
        yield Sprite(f'card-{rank}' if rank >= 0 else 'card', card(rank), (176, 176), free=32)
