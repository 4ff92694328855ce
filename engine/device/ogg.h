#pragma once
#include <memory>

#include "engine/base/words.h"

struct OggVorbis_File;

// A sound file, read piece by piece. One that is broken, or not stereo at this rate, is logged and reads as empty.
class OggFile {
public:
    static constexpr int rate = 44100;
    struct Frame {
        float left = 0, right = 0;
    };

    explicit OggFile(const string& path);
    double Seconds() const;
    bool AppendPiece(vector<Frame>& frames);  // false at its end
    void Rewind();

private:
    static void Close(OggVorbis_File* file);
    std::unique_ptr<OggVorbis_File, decltype(&Close)> _file{nullptr, Close};
};
