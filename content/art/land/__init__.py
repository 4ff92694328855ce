"""The backdrops of the fight: the props that they use, and for each a file that tells the game where these stand."""
import json

from art.land.places import PLACES
from art.land.scenery import PERIOD, REACH


def sprites():
    used = {stamp.prop.name: stamp.prop for place in PLACES.values() for layer in place() for stamp in layer.stamps}
    yield from used.values()


def files():
    for name, place in PLACES.items():
        layers = [layer.record() for layer in place()]
        yield f'backdrops/{name}.json', json.dumps({'period': PERIOD, 'reach': REACH, 'layers': layers})
