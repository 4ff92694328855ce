"""What stands on both sides of a thing of high grade."""
from art.brush import solid
from art.motifs.basics import mirrored
from art.motifs.beasts import wing
from art.motifs.nature import cloud, flame
from art.svg import at


def wings(material, y=0, scale=.56):
    return mirrored(at(56 - 52 * scale, y, wing(material), scale))


def flames(material='ember', heart='#FFE070', y=0):
    return mirrored(at(34, y + 6, flame(material, heart), .44, 50)) + at(0, y - 2, flame(material, heart), .8)


def clouds(material='white', y=34):
    return mirrored(at(31, y, cloud(material), .48))


def scrolls(material='gold', y=0):
    """Curling leaves on both sides of a stone."""
    return at(0, y, mirrored(solid('4,10 26,8 40,-4 34,-16 26,-9', material, (12, 12, 9, 7, 2), core=2, ink=1.8)))
