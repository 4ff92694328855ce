"""Every place as one still picture under its own name, for the windows that list stages and dungeons."""
from art.land.places import PLACES
from art.land.scenery import PERIOD
from art.sprite import Sprite
from art.svg import effect, filtered, reused
from art.ui.paint import box, fill, ramp

WIDTH, HEIGHT, TOP = 1920, 960, -620  # of what is shown of a place; the picture's box is half of it


def _tinted(art, tint):
    if tint[:7] == '#FFFFFF':
        return art
    red, green, blue = (round(int(tint[i:i + 2], 16) / 255, 2) for i in (1, 3, 5))
    return filtered(effect(f'<feColorMatrix values="{red} 0 0 0 0 0 {green} 0 0 0 0 0 {blue} 0 0 0 0 0 1 0"/>', 5), art)


def _stamped(stamp):
    prop, x = stamp.prop, (stamp.x + PERIOD / 2) % PERIOD - PERIOD / 2
    reach = max(prop.free, *prop.size) * max(abs(stamp.width), stamp.height)
    if abs(x) - reach > WIDTH / 2 or stamp.y - reach > TOP + HEIGHT:
        return ''
    art = reused(prop.art)
    if prop.tiled:
        art = f'<svg width="{prop.size[0]}" height="{prop.size[1]}">{art}</svg>'
    blend = ' style="mix-blend-mode:screen"' * stamp.shines
    return (f'<g opacity="{int(stamp.tint[7:] or "FF", 16) / 255:.2f}"{blend} transform="translate({x:.1f} '
            f'{stamp.y:.1f}) '
            f'rotate({stamp.turn:.1f}) scale({stamp.width:.3f} {stamp.height:.3f})">{_tinted(art, stamp.tint)}</g>')


def _band(top, bottom, upper, lower):
    path = box(-WIDTH / 2, top, WIDTH, bottom - top)
    return f'<g shape-rendering="crispEdges">{fill(path, ramp(f"{upper} 0 {lower} 1"))}</g>'


def sprites():
    for name, place in PLACES.items():
        if name == 'Stage_GUILD_DG01':
            continue  # no window shows the raid's
        art = ''.join(''.join(_band(*band) for band in layer.bands) + ''.join(map(_stamped, layer.stamps))
                      for layer in place() if layer.speed <= 1)
        is_sector = name.startswith('Stage_0')  # these also fill the whole screen
        yield Sprite(name, f'<g transform="scale(.5)">{art}</g>', (WIDTH // 2, HEIGHT // 2), (-WIDTH / 4, TOP / 2),
                     density=.65 if is_sector else .525, tiled=True)
