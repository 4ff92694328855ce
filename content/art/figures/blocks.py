"""The text that shapes and recipes are written in.

A block begins at the left margin with its kind and name. Its rows are indented by two spaces; a line indented further
continues the row above it. "# " begins a comment.
"""
import re
from dataclasses import dataclass, field
from pathlib import Path


@dataclass(frozen=True)
class Line:
    words: list
    place: str

    def error(self, message):
        return ValueError(f'{self.place}: {message}')


@dataclass(frozen=True)
class Block:
    head: Line
    rows: list = field(default_factory=list)


def read_blocks(folder):
    """The blocks of all files in a folder beside this module, by (kind, name)."""
    blocks = {}
    for path in sorted((Path(__file__).parent / folder).iterdir()):
        block = None
        for number, text in enumerate(path.read_text(encoding='utf-8').splitlines(), 1):
            line = Line(re.split(r'(?:^|\s)#(?:\s|$)', text)[0].split(), f'{folder}/{path.name}:{number}')
            if not line.words:
                continue
            if not text.startswith(' '):
                key = tuple(line.words[:2])
                if len(key) < 2 or key in blocks:
                    raise line.error('a block needs a kind and a name of its own')
                block = blocks[key] = Block(line)
            elif not block:
                raise line.error('a row before the first block')
            elif text.startswith('   ') and block.rows:
                block.rows[-1].words.extend(line.words)
            else:
                block.rows.append(line)
    return blocks


def numbers(text):
    return [float(number) for number in text.split(',')]
