"""The signs of menus and buttons, on a grid of 100 x 100: shapes in relief, held together by one dark outline."""
from art.sprite import Sprite
from art.svg import at
from art.ui.paint import outlined
from art.ui.signs import actions, features, menus

SIGNS = menus.SIGNS | features.SIGNS | actions.SIGNS


def sign(name, x=0, y=0, size=100):
    return at(x, y, outlined(SIGNS[name]), size / 100)


def signs():
    for name in SIGNS:
        yield Sprite(f'sign-{name}', sign(name), (100, 100), free=14)
