"""The login screen: the land, and the march on a layer of its own."""
from art.login.land import LEFT, WIDTH, dawn
from art.login.logotype import lettering, seal
from art.login.march import march
from art.sprite import Sprite
from art.svg import at, document


def sprites():
    yield Sprite('login-scene', dawn(), (WIDTH, 1080), (LEFT, 0), density=.55)
    yield Sprite('login-march', march(), (WIDTH, 1080), (LEFT, 0), density=.8)


def sheets():
    title = at(350, 56, lettering()) + at(1552, 70, seal())
    yield 'whole', document(WIDTH, 1080, dawn() + march() + title, .75, (LEFT, 0))
