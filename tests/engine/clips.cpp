#include "engine/motion/animator.h"
#include "engine/motion/clip.h"
#include "tests/support/Running.h"

#include <deque>

TEST(Clip, ValuesFlowThroughTheirKeys) {
    struct Case {
        const char *clip, *why;
        float time, angle;
    };
    const Case cases[] = {
        {"length 2|time 0 1 2|a 0 10 20", "keeps its speed through a key", 1.01f, 10.1f},
        {"length 2|time 0 1 2|a 0 10 0", "rests where it turns back", 1.01f, 10},
        {"length 2|time 0 1 2|a 0 . 20:lin", "a dot is no key", 0.5f, 5},
        {"length 1|time 0 1|ease . in|a 0 100", "in", 0.5f, 21.76f},
        {"length 1|time 0 1|ease . in|a 0 100:out", "a cell's own ease wins", 0.5f, 82.32f},
        {"length 1|time 0 1|a 3 100:hold", "hold", 0.99f, 3},
        {"length 2|time 0 1 2|a@.5 0 10:lin 0:lin", "later, but for the ends", 1.5f, 10},
        {"length 2 loop|time 0 1|a 0:lin 10:lin", "a loop returns to its first key", 1.5f, 5},
        {"length 2 loop|time 0 1|a@.5 0:lin 10:lin", "and comes from its last", 0.25f, 2.5f},
        {"length 3 loop 1|time 0 1 2|a 90 0:lin 10:lin", "goes on in the middle", 5.5f, 5},
        {"length 2 loop|time 0 1|b 0:lin 10:lin|a b@1.5", "repeats another row", 0.5f, 10},
    };
    for (auto& [text, why, time, angle] : cases) {
        Clip clip = Clip::Parse("t.txt", Replace(text, "|", "\n"));
        EXPECT_NEAR(clip.rows.back().track.At(clip.Clock(time)).angle, angle, 0.01) << why;
    }
}

TEST(Clip, AFaultNamesFileAndLine) {
    const std::pair<string, string> cases[] = {
        {"# nothing", "t.txt:1: the clip is empty"},
        {"time 0", "t.txt:1: a clip begins with its length"},
        {"length 1 loop 1", "t.txt:1: it takes no time"},
        {"length 1||event 1.5 late", "t.txt:3: 1.5 lies outside the clip"},
        {"length 1|event .5", "t.txt:2: write: event TIME NAME [TEXT]"},
        {"length 1|time 1 0", "t.txt:2: the times do not follow each other"},
        {"length 1|time 0 1|a 1 2 3", "t.txt:3: a has 3 cells for 2 times"},
        {"length 1|time 0 1|a 1 2,x", "t.txt:3: 'x' is no number"},
        {"length 1|time 0 1|a 1 nan", "t.txt:3: 'nan' is no number"},
        {"length 1|time 0 1|a 1 2:soft", "t.txt:3: 'soft' is no Easing"},
        {"length 1|time 0 1|a . .", "t.txt:3: the row has no key"},
        {"length 1|time 0 .5 1|a@.6 1 2 3", "t.txt:3: its keys do not follow each other in time"},
        {"length 1|time 0|a 1|a 2", "t.txt:4: a stands twice"},
        {"length 1|time 0|a b@.1", "t.txt:3: there is no row b above"},
    };
    for (auto& [text, error] : cases)
        EXPECT_EQ(ErrorOf([&] { Clip::Parse("t.txt", Replace(text, "|", "\n")); }), error);
}

TEST(Controller, AFaultNamesFileAndLine) {
    auto errorOf = [](string_view text) { return ErrorOf([&] { Controller::Parse("t.states", text); }); };
    EXPECT_EQ(errorOf("idle\n  any dance"), "t.states:2: there is no clips/dance.txt");
    EXPECT_EQ(errorOf("skillIdle\n  any cast\nidle"), "t.states:3: idle must stand before skillIdle");
    EXPECT_EQ(errorOf("idle\n  any ../../README"), "t.states:2: there is no clips/../../README.txt");
}

class Animators : public Running {
protected:
    Object& all = MakeFrom("t: Object\n  + Animator\n  SpriteRenderer blade x=1 scale=2\n  Object box active=false");
    Animator& animator = *all.Get<Animator>();
    SpriteRenderer& blade = *all.GetBelow<SpriteRenderer>();
    std::deque<Clip> clips;
    string heard;

    Animators() {
        animator.OnEvent += {this, [this](string_view name, string_view text) {
            heard += Text("{0}{1}{2} ", name, text.empty() ? "" : ":", text);
        }};
    }
    ~Animators() override { Game::Close(); }
    void Add(string_view state, const string& text) {
        animator.AddState(state, clips.emplace_back(Clip::Parse("t.txt", Replace(text, "|", "\n"))));
    }
    string HeardIn(float seconds) {
        Game::Frame(seconds);
        return std::exchange(heard, {});
    }
};

TEST_F(Animators, MoveTheirPartsFromWhereTheLayoutPutThem) {
    Add("swing",
        "length 1|time 0 .5 1|ease . lin lin|blade 0 90,2,4*3|blade.alpha 1 . 0|blade.color FF0000 0000FF"
        "|blade.sprite= a b none|box.active= false true false");
    animator.Play("swing");
    EXPECT_EQ(blade.sprite.name, "a");
    Game::Frame(0.25f);
    EXPECT_EQ(blade.object.position, Vec3(2, 2));
    EXPECT_EQ(blade.object.rotation, 45);
    EXPECT_EQ(Vec2(blade.object.scale), (Vec2{4, 4}));
    EXPECT_EQ(blade.object.alpha, 0.75f);
    EXPECT_EQ(blade.color, (Color{0.5f, 0, 0.5f}));
    EXPECT_FALSE(Find("box"));
    Game::Frame(0.5f);
    EXPECT_EQ(blade.sprite.name, "b");
    EXPECT_TRUE(Find("box"));
    blade.object.Destroy();
    Run(1);
    EXPECT_FALSE(Find("box"));
    EXPECT_TRUE(animator.IsFinished());
}

TEST_F(Animators, TellEachEventOnceHoweverLongTheFrames) {
    Add("once", "length 1|event 1 end|event 0 begin|event .5 PlaySound big bang");
    Add("round", "length 2 loop 1|event .5 first|event 1.5 again");
    animator.Play("once");
    EXPECT_EQ(HeardIn(0.5f), "begin ");
    EXPECT_EQ(HeardIn(30), "PlaySound:big bang end ");
    EXPECT_EQ(HeardIn(1), "");
    animator.Play("round");
    EXPECT_EQ(HeardIn(2.75f), "first again again ");
    EXPECT_EQ(HeardIn(0.5f), "");
    EXPECT_EQ(HeardIn(0.5f), "again ");
}

TEST_F(Animators, LoopsRunOnOthersBeginAnewAndEndInIdle) {
    Add("0_Idle", "length 1 loop|event .75 breath");
    Add("skill", "length 1|event .75 skill");
    Add("skillIdle", "length 1");
    Add("Death", "length 1");
    for (string state : {"IDLE", "Skill"}) {
        animator.Play(state);
        Game::Frame(0.5f);
        animator.Play(state);
        EXPECT_EQ(HeardIn(0.5f), state == "IDLE" ? "breath " : "");
    }
    EXPECT_EQ(HeardIn(0.6f), "skill ");
    EXPECT_EQ(animator.State(), "0_Idle");
    animator.Play("death");
    Run(2);
    EXPECT_EQ(animator.State(), "Death");
}

TEST_F(Animators, AHandlerThatPlaysOrHidesEndsTheClip) {
    Add("blow", "length 1|event .1 attack|event .2 attackEnd");
    Add("stun", "length 1 loop");
    animator.On("attack", {this, [this] { animator.Play("stun"); }});
    animator.Play("blow");
    EXPECT_EQ(HeardIn(5), "attack ");
    EXPECT_EQ(animator.State(), "stun");
    animator.On("attack", {this, [this] { all.SetActive(false); }});
    animator.Play("blow");
    EXPECT_EQ(HeardIn(5), "attack ");
    all.SetActive(true);
    EXPECT_EQ(animator.State(), "blow");
}

TEST_F(Animators, StandStillWithTheGameUnlessInRealTime) {
    Add("blow", "length 1|event .5 attack");
    animator.Play("blow");
    Time::scale = 0;
    EXPECT_EQ(HeardIn(1), "");
    animator.isRealTime = true;
    EXPECT_EQ(HeardIn(1), "attack ");
}

TEST_F(Animators, WhatIsMissingIsReportedByName) {
    Add("idle", "length 1 loop|event 0 breath");
    animator.Play("idle");
    animator.Play("dance");
    animator.On("attackEnd", {this, [] {}});
    EXPECT_EQ(std::exchange(errors, {}), "t has no clip dance\nt has no event attackEnd\n");
    EXPECT_EQ(animator.State(), "idle");

    const std::pair<string, string> cases[] = {{"hilt 0", "t has no part hilt"},
                                               {"blade.size 0", "'size' is no Property"},
                                               {"box.color FFFFFF", "box has no color"},
                                               {"box.active 1", "sprite and active end in =, other rows do not"},
                                               {"box.active= on", "'on' is neither true nor false"}};
    for (auto& [row, error] : cases)
        EXPECT_EQ(ErrorOf([&] { Add("bad", "length 1|time 0|" + row); }), "t.txt:3: " + error);
}
