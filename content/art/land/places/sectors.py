"""The six sectors of the stage map."""
from art.land.places.common import (BILLOWS, BOULDERS, CRAGS, DEAD_TREES, PEAKS, WISPS, brazier, embers, flags,
                                    fringe, ground, ground_mist, haze, light, motes, petals, sky, stars, vault, verges,
                                    weather)
from art.land.props import air, buildings, earth, halls, plants, things
from art.land.scenery import at_each, every, layer, put, strew


def graveyard():
    """Under a full moon."""
    lantern = put(things.stone_lantern(), 0, 84, .85, '#9CB4CC') + light(0, -36, 120, '#5AF0D0C0', flicker=.4, pace=.7)
    return [
        sky('#0E1230', '#1E2C58', '#3C6084', '#7CB0B4'),
        layer(0, stars(110), light(330, -330, 620, '#78B4D8A0'), put(air.moon(), 330, -330, 1, '#F4FBE8')),
        layer(.02, strew(WISPS, 7, (-520, -220), (1, 1.6), '#7C9CC4A0', True, wind=(-12, -5)),
              strew(air.bat(), 9, (-440, -230), (.5, .9), '#141830', wind=(-70, -40), wander=26, flutter=.7,
                    pace=(1.6, 2.4))),
        layer(.08, strew(CRAGS, 7, 70, (.7, 1.05), '#4A6C9C', True)),
        *haze(.12, 20, '#6496AC'),
        layer(.2, strew(earth.hill(), 6, 40, (1, 1.5), '#34567A', True),
              at_each((-620, 1250), put(buildings.pagoda(), 0, 30, .66, '#6C90C8E0', turn=-2)),
              strew(DEAD_TREES, 9, (-20, 20), (.35, .55), '#3C5880', True),
              strew(things.stele(), 22, (-10, 36), (.22, .34), '#5C80A4', turn=(-9, 9))),
        *haze(.3, 60, '#6CA4B0', 130, '80'),
        layer(.5, strew(things.mound(), 7, 66, (.75, 1.05), '#7C9CC0'),
              at_each((-260, 1600), put(buildings.memorial_arch(), 0, 68, 1, '#90A8D0')),
              at_each((-860, 1150), put(DEAD_TREES[0], 0, 70, 1.3, '#485C88')),
              at_each((-1560, 720), put(DEAD_TREES[1], 0, 70, 1.15, '#485C88')),
              strew(things.banner('torn'), 5, 68, (.7, .9), '#C0D4E4', turn=(-9, 9), sway=1.5, pace=.3)),
        *ground('#5C8C94', '#5E7C88', '#3C4C64', '#161A30', '#26304C90', '#9CC4BC70'),
        layer(1, strew(things.stele(), 9, (72, 92), (.55, .85), '#9CB4CC', turn=(-10, 10)), every(960, lantern, 420)),
        *ground_mist('#8CC8C8', '70'),
        verges(['#4C8484', '#6C9490'], '#8098B8', 16),
        layer(1, strew(things.skull(), 4, (400, 540), (.8, 1.1), '#A8C0D4', True),
              strew(air.ghost_fire(), 9, (-260, -20), (.7, 1.2), '#6CF8DC', shines=True, wander=34, flicker=.5,
                    flutter=.1,
                    pace=(.12, .25))),
        *motes(30, '#8CF8DC'),
        fringe(plants.near_grass(), '#18243C'),
    ]


def plain():
    """A quiet morning among limestone peaks."""
    def wooded_peak(kind, x, size):
        aside, height = ((96, 340), (-96, 296), (110, 286))[kind]
        return (put(PEAKS[kind], x, 90, size, '#5C94A0')
                + put(plants.pine(), x + aside * size, 90 - height * size, .2, '#B8D8D0'))

    peaks = (-1700, .8), (-1330, .7), (-880, 1), (-560, .62), (130, .6), (560, .72), (900, .9), (1420, .85)
    fort = (at_each((-400, -160, 160, 400), put(buildings.wall(), 0, 62, .75, '#F4F0E4'))
            + put(buildings.gate_tower(), 0, 64, .86) + flags((-470, -330), 64, .62, '#E0503A')
            + flags((300, 440), 64, .62, '#5890D8'))
    geese = [stamp for x, y, size in ((0, 0, 1), (64, -24, .85), (120, 4, .75), (-50, 34, .7), (170, -36, .6))
             for stamp in put(air.bird(), x - 300, y - 440, size, '#34505CD0', wind=-16, flutter=.5, pace=.9)]
    return [
        sky('#78A6BE', '#B4CECC', '#F3E6C2', '#FBD9A0'),
        layer(0, put(air.glow(), 300, -330, 6.4, '#FFF0C4'), put(air.disc(), 300, -330, 1, '#FFC48EF0')),
        layer(.02, strew(WISPS, 10, (-560, -270), (.8, 1.2), '#FFFAEAE8', True, wind=(-10, -4)), geese),
        layer(.08, strew(PEAKS, 13, 40, (.62, .92), '#A4C4D4D0', True)),
        *haze(.12, 0, '#F8EED2'),
        layer(.2, *(wooded_peak(i % 3, *peak) for i, peak in enumerate(peaks))),
        *haze(.3, 50, '#F8EED2', 150),
        layer(.5, strew(earth.hill(), 7, 62, (.7, 1), '#98B078', True), at_each((-220,), fort),
              at_each((1500,), put(buildings.pagoda(), 0, 50, .7, '#F4F0E4')),
              at_each((-980, 720, 1230), put(plants.pine(), 0, 66, .8, '#F0F8E8')),
              at_each((-1500, -830, 880), put(plants.pine(), 0, 64, .55, '#F0F8E8E0', -1)),
              at_each((-1300, 470, 1760), put(plants.peach_tree(), 0, 66, .55))),
        *ground('#A8AC6C', '#DCB87C', '#C2975C', '#4C3420', '#76803E90', '#FBE6B490'),
        *ground_mist('#F6E2B4', '60'),
        layer(1, strew([things.planted('spear'), things.planted('halberd')], 4, (100, 126), .55, turn=(-18, 18))),
        verges(['#84A458', '#A8B45C', '#709C60'], '#F0E4CC'),
        *petals(24, ['#FFC8D4', '#FFE8E8']),
        fringe(plants.near_grass(), '#44542E'),
    ]


def laboratory():
    """An alchemist's vault, lit by what brews in it."""
    window = (put(halls.moon_window(), 0, -330, .85, '#C8A8F0')
              + put(air.beam(), 0, -340, 1.3, '#A080E060', 1.8, shines=True, turn=-16))
    furnace = (put(air.mist(), 30, -480, .7, '#A8E85090', 1, wander=20, turn=-30, pace=.15)
               + put(halls.furnace(), 0, 70, 1.08, '#E0C0B0')
               + light(0, -135, 250, '#8CE83C80', flicker=.35, pace=.6))
    vat = put(halls.vat(), 0, 66, 1, '#E0F0E0') + light(0, -130, 260, '#70E04070', flicker=.3, pace=.3)
    return [
        sky('#141424', '#26303C', '#385048', '#688858'),
        layer(.3, *(every(320, put(halls.masonry(), 0, y)) for y in (-794, -506, -218)), every(960, window, 480),
              every(960, put(halls.pillar(), 0, 66, 1, '#587878')),
              every(640, put(halls.pipe(), 0, -520, 1, '#90A898'))),
        *haze(.4, 60, '#78A860', 240, '70'),
        layer(.55, at_each((-1560, -820, 760, 1090), put(halls.jar_shelves(), 0, 66, .95, '#C0D0C8')),
              at_each((-1200, -500, 440, 1440), vat), at_each((-40, 1850), furnace)),
        vault('#0C0C18'),
        layer(.75, every(640, put(halls.talismans(), 0, -600, 1, '#D0D8B8', flutter=.04, pace=.3))),
        *ground('#6C8C64', '#747C70', '#484C54', '#181824', '#20203880', '#A8C87860', earth.paving()),
        *ground_mist('#A8D878', '60'),
        layer(1, strew(earth.puddle(), 4, (100, 124), (.5, .7), '#A8E848', True),
              strew(earth.puddle(), 5, (400, 560), (.8, 1.3), ['#98E038', '#B870E8'], True),
              strew(things.skull(), 3, (420, 560), 1, '#C0D0B0', True)),
        *weather(air.bubble(), 30, (.3, .75), '#B8F860B0', fall=(-70, -24), wander=16, pace=(.2, .5)),
        fringe(earth.near_rock(), '#303C44', 4),
    ]


def deep_sea():
    """The dragon king's drowned palace."""
    corals = ['#FF8C8C', '#FFB870', '#D890F0', '#70E8D0']
    return [
        sky('#48C0D0', '#1C88B0', '#146094', '#2C8CAC'),
        layer(.03, light(-100, -720, 700, '#B8FFF0A0', 2),
              strew(earth.ripples(), 9, (-660, -560), (1.4, 1.9), '#C8FFF870', shines=True, wander=26,
                    pace=(.08, .14))),
        layer(.08, strew(PEAKS, 9, 70, (.6, .95), '#2470A4C0', True),
              strew(air.shoal(), 6, (-470, -200), (.7, 1.2), '#124C80B0', wind=(-46, -22), wander=12, pace=.15)),
        layer(.12, strew(air.beam(), 11, -730, (1.8, 2.5), '#A0F0F060', wide=(.4, 1), turn=14, shines=True, sway=2.5,
                         flicker=.7, pace=(.06, .14))),
        *haze(.15, 40, '#2C90B4'),
        layer(.25, put(buildings.gate_tower(), 220, 60, 1.05, '#58B8D8') + light(220, -170, 330, '#70F0E060'),
              at_each((-260, 1500), put(buildings.pagoda(), 0, 80, .8, '#4CA8D0', turn=-9)),
              put(buildings.memorial_arch(), -1400, 70, .8, '#4CA8D0', turn=5),
              strew(plants.kelp(), 12, 70, (.5, .8), '#1C7890', True, sway=4, pace=(.12, .2))),
        *haze(.35, 60, '#3CA4BC', 150, '90'),
        layer(.55, put(things.wreck(), -760, 70, 1, '#88C4D8', turn=7), put(buildings.ruin(), 1250, 68, 1, '#78C0D8'),
              strew(plants.kelp(), 8, 72, (.7, 1.15), '#48B890', True, sway=5, pace=(.14, .24)),
              strew(BOULDERS, 9, 70, (.6, 1), '#5898B8', True),
              strew([plants.coral(), plants.sea_fan(), plants.coral()], 13, 72, (.55, 1), corals, True),
              strew(air.jellyfish(), 6, (-460, -200), (.6, 1.1), ['#FFC0F0C0', '#B0F8FFC0'], wander=30, flutter=.1,
                    sway=7,
                    pace=(.15, .25))),
        *ground('#58B0B8', '#94C4B4', '#548C9C', '#123458', '#28688C80', '#E0F0C880'),
        *ground_mist('#68C8D0', '70'),
        layer(1, strew(earth.ripples(), 13, (130, 480), (1, 1.5), '#B0FFF048', shines=True, wander=22, flicker=.7,
                       pace=(.15, .3)),
              strew(BOULDERS, 7, (440, 600), (.35, .6), '#6098B0', True),
              strew([plants.coral(), plants.sea_fan()], 11, (470, 630), (.35, .55), corals, True)),
        *weather(air.bubble(), 42, (.2, .7), '#D8FCFFC0', fall=(-130, -50), wander=12, pace=(.4, .8)),
        fringe(plants.near_grass(), '#0C3450'),
    ]


def bridge():
    """High over the clouds, in a storm at dusk."""
    pylon = put(buildings.pagoda(), 0, 70, 1.05, '#9890B0') + light(0, -170, 240, '#FF9A4A40')
    stays = [stamp for side in (-1, 1) for x, y, size in ((420, -230, 1.5), (290, -130, 1.05))
             for stamp in put(things.chain(), side * x, y, size * .5, '#8880A0', 2, turn=side * 34)]
    return [
        sky('#1C1C34', '#644868', '#D88870', '#FFC890'),
        layer(0, put(air.glow(), -200, -230, 7, '#FFC080F0', 1.6), put(air.disc(), -200, -250, 1.1, '#FFE8B8'),
              light(500, -520, 700, '#A8B0FF50', 1.5, flicker=1, pace=.17)),
        layer(.03, strew(BILLOWS, 9, (-520, -430), (1, 1.4), '#946C84', True, wide=1.3, wind=(-22, -12)),
              strew(BILLOWS, 10, (-660, -540), (1.3, 1.8), '#403C5C', True, wide=1.3, wind=(-44, -26))),
        layer(.08, strew(PEAKS, 7, 80, (.6, .9), '#B8849CC0', True)),
        layer(.16, every(240, put(buildings.viaduct(), 0, -150, .5, '#6C5478')),
              every(1280, put(buildings.gate_tower(), 0, -160, .3, '#907898'), 240)),
        layer(.22, strew(BILLOWS, 14, (0, 50), (.7, 1.1), ['#F8C4A8', '#E0A8A4'], True, wind=(-16, -8))),
        layer(.6, every(1920, stays + pylon, 700),
              every(1920, flags((-560, 480), 60, 1.1, '#C84850', 'torn'), 700),
              strew(air.bird(), 7, (-420, -240), (.6, 1), '#201828', wind=(-90, -50), flutter=.7, pace=(1.2, 1.8))),
        *ground('#9C7460', '#8C6450', '#583C40', '#201828', '#2C204070', '#F0C09850', earth.planks()),
        layer(1, every(240, put(buildings.balustrade(), 0, 66, 1, '#D0B4BC')),
              every(960, brazier(92, .8, '#C0A8B0'), -360),
              strew(earth.puddle(), 6, (380, 580), (.7, 1.2), '#D8A0A070', True),
              strew([things.planted('sword'), things.planted('spear')], 4, (110, 130), .45, '#D0B8C0', turn=(-20, 20))),
        *ground_mist('#E8B8A8', '40'),
        *weather(air.raindrop(), 120, (.6, 1), '#D8DCFF70', fall=1300, wind=-350, turn=15),
        layer(1.3, every(320, put(buildings.balustrade(), 0, 730, 4 / 3, '#383048'))),
    ]


def sanctum():
    """The demon king's, under an eclipse."""
    gate = put(buildings.demon_gate(), 0, 68, .95) + light(0, -30, 300, '#FF5A1EA0', flicker=.35, pace=.5)
    return [
        sky('#16060F', '#4A0E1C', '#A02820', '#F07830'),
        layer(0, light(400, -262, 480, '#FF4A28'), light(400, -262, 230, '#FFD890'), light(400, -262, 150, '#FFE8B0'),
              put(air.disc(), 400, -262, .79, '#FFF0C8'),
              put(air.disc(), 403, -264, .73, '#1A060C')),
        layer(.03, strew(BILLOWS, 8, (-680, -560), (1.2, 1.7), '#4C1420', True, wide=1.3, wind=(-20, -10)),
              strew(WISPS, 7, (-440, -220), (1.1, 1.6), '#30081490', True, wind=(-18, -8))),
        layer(.06, at_each((930, -990), light(0, -440, 340, '#FF6A20', flicker=.4, pace=.3)
                           + put(earth.volcano(), 0, 70, 1))),
        layer(.16, strew(CRAGS, 7, 80, (.55, .85), '#6C2430', True)),
        *haze(.25, 50, '#E0582C', 200, 'A0'),
        layer(.5, strew(earth.spires(), 8, 70, (.6, 1.05), '#603444', True, turn=(-7, 7)), at_each((60,), gate),
              put(buildings.memorial_arch(), 1980, 68, 1.1, '#A04848'),
              flags((-380, 420, 1540, -1500), 68, 1, '#8C2030', 'torn'),
              at_each((-900, 1050), put(DEAD_TREES[1], 0, 70, .9, '#482030'))),
        *ground('#A8503C', '#7C4C4C', '#482C38', '#180A14', '#200C1C90', '#C8785460'),
        layer(1, strew(earth.fissure(), 7, (96, 130), (.5, .8), '#FF8A30', True, shines=True, flicker=.4,
                       pace=(.2, .4)),
              strew(earth.fissure(), 7, (380, 590), (1, 1.5), '#FF6A20', True, shines=True, flicker=.4, pace=(.2, .4)),
              every(960, brazier(86, .9, '#D0A098'), 480), strew(BOULDERS, 8, (430, 620), (.3, .6), '#68404C', True),
              strew(things.skull(), 7, (400, 560), (.7, 1.1), '#E8B098', True)),
        *ground_mist('#F07840', '50'),
        *embers(),
        fringe(earth.near_rock(), '#401C24', 5),
    ]
