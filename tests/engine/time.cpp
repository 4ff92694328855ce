/*
 * Checks how long routines wait, how game time and fixed steps follow the scale, and how dates are
 * read, written and counted in weeks. Waiter is the probe: its routines wait in different ways
 * while its counters and frame numbers show when they went on. Time moves only as far as a test
 * drives it with Game::Frame or Run.
 */
#include "tests/support/Running.h"

using Times = Running;

namespace {
class Waiter : public Component {
public:
    int steps = 0, rounds = 0;
    vector<int64_t> frames;

    Routine WaitAFrame() {
        frames.push_back(Time::frame);
        co_await NextFrame();
        frames.push_back(Time::frame);
    }
    Routine Spin() {
        // The count goes up in the loop's last clause, so it tells the waits that have ended, not
        // those begun.
        for (;; ++rounds) co_await Seconds(0);
    }
    Routine Sleep(bool isReal, double seconds = 1) {
        if (isReal) co_await RealSeconds(seconds);
        else co_await Seconds(seconds);
    }
    Routine WaitForSteps(int count) {
        co_await Until([=, this] { return steps >= count; });
    }

private:
    void Started() override { WaitAFrame(); }
    void FixedStep() override { ++steps; }
};
}

TEST_F(Times, EveryWaitLastsIntoAnotherFrame) {
    auto& waiter = Object::Create("waiter").Add<Waiter>();
    // If a wait of zero seconds could end in its own frame, this loop would never give control
    // back. Three frames must give three rounds.
    waiter.Spin();
    for (int i = 0; i < 3; ++i) Game::Frame(0.01f);
    ASSERT_EQ(waiter.frames.size(), 2);
    EXPECT_EQ(waiter.frames[1], waiter.frames[0] + 1);
    EXPECT_EQ(waiter.rounds, 3);
}

TEST_F(Times, AWaitEndsWhenItIsDueWhateverOthersWaitFor) {
    auto& waiter = Object::Create("waiter").Add<Waiter>();
    // NaN compares false with every number, so it could upset an order by due time. It starts
    // first to be there while the others wait.
    waiter.Sleep(false, NAN);
    // Fifty fixed steps of 0.02 s last a second, like the default sleep: both are due between the
    // checks at 0.9 s and 1.1 s.
    Routine endless = waiter.Sleep(false, INFINITY), second = waiter.Sleep(false), steps = waiter.WaitForSteps(50);
    EXPECT_FALSE(waiter.WaitForSteps(0).IsRunning());
    Run(0.9f);
    EXPECT_TRUE(second.IsRunning() && steps.IsRunning());
    Run(0.2f);
    EXPECT_FALSE(second.IsRunning() || steps.IsRunning());
    EXPECT_TRUE(endless.IsRunning());
}

TEST_F(Times, GameTimeFollowsItsScale) {
    struct {
        float scale;
        int steps;
        bool sleepsOn;
    } cases[] = {{0, 0, true}, {1, 37, true}, {2, 75, false}};
    for (auto [scale, steps, sleepsOn] : cases) {
        auto& waiter = Object::Create("waiter").Add<Waiter>();
        Time::scale = scale;
        Routine game = waiter.Sleep(false), real = waiter.Sleep(true);
        // At scale 2 this is 1.48 s of game time, about 74 steps and enough to end the game's
        // sleep of one second; the real one ends only after the next run.
        Run(0.74f);
        EXPECT_NEAR(waiter.steps, steps, 1) << scale;
        EXPECT_EQ(game.IsRunning(), sleepsOn) << scale;
        EXPECT_TRUE(real.IsRunning());
        Run(0.3f);
        EXPECT_FALSE(real.IsRunning());
    }
}

TEST_F(Times, ClocksDoNotDriftAfterDays) {
    auto& waiter = Object::Create("waiter").Add<Waiter>();
    // After 30 days, 2592000 s, neighbouring floats lie 0.25 s apart, so a float sum would lose
    // frames of 1/60 s.
    Time::now = Time::realNow = 30 * 86400;
    Clock::Set(DateTime::Of(2027, 1, 31, 14, 59));
    // These frames make 60 s: 3000 steps, and 14:59 UTC becomes 15:00, which is midnight in Korea.
    for (int i = 0; i < 3600; ++i) Game::Frame(1 / 60.f);
    EXPECT_EQ(waiter.steps, 3000);
    EXPECT_EQ(Clock::KoreaNow().ToString(), "2027-02-01 00:00:00");
    Clock::deviceError = -60;
    EXPECT_EQ(Clock::TrueUtcNow() - Clock::UtcNow(), 60);
}

TEST(Dates, AreReadInEveryFormThatWasEverStored) {
    std::pair<const char*, const char*> cases[] = {
        {"2024-01-31 15:04:05", "2024-01-31T15:04:05.000Z"},
        {"1/31/2024 3:04:05 PM", "2024-01-31T15:04:05.000Z"},
        {"01/31/2024 15:04:05", "2024-01-31T15:04:05.000Z"},
        {"2024-01-31 오후 3:04:05", "2024-01-31T15:04:05.000Z"},
        {"2024-01-31T15:04:05.12Z", "2024-01-31T15:04:05.120Z"},
        {"1/1/0001 12:00:00 AM", "0001-01-01T00:00:00.000Z"},
        {"2024-02-29", "2024-02-29T00:00:00.000Z"},
        {"2023-02-29", ""},
        {"2024-01-31 24:00:00", ""},
        {"2024-01-31 99999999999:00", ""},
        {"None", ""},
        {"", ""},
    };
    for (auto [text, iso] : cases) {
        DateTime time, again;
        EXPECT_EQ(TryParse(text, time) ? time.ToIsoString() : "", iso) << text;
        // The written forms may drop the fraction, so reading one back may give a time earlier by
        // less than a second, but not a later one.
        for (string form : {time.ToString(), time.ToUsString(), time.ToInvariantString()})
            EXPECT_TRUE(TryParse(form, again) && time - again < 1 && time >= again) << form;
    }
}

TEST(Dates, WeeksBeginOnMonday) {
    DateTime monday = DateTime::Of(2027, 2, 1), before = monday.AddSeconds(-1);
    EXPECT_EQ(monday.DayOfWeek(), 1);
    EXPECT_EQ(monday.WeekNumber(), before.WeekNumber() + 1);
    EXPECT_EQ(monday.WeekNumber(), monday.AddDays(6.9).WeekNumber());
    // The default time is the earliest: going back from it stays there.
    EXPECT_EQ(DateTime().AddHours(-6), DateTime());
}
