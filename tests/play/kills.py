#!/usr/bin/python3
"""kills.py PLAYTEST [KILLS]: kills the game while it saves. The next one must load the last save, and all of it."""
import os
import pty
import random
import signal
import subprocess
import sys
import tempfile
import time
from pathlib import Path

PARTS = Path(__file__).resolve().parent / 'parts'
# Each save writes its number into these. The fight changes none of them.
COLUMNS = 'UserReward AppendRoulleteCount', 'UserSkill NowPrayPoint', 'UserFamilyEvent PartnerSpawnCount'
SAVES = 100  # more than a game lives to make


def script(start, first_save):
    """Prints the loaded columns, and then the number of each save that has been answered."""
    lines = [f'clock +{start}h', 'tap touchStartButton', 'scene 03_StageScene']  # quick starts would lock the account
    lines += [f'record {column}' for column in COLUMNS]
    for save in range(first_save, first_save + SAVES):
        lines += [f'set {column} {save}' for column in COLUMNS] + ['save', 'run 0.02', f'row {COLUMNS[0]}']
    return '\n'.join([*lines, 'run 3600'])  # on a busy machine, the kill may come late


def spin(seconds, until=lambda: False):
    """Waits more exactly than a sleep."""
    end = time.perf_counter() + seconds
    while time.perf_counter() < end and not until():
        pass


def kill_at_a_write(game, folder):
    """Most of a game's time goes elsewhere: a blind kill would seldom hit a save."""
    time.sleep(random.uniform(0, 0.02))
    log = Path(folder, 'service', 'service.db-wal')
    before = log.stat().st_mtime_ns
    spin(1, until=lambda: log.stat().st_mtime_ns != before)
    spin(random.uniform(0, 0.0005))
    game.kill()


def play_and_kill(command, folder):
    """The numbers that the game has printed."""
    ours, theirs = pty.openpty()  # on a terminal, each line comes at once
    with tempfile.TemporaryFile('w+') as errors, open(ours) as output:
        game = subprocess.Popen(command, stdout=theirs, stderr=errors)
        os.close(theirs)
        numbers = []
        try:
            for line in output:
                numbers.append(int(line))
                if len(numbers) == len(COLUMNS) + 1:
                    kill_at_a_write(game, folder)
        except OSError:  # how a terminal ends
            pass
        if game.wait() != -signal.SIGKILL:
            errors.seek(0)
            sys.exit(f'the game ended by itself:\n{errors.read()}')
        return numbers


def main(playtest, kills=5):
    with tempfile.TemporaryDirectory() as folder:
        command = [playtest, '--data', folder]
        subprocess.run([*command, PARTS / 'new-player.play'], check=True)
        path = Path(folder, 'saves.play')
        answered = 0
        for start in range(1, int(kills) + 2):
            path.write_text(script(start, first_save=start * SAVES))
            numbers = play_and_kill([*command, path], folder)
            loaded = numbers[:len(COLUMNS)]
            if len(set(loaded)) != 1 or loaded[0] not in (answered, answered + 1):
                sys.exit(f'start {start} loaded {loaded} after save {answered}')
            answered = numbers[-1]
            if answered < start * SAVES:
                sys.exit(f'start {start} saved nothing')


if __name__ == '__main__':
    main(*sys.argv[1:])
