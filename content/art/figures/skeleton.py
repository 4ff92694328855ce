"""The joints that all figures share. At rest a figure looks left and stands on y = 0; y grows downwards.

Side r is near the viewer and strikes, side l is the far one.
"""
import json
import math
from collections import namedtuple

from art.figures.recipe import measures

# twin: the bone at whose joint its drawing was made. shade: how much darker it is drawn.
Bone = namedtuple('Bone', 'joint parent shade twin', defaults=(0, ''))
# What bends. hangs: only below its joint; otherwise all that lies farther from the joint than stiff.
Soft = namedtuple('Soft', 'part joint parent hangs stiff')
# side: to which the knee bends. toe and heel are counted from the ankle.
Leg = namedtuple('Leg', 'upper lower ankle side toe heel')

HORSE_SIZE = 1.22
FAR = .2


def _horse(x, y):
    return round(x * HORSE_SIZE, 2), round(y * HORSE_SIZE, 2)


BONES = {
    'saddle': Bone(_horse(4, -90), ''),
    'h_back': Bone(_horse(30, -92), 'saddle'), 'h_tail': Bone(_horse(62, -112), 'h_back'),
    'h_front': Bone(_horse(-26, -92), 'saddle'),
    'h_neck': Bone(_horse(-46, -104), 'h_front'), 'h_head': Bone(_horse(-66, -168), 'h_neck'),
    'hf_l': Bone(_horse(-40, -84), 'h_front', FAR), 'hf2_l': Bone(_horse(-39, -42), 'hf_l', FAR),
    'hf_r': Bone(_horse(-40, -84), 'h_front'), 'hf2_r': Bone(_horse(-39, -42), 'hf_r'),
    'hb_l': Bone(_horse(46, -84), 'h_back', FAR), 'hb2_l': Bone(_horse(52, -42), 'hb_l', FAR),
    'hb_r': Bone(_horse(46, -84), 'h_back'), 'hb2_r': Bone(_horse(52, -42), 'hb_r'),
    'root': Bone((0, -76), 'saddle'), 'body': Bone((0, -82), 'root'),
    'back': Bone((10, -130), 'body'), 'cape': Bone((10, -144), 'body'), 'head': Bone((0, -152), 'body'),
    'face': Bone((0, -152), 'head'),
    'eyes': Bone((0, -152), 'head'), 'beard': Bone((-8, -158), 'head'), 'hair': Bone((0, -152), 'head'),
    'helmet': Bone((0, -152), 'head'), 'tail': Bone((30, -240), 'head'), 'plume': Bone((30, -240), 'head'),
    'leg_l': Bone((-12, -76), 'root', FAR, 'leg_r'), 'shin_l': Bone((-12, -42), 'leg_l', FAR, 'shin_r'),
    'leg_r': Bone((14, -76), 'root'), 'shin_r': Bone((14, -42), 'leg_r'),
    'arm_l': Bone((-23, -138), 'body', .12), 'fore_l': Bone((-36, -114), 'arm_l', .08),
    'weapon_l': Bone((-35, -88), 'fore_l'),
    'arm_r': Bone((28, -138), 'body'), 'fore_r': Bone((40, -114), 'arm_r'), 'weapon_r': Bone((39, -88), 'fore_r'),
}
ORDER = ('back cape tail plume weapon_l arm_l fore_l leg_l shin_l leg_r shin_r body head face eyes beard hair '
         'helmet weapon_r arm_r fore_r').split()
_BEHIND_RIDER = ('leg_l shin_l hf2_l hf_l hb2_l hb_l h_tail hf2_r hf_r hb2_r hb_r h_back h_front back h_neck '
                 'h_head saddle').split()
RIDER_ORDER = _BEHIND_RIDER + [bone for bone in ORDER if bone not in _BEHIND_RIDER]
LEGS = {'foot_l': Leg('leg_l', 'shin_l', (-12, -18), -1, -20, 16),
        'foot_r': Leg('leg_r', 'shin_r', (14, -18), -1, -20, 16)}
HOOFS = {f'hoof_{end}{side}': Leg(f'h{end}_{side}', f'h{end}2_{side}', _horse(x, -16), bend, -16, 14)
         for end, x, bend in (('f', -39, -1), ('b', 49, 1)) for side in 'lr'}
SOFT = {'tail': Soft('tail', (30, -240), 'head', False, 0), 'plume': Soft('plume', (30, -240), 'head', False, 30),
        'hair': Soft('hair', (4, -206), 'head', False, 56), 'beard': Soft('beard', (-8, -158), 'head', True, 0),
        'cape': Soft('cape', (10, -150), 'body', True, 0), 'skirt': Soft('body', (0, -98), 'body', True, 0),
        'h_tail': Soft('h_tail', _horse(62, -112), 'h_back', False, 0)}
BOW_STRING = (15, -65), (15, 65)
WARDROBES = 'lords', 'officers', 'monsters', 'horses'


def drawn_at(bone):
    return BONES[BONES[bone].twin or bone].joint


def _rows(stance):
    """Clips lead a leg by its foot, so the angle of a thigh becomes the place where the foot stands."""
    rows = {bone: [*values, 0, 0][:3] for bone, values in stance.items() if bone not in SOFT and bone != 'root'}
    for foot, leg in (LEGS | HOOFS).items():
        rows.pop(leg.lower, None)
        if leg.upper in rows:
            rows[foot] = [0, round(-34 * math.sin(math.radians(rows.pop(leg.upper)[0])), 1), 0]
    return rows


def files():
    def records(table):
        return {name: entry._asdict() for name, entry in table.items()}

    yield 'figures/skeleton.json', json.dumps({
        'bones': [{'name': name, 'parent': bone.parent, 'joint': bone.joint, 'shade': bone.shade}
                  for name, bone in BONES.items()],
        'order': ORDER, 'riderOrder': RIDER_ORDER, 'legs': records(LEGS), 'hoofs': records(HOOFS),
        'soft': records(SOFT), 'bowString': BOW_STRING,
        'stances': {name: _rows(stance) for name, stance in measures('stance').items()},
        'wardrobes': [f'figures/{name}.json' for name in WARDROBES]}, indent=1)
