"""The ladder of grades. Every picture that tells a grade takes its colours from here."""
from collections import namedtuple

# paint: of the interface; material: of the brush; light: what shines behind it
Grade = namedtuple('Grade', 'rank letter paint material light')

GRADES = {letter: Grade(rank, letter, *look) for rank, (letter, *look) in enumerate((
    ('D', 'iron', 'stone', '#D8D2C8'),
    ('C', 'jade', 'jade', '#7AD3B2'),
    ('B', 'azure', 'azure', '#72ADE0'),
    ('A', 'amber', 'amber', '#FFD878'),
    ('S', 'cinnabar', 'cinnabar', '#FF7A4A'),
    ('SS', 'amethyst', 'amethyst', '#C08CFF'),
    ('SSS', 'blaze', 'ember', '#FFA030'),
    ('SSSS', 'frost', 'frost', '#60F0F0'),
    ('Z', 'pearl', 'pearl', '#E8F0FF'),
    ('ZZ', 'eclipse', 'eclipse', '#FF4A2A'),
))}

# The four countries, each with its colour: a paint and a material of the same name.
COUNTRIES = {'Wee': 'azure', 'Chok': 'jade', 'Oh': 'cinnabar', 'Gun': 'amethyst'}
