/*
 * Plays an effect without storing single particles here: Draw hands each spray the age, the age at
 * which it was stopped and a seed. Only for sprays that leave something behind does AfterUpdate
 * also note the way of the object, which PlaceAt reads back by age. Play, Stop, Clear and IsAlive
 * reach the particles of the whole visible tree below the object.
 */
#include "engine/motion/particles.h"

#include "engine/base/clock.h"
#include "engine/draw/painter.h"
#include "engine/scene/make.h"

COMPONENT(Particles);

namespace {
struct Recipe {
    const Effect* effect = nullptr;
};
void Parse(string_view name, Recipe& to) { to.effect = &Effect::Get(name); }

// The object itself is visited even if it is inactive; an inactive child is skipped with
// everything below it.
void ForAllBelow(const Object& object, auto visit) {
    for (Renderer* renderer = object.visuals.renderer; renderer; renderer = renderer->next)
        if (auto* particles = dynamic_cast<Particles*>(renderer)) visit(*particles);
    for (Object* part : object.Children())
        if (part->IsActiveSelf()) ForAllBelow(*part, visit);
}
}

void Particles::Bind(Binder& bind) {
    Renderer::Bind(bind);
    bind("playing", playsWhenShown);
    bind("realTime", isRealTime);
    Recipe recipe;
    bind("effect", recipe);
    if (recipe.effect) SetEffect(*recipe.effect);
}

// The effect is copied, so SetRate, SetSize and SetColor change this one player and not the shared
// recipe.
void Particles::SetEffect(const Effect& effect) {
    _effect = effect;
    _leavesBehind = Any(_effect.sprays, [](const Spray& spray) { return spray.behind; });
}

double Particles::Now() const { return isRealTime ? Time::realNow : Time::now; }

void Particles::Enabled() {
    if (playsWhenShown) Begin();
}

void Particles::Begin() {
    // One that streams without end keeps its age and seed when played again, so it does not jump.
    // Once stopped it has an end, and starts afresh.
    if (_isPlaying && _effect.End(_stop) == INFINITY) return;
    static unsigned plays = 0;
    _isPlaying = true;
    _birth = Now();
    _stop = INFINITY;
    _seed = ++plays;
    // The ages in the way count from the previous birth and would mean nothing now.
    _way.clear();
}

void Particles::Play() {
    ForAllBelow(object, [](Particles& it) { it.Begin(); });
}
void Particles::Stop() {
    ForAllBelow(object, [](Particles& it) {
        // The first stop counts: stopped at 2 seconds and again at 3, it stays at 2.
        it._stop = std::min(it._stop, it.Age());
        if (it._stop == 0) it._isPlaying = false;  // none has been seen yet
    });
}
void Particles::Clear() {
    ForAllBelow(object, [](Particles& it) { it._isPlaying = false; });
}
bool Particles::IsAlive() const {
    bool isAlive = false;
    ForAllBelow(object, [&](Particles& it) { isAlive |= it._isPlaying && it.Age() < it._effect.End(it._stop); });
    return isAlive;
}

void Particles::SetRate(float perSecond) {
    for (Spray& spray : _effect.sprays) spray.rate = perSecond;
}
void Particles::SetSize(float from, float to) {
    for (Spray& spray : _effect.sprays) spray.scale = {from, to};
}
void Particles::SetColor(Color from, Color to) {
    for (Spray& spray : _effect.sprays) spray.color = {from, to};
}

void Particles::AfterUpdate() {
    if (!_leavesBehind || !_isPlaying) return;
    float age = Age(), longest = 0;
    // While its clock stands still there is nothing to add.
    if (!_way.empty() && _way.back().age == age) return;
    for (const Spray& spray : _effect.sprays) longest = std::max(longest, spray.life.to);
    // No particle lives longer than the longest life, so older steps are of no more use: at age 4
    // with a life of 1.5, those before 2.5 go.
    _way.erase(_way.begin(), std::ranges::lower_bound(_way, age - longest, {}, &Step::age));
    _way.push_back({age, object.WorldPosition()});
}

// Needs a way that is not empty, which Draw checks. Between steps of age 1 and 3, age 2.5 lies
// three quarters along; beyond either end the nearest step serves.
Vec2 Particles::PlaceAt(float age) const {
    auto next = std::ranges::lower_bound(_way, age, {}, &Step::age);
    if (next == _way.end()) return _way.back().place;
    if (next == _way.begin()) return next->place;
    return Lerp(next[-1].place, next->place, (age - next[-1].age) / (next->age - next[-1].age));
}

void Particles::Draw(const Painter& painter) const {
    Spray::Moment moment{Age(), _stop, _seed};
    if (!_isPlaying || moment.age >= _effect.End(_stop)) return;
    // The way is kept in the world, so it must be brought into the space that the painter's matrix
    // starts from; otherwise what was left behind would move along with the object.
    Matrix fromWorld = painter.matrix.Inverse() * painter.world;
    for (const Spray& spray : _effect.sprays) {
        if (spray.behind && !_way.empty())
            spray.Draw(painter, moment, [&](float age) { return fromWorld * PlaceAt(age); });
        else spray.Draw(painter, moment);
    }
}
