/*
 * Keeps what a figure is doing and paints it. Ticks move a clock of the puppet's own, which times
 * the bursts, the clip on top and the springs, while the pose follows the clip's time, set by
 * Begin and Pass. Painting changes state too: springs, trail and the places of bursts are brought
 * up to date only when the figure is drawn. A clip must have begun before a pose is asked for.
 */
#include "engine/motion/figure/puppet.h"

#include "engine/motion/turns.h"

void Puppet::Begin(const BoundClip& move, double time) {
    _acting.Begin(move, time);
    // So the same clip, played again, starts its trail afresh.
    _traced = nullptr;
}

void Puppet::Forget() {
    _acting = {};
    _top = nullptr;
    _bursts.clear();
    // Makes the time since the last drawing endless, so that CatchUp clears the springs.
    _drawn = -INFINITY;
}

void Puppet::Tick(float seconds, float rate, float stride, Vec2 origin) {
    _clock += seconds;
    _origin = origin;
    _rate = rate;
    _acting.Now().stride = stride;
    if (_top && _clock - _topBegin >= _top->clip.length) _top = nullptr;
    std::erase_if(_bursts, [&](const Burst& burst) { return _clock - burst.birth > burst.what.effect->End(); });
}

void Puppet::Pass(double from, double to) {
    Acting::Take& take = _acting.Now();
    // One that stays lying is held at the clip's rest, and cues beyond it are not reached: with a
    // rest of 1.2, a step to 1.25 ends at 1.2.
    if (!outfit.armor->vanishes) to = std::min<double>(to, take.move->clip.rest);
    for (const BoundClip* move : {take.move, take.Horse(outfit.rides)}) {
        if (!move) continue;
        move->clip.ForEachBetween(move->clip.effects, from, to, [&](const Clip::Cue& cue, double time) {
            // The cue has to be the clip's own element, for its index finds the burst bound to it.
            BoundClip::Burst what = move->bursts[&cue - move->clip.effects.data()];
            bool isInStirrup = outfit.rides && move == take.move && cue.text.starts_with("foot");
            // The acting is copied with the cue's own time, so the burst gets its place from that
            // moment and not from the end of the frame.
            take.time = time;
            if (!isInStirrup) _bursts.push_back({what, _acting, _clock, _origin, ++_burstCount});
            return true;
        });
    }
    take.time = to;
}

void Puppet::PlayOnTop(const BoundClip& move) {
    _top = &move;
    _topBegin = _clock;
}

Pose Puppet::PoseOf(const Acting& acting, double time) const {
    return {outfit, acting.RowsAt(time, outfit.stance, outfit.rides)};
}

Pose Puppet::PoseNow() const {
    Rows rows = _acting.RowsAt(_acting.Now().time, outfit.stance, outfit.rides);
    float size = outfit.armor->size;
    if (_top) _top->Lay(_clock - _topBegin, rows, 1 / (size * size));  // the heavy ones hardly move
    return {outfit, rows};
}

// Never less than a plain figure needs, so that a change of hat does not change its size.
Rect Puppet::Frame() const {
    const Skeleton& skeleton = Skeleton::Get();
    Rows rows = outfit.stance;
    if (outfit.rides) BoundClip::Of(Clip::Get("stand")).Lay(0, rows);
    Pose pose(outfit, rows);
    float side = outfit.rides ? 170 : 120, top = outfit.rides ? -365 : -315;
    float shadow = outfit.rides ? 28 : 19;
    for (int bone : outfit.Order()) {
        if (!outfit.parts[bone]) continue;
        const Picture& picture = outfit.parts[bone]->Image();
        Vec2 corner = skeleton.bones[bone].joint - picture.pivot + Vec2{picture.bounds.x, picture.bounds.y};
        Rect area = pose.bones[bone].Around({corner.x, corner.y, picture.bounds.width, picture.bounds.height});
        side = std::max({side, -area.x, area.Right()});
        top = std::min(top, area.y);
    }
    float size = outfit.armor->size;
    // It reaches equally far to both sides of the middle. A plain figure on foot, of size 1, gives
    // x -120, y -315, width 240 and height 334.
    return {-side * size, top * size, 2 * side * size, (shadow - top) * size};
}

// When nobody has looked for a while, the springs live through the last moments now.
void Puppet::CatchUp(const Pose& pose) {
    constexpr float longest = 0.15f, step = 1.f / 30;
    const Acting::Take& take = _acting.Now();
    float headwind = take.GroundSpeed(outfit.rides) * take.stride * _rate;
    double seconds = _clock - std::exchange(_drawn, _clock);
    if (seconds > longest) {
        _cloth = {};
        // Fifteen steps of 1/30 s relive the last half second along the clip, but never from
        // before its begin; the present pose is the sixteenth.
        for (int ago = 15; ago > 0; --ago)
            _cloth.Follow(PoseOf(_acting, std::max(take.time - float(ago) * step * _rate, take.begin)), outfit, step,
                          headwind);
        seconds = step;
    }
    // Drawn twice in one tick, the springs must not move twice.
    if (seconds > 0) _cloth.Follow(pose, outfit, float(seconds), headwind);
}

Outfit::Parts Puppet::Shown() const {
    Outfit::Parts shown = outfit.parts;
    auto swap = [&](const Clip& clip, double seconds) {
        float time = clip.Clock(seconds);
        for (const Clip::Swap& row : clip.swaps) {
            // This is the first key after now, so the one before it rules: with keys at 0.2 and
            // 0.5, the time 0.3 takes that of 0.2. Before the first key nothing is swapped.
            auto next = std::ranges::upper_bound(row.keys, time, {}, &Clip::Cue::time);
            if (next != row.keys.begin()) outfit.Swap(next[-1].name, shown);
        }
    };
    swap(_acting.Now().move->clip, _acting.Now().time);
    if (_top) swap(_top->clip, _clock - _topBegin);
    return shown;
}

void Puppet::Draw(const Painter& plain, const Tint& tint, bool hasShadow) {
    float size = outfit.armor->size;
    Painter painter = plain.Within(Matrix::Of({}, 0, {size, size}));
    constexpr Rect farthest{-450, -600, 900, 700};
    // Out of sight it leaves before CatchUp, so the springs make up for the gap when it is seen
    // again.
    if (Rect seen = painter.matrix.Around(farthest).Within(painter.clip); seen.width <= 0 || seen.height <= 0) return;

    const Skeleton& skeleton = Skeleton::Get();
    Pose pose = PoseNow();
    CatchUp(pose);
    DrawBursts(painter, true);
    Painter body = painter;
    body.tint.a *= pose.rows[skeleton.fade].angle;
    if (body.tint.a > 0) {
        if (hasShadow) DrawShadow(body, pose);
        Outfit::Parts shown = Shown();
        DrawBody(body, pose, shown, tint);
        // A colour can only darken a picture, so a flash is the figure added to itself.
        body.isAdditive = true;
        // The fade is already in it, so a flash of 0.4 on a figure faded to 0.5 adds 0.2.
        body.tint.a *= pose.rows[skeleton.tint].angle;
        if (body.tint.a > 0.02f) DrawBody(body, pose, shown, tint);
    }
    DrawTrails(painter);
    DrawBursts(painter, false);
}

void Puppet::DrawBody(const Painter& painter, const Pose& pose, const Outfit::Parts& shown, const Tint& tint) const {
    const Skeleton& skeleton = Skeleton::Get();
    bool drawsBow = _acting.Now().move->drawsBow && outfit.weapon->attack == "bow";
    for (int bone : outfit.Order()) {
        if (bone == skeleton.head && drawsBow) DrawBowString(painter, pose);
        if (!shown[bone]) continue;
        float light = skeleton.bones[bone].light;
        Color color = bone == skeleton.eyes ? White : bone == skeleton.head ? tint.face : tint.body;
        _cloth.Draw(painter, pose, *shown[bone], color * Color{light, light, light});
    }
}

// It runs from the ends of the bow to the hand.
void Puppet::DrawBowString(const Painter& painter, const Pose& pose) const {
    const Skeleton& skeleton = Skeleton::Get();
    static const Picture& thread = Atlas::Get("fx-thread");
    const Matrix& bow = pose.bones[skeleton.farWeapon];
    Vec2 ends[] = {bow * skeleton.bowString[0], bow * skeleton.bowString[1]};
    // The draw row leads the middle of the string to the hand: 0 leaves it straight, 1 brings it
    // all the way.
    Vec2 hand = Lerp(Lerp(ends[0], ends[1], 0.5f), pose.OnBlade(0), pose.rows[skeleton.draw].angle);
    for (Vec2 end : ends) {
        Vec2 way = hand - end, across = Vec2{-way.y, way.x} * (1 / std::max(way.Length(), 1.f));
        painter.Within({way * (1 / thread.size.x), across, Lerp(end, hand, 0.5f)}).Draw(thread);
    }
}

void Puppet::DrawShadow(const Painter& painter, const Pose& pose) const {
    static const Picture& shadow = Atlas::Get("fx-shadow");
    const Skeleton& skeleton = Skeleton::Get();
    float size = (outfit.rides ? 1.5f : 1) * pose.rows[skeleton.all].width;
    // The shadow goes only part of the way with the body: 100 units aside move it by 70.
    float x = pose.Joint(outfit.rides ? skeleton.saddle : skeleton.root).x;
    painter.Within(Matrix::Of({x * 0.7f, 2}, 0, {size, size})).Draw(shadow);
}

void Puppet::DrawTrails(const Painter& painter) {
    const Acting::Take& take = _acting.Now();
    const Clip& clip = take.move->clip;
    float time = clip.Clock(take.time);
    constexpr float sword = 130;  // a longer blade goes a longer way; a shorter one's trail would cross the face
    float reach = std::max(outfit.weapon->blade, sword);
    for (size_t i = 0; i < clip.trails.size(); ++i) {
        const Clip::Trail& trail = clip.trails[i];
        Ribbon ribbon = take.move->ribbons[i];
        ribbon.length *= reach / sword;
        // What is left is 1 until the end, then sinks: with a life of 0.2 s it is 0.5 after 0.1 s.
        float end = trail.to + 0.01f, left = std::min(1 - (time - end) / ribbon.life, 1.f);
        if (time < trail.from || left <= 0) continue;
        // In a loop the time jumps back, so there the trail is built anew for each drawing.
        if (std::exchange(_traced, &trail) != &trail || clip.loop) _trail.Clear();
        // Samples lie at fixed times, whatever the frame rate, and those missed between two
        // drawings are made up for.
        for (float at; (at = trail.from + float(_trail.Steps()) * Trail::step) <= std::min(time, end);) {
            Pose pose = PoseOf(_acting, at);
            _trail.Add(pose.FromHand(0.3f * reach), pose.FromHand(0.92f * reach), pose.FromHand(1.1f * reach));
        }
        // Only the first trail still visible is drawn, as one _trail serves them all.
        return _trail.Draw(painter, ribbon, left);
    }
}

// What lies on the ground stays behind when the figure walks on. A recipe's "ahead" is the figure's left.
void Puppet::DrawBursts(const Painter& painter, bool under) {
    for (Burst& burst : _bursts) {
        // Found once, when first drawn, from the copy made at the cue.
        if (!burst.place) burst.place = PoseOf(burst.acting, burst.acting.Now().time).PlaceOf(burst.what.row);
        Painter own = painter;
        // PlaceOf gives exactly 0 for the y of what is meant on the ground. Born at 3 with the
        // figure now at 5, it is drawn 2 back; a burst higher up goes along with the figure.
        if (burst.place->y == 0) own.matrix.origin = own.matrix.origin + painter.world.Turn(burst.origin - _origin);
        own = own.Within(Matrix::Of(*burst.place, 0, {-1, 1}));
        for (const Spray& spray : burst.what.effect->sprays)
            if (spray.under == under) spray.Draw(own, {float(_clock - burst.birth), INFINITY, burst.seed});
    }
}
