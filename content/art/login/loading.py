"""What stands behind the bar while the game loads."""
from art.login.land import LEFT, WIDTH, night
from art.sprite import Sprite


def sprites():
    yield Sprite('loading-scene', night(), (WIDTH, 1080), (LEFT, 0), density=.3)
