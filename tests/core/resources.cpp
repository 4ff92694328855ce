#include "core/res/PoolManager.h"
#include "core/res/ResourceManager.h"
#include "core/res/SoundManager.h"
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
    Destroy(a), Destroy(b, 2), Destroy(b);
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
    Destroy(stone, 2), Destroy(arrow), Destroy(nullptr);
    Run(1);
    EXPECT_TRUE(stone);
    EXPECT_FALSE(arrow);
    Run(1.1f);
    EXPECT_FALSE(stone);
}

TEST_F(Resources, MissingLayoutsAndPathsThatLeadOutsideGiveNone) {
    for (auto path : {"boulder", "", "../stone", "a/../../stone", "/stone"}) EXPECT_FALSE(Instantiate(path)) << path;
}

TEST_F(Running, SoundsFollowThePlayersVolumes) {
    auto& sounds = *SoundManager::instance;
    EXPECT_FALSE(sounds.PlaySound("NoSuchSound"));
    if (!Audio::Has("BGM")) GTEST_SKIP() << "the sounds have not been built";

    auto music = sounds.PlaySound("BGM"), loop = sounds.PlaySound("RangeLoopSound");
    EXPECT_NE(sounds.PlaySound("HitSound"), sounds.PlaySound("SwordSound"));
    sounds.SetSfxVolume(0.2f);
    sounds.SetCutSceneSound(true);
    EXPECT_EQ(loop->volume, 0.2f);
    EXPECT_EQ(music->volume, 0);
    sounds.SetCutSceneSound(false);
    EXPECT_EQ(music->volume, 0.5f);

    Run(10);
    EXPECT_TRUE(loop->IsPlaying());
    sounds.StopLoopSound();
    EXPECT_FALSE(loop->IsPlaying());
    sounds.SetSfxVolume(0);
    EXPECT_FALSE(sounds.PlaySound("HitSound"));
    EXPECT_EQ(sounds.PlaySound("Lobby"), music) << "two pieces of music at once";
}
