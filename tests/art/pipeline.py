#!/usr/bin/python3
"""The art's build and its check, run on a small project of their own."""
import json
import os
import shutil
import subprocess
import sys
import tempfile
import unittest
from pathlib import Path

from PIL import Image

ROOT = Path(__file__).resolve().parents[2]
sys.path.insert(0, str(ROOT / 'content'))
from art.pipeline.pages import read

COPIED = 'tools/art', *(f'content/art/{name}.py' for name in ('__init__', 'sprite', 'svg', 'tables'))
PRELUDE = '''
from art.sprite import Same, Sprite
from art.tables import rows
def block(x, y, width, height, colour='red'):
    return f'<rect x="{x}" y="{y}" width="{width}" height="{height}" fill="{colour}"/>'
def sprites():
'''
PLAIN = "yield Sprite('plain', block(0, 0, 8, 8), (8, 8))"


class Project(unittest.TestCase):
    def setUp(self):
        self.root = Path(self.enterContext(tempfile.TemporaryDirectory()))
        self.atlas = self.root / 'build/content/atlas'
        shutil.copytree(ROOT / 'content/art/pipeline', self.root / 'content/art/pipeline')
        for path in COPIED:
            self.write(path, (ROOT / path).read_text())

    def write(self, path, text):
        (self.root / path).parent.mkdir(parents=True, exist_ok=True)
        (self.root / path).write_text(text)

    def group(self, name, *lines):
        self.write(f'content/art/{name}.py', PRELUDE + ''.join(f'    {line}\n' for line in lines))

    def build(self, *arguments, fails=False):
        settings = {'XDG_CACHE_HOME': str(self.root / 'cache'), 'PYTHONDONTWRITEBYTECODE': '1'}
        run = subprocess.run(['/usr/bin/python3', self.root / 'tools/art', *arguments], env=os.environ | settings,
                             stdout=subprocess.PIPE, stderr=subprocess.STDOUT, text=True)
        self.assertEqual(run.returncode != 0, fails, run.stdout)
        return run.stdout

    def index(self, group):
        return json.loads((self.atlas / f'{group}.json').read_text())

    def colours(self, group):
        """The colours of each sprite, as its page holds it."""
        index = self.index(group)
        pages = [read(self.atlas / page).copy() for page in index['pages']]
        return {name: {colour for _, colour in pages[entry['page']].crop((x, y, x + width, y + height)).getcolors()}
                for name, entry in index['sprites'].items() for x, y, width, height in [entry['rect']]}


class Build(Project):
    def test_a_trimmed_sprite_keeps_its_place(self):
        self.group('parts',
                   "yield Sprite('inside', block(-10, 0, 20, 10), (100, 60), (-50, -30), pivot=(0, 10), density=2)",
                   "yield Sprite('beyond', block(-6, 2, 30, 4), (20, 20), free=10)",
                   "yield Sprite('sliced', block(8, 8, 4, 4), (20, 20), free=10, slice=(5, 5, 5, 5))")
        self.build()
        sprites = self.index('parts')['sprites']
        self.assertEqual({name: entry['bounds'] for name, entry in sprites.items()},
                         {'inside': [39.5, 29.5, 21, 11], 'beyond': [-7, 1, 32, 6], 'sliced': [0, 0, 20, 20]})
        self.assertEqual(sprites['inside']['pivot'], [50, 40])
        self.assertEqual(self.colours('parts')['inside'], {(255, 0, 0, 255), (255, 0, 0, 0)}, 'a dark fringe')

    def test_sprites_overflow_onto_further_pages_and_never_overlap(self):
        self.group('many', 'for i in range(60):',
                   '    size = 40 + i * 97 % 600, 30 + i * 211 % 500',
                   "    yield Sprite(str(i), block(0, 0, *size, f'rgb({i},0,0)'), size)")
        self.build()
        self.assertEqual(len(self.index('many')['pages']), 2)
        self.assertEqual(self.colours('many'), {str(i): {(i, 0, 0, 255)} for i in range(60)})

    def test_only_what_changed_is_built_again(self):
        self.write('content/tables/Dye.csv', 'Colour\nred\n')
        self.group('dyed', "yield Sprite('cloth', block(0, 0, 8, 8, rows('Dye')[0]['Colour']), (8, 8))")
        self.group('other', PLAIN)
        self.build()
        self.assertEqual(self.build(), '')

        self.write('content/tables/Dye.csv', 'Colour\nblue\n')
        self.assertNotIn('other', self.build())
        self.assertEqual(self.colours('dyed'), {'cloth': {(0, 0, 255, 255)}})

        (self.atlas / 'dyed-0.rgba').unlink()
        (self.root / 'content/art/other.py').unlink()
        self.build()
        self.assertEqual(sorted(os.listdir(self.atlas)), ['dyed-0.rgba', 'dyed.json'])

    def test_the_cache_forgets_only_what_has_long_been_unused(self):
        self.group('parts', PLAIN, "yield Sprite('dropped', block(0, 0, 9, 9), (9, 9))")
        self.build()
        for path in self.root.glob('cache/**/*.png'):
            os.utime(path, (0, 0))
        for side in 10, 11:
            self.group('parts', PLAIN, f"yield Sprite('new', block(0, 0, {side}, {side}), ({side}, {side}))")
            self.build()
        self.assertEqual(sorted(Image.open(path).copy().width for path in self.root.glob('cache/**/*.png')),
                         [8, 10, 11])

    def test_a_sprite_that_is_drawn_to_its_edge_has_only_itself_around_it(self):
        self.group('parts', PLAIN, "yield Sprite('other', block(0, 0, 8, 8, 'blue'), (8, 8))",
                   "yield Sprite('free', block(0, 0, 8, 8, 'lime'), (8, 8), free=4)")
        self.build()
        x, y, width, height = self.index('parts')['sprites']['plain']['rect']
        with read(self.atlas / 'parts-0.rgba') as page:
            self.assertEqual(page.crop((x - 1, y - 1, x + width + 1, y + height + 1)).getcolors(),
                             [(100, (255, 0, 0, 255))])

    def test_a_faulty_group_is_named_and_holds_up_no_other(self):
        self.group('sound', PLAIN)
        for lines, message in (((PLAIN, PLAIN), 'two sprites are called plain'),
                               (("yield Same('other', 'absent')",), 'other stands for absent'),
                               (("yield Sprite('torn', '<g>', (8, 8))",), 'torn'),
                               (("yield Sprite('wide', block(0, 0, 3000, 8), (3000, 8))",), 'wide is over')):
            with self.subTest(message):
                self.group('faulty', *lines)
                self.assertIn(message, self.build(fails=True))
                self.assertEqual(sorted(os.listdir(self.atlas)), ['sound-0.rgba', 'sound.json'])


class Check(Project):
    def setUp(self):
        super().setUp()
        self.group('icons', PLAIN, "yield Same('Icon_1', 'plain')", "yield Sprite('spare', '', (8, 8))")
        self.write('content/tables/Item.csv', 'ID\n1\nNone\n')
        self.write('content/names.txt', '[sprites]\nIcon_{Item.ID}\n? later\n')

    def test_what_is_owed_or_never_used_is_listed_without_failing(self):
        self.write('core/a.layout', 'Image sprite=later  # not sprite=this\n')
        report = self.build('--check')
        self.assertIn('sprites absent: later\n', report)
        self.assertIn('sprites never used: spare\n', report)

    def test_a_missing_name_fails_with_the_place_that_asks(self):
        self.write('content/tables/Item.csv', 'ID\n1\n2\n')
        self.write('core/a.layout', 'Image sprite=plain\nButton frame=gone\n')
        self.write('core/a.cpp', 'image->sprite = grade == "S" ? "on" : "off";\nPlaySound("Bang");\n'
                                 'image->sprite = "Frame_" + grade;\n')
        self.write('content/effects/a.txt', 'puff\n  smoke 3\n')
        self.write('content/clips/a/b.txt', 'effect .1 puff\neffect .2 boom\nevent .3 End\n')
        self.write('core/b.layout', '"Blow 1": Particles effect=puff\n')
        self.write('content/names.txt', '[sprites]\nIcon_{Item.ID}\n[layouts]\n"Blow {1,2}"\n[events]\nEnd Start\n')
        errors = {line for line in self.build('--check', fails=True).splitlines() if line.startswith('error')}
        self.assertEqual(errors, {f'error: {place}: {name} is missing from the {kind}' for place, name, kind in (
            ('content/names.txt:2', 'Icon_2', 'sprites'), ('core/a.layout:2', 'gone', 'sprites'),
            ('core/a.cpp:1', 'on', 'sprites'), ('core/a.cpp:1', 'off', 'sprites'), ('core/a.cpp:2', 'Bang', 'sounds'),
            ('content/effects/a.txt:2', 'smoke', 'sprites'), ('content/clips/a/b.txt:2', 'boom', 'effects'),
            ('content/names.txt:4', 'Blow 2', 'layouts'), ('content/names.txt:6', 'Start', 'events'))})

    def test_a_name_in_two_atlases_fails(self):
        self.group('again', PLAIN)
        self.assertIn('plain is in 2 atlases', self.build('--check', fails=True))

    def test_too_much_texture_fails(self):
        self.build()
        os.truncate(self.atlas / 'icons-0.rgba', 151 << 20)
        self.assertIn('more than 150 MB', self.build('--check', fails=True))


unittest.main()
