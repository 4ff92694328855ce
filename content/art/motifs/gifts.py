"""What presents and supplies come in."""
from art.brush import brocade, fill, oval, solid, stroke
from art.curves import circle, symmetric
from art.materials import INK
from art.motifs.basics import ball, hoop, mirrored, pair, slab, tassel, tone
from art.motifs.nature import blossom
from art.svg import at


def bundle(cloth='cinnabar', lining='amber'):
    """A box knotted into a square of silk."""
    body = symmetric('0,-20! 26,-16 44,-4 47,22 42,43 0,47')
    flap = '-44,-4! -22,-16 0,-20! 22,-16 44,-4! 22,8 0,30! -22,8'
    return (pair('2,-22! 12,-42 38,-52! 36,-34 22,-22', lining, core=3, folds='6,-24 30,-44|-6,-24 -30,-44')
            + solid(body, cloth, marks=fill(body, brocade('#FFF3C6')), folds='-40,14 -30,34 -14,42|40,14 30,34 14,42')
            + solid(flap, cloth, edge=3.4, border=lining, folds='-4,-16 -18,0|4,-16 18,0|0,-14 0,14', core=3)
            + solid(circle(0, -21, 11, 9), lining, folds='-3,-28 -5,-21 -2,-14', core=3) + tassel(0, 26, 'jade', 18))


def tiered_box(material='crimson'):
    """Lacquer trays under one handle."""
    def tray(y):
        return solid(f'-40,{y}! 0,{y + 5} 40,{y}! 40,{y + 21}! 0,{y + 27} -40,{y + 21}!', material, edge=2.4, core=6,
                     marks=at(0, y + 15, blossom('pearl'), .15) + mirrored(oval(22, y + 14, 5, 2.2, '#DCE0F8')))

    return (solid('-44,30! -44,-32 -30,-47 0,-50 30,-47 44,-32 44,30!', 'gold', (8, 7, 8), core=2)
            + tray(22) + tray(2) + tray(-18) + solid(circle(0, -19, 40, 11), material, edge=2.4, core=0)
            + ball(0, -24, 7, 'gold'))


def basket(contents):
    weave = stroke(''.join(f'M{x},4l22,44M{x + 22},4l-22,44' for x in range(-62, 50, 14)), tone('straw', 'shadow'), 2.2)
    return (hoop(0, -6, 38, 7, 'rattan', height=44) + contents
            + solid(symmetric('0,10! 46,6! 40,32 26,46! 0,47'), 'straw', marks=weave, core=6)
            + solid('-48,6 0,12 48,6', 'rattan', (9, 10, 9), core=2))


def bale():
    """Rice in straw, lying on its side."""
    return (solid('-40,-22! 0,-27 40,-22! 49,0 40,22! 0,27 -40,22! -49,0', 'straw', core=6,
                  folds='-44,-10 0,-14 44,-10|-46,2 0,2 46,2|-44,12 0,16 44,12')
            + pair('20,-26 24,0 20,26', 'wood', (7, 7, 7), core=1, ink=1.6))


def jar(material='chestnut', cloth='crimson'):
    """Wine, under a tied cloth."""
    return (solid(symmetric('0,-26! 18,-26! 38,-4 34,28 20,46! 0,47'), material, core=7, sheen='-22,-10 -29,6 -24,26')
            + solid(symmetric('0,-46 18,-43 17,-31! 28,-18! 12,-21! 0,-15!'), cloth, core=3)
            + solid('-18,-31 0,-28 18,-31', 'gold', (5, 6, 5), core=1, ink=1.4)
            + solid('0,-4! 17,14! 0,32! -17,14!', cloth, ink=1.4, core=2))


def chest(material='cinnabar', *, contents):
    """Lacquered and open, with gold corners and a round lock plate."""
    lid = solid('-43,2! -48,-42! 48,-42! 43,2!', material, edge=4, dim=.3) + contents
    fittings = (pair('47,22! 47,42! 27,42! 29,34 37,32 39,24', 'gold', core=2, ink=1.4)
                + pair('47,2! 47,15! 39,12 33,2!', 'gold', core=2, ink=1.4))
    return (lid + pair('28,40! 46,40! 49,50! 36,50!', 'lacquer', core=2)
            + solid(slab(0, 22, 94, 40, 1), material, core=6) + fittings
            + solid(circle(0, 15, 17), 'gold', core=3) + stroke(circle(0, 15, 12), INK, 1.2, .5, closed=True)
            + tassel(0, 24, 'jade', 20) + solid(slab(0, 15, 26, 9, 2), 'bronze', core=2, ink=1.6))
