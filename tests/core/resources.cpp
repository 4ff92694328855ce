#include "core/dormant/GizmoExtension.h"
#include "core/dormant/Managers.h"
#include "core/dormant/TextAssetManager.h"
#include "core/res/PoolManager.h"
#include "core/res/ResourceManager.h"
#include "core/res/SpriteManager.h"
#include "core/util/Objects.h"
#include "engine/motion/particles.h"
#include "tests/core/Screens.h"

using ResourceManager::Destroy;
using ResourceManager::Instantiate;

class Resources : public Screens {
protected:
    Resources() { AddLayouts("arrow: Object\n  + Poolable\nstone: Object\nfield: Object x=5\n"); }
};

TEST_F(Resources, ThePoolHandsEachObjectToOneOwner) {
    Object *a = Instantiate("arrow"), *b = Instantiate("Effects/arrow");
    Ref<Object> oldOwner = b;
    b->Get<Poolable>()->IsInit = true;
    Destroy(a);
    Destroy(b, 2);
    Destroy(b);
    EXPECT_FALSE(b->IsActive());
    Game::LoadScene("stone");
    Run(3);

    EXPECT_EQ(Instantiate("arrow", Instantiate("field"), Vec3{1, 2}), b);
    EXPECT_EQ(b->WorldPosition(), Vec3(1, 2));
    EXPECT_TRUE(b->IsActive());
    EXPECT_FALSE(b->Get<Poolable>()->IsInit);
    EXPECT_FALSE(oldOwner);
    EXPECT_EQ(Instantiate("arrow"), a);
    Object* third = Instantiate("arrow");
    EXPECT_TRUE(third != a && third != b);
}

TEST_F(Resources, WhatHasNoPoolIsDestroyed) {
    Ref<Object> stone = Instantiate("stone"), arrow = Instantiate("arrow");
    PoolManager::instance->Clear();
    Destroy(stone, 2);
    Destroy(arrow);
    Destroy(nullptr);
    Run(1);
    EXPECT_TRUE(stone);
    EXPECT_FALSE(arrow);
    Run(1.1f);
    EXPECT_FALSE(stone);
}

TEST_F(Resources, MissingLayoutsAndPathsThatLeadOutsideGiveNone) {
    for (auto path : {"boulder", "", "../stone", "a/../../stone", "/stone"}) EXPECT_FALSE(Instantiate(path)) << path;
    ExpectMissing("boulder");
}

TEST_F(Resources, APoolIsMadeAheadAndKnowsItsCopies) {
    auto& pools = *PoolManager::instance;
    EXPECT_FALSE(pools.GetOriginal("arrow"));
    pools.CreatePool("arrow", 2);
    Object& root = *pools.object.FindBelow("@Pool_Root")->FindBelow("arrow_Root");
    Ref<Object> arrow = ResourceManager::InstantiatePosition(*pools.GetOriginal("arrow"), Vec3{3, 4});
    EXPECT_EQ(arrow->position, Vec3(3, 4));
    EXPECT_EQ(ResourceManager::InstantiatePosition("field", Vec3{3, 4})->position.x, 5) << "it is not pooled";
    EXPECT_EQ(root.Children().size(), 1);
    arrow->name = "arrow(clone) ";
    Destroy(arrow);
    EXPECT_EQ(root.Children().size(), 2);
    pools.ClearPool("arrow");
    Run(0.1f);
    EXPECT_FALSE(arrow || pools.GetOriginal("arrow"));
}

TEST_F(Resources, PicturesAndGradientsAreFoundByName) {
    EXPECT_EQ(SpriteManager::instance->GetSprite("white").name, "white");
    EXPECT_TRUE(TextAssetManager::instance->GetTextAsset("ZGrade"));
    EXPECT_FALSE(ResourceManager::Load<Sprite>("no-such-picture"));
}

TEST_F(Resources, ChildrenAreFoundByNameAndKind) {
    AddLayouts("t: Object\n  Object a\n    Label b\n    Label c active=false\n  Label d\n");
    Object* top = Instantiate("t");
    EXPECT_EQ(Util::FindChild<Label>(top)->object.name, "d");
    EXPECT_EQ(Util::FindChild<Label>(top, "", true)->object.name, "b");
    EXPECT_FALSE(Util::FindChild(top, "b") || Util::FindChild(top, "c", true) || Util::FindChild(nullptr));
    auto& gizmo = Extension::GetOrAddComponent<GizmoExtension>(*top);
    EXPECT_EQ(&Util::GetOrAddComponent<GizmoExtension>(*top), &gizmo);
}

TEST_F(Resources, TheSmallRootIsMadeOnceAndClosesAllPopups) {
    Managers& root = Managers::Instance();
    Game::LoadScene("stone");
    Run(0.1f);
    EXPECT_EQ(&Managers::Instance(), &root);
    EXPECT_EQ(root.object.name, "@Managers");
    Managers::UI().ShowPopupNewUI("UI_ConfirmPopup");
    Managers::Clear();
    EXPECT_FALSE(UI->Top());
}

TEST_F(Resources, TheParticlesBelowAnObjectStartAndStopTogether) {
    Map<string, Effect> effects;
    Effect::Parse("t.txt", "t\n  white rate=10 life=.2", effects);
    Object& holder = Object::Create("holder");
    auto& smoke = Object::Create("smoke", &holder).Add<Particles>();
    smoke.SetEffect(effects["t"]);
    for (bool plays : {false, true, false}) {
        plays ? Util::StartParticleObjectChild(holder) : Util::StopParticleObjectChild(holder);
        Run(0.5f);
        EXPECT_EQ(smoke.IsAlive(), plays);
    }
}
