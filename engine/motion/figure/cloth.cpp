/*
 * Lets the soft parts of a figure swing and draws parts bent. Follow moves one Swing for each soft
 * part by the pose, the wind and the springs; Draw reads those swings, so Follow should have seen
 * the pose first. A part that bends gets a mesh at its first drawing, which is kept in the part
 * and depends on the rest position alone. DrawBent then turns its corners, for cloth by the swing
 * and for an ankle by the sole.
 */
#include "engine/motion/figure/cloth.h"

#include "engine/motion/turns.h"

void Cloth::Follow(const Pose& pose, const Outfit& outfit, float seconds, float headwind) {
    const Skeleton& skeleton = Skeleton::Get();
    Vec2 wind = pose.rows[skeleton.wind].Move() + Vec2{headwind, 0};
    // A frame of 1/60 second takes 2 steps. At least one is needed even for 0 seconds, as the step
    // and the movement are divided by their number.
    int steps = std::max(int(std::ceil(seconds * 119)), 1);  // longer ones make the springs ring
    float step = seconds / float(steps);

    for (size_t i = 0; i < skeleton.softs.size(); ++i) {
        const Skeleton::Soft& soft = skeleton.softs[i];
        const Part* part = outfit.parts[soft.part];
        if (!part || part->length <= 0) continue;
        const Skeleton::Spring& spring = soft.spring;
        const Matrix& above = pose.bones[soft.parent];
        Vec2 joint = above * soft.joint;
        float turn = AngleOf(above.right);
        Swing& it = _swings[i];
        // At first sight it starts from where the joint is now, or the way there from 0 would
        // fling the cloth.
        if (!it.isKnown) it = {true, joint, turn};
        Vec2 moved = (joint - std::exchange(it.joint, joint)) * (1 / float(steps));
        // Turning from 179 to -179 degrees must count as 2, not as -358.
        float turned = Near(turn - std::exchange(it.turn, turn), 0) / float(steps);

        bool isTail = soft.name == "tail" || soft.name == "plume";  // a long one swings slowly
        // Four times the length halves the pace: a tail of 380 swings half as fast as one of 95.
        float pace = 2 * Pi * spring.swings * (isTail ? std::sqrt(95 / part->length) : 1);
        float sag = spring.weight * turn * std::max(Direction(turn).x, 0.f);
        float curl = std::min(45.f, (spring.forth - spring.back) / 2);
        auto pull = [&](float& angle, float& speed, float home) {
            // Speed first, then the angle by the new speed: the other way round the swing would
            // gain force from step to step.
            speed += (pace * pace * (home - angle) - 2 * spring.damping * pace * speed) * step;
            angle += speed * step;
        };
        for (int n = 0; n < steps; ++n) {
            Vec2 way = Direction(part->direction + turn + it.angle);
            // The cloth stays behind when its joint moves across it or its bone turns. Hanging
            // straight down with length 100, a joint that moves 2 sideways leaves it 1.5 * 2 /
            // 100, about 1.7 degrees, behind.
            float stay = 1.5f * (moved.x * way.y - moved.y * way.x) / part->length / degree - turned;
            it.angle += stay;
            it.tip += stay * 1.3f;
            float blown = spring.air * (wind.y * way.x - wind.x * way.y);
            // The spring pulls to the angle of the pose, which wind and weight shift by no more
            // than back to forth.
            pull(it.angle, it.speed, pose.rows[soft.row].angle + std::clamp(blown - sag, spring.back, spring.forth));
            pull(it.tip, it.tipSpeed, it.angle * 1.3f);
            if (float held = std::clamp(it.angle, spring.back * 1.2f, spring.forth); held != it.angle) {
                it.angle = held;
                // Without this the speed would go on pressing against the limit and hold the cloth
                // there.
                it.speed = 0;
            }
            // Comes after the limit above, as the tip is held within curl of the angle that was
            // just corrected.
            it.tip = std::max(it.angle - curl, std::min({it.angle + curl, spring.forth + 15, it.tip}));
        }
    }
}

namespace {
// Lines gives at most 7, so the corners of any woven part fit the array in DrawBent.
constexpr int mostLines = 7, mostCorners = mostLines * mostLines;

// Where a part's picture lies while the figure is at rest.
Rect AreaOf(const Part& part) {
    const Picture& picture = part.Image();
    Vec2 corner = Skeleton::Get().bones[part.bone].joint - picture.pivot;
    return {corner.x + picture.bounds.x, corner.y + picture.bounds.y, picture.bounds.width, picture.bounds.height};
}

// Lines across a part, no farther apart than a bend can bear. Before the bend begins there is need of none.
vector<float> Lines(float from, float to, float apart, float bend = -INFINITY, float bendEnd = INFINITY) {
    float first = std::clamp(bend, from, to), last = std::clamp(bendEnd, first, to);
    // From 0 to 100 at 40 apart makes 3 gaps with lines at 0, 33, 67 and 100. The upper limit
    // counts the edge lines too; a large part gets wider gaps rather than more lines.
    int count = std::clamp(int(std::ceil((last - first) / apart)), 1, mostLines - 1 - (first > from) - (last < to));
    vector<float> lines;
    if (first > from) lines.push_back(from);
    for (int i = 0; i <= count; ++i) lines.push_back(Lerp(first, last, float(i) / float(count)));
    if (last < to) lines.push_back(to);
    return lines;
}

void Weave(const Part& part, const vector<float>& across, const vector<float>& down, auto depthOf) {
    Vec2 toSource = part.Image().pivot - Skeleton::Get().bones[part.bone].joint;
    int columns = int(across.size());
    for (float y : down)
        for (float x : across) {
            int at = int(part.corners.size());
            part.corners.push_back({{x, y}, Vec2{x, y} + toSource});
            part.depths.push_back(std::clamp(depthOf(Vec2{x, y}), 0.f, 1.f));
            // Joins the corner to those on its left and above it, which the first row and column
            // do not have. The part must have no corners before, as the places are counted from 0.
            if (at >= columns && at % columns > 0)
                part.triangles.insert(part.triangles.end(),
                                      {at - columns - 1, at - columns, at, at - columns - 1, at, at - 1});
        }
}

void WeaveSoft(const Part& part, const Skeleton::Soft& soft) {
    Rect area = AreaOf(part);
    bool swingsFar = soft.spring.forth - soft.spring.back > 50;
    float apart = swingsFar ? 26 : 40;
    auto outwards = [&](Vec2 at) { return ((at - soft.joint).Length() - soft.stiff) / part.length; };
    auto downwards = [&](Vec2 at) { return (at.y - soft.joint.y) / part.length; };
    auto nearTheNeck = [&](Vec2 at) {  // a cape bends in rings about its joint: in rows it would fold over itself
        float depth = std::min(outwards(at), 1.f);
        // Rises quickly near the neck and levels out below: depth 0.5 gives 0.6 and depth 1 gives
        // 0.8.
        return 0.8f * depth * (2 - depth);
    };
    vector<float> across = Lines(area.x, area.Right(), apart), down = Lines(area.y, area.Bottom(), apart);
    if (!soft.hangs) Weave(part, across, down, outwards);
    else if (swingsFar) Weave(part, across, down, nearTheNeck);
    else Weave(part, Lines(area.x, area.Right(), 60), Lines(area.y, area.Bottom(), 28, soft.joint.y), downwards);
}

void WeaveAnkle(const Part& part, Vec2 ankle) {
    Rect area = AreaOf(part);
    // The bend runs from 10 above the ankle to 6 below it: the shin above stays as it is, the foot
    // below turns fully with the sole.
    float top = ankle.y - 10, span = 16;
    Weave(part, {area.x, area.Right()}, Lines(area.y, area.Bottom(), span / 3.5f, top, top + span),
          [&](Vec2 at) { return Smooth((at.y - top) / span); });
}

struct Bend {
    Vec2 joint;
    float angle, tip;
    float length = 1;  // of what lies below the joint
    float ground = INFINITY;
};

// Each corner turns about the joint by an angle that grows with its depth.
void DrawBent(const Painter& painter, const Part& part, const Matrix& bone, const Bend& bend, Color color) {
    auto [joint, angle, tip, length, ground] = bend;
    // One array for all calls, so figures have to be drawn from one thread.
    static Vertex corners[mostCorners];
    float lastDepth = 0;
    Vec2 way{1, 0};
    for (size_t i = 0; i < part.corners.size(); ++i) {
        // Corners of equal depth in a row share one direction. The start fits together: depth 0
        // means no turn, which is {1, 0}. With angle 20 and tip 26, depth 0.5 turns by 23 * 0.5 =
        // 11.5.
        if (float depth = part.depths[i]; depth != std::exchange(lastDepth, depth))
            way = Direction(Lerp(angle, tip, depth) * depth);
        Vec2 out = part.corners[i].place - joint;
        if (out.y > 0) out.y *= length;
        Vec2 place = bone * (joint + Turned(out, way));
        // Four fifths of what is below the ground is taken back: with ground at 3, a corner at 13
        // comes to 5. An infinite ground changes nothing.
        place.y -= std::max(place.y - ground, 0.f) * 0.8f;
        corners[i] = {place, part.corners[i].source, color};
    }
    painter.Mesh(part.Image(), std::span(corners, part.corners.size()), part.triangles);
}
}

void Cloth::Draw(const Painter& painter, const Pose& pose, const Part& part, Color color) const {
    const Skeleton& skeleton = Skeleton::Get();
    const Skeleton::Bone& bone = skeleton.bones[part.bone];
    const Matrix& matrix = pose.bones[part.bone];
    if (part.length > 0) {
        const Skeleton::Soft& soft = skeleton.softs[bone.soft];
        const Swing& swing = _swings[bone.soft];
        if (part.corners.empty()) WeaveSoft(part, soft);
        constexpr float ground = 3;  // cloth comes to lie on it
        // A row that is no bone stretches the cloth below its joint by its height.
        float length = skeleton.IsBone(soft.row) ? 1 : pose.rows[soft.row].height;
        return DrawBent(painter, part, matrix, {soft.joint, swing.angle, swing.tip, length, ground}, color);
    }
    if (bone.leg != Skeleton::none && skeleton.legs[bone.leg].lower == part.bone) {
        Vec2 ankle = skeleton.legs[bone.leg].end, shin = matrix.right;
        if (part.corners.empty()) WeaveAnkle(part, ankle);
        // The sole's direction is turned back by that of the shin, which leaves the angle between
        // them: 30 against 10 gives 20.
        float angle = AngleOf(Turned(pose.soles[bone.leg].right, {shin.x, -shin.y}));
        return DrawBent(painter, part, matrix, {ankle, angle, angle}, color);
    }
    // Bones map places of the figure at rest, but a picture counts from its pivot, so the origin
    // is moved to the joint.
    painter.Within({matrix.right, matrix.up, pose.Joint(part.bone)}).Draw(part.Image(), color);
}
