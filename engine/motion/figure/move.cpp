/*
 * Turns clips into rows of cells for the skeleton. A clip is bound once, its names resolved and
 * its effects checked, and then lays its cells over a stance for a given time. Acting remembers
 * the latest takes and blends the present one out of the one before, which may itself still be
 * blending.
 */
#include "engine/motion/figure/move.h"

#include <map>

#include "engine/motion/lines.h"
#include "engine/motion/turns.h"

// On the ground a foot moves evenly.
static float GroundSpeedOf(const Track& foot) {
    // Mean slope of the linear stretches; the eased ones are left out. From x = -40 to 60 in 0.25
    // s is 400 units a second; without a linear stretch it is 0.
    float sum = 0, count = 0;
    const auto& keys = foot.Keys();
    for (size_t i = 1; i < keys.size(); ++i) {
        if (keys[i].easing != Track::Easing::lin) continue;
        sum += (keys[i].cell.x - keys[i - 1].cell.x) / (keys[i].time - keys[i - 1].time);
        ++count;
    }
    return count > 0 ? sum / count : 0;
}

BoundClip::BoundClip(const Clip& clip) : clip(clip) {
    const Skeleton& skeleton = Skeleton::Get();
    int line = 0;
    try {
        bool isOfHorse = false;
        for (auto& row : clip.rows) {
            line = row.line;
            rows.push_back(skeleton.RowOf(row.name));
            isOfHorse |= row.name == "hoof_fl";
            drawsBow |= rows.back() == skeleton.draw;
            // In a horse's clip hoof_fl overrules a foot_l that came before it.
            if (clip.loop == 0 && row.name == (isOfHorse ? "hoof_fl" : "foot_l"))
                groundSpeed = GroundSpeedOf(row.track);
        }
        for (auto& swap : clip.swaps) {
            line = swap.line;
            if (swap.name != "eyes" && swap.name != "weapon" && swap.name != "off")
                throw std::runtime_error("a figure swaps only eyes, weapon and off");
        }
        for (auto& effect : clip.effects) {
            line = effect.line;
            bursts.push_back({&Effect::Get(effect.name), skeleton.RowOf(effect.text)});
            // The puppet drops a burst only after its end, so an endless one would stay for good.
            if (bursts.back().effect->End() == INFINITY) throw std::runtime_error(Text("{0} never ends", effect.name));
        }
        for (auto& trail : clip.trails) {
            line = trail.line;
            ribbons.push_back(Effect::Get(trail.effect).ribbon);
            if (ribbons.back().life <= 0) throw std::runtime_error(Text("{0} has no ribbon", trail.effect));
        }
        line = clip.horse.line;
        // A horse's clip has no horse below it, which also ends the recursion through Of.
        if (isOfHorse) return;
        const Clip& below = Clip::Get(clip.horse.name);
        if (!Any(below.rows, [](auto& row) { return row.name == "hoof_fl"; }))
            throw std::runtime_error(Text("{0} is no clip of a horse", clip.horse.name));
        horse = &Of(below);
    } catch (const std::exception& error) {
        throw ErrorAt(clip.file, line, error.what());
    }
}

const BoundClip& BoundClip::Of(const Clip& clip) {
    // Map nodes do not move, so references and horse pointers stay good while more clips are
    // added, even from within the constructor.
    static std::map<const Clip*, BoundClip> moves;
    auto known = moves.find(&clip);
    return known != moves.end() ? known->second : moves.emplace(&clip, BoundClip(clip)).first->second;
}

void BoundClip::Lay(double seconds, Rows& cells, float much) const {
    float time = clip.Clock(seconds);
    for (size_t i = 0; i < rows.size(); ++i) {
        Cell cell = clip.rows[i].track.At(time);
        Cell& below = cells[rows[i]];
        // The share scales only the turn and the move of an added row: 10 degrees plus 6 at 0.5
        // make 13. Sizes multiply in full.
        if (!clip.rows[i].isAdded) below = cell;
        else
            below = {below.angle + cell.angle * much, below.x + cell.x * much, below.y + cell.y * much,
                     below.width * cell.width, below.height * cell.height};
    }
}

void Acting::Begin(const BoundClip& move, double time) {
    if (Now().time > Now().begin) std::shift_right(_takes.begin(), _takes.end(), 1);  // else it was never seen
    Now() = {&move, time, time};
}

Rows Acting::RowsOf(size_t index, double time, const Rows& stance, bool rides) const {
    const Skeleton& skeleton = Skeleton::Get();
    const Take& take = _takes[index];
    Rows rows = stance;
    take.move->Lay(time, rows);
    if (const BoundClip* horse = take.Horse(rides)) horse->Lay(time, rows);
    // Only the legs that walk are stretched: the horse's when he rides, else his own.
    if (take.stride != 1)
        for (auto& leg : skeleton.legs)
            if (skeleton.bones[leg.upper].isOfHorse == rides) rows[leg.row].x *= take.stride;

    // From where it was into the clip: fast into a blow, softer into a loop.
    float way = Smooth(float(time - take.begin) / (take.move->clip.loop ? 0.16f : 0.08f));
    if (way >= 1 || index + 1 == _takes.size() || !_takes[index + 1].move) return rows;
    // The older take stands still at its last time, and at most three takes are blended.
    Rows before = RowsOf(index + 1, _takes[index + 1].time, stance, rides);
    for (size_t i = 0; i < rows.size(); ++i) {
        // Near brings the old angle beside the new one, so that 350 to 10 degrees turns by 20 and
        // not by 340.
        before[i].angle = Near(before[i].angle, rows[i].angle);
        rows[i] = Cell::Between(before[i], rows[i], way);
    }
    return rows;
}
