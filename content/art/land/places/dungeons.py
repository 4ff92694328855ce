"""The eight dungeons, the guild's raid and the duel."""
from art.land.places.common import (BILLOWS, BOULDERS, CRAGS, DEAD_TREES, PEAKS, WISPS, blaze, embers, flags,
                                    fringe, ground, ground_mist, haze, light, motes, petals, rampart, sky, stars, vault,
                                    verges, weather)
from art.land.props import air, buildings, earth, halls, plants, things
from art.land.scenery import at_each, every, layer, put, strew

ARMS = [things.planted(weapon) for weapon in ('sword', 'spear', 'halberd')]


def _smoke(places, y, tint):
    """Columns that lean with the wind."""
    return at_each(places, [stamp for i in range(4) for stamp in
                            put(air.mist(), -i * i * 16, y - i * 130, .6 + i * .22, tint, turn=72 - i * 12, wander=14,
                                pace=.12)])


def crystal_cave():
    def cluster(tint, scale):
        return (light(0, 70 - 130 * scale, 340 * scale, tint + '90', flicker=.4, pace=.25)
                + put(earth.crystals(), 0, 70, scale, tint))

    mine = (put(halls.pit_props(), 0, 70, 1, '#C0B0D0') + put(things.lantern(), 0, -380, .55, sway=3, pace=.4)
            + light(0, -300, 200, '#FFA04A90', flicker=.2, pace=1.3))
    return [
        sky('#100C28', '#241C54', '#34408C', '#5888C0'),
        layer(.1, strew(earth.spires(), 11, 70, (.8, 1.3), '#4C58A8', True),
              strew(earth.spires(), 11, -680, (.9, 1.3), '#38387C', True, turn=180),
              strew(earth.crystals(), 12, (0, 40), (.4, .7), ['#70C8FF', '#A890FF'], turn=(-14, 14))),
        layer(.15, strew(air.beam(), 5, -730, (1.9, 2.3), '#78C8FF60', wide=.6, turn=-12, shines=True, flicker=.5,
                         pace=.1)),
        *haze(.25, 50, '#5C84CC'),
        layer(.5, strew(earth.spires(), 8, -690, (.7, 1.1), '#504884', True, turn=180),
              strew(earth.crystals(), 6, -650, (.5, .8), ['#B880F8', '#60D8F8'], turn=(165, 195)),
              at_each((-620, 1300), mine), at_each((60, -1500), cluster('#70E8FF', 1.45)),
              at_each((760, -1080, 1800), cluster('#D090FF', 1.05)), at_each((330, -240), cluster('#FF98D8', .6)),
              strew(BOULDERS, 12, 72, (.5, .9), '#7070B0', True)),
        *ground('#6880B8', '#7078A8', '#443E74', '#161030', '#28205890', '#A0C0F060'),
        *ground_mist('#88B8F0', '60'),
        layer(1, strew(earth.puddle(), 4, (380, 540), (.8, 1.3), '#70C8F8A0', True),
              strew(BOULDERS, 8, (430, 620), (.3, .6), '#6860A0', True),
              strew(earth.crystals(), 10, (470, 630), (.2, .38), ['#70E8FF', '#D090FF'], turn=(-14, 14))),
        *weather(air.twinkle(), 36, (.3, .7), ['#B0F0FF', '#E8C8FF'], shines=True, fall=(6, 18), flicker=1,
                 pace=(.3, .7)),
        fringe(earth.near_rock(), '#342860', 5),
    ]


def star_altar():
    """The strategist's camp, on the night when he prays to the Dipper."""
    dipper = (-860, -440), (-750, -480), (-660, -440), (-560, -400), (-540, -300), (-400, -290), (-370, -400)
    lamps = put(halls.oil_lamp(), 0, 88, .95) + light(0, -125, 220, '#FFB04A80', flicker=.25, pace=1.4)
    return [
        sky('#080C28', '#142060', '#2C4C94', '#7890C0'),
        layer(0, strew(air.mist(), 8, (-560, -380), (1.6, 2.4), '#6878E070', turn=-14, shines=True), stars(220),
              *(put(air.twinkle(), x, y, 1.1, '#FFF0B8', shines=True, flicker=.4, pace=.4) for x, y in dipper),
              light(260, -330, 520, '#5890FF90'), put(air.trigram_ring(), 260, -330, 1, '#FFD078D0', spin=4)),
        layer(.08, strew(PEAKS, 10, 70, (.45, .7), '#4460A8', True)),
        layer(.14, strew(air.sky_lantern(), 26, (-720, 720), (.3, .8), fall=(-22, -10), wander=10, sway=5, pace=.2)),
        *haze(.2, 40, '#6884BC', 150),
        layer(.5, strew(buildings.palisade(), 12, 62, .7, '#8894C8'),
              at_each((-1650, -900, -480, 760, 1250), put(buildings.tent(), 0, 68, 1, '#B0BCE8')
                      + light(0, 30, 130, '#FFA04A70')),
              flags((-1300, -690, -220, 520, 1010, 1600), 68, 1, '#58C8A8')),
        *ground('#6C80B0', '#7480A4', '#444C78', '#141834', '#242C5880', '#B0C0E850', earth.paving()),
        layer(1, every(1280, put(air.trigram_ring(), 0, 270, .62, '#FFD88050', 3.6, shines=True, flicker=.5, pace=.25)),
              every(640, lamps, 320)),
        *ground_mist('#90A8E0', '50'),
        *motes(36, '#FFE0A0'),
        fringe(plants.near_grass(), '#141C3C'),
    ]


def tainted_village():
    return [
        sky('#38284C', '#6C5470', '#B0987C', '#D8C888'),
        layer(0, put(air.glow(), -380, -330, 5, '#E8F0A0B0'), put(air.disc(), -380, -330, .8, '#F0FFC0D0')),
        layer(.03, strew(BILLOWS, 8, (-660, -520), (1.2, 1.6), '#684880', True, wide=1.3, wind=(-16, -8)),
              strew(air.bird(), 12, (-480, -260), (.5, .9), '#241828', wind=(-50, -30), wander=30, flutter=.6,
                    pace=(.6, 1))),
        layer(.08, strew(PEAKS, 9, 50, (.5, .8), '#9884A0C0', True)),
        *haze(.12, 20, '#C8B888'),
        layer(.24, _smoke((-1300, -640, 180, 820, 1500), -110, '#582878D0'),
              strew(earth.hill(), 6, 50, (.9, 1.3), '#847C68', True),
              strew(buildings.house(), 10, (-10, 30), (.42, .56), '#B8A4B0'),
              put(buildings.pagoda(), 520, 0, .6, '#A890B0', turn=4)),
        *haze(.3, 60, '#C0B488', 120, '80'),
        layer(.55, at_each((-1560, -560, 130, 1240), put(buildings.house(), 0, 68, 1.25, '#E0D0D0')),
              at_each((-1080, 700), put(buildings.ruin(), 0, 68, 1.1, '#D0C0C0')),
              at_each((-230, 960, 1750), put(DEAD_TREES[0], 0, 70, 1, '#685468')),
              strew(buildings.palisade(), 5, 74, .6, '#C8B8B0')),
        *ground('#A09868', '#A89474', '#6C5858', '#281C2C', '#58307080', '#D8CC9070'),
        *ground_mist('#C8B8A0', '60'),
        layer(1, strew(earth.puddle(), 5, (380, 560), (.7, 1.2), '#A058D0', True),
              strew(things.wheel(), 3, 110, .6, '#E0D0D0')),
        verges(['#948850', '#786858'], '#B8A8B0', 14),
        *weather(air.ghost_fire(), 24, (.3, .6), '#C070FFB0', shines=True, fall=(-60, -24), wander=20, flicker=.7,
                 pace=(.2, .5)),
        fringe(plants.near_grass(), '#302434'),
    ]


def gallery():
    """A red colonnade above a city in snow."""
    lantern = (put(things.lantern(), 0, -486, .95, sway=4, pace=.3)
               + light(0, -352, 230, '#FF8A3A80', flicker=.2, pace=1.1))
    return [
        sky('#1C2444', '#3C4C7C', '#8494BC', '#C8CCE0'),
        layer(0, light(-320, -270, 380, '#FF605090'), put(air.moon(), -320, -270, .7, '#FF9880')),
        layer(.06, strew(CRAGS, 8, 50, (.6, .85), '#E0E8FF', True)),
        *haze(.1, 10, '#B8C0DC', 140),
        layer(.22, rampart(40, .75, '#A8B4E0', (420, -1300)), strew(plants.pine(), 7, 50, (.45, .6), '#90A8D8', True)),
        *haze(.3, 60, '#C8D0E8', 130, '70'),
        layer(.6, strew(air.speck(), 130, (-720, 720), (.25, .6), fall=(50, 110), wind=(-60, -20), wander=14,
                        pace=(.2, .5))),
        *ground('#A898A8', '#94747C', '#5C3844', '#200E18', '#38142470', '#F0E8F850', earth.paving()),
        layer(1, every(240, put(buildings.balustrade(), 0, 64, .8, '#F0ECFF', 1.25)),
              strew(earth.soil(1), 10, (76, 100), .7, '#F4F8FF'),
              every(640, lantern), every(640, put(halls.lintel(), 0, -590, 1)),
              every(640, put(halls.lintel(), 0, -720, 1, '#584050')), every(640, put(halls.pillar(), 0, 84, 1.04), 320),
              every(1280, put(things.planted('halberd'), 0, 96, .95, turn=-9), 400)),
        *ground_mist('#E0D8E8', '40'),
        vault('#180810'),
        layer(1.25, strew(air.speck(), 20, (-720, 720), (.5, .8), fall=(90, 140), wind=(-80, -40), wander=18,
                          pace=(.2, .5))),
    ]


def old_battlefield():
    """Where the great generals fell; their swords have grown to monuments."""
    return [
        sky('#242C34', '#505C5C', '#98A090', '#D0CCAC'),
        layer(0, put(air.glow(), 120, -260, 7, '#F0F0D0C0', 1.4)),
        layer(.03, strew(air.beam(), 7, -620, (1.6, 2), '#F0F0C850', turn=(-14, 14), shines=True, flicker=.6, pace=.08),
              strew(BILLOWS, 11, (-660, -500), (1.2, 1.7), '#586468', True, wide=1.3, wind=(-18, -8))),
        layer(.1, strew(ARMS[0], 7, 60, (1.3, 1.9), '#A0B0B098', turn=(-20, 20)),
              strew(earth.hill(), 6, 30, (1.1, 1.5), '#788480', True)),
        *haze(.15, 30, '#B8BCA4'),
        layer(.26, strew(earth.hill(), 7, 60, (.8, 1.2), '#60685C', True),
              strew(ARMS[1:], 34, (10, 50), (.35, .55), '#788080', turn=(-24, 24)),
              strew(things.banner('torn'), 9, 40, (.5, .7), '#788088', turn=(-14, 14), sway=2, pace=.3),
              strew(air.bird(), 12, (-460, -240), (.5, 1), '#181C20', wind=(-40, -20), wander=40, flutter=.6,
                    pace=(.5, .8))),
        *haze(.35, 60, '#B0B8A4', 120, '80'),
        layer(.55, at_each((-560, 1400), put(ARMS[0], 0, 76, 1.9, '#C0D0D0', turn=11)),
              put(DEAD_TREES[1], 800, 70, 1.1, '#585C5C'),
              strew(buildings.palisade(), 5, 72, .8, '#A8B0A8', turn=(-8, 8)),
              at_each((330, -1300), put(things.war_drum(), 0, 84, .8, '#A8B0B0', turn=-16)),
              strew(things.banner('torn'), 7, 70, (.95, 1.2), ['#A85050', '#5878A8', '#58907C', '#8068A0'],
                    turn=(-14, 14), sway=2, pace=.35)),
        *ground('#8C907C', '#948C74', '#5C5448', '#1C1C1C', '#3C302C90', '#C8C8A860'),
        layer(1, strew(ARMS, 12, (86, 126), (.4, .6), '#C8D0C8', turn=(-26, 26)),
              strew(things.wheel(), 3, 104, .75, '#C8D0C8')),
        *ground_mist('#B8D0C4', '70'),
        verges(['#8C8858', '#6C7058'], '#A0A8A0', 12),
        layer(1, strew(things.skull(), 6, (400, 560), (.8, 1.1), '#D0D8C8', True),
              strew(ARMS[0], 4, (560, 640), .55, '#98A0A0', turn=(-30, 30))),
        *weather(air.ghost_fire(), 15, (.5, .9), '#70D8FFC0', shines=True, fall=(-36, -16), wander=26, flicker=.6,
                 pace=(.15, .3)),
        fringe(plants.near_grass(), '#202420'),
    ]


def abyss():
    gate = (light(0, -130, 300, '#C060FFC0', flicker=.4, pace=.4)
            + put(air.vortex(), 0, -110, .5, '#F0C8FF', shines=True, spin=-50)
            + put(buildings.memorial_arch(), 0, 68, 1.1, '#8870B8'))
    return [
        sky('#06040F', '#180C38', '#38186C', '#7038A8'),
        layer(0, stars(90), light(300, -300, 760, '#7030E0B0'),
              put(air.vortex(), 300, -300, 2.3, '#6838D090', shines=True, spin=-3),
              put(air.vortex(), 300, -300, 1.2, '#C890FFC0', shines=True, spin=-8), light(300, -300, 170, '#FFE0FF'),
              put(air.disc(), 300, -300, .52, '#08040F')),
        layer(.1, strew(earth.floating_rock(), 13, (-540, -120), (.2, .5), '#584098', True, turn=(-20, 20), wander=10,
                        pace=(.06, .12))),
        layer(.18, strew(CRAGS, 7, 90, (.45, .7), '#48287C', True)),
        *haze(.25, 50, '#8048C0', 170, 'A0'),
        layer(.36, at_each((-900, 950), put(earth.floating_rock(), 0, -290, .9, '#8068B8', wander=9, pace=.1, phase=0)
                           + put(things.stone_lantern(), 0, -316, .6, '#A890E0', wander=9, pace=.1, phase=0)),
              every(1280, put(things.chain(), 0, -560, 1.5, '#6850A0', turn=-24), 100)),
        layer(.55, at_each((-360, 1560), gate), strew(earth.crystals(), 9, 72, (.45, .85), '#6840A8', turn=(-18, 18))),
        *ground('#7050A8', '#645490', '#382860', '#0C0820', '#180C3890', '#A888E050', earth.paving()),
        layer(1, strew(earth.fissure(), 7, (370, 580), (1, 1.4), '#A850FF', True, shines=True, flicker=.6,
                       pace=(.2, .4)),
              strew(BOULDERS, 9, (76, 100), (.3, .55), '#7860B0', True)),
        *ground_mist('#A070E8', '60'),
        *weather(earth.boulder(1), 24, (.06, .14), '#8068C0', fall=(-50, -16), spin=(-40, 40)),
        *motes(30, '#D8A0FF'),
        fringe(earth.near_rock(), '#281848', 5),
    ]


def library():
    lamps = put(halls.oil_lamp(), 0, 80) + light(0, -140, 300, '#FFA848A0', flicker=.25, pace=1.2)
    seal = (light(0, -250, 320, '#40E0C890', flicker=.4, pace=.3)
            + put(air.trigram_ring(), 0, -250, .72, '#90FFE8', shines=True, spin=7))
    return [
        sky('#140C10', '#2C1C1C', '#50341F', '#946834'),
        layer(.25, every(192, put(halls.book_shelves(), 0, -330, .61, '#705860')),
              every(192, put(halls.book_shelves(), 0, 62, .61, '#987868'))),
        layer(.3, strew(air.beam(), 6, -730, (1.9, 2.2), '#FFC87850', wide=.7, turn=16, shines=True, flicker=.4,
                        pace=.1)),
        *haze(.35, 60, '#B88848', 260, '80'),
        layer(.55, at_each((-1450, -1130, -560, 560, 880, 1500), put(halls.book_shelves(), 0, 68, 1, '#F0D8C0')),
              at_each((0, 1920), seal),
              at_each((-845, -290, 290, 1190), put(halls.hanging_scroll(), 0, -640, 1.15, sway=1, pace=.2))),
        vault('#100808'),
        *ground('#A87C4C', '#98683C', '#5C3824', '#1C100C', '#30140C60', '#F0C07850', earth.planks()),
        layer(1, every(960, lamps, 480),
              strew(halls.page(), 12, (380, 620), (.6, .8), '#B89C78', wide=2.2, turn=(-12, 12))),
        *ground_mist('#E0B068', '48'),
        *weather(halls.page(), 18, (.5, .9), '#FFF8E8', fall=(-34, -14), wind=(-30, 10), sway=34, wander=30, flutter=.3,
                 pace=(.15, .3)),
        *motes(30, '#FFD890'),
    ]


def spirit_nest():
    """Deep in an old forest."""
    elements = ['#FF8858', '#68C0FF', '#FFE868', '#C890FF', '#90F880']
    nest = (put(earth.boulder(1), 0, 80, 1.6, '#A0C8A0', 1.7) + light(0, -150, 340, '#FFF0A070', flicker=.3, pace=.3)
            + put(things.nest(), 0, -10, 1.5))
    return [
        sky('#184C48', '#48987C', '#A8DCA0', '#F0F8C0'),
        layer(0, put(air.glow(), 100, -240, 7, '#FFFFD8D0')),
        layer(.1, strew(plants.giant_trunk(), 12, 50, 1, '#98E0D060', True, wide=.4)),
        *haze(.15, 30, '#C8ECB8', 260),
        layer(.26, strew(plants.giant_trunk(), 7, 64, 1, '#78C8B8D0', True, wide=.7),
              strew(plants.foliage(), 13, (-600, -480), (1, 1.3), '#48A884', True),
              strew(plants.foliage(), 12, 50, (.6, .9), '#68B888', True)),
        layer(.3, strew(air.beam(), 8, -700, (1.8, 2.2), '#FFF8B060', wide=(.4, .8), turn=18, shines=True, flicker=.6,
                        pace=(.07, .14))),
        *haze(.35, 60, '#C0E8B0', 130, '70'),
        layer(.55, at_each((-720, 820, 1750), put(plants.giant_trunk(), 0, 70, 1.02, '#E0F0D8')),
              at_each((40, -1400), nest),
              strew(plants.foliage(), 12, (-690, -600), (1.1, 1.4), ['#388858', '#58A050'], True, sway=1, pace=.2),
              strew(plants.mushrooms(), 7, 72, (.6, 1.05), elements, True)),
        *ground('#90C078', '#A8C078', '#5C8C54', '#14301F', '#28684490', '#F0F0A880'),
        *ground_mist('#E0F8C0', '50'),
        verges(['#68B860', '#98CC60', '#48A070'], '#B0D0B0', 26),
        layer(1, strew(plants.mushrooms(), 7, (470, 620), (.3, .45), elements, True)),
        *motes(54, elements),
        fringe(plants.near_grass(), '#184028', 8),
    ]


def burning_capital():
    """As the tyrant left it."""
    return [
        sky('#140C14', '#3C1C1C', '#A04820', '#FFB048'),
        layer(.03, strew(BILLOWS, 11, (-660, -460), (1.2, 1.7), '#683428', True, wide=1.3, wind=(-36, -20))),
        layer(.14, _smoke(range(-1700, 1900, 620), -190, '#1C1014E0'),
              strew(air.fire(), 22, 0, (1.2, 2.3), '#FFC080C0', flutter=.14, sway=4, pace=(.7, 1.2)),
              strew(buildings.pagoda(), 5, 40, (.6, .8), '#683830', turn=(-3, 3)),
              strew(buildings.house(), 16, (10, 40), (.6, .85), '#583030')),
        *haze(.2, 50, '#F08838', 170, '90'),
        layer(.45, at_each((0, 1920), blaze(-130, -250, 1.5) + blaze(120, -220, 1.2) + blaze(50, -420, 1.1)),
              at_each((-1300, -680, 560, 1100), blaze(0, -20, 1.4)), rampart(64, 1, '#C89078', (0, 1920)),
              flags((-900, -420, 400, 860, 1400, -1500), 66, 1, '#8858B0', 'torn')),
        layer(.75, at_each((-840, 900, 1700), blaze(30, 10, 1) + put(buildings.ruin(), 0, 68, .95, '#A87060'))),
        *ground('#C08050', '#987060', '#583C3C', '#1C1014', '#20101490', '#F0A86050', earth.paving()),
        layer(1, strew(BOULDERS, 9, (420, 620), (.25, .55), '#906860', True),
              strew(ARMS, 6, (96, 126), .5, '#E8B090', turn=(-24, 24))),
        *ground_mist('#F8A050', '48'),
        *embers(90, '#FFB848'),
        fringe(earth.near_rock(), '#402420', 4),
    ]


def arena():
    """The palace court on a day of contest: blue against red."""
    return [
        sky('#3C84CC', '#78B8E4', '#C8E4F0', '#F8F0DC'),
        layer(.02, strew(WISPS, 12, (-580, -260), (.9, 1.3), '#FFFFFFE0', True, wind=(-12, -6))),
        layer(.08, strew(PEAKS, 10, 50, (.55, .85), '#A8C8E8C0', True)),
        *haze(.12, 10, '#F0F4F0', 150),
        layer(.3, at_each((-760, 760), put(buildings.pagoda(), 0, 30, .8)),
              at_each((-1150, -440, 440, 1150), put(plants.peach_tree(), 0, 40, .72)),
              rampart(62, 1, '#FFF8F0', (0, 1920))),
        *ground('#E0D4B8', '#E4D0A8', '#B89C78', '#584434', '#8C6C4C50', '#FFF8E070', earth.paving()),
        layer(1, every(1920, put(air.trigram_ring(), 0, 262, .64, '#A8402C70', 4.2)),
              flags((-1500, -1180, -860, -620, -380), 66, 1, '#5898E8'),
              flags((300, 540, 780, 1100, 1420), 66, 1, '#F05840'),
              every(240, put(buildings.balustrade(), 0, 68, .6, '#FFFCF4', 1 / .6)),
              at_each((-930, 930, 1920), put(things.war_drum(), 0, 100, .9))),
        *ground_mist('#FFF8E8', '48'),
        *petals(48, ['#FFC0D0', '#FFE8EC']),
    ]
