"""The check: every name that is asked for must have been made, and all pages together must fit a phone's memory."""
import itertools
import json
import math
import re
import textwrap
from collections import Counter, defaultdict

from PIL import Image

from art.pipeline import places
from art.tables import rows

MEMORY_LIMIT = 150 << 20
BUILT_IN = {'white'}  # the engine makes it

# Where a kind of name is written out, by the suffix of the file.
_IN_TEXT = r'<sprite=([\w/-]+)>'
_ASKING = {
    '.layout': {
        'sprites': (r'(?<![\w<])(?:sprite|frame|tile|filling|trail|knob|thumb|track|held)=([\w/-]+)', _IN_TEXT),
        'sounds': (r'\b(?:sound|[a-z]+Sound)=(?!true|false)(\w+)',),
    },
    '.cpp': {
        'sprites': (r'(?:\bSprite|Atlas::Find|Atlas::Get|Atlas::Members)[({]"([\w/-]+)"[)}]', _IN_TEXT,
                    r'\b(?:sprite|frame) = (?:[^;?]*\? )?"([\w/-]+)"(?:;| :)',
                    r'\b(?:sprite|frame) = [^;?]*\?[^;]*: "([\w/-]+)";'),
        'sounds': (r'\bPlay\w*Sound\w*\("(\w+)"\)',),
    },
}
_ASKING['.h'] = _ASKING['.cpp']
_IN_RECIPE = r'(?m)^ +(?!ribbon )([\w/-]+)'


def _values(hole):
    if span := re.fullmatch(r'(\d+)\.\.(\d+)', hole):
        return [str(number) for number in range(int(span[1]), int(span[2]) + 1)]
    if column := re.fullmatch(r'(\w+)\.(\w+)', hole):
        return sorted({row[column[2]] for row in rows(column[1])} - {'None', ''})
    return hole.split(',')


def expand(pattern):
    """The names that a pattern stands for. A hole that occurs twice has the same value in both places."""
    holes = list(dict.fromkeys(re.findall(r'{(.*?)}', pattern)))
    return [re.sub(r'{(.*?)}', lambda hole: values[holes.index(hole[1])], pattern)
            for values in itertools.product(*map(_values, holes))]


def _listed():
    """Kind, name, place and whether it is still owed, for each name of the list."""
    kind = None
    for number, line in enumerate((places.SOURCES / 'names.txt').read_text().splitlines(), 1):
        place, line = f'content/names.txt:{number}', line.partition('#')[0]
        if line.startswith('['):
            kind = line.strip('[] ')
            continue
        for pattern in line.removeprefix('?').split():
            try:
                yield from ((kind, name, place, line.startswith('?')) for name in expand(pattern))
            except (KeyError, OSError) as error:
                raise SystemExit(f'{place}: {pattern}: no such table or column: {error}')


def _written():
    """The same for each name that stands in a layout or in code."""
    folders = [folder for folder in places.ROOT.iterdir() if folder.name not in ('build', 'tests', 'bench', '.git')]
    for path in sorted(path for folder in folders for path in folder.rglob('*') if path.suffix in _ASKING):
        text = re.sub(r'(?m)(^|\s)' + ('#' if path.suffix == '.layout' else '//') + ' .*', r'\1', path.read_text())
        for kind, patterns in _ASKING[path.suffix].items():
            for match in (match for pattern in patterns for match in re.finditer(pattern, text)):
                line = text.count('\n', 0, match.start()) + 1
                yield kind, match[1], f'{path.relative_to(places.ROOT)}:{line}', False


def _read(folder):
    return {path: json.loads(path.read_text()) for path in sorted((places.CONTENT / folder).glob('*.json'))}


def _in_recipes():
    """The same for the pictures of effects."""
    for path in sorted(places.SOURCES.glob('effects/*.txt')):
        for number, line in enumerate(path.read_text().splitlines(), 1):
            for name in re.findall(_IN_RECIPE, line):
                yield 'sprites', name, f'content/effects/{path.name}:{number}', False


def _made(sprites):
    wardrobes = _read('figures').values()
    return {
        'sprites': set(sprites) | {name.rpartition('/')[0] for name in sprites if '/' in name},
        'figures': {name for wardrobe in wardrobes for key in ('pieces', 'looks') for name in wardrobe.get(key, ())},
        'clips': {state for path in places.SOURCES.glob('clips/*.states')
                  for state in re.findall(r'(?m)^\w+', path.read_text())},
        'sounds': {name for path in (places.CONTENT / 'sounds').glob('*.ogg')
                   for name in (path.stem, re.sub(r'_\d$', '', path.stem))},
    }


def _never_used(asked, indexes):
    """Sprites that nothing asks for, neither by another name nor as a part of a figure or a backdrop."""
    used = asked | set(re.findall(r'"([^"]*)"', json.dumps([*_read('figures').values(), *_read('backdrops').values()])))
    entries = {name: entry for index in indexes for name, entry in index['sprites'].items()}
    used |= {entry.get('same') for name, entry in entries.items() if name in used}
    return [name for name in entries if used.isdisjoint((name, name.partition('/')[0]))]


def _memory(indexes):
    """Bytes of texture by family of groups."""
    sizes = Counter()
    for path, index in indexes.items():
        for page in index['pages']:
            with Image.open(places.ATLASES / page) as image:
                sizes[path.stem.partition('-')[0]] += 4 * math.prod(image.size)
    return sizes


def _tell(heading, names):
    if names:
        print(textwrap.fill(f'{heading}: {" ".join(names)}', 120, subsequent_indent='    ', break_on_hyphens=False))


def check():
    """Prints what it finds; returns whether all is well."""
    indexes = _read('atlas')
    sprites = Counter(name for index in indexes.values() for name in index['sprites'])
    made = _made([*sprites, *BUILT_IN])
    asked, owed = defaultdict(dict), set()
    for kind, name, place, is_owed in itertools.chain(_listed(), _written(), _in_recipes()):
        asked[kind].setdefault(name, place)
        if is_owed:
            owed.add((kind, name))

    faults = [f'{name} is in {count} atlases' for name, count in sprites.items() if count > 1]
    for kind, names in asked.items():
        missing = [name for name in names if name not in made[kind]]
        faults += [f'{names[name]}: {name} is missing from the {kind}' for name in missing if (kind, name) not in owed]
        _tell(f'{kind} still to make', [name for name in missing if (kind, name) in owed])
    _tell('sprites never used', _never_used(set(asked['sprites']), indexes.values()))

    memory = _memory(indexes)
    print(f'texture memory: {memory.total() / 2 ** 20:.1f} MB;',
          ', '.join(f'{family} {size / 2 ** 20:.1f}' for family, size in memory.items()))
    if memory.total() > MEMORY_LIMIT:
        faults.append(f'the pages take more than {MEMORY_LIMIT >> 20} MB')
    for fault in faults:
        print('error:', fault)
    return not faults
