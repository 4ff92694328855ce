"""What the interface is drawn with: paints that run from top to bottom, boxes with bitten corners, cast metal."""
import math

from art import brush
from art.svg import blurred, effect, filtered, gradient, radial

EDGE = '#160D0A'  # the dark line around everything

# "colour position" pairs from top to bottom; a name that ends in > runs from left to right
_RAMPS = {
    'gold': '#FFF3C6 0 #F3D98B .18 #E0B354 .48 #B57F2E .8 #7A4E1C .93 #C8963F 1',
    'gold-up': '#C8963F 0 #7A4E1C .07 #B57F2E .2 #E0B354 .52 #F3D98B .82 #FFF3C6 1',
    'gold-soft': '#D9AC55 0 #A8762F .5 #6E4719 1',
    'glint>': '#F3D98B00 0 #F3D98B .3 #FFF6D8 .5 #F3D98B .7 #F3D98B00 1',
    'iron': '#E8E4DC 0 #B5B0A8 .25 #7C7772 .65 #4E4A47 .92 #98928B 1',
    'lacquer': '#432A20 0 #2E1D18 .35 #1E1412 1',
    'lacquer-lit': '#7A4A34 0 #54342A .3 #3A231B 1',
    'well': '#0F0A08 0 #1B1210 .3 #2A1B16 1',
    'parchment': '#FBF3DE 0 #F4E8CB .35 #E8D8B2 1',
    'page': '#D2BC8A 0 #E2CFA3 .3 #E2CFA3 .7 #CDB580 1',
    'cinnabar': '#EE8062 0 #D4492F .22 #BC3A28 .6 #8A2318 1',
    'jade': '#84DCBE 0 #49B393 .22 #349078 .6 #1D6152 1',
    'azure': '#86BCEC 0 #4A88CA .22 #3670AE .6 #214874 1',
    'amethyst': '#BFA2EA 0 #8A67C4 .22 #7150A4 .6 #452E70 1',
    'amber': '#FFE7A4 0 #F0BC4C .22 #D99530 .6 #99591A 1',
    'umber': '#AC8060 0 #7C533B .22 #62402D .6 #3F271B 1',
    'ash': '#8F8983 0 #6C6661 .22 #57514D .6 #3C3734 1',
    'blaze': '#FFD060 0 #FF8A1E .25 #E8540E .6 #9A2408 1',
    'frost': '#C8FFFA 0 #4FDCE0 .25 #1FA8BC .6 #0E5A74 1',
    'pearl': '#FFFFFF 0 #DCEBFF .3 #C0B4F0 .65 #F4B8D8 1',
    'eclipse': '#B02A24 0 #4C1220 .25 #220A14 .7 #8A1A1C 1',
    'gloss': '#FFFFFF66 0 #FFFFFF10 1',
    'sink': '#000000A0 0 #00000000 .3 #00000000 1',
    'night': '#1E1412E6 0 #0F0A08C8 1',
    'veil>': '#2E1D1800 0 #2E1D18E8 .2 #54241AF0 .5 #2E1D18E8 .8 #2E1D1800 1',
    'ink-band>': '#15171D00 0 #15171DF5 .22 #15171DFA .5 #15171DF5 .78 #15171D00 1',
}


def ramp(text, across=False):
    """The gradient of "colour position" pairs; a colour may end in two digits of opacity."""
    words = text.split()
    stops = [(position, colour[:7], round(int(colour[7:] or 'FF', 16) / 255, 2))
             for colour, position in zip(words[::2], words[1::2])]
    return gradient(stops, x2=int(across), y2=int(not across))


PAINTS = {name.rstrip('>'): ramp(text, name.endswith('>')) for name, text in _RAMPS.items()}
PAINTS['halo'] = radial([(0, '#FFFFFF', .4), (.45, '#FFFFFF', 0), (1, '#000000', .6)], y=.4, radius=.62)


def _highlight(blur, strength):
    return (f'<feGaussianBlur in="SourceAlpha" stdDeviation="{blur}"/>'
            f'<feSpecularLighting surfaceScale="4" specularConstant="{strength}" specularExponent="30" '
            'lighting-color="#FFF2CC"><feDistantLight azimuth="238" elevation="41"/></feSpecularLighting>'
            '<feComposite in2="SourceAlpha" operator="in" result="light"/>')


def merge(*layers):
    """The last step of a filter: the named results on top of each other."""
    return '<feMerge>' + ''.join(f'<feMergeNode in="{layer}"/>' for layer in layers) + '</feMerge>'


def tinted(red, green, blue, alpha, result, bias=0):
    """A step of a filter that keeps only the shape of the step before."""
    return (f'<feColorMatrix values="0 0 0 0 {red} 0 0 0 0 {green} 0 0 0 0 {blue} 0 0 0 {alpha} {bias}" '
            f'result="{result}"/>')


_METAL = effect(_highlight(1.5, 1.1) + '<feOffset in="SourceAlpha" dy="4"/><feGaussianBlur stdDeviation="2"/>'
                + tinted(0, 0, 0, .8, 'shadow') + merge('shadow', 'SourceGraphic', 'light'), 20)
_RELIEF = effect(_highlight(2, 1) + '<feOffset in="SourceAlpha" dx="-3" dy="-5"/>'
                 '<feGaussianBlur stdDeviation="2.5" result="lit"/>'
                 '<feComposite in="SourceAlpha" in2="lit" operator="out"/>'
                 + tinted(.08, .03, .05, .6, 'shade') + merge('SourceGraphic', 'shade', 'light'), 10)
_OUTLINE = effect('<feGaussianBlur in="SourceAlpha" stdDeviation="1.7"/>' + tinted(.09, .05, .04, 14, 'edge', -1)
                  + '<feOffset dy="3"/><feGaussianBlur stdDeviation="2" result="shadow"/>'
                  + merge('shadow', 'edge', 'SourceGraphic'), 25)


def fill(path, paint, opacity=1):
    """paint is one of PAINTS or a colour."""
    return brush.fill(path, PAINTS.get(paint, paint), opacity)


def stroke(path, paint, width, opacity=1):
    return brush.stroke(path, PAINTS.get(paint, paint), width, opacity)


def cast(art):
    """Metal: a gleam on its upper edges and a shadow below."""
    return filtered(_METAL, art)


def relief(path, paint):
    """A shape that bulges towards the viewer."""
    return filtered(_RELIEF, fill(path, paint))


def outlined(art):
    return filtered(_OUTLINE, art)


def box(x, y, width, height, radius=0, inset=0):
    """A rectangle whose corners are round (radius > 0) or bitten out like those of an old name board (radius < 0).
    All insets of one box run parallel."""
    x, y, width, height = x + inset, y + inset, width - 2 * inset, height - 2 * inset
    right, bottom = x + width, y + height
    if radius >= 0:
        r = max(min(radius - inset, width / 2, height / 2), 0)
        arc = f'A{r:g},{r:g} 0 0 1 '
        return (f'M{x + r:g},{y:g}H{right - r:g}{arc}{right:g},{y + r:g}V{bottom - r:g}{arc}{right - r:g},{bottom:g}'
                f'H{x + r:g}{arc}{x:g},{bottom - r:g}V{y + r:g}{arc}{x + r:g},{y:g}z')
    bite = inset - radius  # centred on the outer corner
    depth = math.sqrt(bite * bite - inset * inset) - inset
    arc = f'A{bite:g},{bite:g} 0 0 0 '
    return (f'M{x + depth + 3:g},{y:g}H{right - depth - 3:g}q3,0 3,3{arc}{right - 3:g},{y + depth:g}q3,0 3,3'
            f'V{bottom - depth - 3:g}q0,3 -3,3{arc}{right - depth:g},{bottom - 3:g}q0,3 -3,3'
            f'H{x + depth + 3:g}q-3,0 -3,-3{arc}{x + 3:g},{bottom - depth:g}q-3,0 -3,-3'
            f'V{y + depth + 3:g}q0,-3 3,-3{arc}{x + depth:g},{y + 3:g}q0,-3 3,-3z')


def disc(x, y, radius):
    return f'M{x - radius:g},{y:g}a{radius},{radius} 0 1 1 {2 * radius},0a{radius},{radius} 0 1 1 {-2 * radius},0z'


def stack(width, height, radius, *layers, y=0):
    """The heart of every part: (inset, paint) from the outermost line to the face."""
    return ''.join(fill(box(0, y, width, height, radius, inset), paint) for inset, paint in layers)


def shadow(width, height, radius, opacity=.5, drop=4):
    return blurred(6, fill(box(0, drop, width, height, radius), '#000000', opacity))


def corners(width, height, upper, lower=''):
    """One ornament in all four corners; lower is its look in the two where it hangs upside down."""
    return ''.join(f'<g transform="translate({x},{y}) scale({-1 if x else 1},{-1 if y else 1})">'
                   f'{lower if y and lower else upper}</g>' for y in (0, height) for x in (0, width))


def stud(x, y, radius, paint):
    """A square stone in a gold setting."""
    path = f'M{x - radius},{y}L{x},{y - radius}L{x + radius},{y}L{x},{y + radius}z'
    return (stroke(path, EDGE, 9) + stroke(path, 'gold', 5) + fill(path, paint)
            + fill(f'M{x - radius},{y}L{x},{y - radius}V{y}z', '#FFFFFF', .5))


def rays(x, y, width, height, count, share=.5):
    """The path of beams from x, y out to an ellipse; share of the round is lit."""
    def end(turns):
        return f'{x + width * math.cos(math.tau * turns):.1f},{y + height * math.sin(math.tau * turns):.1f}'

    return ''.join(f'M{x},{y}L{end(i / count)}L{end((i + share) / count)}z' for i in range(count))
