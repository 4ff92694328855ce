"""What the engine dresses figures from: pieces that fill a slot, looks that name pieces, and the parts' sprites."""
import json
import math

from art.figures import parts
from art.figures.posing import build_of, mounted_stance_of, stance_of
from art.figures.skeleton import BONES, SOFT, drawn_at
from art.sprite import Sprite

INK_ROOM = 24
FIST_REACH = 60
# Texture memory goes where the player looks. A recipe's `detail` is the least for all its parts.
DETAIL = {'eyes': 1.3, 'face': 1.3, 'head': 1.25, 'beard': 1.25, 'cape': .8, 'back': .8, 'arm_l': .85, 'leg_r': .8,
          'leg_l': .8, 'tail': .85, 'plume': .85, 'weapon_r': .88, 'weapon_l': .9, 'shin_r': .9, 'shin_l': .9}


def _softness(drawings):
    """How long each soft part is and where it points: its spring needs both."""
    found = {}
    for name, soft in SOFT.items():
        if soft.part in drawings:
            reach = [(x - soft.joint[0], y - soft.joint[1]) for x, y in drawings[soft.part].extent]
            across, down = map(sum, zip(*reach))
            if soft.hangs:
                length, direction = max(y for _, y in reach), 90
            else:
                length = max(math.hypot(*point) for point in reach) - soft.stiff
                direction = math.degrees(math.atan2(down, across))
            found[name] = {'length': round(max(length, 50)), 'direction': round(direction)}
    return found


def _sizes(recipe):
    """How large each bone is drawn, in steps, so that near sizes share their sprites."""
    build = build_of(recipe)
    sizes = {'': build['all']}
    for name, bone in BONES.items():
        sizes[name] = sizes[bone.parent] * build.get(name, 1)
    least = max(1, build['all'])  # small heads are looked at too
    return {name: math.floor(max(least, size) * 4) / 4 for name, size in sizes.items()}


class Wardrobe:
    def __init__(self, name, density):
        """density: pixels per unit of a figure of usual size."""
        self.name, self.density = name, density
        self.pieces, self.looks, self._sprites = {}, {}, {}

    def _stored(self, piece, drawings, recipe):
        """The names of the drawings' sprites. One that was stored before keeps its first name."""
        names, sizes = {}, _sizes(recipe)
        for bone, drawing in drawings.items():
            left, top, right, bottom = drawing.box()
            left, top = math.floor(left), math.floor(top)
            density = self.density * max(DETAIL.get(bone, 1), float(recipe['detail'] or 0)) * sizes[bone]
            sprite = Sprite(f'{piece}.{bone}', drawing.art, (math.ceil(right) - left, math.ceil(bottom) - top),
                            (left, top), INK_ROOM, pivot=drawn_at(bone), density=density)
            names[bone] = self._sprites.setdefault((sprite.art, sprite.pivot, sprite.density), sprite).name
        return names

    def _add(self, name, slot, recipe, drawings, swaps=None, **traits):
        self.pieces[name] = {
            'slot': slot, 'parts': self._stored(name, drawings, recipe), 'soft': _softness(drawings), **traits,
            'swaps': {swap: self._stored(f'{name}.{swap}', swapped, recipe)
                      for swap, swapped in (swaps or {}).items() if swapped}}
        return name

    def helmet(self, name, recipe):
        return self._add(name, 'Helmet', recipe, parts.head(recipe), {'eyes=shut': parts.shut_eyes(recipe)})

    def armor(self, name, recipe, with_legs=True, vanishes=False):
        build = build_of(recipe)
        return self._add(name, 'Armor', recipe, parts.trunk(recipe) | (parts.legs(recipe) if with_legs else {}),
                         size=build.pop('all'), build=build, gait=recipe['gait'], vanishes=vanishes)

    def foot(self, name, recipe):
        return self._add(name, 'Foot', recipe, parts.legs(recipe))

    def weapon(self, name, recipe):
        settings, swaps = recipe.settings('weapon'), {}
        if 'drawn' in settings:
            swaps = {'off=bow_bare': parts.weapon(recipe, settings['drawn'], 'weapon_l'),
                     'weapon=arrow': parts.weapon(recipe, recipe['arrow'], 'weapon_r')}
        tip, butt = parts.span(recipe, parts.held(recipe, 'weapon')) or (-FIST_REACH, 0)
        return self._add(name, 'Weapon', recipe, parts.weapons(recipe), swaps,
                         attack=recipe['attack'] or settings['attack'], blade=round(-tip),
                         shaft=round(butt) if settings.get('stance') == 'staff' else 0,
                         stance=stance_of(recipe), mountedStance=mounted_stance_of(recipe))

    def horse(self, name, recipe):
        return self._add(name, 'Horse', recipe, parts.horse(recipe))

    def sprites(self):
        return self._sprites.values()

    def file(self):
        return f'figures/{self.name}.json', json.dumps({'pieces': self.pieces, 'looks': self.looks})
