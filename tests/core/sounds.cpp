#include "core/res/PlaySound.h"
#include "core/res/SoundManager.h"
#include "tests/engine/Listening.h"

class Sounds : public Listening {
protected:
    SoundManager& sounds = *SoundManager::instance;
};

TEST_F(Sounds, FollowThePlayersVolumes) {
    EXPECT_FALSE(sounds.PlaySound("NoSuchSound"));
    auto music = sounds.PlaySound("BGM"), loop = sounds.PlaySound("RangeLoopSound");
    EXPECT_NE(sounds.PlaySound("HitSound"), sounds.PlaySound("SwordSound"));
    sounds.sfxVolume(0.2f);
    EXPECT_EQ(loop->volume, 0.2f);
    EXPECT_EQ(music->volume, 0.5f);

    Run(10);
    EXPECT_TRUE(loop->IsPlaying());
    sounds.StopLoopSound();
    EXPECT_FALSE(loop->IsPlaying());
    sounds.sfxVolume(0);
    EXPECT_FALSE(sounds.PlaySound("HitSound"));
    EXPECT_TRUE(music->IsPlaying());
    ExpectMissing("NoSuchSound");
}

TEST_F(Sounds, OnePieceOfMusicGoesOverIntoTheNext) {
    sounds.bgmVolume(1);
    sounds.PlaySound("BGM");
    Hear(1);
    sounds.PlaySound("Lobby");
    Frames heard = Hear(1.5), old = Recorded("BGM", 3), next = Recorded("Lobby", 2);
    old.erase(old.begin(), old.begin() + CountOf(1));

    EXPECT_GT(ShareOf(old, heard, 0, 0.1), 0.85);
    EXPECT_NEAR(ShareOf(old, heard, 0.3, 0.5), 0.75, 0.2);
    EXPECT_NEAR(ShareOf(next, heard, 0.3, 0.5), 0.75, 0.2);
    for (size_t i = CountOf(0.85); i < heard.size(); i++) ASSERT_NEAR(heard[i].left, next[i - 1].left, 1e-5);
}

TEST_F(Sounds, LevelUpsRiseOnceWhileTheButtonIsHeld) {
    auto stepsOf = [&](int count, double every) {
        string steps;
        for (int i = 0; i < count; i++, Hear(every)) steps += sounds.PlaySound("LevelUpSound")->clip.back();
        return steps;
    };
    string held = stepsOf(40, 0.1);
    EXPECT_EQ(held.substr(0, 8), "12345678");
    EXPECT_EQ(held.find_first_not_of("456", 8), held.npos);
    EXPECT_EQ(std::ranges::adjacent_find(held), held.end());
    Hear(0.35);
    EXPECT_EQ(stepsOf(2, 0.5), "11");
    EXPECT_EQ(stepsOf(3, 0), "111") << "many levels at one touch";
}

TEST_F(Sounds, ACutSceneHushesTheMusicAndTheButtons) {
    auto music = sounds.PlaySound("BGM");
    SoundData click{.audioClip = "HitSound", .pitch = 2};
    sounds.SetCutSceneSound(true);
    EXPECT_TRUE(music->IsPlaying() && music->volume == 0 && !sounds.PlaySound(click) && sounds.PlaySound("SwordSound"));
    sounds.SetCutSceneSound(false);
    EXPECT_EQ(music->volume, 0.5f);
    EXPECT_EQ(sounds.PlaySound(click)->pitch, 2);
    Ref<AudioSource> voice;
    sounds.PlaySoundVoiceAsync("RangeLoopSound", {this, [&](AudioSource& source) { voice = &source; }});
    EXPECT_EQ(sounds.GetAudioSourceLoop(SoundType::SFX_LOOP), &*voice);
    sounds.ClearAllSound();
    EXPECT_FALSE(voice->IsPlaying());
}

TEST_F(Sounds, ComeWithAnObjectsShowingOrHiding) {
    using enum PlaySound::SoundTime;
    for (auto [time, atHiding, atShowing] :
         {std::tuple(OnEnable, false, true), {Disable, true, false}, {Always, true, true}}) {
        Object& thing = Object::Create("thing");
        thing.SetActive(false);
        auto& sound = thing.Add<PlaySound>();
        sound.soundTime = time;
        sound.soundName = SoundName::HitSound;
        for (bool isShown : {true, false}) {
            Hear(3);
            thing.SetActive(isShown);
            EXPECT_EQ(PeakOf(Hear(0.2f)) > 0, isShown ? atShowing : atHiding) << ToText(time);
        }
    }
}
