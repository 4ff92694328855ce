// A field without a fight, for looking at figures and effects.
#include "devtools/panel/TestScene.layout.h"

#include "engine/device/keys.h"
#include "engine/motion/figure/figure.h"
#include "engine/motion/particles.h"
#include "engine/ui/screen.h"
#include "engine/world/camera.h"
#include "tables/skills/PlayerSkill.h"

class TestScene : public layout::TestScene {};
COMPONENT(TestScene);

// Walks its figure by the first of W, S, A and D that is held.
class InputManager : public Component {
    void Update() override {
        constexpr float speed = 3;
        constexpr std::pair<string_view, Vec2> ways[] = {{"W", {0, 1}}, {"S", {0, -1}}, {"A", {-1, 0}}, {"D", {1, 0}}};
        Figure& figure = *object.Get<Figure>();
        if (figure.State() == "Attack") return;
        auto* way = std::ranges::find_if(ways, [](auto& way) { return Keys::IsHeld(way.first); });
        figure.Play(way == std::end(ways) ? "idle" : "run");
        if (way == std::end(ways)) return;
        object.position = object.position + Vec3(way->second * (speed * Time::delta));
        if (way->second.x != 0) object.scale.x = -way->second.x;
    }
};
COMPONENT(InputManager);

// Its figure strikes while the space bar is held.
class AniPlay : public Component {
    void Update() override {
        Figure& figure = *object.Get<Figure>();
        if (Keys::IsHeld("Space") && figure.State() != "Attack") figure.Play("Attack");
    }
};
COMPONENT(AniPlay);

// Plays the particles below it in turn, each where a finger comes down.
class SpawnParticleOnTouch : public Component {
    void Created() override { Screen::OnTouch += {this, &SpawnParticleOnTouch::Play}; }

    void Play(Vec2 point) {
        Object& next = *object.Children()[indexParticle++ % object.Children().size()];
        next.position = Vec3(Camera::ScreenToWorld(point));
        next.Get<Particles>()->Play();
    }

    size_t indexParticle = 0;
};
COMPONENT(SpawnParticleOnTouch);

// Shows the effects of all active skills, three at a time, again and again.
class SkillTestScene : public Component {
    void Started() override { ShowAll(); }

    Routine ShowAll() {
        vector<string> effects;
        for (auto& row : Chart::PlayerSkill->List())
            if (HasLayout(row.SkillObject)) effects.push_back(row.SkillObject);
        for (size_t next = 0; !effects.empty(); ++next) {
            Object& effect = Make(effects[next % effects.size()], &object);
            effect.position = {4 * float(next % 3) - 2, -1.75f};
            effect.Destroy(2);
            co_await Seconds(0.7);
        }
    }
};
COMPONENT(SkillTestScene);
