#include "engine/device/speaker.h"

#include <SDL.h>

#include <map>
#include <mutex>

#include "engine/device/device.h"

namespace {
using Frame = OggFile::Frame;
constexpr size_t mostVoices = 32;
constexpr float ceiling = 0.98f;

constexpr float StepFor(float seconds) { return 1 / (seconds * OggFile::rate); }
void Approach(float& value, float goal, float step) { value += std::clamp(goal - value, -step, step); }

// The frames of an effect, decoded once for all its voices, or of music, piece by piece.
class Tape {
public:
    explicit Tape(const vector<Frame>& whole) : _whole(&whole) {}
    explicit Tape(OggFile file) : _file(std::move(file)) {}

    std::optional<Frame> Next(bool loops) {
        if (!HasMore() && loops) Rewind();
        return HasMore() ? std::optional(Frames()[_place++]) : std::nullopt;
    }

private:
    const vector<Frame>& Frames() const { return _whole ? *_whole : _piece; }
    bool HasMore() {
        if (_place < Frames().size()) return true;
        if (!_file) return false;
        _piece.clear();
        _place = 0;
        return _file->AppendPiece(_piece);
    }
    void Rewind() {
        _place = 0;
        if (_file) _file->Rewind();
    }

    const vector<Frame>* _whole = nullptr;
    std::optional<OggFile> _file;
    vector<Frame> _piece;
    size_t _place = 0;
};

struct Voice {
    uint64_t id;
    Speaker::Request request;
    Tape tape;
    bool isStopped = false;
    float volume = request.volume, fade = request.isMusic ? 0 : 1;
    Frame before, after;
    float between = 1;

    // False when it is over.
    bool AddTo(std::span<Frame> out) {
        for (Frame& sum : out) {
            for (; between >= 1; between--) {
                std::optional<Frame> next = tape.Next(request.loops);
                if (!next) return false;
                before = std::exchange(after, *next);
            }
            Approach(volume, request.volume, StepFor(0.02f));
            Approach(fade, isStopped ? 0 : 1, StepFor(request.isMusic ? 0.8f : 0.02f));
            if (fade <= 0) return false;
            float gain = volume * fade * (2 - fade);  // bowed, so that two fading pieces leave no dip
            sum.left += gain * Lerp(before.left, after.left, between);
            sum.right += gain * Lerp(before.right, after.right, between);
            between += request.pitch;
        }
        return true;
    }
};

bool isOn = false;
SDL_AudioDeviceID device = 0;
std::map<string, vector<Frame>> decoded;

std::mutex mixing;  // guards what follows
vector<Voice> voices;
float limiterGain = 1;

Tape TapeOf(const Speaker::Request& request) {
    if (request.isMusic) return Tape(OggFile(request.file));
    auto [place, isNew] = decoded.try_emplace(request.file);
    if (isNew)
        for (OggFile file(request.file); file.AppendPiece(place->second);) {}
    return Tape(place->second);
}

void Change(uint64_t id, auto change) {
    std::lock_guard lock(mixing);
    for (Voice& voice : voices)
        if (voice.id == id) change(voice);
}
}

void Speaker::Switch(bool isNowOn) {
    isOn = isNowOn;
    if (isOn) return;
    std::lock_guard lock(mixing);
    voices.clear();
    decoded.clear();
    limiterGain = 1;
}

uint64_t Speaker::Play(const Request& request) {
    static uint64_t count = 0;
    count++;
    if (!isOn) return count;
    Voice voice{count, request, TapeOf(request)};
    std::lock_guard lock(mixing);
    // Among so many, nobody misses one more short sound.
    if (voices.size() < mostVoices || request.loops || request.isMusic) voices.push_back(std::move(voice));
    return count;
}

void Speaker::SetVolume(uint64_t id, float volume) {
    Change(id, [&](Voice& voice) { voice.request.volume = volume; });
}

void Speaker::Stop(uint64_t id) {
    Change(id, [](Voice& voice) { voice.isStopped = true; });
}

void Speaker::Mix(std::span<Frame> out) {
    std::ranges::fill(out, Frame{});
    std::lock_guard lock(mixing);
    std::erase_if(voices, [&](Voice& voice) { return !voice.AddTo(out); });
    for (auto& [left, right] : out) {
        float peak = std::max({std::abs(left), std::abs(right), ceiling});
        limiterGain = std::min(limiterGain + StepFor(0.5f), ceiling / peak);
        left *= limiterGain;
        right *= limiterGain;
    }
}

void Audio::Open() {
    SDL_SetHint(SDL_HINT_APP_NAME, Device::appName);
    SDL_AudioSpec format{.freq = OggFile::rate, .format = AUDIO_F32SYS, .channels = 2, .samples = 1024};
    format.callback = [](void*, Uint8* bytes, int count) {
        Speaker::Mix({reinterpret_cast<Frame*>(bytes), count / sizeof(Frame)});
    };
    if (SDL_InitSubSystem(SDL_INIT_AUDIO) == 0) device = SDL_OpenAudioDevice(nullptr, 0, &format, nullptr, 0);
    Speaker::Switch(device != 0);
    if (device) SDL_PauseAudioDevice(device, 0);
    else Log(Text("the game stays silent: {0}", SDL_GetError()));
}

void Audio::Pause(bool isPaused) {
    if (device) SDL_PauseAudioDevice(device, isPaused);
}

void Audio::Close() {
    if (device) SDL_CloseAudioDevice(std::exchange(device, 0));
    SDL_QuitSubSystem(SDL_INIT_AUDIO);
    Speaker::Switch(false);
}
