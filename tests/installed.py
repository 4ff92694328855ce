#!/usr/bin/python3
"""installed.py BUILD_FOLDER: installs the players' game elsewhere, and plays a touch and a quit in a real window."""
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


def check(build, folder):
    home, saves, script = folder / 'elsewhere', folder / 'saves', folder / 'before.play'
    subprocess.run(['cmake', '--install', build, '--prefix', home], check=True, stdout=subprocess.DEVNULL)
    # He left long ago: the stage scene pays him for that, and saves.
    script.write_text(f'clock 2020-01-06T12:00:00\ninclude {PARTS}/new-player.play\nsave\nrun 1\n')
    subprocess.run([build / 'playtest', '--data', saves, script], check=True)
    at_first = last_save(saves)

    with running('Xvfb', '-displayfd', '1', '-screen', '0', '960x540x24', stdout=subprocess.PIPE) as screen:
        settings = os.environ | {'DISPLAY': ':' + screen.stdout.readline().strip(), 'SDL_VIDEODRIVER': 'x11',
                                 'SDL_AUDIODRIVER': 'dummy'}
        with running(home / 'game', '--data', saves, cwd='/', env=settings, stderr=subprocess.PIPE) as game:
            deadline = time.monotonic() + 120
            while last_save(saves) == at_first:
                assert game.poll() is None, f'the game has ended by itself: {game.stderr.read()}'
                assert time.monotonic() < deadline, 'no touch leads to the stage scene'
                subprocess.run('xdotool mousemove 480 200 click 1'.split(), env=settings, check=True)
                time.sleep(0.5)
            time.sleep(2)
            in_play = last_save(saves)
            time.sleep(1.1)  # saves are stamped in seconds
            game.terminate()  # which comes to it as the window's closing does
            log = game.communicate(timeout=60)[1]
        screen.terminate()
        screen.wait()
    assert game.returncode == 0, f'exit code {game.returncode}: {log}'
    assert '[error]' not in log and '[warning]' not in log, log
    assert last_save(saves) != in_play, 'closing the window has not saved'

    shutil.rmtree(home / 'data')
    lost = subprocess.run([home / 'game', '--data', saves], capture_output=True, text=True)
    assert lost.returncode == 1 and str(home / 'data') in lost.stderr, lost.stderr


with tempfile.TemporaryDirectory() as temporary:
    check(Path(sys.argv[1]).resolve(), Path(temporary).resolve())
print('the installed game plays and saves')
