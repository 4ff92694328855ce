#include "core/res/ResourceManager.h"
#include "engine/motion/animator.h"
#include "engine/motion/particles.h"
#include "engine/world/physics.h"
#include "tables/skills/PlayerSkill.h"
#include "tests/support/Running.h"
#include "tests/tables/Tables.h"

namespace {
// Does with an effect what the fight does: follows its events, and takes it off the field at its end.
class Effects : public Running {
protected:
    struct Outcome {
        int touches = 0;
        float seconds = 0;
        string story;  // the events that concern neither the box nor the end
    };

    Outcome Play(const string& name, Vec3 place, float bodyX, float frame) {
        Collider& body = Object::Create("body").Add<Collider>();
        body.object.position.x = bodyX;
        body.size = {0.8f, 1.6f};
        body.offset.y = 0.8f;
        Object& effect = *ResourceManager::Instantiate(name, nullptr, place);
        Collider& box = *effect.GetBelow<Collider>();
        Outcome outcome;
        bool hasEnded = false;
        box.OnEnter = {&body, [&](Collider&) { ++outcome.touches; }};
        auto follow = [&](string_view event, string_view) {
            if (event == "OnColliderObj") box.SetOn(true);
            else if (event == "OffColliderObj") box.SetOn(false);
            else if (event == "EndSkill") hasEnded = true;
            else outcome.story += Text("{0} ", event);
        };
        effect.Get<Animator>()->OnEvent = {&body, follow};
        for (; !hasEnded && outcome.seconds < 10; outcome.seconds += frame) Game::Frame(frame);
        EXPECT_FALSE(box.IsOn());
        if (frame < 0.02f) {
            Game::Frame(frame);
            EXPECT_FALSE(Shows(effect)) << "its end cuts it off";
        }
        ResourceManager::Destroy(&effect);
        body.object.Destroy();
        Game::Frame(frame);
        return outcome;
    }

    // The second time it comes from the pool, in a fast game on a slow phone.
    void Expect(const string& name, const Outcome& expected, Vec3 place = {}, float bodyX = 0) {
        for (float frame : {1 / 60.f, 0.1f}) {
            SCOPED_TRACE(Text("{0} with frames of {1} s", name, frame));
            Outcome outcome = Play(name, place, bodyX, frame);
            EXPECT_EQ(outcome.touches, expected.touches);
            EXPECT_NEAR(outcome.seconds, expected.seconds, 1.5 * frame);
            EXPECT_EQ(outcome.story, expected.story);
        }
    }

    static bool Shows(const Object& object) {
        auto* particles = object.Get<Particles>();
        return (particles && particles->IsAlive()) || Any(object.Children(), [](Object* part) { return Shows(*part); });
    }
};
}

TEST_F(Effects, EverySkillTouchesAsOftenAndLastsAsLongAsItsRowSays) {
    LoadGameTables();
    for (auto& skill : Chart::PlayerSkill->List()) {
        if (skill.SkillObject == "None") continue;
        bool touchesFourTimes = Contains(skill.SkillDetail, "네 번");
        Expect(skill.SkillObject, {touchesFourTimes ? 4 : 1, skill.Duration});
    }
}

TEST_F(Effects, TheOtherHitBoxesTouchOnceWhereTheyArePutAndTellTheirStory) {
    for (const char* name : {"WeeSkill", "ChokSkill", "GunSkill"}) Expect(name, {1, 1.2f});
    Expect("OhSkill", {1, 1.2f}, {}, 6);
    Expect("WeeSkill 1", {1, 1.2f}, {-0.2f, 1.7f});
    Expect("ChokSkill 1", {1, 1.2f}, {-0.2f, 0.3f});
    Expect("OhSkill 1", {1, 1.2f}, {-0.2f, 0.2f}, 2);
    Expect("GunSkill 1", {1, 1.2f}, {-0.2f, 0.88f});
    for (const char* name : {"SetSkill01", "CommandSkill"}) Expect(name, {1, 0.6f}, {0, 1});
    Expect("BossFirstSkill", {1, 4, "StartPartnerFade PartnerDestroy "});
    Expect("BossSkill", {1, 2.2f, "SkillHit "});
}

// Whoever shows one of these removes it when its particles are gone.
TEST_F(Effects, ThoseWithoutAClipEndByThemselves) {
    for (const char* name : {"NormalMonsterHitedEffect", "MonsterAttackEffect", "FX_A", "FX_S", "FX_SS", "FX_SSS",
                             "PartnerAppearFX_C", "PartnerAppearFX_B", "PartnerAppearFX_A", "PartnerAppearFX_S",
                             "PartnerAppearFX_SS", "sword-slash", "power-slash"}) {
        Particles& particles = *Make(name).GetBelow<Particles>();
        particles.Play();
        Run(0.1f);
        EXPECT_TRUE(particles.IsAlive()) << name;
        Run(1.5f);
        EXPECT_FALSE(particles.IsAlive()) << name;
    }
}

TEST_F(Effects, AurasStreamUntilTheyAreStopped) {
    for (const char* name : {"book-aura", "book-aura-top", "power-aura"})
        for (Object* part : Make(name).Children()) {
            Particles& particles = *part->Get<Particles>();
            particles.Play();
            Game::Frame(60);
            EXPECT_TRUE(particles.IsAlive()) << name;
            particles.Stop();
            Run(2);
            EXPECT_FALSE(particles.IsAlive()) << name;
        }
}
