#include "core/res/PoolManager.h"
#include "core/res/ResourceManager.h"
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
