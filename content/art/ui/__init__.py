"""The parts that every screen is put together from. They share one page."""
from art.ui.cards import cards
from art.ui.controls import controls
from art.ui.grounds import grounds
from art.ui.signs import signs
from art.ui.states import states
from art.ui.wheel import wheel


def sprites():
    for family in grounds, controls, cards, states, signs, wheel:
        yield from family()
