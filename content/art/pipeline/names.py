"""The check: every name that is asked for must have been made, and all pages together must fit a phone's memory."""
import itertools
import json
import re
import shlex
import textwrap
from collections import Counter, defaultdict

from art.pipeline import places
from art.tables import rows

MEMORY_LIMIT = 150 << 20
BUILT_IN = {'white'}  # the engine makes it

_SPRITE_TAG, _GRADIENT = r'<sprite=([\w/-]+)>', r'\bgradient=(\w+)'
_IN_CODE = {
    'sprites': (r'(?:\bSprite|Atlas::Find|Atlas::Get|Atlas::Members)[({]"([\w/-]+)"[)}]', _SPRITE_TAG,
                r'\b(?:sprite|frame) = (?:[^;?]*\? )?"([\w/-]+)"(?:;| :)',
                r'\b(?:sprite|frame) = [^;?]*\?[^;]*: "([\w/-]+)"}?;'),
    'sounds': (r'\bPlay\w*Sound\w*\("(\w+)"\)',),
    'gradients': (_GRADIENT,),
}
# Which files write out names, and how each kind of name looks there.
_ASKING = {
    '**/*.cpp': _IN_CODE,
    '**/*.h': _IN_CODE,
    '**/*.layout': {
        'sprites': (r'(?<![\w<])(?:sprite|frame|tile|filling|trail|knob|thumb|track|held|sign)=([\w/-]+)', _SPRITE_TAG),
        'sounds': (r'\b(?:sound|[a-z]+Sound)=(?!true|false)(\w+)',),
        'gradients': (_GRADIENT,),
        'effects': (r'\beffect=([\w-]+)',),
    },
    'effects/*.txt': {'sprites': (r'^ +(?!ribbon )([\w/-]+)',)},
    'clips/**/*.txt': {'effects': (r'^effect +\S+ +([\w-]+)', r'^trail +\S+ +\S+ +([\w-]+)'),
                       'sounds': (r'^event +\S+ +PlaySound +(\w+)',)},
}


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
        for pattern in shlex.split(line.removeprefix('?')):
            try:
                yield from ((kind, name, place, line.startswith('?')) for name in expand(pattern))
            except (KeyError, OSError) as error:
                raise SystemExit(f'{place}: {pattern}: no such table or column: {error}')


def _texts(pattern):
    """Path and text, without comments, of the files that match in any of the game's folders."""
    folders = (folder for folder in places.ROOT.iterdir() if folder.name not in ('build', 'tests', 'bench', '.git'))
    for path in sorted(path for folder in folders for path in folder.glob(pattern)):
        comment = '//' if path.suffix in ('.cpp', '.h') else '#'
        yield path.relative_to(places.ROOT), re.sub(rf'(?m)(^|\s){comment} .*', r'\1', path.read_text())


def _written():
    """The same as _listed for each name that is written out where it is used."""
    for files, kinds in _ASKING.items():
        for (path, text), (kind, patterns) in itertools.product(_texts(files), kinds.items()):
            for match in (match for pattern in patterns for match in re.finditer(pattern, text, re.MULTILINE)):
                line = text.count('\n', 0, match.start()) + 1
                yield kind, match[1], f'{path}:{line}', False


def _read(folder):
    return {path: json.loads(path.read_text()) for path in sorted((places.CONTENT / folder).glob('*.json'))}


def _made(sprites):
    def defined(files, pattern):
        return {name for _, text in _texts(files) for name in re.findall(pattern, text, re.MULTILINE)}

    wardrobes = _read('figures').values()
    return {
        'sprites': set(sprites) | {name.rpartition('/')[0] for name in sprites if '/' in name},
        'figures': {name for wardrobe in wardrobes for key in ('pieces', 'looks') for name in wardrobe.get(key, ())},
        'clips': defined('clips/*.states', r'^\w+'),
        'events': defined('clips/**/*.txt', r'^event +\S+ +(\w+)'),
        'effects': defined('effects/*.txt', r'^[\w-]+'),
        'layouts': defined('**/*.layout', r'^"?(\w[\w -]*)"?:'),
        'gradients': {name for _, text in _texts('gradients.json') for name in json.loads(text)},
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
            sizes[path.stem.partition('-')[0]] += (places.ATLASES / page).stat().st_size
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
    for kind, name, place, is_owed in itertools.chain(_listed(), _written()):
        asked[kind].setdefault(name, place)
        if is_owed:
            owed.add((kind, name))

    faults = [f'{name} is in {count} atlases' for name, count in sprites.items() if count > 1]
    for kind, names in asked.items():
        missing = [name for name in names if name not in made[kind]]
        faults += [f'{names[name]}: {name} is missing from the {kind}' for name in missing if (kind, name) not in owed]
        _tell(f'{kind} absent', [name for name in missing if (kind, name) in owed])
    _tell('made, so take their ? away', sorted(name for kind, name in owed if name in made[kind]))
    _tell('sprites never used', _never_used(set(asked['sprites']), indexes.values()))

    memory = _memory(indexes)
    print(f'texture memory: {memory.total() / 2 ** 20:.1f} MB;',
          ', '.join(f'{family} {size / 2 ** 20:.1f}' for family, size in memory.items()))
    if memory.total() > MEMORY_LIMIT:
        faults.append(f'the pages take more than {MEMORY_LIMIT >> 20} MB')
    for fault in faults:
        print('error:', fault)
    return not faults
