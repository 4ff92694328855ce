"""The signs of what a touch does, and of states."""
from art.curves import curve, star
from art.ui.paint import box, disc, fill, relief, stroke
from art.ui.signs.menus import turned

_CHEVRON = relief('M30,6L78,50L30,94L16,78L47,50L16,22z', 'gold')
_ROUND_ARROW = 'M8,46C10,10 56,-4 80,22L92,12L94,48L58,44L68,33C52,16 26,26 24,46z'
_LOCK_BODY = (relief(box(10, 44, 80, 52, 11), 'gold')
              + fill('M50,58a8,8 0 0 1 5,14l3,14H42l3,-14a8,8 0 0 1 5,-14z', '#3A1F12'))


def _medal(paint):
    return relief(disc(50, 50, 46), 'gold') + relief(disc(50, 50, 38), paint)


SIGNS = {
    'warning': (stroke('M24,2L50,22L76,2', '#7A4E1C', 6) + relief(disc(50, 56, 42), 'gold')
                + relief(disc(50, 56, 32), 'amber') + stroke(disc(50, 56, 32), '#8A5A1F', 3)
                + relief('M43,34H57L54,62H46z' + disc(50, 73, 6.5), 'cinnabar')),
    'help': (_medal('jade') + stroke('M36,40C36,20 66,22 64,40C63,49 50,48 50,58', '#FFF3D2', 10)
             + fill(disc(50, 73, 6.5), '#FFF3D2')),
    'lock': relief('M24,50V34C24,0 76,0 76,34V50H62V34C62,18 38,18 38,34V50z', 'iron') + _LOCK_BODY,
    'unlock': relief('M24,50V26C24,-6 74,-6 76,24L62,28C62,10 38,10 38,26V50z', 'iron') + _LOCK_BODY,
    'plus': relief('M39,12H61V39H88V61H61V88H39V61H12V39H39z', 'gold'),
    'minus': relief(box(12, 39, 76, 22), 'gold'),
    'check': relief('M4,54L20,38L39,58C52,36 68,20 88,8L97,22C74,42 58,64 42,92z', 'jade'),
    'up': relief('M50,6L92,50H68V92H32V50H8z', 'jade'),
    'down': relief('M50,94L92,50H68V8H32V50H8z', 'cinnabar'),
    'next': relief('M96,50L54,90V67H6V33H54V10z', 'gold'),
    'right': _CHEVRON,
    'left': relief('M70,6L22,50L70,94L84,78L53,50L84,22z', 'gold'),
    'unfold': relief('M6,30L50,78L94,30L78,16L50,47L22,16z', 'gold'),
    'star': (relief(curve(star(50, 54, 50, 24)), 'amber')
             + fill('M50,4V54L36,35zM98,39L50,54L73,61zM21,94L50,54L27,61z', '#FFFBE0', .45)),
    'refresh': relief(_ROUND_ARROW, 'jade') + turned(180, relief(_ROUND_ARROW, 'jade')),
    'auto': (relief(_ROUND_ARROW, 'gold') + turned(180, relief(_ROUND_ARROW, 'gold'))
             + relief('M41,35L65,50L41,65z', 'cinnabar')),
    'speed': relief('M4,16L50,50L4,84L16,50z', 'amber') + relief('M46,12L98,50L46,88L58,50z', 'amber'),
    'search': (relief('M58,70L70,58L96,82C98,92 92,98 82,96z', 'umber') + relief(disc(40, 40, 36), 'gold')
               + relief(disc(40, 40, 26), 'azure') + stroke('M24,38C25,30 30,25 38,24', '#FFFFFF', 5, .8)),
    'time': (relief('M26,14H74C76,36 60,42 56,50C60,58 76,64 74,86H26C24,64 40,58 44,50C40,42 24,36 26,14z', 'frost')
             + fill('M36,30H64C60,40 52,42 51,52V66C60,70 68,76 68,86H32C32,76 40,70 49,66V52C48,42 40,40 36,30z',
                    'amber') + relief(box(16, 4, 68, 12, 5) + box(16, 84, 68, 12, 5), 'gold')),
    'exit': (relief(box(10, 6, 56, 88, 4), 'umber') + fill(box(20, 16, 36, 78), '#1A0F0A')
             + relief('M98,54L72,80V64H38V44H72V28z', 'cinnabar')),
    'sound': (relief('M6,36H24L52,12V88L24,64H6z', 'gold')
              + stroke('M64,36C71,44 71,56 64,64M77,22C93,38 93,62 77,78', '#F4E8CB', 8)),
    'music': relief('M30,16L90,4V70A16,13 0 1 1 80,58V28L40,36V82A16,13 0 1 1 30,70z', 'gold'),
    'sleep': (relief('M46,4C24,36 52,78 94,62C80,104 14,106 6,56C4,30 22,10 46,4z', 'amber')
              + relief(curve(star(72, 28, 18, 7, 4)), 'parchment')),
    'pointer': (relief('M34,10C34,-2 52,-2 52,10V38C60,32 66,36 67,42C74,38 80,42 80,48C88,46 92,52 91,60L86,84H38'
                       'C28,72 16,62 12,52C14,42 26,44 34,56z', 'parchment')
                + stroke('M52,40V54M67,44V56M80,50V58', '#A07F4A', 3) + relief(box(34, 82, 56, 16, 4), 'cinnabar')),
}
