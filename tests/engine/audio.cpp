/*
 * Listens to what the mixer puts out and compares it with the recordings themselves. Most tests
 * start sources, let Hear step frames and collect the sound, then measure with ShareOf or PeakOf.
 * ShareOf needs recording and sound to begin together, so the order and length of the Hear calls
 * matter. The last test goes through the real audio device instead and reads back the file its
 * driver wrote.
 */
#include <filesystem>
#include <set>
#include <thread>

#include "tests/engine/Listening.h"

class Sources : public Listening {
protected:
    static AudioSource& SourceOf(string clip, bool loop = false) {
        auto& source = Object::Create("source").Add<AudioSource>();
        source.clip = std::move(clip);
        source.loop = loop;
        return source;
    }
};

TEST_F(Sources, PlayTheirClipOnceAtTheirVolumeWithOneShotsOnTop) {
    auto& source = SourceOf("Skill_Wee");
    source.volume = 0.5f;
    source.Play();
    source.Play();  // from the start again, not twice
    source.PlayOneShot("Skill_50004", 0.5f);
    Frames heard = Hear(1);
    EXPECT_NEAR(ShareOf(Recorded("Skill_Wee"), heard), 0.5, 0.06);
    // The volume of the source and that of the one-shot multiply: 0.5 times 0.5.
    EXPECT_NEAR(ShareOf(Recorded("Skill_50004"), heard), 0.25, 0.06);
    EXPECT_TRUE(source.IsPlaying());
    Hear(1);
    EXPECT_FALSE(source.IsPlaying());
    EXPECT_EQ(PeakOf(Hear(0.1)), 0);
}

TEST_F(Sources, PlayFasterAtAHigherPitch) {
    auto& source = SourceOf("Skill_Wee");
    source.pitch = 2;
    source.Play();
    Frames recorded = Recorded("Skill_Wee"), heard = Hear(0.5);
    // At double pitch two recorded frames pass for each one heard, shifted by the speaker's delay:
    // heard 5000 is recorded 9999.
    for (size_t i = 5000; i < 20000; i += 1000) EXPECT_EQ(heard[i].right, recorded[2 * i - 1].right);
    // The clip lasts half its length at this pitch. Half a second has been heard, and 0.05 is
    // added to be past the end.
    Hear(recorded.size() / 2. / OggFile::rate - 0.5 + 0.05);
    EXPECT_FALSE(source.IsPlaying());
}

TEST_F(Sources, LoopUntilStoppedOrHiddenAndFollowTheirVolume) {
    Time::scale = 0;  // sound goes on in a pause
    Frames recorded = Recorded("RangeLoopSound");
    double round = double(recorded.size()) / OggFile::rate;
    for (bool hides : {false, true}) {
        auto& source = SourceOf("RangeLoopSound", true);
        source.Play();
        // One full round, so that the next Hear begins with the recording again, as ShareOf needs.
        Hear(round);
        source.volume = 0.3f;
        // The first tenth of a second is left out, since the new volume need not be reached at
        // once.
        EXPECT_NEAR(ShareOf(recorded, Hear(round), 0.1), 0.3, 0.001);
        EXPECT_TRUE(source.IsPlaying());

        if (hides) source.object.SetActive(false);
        else source.Stop();
        EXPECT_FALSE(source.IsPlaying());
        // IsPlaying is false at once, but a short tail must still sound while it fades; after
        // these 0.05 seconds there has to be silence.
        EXPECT_GT(PeakOf(Hear(0.05)), 0) << "cut off with a click";
        EXPECT_EQ(PeakOf(Hear(0.1)), 0);
    }
}

TEST_F(Sources, NeverPlayTheSameVariationTwiceInARow) {
    vector<Frames> takes;
    for (int number : {1, 2, 3, 4}) takes.push_back(Recorded(Text("SwordSound_{0}", number)));
    auto& source = SourceOf("");
    vector<long> order;
    for (int i = 0; i < 40; i++) {
        source.PlayOneShot("SwordSound");
        source.PlayOneShot("SwordSound");  // dropped, and does not count as heard
        Frames heard = Hear(0.25);
        // The take with the largest share in what was heard is the one that played; its index goes
        // into the order.
        order.push_back(std::ranges::max_element(takes, {}, [&](auto& take) { return ShareOf(take, heard); }) -
                        takes.begin());
    }
    EXPECT_EQ(std::ranges::adjacent_find(order), order.end());
    // Without this, switching between two of the four takes would pass as well.
    EXPECT_EQ(std::set(order.begin(), order.end()).size(), takes.size());
}

TEST_F(Sources, ThinOutHundredsOfRequestsASecond) {
    vector<double> starts;
    for (int frame = 0; frame < 60; frame++) {
        for (int request = 0; request < 10; request++) {
            auto& source = SourceOf("Skill_Wee");
            source.Play();
            // A request that was thinned out leaves its source silent, so asking right after Play
            // tells which ones were let through.
            if (source.IsPlaying()) starts.push_back(Time::realNow);
        }
        EXPECT_LT(PeakOf(Hear(1 / 60.)), 1);
    }
    // Keeps the two spacing checks from passing merely because hardly anything played.
    ASSERT_GE(starts.size(), 10u);
    for (size_t i = 1; i < starts.size(); i++) EXPECT_GE(starts[i] - starts[i - 1], 0.06);
    // Any fourth start comes at least a quarter second after the first of its group, so no more
    // than three crowd together.
    for (size_t i = 3; i < starts.size(); i++) EXPECT_GE(starts[i] - starts[i - 3], 0.25);
}

TEST_F(Sources, TellOfAMissingOrBrokenSoundOnce) {
    auto& source = SourceOf("NoSuchSound", true);
    Files::Write(folder + "/broken.ogg", "OggS and nothing more");
    testing::internal::CaptureStderr();
    for (bool isMusic : {false, true}) {
        source.Play();
        Speaker::Play({folder + "/broken.ogg", 1, 1, true, isMusic});
    }
    string log = testing::internal::GetCapturedStderr();
    // Two sounds are asked for twice, as effect and as music, and each is reported on one line.
    EXPECT_EQ(std::ranges::count(log, '\n'), 2) << log;
    EXPECT_NE(log.find("there is no sound NoSuchSound"), log.npos);
    EXPECT_FALSE(source.IsPlaying());
    EXPECT_EQ(PeakOf(Hear(0.1)), 0);
    ExpectMissing("NoSuchSound");
}

// Through the real device, whose driver writes to a file.
TEST_F(Sources, ReachTheLoudspeakerUnclippedAndWithoutAGapInTheMusic) {
    string tape = folder + "/speaker.raw";
    // SDL reads these when the device is opened, so they have to be set before Audio::Open.
    setenv("SDL_AUDIODRIVER", "disk", 1);
    setenv("SDL_DISKAUDIOFILE", tape.c_str(), 1);
    setenv("SDL_DISKAUDIODELAY", "1", 1);
    unsetenv("DISPLAY");  // with one, SDL has D-Bus start a session, and that leaks
    SourceOf("Lobby", true).Play();
    for (int i = 0; i < 8; i++) Speaker::Play({PathOf("Skill_Wee"), 1, 1});  // far too loud together
    Frames music = Recorded("Lobby");
    // In bytes: the whole piece and five seconds more, enough for the silence at the start and the
    // second past the loop point.
    size_t second = CountOf(1), wanted = (music.size() + 5 * second) * sizeof music[0];
    Audio::Open();
    ASSERT_TRUE(std::filesystem::exists(tape));
    while (std::filesystem::file_size(tape) < wanted) std::this_thread::sleep_for(std::chrono::milliseconds(10));
    // Closed before the file is read, so that nothing is being written to it any more.
    Audio::Close();

    string bytes = *Files::Read(tape);
    std::span heard(reinterpret_cast<const OggFile::Frame*>(bytes.data()), bytes.size() / sizeof music[0]);
    while (!heard.empty() && PeakOf(heard.first(1024)) == 0) heard = heard.subspan(1024);  // before it was started
    ASSERT_GT(heard.size(), music.size() + second);
    // Eight effects at full volume would go far beyond 1; the peak has to be held just below it.
    EXPECT_NEAR(PeakOf(heard.first(2 * second)), 0.98, 0.001);
    // From one second before the loop point to one after it. The index wraps, so the frame after
    // the last is compared with the first, and heard runs one ahead for the speaker's delay.
    for (size_t i = music.size() - second; i < music.size() + second; i++)
        ASSERT_NEAR(heard[i + 1].left, music[i % music.size()].left, 1e-5) << i << " of " << music.size();
}
