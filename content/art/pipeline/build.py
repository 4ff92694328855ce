"""The build: draws the groups that changed, renders what the cache lacks, packs."""
import multiprocessing
import os
import sys
import traceback

from art.pipeline import atlas, groups, places
from art.pipeline.render import cached, claim, prune, render


def _attempt(task):
    label, function, arguments = task
    try:
        return label, True, function(*arguments)
    except Exception:
        print(f'{label}: {traceback.format_exc()}', file=sys.stderr, flush=True)
        return label, False, None


def in_parallel(function, tasks, fresh_processes=False):
    """Runs function on the arguments in {label: arguments}. Returns {label: result} of those that did not fail."""
    if not tasks:
        return {}
    cores = int(os.environ.get('CMAKE_BUILD_PARALLEL_LEVEL') or os.cpu_count())
    with multiprocessing.Pool(min(cores, len(tasks)), maxtasksperchild=1 if fresh_processes else None) as pool:
        outcomes = pool.imap_unordered(_attempt, [(label, function, arguments) for label, arguments in tasks.items()])
        return {label: result for label, succeeded, result in outcomes if succeeded}


def _finish(group, drawn):
    outputs = atlas.write(group, drawn, groups.stamp(group)['outputs']) if drawn.pictures else {}
    for path, text in drawn.files:
        places.write(places.CONTENT / path, text.encode())
        outputs[path] = ''
    groups.record(group, drawn.inputs, outputs)
    print(f'{group}: {len(drawn.pictures)} sprites, {len(outputs)} files', flush=True)


def build(modules):
    """Brings the groups in {name: module} up to date. One that fails does not hold up the others."""
    stale = {group: (module,) for group, module in modules.items() if not groups.is_current(group)}
    drawings = in_parallel(groups.draw, stale, fresh_processes=True)
    lacking = {picture.key: picture for drawn in drawings.values() for picture in drawn.pictures
               if not claim(picture.key)}
    largest_first = sorted(lacking.values(), key=lambda picture: -picture.sprite.size[0] * picture.sprite.size[1])
    in_parallel(render, {f'{picture.sprite.name} ({picture.key[:6]})': (picture,) for picture in largest_first})
    finished = in_parallel(_finish, {group: (group, drawn) for group, drawn in drawings.items()
                                     if all(cached(picture.key).exists() for picture in drawn.pictures)})
    if lacking:
        prune()
    return len(finished) == len(stale)
