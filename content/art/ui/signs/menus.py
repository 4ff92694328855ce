"""The signs of the main menu, the countries and the first stats."""
from art.svg import at
from art.ui.paint import box, disc, fill, relief, stroke


def turned(degrees, art):
    return f'<g transform="rotate({degrees} 50 50)">{art}</g>'


def _pennant(x, y, scale, paint):
    return at(x, y, stroke('M8,0V96', '#7A4E1C', 7)
              + relief('M10,6C26,-2 38,16 62,6L54,26L62,48C40,58 26,40 10,48z', paint)
              + stroke('M13,13C28,7 38,22 54,14', '#FFF3C6', 3) + relief(disc(8, 0, 6), 'gold'), scale)


SWORD = (relief('M50,0L58,13L56.5,64H43.5L42,13z', 'iron') + fill('M50,0L58,13L56.5,64H50z', '#2B2F3A', .28)
         + stroke('M50,10V60', '#FFFFFF', 1.6, .7)
         + relief('M28,62C36,58 64,58 72,62C77,66 74,74 67,71C58,68 42,68 33,71C26,74 23,66 28,62z', 'gold')
         + relief(box(45.5, 70, 9, 19), 'umber') + stroke('M45,75l10,4M45,81l10,4', '#F3D98B', 2)
         + relief(disc(50, 93, 7), 'gold'))
COIN = (relief(disc(50, 50, 44), 'gold') + stroke(disc(50, 50, 35), '#8A5A1F', 3)
        + relief(box(39, 39, 22, 22), '#6B4315') + fill(box(41.5, 41.5, 19.5, 19.5), '#2A170A')
        + stroke('M50,20v10M50,70v10M20,50h10M70,50h10', '#8A5A1F', 5))

SIGNS = {
    'sword': turned(42, SWORD),
    'gear': (relief(disc(40, 46, 36), 'umber') + relief(disc(40, 46, 28), 'cinnabar')
             + stroke(disc(40, 46, 28), '#F3D98B', 3) + relief(disc(40, 46, 9), 'gold') + turned(38, at(6, 2, SWORD))),
    'lord': (relief('M10,30C18,40 26,44 32,42C34,30 40,20 50,4C60,20 66,30 68,42C74,44 82,40 90,30C94,48 88,64 84,74'
                    'H16C12,64 6,48 10,30z', 'gold')
             + relief('M50,20C58,32 60,42 50,54C40,42 42,32 50,20z', 'cinnabar')
             + relief('M14,70C38,78 62,78 86,70L84,92C62,98 38,98 16,92z', 'gold')
             + stroke('M15,73C38,81 62,81 85,73', '#7A4E1C', 3) + relief(disc(50, 86, 8) + disc(50, 5, 6), 'jade')
             + relief(disc(28, 83, 5.5) + disc(72, 83, 5.5), 'azure')
             + relief(disc(10, 27, 6) + disc(90, 27, 6), 'cinnabar')),
    'officer': (relief('M50,20C44,2 66,-6 84,6C74,8 72,14 76,24C66,16 56,16 50,22z', 'cinnabar')
                + relief('M18,60C14,82 20,92 34,96L40,62zM82,60C86,82 80,92 66,96L60,62z', 'iron')
                + fill('M32,60H68V84C62,92 38,92 32,84z', '#24130D')
                + relief('M18,60C16,30 32,17 50,17C68,17 84,30 82,60C66,50 34,50 18,60z', 'iron')
                + relief('M46,16H54L57,52H43z', 'gold')
                + relief('M13,62C30,46 70,46 87,62L84,72C68,58 32,58 16,72z', 'gold')
                + relief(disc(50, 55, 7), 'cinnabar')),
    'formation': _pennant(44, 8, .82, 'azure') + _pennant(24, 16, .82, 'jade') + _pennant(2, 8, .92, 'cinnabar'),
    'skill': (relief('M16,24C34,18 62,30 84,22V76C62,84 34,72 16,78z', 'parchment')
              + relief('M50,28C66,38 70,50 62,60C62,52 58,50 55,50C58,62 50,72 40,70C30,68 28,56 34,48C36,54 40,54 '
                       '42,52C38,42 44,34 50,28z', 'cinnabar')
              + relief(box(8, 16, 14, 72) + box(78, 14, 14, 72), 'umber')
              + ''.join(relief(box(x, y, 18, 9), 'gold') for x, y in ((6, 12), (6, 84), (76, 10), (76, 82)))),
    'summon': (relief('M50,2C64,14 58,22 66,28C72,20 70,14 70,14C82,26 76,40 62,42H38C24,40 22,26 34,16C34,24 38,26 '
                      '42,24C38,14 46,8 50,2z', 'azure')
               + fill('M50,18C56,26 58,34 50,40C42,34 44,26 50,18z', '#E8F6FF')
               + relief('M26,74L20,98H30L36,78zM74,74L80,98H70L64,78zM45,78H55L54,98H46z', 'umber')
               + relief('M16,48H84C86,70 74,84 50,84C26,84 14,70 16,48z', 'jade')
               + stroke('M24,62C38,70 62,70 76,62', '#F3D98B', 3.5) + relief(box(10, 39, 80, 12), 'gold')
               + relief(disc(50, 66, 7), 'gold')),
    'dungeon': (relief('M8,96V44C8,6 92,6 92,44V96z', 'ash') + fill('M26,96V50C26,24 74,24 74,50V96z', '#1A0F28')
                + relief('M30,96V52C30,30 70,30 70,52V96z', 'amethyst')
                + fill('M50,44C62,52 60,70 50,92C40,70 38,52 50,44z', '#F0E2FF', .85)
                + stroke('M9,60H24M76,60H91M10,78H24M76,78H90M20,32l10,10M80,32l-10,10', '#2B2624', 3)
                + relief('M42,12H58L55,28H45z', 'gold')),
    'guild': (relief('M14,96L20,62H80L86,96z', 'ash') + fill('M40,96V80C40,70 60,70 60,80V96z', '#24130D')
              + relief(box(28, 38, 44, 24), 'cinnabar')
              + relief('M2,54C18,54 26,50 32,46H68C74,50 82,54 98,54L92,64H8z', 'jade')
              + relief('M12,28C28,28 36,20 40,10H60C64,20 72,28 88,28L80,38H20z', 'jade')
              + stroke('M8,58H92M18,32H82', '#F3D98B', 3) + relief(box(36, 6, 28, 7), 'gold')),
    'shop': (relief('M50,30C18,42 4,70 16,86C26,98 74,98 84,86C96,70 82,42 50,30z', 'cinnabar')
             + relief('M28,8C36,14 42,6 50,10C58,6 64,14 72,8L64,30H36z', 'cinnabar')
             + relief('M32,27C42,32 58,32 68,27L70,36C58,41 42,41 30,36z', 'gold') + at(27, 44, COIN, .46)),
    'more': (''.join(relief(box(x, y, 38, 38, 8), 'gold') for x, y in ((8, 8), (54, 8), (8, 54)))
             + relief(box(54, 54, 38, 38, 8), 'cinnabar')),
    'mail': (relief(box(8, 24, 84, 56), 'parchment') + stroke('M10,78L40,50M90,78L60,50', '#A07F4A', 3)
             + relief('M8,24H92L56,58C52,61 48,61 44,58z', 'parchment') + relief(disc(50, 56, 13), 'cinnabar')
             + stroke('M45,56l4,5l7,-9', '#FFE9B0', 3.5)),
    'mission': (''.join(relief(box(12 + i * 16, 10 + i % 2 * 3, 13, 78), 'amber') for i in range(5))
                + stroke('M10,28H92M10,72H92', '#8C2418', 5) + stroke('M26,50l16,16l32,-38', '#FFFFFF', 13)
                + stroke('M26,50l16,16l32,-38', '#3FA58A', 8)),
    'attend': (relief(box(12, 18, 76, 74), 'parchment') + relief(box(12, 14, 76, 24), 'cinnabar')
               + relief(box(26, 4, 9, 22) + box(65, 4, 9, 22), 'gold')
               + ''.join(fill(box(22 + i % 4 * 15, 46 + i // 4 * 14, 10, 9), '#C9AC74') for i in range(12))
               + stroke(disc(57, 64, 15), '#C8402E', 6)),
    'event': (stroke('M50,2V14', '#B57F2E', 4) + relief(box(34, 12, 32, 10), 'gold')
              + relief('M34,20H66C92,30 92,66 66,76H34C8,66 8,30 34,20z', 'cinnabar')
              + stroke('M50,20V76M38,20C26,34 26,62 38,76M62,20C74,34 74,62 62,76', '#F6A27E', 2.5, .8)
              + fill('M50,30C60,40 60,56 50,66C40,56 40,40 50,30z', '#FFE9A8', .85)
              + relief(box(34, 74, 32, 9), 'gold') + stroke('M42,84V97M50,84V97M58,84V97', '#E0B354', 4)),
    'rank': (stroke('M44,50V4', '#B57F2E', 6)
             + relief('M46,4C60,0 68,12 88,8L78,20L88,32C68,36 60,24 46,29z', 'cinnabar')
             + relief(box(3, 62, 32, 34), 'iron') + relief(box(65, 72, 32, 24), 'umber')
             + relief(box(30, 44, 40, 52), 'gold') + relief('M50,56L61,70L50,84L39,70z', 'cinnabar')),
    'option': (''.join(turned(angle, relief('M43,2H57L60,20H40z', 'iron')) for angle in range(0, 360, 45))
               + relief(disc(50, 50, 36), 'iron') + relief(disc(50, 50, 17), '#2E1D18')
               + stroke(disc(50, 50, 27), '#5B5653', 3)),
    'coin': COIN,
    'health': (relief(box(38, 6, 24, 12), 'gold')
               + relief('M42,16H58C58,24 70,26 70,38C70,44 67,48 63,50C82,56 88,94 50,96C12,94 18,56 37,50C33,48 30,44 '
                        '30,38C30,26 42,24 42,16z', 'cinnabar')
               + stroke('M35,49C44,54 56,54 65,49', '#F3D98B', 6)
               + fill('M32,66C28,74 32,84 38,86C34,78 36,70 40,62z', '#FFFFFF', .5)),
    'herb': (stroke('M50,94C50,70 46,60 50,40', '#1D6152', 7)
             + relief('M50,50C30,50 12,36 10,12C36,12 52,26 50,50z', 'jade')
             + relief('M52,66C54,44 70,30 92,30C92,54 76,68 52,66z', 'jade')
             + stroke('M18,20C30,28 42,38 49,48M84,38C74,44 62,54 54,64', '#C8F2E0', 3)),
    'critical': (''.join(relief(disc(46, 54, radius), paint) for radius, paint in
                         ((42, 'parchment'), (31, 'cinnabar'), (19, 'parchment'), (9, 'cinnabar')))
                 + stroke('M46,54L84,16', '#3A1F12', 6) + relief('M74,26L72,10L86,0L88,12L100,14L90,28z', 'azure')),
    'burst': (relief('M50,0L60,28L86,12L74,40L100,50L74,60L86,88L60,72L50,100L40,72L14,88L26,60L0,50L26,40L14,12'
                     'L40,28z', 'amber')
              + relief('M50,24L56,42L74,36L64,50L76,62L58,60L50,78L42,60L24,62L36,50L26,36L44,42z', 'cinnabar')
              + fill(disc(50, 51, 7), '#FFF6D8')),
    'horse': (relief('M30,96C26,74 34,62 32,50C22,58 12,62 6,56C4,48 14,42 20,32C26,22 34,14 46,12L50,2L58,14'
                     'C82,22 92,52 90,96z', 'parchment')
              + relief('M50,2L58,14C84,22 96,52 92,96H78C82,66 76,44 60,30C66,46 66,56 62,66C58,48 52,34 46,24z',
                       'cinnabar')
              + fill(disc(33, 32, 4), '#150C09') + stroke('M18,38L34,52L50,32M34,52C46,60 60,62 72,60', '#B57F2E', 5)
              + relief(disc(35, 52, 6), 'gold')),
    'wee': relief('M4,62C14,30 40,12 66,22C84,30 86,50 70,56C74,44 62,36 50,42C38,50 42,68 60,72C74,74 88,68 96,58'
                  'C92,84 66,96 42,90C22,86 8,76 4,62z', 'gold'),
    'chok': (relief('M2,90C14,74 22,52 32,36C38,44 42,52 46,60C54,46 58,26 64,8C74,26 84,66 98,90z', 'gold')
             + stroke('M24,56L32,50L38,58M55,38L63,30L73,40', '#7A4E1C', 5)),
    'oh': relief('M52,0C76,20 62,34 72,46C78,38 78,30 76,24C98,48 94,92 50,98C8,94 4,52 26,30C24,42 28,50 36,52'
                 'C32,32 38,14 52,0zM50,54C36,68 38,84 50,88C62,84 64,68 50,54z', 'gold'),
    'gun': relief('M34,2C40,34 32,66 4,92C6,66 14,30 34,2zM64,4C70,44 56,76 30,98C30,72 42,34 64,4z'
                  'M94,14C96,50 84,78 58,96C62,72 72,40 94,14z', 'gold'),
}
