"""How the land is painted: washes without ink outlines, so that the inked figures stand out before it."""
from art.brush import fill, line, stroke
from art.curves import curve, taper
from art.materials import mix
from art.sprite import drawing
from art.svg import at, clipped, gradient

WHITE = '#FFFFFF'


def prop(reach, density=.62, tile=None):
    return drawing('land', reach, density, tile)


def darker(colour, share=.42):
    return mix(colour, '#171428', share)


def lighter(colour, share=.3):
    return mix(colour, '#FFF6DE', share)


def downwards(*stops):
    return gradient(stops, x2=0)


def block(x, y, width, height):
    """A rectangle standing on x, y."""
    return f'M{x - width / 2:.1f} {y:.1f}v{-height:.1f}h{width:.1f}v{height:.1f}Z'


def mass(shape, colour, marks='', core=9, rim=2.5):
    """A thing of the land: lit from the upper left, with a shadow side and an edge of its own colour."""
    path = curve(shape)
    lit = fill(path, gradient([(0, lighter(colour, .24)), (.55, colour), (1, darker(colour, .16))]))
    edge = at(rim * .7, rim * .7, stroke(path, lighter(colour, .6), rim * 2, .6)) if rim else ''
    return (stroke(path, darker(colour, .62), 3.4, .85)
            + clipped(path, fill(path, darker(colour)) + at(-core, -core * .55, lit) + marks + edge))


def limb(shape, widths, colour, marks='', core=None):
    """A mass along a brush line: trunks, horns, beams."""
    return mass(taper(shape, widths), colour, marks, max(widths) * .24 if core is None else core, 1.6)


def lines(text, widths, colour, opacity=1):
    """Brush lines, parted by |."""
    return ''.join(line(each, widths, colour, opacity) for each in text.split('|'))


_SIGNS = ('-4,-4 4,-4.4 1,-1|-3,-1.6 3.6,1 -3,2.4 3,5|0,-5.6 -1,5|-4.6,3 -3.4,5',
          '-4.4,-4 -3,-3|-4.6,-1 -3.2,0|-4.6,5 -2.6,2|-1,-3.6 4,-4! 3.4,4.6|-1,0 3,0|-1,-3.6 -1,4',
          '0,-5.6 .4,-4|-4.6,-3 4.6,-3.4|-2.6,-1 2.6,-1! -3.6,5|-2,.6 4.6,5',
          '-3,-5 -3,5|-5,-2 -1,-2.4|0,-4 5,-4|.6,-1 4.4,-1|2.4,-4 2.4,4|-.4,4.4 5.2,4.4')


def script(x, top, count, size, colour, opacity=1):
    """A column of strokes that reads as writing from afar."""
    signs = [lines(sign, (.7, 1.4, .5), colour, opacity) for sign in _SIGNS]
    return ''.join(at(x, top + i * size * 1.25, signs[(i * 3 + int(x)) % 4], size / 10) for i in range(count))
