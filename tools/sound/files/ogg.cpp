#include "tools/sound/files/ogg.h"

#include <sndfile.hh>

constexpr size_t framesAtOnce = 4096;  // the encoder keeps them on the stack

void WriteOgg(const fs::path& file, const Stereo& sound) {
    SndfileHandle ogg(file.c_str(), SFM_WRITE, SF_FORMAT_OGG | SF_FORMAT_VORBIS, 2, int(sampleRate));
    double quality = .5;
    ogg.command(SFC_SET_VBR_ENCODING_QUALITY, &quality, sizeof quality);
    for (size_t from = 0; from < sound.Size(); from += framesAtOnce) {
        vector<float> both;
        for (size_t i = from; i < std::min(sound.Size(), from + framesAtOnce); i++)
            both.insert(both.end(), {sound.left[i], sound.right[i]});
        if (ogg.write(both.data(), both.size()) != sf_count_t(both.size()))
            throw std::runtime_error(file.string() + " cannot be written");
    }
}

Stereo ReadOgg(const fs::path& file) {
    SndfileHandle ogg(file.c_str());
    if (ogg.error() || ogg.channels() != 2 || !ogg.frames())
        throw std::runtime_error(file.string() + " cannot be read");
    vector<float> both(ogg.frames() * 2);
    ogg.read(both.data(), both.size());
    Stereo sound;
    for (size_t i = 0; i < both.size(); i++) (i % 2 ? sound.right : sound.left).push_back(both[i]);
    return sound;
}
