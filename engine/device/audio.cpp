#include "engine/device/audio.h"

#include <map>
#include <random>

#include "engine/device/speaker.h"

COMPONENT(AudioSource);

namespace {
constexpr double shortestMusic = 15;  // seconds

struct Take {
    string file;
    double seconds;
};

// All variations of one name.
class Sound {
public:
    static Sound& Named(string_view name) {
        static std::map<string, Sound, std::less<>> all;
        auto found = all.find(name);
        return found != all.end() ? found->second : all.emplace(name, Sound(name)).first->second;
    }
    bool Exists() const { return !_takes.empty(); }

    const Take& Next() {
        static std::minstd_rand chance;  // not the game's: turning the sound off must not change a draw
        if (_takes.size() > 1) _last = (_last + 1 + chance() % (_takes.size() - 1)) % _takes.size();
        return _takes[_last];
    }

private:
    explicit Sound(string_view name) {
        if (Add(Text("sounds/{0}.ogg", name))) return;
        while (Add(Text("sounds/{0}_{1}.ogg", name, _takes.size() + 1))) {}
    }
    bool Add(const string& path) {
        string file = Files::FindContent(path);
        if (!file.empty()) _takes.push_back({file, OggFile(file).Seconds()});
        return !file.empty();
    }

    vector<Take> _takes;
    size_t _last = 0;
};

// The sounds that have just begun; the tails of older ones are in nobody's way.
struct Onset {
    uint64_t voice;
    const Sound* sound;
    double start, end;
};
vector<Onset> onsets;

void ForgetOldOnsets() {
    std::erase_if(onsets, [](auto& onset) { return onset.end <= Time::realNow; });
}

// A crowd of blows would only be noise: three of a kind at once, and not in the same moment.
bool HasRoomFor(const Sound& sound) {
    ForgetOldOnsets();
    return std::ranges::count(onsets, &sound, &Onset::sound) < 3 &&
           !Any(onsets, [&](auto& onset) { return onset.sound == &sound && Time::realNow < onset.start + 0.06; });
}

void Silence(uint64_t voice) {
    std::erase_if(onsets, [&](auto& onset) { return onset.voice == voice; });
    Speaker::Stop(voice);
}

float Audible(float volume) { return volume > 0 ? std::min(volume, 1.f) : 0; }
}

bool Audio::Has(string_view name) { return Sound::Named(name).Exists(); }

void AudioSource::Play() {
    for (auto& voice : _voices)
        if (voice.isOwn) Silence(voice.id);
    std::erase_if(_voices, [](auto& voice) { return voice.isOwn; });
    Start(clip, 1, true);
}
void AudioSource::PlayOneShot(string_view name, float loudness) { Start(name, loudness, false); }

void AudioSource::Start(string_view name, float loudness, bool isOwn) {
    Sound& sound = Sound::Named(name);
    if (!sound.Exists()) return ReportMissing(Text("there is no sound {0}", name));
    bool loops = isOwn && loop;
    if (!IsActive() || (!loops && !HasRoomFor(sound))) return;
    const Take& take = sound.Next();
    float speed = pitch > 0 ? std::clamp(pitch, 0.25f, 4.f) : 1;
    double now = Time::realNow, seconds = take.seconds / speed;
    uint64_t id = Speaker::Play({take.file, Audible(volume * loudness), speed, loops, take.seconds > shortestMusic});
    _voices.push_back({loops ? INFINITY : now + seconds, loudness, volume, isOwn, id});
    if (!loops) onsets.push_back({id, &sound, now, now + std::min(seconds, 0.25)});
}

void AudioSource::Stop() {
    for (auto& voice : std::exchange(_voices, {})) Silence(voice.id);
}

bool AudioSource::IsPlaying() const {
    return Any(_voices, [](auto& voice) { return voice.end > Time::realNow; });
}

void AudioSource::AfterUpdate() {
    if (std::erase_if(_voices, [](auto& voice) { return voice.end <= Time::realNow; })) ForgetOldOnsets();
    for (auto& voice : _voices)
        if (std::exchange(voice.toldVolume, volume) != volume)
            Speaker::SetVolume(voice.id, Audible(volume * voice.loudness));
}

void AudioSource::Bind(Binder& bind) {
    bind("clip", clip);
    bind("volume", volume);
    bind("pitch", pitch);
    bind("loop", loop);
}
