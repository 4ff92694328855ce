/*
 * Follows objects and components through their lives: made from layouts, started, searched, moved,
 * kept over a change of scene and destroyed. A component writes its events into one shared string,
 * so a test can check their order; the string is cleared once the setup has had its say. Changes
 * that wait for the end of a frame show only after the next Run, so checks on both sides of it
 * differ on purpose.
 */
#include "tests/support/Running.h"

using Scenes = Running;

static string story;

// Adds its name with + when created, ! when started and - when destroyed. The routine shows
// whether waiting survives what happens to the objects around it.
class Witness : public Component {
public:
    Routine Linger() {
        co_await Seconds(0.5);
        story += "lingered ";
    }

private:
    void Created() override { story += object.name + "+ "; }
    void Started() override { story += object.name + "! "; }
    void Destroyed() override { story += object.name + "- "; }
};
COMPONENT(Witness);

namespace Court::Inner {
class Clerk : public Singleton<Clerk> {};
}
COMPONENT(Court::Inner::Clerk);

TEST_F(Scenes, ChangeAtTheEndOfTheFrameAndSpareWhatIsKept) {
    Object& first = MakeFrom("t: Object\n  Witness old\n  Witness kept\nnext: Object\n  Witness a\n  Witness b");
    Ref<Object> old = first.FindBelow("old");
    Ref<Witness> kept = first.FindBelow("kept")->Get<Witness>();
    kept->object.KeepAcrossScenes();
    kept->Linger();
    Run(0);
    story.clear();

    Game::LoadScene("next");
    // Loading is only asked for here; the old scene stands until the frame ends.
    EXPECT_TRUE(old);
    Run(1);
    // Both new objects are created before either is started. The kept one has no end in the story,
    // and its routine, begun in the old scene, still finishes.
    EXPECT_EQ(story, "old- a+ b+ a! b! lingered ");
    EXPECT_TRUE(kept && !old);
    EXPECT_EQ(Game::scene, "next");
}

TEST_F(Scenes, ReferencesNoticeTheEnd) {
    Object& parent = Object::Create("parent");
    Ref<Witness> child = &Object::Create("child", &parent).Add<Witness>();
    parent.Destroy(1);
    Run(0.9f);
    EXPECT_TRUE(child);
    Run(0.2f);
    EXPECT_FALSE(child);
    EXPECT_EQ(ErrorOf([&] { child->Linger(); }), "there is no Witness");

    Object& pooled = Object::Create("pooled");
    Ref<Witness> earlier = &pooled.Add<Witness>();
    pooled.HandOut();
    // Handing out a pooled object ends references from its earlier use although the component
    // still exists; one taken afterwards holds.
    EXPECT_FALSE(earlier);
    EXPECT_TRUE(Ref<Witness>(pooled.Get<Witness>()));
}

TEST_F(Scenes, SearchesFollowTheOrderOfChildren) {
    Object& root = MakeFrom("t: Object\n  Witness hidden active=false\n  Witness a\n    Object leaf\n  Witness b");
    EXPECT_EQ(Object::FindAny<Witness>(true)->object.name, "hidden");
    EXPECT_EQ(Object::FindAny<Witness>()->object.name, "a");
    root.FindBelow("b")->SetSiblingIndex(0);
    EXPECT_EQ(Object::FindAny<Witness>()->object.name, "b");
    EXPECT_EQ(root.FindBelow("leaf")->GetAbove<Witness>()->object.name, "a");
    for (auto [withHidden, expected] : {std::pair(true, "b hidden a "), {false, "b a "}}) {
        string names;
        for (Witness* witness : root.GetAllBelow<Witness>(withHidden)) names += witness->object.name + " ";
        EXPECT_EQ(names, expected);
    }
    // A parent below its own child would make a ring, so this is refused.
    EXPECT_EQ(ErrorOf([&] { root.SetParent(root.FindBelow("leaf")); }), "t cannot be put into itself");
}

TEST_F(Scenes, ThingsAreMadeByNameAndBearIt) {
    using Court::Inner::Clerk;
    Ref<Clerk> placed = MakeFrom("t: Object\n  Court.Inner.Clerk\nnext: Object").GetBelow<Clerk>();
    EXPECT_EQ(Make("next").name, "next");
    EXPECT_EQ(Make("next").name, "next") << "pools and popups know a copy by its layout's name";
    EXPECT_EQ(ErrorOf([] { Make("Court.Clerk"); }), "what is Court.Clerk?");

    EXPECT_EQ(&*Clerk::instance, placed);
    Game::LoadScene("next");
    Run(0);
    // This would throw if the change of scene had ended the singleton. Once it is destroyed,
    // asking for the instance makes a new one under its full name.
    placed->object.Destroy();
    Run(0);
    EXPECT_EQ(Clerk::instance->object.name, "Court.Inner.Clerk");
}

TEST_F(Scenes, PlacesTurnAndStretchWithTheirParents) {
    Object& leaf = *MakeFrom("t: Object x=10 rotation=90 scale=2\n  Object leaf x=1").FindBelow("leaf");
    // The leaf's 1, 0 is stretched to 2, 0, turned to 0, 2 and moved to 10, 2. Backwards, 6, 0 is
    // -4, 0 from the parent, turned back 0, 4, and halved 0, 2.
    EXPECT_NEAR((leaf.WorldPosition() - Vec3{10, 2}).Length(), 0, 1e-5);
    leaf.SetWorldPosition({6, 0});
    EXPECT_NEAR((leaf.position - Vec3{0, 2}).Length(), 0, 1e-5);
}

namespace {
struct Mayfly : Owner {
    Routine Die() {
        co_await NextFrame();
        // The routine belongs to the object it deletes, so it must not be resumed after the next
        // wait. Up to there it may not touch a member, and the object has to come from new.
        delete this;
        co_await NextFrame();
        story += "never";
    }
};

class Rescuer : public Component {
    void Destroyed() override {
        // Works on a copy, because moving a sibling out changes the list of children.
        for (Object* sibling : vector(object.Parent()->Children()))
            if (sibling != &object) sibling->SetParent(nullptr);
    }
};
}

TEST_F(Scenes, EndsMayComeAtAwkwardMoments) {
    Object& parent = Object::Create("parent");
    Object::Create("rescuer", &parent).Add<Rescuer>();
    Ref<Object> first = &Object::Create("first", &parent), second = &Object::Create("second", &parent);
    parent.Destroy();
    (new Mayfly)->Die();
    story.clear();
    Run(0.1f);
    // The siblings were moved out while their parent was ending, so they must not end with it.
    EXPECT_TRUE(first && second);
    EXPECT_EQ(story, "");
}
