"""Every place, by the name that the game asks for. A place is a function that gives its layers from far to near."""
from art.land.places import sectors

PLACES = {
    'Stage_01': sectors.graveyard,
    'Stage_02': sectors.plain,
    'Stage_03': sectors.laboratory,
    'Stage_04': sectors.deep_sea,
    'Stage_05': sectors.bridge,
    'Stage_06': sectors.sanctum,
}
