"""The pictures of skills and of rare cards. content/effects/ tells how they move."""
from art.effects.skills import apparitions, elements, strokes


def sprites():
    for module in strokes, elements, apparitions:
        yield from module.pictures()
