"""What a figure is made of, as read from recipes/: `kind=shape` chooses, `role:material` dyes, a bare word takes over
all that a style or another figure says. Later words win.
"""
from dataclasses import dataclass, field, replace
from functools import cache

from art.figures.blocks import numbers, read_blocks
from art.figures.catalogue import shape, shapes
from art.materials import INK, MATERIALS

MEASURES = 'stance', 'build'
SETTINGS = 'size', 'detail', 'gait', 'attack', 'pattern', 'wash'


@dataclass(frozen=True)
class Recipe:
    name: str
    choices: dict = field(default_factory=dict)
    dyes: dict = field(default_factory=dict)

    def __getitem__(self, kind):
        return self.choices.get(kind, '')

    def all(self, kind):
        """The shapes chosen of a kind; several are joined by +."""
        return [name for name in self[kind].split('+') if name]

    def settings(self, kind):
        """What the first line of the chosen shape says."""
        return shape(kind, self.all(kind)[0]).settings if self[kind] else {}

    def choosing(self, **choices):
        return replace(self, choices=self.choices | choices)

    def variant(self, kind, occasion):
        """With the shape that the chosen one names for an occasion, if it names one."""
        return self.choosing(**{kind: self.settings(kind).get(occasion, self[kind])})

    def dyed(self, dyes):
        return replace(self, dyes=self.dyes | {role: self.material(dye) for role, dye in dyes.items()})

    def material(self, role):
        """A role may be dyed like another role: whiskers like hair, hair grey."""
        seen = set()
        while role in self.dyes and role not in seen:
            seen.add(role)
            role = self.dyes[role]
        if role not in MATERIALS:
            raise ValueError(f'there is no material called "{role}"')
        return role

    def colour(self, word):
        """ink, #RRGGBB, or a role and one of its tones: skin.shadow."""
        if word == 'ink' or word.startswith('#'):
            return INK if word == 'ink' else word
        role, _, tone = word.partition('.')
        return getattr(MATERIALS[self.material(role)], tone or 'base')


@cache
def _blocks():
    return read_blocks('recipes')


def _check(word, line):
    kind, chooses, chosen = word.partition('=')
    if not chooses or kind in SETTINGS:
        return
    kind = 'weapon' if kind in ('off', 'arrow') else kind
    for name in filter(None, chosen.split('+')):
        if (kind, name) not in (_blocks() if kind in MEASURES else shapes()):
            raise line.error(f'there is no {kind} called "{name}"')


def _words(kind, name):
    block = _blocks()[kind, name]
    for line in [replace(block.head, words=block.head.words[2:]), *block.rows]:
        for word in line.words:
            if kind in MEASURES and '=' in word:
                yield word
            elif '=' in word or ':' in word:
                _check(word, line)
                yield word
            elif (other := tuple(word.split('.')) if '.' in word else ('style', word)) in _blocks():
                yield from _words(*other)
            else:
                raise line.error(f'there is no style or figure called "{word}"')


def recipe(kind, name):
    """The recipe of an officer, lord, monster, horse or weapon."""
    if (kind, str(name)) not in _blocks():
        raise ValueError(f'recipes/ lacks "{kind} {name}"')
    words = [*_words('style', 'base'), *_words(kind, str(name))]
    return Recipe(f'{kind} {name}', dict(word.split('=') for word in words if '=' in word),
                  dict(word.split(':') for word in words if ':' in word))


@cache
def measures(kind):
    """All stances or builds: {name: {bone: numbers}}."""
    return {name: {bone: numbers(value) for bone, value in (word.split('=') for word in _words(kind, name))}
            for block_kind, name in _blocks() if block_kind == kind}
