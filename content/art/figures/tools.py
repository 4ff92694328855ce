"""How one row of a shape is painted. A row begins with the name of a tool, or with the material of a solid form."""
import math

from art import brush
from art.curves import along, circle, curve, moved, points, taper
from art.materials import INK, MATERIALS
from art.svg import clipped, define, gradient

HAIR_SHADOW = '-60,-236 -44,-214 -20,-212 8,-214 22,-202 26,-180 40,-170 50,-250 0,-260'
PATE_SHEEN = '-33,-230 -20,-242 0,-246'


def _weave(width, height, path, colour=INK, opacity=.5, thickness=1.4):
    return define(f'<pattern id="ID" width="{width}" height="{height}" patternUnits="userSpaceOnUse">'
                  f'{brush.stroke(path, colour, thickness, opacity)}</pattern>')


PATTERNS = {
    'plates': lambda tones: brush.plates(),
    'woven': lambda tones: brush.brocade(tones.glint),
    'scales': lambda tones: _weave(12, 14, 'M0 0q6 13 12 0M-6 7q6 13 12 0q6 13 12 0'),
    'wicker': lambda tones: _weave(14, 14, 'M0 0l14 14M0 7l7 7M7 0l7 7M14 0l-7 7M7 7l-4 4', tones.shadow, .8),
    'quilted': lambda tones: _weave(13, 13, 'M0 0l13 13M13 0l-13 13', tones.shadow, .6),
    'studs': lambda tones: _weave(11, 11, 'M3 3h.1M8.5 8.5h.1', tones.glint, .8, 3),
    'spots': lambda tones: _weave(23, 21, 'M4 5l2-1M16 7l1 2M9 16l2 0', tones.shadow, .7, 5),
    'striped': lambda tones: _weave(26, 13, 'M1 3q6 3 12 0M14 10q5-3 10 0', INK, .75, 3),
}


class Stroke:
    """A row with the recipe that dyes it, and the moves of the shapes that it lies in (innermost first)."""

    def __init__(self, row, recipe, moves):
        self.row, self.recipe, self.moves = row, recipe, moves
        self.scale = math.prod(move['scale'] for move in moves)
        self.points = self.placed(row.points)
        self.widths = [width * self.scale for width in row.options.get('w', ())]
        self.radii = [radius * self.scale for radius in row.options.get('r', ())]
        self.opacity = row.number('opacity', 1)

    def placed(self, outline):
        for move in self.moves:
            outline = moved(outline, **move)
        return outline

    @property
    def colour(self):
        return self.recipe.colour(self.row.words[0])

    @property
    def material(self):
        return self.recipe.material(self.row.words[0])

    @property
    def extent(self):
        """Points around all that it paints, give or take the ink."""
        reach = self.radii or [max(self.widths, default=0) / 2]
        return [(x + side * reach[0], y + side * reach[-1]) for x, y, _ in self.points for side in (-1, 1)]


def _marks(stroke, tones):
    painters = {
        'fold': lambda outline, _: brush.line(outline, (0, 3.2, 0), tones.shadow, .8),
        'sheen': lambda outline, _: brush.line(outline, (0, 4.5, 0), tones.light, .8),
        'shade': lambda outline, _: brush.fill(outline, tones.shadow, .5),
        'patch': lambda outline, colour: brush.fill(outline, stroke.recipe.colour(colour)),
        'stripe': lambda outline, colour: brush.line(outline, (3, 4, 1.4), stroke.recipe.colour(colour), .9),
    }
    return ''.join(painters[kind](stroke.placed(outline), colour) for kind, colour, outline in stroke.row.marks)


def solid(stroke):
    row, material = stroke.row, stroke.recipe.material(stroke.row.tool)
    tones = MATERIALS[material]
    if stroke.radii:
        path = curve(circle(*stroke.points[0][:2], *stroke.radii))
    else:
        path = taper(stroke.points, stroke.widths) if stroke.widths else curve(stroke.points)
    is_face = 'face' in row.words
    # `figured` cloth and hide take the pattern that the recipe asks for.
    patterns = [stroke.recipe['pattern'] if word == 'figured' else word for word in row.words if word != 'face']
    inner = ''.join(brush.fill(path, PATTERNS[name](tones)) for name in patterns if name) + _marks(stroke, tones)
    if is_face and stroke.recipe['hair'] and 'bare' not in stroke.recipe.settings('hair'):
        inner += brush.fill(HAIR_SHADOW, tones.shadow, .5)
    elif is_face:
        inner += brush.line(PATE_SHEEN, (0, 7, 0), tones.glint, .7)
    if 'edge' in row.options:
        inner += brush.trim(path, stroke.recipe.material('border'), row.number('edge', 0))
    return brush.form(path, material, inner, row.number('ink', 2.4 if is_face else 2.2),
                      row.number('core', 7 if is_face else None), row.number('rim', 1.5))


def eye(stroke):
    """White, iris lit from below, shadow of the lid, two lights, a lash that thickens outwards."""
    row, (x, y, _), (width, height) = stroke.row, stroke.points[0], stroke.radii
    lash, pupil, outwards = row.number('lash', .5), row.number('pupil', 1), -1 if 'far' in row.words else 1

    def sized(outline, side=1):
        return [(side * across * width, down * height, corner) for across, down, corner in points(outline)]

    white = curve(sized('-1,.08 -.5,-.75 .25,-.85 1,-.2 .75,.7 -.2,1'))
    across, down, left = width * pupil, max(height, 9.5) * pupil, -width * .12
    iris = gradient([(0, '#2A1512'), (.45, stroke.colour), (1, '#FFE9B0')])
    inside = (brush.fill(white, '#FFFDF6') + brush.oval(left, 0, across * .74, down * .92, '#2A1512')
              + brush.oval(left, down * .06, across * .62, down * .8, iris)
              + brush.oval(left, 0, across * .3, down * .42, '#1A0C0A')
              + brush.fill(sized('-1.2,-.5 0,-.55 1.2,-.1 1,-1.3 -1,-1.3'), '#5A2C2A', row.number('lid', .35))
              + brush.oval(left - across * .3, -height * .38 * pupil, across * .27, down * .22, '#FFFFFF')
              + brush.oval(across * .18, height * .45 * pupil, across * .15, down * .11, '#FFFFFF', .85))
    lid = sized(f'-1.12,-.1 -.55,-.82 .3,-.95 1.05,-.3 {1.25 + .25 * lash},{-.3 * lash}', outwards)
    art = (clipped(white, inside) + brush.line(lid, (1, 4, 4.4, 3.6 * lash, 0))
           + brush.line(sized('-.5,1.02 .7,.85'), (0, 1.3, 0), '#7A3B2C'))
    return f'<g transform="translate({x:g} {y:g}) skewY({-outwards * row.number("slant", 0):g})">{art}</g>'


def glare(stroke):
    """An eye without a pupil that glows."""
    (x, y, _), (width, height), tones = stroke.points[0], stroke.radii, MATERIALS[stroke.material]
    side = -width if 'far' in stroke.row.words else width
    outline = [(x + across * side, y + down * height, corner)
               for across, down, corner in points('-1,.2! -.3,-.5 1,-1! .7,.5 -.2,.8')]
    return (brush.glow(x, y, width * 1.9, tones.base, .8, height * 1.9)
            + brush.form(outline, stroke.material, ink=min(2.2, width / 4), rim=0, core=0)
            + brush.oval(x, y, width * .35, height * .42, tones.glint))


def beads(stroke):
    (x, y, _), (last_x, last_y, _) = stroke.points
    count, radius, tones = int(stroke.row.number('count', 6)), stroke.radii[0], MATERIALS[stroke.material]
    sag = stroke.row.number('sag', 5)
    places = [(x + (last_x - x) * share, y + (last_y - y) * share + sag * math.sin(math.pi * share))
              for share in (i / (count - 1) for i in range(count))]
    return ''.join(brush.oval(x, y, radius + 1.2) + brush.oval(x - .3, y - .4, radius, colour=tones.base)
                   + brush.oval(x - radius * .3, y - radius * .4, radius * .6, colour=tones.light) for x, y in places)


def feather(stroke):
    """A long barred tail feather."""
    tones = MATERIALS[stroke.material]
    bars = 'M' + 'L'.join(f'{x:.1f} {y:.1f}' for x, y in along(stroke.points)[:-2])
    return (brush.line(stroke.points, (8, 13, 13, 11, 1)) + brush.line(stroke.points, (4, 9, 9, 7, 0), tones.light)
            + f'<path d="{bars}" fill="none" stroke="{tones.shadow}" stroke-width="7" stroke-dasharray="3.2 8"/>'
            + brush.line(stroke.points, (1, 2, 2, 0), tones.glint))


def flame(stroke):
    """Fire, smoke and spirit: it has no ink and is brightest inside."""
    tones = MATERIALS[stroke.material]
    return ''.join(brush.line(stroke.points, [width * share for width in stroke.widths], colour, stroke.opacity)
                   for share, colour in ((1.15, tones.shadow), (1, tones.base), (.6, tones.light), (.25, tones.glint)))


TOOLS = {
    'line': lambda stroke: brush.line(stroke.points, stroke.widths, stroke.colour, stroke.opacity),
    'patch': lambda stroke: brush.fill(stroke.points, stroke.colour, stroke.opacity),
    'dot': lambda stroke: ''.join(brush.oval(x, y, *stroke.radii, colour=stroke.colour, opacity=stroke.opacity)
                                  for x, y, _ in stroke.points),
    'glow': lambda stroke: brush.glow(*stroke.points[0][:2], stroke.radii[0], stroke.colour, stroke.opacity,
                                      stroke.radii[-1]),
    'spark': lambda stroke: ''.join(brush.spark(x, y, *stroke.radii, stroke.colour) for x, y, _ in stroke.points),
    'crystal': lambda stroke: brush.gem(stroke.points, stroke.material),
    'eye': eye, 'glare': glare, 'beads': beads, 'feather': feather, 'flame': flame,
}
