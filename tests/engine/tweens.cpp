/*
 * Checks where tweens stand after given times, that eases run smoothly, and what happens to a
 * routine that awaits a tween when it is stopped or its object destroyed. All tests move one
 * object, so tweens left over from an earlier case have to be stopped first.
 */
#include "tests/support/Running.h"

class Tweens : public Running {
protected:
    Object& object = Object::Create("moved");

    Routine ThereAndUp(bool hides) {
        co_await Tween::Move(object, {4, 0}, 1, {.ease = Ease::Linear});
        co_await Tween::Move(object, {4, 2}, 1, {.ease = Ease::Linear});
        // Hiding shows whether the routine got past both moves.
        if (hides) object.SetActive(false);
    }
};

TEST_F(Tweens, ReachTheirValuesInTime) {
    struct {
        const char* what;
        Tween::How how;
        // The way is 8 long. At speed 2 it stands at 1, 2 and 5; InQuint gives 8 * 0.5^5 = 0.25
        // halfway.
        float time, afterHalf, afterOne, afterTwoAndAHalf;
    } cases[] = {
        {"plain", {.ease = Ease::Linear}, 1, 4, 8, 8},
        {"eased", {.ease = Ease::InQuint}, 1, 0.25f, 8, 8},
        {"late", {.ease = Ease::Linear, .delay = 0.5f}, 1, 0, 4, 8},
        {"by speed", {.ease = Ease::Linear, .bySpeed = true}, 2, 1, 2, 5},
        {"back and forth", {.ease = Ease::Linear, .backAndForth = true}, 0.5f, 8, 0, 8},
        {"at once", {}, 0, 8, 8, 8},
    };
    for (auto [what, how, time, afterHalf, afterOne, afterTwoAndAHalf] : cases) {
        Tween::Stop(object);
        object.position = {};
        Tween::Move(object, {8, 0}, time, how);
        // The seconds add up: 0.5, 1 and 2.5 since the start.
        for (auto [seconds, x] : {std::pair{0.5f, afterHalf}, {0.5f, afterOne}, {1.5f, afterTwoAndAHalf}}) {
            Game::Frame(seconds);
            EXPECT_FLOAT_EQ(object.position.x, x) << what;
        }
    }
}

TEST_F(Tweens, EasesHaveNoJumps) {
    // A change of 0.01 in a thousandth of the time allows a slope of up to ten.
    for (auto& [name, value] : NamesOf(Ease()).members)
        for (int i = 0; i < 1000; ++i)
            ASSERT_NEAR(Eased(Ease(value), float(i) / 1000), Eased(Ease(value), float(i + 1) / 1000), 0.01) << name;
    EXPECT_GT(Eased(Ease::OutBack, 0.7f), 1);
}

TEST_F(Tweens, ChainAndStopWithoutCompletion) {
    ThereAndUp(false);
    Run(2.1f);
    EXPECT_EQ(object.position, Vec3(4, 2));

    Routine chain = ThereAndUp(true);
    Run(1.5f);
    // Stopped in the second move, the routine ends there and never reaches the hiding.
    Tween::Stop(object);
    Run(1);
    EXPECT_TRUE(object.IsActive() && !chain.IsRunning());

    chain = ThereAndUp(true);
    object.Destroy();
    Run(0.1f);
    EXPECT_FALSE(chain.IsRunning());
}

TEST_F(Tweens, PunchesLeaveTheScaleAsItWas) {
    object.scale = {-2, 2, 1};
    for (int i = 0; i < 20; ++i) {
        // Each punch starts while the last one still runs. If it took the scale of that moment for
        // its rest, the scale would drift.
        Tween::Punch(object);
        Game::Frame(0.02f);
    }
    EXPECT_NE(object.scale, Vec3(-2, 2, 1));
    Run(0.2f);
    EXPECT_EQ(object.scale, Vec3(-2, 2, 1));
}

TEST_F(Tweens, StandStillWithTheGameUnlessToldOtherwise) {
    Time::scale = 0;
    Tween::Scale(object, 2, 0.1f);
    Tween::Fade(object, 0, 0.1f, {.realTime = true});
    Run(0.2f);
    EXPECT_TRUE(object.scale.x == 1 && object.alpha == 0);
}
