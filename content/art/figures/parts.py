"""From a recipe to the drawings of a figure's parts, all in the coordinates of the figure at rest."""
from collections import defaultdict
from dataclasses import dataclass, field

from art.figures.catalogue import shape
from art.figures.skeleton import BONES, HORSE_SIZE
from art.figures.tools import TOOLS, Stroke, solid
from art.materials import INK, MATERIALS, mix
from art.svg import effect, filtered

# The kinds of shape in the order of painting, each with the part that it lies on unless it says `on`.
HEAD = {'jaw': 'head', 'mouth': 'face', 'nose': 'face', 'eyes': 'eyes', 'brows': 'eyes', 'mark': 'face',
        'beard': 'beard', 'hair': 'hair', 'hat': 'helmet', 'crest': 'helmet', 'plume': 'plume'}
TRUNK = {'back': 'back', 'cape': 'cape', 'under': 'body', 'body': 'body', 'over': 'body', 'chin': 'body'}
ARM = {'arms': 'arm', 'shoulder': 'arm'}
HORSE = {'mane': 'h_neck', 'breed': 'h_back', 'tack': 'saddle'}
UNWASHED = {'eyes'}


@dataclass
class Drawing:
    art: str = ''
    extent: list = field(default_factory=list)

    def box(self):
        """Left, top, right, bottom."""
        xs, ys = zip(*self.extent)
        return min(xs), min(ys), max(xs), max(ys)


def _move(x=0, y=0, scale=1, mirror=False, turn=0):
    return {'dx': x, 'dy': y, 'scale': scale, 'mirror': mirror, 'turn': turn}


def _use(row, recipe, part, moves, drawings):
    """Paints another shape, once for each place and turn. Without a name it is the one that the recipe chose."""
    kind, *names = (word for word in row.words if word != 'flip')
    for name in names or recipe.all(kind):
        for x, y, _ in row.points or [(0, 0, False)]:
            for turn in row.options.get('turn', [0]):
                move = _move(x, y, row.number('size', 1), 'flip' in row.words, turn)
                _paint(shape(kind, name), recipe.dyed(row.dyes), part, [move, *moves], drawings)


def _paint(what, recipe, part, moves, drawings):
    for row in what.rows:
        try:
            if row.tool == 'on':
                part = row.words[0]
            elif row.tool == 'use':
                _use(row, recipe, part, moves, drawings)
            else:
                stroke = Stroke(row, recipe, moves)
                drawings[part].art += TOOLS.get(row.tool, solid)(stroke)
                drawings[part].extent += stroke.extent
        except (ValueError, LookupError, AttributeError) as problem:
            raise row.line.error(f'{recipe.name}: {problem}') from None


def _washed(art, material, share):
    """Turns a drawing into clay, bronze or mist: its lights and darks take the tones of one material."""
    shadow, base, light, glint = MATERIALS[material]
    tones = INK, mix(INK, shadow, .5), shadow, mix(shadow, base, .6), base, mix(base, light, .7), glint
    channels = ''.join(f'<feFunc{channel} type="table" tableValues="'
                       + ' '.join(f'{int(tone[at:at + 2], 16) / 255:.2f}' for tone in tones) + '"/>'
                       for channel, at in zip('RGB', (1, 3, 5)))
    return filtered(effect(f'<feColorMatrix values="{".35 .5 .15 0 0 " * 3}0 0 0 1 0"/>'
                           f'<feComponentTransfer>{channels}</feComponentTransfer>'
                           f'<feComposite in2="SourceGraphic" operator="arithmetic" k2="{share}" k3="{1 - share:g}"/>',
                           50), art)


def painted(recipe, kinds, moves=()):
    """The drawings that the recipe's shapes of some kinds make, by part."""
    drawings = defaultdict(Drawing)
    for kind, part in kinds.items():
        for name in recipe.all(kind):
            _paint(shape(kind, name), recipe, part, moves, drawings)
    if recipe['wash']:
        for part in drawings.keys() - UNWASHED:
            drawings[part].art = _washed(drawings[part].art, recipe.material('wash'), float(recipe['wash']))
    return dict(drawings)


def _sided(drawings, side):
    return {f'{part}_{side}': drawing for part, drawing in drawings.items()}


def head(recipe):
    return painted(recipe.variant('hair', 'covered') if 'closed' in recipe.settings('hat') else recipe, HEAD)


def shut_eyes(recipe):
    """Eyes that cannot close stay as they are."""
    if not recipe['eyes'] or 'lidless' in recipe.settings('eyes'):
        return {}
    return {'eyes': head(recipe.choosing(eyes='shut'))['eyes']}


def trunk(recipe):
    far = (recipe if held(recipe, 'off') else recipe.variant('hand', 'free')).variant('arms', 'far')
    return (painted(recipe, TRUNK) | _sided(painted(recipe, ARM), 'r')
            | _sided(painted(far, ARM, [_move(4, mirror=True)]), 'l'))


def legs(recipe):
    """Both legs are one drawing; the far one is only put at another joint."""
    near = painted(recipe, {'legs': 'leg'}, [_move(BONES['leg_r'].joint[0])])
    return _sided(near, 'r') | _sided(near, 'l')


def held(recipe, kind):
    """A weapon that says `off` is held in the far hand, whichever kind the recipe names it as."""
    in_far_hand = 'off' in recipe.settings('weapon')
    if kind == 'off':
        return recipe['weapon'] if in_far_hand else recipe['off']
    return recipe['off'] if in_far_hand else recipe['weapon']


def weapon(recipe, name, bone):
    return painted(recipe.choosing(weapon=name), {'weapon': bone}, [_move(*BONES[bone].joint)])


def span(recipe, name):
    """Where a weapon's tip and butt lie, counted from its grip and without its glow; None for an empty hand."""
    drawing = painted(recipe.choosing(weapon=name, aura=''), {'weapon': 'weapon'}).get('weapon')
    return drawing and drawing.box()[1::2]


def weapons(recipe):
    return weapon(recipe, held(recipe, 'weapon'), 'weapon_r') | weapon(recipe, held(recipe, 'off'), 'weapon_l')


def horse(recipe):
    drawings = painted(recipe, HORSE, [_move(scale=HORSE_SIZE)])
    limbs = {part: drawings.pop(part) for part in ('hf', 'hf2', 'hb', 'hb2')}
    return drawings | _sided(limbs, 'r') | _sided(limbs, 'l')


def figure(recipe):
    return head(recipe) | trunk(recipe) | legs(recipe) | weapons(recipe)
