"""What all dragons are put together from. They look to the left."""
from dataclasses import dataclass

from art.brush import fill, line, oval, plates, solid, stroke
from art.curves import along, circle, polar, symmetric, taper, width_at
from art.materials import INK
from art.motifs.basics import tone
from art.motifs.strings import headings
from art.svg import at

EGG = symmetric('0,-56 27,-38 43,7 32,43 0,56')


@dataclass(frozen=True)
class Hide:
    """The materials of a kind, and one spike of its crest, standing on 0,0 and leaning to the right."""
    scales: str
    belly: str
    spike: str

    def body(self, spine, widths, spikes=0, scaly=True):
        """A length of body, from the head's end. Where it runs to the right, its back is up."""
        course = list(headings(along(spine, 12)))

        def beside(share, side):
            """Place, direction and girth so far along it; side is -1 on the back and 1 on the belly."""
            x, y, degrees = course[round(share * (len(course) - 1))]
            girth = width_at(widths, share)
            return *polar(-side * girth / 2, degrees, x, y), degrees, girth

        crest = ''.join(at(x, y, self.spike, girth / 50 + .3, degrees)
                        for x, y, degrees, girth in (beside((i + .6) / (spikes + .4), -.7) for i in range(spikes)))
        underside = [beside(i / 28, .8) for i in range(29)]
        belly = line([(x, y, False) for x, y, *_ in underside], [width * .5 for width in widths],
                     tone(self.belly, 'light'), steps=1)
        belly += ''.join(at(x, y, stroke('M0,-7V7', tone(self.belly, 'shadow'), 1.4, .7), girth / 30, degrees)
                         for x, y, degrees, girth in underside[::2])
        pattern = fill(taper(spine, widths), plates(9, 9), .7) if scaly else ''
        return crest + solid(spine, self.scales, widths, marks=pattern + belly, core=4)

    def leg(self, shape, girth=18, toes=0, far=False):
        """From hip to foot; toes turns the claws, which point left by themselves."""
        x, y = along(shape)[-1]
        claws = ''.join(solid(f'0,0 {claw}', 'ivory', (8, 7, 0), ink=1.4, core=1)
                        for claw in ('-8,-7 -17,-6', '-10,0 -19,5', '-5,7 -10,13'))
        widths = [girth * share for share in (.45, 1, 1, .8, .68, .62, .66)]
        return at(x, y, claws, girth / 22, toes) + solid(shape, self.scales, widths, core=3, dim=.25 * far, ink=1.8)


def locks(material, widths, shapes, **options):
    """Horns, whiskers, tufts: brush forms parted by |."""
    return ''.join(solid(shape, material, widths, **{'core': 2, 'ink': 1.7} | options) for shape in shapes.split('|'))


def teeth(shapes):
    return ''.join(solid(shape, 'white', ink=1.1, core=0, rim=0) for shape in shapes.split('|'))


def gullet(shape):
    return fill(shape, '#5E1220')


def fierce_eye(x, y, iris):
    return at(x, y, solid('-11,4! -4,-6 11,-8! 8,3 -1,6', iris, ink=1.6, core=0, rim=0) + oval(-1, -1, 2.6, 5)
              + oval(-3, -3, 1.5, colour='#FFFFFF') + line('-15,4 -4,-8 16,-12', (2, 6, 0)))


def young_eye(x, y, iris, size=1):
    pupil = oval(-1, 1, 8.4, 10.4, tone(iris, 'base')) + oval(-1.5, -1, 6.4, 8)
    return at(x, y, solid(circle(0, 0, 10, 12), 'white', ink=1.6, core=0, rim=0, marks=pupil)
              + oval(-4, -5, 3.4, colour='#FFFFFF') + oval(2.5, 4, 1.6, colour='#FFFFFF'), size)


def smile(shape, cheek):
    return line(shape, (1, 3, 1), INK) + oval(*cheek, 7, 4, '#F29AB0', .75)
