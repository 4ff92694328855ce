"""The five dragons in their four ages: egg, hatchling, serpent, dragon. Each is drawn within 94 units of 0,0."""
from art.brush import glow
from art.icons.dragons import dark, earth, fire, thunder, water
from art.icons.icon import shining
from art.sprite import Sprite

KINDS = {'Fire': fire, 'Water': water, 'Electronic': thunder, 'Dark': dark, 'Earth': earth}


def sprites():
    for name, kind in KINDS.items():
        for age, draw in enumerate((kind.egg, kind.hatchling, kind.serpent, kind.dragon), 1):
            aura = glow(0, 0, 100, kind.LIGHT, .6) if draw is kind.dragon else ''
            yield Sprite(f'Dragon_{name}_{age}', aura + shining(draw()), (200, 200), (-100, -100), free=12)
