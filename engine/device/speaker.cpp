#include "engine/device/speaker.h"

#include <SDL_mixer.h>

#include <array>
#include <map>

namespace {
constexpr int channels = 32, musicChannel = channels;

struct Samples {
    vector<int16_t> stereo;
    Mix_Chunk chunk{};
};

bool isOpen = false;
std::array<uint64_t, channels + 1> voices;          // who has had each channel last
std::map<std::pair<string, int>, Samples> decoded;  // by file and pitch in percent
Mix_Music* music = nullptr;

vector<int16_t> Decode(const string& file, float pitch) {
    std::unique_ptr<Mix_Chunk, decltype(&Mix_FreeChunk)> plain(Mix_LoadWAV(file.c_str()), Mix_FreeChunk);
    if (!plain) return LogOnce(Text("{0}: {1}", file, Mix_GetError())), vector<int16_t>();
    auto* from = reinterpret_cast<const int16_t*>(plain->abuf);
    size_t frames = plain->alen / 4;
    vector<int16_t> stereo;
    for (double at = 0; at + 1 <= double(frames); at += pitch) {
        size_t before = size_t(at), after = std::min(before + 1, frames - 1);
        for (size_t side : {0, 1})
            stereo.push_back(int16_t(Lerp<float>(from[before * 2 + side], from[after * 2 + side], float(at - before))));
    }
    return stereo;
}

Mix_Chunk* ChunkOf(const string& file, float pitch) {
    int percent = int(std::lround(pitch * 100));
    auto [place, isNew] = decoded.try_emplace({file, percent});
    auto& [stereo, chunk] = place->second;
    if (isNew) {
        stereo = Decode(file, float(percent) / 100);
        chunk = {0, reinterpret_cast<Uint8*>(stereo.data()), Uint32(stereo.size() * 2), MIX_MAX_VOLUME};
    }
    return stereo.empty() ? nullptr : &chunk;
}

int ChannelOf(uint64_t voice) {
    auto found = std::ranges::find(voices, voice);
    return isOpen && voice && found != voices.end() ? int(found - voices.begin()) : -1;
}
}

void Audio::Open() {
    // Nothing may differ from this form: the samples are prepared in it.
    isOpen = Mix_OpenAudioDevice(44100, AUDIO_S16SYS, 2, 1024, nullptr, 0) == 0;
    if (isOpen) Mix_AllocateChannels(channels);
    else Log(Text("there is no sound: {0}", Mix_GetError()));
}

void Audio::Close() {
    if (!std::exchange(isOpen, false)) return;
    Mix_HaltChannel(-1);
    Mix_FreeMusic(std::exchange(music, nullptr));
    Mix_CloseAudio();
    decoded.clear();
}

uint64_t Speaker::Play(const Request& request) {
    static uint64_t count = 0;
    if (!isOpen) return 0;
    int channel = request.isLong ? musicChannel : Mix_GroupAvailable(-1);
    if (channel < 0) return 0;  // among so many, nobody misses one
    voices[channel] = ++count;
    SetVolume(count, request.volume);
    if (request.isLong) {
        Mix_FreeMusic(std::exchange(music, Mix_LoadMUS(request.file.c_str())));
        if (!music || Mix_PlayMusic(music, request.loops ? -1 : 1) != 0)
            LogOnce(Text("{0}: {1}", request.file, Mix_GetError()));
    } else if (Mix_Chunk* chunk = ChunkOf(request.file, request.pitch)) {
        Mix_PlayChannel(channel, chunk, request.loops ? -1 : 0);
    }
    return count;
}

void Speaker::SetVolume(uint64_t voice, float volume) {
    int channel = ChannelOf(voice), level = Truncate<int>(std::clamp(volume, 0.f, 1.f) * MIX_MAX_VOLUME);
    if (channel == musicChannel) Mix_VolumeMusic(level);
    else if (channel >= 0) Mix_Volume(channel, level);
}

void Speaker::Stop(uint64_t voice) {
    int channel = ChannelOf(voice);
    if (channel == musicChannel) Mix_HaltMusic();
    else if (channel >= 0) Mix_HaltChannel(channel);
}
