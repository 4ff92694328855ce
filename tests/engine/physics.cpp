/*
 * Checks which colliders a circle query finds and when triggers report a contact. The first test
 * asks with a circle of radius 1 at the origin; the second gathers what both sides' handlers say
 * in one string, which shows their order as well as their number.
 */
#include "tests/support/Running.h"

using Colliders = Running;

TEST_F(Colliders, CirclesFindWhatTheyOverlap) {
    // A plain collider is 1 wide, so at 1.4 its edge is at 0.9 and at 1.6 it is outside, at 1.1. A
    // negative scale keeps the width positive but mirrors the offset: 3 - 2 = 1. The box at 1.8,
    // 1.8 has its nearest corner at 0.8, 0.8, which is 1.13 away.
    struct {
        const char* collider;
        uint32_t layers;
        bool isFound;
    } cases[] = {
        {"x=1.4", ~0u, true},
        {"x=1.6", ~0u, false},
        {"x=1.6 scale=-2", ~0u, true},
        {"x=3 offsetX=2 scale=-1", ~0u, true},
        {"x=2.9 sizeX=4 sizeY=0.2", ~0u, true},
        {"x=2.9 sizeX=4 sizeY=0.2 rotation=90", ~0u, false},
        {"x=1.8 y=1.8 sizeX=2 sizeY=2", ~0u, false},
        {"sizeX=2 sizeY=2 scale=0", ~0u, true},
        {"layer=9", 1 << 9, true},
        {"layer=9", ~(1u << 9), false},
        {"layer=2", ~0u, false},
        {"on=false", ~0u, false},
        {"active=false", ~0u, false},
    };
    for (auto [collider, layers, isFound] : cases) {
        // Destroying waits for the next Run, so the query still finds the collider, and the next
        // case starts empty.
        MakeFrom(Text("t: Collider {0}", collider)).Destroy();
        EXPECT_EQ(Physics::OverlapCircle({}, 1, layers).size(), isFound) << collider;
        Run(0);
    }
}

TEST_F(Colliders, TriggersTellEachContactOnce) {
    Object& field = MakeFrom("t: Object\n  Collider blow trigger=true sizeX=2 sizeY=2\n  Collider a\n  Collider b");
    auto& blow = *field.GetBelow<Collider>();
    Object& a = *field.FindBelow("a");
    string met;
    blow.OnEnter += {this, [&](Collider& other) { met += other.object.name; }};
    a.Get<Collider>()->OnEnter += {this, [&] { met += "!"; }};
    auto meets = [&] {
        Run(0.1f);
        return std::exchange(met, "");
    };

    EXPECT_EQ(meets(), "a!b");
    EXPECT_EQ(meets(), "");
    a.position.x = 5;
    EXPECT_EQ(meets(), "");
    a.position.x = 1;
    EXPECT_EQ(meets(), "a!");
    blow.SetOn(false);
    blow.SetOn(true);
    // Off and on again makes blow forget its contacts, and now a's handler runs before blow's.
    EXPECT_EQ(meets(), "!ab");

    blow.OnEnter += {this, [&] { blow.SetActive(false); }};  // an arrow hits one of a crowd
    blow.SetOn(false);
    blow.SetOn(true);
    // blow is switched off while it is told of a, so b is left out.
    EXPECT_EQ(meets(), "!a");
}
