"""The signs of what opens as the game goes on."""
from art.curves import curve, polar, star
from art.ui.paint import box, disc, fill, relief, stroke
from art.ui.signs.menus import SWORD, turned

_DARK = '#24130D'


def _book(paint):
    return (relief('M22,14H88V94H22z', 'parchment') + relief(box(12, 6, 70, 82, 4), paint)
            + stroke('M25,7V87M13,20H25M13,38H25M13,56H25M13,74H25', '#F3D98B', 3))


def _wedge(i):
    (x0, y0), (x1, y1) = polar(37, i * 45, 50, 54), polar(37, i * 45 + 45, 50, 54)
    return fill(f'M50,54L{x0:.1f},{y0:.1f}A37,37 0 0 1 {x1:.1f},{y1:.1f}z',
                ('#D4492F', '#F4E8CB', '#349078', '#F4E8CB')[i % 4])


SIGNS = {
    'pass': turned(-14, relief('M2,24H98V40C86,42 86,58 98,60V76H2V60C14,58 14,42 2,40z', 'gold')
                   + relief(box(18, 31, 64, 38, 4), 'amethyst') + relief(curve(star(50, 51, 17, 8)), 'amber')),
    'ads': (relief(box(4, 16, 92, 68, 12), 'gold') + relief(box(12, 24, 76, 52, 6), 'azure')
            + relief('M39,33L69,50L39,67z', 'parchment')),
    'chat': (relief('M24,12H76C100,12 100,72 76,72H48L22,94L27,72C0,72 0,12 24,12z', 'parchment')
             + fill(disc(29, 42, 7) + disc(50, 42, 7) + disc(71, 42, 7), '#7C533B')),
    'notice': (relief(box(14, 20, 9, 78) + box(77, 20, 9, 78), 'umber') + relief(box(10, 28, 80, 50), 'umber')
               + relief(box(24, 34, 52, 40), 'parchment') + stroke('M64,42V66M50,42V62M36,42V56', '#8A2318', 5)
               + relief('M0,24C12,22 18,14 22,6H78C82,14 88,22 100,24L94,32H6z', 'cinnabar')),
    'book': (_book('azure') + relief(box(52, 14, 22, 50), 'parchment')
             + stroke('M58,23h10M59,31h8M58,39h10M58,48l10,8M68,47l-9,9', _DARK, 3)),
    'collection': (relief('M2,26H98V88H58C54,94 46,94 42,88H2z', 'cinnabar')
                   + relief('M8,16C24,10 42,14 50,22V84C40,76 22,76 8,80z', 'parchment')
                   + relief('M92,16C76,10 58,14 50,22V84C60,76 78,76 92,80z', 'parchment')
                   + fill(disc(29, 37, 9) + 'M15,66C15,44 43,44 43,66z', '#3670AE')
                   + stroke('M60,34L83,30M60,47L83,43M60,60L76,57', '#7C533B', 4)),
    'spirit': (relief('M50,0C60,14 70,16 70,32C78,28 80,20 80,14C104,44 98,96 50,98C2,96 -4,48 18,20C20,30 24,34 30,34'
                      'C30,18 44,14 50,0z', 'amethyst')
               + relief('M27,56C27,44 38,44 39,50C40,41 51,41 51,49C53,41 63,42 63,51C66,45 75,47 74,57L72,76L64,84V94'
                        'H37V84L27,74z', 'parchment')
               + stroke('M39,51V62M51,50V61M63,52V62M28,66H50C54,68 54,74 46,75', '#A07F4A', 3)),
    'dragon': (relief('M52,28C56,14 66,6 82,2C76,10 76,12 76,14L92,12C82,24 72,26 66,36z', 'gold')
               + relief('M64,30L96,32L86,44L100,56L88,62L98,82L84,80L86,98H60z', 'cinnabar')
               + relief('M4,44C2,32 14,30 20,36C30,36 34,24 48,24C84,26 88,66 76,98H44C54,86 54,76 48,72C36,80 22,82 '
                        '14,74L38,62C26,58 8,60 4,44z', 'jade')
               + fill('M12,55l4,10l5,-7zM25,58l3,8l5,-6z', '#FFFFFF')
               + fill('M36,42L56,34C56,46 44,50 36,42z', '#FFE070')
               + fill(disc(47, 41, 3.4) + disc(13, 41, 2.6), _DARK)
               + stroke('M26,48C36,58 52,52 62,60M62,74l10,4M58,86l12,4', '#F3D98B', 3)),
    'dice': turned(-12, relief(box(10, 10, 80, 80, 18), 'parchment') + relief(disc(50, 50, 11), 'cinnabar')
                   + fill(''.join(disc(x, y, 8) for x in (29, 71) for y in (29, 71)), _DARK)),
    'costume': (relief('M36,8H64L84,20L100,62L76,68L70,48L78,96H22L30,48L24,68L0,62L16,20z', 'cinnabar')
                + fill('M38,8H62L50,30z', '#F4E8CB') + stroke('M37,10L52,34M63,10L38,52M3,58L24,63M97,58L76,63',
                                                              '#F3D98B', 6)
                + relief(box(29, 52, 42, 11), 'gold') + relief('M44,62H56L59,90H41z', 'jade')),
    'rune': (relief('M30,6L72,4L92,36L84,84L46,98L12,78L8,34z', 'ash')
             + stroke('M50,20V80M30,30L50,48L70,30M32,66L50,52L68,66', '#2FC0CC', 11, .5)
             + stroke('M50,20V80M30,30L50,48L70,30M32,66L50,52L68,66', '#C8FFFA', 5)),
    'duel': turned(-40, SWORD) + turned(40, SWORD),
    'hunt': (stroke('M14,9L24,76L91,86', '#F4E8CB', 3)
             + relief('M8,4C40,-6 60,12 64,36C88,40 106,60 96,92L88,88C90,62 74,50 52,48C50,26 38,10 12,12z', 'amber')
             + stroke('M20,80L78,22', '#E0B354', 6)
             + relief('M96,4L86,34L66,14z', 'iron') + relief('M4,82L18,68L30,70L32,82L18,96L17,83z', 'cinnabar')),
    'boss': (relief('M26,34C8,30 4,16 10,0C16,14 26,16 38,18zM74,34C92,30 96,16 90,0C84,14 74,16 62,18z', 'gold')
             + relief('M50,14C96,14 92,60 80,72C76,92 62,98 50,98C38,98 24,92 20,72C8,60 4,14 50,14z', 'cinnabar')
             + fill('M22,38L46,50C38,60 24,56 22,38zM78,38L54,50C62,60 76,56 78,38z', '#FFE070')
             + stroke('M20,35L46,49M80,35L54,49', _DARK, 5) + fill('M28,68Q50,76 72,68Q68,90 50,90Q32,90 28,68z', _DARK)
             + fill('M31,69l6,13l5,-11zM69,69l-6,13l-5,-11z', '#FFFFFF')),
    'bag': (relief('M8,46C4,10 96,10 92,46z', 'cinnabar') + relief(box(8, 48, 84, 42, 4), 'cinnabar')
            + relief(box(18, 21, 10, 69) + box(72, 21, 10, 69), 'gold') + relief(box(6, 43, 88, 9), 'gold')
            + relief(disc(50, 53, 14), 'gold') + fill(box(47, 47, 6, 14, 3), _DARK)),
    'roulette': (relief(disc(50, 54, 45), 'gold') + ''.join(_wedge(i) for i in range(8))
                 + relief(disc(50, 54, 10), 'gold') + relief('M38,0H62L50,28z', 'azure')),
    'brothers': (''.join(turned(angle, relief('M50,52C22,36 28,6 42,2L50,10L58,2C72,6 78,36 50,52z', '#F6A6BA'))
                         for angle in range(0, 360, 72))
                 + stroke(curve(star(50, 50, 24, 2)), '#B84A6A', 3) + relief(disc(50, 50, 11), 'gold')),
    'school': (relief(box(45, 20, 10, 72) + box(6, 44, 88, 9, 4), 'umber') + relief(box(26, 88, 48, 10, 3), 'umber')
               + relief('M28,40H72L66,60L76,80H24L34,60z', 'amber') + stroke('M34,60H66', '#BC3A28', 6)
               + relief(disc(50, 21, 18), 'amber') + stroke('M34,15H66', '#BC3A28', 6)
               + stroke('M42,46V54M50,46V54M58,46V54M40,68l-3,9M50,68v9M60,68l3,9', '#99591A', 2.5)),
    'appointment': (relief('M32,46C44,34 42,30 36,22C28,0 72,0 64,22C58,30 56,34 68,46z', 'gold')
                    + relief(box(16, 42, 68, 42, 6), 'jade') + relief(box(12, 80, 76, 14, 3), 'cinnabar')
                    + stroke('M26,72V54H42V64H35M42,72H58V54H74V64H67', '#D8FFEC', 3.5)),
    'fusion': (turned(-24, relief(box(8, 10, 40, 56, 6), 'azure')) + turned(24, relief(box(52, 10, 40, 56, 6), 'jade'))
               + relief(box(26, 28, 48, 68, 7), 'gold') + relief(box(32, 34, 36, 56, 3), 'cinnabar')
               + relief(curve(star(50, 62, 20, 7, 4)), '#FFF3C6')),
    'forge': (relief('M2,56H92V68C76,70 70,74 70,84L82,96H26L38,84C38,72 12,74 2,56z', 'iron')
              + turned(-58, relief(box(66, 22, 10, 70, 4), 'umber') + relief(box(54, 20, 38, 26, 4), 'gold'))
              + relief(curve(star(16, 38, 15, 5, 4)), 'amber')),
    'offering': (stroke('M36,52L30,14M50,52V6M64,52L70,14', '#BC3A28', 6)
                 + relief(disc(30, 13, 5) + disc(50, 6, 5) + disc(70, 13, 5), 'amber')
                 + relief('M24,80L18,98H30L38,84zM76,80L82,98H70L62,84z', 'gold')
                 + relief('M16,54H84C90,98 10,98 16,54z', 'gold') + relief(box(8, 46, 84, 12, 5), 'gold')
                 + relief(disc(50, 71, 8), 'jade')),
    'trophy': (relief('M36,60L18,97H28L46,68H54L72,97H82L64,60z' + box(46, 64, 8, 30), 'gold')
               + relief(box(35, 4, 7, 22, 3) + box(58, 4, 7, 22, 3), 'gold')
               + relief('M2,12C30,26 70,26 98,10C90,28 74,32 73,46C76,78 24,78 27,46C26,32 10,28 2,12z', 'gold')
               + relief(box(27, 42, 46, 11), 'cinnabar')),
    'map': (relief('M4,22L34,12L66,22L96,12V82L66,92L34,82L4,92z', 'parchment')
            + fill('M34,12L66,22V92L34,82z', '#A07F4A', .3) + fill('M10,56L22,34L29,46L34,40L44,56z', '#349078')
            + stroke('M16,76C36,62 50,84 70,62', '#BC3A28', 4)
            + stroke('M72,62V22', '#62402D', 5) + relief('M73,20L98,30L73,42z', 'cinnabar')),
    'gift': (relief('M50,32C30,32 16,22 12,4C32,4 46,14 50,32C54,14 68,4 88,4C84,22 70,32 50,32z', 'amber')
             + relief('M50,30C74,32 92,40 93,60C95,92 88,96 50,96C12,96 5,92 7,60C8,40 26,32 50,30z', 'jade')
             + stroke('M10,50C28,56 40,66 50,80C60,66 72,56 90,50', '#F3D98B', 5) + relief(disc(50, 32, 11), 'amber')),
    'preset': ''.join(relief(f'M50,{y}L96,{y + 22}L50,{y + 44}L4,{y + 22}z', paint)
                      for y, paint in ((52, 'azure'), (29, 'jade'), (6, 'gold'))),
    'shield': (relief('M50,2C62,12 76,16 92,16C94,60 80,84 50,98C20,84 6,60 8,16C24,16 38,12 50,2z', 'gold')
               + relief('M50,14C60,21 70,24 82,25C82,58 72,76 50,87C28,76 18,58 18,25C30,24 40,21 50,14z', 'azure')
               + relief('M50,32L64,50L50,68L36,50z', 'gold')),
    'people': (relief(disc(70, 30, 15) + 'M46,80C44,38 98,38 96,80z', 'azure')
               + relief(disc(36, 34, 18) + 'M4,94C2,44 70,44 68,94z', 'gold') + relief(box(30, 6, 12, 13, 4), 'gold')),
    'deal': (relief('M54,4H92L96,44L46,96L4,54z', 'cinnabar') + fill(disc(78, 21, 7), _DARK)
             + stroke('M48,30L52,76', '#FFF3D2', 6) + stroke(disc(34, 52, 6) + disc(66, 52, 6), '#FFF3D2', 5)),
}
