/*
 * Plays particle effects from short recipe texts, moves the clock by hand and checks what is
 * drawn. A recipe is parsed and given to a component on a new object, and after some frames the
 * drawing's corners are turned back into world places, sizes and colours. A look takes in the
 * whole screen, so effects started earlier in a test are counted too.
 */
#include "engine/motion/particles.h"

#include "engine/draw/drawing.h"
#include "tests/support/Running.h"

class Sprays : public Running {
protected:
    static Effect EffectOf(const string& lines) {
        Map<string, Effect> effects;
        Effect::Parse("t.txt", "t\n  " + Replace(lines, "|", "\n"), effects);
        return effects["t"];
    }
    static Particles& Start(const string& lines, Object* parent = nullptr) {
        Particles& particles = Object::Create("particles", parent).Add<Particles>();
        particles.SetEffect(EffectOf(lines));
        particles.Play();
        return particles;
    }

    struct Seen {
        Vec2 place;  // in the world
        float size;  // of the picture's own
        Pixel color;
    };
    static vector<Seen> Look() {
        Drawing drawing;
        Screen::Draw(drawing);
        vector<Seen> seen;
        // Four corners make one picture, and the first and third are opposite. The width is right
        // for pictures that are not turned.
        for (size_t i = 0; i < drawing.corners.size(); i += 4) {
            Vec2 from = Camera::ScreenToWorld(drawing.corners[i].place),
                 to = Camera::ScreenToWorld(drawing.corners[i + 2].place);
            seen.push_back({Lerp(from, to, 0.5f), (to.x - from.x) * unitsPerWorldUnit / 100, drawing.corners[i].color});
        }
        return seen;
    }
};

TEST_F(Sprays, FlyAsTheirRecipeSaysAndLeaveTheGamesLuckAlone) {
    uint64_t luck = Random::Next();
    Random::Seed(1);
    // After one second the height is 280 - 280 / 2 = 140 units, which is one world unit, like
    // x=140; size and fade are halfway.
    Start("white life=2 way=90 speed=280 fall=280 x=140 size=1>3 fade=1>0");
    // None of these has begun after one second; after three none has ended, as the earliest start
    // is 2 and the shortest life 1.
    Start("white 5 life=1..9 start=2..3 speed=0..99");
    Game::Frame(1);
    auto seen = Look();
    ASSERT_EQ(seen.size(), 1);
    EXPECT_NEAR(seen[0].place.x, 1, 0.01);
    EXPECT_NEAR(seen[0].place.y, 1, 0.01);
    EXPECT_NEAR(seen[0].size, 2, 0.01);
    EXPECT_EQ(seen[0].color.a, 128);
    Game::Frame(2);
    EXPECT_EQ(Look().size(), 5);
    EXPECT_EQ(Random::Next(), luck);
}

TEST_F(Sprays, AStreamTakesRateSizeAndColourAndDiesOutWhenStopped) {
    Particles& aura = Start("white rate=10 life=1");
    aura.SetRate(40);
    aura.SetSize(2, 3);
    aura.SetColor(Red, Yellow);
    Game::Frame(100.01f);
    aura.Play();  // runs on
    auto seen = Look();
    // At 40 a second and a life of one second, 40 are in the air however long the frame was.
    EXPECT_EQ(seen.size(), 40);
    EXPECT_TRUE(
        All(seen, [](Seen it) { return it.size > 1.99f && it.size < 3.01f && it.color.r == 255 && !it.color.b; }));
    EXPECT_TRUE(Any(seen, [](Seen it) { return it.size < 2.3f; }) && Any(seen, [](Seen it) { return it.size > 2.7f; }));

    aura.Stop();
    Game::Frame(0.5f);
    EXPECT_EQ(Look().size(), 20);
    EXPECT_TRUE(aura.IsAlive());
    Game::Frame(0.51f);
    EXPECT_FALSE(aura.IsAlive());
}

TEST_F(Sprays, LiveAsLongAsThoseBelowAndPlayWhenShownAgain) {
    Particles& flash = Start("white life=.2");
    Start("white rate=5 seconds=1 life=.5", &flash.object);
    Game::Frame(1.2f);
    // Its own particle ended at 0.2, but the child's can last until 1 + 0.5 seconds.
    EXPECT_TRUE(flash.IsAlive());
    Game::Frame(0.4f);
    EXPECT_FALSE(flash.IsAlive());
    flash.SetActive(false);
    flash.SetActive(true);
    Game::Frame(0.1f);
    // One of each effect: at 5 a second, the child's next one comes after 0.2.
    EXPECT_EQ(Look().size(), 2);
    flash.Clear();
    EXPECT_FALSE(flash.IsAlive());
    EXPECT_TRUE(Look().empty());
}

TEST_F(Sprays, StayBehindWhenTheyAreToldTo) {
    Particles& smoke = Start("white life=9 behind|  white life=9");
    Run(0.1f);
    smoke.object.position.x = 3;
    Run(0.1f);
    auto seen = Look();
    ASSERT_EQ(seen.size(), 2);
    EXPECT_NEAR(seen[0].place.x, 0, 0.01);
    EXPECT_NEAR(seen[1].place.x, 3, 0.01);
}

TEST_F(Sprays, AFaultNamesFileAndLine) {
    const std::pair<string, string> cases[] = {{"white sped=3", "t.txt:2: what is sped?"},
                                               {"white size=1>big", "t.txt:2: 'big' is no number"},
                                               {"white life=0", "t.txt:2: life is a time, or two that rise"},
                                               {"white|t", "t.txt:3: t stands twice"}};
    for (auto& [lines, error] : cases) EXPECT_EQ(ErrorOf([&] { EffectOf(lines); }), error);
    EXPECT_EQ(ErrorOf([&] { MakeFrom("t: Particles effect=nothing"); }),
              "t.layout:1: effect: there is no effect nothing");
}
