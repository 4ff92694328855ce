"""What paper, water and a dry brush do to paint."""
from art.svg import effect, filtered


def _noise(frequency, seed, result, octaves=3):
    return (f'<feTurbulence type="fractalNoise" baseFrequency="{frequency}" numOctaves="{octaves}" seed="{seed}" '
            f'result="{result}"/>')


def _displaced(by):
    return (f'<feDisplacementMap in="SourceGraphic" in2="noise" scale="{by}" xChannelSelector="R" '
            'yChannelSelector="G" result="shape"/>')


def weathered(art, stains=.5, frequency='.022 .012'):
    """Stains of rain and age."""
    return filtered(effect(
        _noise(frequency, 4, 'noise')
        + f'<feColorMatrix values="0 0 0 0 .1 0 0 0 0 .1 0 0 0 0 .16 {stains * 2} 0 0 0 {-stains * .85}"/>'
        '<feComposite in2="SourceGraphic" operator="atop"/>', 4), art)


def wash(art, bleed=22, gather=1.9, floor=-.2, frequency='.012', seed=3):
    """Ink on wet paper: edges that bleed, pigment that gathers."""
    return filtered(effect(
        _noise(frequency, seed, 'noise', 4) + _displaced(bleed)
        + f'<feColorMatrix in="noise" values="0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 0 {gather} 0 {floor}"/>'
        '<feComposite in="shape" operator="in"/>', 20), art)


def torn(art, by=10, frequency='.05', seed=3):
    """Edges as a dry brush leaves them."""
    return filtered(effect(_noise(frequency, seed, 'noise', 2) + _displaced(by), 15), art)
