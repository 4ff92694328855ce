"""Finds the groups, draws them, and remembers what each was made from."""
import importlib
import json
import os
import re
import sys
from dataclasses import dataclass, field
from pathlib import Path

from art.pipeline import places
from art.pipeline.render import Picture
from art.sprite import Same


@dataclass
class Drawn:
    """What a group yields, ready to be rendered."""
    pictures: list = field(default_factory=list)
    aliases: list = field(default_factory=list)
    files: list = field(default_factory=list)
    inputs: dict = field(default_factory=dict)


def find():
    """The module of every group, by the group's name."""
    found = {}
    for path in sorted((places.SOURCES / 'art').rglob('*.py')):
        if re.search(r'^def (sprites|files|sheets)\(\)', path.read_text(), re.MULTILINE):
            parts = [part for part in path.relative_to(places.SOURCES).with_suffix('').parts if part != '__init__']
            found['-'.join(parts[1:])] = '.'.join(parts)
    return found


def yielded(module, function):
    return list(getattr(importlib.import_module(module), function, list)())


def _state(path):
    if os.path.isdir(path):
        return sorted(set(os.listdir(path)) - {'__pycache__'})
    return os.stat(path).st_mtime_ns if os.path.exists(path) else None


def draw(module):
    """Needs a process of its own: its inputs are all that the process has imported or opened under content/."""
    read = set()

    def note(event, arguments):
        if event in ('open', 'os.listdir', 'os.scandir') and isinstance(arguments[0], (str, Path)):
            read.add(os.path.abspath(arguments[0]))

    sys.addaudithook(note)
    drawn, names = Drawn(files=yielded(module, 'files')), set()
    for sprite in yielded(module, 'sprites'):
        if sprite.name in names:
            raise ValueError(f'two sprites are called {sprite.name}')
        names.add(sprite.name)
        if isinstance(sprite, Same):
            drawn.aliases.append(sprite)
        else:
            drawn.pictures.append(Picture.of(sprite))
    for alias in drawn.aliases:
        if alias.sprite not in names:
            raise ValueError(f'{alias.name} stands for {alias.sprite}, which this group does not draw')
    read |= {getattr(loaded, '__file__', None) or '' for loaded in sys.modules.values()}
    drawn.inputs = {os.path.relpath(path, places.ROOT): _state(path) for path in sorted(read)
                    if path.startswith(f'{places.SOURCES}/') and '__pycache__' not in path}
    return drawn


def stamp(group):
    """What the group's last build read, and what it wrote under build/content."""
    path = places.STAMPS / f'{group}.json'
    return json.loads(path.read_text()) if path.exists() else {'inputs': {}, 'outputs': {}}


def is_current(group):
    last = stamp(group)
    return (bool(last['inputs']) and all(_state(places.ROOT / path) == state for path, state in last['inputs'].items())
            and all((places.CONTENT / path).exists() for path in last['outputs']))


def record(group, inputs, outputs):
    """Notes a finished build and removes what the one before it wrote in addition."""
    for path in stamp(group)['outputs'].keys() - outputs.keys():
        (places.CONTENT / path).unlink(missing_ok=True)
    places.write(places.STAMPS / f'{group}.json', json.dumps({'inputs': inputs, 'outputs': outputs}).encode())


def forget_all_but(groups):
    for path in places.STAMPS.glob('*.json'):
        if path.stem not in groups:
            record(path.stem, {}, {})
            path.unlink()
