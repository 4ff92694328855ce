#include "engine/motion/tween.h"

#include <functional>

#include "engine/scene/phases.h"

static float BounceOut(float way) {
    constexpr float steep = 7.5625f;
    struct Hop {
        float end, middle, height;
    };
    constexpr Hop hops[] = {{1, 0, 0}, {2, 1.5f, 0.75f}, {2.5f, 2.25f, 0.9375f}, {3, 2.625f, 0.984375f}};
    auto& hop = *std::ranges::find_if(hops, [=](auto& hop) { return way * 2.75f < hop.end; });
    float off = way - hop.middle / 2.75f;
    return steep * off * off + hop.height;
}

float Eased(Ease ease, float way) {
    if (!(way > 0)) return 0;
    if (way >= 1) return 1;
    auto quad = [](float x) { return x * x; };
    auto quint = [](float x) { return x * x * x * x * x; };
    auto back = [](float x) { return x * x * (2.70158f * x - 1.70158f); };
    auto out = [=](auto in) { return 1 - in(1 - way); };
    auto both = [=](auto in) { return way < 0.5f ? in(2 * way) / 2 : 1 - in(2 - 2 * way) / 2; };
    switch (ease) {
        case Ease::Linear: return way;
        case Ease::InQuad: return quad(way);
        case Ease::OutQuad: return out(quad);
        case Ease::InOutQuad: return both(quad);
        case Ease::InBack: return back(way);
        case Ease::OutBack: return out(back);
        case Ease::InOutBack: return both(back);
        case Ease::InBounce: return out(BounceOut);
        case Ease::OutBounce: return BounceOut(way);
        case Ease::InQuint: return quint(way);
        case Ease::OutQuint: return out(quint);
        case Ease::InOutQuint: return both(quint);
    }
    return way;
}

namespace {
struct Moving {
    Ref<Object> object;
    Tween::How how;
    float length;
    std::function<float()> begin;     // notes where it starts; answers how far it has to go
    std::function<void(float)> show;  // 0 to 1
    bool isPunch = false, hasBegun = false;
    double time = 0;
    Routine done{};

    bool IsOver() const { return hasBegun && !how.backAndForth && time >= how.delay + length - 1e-6; }
    void Advance() {
        time += how.realTime ? Time::realDelta : Time::delta;
        if (time < how.delay) return;
        if (!std::exchange(hasBegun, true)) {
            float distance = begin();
            if (how.bySpeed) length = length > 0 ? distance / length : 0;
        }
        double way = length > 0 && !IsOver() ? (time - how.delay) / length : 1;
        if (how.backAndForth) way = 1 - std::abs(1 - std::fmod(way, 2));
        show(Eased(how.ease, float(way)));
    }
};
vector<Moving> all;

float Distance(float way) { return std::abs(way); }
float Distance(Vec3 way) { return way.Length(); }
float Distance(Color) { return 1; }

template <class T> Routine Add(Object& object, auto get, auto set, T to, float seconds, Tween::How how) {
    auto from = std::make_shared<T>();
    auto begin = [=] { return Distance(to - (*from = get())); };
    auto show = [=](float way) { set(way == 1 ? to : Lerp(*from, to, way)); };
    return all.emplace_back(Moving{&object, how, seconds, begin, show}).done;
}
template <class T> Routine AddField(Object& object, T& field, T to, float seconds, Tween::How how) {
    return Add(object, [&field] { return field; }, [&field](T value) { field = value; }, to, seconds, how);
}

void Remove(auto is, auto tell) {
    vector<Routine> removed;  // those who wait may start others
    std::erase_if(all, [&](auto& moving) {
        if (!is(moving)) return false;
        removed.push_back(moving.done);
        return true;
    });
    for (auto& done : removed) tell(done);
}
}

Routine Tween::To(Object& object, float& field, float to, float seconds, How how) {
    return AddField(object, field, to, seconds, how);
}
Routine Tween::To(Object& object, Vec3& field, Vec3 to, float seconds, How how) {
    return AddField(object, field, to, seconds, how);
}
Routine Tween::To(Object& object, Color& field, Color to, float seconds, How how) {
    return AddField(object, field, to, seconds, how);
}
Routine Tween::Move(Object& object, Vec3 to, float seconds, How how) {
    return To(object, object.position, to, seconds, how);
}
Routine Tween::Scale(Object& object, float to, float seconds, How how) {
    return To(object, object.scale, {to, to, to}, seconds, how);
}
Routine Tween::Fade(Object& object, float to, float seconds, How how) {
    return To(object, object.alpha, to, seconds, how);
}

Routine Tween::Punch(Object& object, float by, float seconds) {
    for (auto& moving : all)
        if (moving.isPunch && moving.object == &object) return moving.done;
    auto show = [&object, rest = object.scale, by](float way) {
        object.scale = rest * (1 + by * std::sin(way * Pi * 3) * (1 - way));
    };
    return all.emplace_back(Moving{&object, {.ease = Ease::Linear}, seconds, [] { return 0.f; }, show, true}).done;
}

void Tween::Stop(Object& object) {
    for (auto& moving : all)
        if (moving.isPunch && moving.object == &object) moving.show(1);
    Remove([&](auto& moving) { return moving.object == &object; }, [](auto& done) { done.Lose(); });
}

void MoveTweens() {
    Remove([](auto& moving) { return !moving.object; }, [](auto& done) { done.Lose(); });
    for (auto& moving : all)
        if (moving.object) moving.Advance();
    Remove([](auto& moving) { return moving.IsOver(); }, [](auto& done) { done.Set(); });
}
