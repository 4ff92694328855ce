"""Writes a group's pages, and the index that the engine reads."""
import hashlib
import json

from PIL import Image

from art.pipeline import places
from art.pipeline.packing import PAGE, extent, pack
from art.pipeline.pages import encode
from art.pipeline.render import Rendered, cached

_AROUND = [(-1, -1), (1, -1), (-1, 1), (1, 1), (-1, 0), (1, 0), (0, -1), (0, 1)]


def _entry(picture, page, place, rendered):
    sprite = picture.sprite
    rect = *(pixels + rendered.padding for pixels in place), *rendered.size
    bounds = *(pixels - picture.margin for pixels in rendered.corner), *rendered.size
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


def _paint(page, rendered):
    image = Image.new('RGBA', extent(page))
    for key, (x, y, _, _) in page.items():
        padding = rendered[key].padding
        with Image.open(cached(key)) as picture:
            # The outermost pixels are repeated into the padding: stretched and tiled sprites show no seam.
            for dx, dy in (_AROUND if padding else []) + [(0, 0)]:
                image.paste(picture, (x + padding + dx, y + padding + dy))
    return image


def write(group, drawn, before):
    """Writes the group's atlas, except pages that are as before. Returns {path: fingerprint} of all its files."""
    rendered = {picture.key: Rendered.of(picture.key) for picture in drawn.pictures}
    for picture in drawn.pictures:
        if max(rendered[picture.key].room) > PAGE:
            raise ValueError(f'{picture.sprite.name} is over {PAGE - 4} pixels long: lower its density')
    pages = pack({key: each.room for key, each in rendered.items()})
    outputs = {}
    for number, page in enumerate(pages):
        path = f'atlas/{group}-{number}.rgba'
        outputs[path] = hashlib.blake2s(repr(page).encode()).hexdigest()
        if before.get(path) != outputs[path] or not (places.CONTENT / path).exists():
            places.write(places.CONTENT / path, encode(_paint(page, rendered)))
    homes = {key: (number, rect[:2]) for number, page in enumerate(pages) for key, rect in page.items()}
    entries = {picture.sprite.name: _entry(picture, *homes[picture.key], rendered[picture.key])
               for picture in drawn.pictures}
    entries |= {alias.name: _alias(alias, entries) for alias in drawn.aliases}
    index = {'pages': [path.removeprefix('atlas/') for path in outputs], 'sprites': entries}
    places.write(places.ATLASES / f'{group}.json', json.dumps(index, ensure_ascii=False).encode())
    return outputs | {f'atlas/{group}.json': ''}
