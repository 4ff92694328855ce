// What must not go wrong, whoever writes the class.
#include "tests/support/Running.h"

using Objects = Running;

static Owner madeBeforeMain;
static string story;
static string Told() { return std::exchange(story, ""); }

class Actor : public Component {
public:
    bool hides = false;
    virtual void Say() { story += "!"; }

    Routine Sleep() {
        AtEnd end = [] { story += ")"; };
        story += "(";
        co_await Seconds(0.05);
        story += "z";
    }
    Routine HideMyself() {
        AtEnd end = [] { story += ")"; };
        SetActive(false);
        story += "(";
        co_await NextFrame();
        story += "never";
    }
    Routine Grow() {
        AtEnd end = [] { story += ")"; };
        co_await Tween::Scale(object, 2, 0.05f);
        story += "g";
    }
    Later<int> Count() {
        co_await NextFixedStep();
        if (hides) throw std::runtime_error("lost count");
        co_return 5;
    }
    Routine Ask(Ref<Actor> whom) {
        AtEnd end = [] { story += ")"; };
        int count = co_await whom->Count();
        story += std::to_string(count);
    }

private:
    void Created() override {
        story += "c";
        if (hides) SetActive(false);
    }
    void Enabled() override { story += "e"; }
    void Started() override { story += "s"; }
    void Update() override { story += "u"; }
    void Disabled() override { story += "d"; }
    void Destroyed() override { story += "x"; }
};
COMPONENT(Actor);

class LoudActor : public Actor {
public:
    void Say() override { story += "!!"; }
};

static Actor& New(bool hides = false) {
    Object& object = Object::Create("actor");
    object.SetActive(false);
    Actor& actor = object.Add<Actor>();
    actor.hides = hides;
    object.SetActive(true);
    return actor;
}

TEST_F(Objects, HooksComeInTheirOrder) {
    Ref<Actor> actor = &New();
    EXPECT_EQ(Told(), "ce");
    Game::Frame(0.01f);
    EXPECT_EQ(Told(), "su");
    actor->object.Destroy();
    EXPECT_TRUE(actor);
    Game::Frame(0.01f);
    EXPECT_FALSE(actor);
    EXPECT_EQ(Told(), "udx");
    New(true);
    Game::Frame(0.01f);
    EXPECT_EQ(Told(), "c");
}

namespace {
class Meddler : public Component {
public:
    Action<> created, updated, disabled, destroyed;

private:
    void Created() override { created(); }
    void Update() override { std::exchange(updated, nullptr)(); }
    void Disabled() override { disabled(); }
    void Destroyed() override { destroyed(); }
};
}

TEST_F(Objects, NobodyIsEnabledBeforeAllOfHisTreeIsCreated) {
    Told();
    Object& object = Object::Create("object");
    object.SetActive(false);
    object.Add<Meddler>().created = {this, [&] { object.KeepAcrossScenes(); }};  // as a manager's first use does
    object.Add<Actor>();
    Object::Create("part", &object).Add<Actor>();
    object.SetActive(true);
    EXPECT_EQ(Told(), "ccee");
}

TEST_F(Objects, WhatIsMadeInAFrameStartsBeforeItIsDrawn) {
    Object::Create("opener").Add<Meddler>().updated = {this, [] { New(), story += "filled "; }};
    Told();
    Game::Frame(0.01f);
    EXPECT_EQ(Told(), "cefilled s");
}

TEST_F(Objects, TheDyingFindTheirPartsAndLeaveNothingBehind) {
    Object& dying = Object::Create("dying");
    auto& meddler = dying.Add<Meddler>();
    Ref<Actor> part = &New(), stranger = &New();
    part->object.SetParent(&dying);
    Object::Create("camera", &dying).Add<Camera>();
    meddler.disabled = {this, [&] { dying.SetActive(true); }};
    meddler.destroyed = {this, [&] { part->Say(), stranger->object.SetParent(&dying); }};
    dying.Destroy();
    Told();
    Run(0.1f);
    EXPECT_EQ(Told(), "ssuudx!dx");
    EXPECT_FALSE(part || stranger || Camera::Main());
}

TEST_F(Objects, HandlersComeAndGoWhileAnEventIsTold) {
    Actor &first = New(), &second = New(), &third = New();
    Told();
    auto* event = new Event<>;
    for (int twice = 0; twice < 2; ++twice) {
        *event += {&first, &Actor::Say};
        *event += {&second, [&] {
            *event -= &second;
            *event -= &third;
            *event += {&first, [] { story += "new"; }};
            story += "2";
        }};
    }
    *event += {&third, &Actor::Say};
    (*event)();
    EXPECT_EQ(Told(), "!2");
    (*event)();
    EXPECT_EQ(Told(), "!new");

    *event = {&first, [&] { delete event; }};
    *event += {&second, [] { throw std::runtime_error("on purpose"); }};
    *event += {&third, &Actor::Say};
    (*event)();
    EXPECT_EQ(Told(), "!");
    EXPECT_EQ(std::exchange(errors, ""), "on purpose\n");

    auto& loud = Object::Create("loud").Add<LoudActor>();
    Told();
    Event<> call;
    call += {&loud, &Actor::Say};
    call += {&loud, &LoudActor::Say};  // the same
    call();
    EXPECT_EQ(Told(), "!!");

    loud.object.Destroy();
    Run(0);
    Told();
    call();
    EXPECT_EQ(Told(), "") << "a subscription ends with its owner";
}

TEST_F(Objects, RoutinesGiveBackWhatTheyHold) {
    struct {
        const char* what;
        void (*happens)(Actor& actor, Actor& other);
        const char* story;
    } cases[] = {
        {"runs through", [](Actor& actor, Actor&) { actor.Sleep(); }, "(z)"},
        {"is stopped", [](Actor& actor, Actor&) { actor.Sleep().Stop(); }, "()"},
        {"all are stopped",
         [](Actor& actor, Actor& other) { actor.Sleep(), actor.Grow(), other.Sleep(), actor.StopRoutines(); },
         "(())z)"},
        {"is started anew", [](Actor& actor, Actor&) { actor.Sleep().Stop(), actor.Sleep(); }, "()(z)"},
        {"is destroyed", [](Actor& actor, Actor&) { actor.Sleep(), actor.object.Destroy(); }, "()dx"},
        {"is hidden", [](Actor& actor, Actor&) { actor.Sleep(), actor.SetActive(false); }, "()d"},
        {"hides itself", [](Actor& actor, Actor&) { actor.HideMyself(); }, "d()"},
        {"movement ends", [](Actor& actor, Actor&) { actor.Grow(); }, "g)"},
        {"movement is stopped", [](Actor& actor, Actor&) { actor.Grow(), Tween::Stop(actor.object); }, ")"},
        {"other answers", [](Actor& actor, Actor& other) { actor.Ask(&other); }, "5)"},
        {"other fails", [](Actor& actor, Actor& other) { other.hides = true, actor.Ask(&other); }, ")"},
        {"other hides", [](Actor& actor, Actor& other) { actor.Ask(&other), other.SetActive(false); }, ")d"},
        {"other was hidden", [](Actor& actor, Actor& other) { other.SetActive(false), actor.Ask(&other); }, "d)"},
    };
    for (auto& [what, happens, expected] : cases) {
        Actor &actor = New(), &other = New();
        Run(0.02f);
        Told();
        happens(actor, other);
        Run(0.1f);
        std::erase(story, 'u');
        EXPECT_EQ(Told(), expected) << what;
    }
    EXPECT_EQ(std::exchange(errors, ""), "lost count\n");
}

class Clumsy : public Component {
public:
    Event<> touched;
    Routine Walk() {
        co_await NextFrame();
        throw std::runtime_error("stumbles");
    }
    void Drop() { throw std::runtime_error("drops it"); }

private:
    void Created() override {
        touched += {this, &Clumsy::Drop};
        touched += {this, [] { throw std::runtime_error("cries"); }};
    }
    void Started() override { throw std::runtime_error("falls"); }
};
COMPONENT(Clumsy);

// A player's report holds nothing else.
TEST_F(Objects, AnErrorSaysWhereItHappened) {
    string told;
    Game::OnError = {&madeBeforeMain, [&](const Game::Failure& failure) {
        auto& [className, functionName, place, what] = failure;
        told += Text("{0} {1} {2} {3}\n", className, functionName, place.substr(0, place.find(':')), what);
    }};
    auto& clumsy = Object::Create("clumsy").Add<Clumsy>();
    clumsy.touched();
    clumsy.Walk();
    Run(0.05f);
    EXPECT_EQ(told,
              "Clumsy Created tests/engine/objects.cpp drops it\n"
              "Clumsy Created tests/engine/objects.cpp cries\n"
              "Clumsy Started  falls\n"
              "Clumsy Walk tests/engine/objects.cpp stumbles\n");
}
