/*
 * Drives the scheduler and the camera shake frame by frame and checks what happens in which frame.
 * The Timers fixture turns callbacks into letters: Start registers a timer whose callbacks go to
 * Tell, and At plants one action that Tell runs when a chosen letter comes by. This lets a case
 * start, stop or destroy timers in the middle of a pass and compare the whole story as one string.
 * A further test counts allocations where the address sanitizer is present.
 */
#include <deque>

#include "core/util/CameraShake.h"
#include "core/util/Timer.h"
#include "tests/support/Running.h"

#if __has_feature(address_sanitizer)
#include <sanitizer/allocator_interface.h>
#endif

using Scheduler::TimerBuffer;
constexpr auto scheduler = Scheduler::Timer::instance;

// Tells what the scheduler calls: a for a frame of timer a, A for its end, | between frames of a quarter second.
class Timers : public Running {
protected:
    void Start(char name, float time, bool isReset = true) {
        TimerBuffer& buffer = Buffer(name);
        buffer.time = time;
        // Subtracting 32 turns a lower case ASCII letter into its capital, so 'a' tells its end as
        // 'A'.
        scheduler->TimerStart(buffer, {this, [=, this] { Tell(name); }}, {this, [=, this] { Tell(char(name - 32)); }},
                              isReset);
    }
    void Tell(char what) {
        told += what;
        // The action is swapped for an empty one before it runs, so it happens once even if the
        // same letter is told again, and later calls still find something callable.
        if (what == when) std::exchange(then, [] {})();
    }
    TimerBuffer& Buffer(char name) { return *buffers[name - 'a']; }
    void At(char what, std::function<void()> call) { when = what, then = call; }

    // Optional, so that a case can destroy a buffer while the scheduler is still running it.
    std::optional<TimerBuffer> buffers[3];
    string told;
    char when = 0;
    std::function<void()> then;
};

TEST_F(Timers, FrameOrder) {
    // Each frame is a quarter second, so a time of 1 takes four steps and ends in the fifth frame.
    // Where b stops the older a, b steps twice in the first frame, once in the second and ends in
    // the third.
    const struct {
        const char* what;
        std::function<void()> begin;
        const char* told;
    } cases[] = {
        {"the end comes a frame after the last step", [&] { Start('a', 1); }, "a|a|a|a|A|"},
        {"no time, no step", [&] { Start('a', 0); }, "A|||||"},
        {"the youngest first, and a restart keeps its place", [&] { Start('a', 1), Start('b', .25), Start('a', .25); },
         "ba|BA||||"},
        {"started in a pass, it runs from the next", [&] { Start('a', 0), At('A', [&] { Start('b', .25); }); },
         "A|b|B|||"},
        {"it restarts itself", [&] { Start('a', .25), At('A', [&] { Start('a', .25); }); }, "a|A|a|A||"},
        {"it goes on where it was stopped",
         [&] { Start('a', .75), At('a', [&] { scheduler->TimerStop(Buffer('a'), false), Start('a', .75, false); }); },
         "a|a|a|A||"},
        {"stopping an older one makes the stopper step twice",
         [&] { Start('a', 1), Start('b', .75), At('b', [&] { scheduler->TimerStop(Buffer('a')); }); }, "bb|b|B|||"},
        {"a forced end comes at once, and once", [&] { Start('a', 1), scheduler->ForceTimerEnd(Buffer('a'), true); },
         "A|||||"},
        {"clearing calls nobody", [&] { Start('a', 1), Start('b', 1), At('b', [&] { scheduler->ClearAllTimer(); }); },
         "b|||||"},
        {"a timer leaves with its owner", [&] { Start('a', 1), At('a', [&] { buffers[0].reset(); }); }, "a|||||"},
        {"time stands still", [&] { Start('a', .25), Time::scale = 0; }, "a|a|a|a|a|"},
    };
    // The case that sets Time::scale to zero has to stay last, as the loop does not set it back.
    for (auto& each : cases) {
        for (auto& buffer : buffers) buffer.emplace(0);
        told.clear();
        each.begin();
        for (int frame = 0; frame < 5; ++frame) Game::Frame(.25), told += '|';
        EXPECT_EQ(told, each.told) << each.what;
    }
}

#if __has_feature(address_sanitizer)
TEST_F(Timers, APassOverAThousandAllocatesNothing) {
    // Static, because the hooks are plain function pointers and their lambdas can capture nothing.
    static thread_local int allocations;
    __sanitizer_install_malloc_and_free_hooks([](const volatile void*, size_t) { ++allocations; },
                                              [](const volatile void*) {});
    int steps = 0;
    // A deque leaves its elements in place as it grows, so the buffers already handed to the
    // scheduler stay valid.
    std::deque<TimerBuffer> many;
    for (int i = 0; i < 1000; ++i)
        scheduler->TimerStart(many.emplace_back(i % 2 ? 9 : 0.25f), {this, [&] { ++steps; }});
    // Proves that the hook counts at all, without which the zero below would mean nothing.
    EXPECT_GT(allocations, 0);
    Game::Frame(.25);

    allocations = 0;
    Game::Frame(.25);  // half of them end
    EXPECT_EQ(allocations, 0);
    // The first frame steps all 1000 timers; in the second the 500 long ones step and the 500
    // short ones end without a step.
    EXPECT_EQ(steps, 1500);
}
#endif

TEST_F(Running, TheCameraShakesForItsTimeUnlessVibrationIsOff) {
    auto& shake = Object::Create("pivot").Add<CameraShake>();
    shake.ShakeAmount = 1;
    shake.VibrateForTime(0.5f);
    Run(0.4f);
    EXPECT_NE(shake.object.position, Vec3());
    // This passes the half second, after which the pivot must be exactly at its origin again, not
    // at the last offset.
    Run(0.2f);
    EXPECT_EQ(shake.object.position, Vec3());

    Prefs::SetInt("ViberateOption", 0);
    shake.VibrateForTime(0.5f);
    Run(0.1f);
    EXPECT_EQ(shake.object.position, Vec3());
}
