"""The shapes that figures are put together from, as read from shapes/."""
import re
from dataclasses import dataclass, field
from functools import cache

from art.curves import points
from art.figures.blocks import Line, numbers, read_blocks

MARKS = {'fold', 'sheen', 'shade', 'patch', 'stripe'}


@dataclass
class Row:
    """One thing to paint: a tool or a material, and what follows it on the line."""
    line: Line
    tool: str
    words: list = field(default_factory=list)
    points: list = field(default_factory=list)
    options: dict = field(default_factory=dict)   # name=number,number
    dyes: dict = field(default_factory=dict)      # role:material
    marks: list = field(default_factory=list)     # kind, colour, points

    def number(self, option, default):
        return self.options.get(option, [default])[0]


@dataclass(frozen=True)
class Shape:
    settings: dict
    rows: list


def _row(line):
    row = Row(line, line.words[0])
    outline = row.points
    for word in line.words[1:]:
        name, _, colour = word.partition(':')
        try:
            if re.match(r'-?[\d.]', word):
                (x, y, corner), = points(word)
                outline.append((x, y, corner))
            elif name in MARKS:
                row.marks.append((name, colour, outline := []))
            elif colour:
                row.dyes[name] = colour
            elif '=' in word:
                option, value = word.split('=')
                row.options[option] = numbers(value)
            else:
                row.words.append(word)
        except ValueError:
            raise line.error(f'cannot read "{word}"') from None
    return row


@cache
def shapes():
    """Every shape by (kind, name)."""
    return {key: Shape(dict(word.partition('=')[::2] for word in block.head.words[2:]), list(map(_row, block.rows)))
            for key, block in read_blocks('shapes').items()}


def shape(kind, name):
    if (kind, name) not in shapes():
        raise ValueError(f'there is no {kind} called "{name}"')
    return shapes()[kind, name]
