"""Renders sprites into the cache, where each is kept under the hash of its text and shared by all checkouts."""
import contextlib
import hashlib
import io
import math
import os
import time
from dataclasses import dataclass, replace

from PIL import Image, ImageFilter, PngImagePlugin

from art.pipeline import places
from art.pipeline.rsvg import rasterize
from art.sprite import Sprite
from art.svg import document

VERSION = 2  # raise it when the same text should give other pixels
KEPT_DAYS = 14  # after a picture's last use
_VISIBLE = [0] * 4 + [255] * 252  # the last breath of a shadow or a glow is not worth its room


@dataclass(frozen=True)
class Picture:
    """A sprite on a canvas of whole pixels."""
    sprite: Sprite
    document: str
    margin: int          # pixels between the canvas's edge and the box
    kept: tuple | None   # pixels that trimming must leave
    key: str

    @staticmethod
    def of(sprite):
        density = sprite.density
        margin = math.ceil(sprite.free * density)
        width, height = (math.ceil(length * density - 1e-6) for length in sprite.size)
        text = document((width + 2 * margin) / density, (height + 2 * margin) / density, sprite.art, density,
                        [corner - margin / density for corner in sprite.origin])
        kept = (margin, margin, margin + width, margin + height) if sprite.slice or sprite.tiled else None
        key = hashlib.blake2s(f'{VERSION}{kept}{text}'.encode(), digest_size=16).hexdigest()
        return Picture(replace(sprite, art=''), text, margin, kept, key)


def cached(key):
    return places.CACHE / key[:2] / f'{key}.png'


def claim(key):
    """Whether the cache has the picture; if so, it counts as used today."""
    try:
        os.utime(cached(key))
        return True
    except FileNotFoundError:
        return False


def prune():
    oldest = time.time() - KEPT_DAYS * 24 * 3600
    for path in places.CACHE.glob('*/*'):
        with contextlib.suppress(FileNotFoundError):  # another build was faster
            if path.stat().st_mtime < oldest:
                path.unlink()


def png(image, notes=None):
    data = io.BytesIO()
    image.save(data, 'PNG', compress_level=3, pnginfo=notes)
    return data.getvalue()


def _bled(image):
    """Clear pixels take the colour of their neighbours; black ones would darken the edges of a scaled sprite."""
    around = image.convert('RGBa').filter(ImageFilter.BoxBlur(1)).convert('RGBA')
    around.putalpha(0)
    return Image.composite(image, around, image.getchannel('A').point(lambda alpha: 255 if alpha else 0))


def _visible_area(image):
    return image.getchannel('A').point(_VISIBLE).getbbox() or (0, 0, 1, 1)


def render(picture):
    image = rasterize(picture.document)
    left, top, right, bottom = _visible_area(image)
    # One clear pixel stays all round, so that the edge of a turned sprite is smooth.
    area = max(left - 1, 0), max(top - 1, 0), min(right + 1, image.width), min(bottom + 1, image.height)
    if picture.kept:
        area = (*map(min, area[:2], picture.kept[:2]), *map(max, area[2:], picture.kept[2:]))
    notes = PngImagePlugin.PngInfo()
    notes.add_text('corner', f'{area[0]} {area[1]}')
    places.write(cached(picture.key), png(_bled(image.crop(area)), notes))


@dataclass(frozen=True)
class Rendered:
    """What packing has to know of a picture in the cache."""
    corner: tuple  # where it lay on its canvas
    size: tuple
    padding: int   # its edge once more, then a clear ring for its neighbours' sake; none if its edge is clear

    @staticmethod
    def of(key):
        with Image.open(cached(key)) as image:
            left, top, right, bottom = _visible_area(image)
            is_clear = left > 0 and top > 0 and right < image.width and bottom < image.height
            return Rendered(tuple(map(int, image.info['corner'].split())), image.size, 0 if is_clear else 2)

    @property
    def room(self):
        return tuple(length + 2 * self.padding for length in self.size)
