#include "engine/motion/figure/pose.h"

#include "engine/motion/turns.h"

// Turns, moves and sizes a part about its joint.
static Matrix About(Vec2 joint, const Cell& cell, float size = 1) {
    Vec2 way = Direction(cell.angle) * size;
    Matrix matrix{way * cell.width, Vec2{-way.y, way.x} * cell.height, {}};
    matrix.origin = joint + cell.Move() - matrix.Turn(joint);
    return matrix;
}

Pose::Pose(const Outfit& outfit, const Rows& cells) : rows(cells), _outfit(outfit) {
    _ground = About({}, rows[_skeleton.all]);
    for (int i = 0; i < int(_skeleton.bones.size()); ++i) {
        const Skeleton::Bone& bone = _skeleton.bones[i];
        if (bone.isOfHorse && !outfit.rides) continue;
        if (bone.leg != Skeleton::none && _skeleton.legs[bone.leg].upper == i) Stand(bone.leg);
        if (i == _skeleton.farArm.upper && outfit.parts[_skeleton.farWeapon]) Carry();
        if (i == _skeleton.weapon || i == _skeleton.farWeapon) PlaceWeapon(i);
        else Place(i);
    }

    // The far hand takes the shaft, unless it holds something itself.
    Cell grip = rows[_skeleton.grip];
    if (grip.width == 0 || outfit.parts[_skeleton.farWeapon]) return;
    Reach(_skeleton.farArm, FromHand(grip.angle), grip.width);
    Place(_skeleton.farArm.upper);
    Place(_skeleton.farArm.lower);
}

const Matrix& Pose::Above(int bone) const {
    int parent = _skeleton.bones[bone].parent;
    return parent == Skeleton::none || (bone == _skeleton.root && !_outfit.rides) ? _ground : bones[parent];
}

void Pose::Place(int bone) {
    bones[bone] = Above(bone) * About(_skeleton.bones[bone].joint, rows[bone], _outfit.build[bone]);
}

// A bow, a fan or a shield is kept in front as in the stance, however the trunk leans.
void Pose::Carry() {
    int upper = _skeleton.farArm.upper, lower = _skeleton.farArm.lower;
    float much = rows[_skeleton.carry].angle;
    Cell level = _outfit.stance[upper];
    level.angle -= AngleOf(Above(upper).right);
    rows[upper] = Cell::Between(rows[upper], level, much);
    rows[lower] = Cell::Between(rows[lower], _outfit.stance[lower], much);
}

// A weapon stands as the clip says, whatever the arm does.
void Pose::PlaceWeapon(int bone) {
    const Matrix& arm = Above(bone);
    Vec2 joint = _skeleton.bones[bone].joint;
    Cell cell = rows[bone];
    cell.angle -= AngleOf(arm.right);
    cell.width = std::copysign(std::max(std::abs(cell.width), 0.2f), cell.width);
    Matrix& held = bones[bone] = arm * About(joint, cell, _outfit.build[bone]);
    if (bone != _skeleton.weapon) return;

    // A blade does not enter the ground, it points at us; and a shaft that stands on it slides through the hand.
    constexpr float halfWidth = 12;
    float hand = (arm * joint).y, tip = OnBlade(1).y + halfWidth;
    if (tip > 0 && hand < 0) {
        cell.height *= hand / (hand - tip);
        held = arm * About(joint, cell, _outfit.build[bone]);
    }
    held.origin.y -= std::max((held * (joint + Vec2{0, _outfit.weapon->shaft})).y, 0.f);
}

// A foot stands where the clip puts it, and turns about toe or heel.
void Pose::Stand(int index) {
    const Skeleton::Leg& leg = _skeleton.legs[index];
    const Cell& foot = rows[leg.row];
    bool isInStirrup = _outfit.rides && !_skeleton.bones[leg.upper].isOfHorse;
    soles[index] = (isInStirrup ? bones[_skeleton.saddle] : _ground) *
                   About({leg.end.x + (foot.angle > 0 ? leg.heel : leg.toe), 0}, {foot.angle, foot.x, foot.y});
    Reach(leg, soles[index] * leg.end, 1);
}

// Turns a limb so that its end comes to the goal. If that is too far a leg grows a little, and a hand lets go.
void Pose::Reach(const Skeleton::Limb& limb, Vec2 goal, float part) {
    const Matrix& above = Above(limb.upper);
    Vec2 hip = above * _skeleton.bones[limb.upper].joint;
    float size = above.right.Length() * _outfit.build[limb.upper];
    float upper = size * limb.lengths[0], lower = size * limb.lengths[1], far = (goal - hip).Length();
    if (!(upper > 0 && far > 0)) return;
    if (&limb == &_skeleton.farArm) part *= Smooth((1.3f - far / (upper + lower)) * 5);
    float grow = std::max(1.f, far / (upper + lower) / 0.995f);
    upper *= grow;
    lower *= grow;
    far = std::max(far, std::abs(upper - lower) * 1.02f);

    float cosine = std::clamp((upper * upper + far * far - lower * lower) / (2 * upper * far), -1.f, 1.f);
    float toKnee = AngleOf(goal - hip) - limb.side * std::acos(cosine) / degree;
    float turn = AngleOf(above.right), first = toKnee - limb.angles[0] - turn;
    float second = AngleOf(goal - (hip + Direction(toKnee) * upper)) - limb.angles[1] - turn - first;
    auto set = [&](Cell& cell, float angle, float grown) {
        cell = {Lerp(cell.angle, Near(angle, cell.angle), part), cell.x, cell.y, grown, grown};
    };
    set(rows[limb.upper], first, Lerp(1.f, grow, part));
    set(rows[limb.lower], second, 1);
}

Vec2 Pose::FromHand(float units) const {
    return bones[_skeleton.weapon] * (_skeleton.bones[_skeleton.weapon].joint - Vec2{0, units});
}

Vec2 Pose::PlaceOf(int row) const {
    if (row == _skeleton.weapon) return {OnBlade(0.8f).x, 0};
    if (row == _skeleton.root) return {Joint(row).x, 0};
    for (size_t i = 0; i < _skeleton.legs.size(); ++i)
        if (row == _skeleton.legs[i].row) return {(soles[i] * _skeleton.legs[i].end).x, 0};
    return _skeleton.IsBone(row) ? Joint(row) : Vec2();
}
