#!/usr/bin/python3
"""installed.py BUILD_FOLDER: installs the players' game elsewhere, and plays and leaves it in a real window."""
import contextlib
import os
import shutil
import sqlite3
import subprocess
import sys
import tempfile
import time
from pathlib import Path

PARTS = Path(__file__).resolve().parent / 'play/parts'
TOUCH, MINIMISE = 'mousemove 480 200 click 1', 'search --onlyvisible --class . windowunmap sleep 1 windowmap'


@contextlib.contextmanager
def running(*command, **options):
    process = subprocess.Popen(command, text=True, **options)
    try:
        yield process
    finally:
        process.kill()
        process.wait()


def last_save(saves):
    with contextlib.closing(sqlite3.connect(saves / 'service/service.db', timeout=30)) as store:
        return store.execute("SELECT value FROM cells WHERE name = 'LastSaveTime'").fetchone()


def play(home, player, acts, ends_with):
    """Each of the acts must lead to a save, and so must the end: of the game, or of the display as at a logout."""
    saves = player.with_name(ends_with)
    shutil.copytree(player, saves)
    with running('Xvfb', '-displayfd', '1', '-screen', '0', '960x540x24', stdout=subprocess.PIPE) as display:
        settings = os.environ | {'DISPLAY': ':' + display.stdout.readline().strip(), 'SDL_VIDEODRIVER': 'x11',
                                 'SDL_AUDIODRIVER': 'dummy'}
        with running(home / 'game', '--data', saves, cwd='/', env=settings, stderr=subprocess.PIPE) as game:
            for act in acts:
                before, deadline = last_save(saves), time.monotonic() + 120
                while last_save(saves) == before:
                    assert game.poll() is None, f'the game has ended by itself: {game.stderr.read()}'
                    assert time.monotonic() < deadline, f'no save follows {act}'
                    subprocess.run(['xdotool', *act.split()], env=settings, check=True)
                    time.sleep(0.5)
                time.sleep(3)  # others may follow, and they are stamped in seconds
            before = last_save(saves)
            {'game': game, 'display': display}[ends_with].terminate()
            log = game.communicate(timeout=60)[1]
        display.terminate()
        display.wait()
    assert game.returncode == 0, f'exit code {game.returncode}: {log}'
    assert '[error]' not in log and '[warning]' not in log, log
    assert last_save(saves) != before, f'the end of the {ends_with} has not saved'


def check(build, folder):
    home, player, script = folder / 'elsewhere', folder / 'player', folder / 'before.play'
    subprocess.run(['cmake', '--install', build, '--prefix', home], check=True, stdout=subprocess.DEVNULL)
    # He has seen the intro, and left long ago: the stage scene pays him for that, and saves.
    script.write_text(f'clock 2020-01-06T12:00:00\ninclude {PARTS}/new-player.play\n'
                      'set UserServerData IsEndFirstScene true\nsave\nrun 1\n')
    subprocess.run([build / 'playtest', '--data', player, script], check=True)
    play(home, player, [TOUCH, MINIMISE], 'game')
    play(home, player, [TOUCH], 'display')

    shutil.rmtree(home / 'data')
    lost = subprocess.run([home / 'game', '--data', player], capture_output=True, text=True)
    assert lost.returncode == 1 and str(home / 'data') in lost.stderr, lost.stderr


with tempfile.TemporaryDirectory() as temporary:
    check(Path(sys.argv[1]).resolve(), Path(temporary).resolve())
print('the installed game plays and saves')
