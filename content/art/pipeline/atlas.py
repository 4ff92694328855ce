"""Packs rendered pictures into pages and writes the index that the engine reads."""
import hashlib
import json
import math

from PIL import Image

from art.pipeline import places
from art.pipeline.render import cached, png, trimmed

PAGE = 2048
PADDING = 1


class Skyline:
    """A page that fills from the top; it knows how far each run of columns is taken."""

    def __init__(self, width):
        self.width = width
        self.runs = [(0, 0)]  # first column, first free row

    def place(self, width, height):
        """Takes the highest free place of that size and returns its corner, or None."""
        def level(start):
            x = self.runs[start][0]
            return max(row for column, row in self.runs[start:] if column < x + width), x

        y, x = min((level(i) for i, (x, _) in enumerate(self.runs) if x + width <= self.width))
        if y + height > PAGE:
            return None
        beyond = [row for column, row in self.runs if column <= x + width][-1]
        runs = ([run for run in self.runs if run[0] < x] + [(x, y + height), (x + width, beyond)]
                + [run for run in self.runs if run[0] > x + width])
        self.runs = [run for i, run in enumerate(runs) if i == 0 or run[1] != runs[i - 1][1]]
        return x, y


def _pack(sizes, page_width):
    skylines, pages = [], []
    for key, (width, height) in sorted(sizes.items(), key=lambda item: item[1][::-1], reverse=True):
        padded = width + 2 * PADDING, height + 2 * PADDING
        for skyline, page in zip(skylines, pages):
            if corner := skyline.place(*padded):
                break
        else:
            skylines.append(Skyline(page_width))
            pages.append(page := {})
            corner = skylines[-1].place(*padded)
        page[key] = corner[0] + PADDING, corner[1] + PADDING, width, height
    return pages


def extent(page):
    return (max(x + width for x, _, width, _ in page.values()) + PADDING,
            max(y + height for _, y, _, height in page.values()) + PADDING)


def pack(sizes):
    """Pages, each {key: (x, y, width, height)}: as few as can be, and of those the smallest."""
    narrowest = max(width for width, _ in sizes.values()) + 2 * PADDING
    widths = {PAGE, narrowest, *range(PAGE, narrowest, -32)}
    if sum(map(math.prod, sizes.values())) > PAGE * PAGE:
        widths = {PAGE}
    return min((_pack(sizes, width) for width in sorted(widths)),
               key=lambda pages: (len(pages), sum(math.prod(extent(page)) for page in pages)))


def _entry(picture, page, rect, area):
    sprite = picture.sprite
    bounds = area[0] - picture.margin, area[1] - picture.margin, *area[2:]
    entry = {'page': page, 'rect': rect, 'size': sprite.size,
             'bounds': [round(pixels / sprite.density, 3) for pixels in bounds]}
    if sprite.slice:
        entry['slice'] = sprite.slice
    if sprite.pivot:
        entry['pivot'] = [round(place - corner, 3) for place, corner in zip(sprite.pivot, sprite.origin)]
    return entry


def _alias(alias, entries):
    if not alias.stretch:
        return {'same': alias.sprite}
    entry, (across, down) = entries[alias.sprite], alias.stretch
    (width, height), (x, y, wide, high) = entry['size'], entry['bounds']
    bounds = width / 2 + (x - width / 2) * across, height + (y - height) * down, wide * across, high * down
    return entry | {'bounds': [round(length, 3) for length in bounds]}


def _paint(page):
    image = Image.new('RGBA', extent(page))
    for key, (x, y, _, _) in page.items():
        with Image.open(cached(key)) as picture:
            # The outermost pixels are repeated into the padding: stretched and tiled sprites show no seam.
            for dx, dy in (-1, -1), (1, -1), (-1, 1), (1, 1), (-1, 0), (1, 0), (0, -1), (0, 1), (0, 0):
                image.paste(picture, (x + dx, y + dy))
    return image


def write(group, drawn, before):
    """Writes the group's atlas, except pages that are as before. Returns {path: fingerprint} of all its files."""
    areas = {picture.key: trimmed(picture.key) for picture in drawn.pictures}
    for picture in drawn.pictures:
        if max(areas[picture.key][2:]) > PAGE - 2 * PADDING:
            raise ValueError(f'{picture.sprite.name} is over {PAGE - 2 * PADDING} pixels long: lower its density')
    pages = pack({key: area[2:] for key, area in areas.items()})
    outputs = {}
    for number, page in enumerate(pages):
        path = f'atlas/{group}-{number}.png'
        outputs[path] = hashlib.blake2s(repr(page).encode()).hexdigest()
        if before.get(path) != outputs[path] or not (places.CONTENT / path).exists():
            places.write(places.CONTENT / path, png(_paint(page)))
    homes = {key: (number, rect) for number, page in enumerate(pages) for key, rect in page.items()}
    entries = {picture.sprite.name: _entry(picture, *homes[picture.key], areas[picture.key])
               for picture in drawn.pictures}
    entries |= {alias.name: _alias(alias, entries) for alias in drawn.aliases}
    index = {'pages': [path.removeprefix('atlas/') for path in outputs], 'sprites': entries}
    places.write(places.ATLASES / f'{group}.json', json.dumps(index, ensure_ascii=False).encode())
    return outputs | {f'atlas/{group}.json': ''}
