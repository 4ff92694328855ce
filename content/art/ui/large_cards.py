"""Grounds and frames that hold a picture between them, and the tall cards of a fusion."""
from art.grades import GRADES
from art.sprite import Sprite
from art.ui.cards import SQUARE, TALL, card_back, frame, ground


def sprites():
    for prefix, draw, size, density in (('ItemBack', ground, SQUARE, .45), ('EquipFrame', frame, SQUARE, .8),
                                        ('CardBG', ground, TALL, .4), ('CardFront', frame, TALL, .6)):
        for grade in GRADES.values():
            yield Sprite(f'{prefix}_{grade.letter}', draw(grade, *size), size, free=28, density=density)
    for grade in GRADES.values():
        yield Sprite(f'CardBack_{grade.letter}', card_back(grade), TALL, free=28, density=.7)
