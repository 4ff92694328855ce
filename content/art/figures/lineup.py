"""Contact sheets of whole figures: large with their names, and below them once more as small as in a crowded fight."""
from art import brush
from art.svg import at, document, gradient

WIDTH, GAP, LABEL = 2300, 14, 44
SMALL = 60 / 290


def _label(x, y, text):
    return (f'<text x="{x:g}" y="{y:g}" font-family="NanumSquareRound" font-weight="bold" font-size="22" '
            f'fill="#452A20" text-anchor="middle">{text}</text>')


def _rows(figures):
    row, taken = [], GAP
    for name, drawing in figures:
        left, _, right, _ = drawing.box()
        if taken + right - left + GAP > WIDTH:
            yield row
            row, taken = [], GAP
        row.append((name, drawing, taken - left))
        taken += right - left + GAP
    yield row


def lineup(figures):
    """figures: (name, drawing) with the feet at 0,0."""
    art, y = '', GAP
    for row in _rows(figures):
        y -= min(drawing.box()[1] for _, drawing, _ in row)
        art += ''.join(brush.glow(x, y + 2, 90, '#2A1810', .6, 17) + at(x, y, drawing.art) + _label(x, y + 32, name)
                       for name, drawing, x in row)
        y += LABEL
    art += ''.join(at((i + .5) * WIDTH / len(figures), y + 110, drawing.art, SMALL)
                   for i, (_, drawing) in enumerate(figures))
    height = round(y) + 124
    paper = gradient([(0, '#F6ECD2'), (1, '#DCC79A')], x2=0)
    return document(WIDTH, height, f'<rect width="{WIDTH}" height="{height}" fill="{paper}"/>{art}')
