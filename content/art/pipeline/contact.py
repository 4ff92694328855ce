"""Contact sheets: a group's sprites as the atlas holds them, at full size and as small as a phone shows them."""
import json

from PIL import Image, ImageDraw, ImageFont

from art.pipeline import groups, places
from art.pipeline.pages import read
from art.pipeline.render import png
from art.pipeline.rsvg import rasterize

WIDTH, HEIGHT, GAP, LABEL = 1920, 1200, 12, 22
PHONE = 860 / 1920
GROUND = '#4A4440'


def _cells(group):
    index = json.loads((places.ATLASES / f'{group}.json').read_text())
    pages = [read(places.ATLASES / page) for page in index['pages']]
    font = ImageFont.truetype('NanumSquareB.ttf', 15)
    shown = set()  # frames of a sheet that share their pixels appear once
    for name, entry in index['sprites'].items():
        if 'same' in entry or (place := (entry['page'], *entry['rect'])) in shown and '/' in name:
            continue
        shown.add(place)
        x, y, width, height = entry['rect']
        left, top, across, down = entry['bounds']
        box = max(entry['size'][0], left + across) - min(left, 0), max(entry['size'][1], top + down) - min(top, 0)
        scale = min(1, (WIDTH - 2 * GAP) / box[0])
        picture = pages[entry['page']].crop((x, y, x + width, y + height))
        picture = picture.resize((max(round(across * scale), 1), max(round(down * scale), 1)), Image.LANCZOS)
        cell = Image.new('RGBA', (round(max(box[0] * scale, font.getlength(name))), round(box[1] * scale) + LABEL))
        indent = (cell.width - box[0] * scale) / 2
        cell.paste(picture, (round(indent + max(left, 0) * scale), round(max(top, 0) * scale)))
        ImageDraw.Draw(cell).text((cell.width / 2, cell.height - 4), name, '#E9DDBD', font, 'ms')
        yield cell


def _rows(cells):
    row = []
    for cell in cells:
        if row and sum(other.width + GAP for other in row) + cell.width + GAP > WIDTH:
            yield row
            row = []
        row.append(cell)
    yield row


def _sheets(cells):
    sheet, y = None, GAP
    for row in _rows(cells):
        x, height = GAP, max(cell.height for cell in row)
        if sheet and y + height > HEIGHT:
            yield sheet.crop((0, 0, WIDTH, y))
            sheet, y = None, GAP
        sheet = sheet or Image.new('RGBA', (WIDTH, max(HEIGHT, height) + 2 * GAP), GROUND)
        for cell in row:
            sheet.alpha_composite(cell, (x, y + height - cell.height))
            x += cell.width + GAP
        y += height + GAP
    yield sheet.crop((0, 0, WIDTH, y))


def _save(name, sheet):
    places.write(places.SHEETS / f'{name}.png', png(sheet))
    small = sheet.resize((round(sheet.width * PHONE), round(sheet.height * PHONE)), Image.LANCZOS)
    places.write(places.SHEETS / 'phone' / f'{name}.png', png(small))


def write(group, module):
    for old in places.SHEETS.rglob(f'{group}.*.png'):
        old.unlink()
    if (places.ATLASES / f'{group}.json').exists():
        for number, sheet in enumerate(_sheets(_cells(group)), 1):
            _save(f'{group}.{number}', sheet)
    for name, document in groups.yielded(module, 'sheets'):
        _save(f'{group}.{name}', rasterize(document))
