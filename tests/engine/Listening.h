#pragma once
#include "engine/device/speaker.h"
#include "tests/support/Running.h"

// A running game whose loudspeaker plays into the test. It needs the target sounds, which ./test builds.
class Listening : public Running {
protected:
    using Frames = vector<OggFile::Frame>;

    Listening() { Speaker::Switch(true); }
    ~Listening() override { Speaker::Switch(false); }
    void SetUp() override {
        if (PathOf("BGM").empty()) GTEST_SKIP() << "the target sounds has not been built";
    }

    static string PathOf(string_view name) { return Files::FindContent(Text("sounds/{0}.ogg", name)); }
    static size_t CountOf(double seconds) { return size_t(seconds * OggFile::rate); }

    static Frames Recorded(string_view name, double seconds = 600) {
        Frames frames;
        for (OggFile file(PathOf(name)); frames.size() < CountOf(seconds) && file.AppendPiece(frames);) {}
        return frames;
    }

    static Frames Hear(double seconds) {
        constexpr size_t perFrame = OggFile::rate / 60;
        Frames heard(size_t(std::lround(seconds * 60)) * perFrame);
        for (size_t at = 0; at < heard.size(); at += perFrame) {
            Game::Frame(1 / 60.f);
            Speaker::Mix({&heard[at], perFrame});
        }
        return heard;
    }

    static float PeakOf(std::span<const OggFile::Frame> frames) {
        float peak = 0;
        for (auto [left, right] : frames) peak = std::max({peak, std::abs(left), std::abs(right)});
        return peak;
    }

    // How strongly a recording is in what was heard, where both began together: 1 is at full volume.
    static double ShareOf(const Frames& recorded, const Frames& heard, double from = 0, double to = 600) {
        double both = 0, own = 0;
        for (size_t i = CountOf(from) + 1; i < std::min({CountOf(to), recorded.size(), heard.size()}); i++) {
            both += heard[i].left * recorded[i - 1].left;  // the speaker is one frame late
            own += recorded[i - 1].left * recorded[i - 1].left;
        }
        return both / own;
    }
};
