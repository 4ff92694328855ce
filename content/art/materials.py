"""The colours of everything that is drawn. Shadows turn to a neighbouring hue, never to grey."""
from collections import namedtuple

Tones = namedtuple('Tones', 'shadow base light glint')

INK = '#21130F'
METALS = {'gold', 'steel', 'iron', 'silver', 'bronze'}
MATERIALS = {
    'skin': Tones('#D48A66', '#F7C79C', '#FFE2C0', '#FFF4E2'),
    'tan': Tones('#9C5A3C', '#D39263', '#EDB683', '#FFE0B8'),
    'hair': Tones('#1D1418', '#3F2D33', '#6E5055', '#C79C88'),
    'gold': Tones('#94591F', '#E0A63F', '#FCE093', '#FFFBE0'),
    'steel': Tones('#55617A', '#9FB0C4', '#DCE7F0', '#FFFFFF'),
    'iron': Tones('#20232F', '#454C60', '#75819A', '#CBD8E8'),
    'leather': Tones('#4B2A1C', '#875231', '#B97F4B', '#EFC78C'),
    'ivory': Tones('#B79C80', '#EFE1C6', '#FFFAEC', '#FFFFFF'),
    'lacquer': Tones('#1E1412', '#452A20', '#7A4A34', '#D69A6A'),
    'crimson': Tones('#5E1220', '#A82432', '#DA4A48', '#FFB59A'),
    'azure': Tones('#21427C', '#3E78B8', '#72ADE0', '#CDEBFF'),
    'jade': Tones('#1B5E54', '#3FA58A', '#7AD3B2', '#D8FFEC'),
    'cinnabar': Tones('#82231B', '#C8402E', '#F07C52', '#FFD7B4'),
    'amethyst': Tones('#432D78', '#7C5BB0', '#AE90E0', '#EEDFFF'),
    'silver': Tones('#7C7E92', '#C6CBD8', '#EFF2F8', '#FFFFFF'),
    'wood': Tones('#3E2418', '#7A4A2C', '#A87145', '#E0B27C'),
    'fur': Tones('#8C7358', '#D9C5A2', '#F8EDD6', '#FFFFFF'),
    'boot': Tones('#15100F', '#33262A', '#5E4A4C', '#BFA69C'),
    'white': Tones('#A99C9C', '#EFE8E0', '#FFFFFF', '#FFFFFF'),
    'bay': Tones('#5E2E1C', '#A55F36', '#D08C55', '#F6CE9C'),
    'black': Tones('#17151C', '#34323E', '#5C5A6A', '#A9A8BC'),
    'clay': Tones('#6E4433', '#B27E5E', '#D9AC86', '#FFE6C6'),
    'clay2': Tones('#533328', '#8D5F49', '#B98A6A', '#F0CDA8'),
    'goblin': Tones('#1F5A5C', '#46A09A', '#8AD6C2', '#E0FFF0'),
    'tiger': Tones('#9C4A16', '#E8923A', '#FFC873', '#FFF1C8'),
    'horn': Tones('#7E5C3E', '#D3B284', '#F6E2B8', '#FFFFFF'),
    'jadeblade': Tones('#2E9C86', '#8FE5CB', '#E2FFF4', '#FFFFFF'),
    'diamond': Tones('#4E9CC8', '#A9E2F7', '#E4FAFF', '#FFFFFF'),
    'pink': Tones('#B84A6A', '#F29AB0', '#FFD3DC', '#FFFFFF'),
    'stone': Tones('#6A6458', '#A79F8C', '#D6CEB8', '#FFFBEA'),
    'ember': Tones('#7A1408', '#F0561E', '#FFC04A', '#FFF6C8'),
    'amber': Tones('#99591A', '#E39F33', '#FBD272', '#FFF3C6'),
    'bronze': Tones('#4F3A1C', '#A07A3C', '#D2AE66', '#FBEBB8'),
    'paper': Tones('#BFA473', '#EBDBB4', '#FBF3DE', '#FFFFFF'),
    'leaf': Tones('#2A5424', '#5C9A3A', '#9CCF62', '#E8FBC0'),
    'frost': Tones('#12687E', '#2FC0CC', '#92F2EE', '#EFFFFF'),
    'pearl': Tones('#8C8CC8', '#DCE0F8', '#FFF6FA', '#FFFFFF'),
    'eclipse': Tones('#12060C', '#3C1220', '#8A1E26', '#FF8A5A'),
}


def mix(first, second, share):
    """The colour that lies share of the way from first to second."""
    return '#' + ''.join(f'{round(int(first[i:i + 2], 16) * (1 - share) + int(second[i:i + 2], 16) * share):02X}'
                         for i in (1, 3, 5))
