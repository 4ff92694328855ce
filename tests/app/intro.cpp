/*
 * Plays the intro scene in small fixed frames and checks when its states begin and that its
 * routine ends. The fixture starts the routine, and one helper steps frames until a wanted state
 * is reached. Each wait begins where the previous one stopped, so the order of the waits matters.
 */
#include "battle/stage/Battlefield.h"
#include "battle/stage/StageManager.h"
#include "scene/intro/FirstSceneSet.h"
#include "tests/app/Started.h"

using FirstSceneState = FirstSceneSet::FirstSceneState;

class Intro : public Playing {
protected:
    using enum FirstSceneState;

    // Seconds from now.
    double Reaches(FirstSceneState state, Action<> eachFrame = {}) const {
        double start = Time::now;
        // A state that never comes gives about 40, which fails both tests, and one already reached
        // gives 0.
        for (; intro->State() != state && Time::now < start + 40; eachFrame()) Game::Frame(0.05f);
        return Time::now - start;
    }

    // Must stay declared before playing, whose initializer uses it.
    Ref<FirstSceneSet> intro = Make<FirstSceneSet>();
    Routine playing = intro->Play();
};

TEST_F(Intro, ItKeepsItsTimesAndTheLordDiesOnce) {
    for (auto [state, seconds] : {std::pair(StopFrontBoss, 3.2),
                                  {CommandParnter, 1},
                                  {DestroyPartner, 1.5},
                                  {MoveBoss, 4.8},
                                  {AttackBoss, 0.5},
                                  {AttackSkillBoss, 5.5},
                                  {Die, 2.2}})
        EXPECT_NEAR(Reaches(state), seconds, 0.3) << int(state);
    Game::Frame(1);
    // Die must not be left again. The routine ends between 1 and 1.7 seconds after it began.
    intro->ChangeState("Run");
    EXPECT_EQ(intro->State(), Die);
    EXPECT_TRUE(playing.IsRunning());
    Game::Frame(0.6f);
    Game::Frame(0.1f);
    EXPECT_FALSE(playing.IsRunning());
}

TEST_F(Intro, ItEndsThoughNoEffectTellsItsEvents) {
    EXPECT_LT(Reaches(Die, {this, [] { StageManager::instance->field->RemoveProjectilesAndSkills(); }}), 35);
}
