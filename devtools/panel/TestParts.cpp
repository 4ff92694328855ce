// Small components for test scenes. Each works by itself.
#include "devtools/panel/TestParts.h"

#include "devtools/panel/SideScene.h"
#include "engine/device/keys.h"
#include "engine/motion/animator.h"
#include "engine/motion/figure/figure.h"
#include "engine/motion/particles.h"
#include "engine/ui/screen.h"
#include "engine/ui/widgets.h"
#include "engine/world/camera.h"

COMPONENT(SpawnParticleOnTouch);

void SpawnParticleOnTouch::Started() {
    object.KeepAcrossScenes();
    Screen::OnTouch += {this, &SpawnParticleOnTouch::Play};
}

void SpawnParticleOnTouch::Play(Vec2 point) {
    Object& next = *object.Children().at(indexParticle);
    indexParticle = (indexParticle + 1) % object.Children().size();
    next.position = Vec3(Camera::ScreenToWorld(point));
    next.Get<Particles>()->Play();
}

// The first of W, S, A and D that is held sends its figure five units that way.
class InputManager : public Component {
    void Update() override {
        constexpr float speed = 3;
        constexpr std::pair<string_view, Vec2> ways[] = {{"W", {0, 5}}, {"S", {0, -5}}, {"A", {-5, 0}}, {"D", {5, 0}}};
        auto* way = std::ranges::find_if(ways, [](auto& way) { return Keys::IsHeld(way.first); });
        if (way != std::end(ways)) _left = way->second;

        float distance = _left.Length();
        object.Get<Figure>()->Play(distance > 0 ? "run" : "idle");
        if (distance == 0) return;
        Vec2 step = _left * std::min(speed * Time::delta / distance, 1.f);
        object.position = object.position + Vec3(step);
        _left = _left - step;
        if (step.x != 0) object.scale.x = step.x > 0 ? -1 : 1;
    }

    Vec2 _left;  // to its goal
};
COMPONENT(InputManager);

// From the first press of the space bar on, its figure strikes and never stops.
class AniPlay : public Component {
    void Started() override { ThisAnimator = object.Get<Figure>(); }
    void Update() override {
        att |= Keys::IsHeld("Space");
        if (att && ThisAnimator->State() != "Attack") ThisAnimator->Play("Attack");
    }

    Ref<Figure> ThisAnimator;
    bool att = false;
};
COMPONENT(AniPlay);

// Starts every animator of its scene anew, and again whenever it has ended.
class SkillTestScene : public Component {
    void Started() override {
        for (Animator* animator : object.GetAbove<SideScene>()->object.GetAllBelow<Animator>(false)) {
            _animators.emplace_back(animator, animator->State());
            animator->Play(animator->State());
        }
    }
    void Update() override {
        for (auto& [animator, state] : _animators)
            if (animator && animator->IsFinished()) animator->Play(state);
    }

    vector<std::pair<Ref<Animator>, string>> _animators;
};
COMPONENT(SkillTestScene);

// Shows in an image what a clip gives to a sprite renderer. Both are its object's, unless others are set.
class SpriteRendererToImage : public Component {
public:
    Ref<SpriteRenderer> _spriteRenderer;
    Ref<Image> _image;

private:
    void Started() override {
        if (!_spriteRenderer) _spriteRenderer = object.Get<SpriteRenderer>();
        if (!_image) _image = object.Get<Image>();
        _spriteRenderer->color.a = 0;
    }
    void Update() override { _image->sprite = _spriteRenderer->sprite; }
};
COMPONENT(SpriteRendererToImage);
