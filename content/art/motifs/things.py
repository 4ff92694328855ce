"""Money, vessels, writings and the tools of ritual."""
from art.brush import fill, gem, glow, line, oval, solid, stroke
from art.curves import circle, moved, symmetric
from art.materials import INK, MATERIALS, mix
from art.motifs.basics import around, ball, hoop, jewel, pair, slab, tassel, tone
from art.motifs.nature import taiji
from art.svg import at


def coin(x=0, y=0, radius=46, material='gold'):
    shadow, hole = tone(material, 'shadow'), radius * .24
    signs = around(4, stroke(f'M{-radius * .12},{-radius * .5}h{radius * .24}M0,{-radius * .6}v{radius * .2}', shadow,
                             radius * .085))
    marks = (stroke(circle(0, 0, radius * .76), shadow, radius * .08, closed=True) + signs
             + fill(slab(-1, -1, hole * 2 + 2, hole * 2 + 2, .1), tone(material, 'glint'))
             + fill(slab(0, 0, hole * 2, hole * 2, .1), INK))
    return at(x, y, solid(circle(0, 0, radius), material, marks=marks, core=radius * .12))


def ingot(material='gold'):
    return (solid('-19,-8 -14,-23 0,-28 14,-23 19,-8 0,0', material, core=3)
            + solid(symmetric('0,-4 17,-5 36,-10 49,-24! 44,7 27,23 0,26'), material, core=6, sheen='-36,0 -20,8 8,9'))


def diamond(material='diamond'):
    corners = dict(a=(-28, -36), b=(0, -36), c=(28, -36), d=(-50, -10), e=(-24, -10), f=(0, -14), g=(24, -10),
                   h=(50, -10), z=(0, 48))
    shadow, base, light, glint = MATERIALS[material]
    facets = {'ade': mix(base, light, .6), 'aeb': glint, 'bef': light, 'bfg': mix(base, light, .4),
              'bgc': mix(base, glint, .7), 'cgh': base, 'dez': mix(base, glint, .45), 'efz': light,
              'fgz': mix(base, shadow, .4), 'ghz': mix(base, shadow, .9)}

    def outline(letters):
        return [(*corners[letter], True) for letter in letters]

    marks = ''.join(fill(outline(letters), colour) + stroke(outline(letters), '#FFFFFF', 1.2, .6, True)
                    for letters, colour in facets.items())
    return solid(outline('achzd'), material, marks=marks, ink=2.8, rim=0)


def heart(material='crimson'):
    return solid(symmetric('0,-22! 12,-38 32,-40 47,-20 38,12 0,46!'), material, core=7, ink=2.6,
                 marks=line('-37,-12 -33,-27 -20,-30', (0, 7, 0), '#FFFFFF', .8))


def gourd(material='cinnabar'):
    return (solid(slab(0, -45, 15, 14), 'wood', core=2)
            + solid(symmetric('0,-40! 9,-40! 19,-26 13,-9! 31,8 30,36 0,49'), material, core=7,
                    marks=line('-16,4 -23,18 -18,34', (0, 6, 0), '#FFFFFF', .7))
            + solid('-14,-9 0,-6 14,-9', 'gold', (6, 7, 6), core=1, ink=1.6) + tassel(19, -4, 'gold'))


def cup(material='gold'):
    return (pair('10,18 18,34 26,48', material, (10, 8, 3)) + solid(slab(0, 34, 8, 28), material, core=2)
            + pair('12,-26 12,-44', material, (5, 5)) + ball(-12, -44, 5, material) + ball(12, -44, 5, material)
            + solid('-50,-36! -20,-26 20,-26 48,-38! 26,-10 22,16 0,26 -22,16 -26,-12', material, core=5,
                    marks=stroke('M-26,-12H26M-22,8l7,-11l7,11l8,-11l8,11l7,-11l7,11', tone(material, 'shadow'), 2.8)))


def cauldron(material='bronze'):
    return (pair('22,22 30,36 28,50', material, (14, 10, 8)) + solid(slab(0, 38, 11, 24), material)
            + hoop(-26, -28, 10, 7, material) + hoop(26, -28, 10, 7, material)
            + solid(symmetric('0,-16! 38,-16! 41,8 26,29 0,34'), material, core=7,
                    marks=stroke('M-40,-2H40M-40,14l7,-8l7,12l8,-10M40,14l-7,-8l-7,12l-8,-10', tone(material, 'shadow'),
                                 3))
            + solid(slab(0, -16, 90, 12), material, core=3) + jewel(0, 8, 9, 'jade', 4))


def pouch(material='cinnabar', device=''):
    return (solid('-14,-24! -27,-44! -12,-41! 0,-49! 12,-41! 27,-44! 14,-24!', material,
                  folds='-7,-40 -4,-26|8,-40 5,-26')
            + solid(symmetric('0,-26! 14,-26! 38,0 43,28 26,45 0,47'), material, folds='-10,-22 -22,-6|10,-22 22,-6',
                    core=8)
            + solid('-17,-25 0,-21 17,-25', 'gold', (7, 8, 7), core=1, ink=1.6) + device)


def key(material='gold', head=''):
    """Upright and long, like the sword."""
    return (solid('0,32! 22,32! 22,41! 13,41! 13,47! 22,47! 22,57! 0,57!', material, core=2)
            + solid(slab(0, 24, 11, 72), material, core=2) + solid(slab(0, 4, 22, 8), material, core=2)
            + (at(0, -30, head, .62) if head else hoop(0, -24, 20, 12, material)))


def bell(material='bronze'):
    slit = stroke('M0,16V42', INK, 6) + oval(0, 16, 7)
    return (hoop(0, -38, 9, 6, material) + ball(0, 7, 38, material, slit, 2.4)
            + solid('-39,0 0,3 39,0', material, (7, 9, 7), core=2, ink=1.6))


def lantern(material='cinnabar'):
    ribs = stroke('M-10,-30C-28,-14 -28,14 -10,28M10,-30C28,-14 28,14 10,28', tone(material, 'shadow'), 2.4, .8)
    return (hoop(0, -43, 7, 4, 'gold') + tassel(0, 35, 'gold', 17)
            + solid(circle(0, -2, 40, 31), material, marks=glow(0, -2, 32, '#FFF0A8', 1) + ribs, core=5)
            + solid(slab(0, -33, 34, 10), 'gold', core=2) + solid(slab(0, 29, 34, 10), 'gold', core=2))


def seal(material='jade', knob=''):
    fret = stroke('M-33,34V18H-17V28H-24M-17,34H17M-8,34V18H8V28H1M17,34V18H33V28H26', tone(material, 'shadow'), 3)
    grip = solid(symmetric('0,-48 14,-43 17,-30 9,-17 16,2! 0,2!'), material, core=4) + tassel(20, -30, length=22)
    return ((at(0, -22, knob, .62) if knob else grip)
            + solid('-30,-2! 30,-2! 41,8! -41,8!', material, core=0)
            + solid(slab(0, 26, 82, 38), material, marks=fret + fill(slab(0, 45, 90, 8), '#C8402E'), core=5))


def writing(x, y, columns, height, colour=INK):
    """Brush marks that read as script from afar."""
    return ''.join(line(f'{x - i * 12},{top} {x - i * 12 + 1},{top + 5} {x - i * 12},{top + 10}', (3, 5, 1.5), colour,
                        .8)
                   for i in range(columns) for top in range(y, y + height - i % 2 * 12, 13))


def book(material='azure', device=''):
    return (solid(slab(5, 4, 72, 88), 'paper', folds='37,-36 37,44|-26,44 38,44')
            + solid(slab(-3, -3, 72, 88), material, core=5,
                    marks=stroke('M-27,-47V41M-39,-32H-27M-39,-12H-27M-39,8H-27M-39,28H-27', '#F4E8CB', 2.4))
            + (at(4, -3, device, .52) if device else
               solid(slab(16, -14, 20, 52, 1), 'paper', ink=1.2, core=0, marks=writing(16, -33, 1, 38))))


def scroll(material='crimson', device=''):
    return (solid('-38,-32! 0,-28 38,-32! 38,32! 0,36 -38,32!', 'paper', edge=4, border=material, core=3)
            + (at(0, 2, device, .5) if device else writing(18, -17, 4, 38))
            + ''.join(solid(slab(x, 0, 8, 92), 'gold', core=2) + solid(slab(x, 0, 15, 74), material, core=4)
                      for x in (-42, 42)))


def slips():
    """A book of bamboo."""
    return (''.join(solid(slab(x, i % 2 * 3, 14, 84), 'horn', marks=writing(x, -18, 1, 38), core=3, ink=1.8)
                    for i, x in enumerate(range(-36, 37, 18)))
            + stroke('M-45,-27H45M-45,31H45', '#A82432', 4))


def talisman():
    spell = 'M-12,-34L0,-26L12,-34M-13,-16H13M0,-26V2M-12,-4C-22,14 16,0 12,14C8,24 -14,14 -10,26C-6,34 8,28 2,42'
    return solid('-24,-48! 24,-48! 22,0 27,48! -21,48! -26,0', 'amber', marks=stroke(spell, '#A82432', 4.2), core=3)


def trigrams(material='gold', ground='lacquer'):
    def bars(number):
        return ''.join(stroke(f'M-8,{y}H8' if number >> bit & 1 else f'M-8,{y}H-3M3,{y}H8', tone(material, 'light'),
                              2.8)
                       for bit, y in enumerate((-26, -32, -38)))

    marks = ''.join(at(0, 0, bars(number), turn=i * 45) for i, number in enumerate((7, 6, 2, 4, 0, 1, 5, 3)))
    return (solid(slab(0, 0, 96, 96, 28), ground, edge=4, border=material, marks=marks)
            + at(0, 0, taiji(dark='cinnabar'), .42))


def hourglass(sand='gold'):
    grains = fill('-16,-20! 16,-20! 2,0! 2,20! 22,40! -22,40! -2,20! -2,0!', tone(sand, 'base'))
    return (solid(symmetric('0,-40! 26,-40! 22,-16 6,0! 22,16 26,40! 0,40!'), 'diamond', marks=grains, core=3)
            + solid(slab(0, -43, 70, 12), 'wood') + solid(slab(0, 43, 70, 12), 'wood'))


def die():
    faces = (fill('-42,-26! 0,-6! 0,48! -42,22!', '#EFE1C6') + fill('0,-6! 42,-26! 42,22! 0,48!', '#B79C80')
             + fill('0,-48! 42,-26! 0,-6! -42,-26!', '#FFFDF4') + stroke('M-42,-26L0,-6L42,-26M0,-6V48', '#FFFFFF', 3))
    pips = ''.join(oval(x, y, 4.6, 5.8, turn=-20 if x < 0 else 20) for x, y in
                   ((-31, -7), (-11, 3), (-31, 15), (-11, 27), (11, 27), (21, 8), (32, -9)))
    return (solid('0,-48! 42,-26! 42,22! 0,48! -42,22! -42,-26!', 'ivory', marks=faces, ink=2.8, rim=0) + pips
            + oval(0, -27, 11, 6.4, '#C8402E'))


def rising(material='jade'):
    """Two chevrons: more of something."""
    return ''.join(solid(moved(symmetric('0,-28! 40,8! 40,30! 0,-2!'), 0, y), material, ink=4, core=3)
                   for y in (20, -18))


def shard(material):
    return gem('0,-50 26,-22 30,18 0,50 -30,18 -26,-22', material, .5, ink=2.6)
