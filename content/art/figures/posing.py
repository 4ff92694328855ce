"""Whole figures standing still, for portraits, cards and contact sheets."""
import math

from art.figures import parts
from art.figures.parts import Drawing
from art.figures.recipe import measures
from art.figures.skeleton import BONES, HOOFS, LEGS, ORDER, RIDER_ORDER, drawn_at
from art.svg import effect, filtered

IDENTITY = 1, 0, 0, 1, 0, 0


def _applied(matrix, x, y):
    a, b, c, d, e, f = matrix
    return a * x + c * y + e, b * x + d * y + f


def _combined(outer, inner):
    linear = (*outer[:4], 0, 0)
    return *_applied(linear, *inner[:2]), *_applied(linear, *inner[2:4]), *_applied(outer, *inner[4:])


def _about(x, y, angle=0, dx=0, dy=0, scale=1):
    cos, sin = math.cos(math.radians(angle)) * scale, math.sin(math.radians(angle)) * scale
    return cos, sin, -sin, cos, x + dx - cos * x + sin * y, y + dy - sin * x - cos * y


def _places(angles, build):
    places = {'': IDENTITY}
    for name, bone in BONES.items():
        parent = places[bone.parent]
        angle, dx, dy = (*angles.get(name, [0]), 0, 0)[:3]
        if name.startswith('weapon'):  # given as they stand on the screen, whatever the arm does
            angle -= math.degrees(math.atan2(parent[1], parent[0]))
        places[name] = _combined(parent, _about(*bone.joint, angle, dx, dy, build.get(name, 1)))
    return places


def _shaded(art, shade):
    tones = ''.join(f'<feFunc{channel} type="linear" slope="{1 - shade}"/>' for channel in 'RGB')
    return filtered(effect(f'<feComponentTransfer>{tones}</feComponentTransfer>', 40), art) if shade else art


def stance_of(recipe):
    return recipe['stance'] or recipe.settings('weapon').get('stance', 'stand')


def mounted_stance_of(recipe):
    stance = recipe.settings('weapon').get('stance')
    return stance if stance in ('staff', 'fan', 'bow') else 'riding'


def build_of(recipe):
    """The sizes of bones, and under `all` that of the whole figure."""
    build = {bone: size for bone, (size,) in measures('build')[recipe['build']].items()}
    return build | {'all': round(build.get('all', 1) * float(recipe['size']), 3)}


def arranged(drawings, angles, build):
    """The drawings of a figure, a rider or a horse as one, with its lowest foot on y = 0."""
    rides = 'h_front' in drawings
    places = _places(angles, build)
    lowest = max(_applied(places[leg.lower], leg.ankle[0] + end, 0)[1]
                 for leg in (HOOFS if rides else LEGS).values() for end in (leg.toe, leg.heel))
    size = build.get('all', 1)
    whole = Drawing()
    for name in RIDER_ORDER if rides else ORDER:
        if name in drawings:
            shift = (1, 0, 0, 1, BONES[name].joint[0] - drawn_at(name)[0], 0)
            matrix = _combined((size, 0, 0, size, 0, -lowest * size), _combined(places[name], shift))
            whole.art += (f'<g transform="matrix({" ".join(f"{value:.4g}" for value in matrix)})">'
                          f'{_shaded(drawings[name].art, BONES[name].shade)}</g>')
            whole.extent += [_applied(matrix, *point) for point in drawings[name].extent]
    return whole


def posed(recipe, horse=None, stance=None, **sizes):
    """A figure looking left with its feet at 0,0, on a horse if given the recipe of one. sizes are those of bones."""
    stances, build = measures('stance'), build_of(recipe) | sizes
    if horse:
        angles = stances[stance or mounted_stance_of(recipe)] | stances['seat']
        return arranged(parts.figure(recipe) | parts.horse(horse), angles, build)
    return arranged(parts.figure(recipe), stances[stance or stance_of(recipe)], build)
