"""Contact sheets of whole figures: large with their names, and below them once more as small as in a crowded fight."""
from art import brush
from art.svg import at, document, gradient

SMALL = 60 / 290


def _label(x, y, text):
    return (f'<text x="{x:g}" y="{y:g}" font-family="NanumSquareRound" font-weight="bold" font-size="22" '
            f'fill="#452A20" text-anchor="middle">{text}</text>')


def lineup(figures, columns=8, cell=(250, 400)):
    """figures: (name, drawing) with the feet at 0,0."""
    (across, down), art = cell, ''
    width, rows = columns * across, -(-len(figures) // columns)
    for i, (name, drawing) in enumerate(figures):
        x, y = (i % columns + .45) * across, (i // columns + 1) * down - 34
        art += brush.glow(x, y + 2, 90, '#2A1810', .6, 17) + at(x, y, drawing.art) + _label(x, y + 32, name)
        art += at((i + .5) * width / len(figures), rows * down + 110, drawing.art, SMALL)
    height = rows * down + 124
    paper = gradient([(0, '#F6ECD2'), (1, '#DCC79A')], x2=0)
    return document(width, height, f'<rect width="{width}" height="{height}" fill="{paper}"/>{art}')
