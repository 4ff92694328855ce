"""What the desktop shows for the game: on its window, and in its lists of windows."""
from art.figures.posing import posed
from art.figures.recipe import recipe
from art.icons.icon import tile
from art.sprite import Sprite
from art.svg import at


def sprites():
    lord = posed(recipe('lord', 'rank6').choosing(weapon='', off='', cape=''), stance='bust', all=1, plume=.8)
    yield Sprite('window-icon', tile('crimson', at(-2, 142, lord.art, .68)), (120, 120), (-60, -60))
