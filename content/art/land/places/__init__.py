"""Every place, by the name that the game asks for. A place is a function that gives its layers from far to near."""
from art.land.places import dungeons, sectors

PLACES = {
    'Stage_01': sectors.graveyard,
    'Stage_02': sectors.plain,
    'Stage_03': sectors.laboratory,
    'Stage_04': sectors.deep_sea,
    'Stage_05': sectors.bridge,
    'Stage_06': sectors.sanctum,
    'Stage_DG01': dungeons.crystal_cave,
    'Stage_DG02': dungeons.star_altar,
    'Stage_DG03': dungeons.tainted_village,
    'Stage_DG04': dungeons.gallery,
    'Stage_DG05': dungeons.old_battlefield,
    'Stage_DG06': dungeons.abyss,
    'Stage_DG07': dungeons.library,
    'Stage_DG08': dungeons.spirit_nest,
    'Stage_GUILD_DG01': dungeons.burning_capital,
    'Stage_PVP': dungeons.arena,
}
